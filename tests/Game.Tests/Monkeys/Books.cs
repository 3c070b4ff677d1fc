using Brindlemoor.Harness;

namespace Brindlemoor.Game.Tests;

/// <summary>
/// Keeps accounts beside the game, from a moment of it on: what the player has got since then against what he paid for it, and
/// the tasks that he claimed against what they brought him.
/// </summary>
sealed class Books
{
    const double Cent = 1e-6;
    static readonly Location[] Kept = [Location.BuildConstruction, Location.UpgradeTier, Location.UpgradeMachine, Location.Mission, Location.Map];

    /// <summary>They open as they are given.</summary>
    static readonly string[] Closed = [nameof(LootType.Chest), nameof(LootType.SkinBox), nameof(LootType.GearBox)];

    /// <summary>Stands before the name of a good that is given as what the village makes in some minutes.</summary>
    const string Minutes = "minutes of ";

    readonly GameRun _run;
    readonly int _map;
    readonly bool _hasArrived;
    /// <summary>What things had cost and brought before these books began.</summary>
    readonly Dictionary<(Location, string), double> _before;
    readonly Dictionary<(Location, string), double> _booked = [];
    readonly Dictionary<string, double> _purse;
    readonly Dictionary<string, double> _gained = [];
    /// <summary>What was under way when gems were paid to end it.</summary>
    readonly Dictionary<int, (DateTime End, int Tier, bool IsPlot)> _works = [];
    readonly Dictionary<string, DateTime> _welcomed = [];
    readonly List<string> _faults = [];
    /// <summary>Works that gems were paid for, that ended before their time, and that may have done so.</summary>
    int _hurried, _early, _over;

    public Books(GameRun run)
    {
        _run = run;
        (_map, _hasArrived) = (Save.Map.Id, Save.Map.Checkin);
        (_before, _purse) = (Worth(), Purse());
        ResourceReport.OnSpend.Value = Spend;
        ResourceReport.OnEarn.Value = Earn;
    }

    static DatasaveManager Save => DataManager.Save;

    /// <summary>Whether the player is still where these books began, and hasn't arrived there since.</summary>
    public bool IsCurrent => Save.Map.Id == _map && Save.Map.Checkin == _hasArrived;

    /// <summary>What doesn't add up; none when all is well.</summary>
    public string? Audit()
    {
        foreach (var good in Save.MaterialProduct.Materials.Values.Concat(Save.MaterialInventory.Materials.Values))
            if (!(good.Value >= 0) || double.IsInfinity(good.Value)) _faults.Add($"there is {good.Value} of {good.Type}");
        LookForPlaces();
        var due = Since(_before, Worth());
        // Who knows what was in a chest, or what a minute brought?
        bool IsKnown((Location From, string Name) key) => Array.TrueForAll(Closed, box => due.GetValueOrDefault((key.From, box)) == 0)
            && !key.Name.StartsWith(Minutes, StringComparison.Ordinal) && due.GetValueOrDefault((key.From, Minutes + key.Name)) == 0;
        Compare("were paid or given", _booked.Where(entry => IsKnown(entry.Key)).ToDictionary(), due.Where(entry => IsKnown(entry.Key)).ToDictionary());
        Compare("were gained", _gained, Since(_purse, Purse()));
        CountEarly();
        if (_hurried < _early || _hurried > _early + _over) _faults.Add($"{_hurried} works were paid to end at once, {_early} did");
        return _faults.Count == 0 ? null : string.Join("; ", _faults);
    }

