namespace Brindlemoor.Game;

/// <summary>
/// Shows a village as somebody sees it who knows it: no lesson begins, and those that he would have had by now he has had.
/// Pictures, measurements and most tests want that; players are taught.
/// </summary>
public sealed class SOLessonsSkipped : SOEntity
{
    /// <summary>What he has been told of, from a village on.</summary>
    static readonly (int Map, FeatureUnlockType Feature)[] Announced =
        [(1, FeatureUnlockType.Heroes), (1, FeatureUnlockType.SideQuest2), (1, FeatureUnlockType.Campaign), (1, FeatureUnlockType.HeroGarden), (2, FeatureUnlockType.achievement)];

    /// <summary>Lessons that belong to a village which lies ahead.</summary>
    static IEnumerable<int> Ahead(int map) => Constant.TutorialMap.Where(lessons => lessons.Key > map).SelectMany(lessons => lessons.Value);

    public override void Init()
    {
        base.Init();
        if (TutorialManager.AreTaught) return;
        foreach (var (map, known) in Announced)
            if (DataManager.Save.MapNormal.Id >= map) DataManager.Save.UnlockFeature.Unlock(known);
        DataManager.Save.Tutorial.Know([.. LessonOrder.Rules.Keys.Except(Ahead(DataManager.Save.MapNormal.Id))]);
    }
}
