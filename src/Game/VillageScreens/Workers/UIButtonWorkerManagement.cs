namespace Brindlemoor.Game;

/// <summary>Leads to the villagers, and announces once that the player can dress them.</summary>
public sealed class UIButtonWorkerManagement : UIButtonItem
{
    /// <summary>From the fourth village on everybody may.</summary>
    const int LastMapWithout = 2;
    const string Announcement = "UIFeature";

    static readonly int[] Pointers = [Lesson.ThePeople, Lesson.PeopleAgain, Lesson.WhoIsCold, Lesson.ReadTheVillage, Lesson.HayMakers];
    /// <summary>In this order a tap goes on with them.</summary>
    static readonly int[] Steps = [Lesson.ThePeople, Lesson.PeopleAgain, Lesson.WhoIsCold, Lesson.HayMakers, Lesson.ReadTheVillage];

    Event<UIView> _evtHideView = null!;
    PriorityAction? _priorityUnlock;

    static UnlockFeatureSave Features => DataManager.Save.UnlockFeature;

    public static UIButtonItem Build()
    {
        var (button, noti) = (new UIButtonWorkerManagement(), new UINotiWorkerManagement());
        Kit.Side(button, "FeatureUnlockIcon/VILLAGER", "Workers/Title");
        button.Object.With(noti).With(noti.content = Kit.Badge());
        return button;
    }

    public override void OnClick()
    {
        GameScene.Instance?.Show<UIWorkerManagement>();
        foreach (var lesson in Steps) TutorialManager.Instance.Next(lesson, 1);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var lesson in Pointers) TutorialManager.Instance.RegisterInit(lesson, Raycast);
        if (DataManager.Live.Local.Mode != GameMode.Normal || Features.UnlockData.Contains(FeatureUnlockType.Villager)) return;
        if (DataManager.Save.SkinVillager.HasSkin || DataManager.Save.MapNormal.Id > LastMapWithout) Announce();
        else Hear(_evtHideView, OnHideView);
    }

    void Raycast() => Manager.UI?.ShowLock(LockType.Black).ShowRaycast(Object).ShowHand(Object, new(0, -30, 0));

    /// <summary>The first outfits have been looked at.</summary>
    void OnHideView(UIView view)
    {
        if (view is not UINewSkinVillager || Features.UnlockData.Contains(FeatureUnlockType.Villager) || _priorityUnlock is not null) return;
        Announce();
    }

    void Announce() => _priorityUnlock = GameScene.Instance?.AddAction(() =>
    {
        _priorityUnlock?.Done();
        Features.Unlock(FeatureUnlockType.Villager);
        if (Templates.Has("Views/" + Announcement)) GameScene.Instance.Show(Announcement, "VILLAGER");
    });
}

/// <summary>Somebody needs attention, or is idle while a place is free.</summary>
public sealed class UINotiWorkerManagement : UINoti
{
    static readonly EventID[] Changes =
    [
        EventID.WorkerInvite, EventID.WorkerDead, EventID.WorkerSpawn, EventID.WorkerUnInvite, EventID.FurnaceChangeState, EventID.ExhaustedStatusChange, EventID.ConstructionNewWorkPosition,
    ];

    SOConstruction construction = null!;
    SOWorker worker = null!;
    SONotifyWorker _soNotify = null!;
    readonly TickData _tick = new(Segment.Update, 5);

    public override bool HasNoti() => _soNotify.CheckNoti()
        || worker.All.Any(static villager => villager.Save.Free) && construction.Pick.Any(static building => !building.Save.Lock && building.FindAvailable() >= 0);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var change in Changes) Hear(change, UpdateNoti);
        _tick.Action = UpdateNoti;
        _tick.Register();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _tick.UnRegister();
    }
}
