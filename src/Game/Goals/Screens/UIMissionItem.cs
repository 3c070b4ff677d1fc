namespace Brindlemoor.Game;

/// <summary>
/// A task: what to do, what it brings, how far it is, and either the way there or the reward. It follows the task while it is
/// shown.
/// </summary>
[CallbackBase]
public abstract class UIMissionItem : MonoEngine
{
    const float HideAfter = 0.05f, HintWidth = 400;
    const long NoMeal = -1;
    /// <summary>Seconds after a reward in which no tap leads away: the next task has just come under the finger.</summary>
    const double Settling = 0.5;
    /// <summary>Seconds in which all that is said of a task is taken for praise of the last one.</summary>
    const double Praised = 4;
    static readonly RunStatic<double> Claimed = new(static () => -Praised);
    /// <summary>Tasks that the player has had before him while there was still something to do: nobody is told that he did them long ago.</summary>
    static readonly RunStatic<HashSet<MissionSave>> Open = new(static () => []);
    Event<int> evtMissionReceived = null!;
    SODirectionManager _soDirection = null!;
    SOConstruction _soConstruction = null!;
    SOTimeModel _time = null!;
    internal Label txtMission = null!;
    internal Label txtProcess = null!;
    internal ProgressBar _progress = null!;
    internal SceneObject _posHint = null!;
    internal Image imgMission = null!, imgTypeMission = null!;
    /// <summary>Where there is room: the building itself, as it will look, in place of its sign.</summary>
    internal bool _showsBuilding;
    internal UIReward uiReward = null!;
    /// <summary>Somebody who waits for it, and is glad once it is done.</summary>
    internal FigureGraphic? _who;
    /// <summary>What that somebody has to say about it.</summary>
    internal Label? _txtSays;
    /// <summary>Each of the rows has its own hour.</summary>
    internal Image? _land;
    /// <summary>So many rewards fit in their full size.</summary>
    internal float _gains;
    /// <summary>Hears whether there is no button beside it.</summary>
    internal Action<bool>? _placePrize;
    /// <summary>Hears how many rewards there are: the words have the rest of the line.</summary>
    internal Action<int>? _placeWords;
    internal SceneObject btnGo = null!, btnClaim = null!, _done = null!, _light = null!;
    readonly TickData _tick = new();
    readonly InvokeKey _hide = new();
    MissionsSave _missionsSave = null!;
    /// <summary>What is to be built or raised, if that is the task.</summary>
    BaseConstruction? _site;
    /// <summary>The building that it names, whatever is to be done there.</summary>
    BaseConstruction? _named;
    /// <summary>The workshop that makes what is asked for, where there was none yet.</summary>
    UpgradeConstructionData? _maker;
    (double Process, double Max, double Left, long Meal, UpgradeConstructionData? First) _shown;
    /// <summary>Among the tasks of its list, and whether one of the same kind stands there already.</summary>
    int _place;
    bool _isAlike;
    /// <summary>It was done before it stood here: whoever reads a number of it wonders what he has missed.</summary>
    bool _wasDone;
    List<LootData> _rewards = [];

    internal static bool IsJustClaimed => Time.RealNow - Claimed.Value < Praised;
    internal static void NoteOpen(MissionSave task)
    {
        if (task.State == MissionState.Process) Open.Value.Add(task);
    }

