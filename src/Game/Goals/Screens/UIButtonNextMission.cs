namespace Brindlemoor.Game;

/// <summary>
/// The task that comes next, always in sight: one whose reward waits, else one for which something can be done right now. A tap
/// takes the reward or leads there.
/// </summary>
public sealed class UIButtonNextMission : UIButtonItem
{
    /// <summary>So long nothing new opens over a reward that waits.</summary>
    const float Claimable = 3;
    /// <summary>So long what was tapped here stays, and tells how far it is, before another task takes its place.</summary>
    const double Used = 2.5;
    /// <summary>So long after a change a tap is meant for the task that stood here before.</summary>
    internal const double Glance = 0.5;

    /// <summary>So many times what the next steps cost is enough for those behind them, too.</summary>
    const double LaterLevels = 2;

    Event<int> evtMissionReceived = null!;
    Event<UIView> _evtHideView = null!;
    SOLootCache _soLootCache = null!;
    SOConstructionProgress _works = null!;
    SOTimeTutorial _soTimeTutorial = null!;
    internal UIMissionItemNext _row = null!;
    /// <summary>They take its place when all is done: first the way to the last reward, then the way out of the village.</summary>
    internal SceneObject _reward = null!, _road = null!;
    /// <summary>Around both: what waits at the end of the road.</summary>
    internal SceneObject _call = null!;
    internal Image _calling = null!;
    internal Label _txtCall = null!, _txtNews = null!;
    /// <summary>Where the road ends, the Court is what is left to do.</summary>
    internal SceneObject _fight = null!;
    /// <summary>Above the task: the gift at the end of the chapter, or after the last one the next village, and how far it is.</summary>
    internal SceneObject _ahead = null!;
    internal UIReward _gift = null!;
    internal Image _village = null!;
    /// <summary>For which chapter, and after how many tasks, its gift was last counted, and what was promised then.</summary>
    (int Chapter, int Tasks, double Promised) _gifted = (-1, 0, 0);
    internal ProgressBar _way = null!;
    internal Label _txtWay = null!;
    readonly TickData _tick = new(Segment.Update, 1);
    int _shown = -1, _offered = -1;
    (int Task, double Until) _former = (-1, double.NegativeInfinity);
    double _usedAt = double.NegativeInfinity;
    bool _isBeside;
    /// <summary>The next step of the task can be paid.</summary>
    internal bool IsPayable { get; private set; }
    static readonly RunStatic<bool> Calling = new();

    /// <summary>A green button calls the player here: whatever else he is asked has quiet ones.</summary>
    public static bool IsCalling => Calling.Value;

    static MissionsSave Missions => DataManager.Save.Mission;

    /// <summary>A tap takes the reward, and nothing opens for it: in the first village tasks bring goods only, and a chapter its gift.</summary>
    internal bool PaysAtOnce => _shown >= 0 && DataManager.Save.Map.Id == 0 && _row.Object.IsActive && _row.MissionSave.State == MissionState.Complete && Missions.Process < NextGift - 1;

    public static void OpenList() => GameScene.Instance?.Show<UIMissionNormal>();

    /// <summary>Here a finger slips easily, and there is no way back.</summary>
    public static void AskToLeave() => GameScene.Instance?.Show<UIFarewell>((Action)Leave);

    static void Leave()
    {
        if (GameScene.Instance?.View<UIMissionNormal>(isShow: false) is not { } list) return;
        list.Initialize();
        list.NextCity();
    }

    public override void OnClick()
    {
        // Whoever taps while the village is still opening is faster than its first task.
        if (!BringBack() || _shown < 0) return;
        if (_row.MissionSave.State == MissionState.Complete)
        {
            _row.Claim();
            return;
        }
        _usedAt = Time.Now;
        _row.Go();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        var lessons = TutorialManager.Instance;
        lessons.RegisterComplete(Lesson.FirstTask, Look);
        Lasting.Hear(evtMissionReceived, OnReceived);
        Lasting.Hear(EventID.MissionComplete, OnComplete);
        Lasting.Hear(_evtHideView, LetClaim);
        // Nothing changes its place while a finger is down, maybe about to be lifted from it.
        _tick.Action = () =>
        {
            if (Input.Fingers.Count == 0) Look();
        };
        _tick.Register();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _tick.UnRegister();
    }

