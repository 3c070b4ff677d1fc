namespace Brindlemoor.Game;

/// <summary>How a pack of gems is had.</summary>
public enum GemPackType
{
    None = -1, Ads = 0, Normal = 1, Special = 2, OnlyAds = 3,
}

/// <summary>A pack of gems.</summary>
public sealed class GemPackEntity(DB_GemPack row)
{
    public int Id { get; } = row.GemId;
    public GemPackType Type { get; } = Read.Member<GemPackType>(row.Type);
    public LootData Reward { get; } = new(row.Amount);
    /// <summary>Further gems with the player's first purchase.</summary>
    public int Extra { get; } = row.Extra;
    public string ProductId { get; } = ProductData.IdOf(row.Product);
    /// <summary>Further gems on a bonus weekend.</summary>
    public double Bonus => Math.Round(Reward.Value * DataManager.Live.Config.BonusGem_BonusValue);

    /// <summary>What comes on top now: with the first pack of all, and once on a bonus weekend.</summary>
    public double OnTop(bool isFirst) => (isFirst ? Extra : 0) + (DataManager.Save.BonusGem.Items.GetValueOrDefault(Id) is { Bonus: true } ? Bonus : 0);
}

/// <summary>The packs of gems.</summary>
public sealed class GemPackTable : BaseDataBase
{
    public OrderedDictionary<int, GemPackEntity> Dictionary { get; } = [];

    public override void InitDatabase() => DB_GemPack.ForEachEntity(row => AddEntity(new(row)));
    public void AddEntity(GemPackEntity e) => Dictionary.Add(e.Id, e);
}

/// <summary>How long there are no advertisements.</summary>
public enum RemoveAdType
{
    Week = 0, Month = 1,
}

/// <summary>Days without advertisements.</summary>
public sealed class RemoveAdEntity(DB_RemoveAd row)
{
    public RemoveAdType Type { get; } = Read.Member<RemoveAdType>(row.Type);
    public string Product { get; } = ProductData.IdOf(row.Product);
    public string? ProductDiscount { get; } = row.ProductDiscount.Length == 0 ? null : ProductData.IdOf(row.ProductDiscount);
    public int Day { get; } = row.Day;
    public int BonusValue { get; } = row.BonusValue;
}

/// <summary>The offers of days without advertisements.</summary>
public sealed class RemoveAdTable : BaseDataBase
{
    public OrderedDictionary<RemoveAdType, RemoveAdEntity> Dictionary { get; } = [];

    public override void InitDatabase() => DB_RemoveAd.ForEachEntity(row => AddEntity(new(row)));
    public void AddEntity(RemoveAdEntity e) => Dictionary.Add(e.Type, e);
    public RemoveAdEntity? GetEntity(string productId) => Dictionary.Values.FirstOrDefault(offer => offer.Product == productId);
}

/// <summary>How a package of a holiday is had.</summary>
public enum SpecialEventPackageType
{
    None = -1, Free = 0, Ads = 1, Purchase = 2,
}

/// <summary>A package of a holiday.</summary>
public sealed class SpecialEventPackageEntity(DB_SpecialEventPackages row)
{
    /// <summary>Its place among the holiday's packages.</summary>
    public int Id { get; internal set; }
    public RemoteSpecialEventType EventType { get; } = Read.Member<RemoteSpecialEventType>(row.EventType);
    public SpecialEventPackageType PackageType { get; } = Read.Member<SpecialEventPackageType>(row.PackageType);
    public List<LootData> Reward { get; } = row.Reward.Loots();
    public string ProductId { get; } = ProductData.IdOf(row.Product);
}

/// <summary>The packages of holidays.</summary>
public sealed class SpecialEventPackageTable : BaseDataBase
{
    public OrderedDictionary<RemoteSpecialEventType, List<SpecialEventPackageEntity>> Dictionary { get; } = [];

    public override void InitDatabase() => DB_SpecialEventPackages.ForEachEntity(row => AddEntity(new(row)));

    public void AddEntity(SpecialEventPackageEntity e)
    {
        var packages = Dictionary.ListOf(e.EventType);
        e.Id = packages.Count;
        packages.Add(e);
    }
}

/// <summary>What the golden boost of a map makes more of.</summary>
public sealed class GoldenBoostEntity(DB_GoldenBoost row)
{
    public int MapId { get; } = row.MapId;
    public List<MaterialType> ProductBoosts { get; } = row.ProductBoost.Members<MaterialType>();
    public List<MaterialType> MarketBoosts { get; } = row.MarketBoost.Members<MaterialType>();
}

/// <summary>The golden boosts.</summary>
public sealed class GoldenBoostTable : BaseDataBase
{
    readonly Dictionary<int, GoldenBoostEntity> _boost = [];

    public override void InitDatabase() => DB_GoldenBoost.ForEachEntity(row => AddBoostEntity(new(row)));
    public void AddBoostEntity(GoldenBoostEntity boost) => _boost.TryAdd(boost.MapId, boost);
    public GoldenBoostEntity? GetBoost() => _boost.GetValueOrDefault(DataManager.Save.Map.Id);
}
