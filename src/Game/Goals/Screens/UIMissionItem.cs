namespace Brindlemoor.Game;

/// <summary>
/// A task: what to do, what it brings, how far it is, and either the way there or the reward. It follows the task while it is
/// shown.
/// </summary>
[CallbackBase]
public abstract class UIMissionItem : MonoEngine
{
    const float HideAfter = 0.05f, HintWidth = 400;
    /// <summary>Seconds after a reward in which no tap leads away: the next task has just come under the finger.</summary>
    const double Settling = 0.5;
    static readonly RunStatic<double> Claimed = new(static () => -Settling);
    static (double, double, int, bool, string, UpgradeConstructionData?, int, long?, int, double?) Unseen => (-1, -1, 0, false, "", null, 0, null, 0, null);

    Event<int> evtMissionReceived = null!;
    SODirectionManager _soDirection = null!;
    SOConstruction _soConstruction = null!;
    SOConstructionProgress _works = null!;
    internal Label txtMission = null!;
    internal Label txtProcess = null!;
    /// <summary>Where there is room: what a task without a count is good for, in place of an empty bar.</summary>
    internal Label? _txtWhy;
    internal ProgressBar _progress = null!;
    internal SceneObject _posHint = null!;
    internal Image imgMission = null!, imgTypeMission = null!;
    /// <summary>Where there is room: the building itself, as it will look, in place of its sign.</summary>
    internal bool _showsBuilding;
    internal UIReward uiReward = null!;
    /// <summary>Somebody who waits for it, and is glad once it is done.</summary>
    internal FigureGraphic? _who;
    /// <summary>What that somebody has to say about it.</summary>
    internal SceneObject? _speech;
    internal Label? _txtSays;
    /// <summary>The good that the builders wait for.</summary>
    internal Image? _good;
    /// <summary>Each of the rows has its own hour.</summary>
    internal Image? _land;
    /// <summary>So many rewards fit in their full size.</summary>
    internal float _gains;
    /// <summary>Where the way there says what can be done at its end.</summary>
    internal LocalisedLabel? _txtGo;
    internal SceneObject btnGo = null!, btnClaim = null!, _done = null!;
    readonly TickData _tick = new();
    readonly InvokeKey _hide = new();
    MissionsSave _missionsSave = null!;
    (double Process, double Max, int Seconds, bool IsPayable, string Lack, UpgradeConstructionData? Barrier, int BarrierSeconds, long? From, int Ticket, double? Stock) _shown = Unseen;
    string _why = "";
    List<LootData> _rewards = [];

    internal static bool IsSettled => Time.RealNow - Claimed.Value >= Settling;

    /// <summary>Nothing in its list can be claimed or begun, and this is the best way on.</summary>
    /// <summary>The one green button; none while each is green with which something can be begun.</summary>
    bool? _isBest;

    /// <summary>All that the next step takes lies in store.</summary>
    internal bool IsPayable { get; set; }
    /// <summary>What is missing for it, if only goods are.</summary>
    internal string Lack { get; set; } = "";

    public MissionItemData Data { get; private set; } = null!;
    public MissionEntity MissionEntity { get; private set; } = null!;
    public MissionSave MissionSave { get; private set; } = null!;
    public SceneObject BtnGo => btnGo;
    protected SODirectionManager SoDirection => _soDirection;
    /// <summary>What is paid out: changes to it leave the table alone.</summary>
    protected List<LootData> RewardMission { get; private set; } = [];
    /// <summary>Begins the name under which the reward is booked.</summary>
    protected virtual Location NameReward => Location.Reward;
    /// <summary>What a claim counts as in contests.</summary>
    protected abstract MissionStackType Feeds { get; }

    public virtual void Init(MissionItemData data)
    {
        Data = data;
        _missionsSave = DataManager.Save.Mission;
        MissionSave = _missionsSave.List[data.Index];
        MissionEntity = DataManager.Base.Map.Data.Mission!.Data[data.Index];
        if (_land is { } land) land.Sprite = Sprites.Find($"Kit/Yard_Wide{data.Index % 3}");
        ShowGoal();
        ShowRewards();
        (_shown, _isBest) = (Unseen, null);
        SetProcess();
        SetButton();
        if (MissionSave.State != MissionState.Process) return;
        _tick.Action = SetProcess;
        _tick.Register();
    }

    public override void Enter() => Hear<int>(EventID.MissionComplete, OnMissionComplete);

    internal void Suggest(bool isBest = true)
    {
        (_shown, _isBest) = (Unseen, isBest);
        SetProcess();
    }

    public override void Exit()
    {
        base.Exit();
        uiReward.Clear();
        _tick.UnRegister();
    }

