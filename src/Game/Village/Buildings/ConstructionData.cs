namespace Brindlemoor.Game;

/// <summary>A stat of a building that changed.</summary>
public readonly record struct ConstructionApplyStat(int ConstructionId, StatType Type);

/// <summary>
/// What a building can do: its row and its saved state in one. Every bonus that it has earned is added up anew each time the
/// village opens, in the order in which it is added up after a purchase too, so that a restart changes nothing.
/// </summary>
public sealed class ConstructionData
{
    static readonly StatType[] ProductFactors =
    [
        StatType.Profit, StatType.Forge, StatType.SkillProfit, StatType.Renovate, StatType.Dragon, StatType.GoldenBoostProduct,
        StatType.IncreaseProfitFarmer, StatType.IncreaseProfitHunter, StatType.IncreaseProfitMiner,
    ];

    static readonly StatType[] BonusFactors =
        [StatType.SkillBonusProfit, StatType.Forge, StatType.SkyIsland, StatType.PotionBonus, StatType.Forest, StatType.GoldenBoostBonus];

    SOTemperature temperature = null!;
    SOHero _heroes = null!;
    readonly Dictionary<StatType, double> _stats = [], _extras = [];
    /// <summary>What others than tiers and machines have added: heroes, offers, skills.</summary>
    readonly List<StatData> _gifts = [];
    /// <summary>What is being worked out.</summary>
    readonly StatData _sum = new();

    public ConstructionEntity Entity { get; private set; } = null!;
    public ConstructionSave Save { get; private set; } = null!;
    /// <summary>Who leads the work; an empty hero where nobody does.</summary>
    public Hero Hero { get; private set; } = new();
    /// <summary>Heroes who help every building, where heroes come by themselves.</summary>
    public List<Hero> ListHeroBonus { get; } = [];

    public void Init(int id)
    {
        Entity = DataManager.Base.Map.Data.Construction[id];
        Save = DataManager.Save.Construction.Dictionary[id];
        Hero = Entity.Hero == -1 ? new() : _heroes.Get(Entity.Hero) ?? new();
        _stats.Clear();
        foreach (var stat in Entity.Stats) _stats.TryAdd(stat.Type, stat.Value);
        _gifts.Clear();
        Replay();
        foreach (var type in _extras.Keys) Tell(type);
        ListHeroBonus.Clear();
        if (DataManager.Base.Hero.IsAutoHero()) AddGlobalHeroes();
    }

    /// <summary>A stat that nothing says otherwise about is 1.</summary>
    public double GetBaseStat(StatType type) => _stats.GetValueOrDefault(type, 1);
    public double GetExtras(StatType type) => _extras.GetValueOrDefault(type, 1);

    /// <summary>What warmth and the leading hero make of a stat.</summary>
    public double GetMulStat(StatType type)
    {
        var factor = 1.0;
        var isCanteen = Entity.Type == ConstructionType.Canteen;
        if (type == StatType.Profit && !isCanteen) factor = temperature.GetStat(StatType.Profit);
        if (DataManager.Base.Hero.Bonus.Contains(type)) factor *= Hero.GetStatHero(type) / 100;
        if (type == StatType.Hungry && isCanteen) factor *= Hero.GetStatHero(StatType.Hungry) / 100;
        return factor;
    }

    public double GetOriginStat(StatType type) => GetBaseStat(type) * GetExtras(type) * GetMulStat(type);

    /// <summary>The stat as it counts, with what the whole village adds to it.</summary>
    public double GetStat(StatType type)
    {
        var value = GetOriginStat(type);
        if (Constant.GetCombinationStat(type) is not var (by, how)) return value;
        var factor = GetOriginStat(by);
        return how == Calculate.Multiply ? value * factor : factor == 0 ? value : value / factor;
    }

    /// <summary>Adds a bonus that comes from outside the building. It isn't stored: who gives it gives it again each time.</summary>
    public void ApplyExtra(StatData reward)
    {
        if (reward.Calculate == Calculate.Flat && _gifts.Find(reward.Same) is { } known) known.Value += reward.Value;
        else _gifts.Add(reward.Clone());
        Add(reward);
        Tell(reward.Type);
    }

    /// <summary>What the extras of a stat would be after these rewards.</summary>
    public double PreviewExtras(StatType type, List<StatData>? rewards)
    {
        var preview = new StatData(type, GetExtras(type));
        foreach (var reward in rewards ?? [])
            if (reward.Type == type) preview.Apply(reward, 1);
        return preview.Value;
    }

    /// <summary>Counts the rewards of a level that a machine has just gained. The save must know of it already.</summary>
    public void UpgradeMachine(int index, int level)
    {
        var row = GetMachineEntity(index, level);
        Replay();
        TellOwn(row.Reward);
        foreach (var loot in row.Bonus) TellOwn(loot.Data as StatData);
    }