    /// <summary>What is on show stays as long as it is worth it: a line that changes all the time helps nobody.</summary>
    void Look()
    {
        // While the list is shown for the first time, a second way to claim would confuse.
        var isKnown = TutorialManager.Instance.Save.Has(Lesson.FirstTask);
        foreach (var index in Missions.Top) UIMissionItem.NoteOpen(Missions.List[index]);
        var next = isKnown ? Choose() : -1;
        // A cold village lights its fire before anything else.
        Show(isKnown && !FurnaceConstruction.IsAwaited);
        (_row.Object.Active, _reward.Active, _road.Active) = (next >= 0, next < 0 && DataManager.Save.MapNormal.Reward, next < 0 && UIMissionNormal.IsRoadOpen);
        ShowCall();
        _fight.Active = next < 0 && !_reward.Active && !_road.Active && !DataManager.Base.BattleMap.IsComingSoon;
        ShowWay();
        Weigh(next);
        Tell(next);
        Call(next);
        if (next == _shown) return;
        _former = (_shown, Time.RealNow + Glance);
        Put(next);
    }

    /// <summary>Of all that stands here one button is green.</summary>
    void Call(int next)
    {
        var isTask = _row.Object.Active && (IsPayable || Missions.List[next].State == MissionState.Complete);
        Calling.Value = IsShow == true && (isTask || !_row.Object.Active);
    }

    void Put(int task)
    {
        if (_shown >= 0) _row.Exit();
        _shown = task;
        if (task < 0) return;
        _row.Init(new MissionItemData(null, task));
        _row.Enter();
    }

    /// <summary>Whoever taps means the task that he saw: one that has just made room comes back for him. Of one that is done with nothing is left to tap.</summary>
    bool BringBack()
    {
        if (_former.Task < 0 || Time.RealNow >= _former.Until) return true;
        if (!Missions.Top.Contains(_former.Task)) return false;
        Weigh(_former.Task);
        Put(_former.Task);
        _former.Until = Time.RealNow;
        return true;
    }

    /// <summary>The village's signs call first for what the task needs.</summary>
    static void Tell(int next)
    {
        if (SOConstruction.Instance is not { } buildings) return;
        buildings.Asked = next >= 0 ? BuildingOf(next) : null;
        buildings.LookForNeed();
    }

    /// <summary>After so many tasks comes the next gift.</summary>
    static int NextGift => DataManager.Base.Map.DataNormal.MissionMilestone is var chapters && DataManager.Save.MissionNormal.CurrentMilestone is var chapter
        && chapter < chapters.Count - 1 ? chapters[chapter].Milestone : Missions.List.Count;

    /// <summary>Beside an open building that has the one green button.</summary>
    internal bool IsBeside
    {
        get => _isBeside;
        set
        {
            if (value == _isBeside) return;
            _isBeside = value;
            Weigh(_shown);
        }
    }

    /// <summary>Green is the way to what can be begun, and whatever can be taken. Beside a building only its own button is, while all freeze only the fire.</summary>
    void Weigh(int task)
    {
        IsPayable = task >= 0 && IsPossible(task) && !(IsNewSight(task) && _works.IsMaxProgress);
        _row.btnGo.Repaint(IsPayable && !_isBeside && !FurnaceConstruction.IsWaiting ? "Green" : "Blue");
        _row.btnClaim.Repaint(FurnaceConstruction.IsWaiting || _isBeside ? "Blue" : "Green");
    }

    void ShowCall()
    {
        var isCalling = _reward.Active || _road.Active;
        if (isCalling == _call.Active) return;
        _call.Active = isCalling;
        if (!isCalling) return;
        Announce(_calling, _txtCall, _txtNews);
        // Who comes back to it has heard it before.
        if (_shown >= 0) Sound.Play("Win");
    }

