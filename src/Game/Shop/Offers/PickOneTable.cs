/*
 * Turns the rows of DB_PickOnePackage into choices, grouped by tier, and finds the group whose
 * number the save holds. InitDatabase makes a tier at its first row and hands each row to
 * AddReward. PickOneSave.OpenPackage moves the number on, so CurrentPackageTier follows the save
 * without being told.
 */
namespace Brindlemoor.Game;

/// <summary>The choices of the offer of which one is picked.</summary>
public enum PickOneTierPackageType
{
    Normal = 0, Premium = 1, Seniority = 2, All = 3,
}

/// <summary>One choice.</summary>
public sealed class PickOnePackageRewardEntity(DB_PickOnePackage row)
{
    public PickOneTierPackageType Type { get; } = Read.Member<PickOneTierPackageType>(row.Type);
    public List<LootData> Reward { get; } = row.Reward.Loots();
    public string ProductId { get; } = ProductData.IdOf(row.ProductId);
    public int BonusValue { get; } = row.BonusValue;
}

/// <summary>The choices that are offered together.</summary>
public sealed class PickOneTierPackageEntity
{
    public OrderedDictionary<PickOneTierPackageType, PickOnePackageRewardEntity> PickOnePackageDictionary { get; } = [];

    public void AddReward(DB_PickOnePackage row)
    {
        var choice = new PickOnePackageRewardEntity(row);
        // Add throws on a type that is there already, so a tier can have one row for each type.
        PickOnePackageDictionary.Add(choice.Type, choice);
    }

    public PickOnePackageRewardEntity GetPackageReward(PickOneTierPackageType type) => PickOnePackageDictionary[type];
    /// <summary>
    /// Compares with what ProductData.IdOf gave, not with the table's own text. No match gives
    /// null, where the lookup by type throws.
    /// </summary>
    public PickOnePackageRewardEntity? GetPackageReward(string productID) =>
        PickOnePackageDictionary.Values.FirstOrDefault(choice => choice.ProductId == productID);
}

/// <summary>The offer of which one is picked; each opening brings the next tier.</summary>
public sealed class PickOneTable : BaseDataBase
{
    public OrderedDictionary<int, PickOneTierPackageEntity> PackageTier { get; } = [];

    public int CurrentTier => DataManager.Save.PickOne.CurrentTier;
    public PickOneTierPackageEntity? CurrentPackageTier => PackageTier.GetValueOrDefault(CurrentTier);

    public override void InitDatabase() => DB_PickOnePackage.ForEachEntity(row =>
    {
        if (!PackageTier.TryGetValue(row.Tier, out var tier)) PackageTier.Add(row.Tier, tier = new());
        tier.AddReward(row);
    });
}
