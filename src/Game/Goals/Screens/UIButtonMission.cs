namespace Brindlemoor.Game;

/// <summary>Leads to the tasks, and says so when one is done.</summary>
public abstract class UIButtonMission : UIButtonItem
{
    protected Event _evtCompleteEnterCamera = null!;
    List<IEntity> _items = [];
    readonly NewsAfterTalk _news = new();

    protected GameConfig Config => DataManager.Live.Config;
    protected static TutorialManager Lessons => TutorialManager.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        Hear(_evtCompleteEnterCamera, OnArrive);
        _items = Object.GetAllInChildren<IEntity>();
        foreach (var item in _items) item.Init();
    }

    protected override void OnShow() => _items.ForEach(static item => item.Enter());
    protected override void OnHide() => _items.ForEach(static item => item.Exit());

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _news.Clear();
    }

    /// <summary>A lesson points here.</summary>
    public void Raycast() => Manager.UI?.PointAt(Object);

    /// <summary>What was done before the player sees the village is no news to him.</summary>
    void OnArrive() => Lasting.Hear<int>(EventID.MissionComplete, OnMissionComplete);

    void OnMissionComplete(int index) => _news.Add(() => Tell(index));

    /// <summary>
    /// Who hasn't heard of tasks can't have done one, and who celebrates his chapter looks at that. Beside an open building the next task calls him by itself.
    /// Right after a claim the name of another task would be read as that of the claimed one.
    /// </summary>
    static void Tell(int index)
    {
        var tasks = DataManager.Save.Mission;
        if (SheetPlace.IsTaskBeside || !Lessons.Save.Has(Lesson.Tasks) || GameScene.Instance?.IsShow<UILoot>() == true || !IsNews(tasks, index)) return;
        var goal = tasks.Table!.Data[index].Mission;
        // The finished building is praised itself, and the task beside it can be claimed.
        if (goal.Type is RequireType.Build or RequireType.UpgradeTier && SOConstructionScreens.IsVillageSeen) return;
        var name = MissionGoal.Of(goal, tasks.List[index].Max).Title;
        if (GameScene.Instance?.View<UIToast>()?.Show($"{Localisation.Get("Mission Complete")}: {name}", ToastType.MissionComplete) is { } toast)
            toast._motion.StandAside(() => IsNews(tasks, index));
    }

    static bool IsNews(MissionsSave tasks, int index) => !UIMissionItem.IsJustClaimed && tasks.List.Count > index && tasks.List[index].State == MissionState.Complete;
}

/// <summary>The tasks of a side village.</summary>
public sealed class UIButtonMissionUniverse : UIButtonMission
{
    public override void OnClick() => GameScene.Instance?.Show<UIMissionUniverse>();
}

/// <summary>
/// The tasks of the main village. On the first maps it beckons when the player hasn't looked for a while, and heroes talk here
/// about the road ahead.
/// </summary>
public sealed class UIButtonMissionNormal : UIButtonMission
{
    const int LastMapWithHint = 1;
    const string Title = "TASK";

    SOCameraDoMove cameraDoMove = null!;
    SOCameraFingerDrag cameraFingerDrag = null!;
    SOCameraFingerZoom cameraFingerZoom = null!;
    Event<UIView> _evtShowView = null!, _evtHideView = null!;
    internal Template _effTutorialSmall = null!;
    internal SceneObject _posTutorialSmall = null!;
    readonly InvokeKey _invokeTutSmall = new(), _introduce = new();
    SceneObject? _effTutSmall;

    public override void OnClick()
    {
        GameScene.Instance?.Show<UIMissionNormal>();
        Lessons.Next(Lesson.FirstTask, 1).Next(Lesson.OntoTheRoad, 1);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Introduce();
        Lessons.RegisterInit(Lesson.FirstTask, FlyHere).RegisterInit(Lesson.OntoTheRoad, Raycast);
        Lessons.RegisterComplete(Lesson.MoreBeds, StartHint);
        if (DataManager.Save.MapNormal.Id <= LastMapWithHint && Lessons.Save.Has(Lesson.MoreBeds)) StartHint();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _invokeTutSmall.UnRegister();
        _introduce.UnRegister();
    }

    /// <summary>The button appears when the player has been told what it is for.</summary>
    void Introduce()
    {
        Show(Lessons.Save.Has(Lesson.Tasks));
        Lessons.RegisterInit(Lesson.Tasks, () =>
        {
            Manager.UI?.ShowLock(LockType.Transparent).ShowSuggest("13_0");
            cameraDoMove.Move(Config.Tutorial_MissionPosition, () => _introduce.Register(() =>
            {
                Manager.UI?.HideSuggest();
                cameraFingerDrag.Lock(false);
                cameraFingerZoom.Lock(false);
                _introduce.Register(static () =>
                {
                    GameScene.Instance?.Show<UIFeature>(Title);
                    Lessons.Next(Lesson.Tasks, 1);
                }, Config.Tutorial_MissionSeconds);
            }, Config.Tutorial_MissionStart));
        });
        Lessons.RegisterComplete(Lesson.Tasks, () =>
        {
            Show();
            GestureManager.Instance.Enable(true);
        });
    }

    /// <summary>The announced picture lands on the button, and the hand shows where.</summary>
    void FlyHere()
    {
        GameScene.Instance?.Show<UIFeatureEffect>((Title, Object));
        Raycast();
    }

    void StartHint()
    {
        Lasting.Hear(_evtShowView, OnShowView);
        Lasting.Hear(_evtHideView, OnHideView);
        ArmHint();
    }

    void ArmHint() => _invokeTutSmall.Register(ShowHint, Config.Tutorial_SmallDelay);

    void ShowHint()
    {
        if (_effTutSmall == null) _effTutSmall = Pool.Shared.Spawn(_effTutorialSmall, _posTutorialSmall);
    }

    void OnShowView(UIView view)
    {
        if (view is not UIMissionNormal || _effTutSmall == null) return;
        Pool.Shared.Despawn(_effTutSmall);
        _effTutSmall = null;
    }

    void OnHideView(UIView view)
    {
        if (view is UIMissionNormal) ArmHint();
    }
}
