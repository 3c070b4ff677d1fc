using System.Text.RegularExpressions;
using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>
/// Somebody who plays the first village with his finger and his eyes open: he keeps the fire burning and people fed and at work,
/// takes rewards, builds what he can pay and raises the machine that is cheapest for what the village makes. When a lesson leads
/// him, he follows it.
/// </summary>
sealed partial class AttentivePlayer
{
    /// <summary>Seconds of the player's time: to look around when there is nothing to do, and between two things to do.</summary>
    const double Look = 2;
    const double Frame = 0.05, FuelMinutes = 5, LongestHold = 10, Rest = 1.2;
    const int MostPresses = 6;
    /// <summary>Of a price lies there when he begins to save for it.</summary>
    const double Begun = 0.2;
    /// <summary>Minutes after which he does what is hardly worth the way.</summary>
    const double Idle = 0.3;
    /// <summary>The same for whoever does as he is told.</summary>
    const double Boredom = 0.5;

    readonly GameRun _run;
    readonly LedPlayer _led;
    readonly DateTime _start;
    int _night = -1;

    public AttentivePlayer(GameRun run)
    {
        _run = run;
        _start = run.UtcNow;
        _led = new(run) { Did = what => Done.Add((Minutes, $"is shown: {what}")) };
        Assets.Get<Event<int>>("evtBuildDoneConstruction").AddListener(id => Discover($"{NameOf(id)} is built", isBig: true));
        Assets.Get<Event<int>>("evtUpgradeDoneConstruction")
            .AddListener(id => Discover($"{NameOf(id)} at tier {Buildings.Get(id)!.Save.Tier + 1}", Buildings.Get(id)!.Entity.Type == ConstructionType.Furnace));
        run.Listener(EventID.ConstructionNewWorkPosition, id => Discover($"a place at {NameOf((int)id!)}"));
    }

    /// <summary>What he did, and what was new to him, with the minute at which it happened.</summary>
    public List<(double At, string What)> Done { get; } = [];
    public List<(double At, string What, bool IsBig)> News { get; } = [];
    /// <summary>What didn't answer his finger.</summary>
    public List<string> Complaints { get; } = [];

    /// <summary>How he was taught.</summary>
    public LedPlayer Led => _led;
    public double Minutes => (_run.UtcNow - _start).TotalMinutes;
    public bool IsFinished => Save.Mission.IsFinishAllMissions && Buildings.All.All(static b => !b.Save.Lock && b.Save.Tier >= b.Entity.Tier.Count);

    static DatasaveManager Save => DataManager.Save;
    static SOConstruction Buildings => SOConstruction.Instance!;
    static GameScene Screen => GameScene.Instance!;

    public void Play(double minutes, Func<bool>? until = null)
    {
        for (var end = Minutes + minutes; Minutes < end && until?.Invoke() != true;)
        {
            if (LedPlayer.IsLed)
            {
                _led.Play(Math.Max(1, 60 * (end - Minutes)), static () => !LedPlayer.IsLed);
                continue;
            }
            CloseAll();
            // Nothing else can be tapped while a new button flies to its place.
            _run.RunUntil(static () => !Screen.IsShow<UIFeatureEffect>());
            if (LedPlayer.IsLed) continue;
            var did = Act();
            if (did is not null) Done.Add((Minutes, did));
            _run.Run(did is null ? Look : Breath, Frame);
        }
    }

    /// <summary>He looks at no task, and buys whatever is cheap without a thought of tomorrow.</summary>
    public bool IsHeadstrong { get; init; }

    /// <summary>He does what the tasks ask for; only when nothing of it can be had for a while he looks around.</summary>
    public bool IsObedient { get; init; }
    bool IsBored => !IsObedient || Minutes - (Done.Count > 0 ? Done[^1].At : 0) > Boredom;

    /// <summary>Seconds between two things that he does.</summary>
    public double Breath { get; init; } = 2.5;

    string? Act() => IsHeadstrong ? Light() ?? Staff() ?? Found() ?? Improve() : Light() ?? Staff() ?? Move() ?? Nights() ?? Claim() ?? Found() ?? Improve();