    /// <summary>What waits where the road goes on, or that there is nothing left to save.</summary>
    internal static void Announce(Image picture, Label call, Label news)
    {
        var (here, last) = (DataManager.Save.MapNormal.Id, UIMapProgressItem.Maps - 1);
        var village = Math.Min(here + 1, last);
        picture.Sprite = Sprites.Find("MapVisual", $"{village}");
        call.Text = Localisation.Get(here < last ? "Mission/Call" : "Mission/CallLast", Localisation.Get($"Name_Village/{village}"));
        news.Text = Localisation.Get(here < last ? $"Feature_Village/{village}" : "Road/Lit");
    }

    /// <summary>What the tasks lead to: the gift at the end of the chapter, after the last one the next village, and in the last village its lamp.</summary>
    void ShowWay()
    {
        var (claimed, all, chapter, here) = (Missions.Process, Missions.List.Count, DataManager.Save.MissionNormal.CurrentMilestone, DataManager.Save.MapNormal.Id);
        // While the furnace waits to be lit nothing promises gifts.
        _ahead.Active = claimed < all && !FurnaceConstruction.IsWaiting;
        if (claimed >= all) return;
        var (chapters, hasNext) = (DataManager.Base.Map.DataNormal.MissionMilestone, here + 1 < UIMapProgressItem.Maps);
        var (start, isLast) = (chapter == 0 ? 0 : chapters[chapter - 1].Milestone, chapter == chapters.Count - 1);
        // Goods are worth so many minutes of work, and grow with it: the list of tasks promises the same.
        List<LootData> gift = isLast ? [] : DataManager.Save.MissionNormal.RewardOf(chapter);
        if ((chapter, claimed, Promised()) != _gifted)
        {
            _village.Object.Active = isLast;
            _village.Sprite = Sprites.Find("MapVisual", $"{(hasNext ? here + 1 : here)}");
            _gift.Set(gift);
            _way.Object.Size(MissionButtons.WayTo(_gift.ListItems.Count), _way.Object.Rect.Size.Y);
            _gifted = (chapter, claimed, Promised());
        }
        // A bar that is nearly full would stand still for a day.
        if (claimed == all - 1 && Missions.Top.Count > 0)
        {
            ShowLast(TaskShare.Of(Missions.Top[0]));
            if (Missions.List[Missions.Top[0]].State == MissionState.Complete) _txtWay.Text = Localisation.Get("Mission/LastTaskDone");
            return;
        }
        var need = NextGift - start;
        var done = claimed - start;
        _way.Value = (float)done / need;
        _txtWay.Text = Localisation.Get(!isLast ? "Mission/NextGift" : hasNext ? "Mission/ToVillage" : "Mission/ToLamp", done, need);
    }

    static double Promised() => DataManager.Save.MissionNormal.Promised.Values.Sum();

    /// <summary>What it is about stands right below.</summary>
    internal void ShowLast(double share)
    {
        _way.Value = (float)share;
        // All is there, and builders may still be at it: nobody believes in a hundred per cent that aren't the end.
        _txtWay.Text = share < 1 ? Localisation.Get("Mission/LastTask", Math.Floor(100 * share)) : Localisation.Get("Mission/LastTaskSoon");
    }

    int Choose()
    {
        var open = Missions.Top;
        if (open.Count == 0) return -1;
        // Another reward under the same finger would look as if the first tap had failed.
        if (open.Contains(_shown) && (Missions.List[_shown].State == MissionState.Complete || Time.Now < _usedAt + Used)) return _shown;
        var done = open.FindIndex(static index => Missions.List[index].State == MissionState.Complete);
        if (done >= 0) return open[done];
        // What stands in the village afterwards comes before the next levels.
        if (open.Contains(_shown) && IsNewSight(_shown)) return _shown;
        var visible = open.FindIndex(IsNewSight);
        if (visible >= 0) return open[visible];
        if (open.Contains(_shown) && IsPossible(_shown)) return _shown;
        var possible = open.FindIndex(IsPossible);
        if (possible >= 0) return open[possible];
        if (open.Contains(_shown) && !Waits(_shown)) return _shown;
        return open[Math.Max(0, open.FindIndex(static index => !Waits(index)))];
    }

