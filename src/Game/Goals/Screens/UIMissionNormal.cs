using Brindlemoor.Game;

/// <summary>
/// The tasks of the main village, how many of them lead to the next milestone, and, when all are done, the way to the next
/// village.
/// </summary>
public sealed partial class UIMissionNormal : UIMission, IMainWindow
{
    const float ZoomSeconds = 1, EffectSeconds = 3;
    const int MostTasks = 3;

    SOConstruction construction = null!;
    SOCameraDoMove cameraDoMove = null!;
    SOCameraDoZoom cameraDoZoom = null!;
    Event _evtClaimEndMap = null!;
    Event<int> evtSideQuestMissionReceived = null!;
    internal UITitleMission title = null!;
    internal Image imgBtnNextMap = null!;
    internal Label txtNextMap = null!;
    internal Image _nextMap = null!;
    /// <summary>Below the road there, until it is a button; the lamps along it; and who walks between them.</summary>
    internal SceneObject _dusk = null!, _walker = null!;
    /// <summary>What one sees there of the next village.</summary>
    internal Image _ahead = null!;
    /// <summary>Before the next village lies the first hero, until he has been woken.</summary>
    internal SceneObject _sleeper = null!;
    static bool HasSleeper => DataManager.Save.MapNormal.Id == 0;
    internal readonly Image[] _lamps = new Image[5];
    /// <summary>The village from which the road leads there.</summary>
    internal Image _home = null!;
    /// <summary>Where on the way a lamp stands: whoever sets out has none before his face.</summary>
    float LampAt(int lamp) => (lamp + 0.8f) / _lamps.Length;
    /// <summary>In place of the tasks when all are done: where the road leads.</summary>
    internal SceneObject _call = null!;
    /// <summary>The village celebrates until the player moves on.</summary>
    internal SceneObject _feast = null!;
    internal Image _calling = null!;
    internal Label _txtCall = null!, _txtNews = null!;
    internal SceneObject notifiBtnNextMap = null!, blockInteraction = null!;
    internal Sprite? btnGreen;
    internal Template effNextMap = null!;
    /// <summary>The way to the other tasks, whose rewards would lie there unseen.</summary>
    internal SceneObject _sideTasks = null!;
    internal Label _txtSideTasks = null!;
    readonly InvokeKey _leave = new();
    /// <summary>For so many tasks there is room. It doesn't become less while one looks, or they would slip away from under the finger.</summary>
    int _rows;
    MapNormalSave _normalSave = null!;

    /// <summary>All is done, the last reward is taken, and there is a village further on.</summary>
    public static bool IsRoadOpen => DataManager.Save is { MissionNormal.IsFinishAllMissions: true, MapNormal.Reward: false } && !IsLastMap;

    static bool IsGiftLeft => DataManager.Save is { MissionNormal.IsFinishAllMissions: true, MapNormal.Reward: true };

    static bool IsLastMap => DataManager.Save.MapNormal.Id == DataManager.Base.Map.NormalMaps.Values.Last().MapId;

    protected override void Init()
    {
        base.Init();
        _normalSave = DataManager.Save.MapNormal;
        title.Init();
        var lessons = TutorialManager.Instance;
        lessons.RegisterNext(Lesson.FirstTask, 1, PointAtTask);
        lessons.RegisterInit(Lesson.VillageReward, () => Manager.UI?.ShowLock(LockType.Black).ShowRaycast(title.Object));
        // Nobody is made to leave: the hand shows the way, and the window can be closed.
        lessons.RegisterNext(Lesson.OntoTheRoad, 1, () => Manager.UI?.HideLock().ShowHand(imgBtnNextMap.Object, new(0, -30, 0)));
    }

    public override void Show(object? data)
    {
        _rows = 0;
        base.Show(data);
        title.SetProcess();
        Hear(evtSideQuestMissionReceived, _ => ShowSideTasks());
    }