    /// <summary>He burns hot while people are cold and there is fuel for it.</summary>
    string? Light()
    {
        var furnace = (FurnaceConstruction)Buildings.GetOnly(ConstructionType.Furnace)!;
        var state = Save.Furnace.State;
        if (state == FurnaceType.Off ? furnace.Minutes(FurnaceType.Normal) < 1 : !Save.Tutorial.Has(Lesson.HotterFire) || state == FurnaceType.Boost == WantsHot(furnace)) return null;
        Visit(furnace);
        // It may have gone out meanwhile.
        if (!Screen.IsShow<UIUpgradeConstruction>() || Save.Furnace.State != state)
        {
            CloseAll();
            return null;
        }
        Tap(state == FurnaceType.Off ? ((UIUpgradeItemFurnace)Page.Items[0])._light.Get<Button>()! : ((UIUpgradeItemFurnace)Page.Items[1])._objToggle);
        return Save.Furnace.State == state ? Complain("the fire can't be changed") : state == FurnaceType.Off ? "light the fire" : $"burn {Save.Furnace.State}";
    }

    static bool WantsHot(FurnaceConstruction furnace) =>
        !furnace.IsEnough(FurnaceType.Normal) && furnace.Minutes(FurnaceType.Boost) > (Save.Furnace.State == FurnaceType.Boost ? FuelMinutes / 2 : FuelMinutes);

    /// <summary>Sends people to the building that has the fewest.</summary>
    string? Staff()
    {
        if (Assets.Get<SOWorker>().GetFree() is null) return null;
        var place = Buildings.Pick.Where(static b => !b.Save.Lock && b.FindAvailable() >= 0).OrderBy(static b => b.Actors.Count)
            .ThenBy(static b => b.Entity.Type != ConstructionType.Canteen).FirstOrDefault();
        if (place is null) return null;
        Visit(place);
        // Something may have come up before it.
        if (!Screen.IsShow<UIUpgradeConstruction>()) return null;
        var before = place.Actors.Count;
        Tap(Page.Pick.Actors.First(static slot => slot.State == PickerState.Unassigned));
        return place.Actors.Count == before ? Complain($"nobody can be sent to {NameOf(place)}") : $"send somebody to {NameOf(place)}";
    }

    /// <summary>Where everybody has a job and nobody makes what the next thing costs, he lets somebody go from the fullest workshop.</summary>
    string? Move()
    {
        var missing = Offers.Where(static price => Has(price.Type) < price.Value).Select(static price => price.Type).ToHashSet();
        if (!Buildings.Pick.Any(place => UIPickWorkerManagement.IsEmpty(place) && place.Entity.Product is { } product && missing.Contains(product.Type))) return null;
        if (Buildings.Pick.MaxBy(static place => place.Actors.Count) is not { Actors.Count: > 1 } fullest) return null;
        Visit(fullest);
        if (!Screen.IsShow<UIUpgradeConstruction>()) return null;
        var before = fullest.Actors.Count;
        OpenPeople();
        Tap(Page.Pick.imgRemove);
        return fullest.Actors.Count == before ? Complain($"nobody can leave {NameOf(fullest)}") : $"call somebody from {NameOf(fullest)}";
    }

    /// <summary>Before midnight he says who works on: those who aren't tired.</summary>
    string? Nights()
    {
        if (Save.TimeModel is not { Model.Hour: 23 } now || _night == now.Day || !Save.Tutorial.Has(Lesson.FirstOvertime)) return null;
        static bool IsWanted(BaseConstruction b) => b.Actors.OfType<WorkerActor>().Average(static worker => worker.Save.GetStat(StatType.Physical)) > 0.45;
        if (Buildings.Ot.FirstOrDefault(static b => !b.Save.Lock && b.Actors.Count > 0 && b.Ot!.Choose != IsWanted(b)) is not { } place)
        {
            _night = now.Day;
            return null;
        }
        // Until he is there, somebody may have tired.
        var wanted = !place.Ot!.Choose;
        Visit(place);
        OpenPeople();
        Tap(Page.ot.objToggle.Get<Button>()!);
        return place.Ot.Choose != wanted ? Complain($"the nights of {NameOf(place)} can't be changed") : $"{NameOf(place)}: nights {(place.Ot.Choose ? "on" : "off")}";
    }

