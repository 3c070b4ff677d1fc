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
        if (DataManager.Save.MapNormal.Id > 0) DataManager.Save.UnlockFeature.Unlock(FeatureUnlockType.Heroes);
        DataManager.Save.Tutorial.Know([.. LessonOrder.Rules.Keys.Except(Ahead(DataManager.Save.MapNormal.Id))]);
    }
}
