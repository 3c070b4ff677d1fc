namespace Brindlemoor.Game;

/// <summary>
/// Announces the Hidden Garden: in the second village when the furnace is warm enough and the first heroes have fought,
/// anywhere later at once.
/// </summary>
public sealed class SOHeroGardenTutorialFeatureUnlock : SOEntity
{
    const int FirstMap = 1;

    SOConstruction _soConstruction = null!;
    Event<int> _evtUpgradeDoneConstruction = null!;
    /// <summary>The building that opens it, and the tier that it needs, counted from 0.</summary>
    internal ConstructionType _constructionTypeUpgrade = ConstructionType.Furnace;
    internal int _constructionLevelUpgrade = 3;
    BaseConstruction? _constructionUnlock;
    Announcement? _announcement;

    /// <summary>Whose growth matters; -1 when nothing does.</summary>
    public int IdConstructionUnlock => _constructionUnlock == null ? -1 : _constructionUnlock!.Save.Id;

    static DatasaveManager Save => DataManager.Save;
    static bool IsKnown => Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.HeroGarden);
    bool IsWarm => _constructionUnlock!.Save.Tier >= _constructionLevelUpgrade;

    public override void Enter()
    {
        base.Enter();
        _constructionUnlock = null;
        if (Save.Map.Id < FirstMap || IsKnown) return;
        if (Save.Map.Id == FirstMap) _constructionUnlock = _soConstruction.GetOnly(_constructionTypeUpgrade);
        if (ConditionUnlock().Length == 0) OnUnlock();
        else if (IsWarm) TutorialManager.Instance.RegisterComplete(Lesson.SwapHeroes, OnUnlock);
        else Hear(_evtUpgradeDoneConstruction, OnUpgradeDoneConstruction);
    }

    public override void Exit()
    {
        _announcement?.End();
        _announcement = null;
        base.Exit();
    }

    /// <summary>What is still missing, as the player reads it; empty when nothing is.</summary>
    public string ConditionUnlock()
    {
        if (IsKnown || _constructionUnlock == null) return "";
        if (!IsWarm) return Localisation.Get("NewFeature/Upgrade x to level y", Localisation.Get($"Name_Construction/{_constructionTypeUpgrade}"), _constructionLevelUpgrade + 1);
        return Save.Tutorial.Has(Lesson.SwapHeroes) ? "" : Localisation.Get("Coming Soon");
    }

    void OnUpgradeDoneConstruction(int id)
    {
        if (id != IdConstructionUnlock || !IsWarm) return;
        StopHearing(_evtUpgradeDoneConstruction, OnUpgradeDoneConstruction);
        if (Save.Tutorial.Has(Lesson.SwapHeroes)) OnUnlock();
        else TutorialManager.Instance.RegisterComplete(Lesson.SwapHeroes, OnUnlock);
    }

    /// <summary>Its picture flies to the button of the heroes, where the friends have a page; and Wim has followed a smell.</summary>
    void OnUnlock()
    {
        if (Scenes.FindAll<UIButtonHeroNormal>(inactive: true) is not [var heroes, ..]) return;
        _announcement ??= new(heroes, "HEROESSUPERMANAGER", FeatureUnlockType.HeroGarden);
        _announcement.Queue(static () => GameScene.Instance?.AddActionTutorial(Lesson.WarmSmell, Priority.TutorialHeroGarden), Priority.FeatureHeroGarden);
    }
}