    /// <summary>What can be changed about those who work there lies behind a tap on them.</summary>
    void OpenPeople()
    {
        // A tap on a free place would send somebody.
        if (!Page.Pick._sign.Active) return;
        _run.Tap(CenterOf(Page.Pick._sign));
        _run.Run(0.2, Frame);
    }

    [GeneratedRegex("<[^>]+>")]
    private static partial Regex Markup();

    string? Claim()
    {
        var missions = Save.Mission;
        // What came up on the way to a building is closed first.
        if (Screen.CountPopup > 0 || !missions.Top.Exists(index => missions.List[index].State == MissionState.Complete)) return null;
        _run.Tap("UIButtonMissionNormal");
        _run.Run(0.5, Frame);
        var claimed = new List<string>();
        while (_run.Find<UIMissionNormal>()!.Items.FirstOrDefault(static row => row.btnClaim.Active) is { } row)
        {
            claimed.Add(Markup().Replace(row.txtMission.Text, ""));
            var done = missions.Process;
            Tap(row.btnClaim.Get<Button>()!);
            if (missions.Process == done) return Complain($"{row.txtMission.Text} can't be claimed");
            // The bar fills when the reward has closed, and may pay the next one.
            do _run.Run(1.5, Frame);
            while (CloseRewards());
        }
        return $"claim {string.Join(", ", claimed)}";
    }

    string? Found()
    {
        if (Assets.Get<SOConstructionProgress>().IsMaxProgress) return null;
        var saved = new Dictionary<MaterialType, double>();
        foreach (var (building, price) in IsHeadstrong ? Works().OrderBy(static work => work.Price.Sum(static cost => cost.Value)) : Works())
        {
            if (IsObedient && !IsNew(building) && !IsAsked(building) && (!IsBored || Works().Any(static work => IsNew(work.Building)))) continue;
            // He reads that his fire would go out then.
            if (!IsHeadstrong && building is FurnaceConstruction && Assets.Get<SOConstructionWarningFurnace>().IsWarning(price, isForFurnace: true)) continue;
            // The game shows him what costs nobody his next meal.
            var isNew = IsNew(building);
            if (price.Any(cost => IsHeadstrong
                ? Has(cost.Type) < cost.Value : Has(cost.Type) - Fuel(cost.Type) - (isNew ? 0 : saved.GetValueOrDefault(cost.Type)) < cost.Value
                    || CanteenConstruction.IsMissed(cost)))
            {
                // From the second village on finer houses are dear: he leaves what the next fire or building costs.
                if (isNew && Save.MapNormal.Id > 0 && price.All(static cost => Has(cost.Type) >= cost.Value * Begun))
                    foreach (var cost in price) saved[cost.Type] = saved.GetValueOrDefault(cost.Type) + cost.Value;
                continue;
            }
            var tier = building.Save.Tier;
            bool IsBegun() => building.Save.IsBuilding || building.Save.IsUpgrading || building.Save.Tier > tier;
            Visit(building);
            // Something may have come up before it.
            if (!(building.Save.Lock ? Screen.IsShow<UIBuildConstruction>() : Screen.IsShow<UIUpgradeConstruction>())) return null;
            // Where there is just enough, a workshop may take some of it and turn the button grey.
            var taps = 0;
            for (; taps < 2 && !IsBegun() && price.IsEnough() && Screen.CountPopup == 1 && !Screen.IsShow<UIWarningFurnace>(); taps++)
            {
                if (building.Save.Lock) Tap(Screen.View<UIBuildConstruction>()!.GetEngine<UIBuildConstructionMain>()!._btnBuild);
                else RaiseTier(building);
            }
            if (IsBegun()) return $"begin {NameOf(building)}, tier {tier + 1}";
            // A workshop may have used up the good meanwhile, or the fire needs it, or another window has taken the sheet's place.
            return taps > 0 && price.IsEnough() && Screen.CountPopup == 1 && !Screen.IsShow<UIWarningFurnace>() ? Complain($"{NameOf(building)} can't be begun") : null;
        }
        return null;
    }