    /// <summary>
    /// Without a ticket nobody fights. For a workshop that doesn't stand yet nothing can be done, nor with what it would make, nor for a
    /// house before which another has to be built or raised: what they wait for is a task of its own.
    /// </summary>
    static bool Waits(int index) => Missions.Table!.Data[index].Mission.Type == RequireType.Sunrise || MissionGoal.SecondsToTicket(Missions.Table.Data[index].Mission) > 0
        || Missions.Table!.Data[index].Mission.Data is UpgradeMachineData or AssignWorkerRequireData && BuildingOf(index) is { Save.Lock: true }
        || MissingMaker(index) is not null || WaitsForTier(index)
        || Missions.Table!.Data[index].Mission.Type is RequireType.Build or RequireType.UpgradeTier && BuildingOf(index) is { Barrier: not null };

    /// <summary>On the way to the level that is asked for the building needs a tier, and that something else.</summary>
    static bool WaitsForTier(int index) => Missions.Table!.Data[index].Mission.Data is UpgradeMachineData machine && BuildingOf(index) is { Save.Lock: false, Barrier: not null } building
        && building.Entity.Machine[machine.Machine][machine.Level - 1].Tier > building.Save.Tier;

    static BaseConstruction? MissingMaker(int index) => Missions.Table!.Data[index].Mission is var goal && goal.Data is UpgradeMachineData machine
        ? SOConstruction.Instance?.MissingMaker(machine) : MissionGoal.MissingMaker(goal);

    /// <summary>A house or a tier that can be paid.</summary>
    static bool IsNewSight(int index) => Missions.Table!.Data[index].Mission.Type is RequireType.Build or RequireType.UpgradeTier && IsPossible(index);

    /// <summary>The next step towards it can be paid, and nothing else is in the way of those behind it.</summary>
    static bool IsPossible(int index) => PriceOf(index) is { } price && price.IsEnough() && !EndsFire(index, price) && !Waits(index);

    /// <summary>A greater fire may burn what nobody makes yet.</summary>
    static bool EndsFire(int index, IReadOnlyList<MaterialData> price) => Assets.Get<SOConstructionWarningFurnace>().IsWarning(price, BuildingOf(index) is FurnaceConstruction);

    /// <summary>The people soon walk on, and with what the village has just made all that is asked until then can be paid: more would only stay behind.</summary>
    internal static bool IsEnoughWith(IReadOnlyList<LootData> made)
    {
        if (!DataManager.Save.MissionNormal.IsRoadInSight) return false;
        var needed = new Dictionary<MaterialType, double>();
        foreach (var (index, task) in Missions.List.Index())
        {
            if (task.State != MissionState.Process) continue;
            var goal = Missions.Table!.Data[index].Mission;
            if ((goal.Data is LootData { Data: MaterialData asked } ? [asked] : PriceOf(index)) is { } price)
                foreach (var good in price) needed[good.Type] = needed.GetValueOrDefault(good.Type) + good.Value;
            else if (goal.Type is RequireType.Build or RequireType.UpgradeTier or RequireType.UpgradeMachine) return false;
        }
        return needed.All(good => LaterLevels * good.Value <= DataManager.Save.MaterialCollect(good.Key).GetMaterial(good.Key).Value
            + made.Where(gain => gain.Data is MaterialData more && more.Type == good.Key).Sum(static gain => gain.Value));
    }

    /// <summary>What open tasks still lack, the first task's first, each with what it is made of if that lacks too.</summary>
    internal static List<MaterialType> MissingGoods()
    {
        var missing = new List<MaterialType>();
        foreach (var index in Missions.Top)
        {
            if (Missions.List[index].State == MissionState.Complete) continue;
            // Who is to use something up may have plenty of it.
            if (Missions.Table!.Data[index].Mission is { Data: LootData { Data: MaterialData goal }, Type: var asks } && (asks != RequireType.Consume || !goal.IsEnough())) Add(goal.Type);
            foreach (var good in PriceOf(index) ?? [])
                if (!good.IsEnough()) Add(good.Type);
        }
        return missing;

        void Add(MaterialType good)
        {
            if (missing.Contains(good)) return;
            foreach (var part in DataManager.Base.Material.Get(good).Source)
                if (!part.IsEnough()) Add(part.Type);
            missing.Add(good);
        }
    }