    /// <summary>The player takes the reward. A second tap finds nothing to take.</summary>
    public virtual void Claim()
    {
        if (MissionSave.State != MissionState.Complete) return;
        // The next task may complete with this one and take the row at once.
        var (claimed, places) = (Data.Index, uiReward.Places);
        Claimed.Value = Time.RealNow;
        // What was shown is what is paid.
        RewardMission = _rewards.Clone();
        _missionsSave.Received(claimed);
        _missionsSave.Save();
        SOLootShow.Instance?.Loot(RewardMission, Location.Mission, NameReward + DataManager.Live.Local.Location, places);
        evtMissionReceived.Raise(claimed);
        this.PostEvent(EventID.StackMission, new MissionStackEventData(Feeds, 1));
    }

    /// <summary>The player asks for the way.</summary>
    public void Go()
    {
        if (IsSettled) Lead();
    }

    protected virtual void Lead()
    {
        var way = _soDirection.Go(MissionEntity.Mission);
        if (way.Success is { } lead) MakeRoom(lead);
        else if (way.Fail is { } tell) tell();
        else GameScene.Instance?.View<UIToast>()?.ShowI2(Waits(MissionEntity) ? "Mission/Wait" : "Unqualified");
    }

    /// <summary>Nothing can be done for it but to let time pass.</summary>
    internal static bool Waits(MissionEntity task) => task.Mission.Type == RequireType.Sunrise;

    /// <summary>Explains what the task is about.</summary>
    public void Hint()
    {
        if (GameScene.Instance?.View<UIHint>() is not { } hint) return;
        var at = _posHint.Transform.Position;
        var goal = MissionEntity.Mission;
        if (goal.Type is RequireType.Loot or RequireType.Consume && goal.Data is LootData loot)
        {
            if (MissionGoal.GoodOf(loot, MissionSave.Max) is { } good) hint.ShowMaterial(at, good, true);
        }
        else if (goal.Type == RequireType.Serve && _soConstruction.GetOnly(ConstructionType.Canteen) is { } canteen) hint.ShowConstruction(at, canteen);
        else hint.ShowText(at, txtMission.Text, HintWidth);
    }

    /// <summary>The list has made room, and the player is about to be led away.</summary>
    protected virtual void GoSuccess() { }

    protected virtual void OnMissionComplete(int index)
    {
        if (index != Data.Index) return;
        SetButton();
        ShowRewards();
        _shown = Unseen;
        SetProcess();
        _tick.UnRegister();
    }

    /// <summary>The list fades out before the camera moves, and is closed right after.</summary>
    async void MakeRoom(Action lead)
    {
        if (Constant.IsHideCurrentView(MissionEntity.Mission.Type))
        {
            var list = Data.Main;
            if (list != null)
            {
                // Another tap while it fades would lead the player twice.
                if (list.IsLeaving) return;
                list.IsLeaving = true;
                await list.HideAnimatedTask(() => _hide.Register(() =>
                {
                    if (list.IsShow) list.Hide();
                }, HideAfter));
            }
            GoSuccess();
        }
        lead();
    }

    void ShowRewards()
    {
        // A chest is what one works for.
        _rewards = [.. MissionEntity.Reward.InGoods().OrderBy(static loot => loot.Type != LootType.Chest)];
        uiReward.Set(_rewards);
        if (_gains > 0) uiReward.Transform.LocalScale = new(Vector2.One * Math.Min(1, _gains / _rewards.Count), 1);
    }

    void ShowGoal()
    {
        var goal = MissionGoal.Of(MissionEntity.Mission, MissionSave.Max);
        txtMission.Text = goal.Title;
        imgMission.CutsShadow = _showsBuilding && goal.Building != null;
        imgMission.Sprite = imgMission.CutsShadow ? ConstructionLayout.LookOf(goal.Building!, LookAhead(goal.Building!)) : goal.Picture.Length > 0 ? Sprites.Find(goal.Picture) : null;
        imgMission.Object.Active = imgMission.Sprite is not null;
        var sign = DataManager.Base.Mission.Dictionary.GetValueOrDefault(MissionEntity.Mission.Type)?.Icon ?? "";
        imgTypeMission.Object.Active = sign.Length > 0;
        if (sign.Length > 0) imgTypeMission.Sprite = Sprites.Find("ExtraIcon", sign);
    }

    /// <summary>The tier that is asked for; otherwise the one that it has.</summary>
    int LookAhead(BaseConstruction building) => MissionEntity.Mission.Type == RequireType.UpgradeTier ? (int)MissionSave.Max - 1 : building.Save.Tier;