    static bool IsNew(BaseConstruction building) => building.Save.Lock || building.Entity.Type == ConstructionType.Furnace;

    void RaiseTier(BaseConstruction building)
    {
        if (Page.Tier is null) Tap(Screen.View<UIUpgradeConstruction>()!.GetEngine<UIButtonUpgradeConstruction>()!);
        // The last tier may have been reached while he looked, or the fire has just burned what it costs.
        if (!building.Save.IsUpgrading && Screen.CountPopup == 1 && Page.Tier is { } tier) Tap(tier._imgUpgrade);
    }

    /// <summary>Buildings that could be begun now if they were paid: the fire first, then what is new, then the looks that a task asks for.</summary>
    public static IEnumerable<(BaseConstruction Building, IReadOnlyList<MaterialData> Price)> Works() => Buildings.All
        .Where(static b => b.Save is { IsBuilding: false, IsUpgrading: false })
        .Select(static b => b.Save.Lock ? (b, b.Build, b.Build?.BuildRequire) : (b, (ConstructionWork?)b.UpgradeTier, b.UpgradeTier?.Entity?.Build))
        .Where(static w => w.Item2 != null && UtilityHelper.IsBuild(w.Item3) && (w.b.Save.Lock || w.b.UpgradeTier!.Entity is not null && w.b.Save.IsRequireLevel()))
        .OrderBy(static w => w.b.Entity.Type == ConstructionType.Furnace ? 0 : w.b.Save.Lock ? 1 : IsAsked(w.b) ? 2 : 3).Select(static w => (w.b, w.Item2!.MaterialRequire));

    /// <summary>What he could pay now if he had enough.</summary>
    public static IEnumerable<MaterialData> Offers => Works().SelectMany(static work => work.Price)
        .Concat(Buildings.All.Where(static b => !b.Save.Lock && b.UpgradeMachine != null && b.Entity.Type != ConstructionType.Furnace)
            .SelectMany(static b => b.Entity.Machine.Keys.Where(machine => IsOpen(b, machine)).Select(machine => PriceOf(b, machine)!)));

    /// <summary>What the levels cost that one press would take.</summary>
    public static IEnumerable<IReadOnlyList<MaterialData>> Runs =>
        from building in Buildings.All
        where !building.Save.Lock && building.UpgradeMachine != null && building.Entity.Type != ConstructionType.Furnace
        from machine in building.Entity.Machine.Keys
        where IsOpen(building, machine)
        let price = PriceOf(building, machine)!
        let next = building.Entity.Machine[machine][LevelOf(building, machine)]
        select (IReadOnlyList<MaterialData>)[new MaterialData { Type = price.Type, Value = price.Value * Math.Max(1, next.Progress - next.Fill) }];

    static bool IsOpen(BaseConstruction building, int machine) => PriceOf(building, machine) is not null && building.Entity.Machine[machine][LevelOf(building, machine)].Tier <= building.Save.Tier;
    static MaterialData? PriceOf(BaseConstruction building, int machine) => building.UpgradeMachine!.GetConsume(machine)?.Data as MaterialData;
    static int LevelOf(BaseConstruction building, int machine) => building.Save.Machines.GetValueOrDefault(machine);

    static bool IsAsked(BaseConstruction building) =>
        Save.Mission.Top.Any(task => Save.Mission.Table!.Data[task].Mission is { Type: RequireType.UpgradeTier, Data: UpgradeConstructionData goal }
            && goal.Construction == building.Entity.Id);

    static bool IsAsked(BaseConstruction building, int machine) => IsAsked(building) || Save.Mission.Top.Any(task => Save.Mission.Table!.Data[task].Mission switch
    {
        { Type: RequireType.UpgradeMachine, Data: UpgradeMachineData goal } => (goal.Construction, goal.Machine) == (building.Entity.Id, machine),
        { Type: RequireType.Consume, Data: LootData { Data: MaterialData used } } => PriceOf(building, machine)?.Type == used.Type,
        { Type: RequireType.Worker } => building.Entity.Type == ConstructionType.Generator,
        _ => false,
    });