    /// <summary>What the next step towards it costs; none while something else is in its way.</summary>
    static IReadOnlyList<MaterialData>? PriceOf(int index)
    {
        var goal = Missions.Table!.Data[index].Mission;
        return goal.Data switch
        {
            int id when goal.Type == RequireType.Build => Find(id) is { Save: { Lock: true, IsBuilding: false } } plot && plot.Build != null
                && UtilityHelper.IsBuild(plot.Build!.BuildRequire) ? plot.Build.MaterialRequire : null,
            AssignWorkerRequireData work => Find(work.Construction) is { Save.Lock: false } workshop && workshop.FindAvailable() >= 0 ? [] : null,
            UpgradeMachineData machine => Find(machine.Construction) is { Save.Lock: false } building && building.UpgradeMachine != null ? PriceOf(building, machine.Machine) : null,
            UpgradeConstructionData tier => PriceOfTier(Find(tier.Construction)),
            _ => null,
        };
    }

    static IReadOnlyList<MaterialData>? PriceOf(BaseConstruction building, int machine) => building.Save.WaitsForTier(machine) ? PriceOfTier(building)
        : building.UpgradeMachine!.GetConsume(machine)?.Data is MaterialData price ? [price] : null;

    static IReadOnlyList<MaterialData>? PriceOfTier(BaseConstruction? building) =>
        building is { Save: { Lock: false, IsUpgrading: false } } && building.Save.IsRequireLevel() && building.UpgradeTier != null
            && UtilityHelper.IsBuild(building.UpgradeTier!.Entity?.Build) ? building.UpgradeTier.MaterialRequire : null;

    static BaseConstruction? BuildingOf(int index) => Missions.Table!.Data[index].Mission.Data switch
    {
        int id when Missions.Table.Data[index].Mission.Type == RequireType.Build => Find(id),
        AssignWorkerRequireData work => Find(work.Construction),
        UpgradeMachineData machine => Find(machine.Construction),
        UpgradeConstructionData tier => Find(tier.Construction),
        _ => null,
    };

    static BaseConstruction? Find(int id) => SOConstruction.Instance?.Get(id);

    void OnComplete() => Look();

    /// <summary>
    /// Between two things that want the player's attention he can take what he has earned. Once for each task: who leaves it there isn't held up, nor who was
    /// told that somebody waits.
    /// </summary>
    void LetClaim(UIView hidden)
    {
        if (!hidden.IsPopup || _shown == _offered || _soTimeTutorial.Waiting != 0 || !_row.Object.IsActive || _row.MissionSave.State != MissionState.Complete) return;
        _offered = _shown;
        GameScene.Instance?.Rest(Claimable);
    }

    /// <summary>
    /// A milestone that the list isn't there to celebrate pays here, once nothing lies over the village: beside an open window nobody saw its gift. Nor does that take
    /// the tap that is meant for the next task.
    /// </summary>
    void OnReceived(int index)
    {
        if (GameScene.Instance is { } scene && !scene.IsShow<UIMissionNormal>() && DataManager.Save.MissionNormal.IsHaveAutoClaimReward)
            scene.AddAction(PayMilestone, Priority.Reward, isDoneContinue: true);
        Look();
    }

    /// <summary>It may have been paid long ago: until the list has been opened each task comes by here.</summary>
    void PayMilestone()
    {
        if (!_soLootCache.IsLoot) return;
        _soLootCache.LootEffect();
        ChapterEnd.Celebrate();
    }
}

/// <summary>The same task in one line.</summary>
public sealed class UIMissionItemNext : UIMissionItem
{
    protected override MissionStackType Feeds => MissionStackType.CompleteTaskMain;
}