    /// <summary>What is to be built or raised.</summary>
    private protected BaseConstruction? Site => MissionEntity.Mission switch
    {
        { Type: RequireType.Build, Data: int plot } => _soConstruction.Get(plot),
        { Data: UpgradeConstructionData tier } => _soConstruction.Get(tier.Construction),
        _ => null,
    };

    UpgradeConstructionData? Barrier => Site is { } site ? site.Barrier : null;

    /// <summary>How long the builders still need for what is asked, and in all; 0 when they aren't there.</summary>
    (int Left, double All) SecondsOfWork
    {
        get
        {
            if (Site is not { Save: { IsInBuild: true } or { IsInUpgrade: true } } site) return default;
            return ((int)Math.Ceiling((site.Save.Time - DateTimeManager.NowUtc).TotalSeconds), (site.Save.Lock ? site.Entity.Build.Time : site.UpgradeTier!.TimeRequire).TotalSeconds);
        }
    }

    /// <summary>Runs in every frame: only news are written.</summary>
    void SetProcess()
    {
        var work = SecondsOfWork;
        var levels = IsSpoken && work.Left == 0 && IsOneTier && Site is { NeedsLevels: true, Save: var house } ? house.Machines.GetValueOrDefault(0) : (int?)null;
        var missing = IsSpoken && work.Left == 0 && IsOneTier && levels is null && Site is { } site ? NextWork.Scarcest(site) : null;
        if (_speech is not null) IsPayable = IsOneTier && !_works.IsMaxProgress && Site is { } plot && NextWork.CanBegin(plot);
        var now = (MissionSave.Process, MissionSave.Max, Seconds: work.Left, IsPayable, Lack, Barrier, Barrier is { } need && BuildText.WorkOn(need) is { } left ? (int)left.TotalSeconds : 0, MissionGoal.HourOf(MissionEntity.Mission), MissionGoal.SecondsToTicket(MissionEntity.Mission), missing?.Save.Value ?? levels);
        if (now == _shown) return;
        _shown = now;
        // Each level that is reached leaves less to promise.
        _why = now.Barrier is { } first ? BuildText.Need(first) : MissionGoal.WhyOf(MissionEntity.Mission);
        var isDone = MissionSave.State != MissionState.Process;
        txtProcess.Text = isDone ? DoneText : now.Seconds > 0 ? UnderWay(TimeSpan.FromSeconds(now.Seconds).Show()) : Progress(now.Process, now.Max);
        _progress.Value = (float)(work.Left > 0 ? 1 - work.Left / Math.Max(work.Left, work.All) : now.Max <= 0 ? 1 : now.Process / now.Max);
        if (_txtWhy is not { } why) return;
        if (_txtGo is { } go) Invite(go, IsPayable && now.Seconds == 0);
        if (_good is { } good) good.Object.Active = missing != null;
        if (IsSpoken)
        {
            Speak(why, isDone, missing);
            return;
        }
        // Without the word a task that is done reads like an order, and with that word alone the bar above seems to have missed it.
        (why.Text, why.Color) = isDone ? (MissionSave.IsGift ? DoneText : Localisation.Get("Mission/Counts"), PanelParts.Better) : ((IsOneStep || Lack.Length > 0) && now.Seconds == 0 ? Reason : "", Ui.Ink);
        _progress.Object.Active = why.Text.Length == 0;
    }

    /// <summary>Somebody stands there and says what it is for; below stands how far it is.</summary>
    bool IsSpoken => _speech is { } speech && speech.Active;

    void Speak(Label why, bool isDone, MaterialData? missing)
    {
        var goal = MissionEntity.Mission;
        var isBlocked = _shown.Barrier is not null;
        // Of those who stand side by side everybody has his own thanks.
        string[] told = [isDone ? $"Says/Done/{Data.Index % 3}" : $"Says/{goal.Type}", "Says/Any"];
        _txtSays!.Text = !isDone && !isBlocked && _why.Length > 0 && IsOneTier ? _why : Localisation.Get(told.First(Localisation.Has));
        (why.Text, why.Color) = isDone ? (MissionSave.IsGift ? DoneText : Localisation.Get("Mission/Counts"), PanelParts.Better) : (isBlocked ? _why : "", Ui.Ink);
        _progress.Object.Active = why.Text.Length == 0;
        if (isDone || _shown.Seconds > 0 || !IsOneTier) return;
        if (Site is { NeedsLevels: true } site)
        {
            var (level, target) = (site.Save.Machines.GetValueOrDefault(0), site.Entity.Tier[site.Save.Tier].Level);
            (_progress.Value, txtProcess.Text) = ((float)level / target, BuildText.Levels(site, level, target));
            return;
        }
        // Of all that it takes, the good of which the most is missing says how far it is.
        _progress.Value = missing is null ? 1 : (float)(missing.Save.Value / missing.Value);
        txtProcess.Text = Localisation.Get(_works.IsMaxProgress ? "Sites/Wait" : "Sites/Next");
        if (missing is null) return;
        var (part, whole) = missing.Save.Value.ShowOf(missing.Value);
        (_good!.Sprite, txtProcess.Text) = (Sprites.Find("Material", missing.Type.ToIcon()), Localisation.Get("Mission/Of", part, whole));
    }

