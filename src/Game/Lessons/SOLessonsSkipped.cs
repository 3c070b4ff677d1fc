namespace Brindlemoor.Game;

/// <summary>
/// Shows a village as somebody sees it who knows it: no lesson begins, and those that he would have had by now he has had.
/// Pictures, measurements and most tests want that; players are taught.
/// </summary>
public sealed class SOLessonsSkipped : SOEntity
{
    /// <summary>Lessons that belong to a village which lies ahead.</summary>
    static IEnumerable<int> Ahead(int map) => Constant.TutorialMap.Where(lessons => lessons.Key > map).SelectMany(lessons => lessons.Value);

    public override void Init()
    {
        base.Init();
        if (TutorialManager.AreTaught) return;
        var had = DataManager.Save.Tutorial;
        var missing = LessonOrder.Rules.Keys.Except(Ahead(DataManager.Save.MapNormal.Id)).Except(had.Complete).ToArray();
        if (missing.Length == 0) return;
        had.Complete.AddRange(missing);
        had.Dirty();
    }
}