    public override void Hide()
    {
        base.Hide();
        TutorialManager.Instance.Next(Lesson.OntoTheRoad, 2).Next(Lesson.FirstTask, 2);
    }

    /// <summary>A milestone that fills up is paid first.</summary>
    public override void Back()
    {
        if (!blockInteraction.Active) base.Back();
    }

    /// <summary>The reward for the whole map.</summary>
    public void GetMapReward()
    {
        if (!_normalSave.Reward) Say("You have already received this reward!");
        else if (!MissionsSave.IsFinishAllMissions) Say("Quests not finished");
        else
        {
            // Taken first: whatever happens now, it comes once.
            _normalSave.ReceivedRewardEndMap();
            _normalSave.Save();
            SOLootShow.Instance?.Loot(DataManager.Save.MissionNormal.RewardOf(DataManager.Base.Map.DataNormal.MissionMilestone.Count - 1), Location.Map, "Reward", isMask: true, isGreat: true);
            Sound.Play("Win");
            TutorialManager.Instance.RegisterNext(Lesson.VillageReward, 1, Hide).Next(Lesson.VillageReward, 1);
            ShowRoad();
            title.CheckClaimedAllMissions();
            _evtClaimEndMap.Raise();
        }
    }

    /// <summary>There is no way back. A gift that waits is taken first; what else keeps him here is said without asking.</summary>
    public void AskToLeave()
    {
        TutorialManager.Instance.Next(Lesson.OntoTheRoad, 2);
        if (IsRoadOpen) UIButtonNextMission.AskToLeave();
        else if (IsGiftLeft) GetMapReward();
        else NextCity();
    }

    /// <summary>The player wants to move on.</summary>
    public void NextCity()
    {
        if (!MissionsSave.IsFinishAllMissions) Say("Quests not finished");
        else if (IsLastMap) Say("Road/End");
        else if (_normalSave.Reward) Say("Road/Reward");
        else
        {
            Manager.UI?.ShowLock(LockType.Transparent);
            GestureManager.Instance.Enable(false);
            MoveToFurnaceThenGo();
        }
    }

    protected override void UpdateUI()
    {
        base.UpdateUI();
        _rows = Math.Max(_rows, MissionsSave.IsFinishAllMissions ? MostTasks : _items.Count);
        ShowSideTasks();
        Fit();
        ShowRoad();
        if (TutorialManager.Instance.Save.IsAt(Lesson.FirstTask, 2)) PointAtTask();
    }

    void ShowSideTasks()
    {
        var (quests, done) = (DataManager.Save.SideQuest, DataManager.Save.SideQuest.Count(static state => state == MissionState.Complete));
        _sideTasks.Active = quests.Count(static _ => true) > 0;
        _txtSideTasks.Text = done > 0 ? Localisation.Get("SideQuest/Done", done) : Localisation.Get("Menu/SIDEQUEST");
    }

    /// <summary>They lie over it: whoever closes them is back here.</summary>
    internal void OpenSideTasks() => GameScene.Instance?.Show<UISideQuest>();

    /// <summary>What is done is claimed first; then a task leads on. The window is free meanwhile.</summary>
    void PointAtTask()
    {
        var next = _items.Find(static row => row.btnClaim.Active)?.btnClaim ?? _items.OfType<UIMissionItemNormal>().FirstOrDefault(static row => row.IsLesson)?.btnGo;
        if (next is null) TutorialManager.Instance.GiveUp(Lesson.FirstTask, "no task leads anywhere");
        else Manager.UI?.HideHand().HideLock().ShowSuggest("Do_16_2").ShowHand(next, default);
    }

