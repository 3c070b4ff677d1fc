namespace Brindlemoor.Game;

/// <summary>Somebody or something that makes a building better while it lasts. What it gave is replaced when it changes.</summary>
public abstract class BonusConstruction : MonoEngine<BaseConstruction>
{
    readonly Dictionary<StatType, double> _cache = [];

    protected BaseConstruction Construction { get; private set; } = null!;

    public override void Init(BaseConstruction data)
    {
        Construction = data;
        _cache.Clear();
    }

    public abstract override void Enter();

    /// <summary>The factor that a stat gets from here, in place of the former one.</summary>
    protected void Bonus(StatType type, double multiplier)
    {
        var (old, now) = (_cache.GetValueOrDefault(type), multiplier - 1);
        if (old == now) return;
        _cache[type] = now;
        Construction.Data.ApplyExtra(new StatData(type, now - old));
    }
}

/// <summary>
/// Friends in the garden help each trade in its own way, and the canteen. They help a building whose leading hero the player
/// owns, and never do any harm.
/// </summary>
public sealed class BonusHeroGardenConstruction : BonusConstruction
{
    SOGardenStat _soGardenStat = null!;
    Event<StatData> _evtChangeStatGarden = null!;
    Event<int> _evtCollectHero = null!;

    /// <summary>The stats that the garden can change here.</summary>
    StatType[] Stats => Construction.Entity.Type == ConstructionType.Canteen ? [StatType.IncreaseFood, StatType.ReduceCostFood] : Construction.Data.Hero switch
    {
        { HeroSave.IsCollected: true, HeroEntity.Job: Job.Miner } => [StatType.IncreaseProfitMiner],
        { HeroSave.IsCollected: true, HeroEntity.Job: Job.Farmer } => [StatType.IncreaseProfitFarmer],
        { HeroSave.IsCollected: true, HeroEntity.Job: Job.Hunter } => [StatType.IncreaseProfitHunter],
        _ => [],
    };

    public override void Enter()
    {
        if (DataManager.Live.Local.Mode != GameMode.Normal) return;
        CalculatorBonus();
        Hear(_evtChangeStatGarden, OnChangeStat);
        Hear(_evtCollectHero, CalculatorBonus);
    }

    void OnChangeStat(StatData stat)
    {
        if (Stats.Contains(stat.Type)) CalculatorBonus();
    }

    void CalculatorBonus()
    {
        foreach (var stat in Stats)
        {
            var value = _soGardenStat.GetStatValue(stat);
            if (value > 1 || stat is StatType.IncreaseFood or StatType.ReduceCostFood) Bonus(stat, value);
        }
    }
}

/// <summary>Where heroes come by themselves, some of them help every building.</summary>
public sealed class BonusAutomateHeroConstruction : BonusConstruction
{
    static readonly StatType[] BonusStats = [StatType.GlobalProfit, StatType.GlobalSpeed];

    Event<int> _evtLevelUpHero = null!;

    public override void Enter()
    {
        CalculatorBonus();
        if (Construction.Data.ListHeroBonus.Count > 0) Hear(_evtLevelUpHero, CalculatorBonus);
    }

    void CalculatorBonus()
    {
        foreach (var stat in BonusStats)
        {
            var sum = Construction.Data.ListHeroBonus.Sum(hero => Math.Max(hero.GetStatHero(stat) / 100 - 1, 0));
            if (sum > 0) Bonus(stat, 1 + sum);
        }
    }
}
