namespace Brindlemoor.Game;

/// <summary>What came up: the outcome, what it pays and the signs that show it.</summary>
public sealed class SlotMachineGacha
{
    /// <summary>The outcome's place in the pool.</summary>
    public int Index { get; set; }
    public int Fill { get; init; }
    public List<LootData> Combination { get; init; } = [];
    /// <summary>Copies, which may be multiplied.</summary>
    public List<LootData> Reward { get; set; } = [];
}

/// <summary>The wheel of a side village. Its outcomes get better with its building's tier.</summary>
public abstract class SlotMachineEntityBase(DB_SlotMachine row)
{
    readonly List<UpgradeSlotMachineEntity> _upgradeEntity = [];

    /// <summary>The stakes to choose from, and for each what it does to the building.</summary>
    public int[] Multiple { get; } = row.Multiple;
    /// <summary>Magic orbs for a turn at the lowest stake.</summary>
    public int Cost { get; } = row.Cost;
    public List<StatData> MultipleReward { get; } = row.MultipleReward.Stats();
    /// <summary>The outcomes by star.</summary>
    public List<PoolSlotMachineEntity> Pool { get; } = [];
    /// <summary>The tiers of each star.</summary>
    public List<List<UpgradeSlotMachineEntity>> StarEntity { get; } = [];
    public GuaranteeSlotMachineEntity? Guarantee { get; private set; }
    /// <summary>All tiers.</summary>
    public IReadOnlyList<UpgradeSlotMachineEntity> UpgradeEntity => _upgradeEntity;

    public int Tier => DataManager.Save.ConstructionUniverse.Dictionary.TryGetValue(ConstructionId, out var construction) ? construction.Tier : 0;
    public int Star => _upgradeEntity.Count == 0 ? 0 : _upgradeEntity[Math.Min(Tier, _upgradeEntity.Count - 1)].Star;
    /// <summary>The outcomes of the present star, or of the best one that has any.</summary>
    public PoolSlotMachineEntity Entity => Pool[Math.Min(Star, Pool.Count - 1)];
    public List<UpgradeSlotMachineEntity> CurrentEntityStarUpgrade => StarEntity[Star];

    static int ConstructionId =>
        DataManager.Base.Map.DataUniverse.GetConstructions(ConstructionType.SlotMachine) is [var wheel, ..] ? wheel.Id : -1;

    public static SlotMachineEntityBase Create(DB_SlotMachine row) => Read.Member<SlotMachineType>(row.Type) switch
    {
        SlotMachineType.Autumn or SlotMachineType.Forest => new SlotMachineAutumnEntity(row),
        SlotMachineType.Forge or SlotMachineType.Sea => new SlotMachineForgeEntity(row),
        SlotMachineType.SkyIsland => new SlotMachineSkyIslandEntity(row),
        SlotMachineType.Wish => new SlotMachineWishEntity(row),
        var type => throw new FormatException($"there is no wheel {type}"),
    };

    public void AddReward(DB_RewardSlotMachine row)
    {
        var reward = new RewardSlotMachineEntity(row);
        if (reward.Star >= Pool.Count) Pool.Add(new());
        Pool[reward.Star].Reward.Add(reward);
    }

    public void AddUpgrade(DB_UpgradeSlotMachine row)
    {
        var upgrade = new UpgradeSlotMachineEntity(row);
        if (upgrade.Star >= StarEntity.Count) StarEntity.Add([]);
        StarEntity[upgrade.Star].Add(upgrade);
        _upgradeEntity.Add(upgrade);
    }

    public void SetGuarantee(DB_GuaranteeSlotMachine row) => Guarantee = new(row);

    public void Init()
    {
        foreach (var pool in Pool) pool.Init();
    }

    /// <summary>Turns the wheel. -1 shows as many signs as the pool's longest outcome has.</summary>
    public virtual SlotMachineGacha Gacha(int fill)
    {
        var index = MathExtension.RandomIndexRateArray(Entity.Rate);
        return new() { Index = index, Fill = fill == -1 ? Entity.Fill : fill, Reward = Entity.Reward[index].Reward.Clone() };
    }
}

/// <summary>The plain wheel.</summary>
public sealed class SlotMachineSkyIslandEntity(DB_SlotMachine row) : SlotMachineEntityBase(row);

/// <summary>A wheel whose outcome hides among other signs.</summary>
public sealed class SlotMachineAutumnEntity(DB_SlotMachine row) : SlotMachineEntityBase(row)
{
    readonly Dictionary<int, List<RewardSlotMachineEntity>> _combination = [];

    public override SlotMachineGacha Gacha(int fill)
    {
        var result = base.Gacha(fill);
        result.Combination.AddRange(Entity.Reward[result.Index].Combination);
        var others = Entity.Unique.Where(sign => !result.Combination.Exists(sign.Same)).ToList();
        others.Shuffle();
        result.Combination.AddRange(others.Take(result.Fill - result.Combination.Count).Clone());
        return result;
    }

    /// <summary>The outcomes with exactly so many signs.</summary>
    public List<RewardSlotMachineEntity> GetCombination(int amount)
    {
        if (!_combination.TryGetValue(amount, out var found))
            _combination[amount] = found = Entity.Reward.FindAll(reward => reward.Combination.Count == amount);
        return found;
    }
}

/// <summary>A wheel that shows its outcome and nothing else.</summary>
public sealed class SlotMachineWishEntity(DB_SlotMachine row) : SlotMachineEntityBase(row)
{
    public override SlotMachineGacha Gacha(int fill)
    {
        var result = base.Gacha(fill);
        result.Combination.AddRange(Entity.Reward[result.Index].Combination.Clone());
        return result;
    }
}

/// <summary>A wheel with an outcome that comes at the latest after so many turns, and with certificates that run out.</summary>
public sealed class SlotMachineForgeEntity(DB_SlotMachine row) : SlotMachineEntityBase(row)
{
    /// <summary>Turns the wheel while so many certificates can still be won.</summary>
    public override SlotMachineGacha Gacha(int fill)
    {
        var result = base.Gacha(fill);
        var save = DataManager.Save.SlotMachine;
        if (save.Spin == Guarantee?.NumberSpinToGuarantee) result.Index = Guarantee.ItemId;
        if (!IsValidReward(Entity.Reward[result.Index], result.Fill)) result.Index = DrawValid(result.Fill);
        save.Spin = result.Index == Guarantee?.ItemId ? 0 : save.Spin + 1;
        save.Dirty();
        result.Reward = Entity.Reward[result.Index].Reward.Clone();
        return result;
    }

    /// <summary>An outcome with a certificate counts only while there is one left.</summary>
    public static bool IsValidReward(RewardSlotMachineEntity row, int fill) =>
        fill > 0 || row.Reward is not [{ Data: MaterialData { Type: MaterialType.Certificate } }, ..];

    // Leaving out what can't come gives the same odds as drawing until something can, and it ends.
    int DrawValid(int fill)
    {
        var valid = Enumerable.Range(0, Entity.Reward.Count).Where(i => IsValidReward(Entity.Reward[i], fill)).ToArray();
        return valid[MathExtension.RandomIndexRate([.. valid.Select(i => Entity.Reward[i].Ratio)])];
    }
}
