namespace Brindlemoor.Game;

/// <summary>Leads to the tasks, and says so when one is done.</summary>
public abstract class UIButtonMission : UIButtonItem
{
    protected Event _evtCompleteEnterCamera = null!;
    List<IEntity> _items = [];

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

    /// <summary>A lesson points here.</summary>
    public void Raycast() => Manager.UI?.ShowLock(LockType.Black).ShowRaycast(Object).ShowHand(Object, new(0, -30, 0));

    /// <summary>What was done before the player sees the village is no news to him.</summary>
    void OnArrive() => Lasting.Hear(EventID.MissionComplete, OnMissionComplete);

    static void OnMissionComplete() => GameScene.Instance?.View<UIToast>()?.ShowI2("Mission Complete", ToastType.MissionComplete);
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
    const int Introduction = 13, First = 16, AllDone = 29, Reward = 30, Talk = 3000, SecondTalk = 3001, Road = 31, HintAfter = 17;
    /// <summary>Lessons after which the end of the map can be told.</summary>
    static readonly int[] Before = [15, 14, 2301, 22, 2401, 25];
    const int LastMapWithHint = 1;

    SOCameraDoMove cameraDoMove = null!;
    SOCameraFingerDrag cameraFingerDrag = null!;
    SOCameraFingerZoom cameraFingerZoom = null!;
    Event<UIView> _evtShowView = null!, _evtHideView = null!;
    internal Template _effTutorialSmall = null!;
    internal SceneObject _posTutorialSmall = null!;
    readonly InvokeKey _invokeTutSmall = new(), _introduce = new();
    SceneObject? _effTutSmall;

    static bool IsAllDone => DataManager.Save.Mission.IsFinishAllMissions;

    public override void OnClick()
    {
        Lessons.Next(AllDone, 1);
        GameScene.Instance?.Show<UIMissionNormal>();
        Lessons.Next(First, 1).Next(Road, 1);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Introduce();
        Lessons.RegisterInit(First, Raycast).Init(First);
        Lessons.RegisterInit(AllDone, Raycast);
        RegisterTalk(Talk, (8, "3000_0", Direction.Left), (7, "3000_1", Direction.Right), (1, "3000_2", Direction.Left));
        RegisterTalk(SecondTalk, (9, "3001_0", Direction.Left), (7, "3001_1", Direction.Right), (1, "3001_2", Direction.Left), (8, "3001_3", Direction.Right));
        Lessons.RegisterComplete(Reward, () => Lessons.Init(Talk)).RegisterComplete(Talk, () => Lessons.Init(SecondTalk)).RegisterComplete(SecondTalk, () => Lessons.Init(Road));
        Lessons.RegisterInit(Road, Raycast);
        foreach (var lesson in Before) Lessons.RegisterComplete(lesson, TellEnd);
        TellEnd();
        Lessons.RegisterComplete(HintAfter, StartHint);
        if (DataManager.Save.MapNormal.Id <= LastMapWithHint && Lessons.Save.Complete.Contains(HintAfter)) StartHint();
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
        Show(Lessons.Save.Complete.Contains(Introduction));
        Lessons.RegisterInit(Introduction, () =>
        {
            Manager.UI?.ShowLock(LockType.Transparent).ShowSuggest("13_0");
            cameraDoMove.Move(Config.Tutorial_MissionPosition, () => _introduce.Register(() =>
            {
                Manager.UI?.HideSuggest();
                cameraFingerDrag.Lock(false);
                cameraFingerZoom.Lock(false);
                _introduce.Register(() => Lessons.Next(Introduction, 1), Config.Tutorial_MissionSeconds);
            }, Config.Tutorial_MissionStart));
        });
        Lessons.RegisterComplete(Introduction, () =>
        {
            Show();
            GestureManager.Instance.Enable(true);
        });
    }

    static void TellEnd()
    {
        if (IsAllDone) Lessons.Init(AllDone);
        Lessons.Init(Talk).Init(SecondTalk).Init(Road);
    }

    static void RegisterTalk(int lesson, params (int Hero, string Key, Direction Side)[] lines)
    {
        for (var i = 0; i < lines.Length; i++)
        {
            var (hero, key, side) = lines[i];
            void Say() => Manager.UI?.ShowLock(LockType.Black).ShowDialog(hero, key, side).ShowNextStep();
            if (i == 0) Lessons.RegisterInit(lesson, Say);
            else Lessons.RegisterNext(lesson, i, Say);
        }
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

/// <summary>A finished task waits for its reward.</summary>
public sealed class UINotiMissionComplete : UINoti
{
    Event<int> evtMissionReceived = null!;

    public override bool HasNoti()
    {
        var missions = DataManager.Save.Mission;
        return missions.Top.Exists(index => missions.List[index].State == MissionState.Complete);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Hear(EventID.MissionComplete, OnComplete);
        Hear(evtMissionReceived, OnReceived);
    }

    void OnComplete() => UpdateNoti(true);
    void OnReceived(int index) => UpdateNoti();
}