    /// <summary>Counts the bonus of a step to the next tier. The save must know of it already.</summary>
    public void UpgradeTier(int level)
    {
        Replay();
        TellOwn(Entity.Tier[level].Bonus?.Data as StatData);
    }

    /// <summary>A level of a machine; past the last one it is the last. -1 is the one that comes next.</summary>
    public MachineConstructionEntity GetMachineEntity(int index, int level)
    {
        if (level == -1) level = Save.Machines[index];
        var levels = Entity.Machine.GetAt(Math.Min(index, Entity.Machine.Count - 1)).Value;
        return levels[Math.Min(level, levels.Count - 1)];
    }

    public List<StatData> GetRewardMachineEntity(int index, int level)
    {
        var row = GetMachineEntity(index, level);
        return [.. row.Reward is { } reward ? [reward] : Array.Empty<StatData>(), .. row.Bonus.Where(loot => loot.Type == LootType.Stat).Select(loot => loot.Data).OfType<StatData>()];
    }

    public MaterialData? GetBaseProduct() => Entity.Product?.Clone();
    public MaterialData? GetBaseProductBonus() => Entity.ProductBonus?.Clone();

    /// <summary>What so many villagers make in one piece of work.</summary>
    public MaterialData? GetProduct(double mul) => Multiplied(GetBaseProduct(), mul, ProductFactors);

    /// <summary>What falls off besides.</summary>
    public MaterialData? GetProductBonus(double mul) => Multiplied(GetBaseProductBonus(), mul, BonusFactors);

    /// <summary>What so many villagers use up in one piece of work; of the furnace: what a minute burns in that state.</summary>
    public List<MaterialData> GetSupply(double mul)
    {
        if (Entity.Type == ConstructionType.Furnace) return [GetFuel(mul)];
        var (supply, saving) = (Ingredients(), Saving);
        foreach (var material in supply) material.Multiply(mul * saving);
        return supply;
    }

    /// <summary>The same of the furnace, which is asked many times a second.</summary>
    public MaterialData GetFuel(double mul)
    {
        var fuel = DataManager.Base.Map.Data.FuelOf(Save.Tier).Clone();
        fuel.Multiply(mul * Saving);
        return fuel;
    }

    double Saving => GetStat(StatType.ReduceCost) * GetStat(StatType.ReduceCostFood);

    public bool IsContainHero(int id) => Entity.Hero == id || ListHeroBonus.Exists(hero => hero.HeroEntity!.Id == id);

    List<MaterialData> Ingredients() => GetProduct(1) is { } product ? DataManager.Base.Material.Convert(product) : [];

    MaterialData? Multiplied(MaterialData? material, double mul, StatType[] factors)
    {
        if (material is null) return null;
        material.Multiply(mul);
        foreach (var factor in factors) material.Multiply(GetStat(factor));
        return material;
    }

    /// <summary>
    /// Machines first, then tiers, then gifts: with factors among them the order matters. It runs for each level while a button
    /// is held, so it makes no lists.
    /// </summary>
    void Replay()
    {
        _extras.Clear();
        foreach (var (index, levels) in Entity.Machine)
        {
            var reached = Math.Min(Save.Machines.GetValueOrDefault(index), levels.Count);
            for (var level = 0; level < reached; level++)
            {
                AddOwn(levels[level].Reward);
                foreach (var loot in levels[level].Bonus) AddOwn(loot.Data as StatData);
            }
        }
        for (var tier = 0; tier < Math.Min(Save.Tier, Entity.Tier.Count); tier++) AddOwn(Entity.Tier[tier].Bonus?.Data as StatData);
        foreach (var gift in _gifts) Add(gift);
    }

    void AddOwn(StatData? reward)
    {
        if (reward is not null && IsOwn(reward)) Add(reward);
    }

    void TellOwn(StatData? reward)
    {
        if (reward is not null && IsOwn(reward)) Tell(reward.Type);
    }

    /// <summary>Places to work and tables are no stats of the building: they open once.</summary>
    static bool IsOwn(StatData reward) => reward.Type is not (StatType.Slot or StatType.SlotTable);

    void Add(StatData reward)
    {
        _sum.Value = _extras.GetValueOrDefault(reward.Type, 1);
        _extras[reward.Type] = _sum.Apply(reward, 1).Value;
    }

    void Tell(StatType type) => this.PostEvent(EventID.ConstructionApplyStat, new ConstructionApplyStat(Entity.Id, type));

    void AddGlobalHeroes()
    {
        foreach (var hero in DataManager.Base.Hero.Data[DataManager.Live.Local.Event].Values)
            if (hero.Job is Job.GlobalProfit or Job.GlobalSpeed && _heroes.Get(hero.Id) is { } helper) ListHeroBonus.Add(helper);
    }
}
