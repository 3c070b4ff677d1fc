/*
 * Shows the button to the side quests and keeps it locked until a hero has been collected.
 * OnStarted hides it where there are no quests, else it registers the lesson and has Appear look
 * again after each collected hero or received mission. An unlock goes through the announcement's
 * queue to Teach, which queues the lesson, and OnClick moves that lesson on.
 */
namespace Brindlemoor.Game;

/// <summary>Leads to the side quests of the second village.</summary>
public sealed class UIButtonSideQuest : UIButtonUnlockFeature
{
    const int LastMap = 1;

    SOHero _heroes = null!;
    Event<int> _evtCollectHero = null!, evtMissionReceived = null!;
    readonly Announcement _announcement;

    /// <summary>
    /// Made here because a field initialiser can't pass the button itself.
    /// </summary>
    public UIButtonSideQuest() => _announcement = new(this, "SIDEQUEST", FeatureUnlockType.SideQuest2);

    static TutorialManager Lessons => TutorialManager.Instance;
    /// <summary>
    /// A missing table counts as no quests, just like an empty pool or a map id above 1.
    /// </summary>
    static bool HasQuests => DataManager.Save.MapNormal.Id <= LastMap && DataManager.Save.SideQuest.Table is { Pool.Count: > 0 };

    public static UIButtonItem Build()
    {
        var button = new UIButtonSideQuest { _objComingSoon = Ui.Still("Sign/Lock").Size(48, 48).At(Align.UpperRight, 4, 4) };
        Kit.Side(button, "FeatureUnlockIcon/SIDEQUEST", "Menu/SIDEQUEST").Object.With(button._objComingSoon).Badged(Badges.SideQuests);
        return button;
    }

    public override void OnClick()
    {
        if (!IsUnlock)
        {
            // A tap on the locked button ends here, so it neither touches the announcement nor
            // moves the lesson on.
            GameScene.Instance?.View<UIToast>()?.ShowI2("NewFeature/Unlock the first Hero");
            return;
        }
        _announcement.Find();
        GameScene.Instance?.Show<UISideQuest>();
        Lessons.Next(Lesson.SideTasks, 1);
    }

    public override bool ConditionPreUnlock() => HasQuests && LessonOrder.IsTimeForSideTasks;
    public override bool ConditionUnlock() => _heroes.CollectedHeroes.Count > 0;

    protected override bool IsNewFeature() => _announcement.IsKnown;
    protected override bool IgnoreConditionUnlock() => HasQuests && IsNewFeature();
    protected override void OnUnlock() => _announcement.Queue(Teach);

    protected override void OnStarted()
    {
        base.OnStarted();
        if (!HasQuests)
        {
            Show(false);
            return;
        }
        Lessons.RegisterInit(Lesson.SideTasks, Raycast);
        Appear();
        Lasting.Hear(_evtCollectHero, Appear);
        Lasting.Hear(evtMissionReceived, Appear);
        if (IsNewFeature()) Teach();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _announcement.End();
    }

    void Appear()
    {
        // Show comes first, since the unlock is checked only for a button in sight; an IsShow of
        // null counts as hidden.
        Show();
        if (IsShow == true) CheckUnlock();
    }

    /// <summary>After everything else that waits to be seen.</summary>
    static void Teach() => GameScene.Instance?.AddActionTutorial(Lesson.SideTasks, Priority.Tutorial);

    void Raycast() => Manager.UI?.PointAt(Object);
}
