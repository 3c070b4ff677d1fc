namespace Brindlemoor.Game;

/// <summary>One outcome of a wheel.</summary>
public sealed class RewardSlotMachineEntity(DB_RewardSlotMachine row)
{
    /// <summary>The signs that show it.</summary>
    public List<LootData> Combination { get; } = row.Combination.Loots();
    public List<LootData> Reward { get; } = row.Reward.Loots();
    /// <summary>The star that the wheel must have.</summary>
    public int Star { get; } = row.Star;
    public float Ratio { get; } = row.Ratio;
}

/// <summary>One tier of a wheel.</summary>
public sealed class UpgradeSlotMachineEntity(DB_UpgradeSlotMachine row)
{
    /// <summary>What reaching it costs; none for nothing.</summary>
    public MaterialData? Require { get; } = row.Require.MaterialOrNone();
    /// <summary>What the wheel makes in a minute.</summary>
    public MaterialData Product { get; } = new(row.Product);
    public RequireData? Build { get; } = row.Build.RequireOrNone();
    public int Star { get; } = row.Star;
}

/// <summary>An outcome that comes at the latest after so many turns.</summary>
public sealed class GuaranteeSlotMachineEntity(DB_GuaranteeSlotMachine row)
{
    public int ItemId { get; } = row.ItemId;
    public int NumberSpinToGuarantee { get; } = row.NumberSpinToGuarantee;
}

/// <summary>The outcomes of a wheel of one star.</summary>
public sealed class PoolSlotMachineEntity
{
    public List<RewardSlotMachineEntity> Reward { get; } = [];
    /// <summary>The odds as running sums, once all outcomes are there.</summary>
    public IReadOnlyList<float> Rate { get; private set; } = [];
    /// <summary>Every sign of the pool once.</summary>
    public List<LootData> Unique { get; } = [];
    /// <summary>How many signs the longest outcome has.</summary>
    public int Fill { get; private set; }

    public void Init()
    {
        Rate = MathExtension.ToRateArray([.. Reward.Select(reward => reward.Ratio)]);
        foreach (var reward in Reward)
        {
            foreach (var sign in reward.Combination)
                if (!Unique.Exists(sign.Same)) Unique.Add(sign);
            Fill = Math.Max(Fill, reward.Combination.Count);
        }
    }
}