    string? Improve()
    {
        var kept = Works().SelectMany(static w => w.Price.Where(cost => Has(cost.Type) >= cost.Value * (w.Building.Save.Lock || w.Building.Entity.Type == ConstructionType.Furnace ? 0.4 : 0.7)))
            .GroupBy(static cost => cost.Type).ToDictionary(static costs => costs.Key, static costs => costs.Max(static cost => cost.Value));
        double Spare(MaterialData price) => IsHeadstrong ? Has(price.Type) : Has(price.Type) - kept.GetValueOrDefault(price.Type) - Reserve(price.Type);

        var best = (from building in Buildings.All
                    where !building.Save.Lock && building.UpgradeMachine != null && building.Entity.Type != ConstructionType.Furnace
                    from machine in building.Entity.Machine.Keys
                    where (IsBored || IsAsked(building, machine)) && CanRaise(building, machine) && IsWorthAVisit(building, machine)
                    let price = PriceOf(building, machine)!
                    orderby price.Value / (Assets.Get<SOConstructionTrackingProduction>().GetProduction(price.Type) + 1e-9)
                    select (building, machine)).FirstOrDefault();
        if (best.building == null) return null;
        var chosen = best.building!;
        Visit(chosen);
        // Something may have come up before it.
        if (!Screen.IsShow<UIUpgradeConstruction>()) return null;
        if (best.machine >= Page.Items.Count) return Complain($"{NameOf(chosen)} doesn't show machine {best.machine}");
        // Once there, he looks after the other machines, too.
        var raised = new List<string>();
        foreach (var machine in chosen.Entity.Machine.Keys.Where(machine => !IsObedient || machine == best.machine).OrderBy(machine => machine != best.machine))
        {
            var before = LevelOf(chosen, machine);
            // Another good takes another press.
            for (var presses = 0; presses < MostPresses && CanRaise(chosen, machine) && (presses == 0 || IsWorthAVisit(chosen, machine)); presses++) Hold(machine);
            // A workshop may have used up the good meanwhile.
            if (LevelOf(chosen, machine) is var now && now > before) raised.Add($"{Localisation.Get($"Name_Machine/{chosen.Entity.Type}_{machine}")} to level {now}");
        }
        return raised.Count == 0 ? null : $"{NameOf(chosen)}: {string.Join(", ", raised)}";

        // He lets go at a step and when nothing more happens.
        void Hold(int machine)
        {
            // A gift may have come up before it.
            if (!Screen.IsShow<UIUpgradeConstruction>() || Screen.CountPopup > 1 || LedPlayer.IsLed) return;
            var (start, since) = (LevelOf(chosen, machine), _run.UtcNow);
            var level = start;
            Press(((UIUpgradeItemNormalBase)Page.Items[machine])._btnUpgrade, LongestHold, () =>
            {
                if (LevelOf(chosen, machine) is var reached && reached != level) (level, since) = (reached, _run.UtcNow);
                return CanRaise(chosen, machine) && (level == start || chosen.Entity.Machine[machine][level].Fill > 0) && (_run.UtcNow - since).TotalSeconds < Rest;
            });
        }

        // For less than half a step he doesn't go there, unless he has looked around for long.
        bool IsWorthAVisit(BaseConstruction building, int machine) => Minutes - (Done.Count > 0 ? Done[^1].At : 0) > Idle
            || building.Entity.Machine[machine][LevelOf(building, machine)] is var next && PriceOf(building, machine)! is var price
            && Spare(price) >= price.Value * Math.Min(next.Progress - next.Fill, (next.Progress + 1) / 2);
        bool CanRaise(BaseConstruction building, int machine) => IsOpen(building, machine) && PriceOf(building, machine) is { } price && Spare(price) >= price.Value;
    }

    /// <summary>What a careful hand leaves when it raises levels: a day of meals, and wood for the fire.</summary>
    static double Reserve(MaterialType type) =>
        Fuel(type) + DataManager.Base.Material.Get(MaterialType.Food).Source.Where(part => part.Type == type).Sum(static part => part.Value) * Save.Worker.Alive.Count * 2;

