namespace Brindlemoor.Game;

/// <summary>A kind of gear: where it is worn, by whom, and what is special about it.</summary>
public sealed class GearEntity(DB_Gear row)
{
    public int GearId { get; } = row.GearId;
    public GearSlot Slot { get; } = Read.Member<GearSlot>(row.Slot);
    public HeroBattleRole Role { get; } = Read.Member<HeroBattleRole>(row.Role);
    /// <summary>How likely it is drawn, for each rarity.</summary>
    public int[] Chance { get; } = row.Chance;
    public GearBonusEntity GearBonus { get; private set; } = null!;
    public List<BuffGearEntity> BuffGear { get; } = [];

    public void AddGearBonus(DB_GearBonus row) => GearBonus = new(row);

    public void AddGearBuff(IReadOnlyDictionary<int, BuffGearEntity> buffData)
    {
        foreach (var id in GearBonus.BuffId)
            if (buffData.TryGetValue(id, out var buff)) BuffGear.Add(buff);
    }

    /// <summary>The buffs that a piece of that rarity has.</summary>
    public List<BuffGearEntity> GetBuffGear(GearRarity rarity) => BuffGear.FindAll(buff => Has(buff, rarity));

    public bool Has(BuffGearEntity buff, GearRarity rarity) => (int)rarity >= GearBonus.RarityUnlock[Array.IndexOf(GearBonus.BuffId, buff.BuffId)];
}

/// <summary>The buffs of a kind of gear, and from which rarity on each counts.</summary>
public sealed class GearBonusEntity(DB_GearBonus row)
{
    public int[] BuffId { get; } = row.BuffId;
    public int[] RarityUnlock { get; } = row.RarityUnlock;
}

/// <summary>A buff of gear, for the village, for fights or for both.</summary>
public sealed class BuffGearEntity
{
    public int BuffId { get; }
    public StatData? BonusProduct { get; }
    public StatBattleData? BonusBattle { get; }
    /// <summary>The battle bonus, ready for a fighter.</summary>
    public StatModifier? StatModifier { get; }

    public BuffGearEntity(DB_BuffGear row)
    {
        BuffId = row.BuffId;
        BonusProduct = row.BonusProduct.StatOrNone();
        BonusBattle = row.BonusBattle.BattleStatOrNone();
        if (BonusBattle is not null) StatModifier = new(BonusBattle.Value, Read.Member<StatModType>(row.BattleBuffType), 0, this);
    }
}

/// <summary>What a piece of a rarity and tier is worth in a fight.</summary>
public sealed class GearTierStatEntity(DB_GearTierStat row)
{
    public BattleStats BaseStats { get; } = row.BaseStat.BattleStats();
}

/// <summary>What the next tier of a piece costs.</summary>
public sealed class GearUpgradeTierEntity(DB_GearUpgradeTier row)
{
    public GearRarity Rarity { get; } = Read.Member<GearRarity>(row.Rarity);
    public LootData Cost { get; } = new(row.Cost);
    public BattleStats BaseStats { get; } = row.BaseStat.BattleStats();
}

/// <summary>A box of gear: how it is opened and what is in it.</summary>
public sealed class GearBoxEntity(DB_GearBox row)
{
    public GearBoxRarity Rarity { get; } = Read.Member<GearBoxRarity>(row.Rarity);
    public RequireData Require { get; } = new(row.Require);
    public List<LootData> GuaranteedReward { get; } = row.GuaranteedRewards.Loots();
    public List<PossibleLootData> PossibleReward { get; } = row.PossibleRewards.PossibleLoots();
    /// <summary>How many there are a day; -2 for no limit.</summary>
    public int Limit { get; } = row.Limit;
}

/// <summary>All gear.</summary>
public sealed class GearTable : BaseDataBase
{
    // For each rarity the odds of all kinds as running sums.
    readonly Dictionary<GearRarity, IReadOnlyList<int>> _rate = [];

    public OrderedDictionary<int, GearEntity> Gear { get; } = [];
    public OrderedDictionary<int, BuffGearEntity> BuffData { get; } = [];
    public OrderedDictionary<GearBoxRarity, GearBoxEntity> Box { get; } = [];
    /// <summary>By rarity and tier.</summary>
    public OrderedDictionary<GearRarity, List<GearUpgradeTierEntity>> GearUpgradeTier { get; } = [];
    /// <summary>By kind, rarity and tier.</summary>
    public OrderedDictionary<int, OrderedDictionary<GearRarity, List<GearTierStatEntity>>> GearTierStat { get; } = [];

    public override void InitDatabase()
    {
        DB_Gear.ForEachEntity(row => Gear.Add(row.GearId, new(row)));
        foreach (var rarity in Enum.GetValues<GearRarity>())
            _rate[rarity] = MathExtension.ToRateArray([.. Gear.Values.Select(gear => gear.Chance.ElementAtOrDefault((int)rarity))]);
        DB_GearBonus.ForEachEntity(row => Gear[row.GearId].AddGearBonus(row));
        DB_GearBox.ForEachEntity(row => Box.Add(Read.Member<GearBoxRarity>(row.Rarity), new(row)));
        DB_GearTierStat.ForEachEntity(AddTierStat);
        GetBuff();
        GetGearBuff();
        GetGearUpgradeTier();
    }

    public void GetBuff() => DB_BuffGear.ForEachEntity(row => BuffData.Add(row.BuffId, new(row)));

    public void GetGearBuff()
    {
        foreach (var gear in Gear.Values) gear.AddGearBuff(BuffData);
    }

    public void GetGearUpgradeTier() =>
        DB_GearUpgradeTier.ForEachEntity(row => GearUpgradeTier.ListOf(Read.Member<GearRarity>(row.Rarity)).Add(new(row)));

    /// <summary>A drawn piece of that rarity.</summary>
    public GearData Gacha(GearRarity rarity) =>
        new() { Rarity = rarity, Id = Gear.GetAt(MathExtension.RandomIndexRateArray(_rate[rarity])).Key, Value = 1 };

    /// <summary>The kind of that id, or the first where there is none.</summary>
    public GearEntity GetGear(int gearId) => Gear.TryGetValue(gearId, out var gear) ? gear : Gear.GetAt(0).Value;

    /// <summary>The stats of a piece; those of the plainest piece for a kind or rarity that has none, and those of the last tier beyond it.</summary>
    public GearTierStatEntity GetGearTierStat(int gearId, GearRarity rarity, int tier) =>
        GearTierStat.TryGetValue(gearId, out var rarities) && rarities.TryGetValue(rarity, out var tiers)
            ? tiers[Math.Clamp(tier, 0, tiers.Count - 1)]
            : GearTierStat[0][GearRarity.Common][0];

    void AddTierStat(DB_GearTierStat row)
    {
        var id = row.GearId;
        if (!GearTierStat.TryGetValue(id, out var rarities)) GearTierStat.Add(id, rarities = []);
        rarities.ListOf(Read.Member<GearRarity>(row.Rarity)).Add(new(row));
    }
}