    internal static bool IsSettled => Time.RealNow - Claimed.Value >= Settling;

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
        (_place, _isAlike) = data.Main != null ? (data.Main!.Items.Count, data.Main!.Items.Any(other => other.MissionEntity.Mission.Type == MissionEntity.Mission.Type)) : (data.Index, false);
        if (_land is { } land) land.Sprite = Sprites.Find($"Kit/Yard_Wide{data.Index % 3}");
        ShowGoal();
        ShowRewards();
        _shown = (-1, -1, 0, NoMeal, null);
        _wasDone = MissionSave.State != MissionState.Process;
        NoteOpen(MissionSave);
        SetProcess();
        SetButton();
        if (MissionSave.State != MissionState.Process) return;
        _tick.Action = SetProcess;
        _tick.Register();
    }

    public override void Enter() => Hear<int>(EventID.MissionComplete, OnMissionComplete);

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
        _missionsSave.Pay(() => SOLootShow.Instance?.Loot(RewardMission, Location.Mission, NameReward + DataManager.Live.Local.Location, places));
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
        var way = _soDirection.Go(First is { } first && _soConstruction.Get(first.Construction) is { } before
            ? before.Save.Lock ? Way.Build(before) : Way.Tier(before) : MissionEntity.Mission);
        if (way.Success is { } lead) MakeRoom(lead);
        else if (way.Fail is { } tell) tell();
        else GameScene.Instance?.View<UIToast>()?.ShowI2("Unqualified");
    }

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
        _placeWords?.Invoke(uiReward.ListItems.Count);
        if (_gains > 0) uiReward.Transform.LocalScale = new(Vector2.One * Math.Min(1, _gains / _rewards.Count), 1);
    }

    void ShowGoal()
    {
        var goal = MissionGoal.Of(MissionEntity.Mission, MissionSave.Max);
        txtMission.Text = goal.Title;
        _named = goal.Building;
        _maker = MissionGoal.MissingMaker(MissionEntity.Mission) is { } maker ? new() { Construction = maker.Entity.Id } : null;
        _site = MissionEntity.Mission.Type is RequireType.Build or RequireType.UpgradeTier ? _named : null;
        var building = goal.Building != null || !_isAlike ? goal.Building : Beside;
        imgMission.CutsShadow = _showsBuilding && building != null && !goal.IsOfMachine;
        imgMission.Sprite = imgMission.CutsShadow ? ConstructionLayout.LookOf(building!, LookAhead(building!)) : goal.Picture.Length > 0 ? Sprites.Find(goal.Picture) : null;
        imgMission.Object.Active = imgMission.Sprite is not null;
        // A portrait has a frame of its own; within this one he needs none, and stands on its edge.
        var isHero = _showsBuilding && goal.Picture.StartsWith("Hero/", StringComparison.Ordinal);
        if (isHero) imgMission.Sprite = Sprites.Find("HeroBust" + goal.Picture["Hero".Length..]);
        // A tool is drawn for small tiles: as large as a house its lines would be as thick as a finger.
        var (beside, above, below) = isHero ? (0, 5, 9) : goal.IsOfMachine ? (38, 40, 28) : (4, 12, 6);
        if (_showsBuilding) imgMission.Object.Fill(beside, above, beside, below);
        var sign = DataManager.Base.Mission.Dictionary.GetValueOrDefault(MissionEntity.Mission.Type)?.Icon ?? "";
        imgTypeMission.Object.Active = sign.Length > 0;
        if (sign.Length > 0) imgTypeMission.Sprite = Sprites.Find("ExtraIcon", sign);
    }

    /// <summary>A building that has to do with it, where the picture of its kind is taken.</summary>
    BaseConstruction? Beside => MissionEntity.Mission.Type switch
    {
        RequireType.Serve => _soConstruction.GetOnly(ConstructionType.Canteen),
        RequireType.UpgradeDoneAnyConstruction => _soConstruction.All.Where(static place => place is { Save.Lock: false, UpgradeTier: not null }).MinBy(static place => place.Save.Tier),
        _ => null,
    };

    /// <summary>The tier that is asked for; otherwise the one that it has.</summary>
    int LookAhead(BaseConstruction building) => MissionEntity.Mission.Type == RequireType.UpgradeTier ? (int)MissionSave.Max - 1 : building.Save.Tier;

    /// <summary>Runs in every frame: only news are written.</summary>
    void SetProcess()
    {
        var now = (MissionSave.Process, MissionSave.Max, Left: SecondsLeft, Meal: NextMeal, First);
        if (now == _shown) return;
        _shown = now;
        var (done, all) = now.Process.ShowOf(now.Max);
        txtProcess.Text = _wasDone ? Localisation.Get(Open.Value.Contains(MissionSave) ? "Mission/Done" : "Mission/Already")
            : now.Left > 0 ? Localisation.Get("Mission/ReadyIn", TimeSpan.FromSeconds(now.Left).Show()) : now.Meal != NoMeal
            ? Localisation.Get("Mission/Meal", $"{done}/{all}", new TimeModel(now.Meal)) : now.First is { } first ? BuildText.Need(first) : $"{done}/{all}";
        _progress.Value = now.Left > 0 ? (float)(1 - now.Left / SecondsOfWork) : now.Max <= 0 ? 1 : (float)(now.Process / now.Max);
    }

    /// <summary>Which other building has to come before anything can be done there: that is what the player reads, and where he is led.</summary>
    UpgradeConstructionData? First => MissionSave.State != MissionState.Process ? null
        : _maker is { } maker && _soConstruction.Get(maker.Construction) is { Save.Lock: true } ? maker
        : _named != null && (_site != null || _named!.Save.Lock) ? _named!.Barrier : null;

    /// <summary>While the builders are at what is asked for, nothing is left for the player to do.</summary>
    double SecondsLeft => MissionSave.State == MissionState.Process && _site != null && (_site.Save.IsInBuild || _site.Save.IsInUpgrade && _site.Save.Tier + 1 >= LookAhead(_site))
        ? Math.Ceiling(_site.Save.Remaining.TotalSeconds) : 0;

    /// <summary>All of them, from the first stroke of the hammer on.</summary>
    double SecondsOfWork => Math.Max(SecondsLeft, (_site!.Save.IsInBuild ? _site.Entity.Build.Time : _site.UpgradeTier!.TimeRequire).TotalSeconds);

    /// <summary>Between meals no kitchen, however good, serves one: the minute of the day at which the next begins.</summary>
    long NextMeal => MissionEntity.Mission.Type == RequireType.Serve && MissionSave.State == MissionState.Process && DataManager.Live.Local.Mode == GameMode.Normal
        && DataManager.Save.TimeModel.Model!.State != StateType.Eat ? _time.Next(StateType.Eat) : NoMeal;

    void SetButton()
    {
        var isOpen = MissionSave.State == MissionState.Process;
        btnClaim.Active = _done.Active = !isOpen;
        if (!isOpen) imgTypeMission.Object.Active = false;
        btnGo.Active = isOpen && _soDirection.CanGo(MissionEntity.Mission);
        _placePrize?.Invoke(isOpen && !btnGo.Active);
        if (_who is not { } who) return;
        _light.Active = !isOpen;
        // Of those who stand side by side everybody has his own words.
        string[] says = [!isOpen ? $"Says/Done/{_place % 3}" : _isAlike ? "" : $"Says/{MissionEntity.Mission.Type}", $"Says/Any/{_place % 3}"];
        _txtSays!.Text = Localisation.Get(says.First(Localisation.Has));
        (who.Skin, who.Animation) = (Kit.Visitor(3 * Data.Index + Data.Index / 8 + 1), isOpen ? Deed : "Cheer");
        Object.Get<Image>()!.Sprite = Sprites.Find(isOpen ? "Kit/Recipe" : "Kit/Well_On");
    }

    /// <summary>What somebody does for it: everybody is busy with something else.</summary>
    string Deed => MissionEntity.Mission.Type switch
    {
        _ when _isAlike => Busy,
        RequireType.Sunrise => "Stretch",
        RequireType.Serve => "Cook",
        RequireType.WinBattle => "Snowball",
        RequireType.Build => "Hammer",
        RequireType.UpgradeTier => "Saw",
        _ => Busy,
    };

    string Busy => (_place % 3) switch { 0 => "Wave", 1 => "Read", _ => "Warm" };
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