    static double Fuel(MaterialType type) => Buildings.GetOnly(ConstructionType.Furnace)!.Data.GetSupply((double)FurnaceType.Normal)[0] is var fuel && fuel.Type == type ? fuel.Value * FuelMinutes : 0;

    static double Has(MaterialType type) => Save.MaterialProduct.GetMaterial(type).Value;

    static UIUpgradeConstructionMain Page => Screen.View<UIUpgradeConstruction>()!.GetEngine<UIUpgradeConstructionMain>()!;

    void Visit(BaseConstruction building)
    {
        building.Press!.Click();
        _run.Run(0.8, Frame);
        // The furnace's sheet has a line of its own.
        if (Scenes.FindAll<Button>().Find(static button => button.Name == "MoreUpgrades" && button.Object.IsActive) is { } more) Tap(more);
    }

    void CloseAll()
    {
        CloseRewards();
        for (var i = 0; i < 5 && Screen.CountPopup > 0; i++)
        {
            // Somebody may have waited behind the others, to be welcomed.
            if (CloseRewards()) continue;
            _run.Press(Key.Back);
            _run.Run(0.4, Frame);
        }
    }

    /// <summary>Cards go on with a tap anywhere, the list of gifts with its buttons.</summary>
    /// <returns>Whether there was anything to close.</returns>
    bool CloseRewards()
    {
        const int patience = 40;
        var greeted = new HashSet<string>();
        for (var taps = 0; ; taps++)
        {
            // Heroes come one after the other, and each has his moment.
            if (Screen.IsShow<UINewHero>() && greeted.Add(Screen.View<UINewHero>()!._txtName.Text)) taps = 1;
            if (!Screen.IsShow<UIOpenChest>() && !Screen.IsShow<UIOpenGearBox>() && !Screen.IsShow<UINewHero>() && !Screen.IsShow<UILoot>()) return taps > 0;
            if (taps == patience)
            {
                Complain("a reward doesn't close");
                return false;
            }
            _run.Tap(OnwardFromPoster() ?? OnwardFromGifts() ?? new Vector2(540, 1700));
            _run.Run(0.7, Frame);
        }
    }

    static Vector2? OnwardFromPoster() => Screen.IsShow<UINewHero>() ? GameRun.PlaceOf(Screen.View<UINewHero>()!._btnContinue) : null;

    static Vector2? OnwardFromGifts()
    {
        if (!Screen.IsShow<UILoot>()) return null;
        var gifts = Screen.View<UILoot>()!;
        var button = gifts._btnContinue.Active ? gifts._btnContinue : gifts._btnSkip;
        var at = CenterOf(button);
        return button.Active && IsWithin(Taps.At(at), button) ? at : null;
    }

    void Tap(Component button) => Press(button, 0);

    /// <param name="goesOn">Lets go as soon as this is no longer so.</param>
    void Press(Component button, double seconds, Func<bool>? goesOn = null)
    {
        var at = CenterOf(button.Object);
        if (Taps.At(at) is not { } hit || !IsWithin(hit, button.Object)) Complain($"{button.Name} is covered by {Taps.At(at)?.Name}");
        _run.Hold(at, seconds, goesOn);
        _run.Run(0.2, Frame);
    }

    string? Complain(string what)
    {
        // A lesson that has just begun comes first.
        if (LedPlayer.IsLed) return "looks up";
        Complaints.Add($"{Minutes:0.0} {what}");
        return null;
    }

    void Discover(string what, bool isBig = false) => News.Add((Minutes, what, isBig));

    static string NameOf(int id) => NameOf(Buildings.Get(id)!);
    static string NameOf(BaseConstruction building) => BuildText.Name(building.Entity);

    static Vector2 CenterOf(SceneObject thing) => thing.Rect.Rect.Through(thing.Rect.Matrix).Center;

    static bool IsWithin(SceneObject? child, SceneObject parent)
    {
        while (child != null && child != parent) child = child.Parent;
        return child == parent;
    }
}