    /// <summary>Until the road is open, the button shows what lies at its end.</summary>
    void ShowRoad()
    {
        // While a hand points at the gift only that answers.
        var isButton = IsRoadOpen || IsGiftLeft && TutorialManager.Instance.Save.Has(Lesson.VillageReward);
        (imgBtnNextMap.Sprite, imgBtnNextMap.Color, notifiBtnNextMap.Active) = (btnGreen, isButton ? Color.White : Color.Clear, IsRoadOpen);
        var (missions, next) = (DataManager.Save.MissionNormal, DataManager.Save.MapNormal.Id + 1);
        var left = missions.List.Count - missions.Process;
        // In what the player does himself: how many days he takes for it nobody knows. In the last one he hears what will stay behind before he saves up for more of it.
        var chapters = DataManager.Base.Map.DataNormal.MissionMilestone.Count - missions.CurrentMilestone;
        txtNextMap.Text = IsGiftLeft ? Localisation.Get("Mission/GiftFirst")
            : IsLastMap ? missions.IsFinishAllMissions ? $"{Localisation.Get("Road/End")}\n<size=75%>{UIMapProgressItem.ToDo}</size>" : Localisation.Get("Mission/LastLamp", Localisation.Get($"Name_Village/{next - 1}"), left)
            : IsRoadOpen ? Localisation.Get("Mission/NextVillage")
            : chapters <= 1 || missions.IsRoadInSight ? Ahead("Mission/AheadNear", next, left,
                Localisation.Get(HasSleeper ? "Road/Come" : "Road/ComeHeroes"), Localisation.Get("Road/Stay"))
            : Ahead("Mission/Ahead", next, left, Localisation.Get($"Road/Away/{next}"), Localisation.Get("Road/ChaptersLeft", chapters));
        _dusk.Active = !isButton;
        _sleeper.Active = HasSleeper && !isButton;
        var way = (float)missions.Process / missions.List.Count;
        _walker.Rect.Anchor = new(way, 0);
        foreach (var (i, lamp) in _lamps.Index()) lamp.Sprite = Sprites.Find(way >= LampAt(i) ? "MapVisual/Lamp_Lit" : "MapVisual/Lamp");
        _home.Sprite = Sprites.Find("MapVisual", $"Place{next - 1}");
        _call.Active = missions.IsFinishAllMissions;
        _feast.Active = IsGiftLeft || IsRoadOpen;
        if (_call.Active) UIButtonNextMission.Announce(_calling, _txtCall, _txtNews);
        _ahead.Sprite = Sprites.Find("MapVisual", $"Place{(IsLastMap ? next - 1 : next)}");
        _nextMap.Object.Active = !IsGiftLeft;
        _nextMap.Sprite = Sprites.Find("MapVisual", !IsLastMap ? $"{next}" : missions.IsFinishAllMissions ? "Hidden" : $"{next - 1}");
    }

    static string Ahead(string title, int village, int left, params ReadOnlySpan<string> about) =>
        $"{Localisation.Get(title, Localisation.Get($"Name_Village/{village}"), left)}\n<size=75%>{string.Join('\n', about)}</size>";

    /// <summary>A last look at the fire.</summary>
    void MoveToFurnaceThenGo()
    {
        Hide();
        GameScene.Instance?.GetEngine<TransparentEngine>()?.SetTransparent(TransparentType.Normal, true);
        if (construction.GetOnly(ConstructionType.Furnace) is not { } furnace)
        {
            ShowRoadAhead();
            return;
        }
        // Until the scene ends: nothing here asks him for anything any more.
        furnace.Object.With(new HushesSigns());
        cameraDoMove.Move(furnace.Transform.Position);
        cameraDoZoom.Zoom(DataManager.Live.Config.Camera_ZoomClamp.Y, ZoomSeconds, () =>
        {
            Pool.Shared.Spawn(effNextMap).Transform.Position = furnace.Transform.Position;
            _leave.Register(ShowRoadAhead, EffectSeconds);
        });
    }

    static void ShowRoadAhead() => GameScene.Instance?.Show<UIMapProgress>((Action)GoToNextCity);

    static void GoToNextCity()
    {
        var save = DataManager.Save;
        save.NextMap();
        GameManager.Instance.Restart();
    }

    static void Say(string key) => GameScene.Instance?.View<UIToast>()?.ShowI2(key);
}