    /// <summary>Nobody shares his place, and none is kept for nobody.</summary>
    void LookForPlaces()
    {
        var workers = Save.Worker.Dictionary.Values.Where(static worker => worker.Work).ToLookup(static worker => (worker.WorkConstruction, worker.WorkPosition));
        foreach (var building in Save.Construction.Dictionary.Values)
            foreach (var place in building.Positions)
                if (DataManager.Base.Map.Data.Construction[building.Id].Type != ConstructionType.Generator && workers[(building.Id, place.Id)].Count() != (place.Join ? 1 : 0))
                    _faults.Add($"{workers[(building.Id, place.Id)].Count()} people work at place {place.Id} of building {building.Id}, where somebody {(place.Join ? "is" : "isn't")}");
    }

    void Compare<K>(string what, Dictionary<K, double> booked, Dictionary<K, double> had) where K : notnull
    {
        foreach (var key in booked.Keys.Union(had.Keys))
        {
            var (found, right) = (booked.GetValueOrDefault(key), had.GetValueOrDefault(key));
            if (Math.Abs(found - right) > Cent * Math.Max(1, Math.Abs(right))) _faults.Add($"{found} of {key} {what}, {right} would be right");
        }
    }

    static Dictionary<K, double> Since<K>(Dictionary<K, double> before, Dictionary<K, double> now) where K : notnull =>
        now.Keys.Union(before.Keys).ToDictionary(static key => key, key => now.GetValueOrDefault(key) - before.GetValueOrDefault(key));

    /// <summary>What all that stands in the village has cost, and what all that was claimed has brought.</summary>
    static Dictionary<(Location, string), double> Worth()
    {
        var worth = new Dictionary<(Location, string), double>();
        void Add(Location location, LootData loot) => worth[(location, NameOf(loot))] = worth.GetValueOrDefault((location, NameOf(loot))) + loot.Value;
        foreach (var building in Save.Construction.Dictionary.Values)
        {
            var row = DataManager.Base.Map.Data.Construction[building.Id];
            if (row.Build.Time > TimeSpan.Zero && (!building.Lock || building.IsBuilding)) row.Build.Material.ForEach(price => Add(Location.BuildConstruction, price.ToLootData()));
            foreach (var tier in row.Tier.Take(building.Tier + (building.IsUpgrading ? 1 : 0))) tier.Material.ForEach(price => Add(Location.UpgradeTier, price.ToLootData()));
            foreach (var (machine, level) in building.Machines)
                foreach (var step in row.Machine[machine].Take(level)) Add(Location.UpgradeMachine, step.Loot);
        }
        var missions = Save.MissionNormal;
        for (var i = 0; i < missions.List.Count; i++)
            if (missions.List[i].State == MissionState.Received) missions.Table!.Data[i].Reward.ForEach(reward => Add(Location.Mission, reward));
        var milestones = DataManager.Base.Map.DataNormal.MissionMilestone;
        foreach (var milestone in milestones.SkipLast(1).Where(milestone => milestone.Milestone <= missions.Process)) milestone.Reward.ForEach(reward => Add(Location.Map, reward));
        if (!Save.MapNormal.Reward) milestones[^1].Reward.ForEach(reward => Add(Location.Map, reward));
        // What waits to be shown isn't given yet.
        foreach (var waiting in Save.Loot.Data) worth[(Location.Map, NameOf(waiting))] = worth.GetValueOrDefault((Location.Map, NameOf(waiting))) - waiting.Value;
        return worth;
    }

    static Dictionary<string, double> Purse() => new()
    {
        [nameof(MaterialType.Gem)] = Save.MaterialInventory.GetMaterial(MaterialType.Gem).Value, [nameof(LootType.TimeTicket)] = Save.TimeTicket.Data.Value,
    };

    static string NameOf(LootData loot) => loot.Data switch { MaterialData material => $"{material.Type}", MaterialMinuteData made => $"{Minutes}{made.Type}", _ => $"{loot.Type}" };
    static string NameOf(ResourceEntry entry) => entry.Type == LootType.Material ? entry.NameItem : entry.Type.ToString();

    void Spend(ResourceEntry entry)
    {
        var name = NameOf(entry);
        if (_purse.ContainsKey(name)) _gained[name] = _gained.GetValueOrDefault(name) - entry.Value;
        // Tickets shorten a work, and whether it ends by them nobody can tell.
        if (name == nameof(LootType.TimeTicket)) foreach (var id in _works.Keys) _works[id] = _works[id] with { End = DateTime.MinValue };
        if (name == nameof(MaterialType.Gem) && entry.Source is Location.BuildConstruction or Location.UpgradeTier) Hurry();
        else Book(entry.Source == Location.UpgradeMachine ? entry with { Value = Undiscounted(entry) } : entry, name);
    }

    /// <summary>What the rows ask for the level that is being paid: friends in the garden make it cheaper, and each day by more.</summary>
    static double Undiscounted(ResourceEntry paid)
    {
        foreach (var building in SOConstruction.Instance!.All.Where(building => building.UpgradeMachine != null && $"{building.Entity.Type}" == paid.SourceId))
            foreach (var machine in building.Save.Machines.Keys)
                if (building.UpgradeMachine!.GetConsume(machine)?.Data is MaterialData price && $"{price.Type}" == paid.NameItem && price.Value == paid.Value)
                    return building.Entity.Machine[machine][building.Save.Machines[machine]].Loot.Value;
        return paid.Value;
    }

    void Earn(ResourceEntry entry)
    {
        var name = NameOf(entry);
        if (_purse.ContainsKey(name)) _gained[name] = _gained.GetValueOrDefault(name) + entry.Value;
        if (entry.Source == Location.Offline) WelcomeBack(name, entry.Value);
        // A new furnace comes with its fuel.
        if (entry.Source != Location.UpgradeTier) Book(entry, name);
    }

    /// <summary>What was made while nobody looked comes once: never more than all could have made since it came last in calm weather, and as often as gems and friends in the garden make of it.</summary>
    void WelcomeBack(string good, double amount)
    {
        var minutes = (_run.UtcNow - _welcomed.GetValueOrDefault(good)).TotalMinutes;
        var most = SOConstruction.Instance!.GetProducts(minutes, 1, true).Where(made => $"{made.Type}" == good).Sum(static made => made.Value.ToDouble()) * SOConstruction.Instance.CalmPace
            * DataManager.Live.Config.Offline_GemClaimMul * Assets.Get<SOGardenStat>().GetStatValue(StatType.ProfitOffline);
        if (amount > most + 1) _faults.Add($"{good} made meanwhile came twice: {amount} of {most}");
        _welcomed[good] = _run.UtcNow;
    }

    void Book(ResourceEntry entry, string name)
    {
        if (Kept.Contains(entry.Source)) _booked[(entry.Source, name)] = _booked.GetValueOrDefault((entry.Source, name)) + entry.Value;
    }

    /// <summary>Gems are paid to end one of the works.</summary>
    void Hurry()
    {
        _hurried++;
        foreach (var building in Save.Construction.Dictionary.Values)
            if (building.IsInBuild || building.IsInUpgrade) _works[building.Id] = (building.Time, building.Tier, building.Lock);
    }

    void CountEarly()
    {
        foreach (var (id, (end, tier, isPlot)) in _works.ToArray())
        {
            var building = Save.Construction.Dictionary[id];
            if ((building.Tier, building.Lock) == (tier, isPlot)) continue;
            _works.Remove(id);
            if (end > _run.UtcNow) _early++;
            else _over++;
        }
    }
}