    /// <summary>What it still lacks, else what it is for.</summary>
    string Reason => Lack.Length > 0 ? Lack : _why;

    /// <summary>Who finds a task done that he has never seen would think of a mistake.</summary>
    string DoneText => Localisation.Get(MissionSave.IsGift ? "Mission/Gift" : "Mission/Done");

    /// <summary>What can be begun now has a green button, with the word that the building itself will say.</summary>
    void Invite(LocalisedLabel go, bool isPayable)
    {
        btnGo.Repaint(_isBest ?? isPayable ? "Green_Small" : "Blue_Small");
        go.Key = isPayable && MissionEntity.Mission.Type is RequireType.Build or RequireType.UpgradeTier ? MissionEntity.Mission.Type == RequireType.Build ? "Build" : "Tier/Up" : "Go";
    }

    bool IsOneStep => _why.Length > 0 && IsOneTier;
    bool IsOneTier => MissionEntity.Mission.Type is RequireType.Build or RequireType.UpgradeTier && !IsFar;

    /// <summary>The next tier can be had, but isn't yet the one that is asked for.</summary>
    bool IsFar => MissionEntity.Mission.Type == RequireType.UpgradeTier && MissionSave.Process < MissionSave.Max - 1 && Barrier is null;

    string UnderWay(string left) => IsFar ? Localisation.Get("Mission/TierUnderWay", MissionSave.Process + 1, left) : Localisation.Get("Mission/UnderWay", left);

    /// <summary>What is done in one go needs no count: there it says what it is good for.</summary>
    string Progress(double process, double max)
    {
        if (IsOneStep) return _why;
        var (done, all) = process.ShowOf(max);
        if (IsFar) return Localisation.Get("Mission/Tier", done, all);
        // A narrow card has no room for more than the count.
        var text = Localisation.Get(_why.Length > 0 && (_speech is null || IsSpoken) ? "Mission/For" : "Mission/Of", done, all, _why);
        return _shown.From is { } hour ? Localisation.Get("Mission/From", text, new TimeModel(hour)) : MissionGoal.WithTicket(text, _shown.Ticket);
    }

    void SetButton()
    {
        var isOpen = MissionSave.State == MissionState.Process;
        btnClaim.Active = _done.Active = !isOpen;
        if (!isOpen) imgTypeMission.Object.Active = false;
        btnGo.Active = isOpen && _soDirection.CanGo(MissionEntity.Mission);
        if (_who is not { } who) return;
        (who.Skin, who.Animation) = (Kit.Visitor(3 * Data.Index + 1), isOpen ? Deed : "Cheer");
        Object.Get<Image>()!.Sprite = Sprites.Find(isOpen ? "Kit/Recipe" : "Kit/Well_On");
    }

    /// <summary>What somebody does for it: everybody is busy with something else.</summary>
    string Deed => MissionEntity.Mission.Type switch
    {
        RequireType.Sunrise => "Stretch",
        RequireType.Serve => "Cook",
        RequireType.WinBattle => "Snowball",
        _ when SecondsOfWork.Left > 0 => "Hammer",
        _ when Site is { Entity.Type: ConstructionType.Generator } => "Saw",
        _ when Site is { } site => Trades.Seen(site.Entity.Type),
        _ => (Data.Index % 3) switch { 0 => "Wave", 1 => "Read", _ => "Warm" },
    };
}

/// <summary>A task of the main village.</summary>
public sealed class UIMissionItemNormal : UIMissionItem
{
    const int LessonPool = 1;

    /// <summary>The task with which the first lesson in tasks goes on.</summary>
    public bool IsLesson => btnGo.Active && MissionEntity.Pool == LessonPool;

    protected override MissionStackType Feeds => MissionStackType.CompleteTaskMain;

    protected override void Lead()
    {
        TutorialManager.Instance.Next(Lesson.FirstTask, 2);
        base.Lead();
    }
}

/// <summary>A task of a side village.</summary>
public class UIMissionItemUniverse : UIMissionItem
{
    protected override MissionStackType Feeds => MissionStackType.CompleteTaskUniverse;
}
