namespace Brindlemoor.Game;

/// <summary>Leads to all ways to fight. Here each of them is announced when the player has come far enough for it.</summary>
public sealed class UIButtonBattleMode : UIButtonItem
{
    /// <summary>A way to fight that is announced once.</summary>
    sealed record News(FeatureUnlockType Type, Feature Feature, string Title, Func<bool> IsDue);

    const string Banner = "UIFeatureGameMode";
    const float LetterSeconds = 0.5f;

    static readonly RunStatic<UIButtonBattleMode?> Current = new();
    static readonly News[] All =
    [
        // It is due on the very arrival in a village, where people need a fire, food and work first.
        new(FeatureUnlockType.BossRaid, Feature.BossRaid, "BOSSRAID",
            static () => SOBossRaidConditionUnlock.IsReached && DataManager.Save.Mission.Process >= Settled && HasWon(1, 6) && Has(Lesson.BailiffsHat)),
        new(FeatureUnlockType.Mining, Feature.Mining, "MINE", static () => HasWon(1, 13) && Has(Lesson.RaidStart)),
        new(FeatureUnlockType.Campaign, Feature.Campaign, "CAMPAIGN", static () => Has(Lesson.ColdLetter)),
        new(FeatureUnlockType.Arena, Feature.Arena, "ARENA", static () => Has(Lesson.SwapHeroes) && DataManager.Save.Arena.IsUnlock),
    ];

    /// <summary>So many of its tasks are done when people can do without the player for a while.</summary>
    const int Settled = 5;

    Event _evtArenaUnlock = null!;
    Event<int> evtMissionReceived = null!;
    readonly Dictionary<FeatureUnlockType, PriorityAction> _waiting = [];

    /// <summary>Banners of new ways to fight fly into it.</summary>
    public static UIButtonBattleMode? Instance => Current.Value.Exists() ? Current.Value : null;

    static Manager Lessons => TutorialManager.Instance;
    static UnlockFeatureSave Known => DataManager.Save.UnlockFeature;

    public override void OnClick()
    {
        GameScene.Instance?.Show<UIGameMode>();
        foreach (var lesson in (ReadOnlySpan<int>)[Lesson.FirstBattle, Lesson.RaidOpens, Lesson.MineOpens, Lesson.BackToTheMine, Lesson.ToTheArena]) Lessons.Next(lesson, 1);
    }

    /// <summary>Announces what has come within reach.</summary>
    public void CheckUnlock()
    {
        foreach (var news in All)
            if (Features.IsBuilt(news.Feature) && !Known.UnlockData.Contains(news.Type) && news.IsDue()) Queue(news);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Current.Value = this;
        Hear(_evtArenaUnlock, CheckUnlock);
        Hear(evtMissionReceived, _ => CheckUnlock());
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Appear();
        TeachLetter();
        foreach (var lesson in (ReadOnlySpan<int>)[Lesson.FirstBattle, Lesson.RaidOpens, Lesson.MineOpens, Lesson.BackToTheMine]) Teach(lesson);
        CheckUnlock();
    }

    /// <summary>It comes with the first way to fight.</summary>
    void Appear() => Show(Features.IsBuilt(Feature.Campaign) && Known.UnlockData.Contains(FeatureUnlockType.Campaign));

    void Queue(News news)
    {
        _waiting.GetValueOrDefault(news.Type)?.Remove();
        if (GameScene.Instance?.AddAction(() => Announce(news), Priority.Feature) is { } action) _waiting[news.Type] = action;
    }

    void Announce(News news)
    {
        Known.Unlock(news.Type);
        Appear();
        // Who has fought already knows the way.
        var isNew = news.Type != FeatureUnlockType.Campaign || !Has(Lesson.BailiffsHat);
        if (isNew && Templates.Has("Views/" + Banner)) GameScene.Instance?.Show(Banner, news.Title);
        if (news.Type == FeatureUnlockType.Arena) Teach(Lesson.ToTheArena);
        if (_waiting.Remove(news.Type, out var action)) action.Done();
    }

    /// <summary>The letter is looked at before it is read.</summary>
    void TeachLetter() => Lessons.RegisterInit(Lesson.ColdLetter, static () =>
    {
        Manager.UI?.ShowLock(LockType.Transparent);
        new InvokeKey().Register(static () => TutorialManager.Instance.Speak(Lesson.ColdLetter), LetterSeconds);
    }).RegisterComplete(Lesson.BattleButton, CheckUnlock);

    /// <summary>Points here when it is its turn: a new village welcomes the player first.</summary>
    void Teach(int lesson)
    {
        Lessons.RegisterInit(lesson, Raycast);
        GameScene.Instance?.AddActionTutorial(lesson, Priority.Tutorial);
    }

    void Raycast() => Manager.UI?.PointAt(Object);

    static bool Has(int lesson) => Lessons.Save.Has(lesson);

    /// <summary>Lands and fights count from 0.</summary>
    static bool HasWon(int map, int level) => DataManager.Save.BattleMap is var save && (save.Map > map || save.Map == map && save.Level > level);
}

static class BattleButtons
{
    public static UIButtonItem Modes()
    {
        var button = new UIButtonBattleMode();
        Kit.Side(button, "FeatureUnlockIcon/BIGMAP", "Menu/BIGMAP", "Red").Object.Badged(Badges.Battles);
        return button;
    }
}
