namespace Brindlemoor.Game;

/// <summary>A timed offer.</summary>
public sealed class PackageEntity
{
    readonly List<LootData> _rewardTier;
    readonly string _productTier;

    public PackageType Type { get; }
    /// <summary>What opens it; none for nothing.</summary>
    public RequireData? Require { get; internal set; }
    /// <summary>Its place in the shop and its window, as names of templates.</summary>
    public string SourceShop { get; }
    public string SourceMain { get; }
    /// <summary>How often it can be had.</summary>
    public int Limit { get; }
    public List<LootData> Reward { get; private set; }
    public string Product { get; private set => (field, ProductId) = (value, ProductData.IdOf(value)); }
    public string ProductId { get; private set; } = "";
    /// <summary>Under any price.</summary>
    public IEnumerable<string> ProductIds => new[] { Product, _productTier }.Where(product => product != "").Distinct().Select(ProductData.IdOf);
    /// <summary>Seconds that it stays open; -1 until the running event ends.</summary>
    public int Time { get; set; }
    public bool ShowTime { get; }
    /// <summary>Seconds until it can open again; below 1 it never does.</summary>
    public int Cooldown { get; }
    public RemoteEventType Event { get; }
    public List<RequireData> GiftCodeRequires { get; }
    public float BonusValue { get; }
    /// <summary>Offers of a pool take turns; -1 for no pool.</summary>
    public int Pool { get; }
    /// <summary>It opens quietly, with a badge in place of its window.</summary>
    public bool OnlyNoti { get; }
    /// <summary>The section that holds its record.</summary>
    public PackagesBaseSave Saves => Event == RemoteEventType.None ? DataManager.Save.PackageNormal : DataManager.Save.PackageUniverse;
    /// <summary>None while its side village is closed.</summary>
    public PackageSave? Save => Saves.Dictionary.GetValueOrDefault(Type);
    /// <summary>How often it can still be had.</summary>
    public int Turn => Limit - (Save?.Count ?? 0);

    public PackageEntity(DB_Package row)
    {
        Type = Read.Member<PackageType>(row.Type);
        Require = row.Require.RequireOrNone();
        SourceShop = row.SourceShop;
        SourceMain = row.SourceMain;
        Limit = row.Limit;
        Reward = row.Reward.Loots();
        _rewardTier = row.RewardTier.Loots();
        Product = row.Product;
        _productTier = row.ProductTier;
        Time = row.Time;
        ShowTime = row.ShowTime;
        Cooldown = row.Cooldown;
        Event = Read.Member<RemoteEventType>(row.Event);
        GiftCodeRequires = row.GiftCodeRequire.Requires();
        BonusValue = row.BonusValue;
        Pool = row.Pool;
        OnlyNoti = row.OnlyNoti;
    }

    /// <summary>Goes over to the other price and contents where the remote switch says so. There is no way back.</summary>
    public void CheckTier()
    {
        // Nobody pays for an empty box.
        if (RemoteConfigManager.Tier != 0 || _rewardTier.Count == 0) return;
        Reward = _rewardTier;
        if (_productTier != "") Product = _productTier;
    }
}

/// <summary>The timed offers.</summary>
public sealed class PackageTable : BaseDataBase, ILiveUpdate
{
    readonly Dictionary<RemoteEventType, PackageEntity> _piggyBank = [];
    readonly Dictionary<int, List<PackageEntity>> _pool = [];

    public OrderedDictionary<PackageType, PackageEntity> Dictionary { get; } = [];

    public override void InitDatabase() => DB_Package.ForEachEntity(row => AddEntity(new(row)));

    /// <summary>Reads again what opens the offers.</summary>
    public void LiveUpdate() => DB_Package.ForEachEntity(row => Dictionary[Read.Member<PackageType>(row.Type)].Require = row.Require.RequireOrNone());

    public void AddEntity(PackageEntity e)
    {
        Dictionary.TryAdd(e.Type, e);
        if (e.Product.StartsWith("piggybank", StringComparison.Ordinal)) _piggyBank.TryAdd(e.Event, e);
        if (e.Pool < 0) return;
        if (!_pool.TryGetValue(e.Pool, out var pool)) _pool.Add(e.Pool, pool = []);
        pool.Add(e);
    }

    public void CheckTier()
    {
        foreach (var package in Dictionary.Values) package.CheckTier();
    }

    /// <summary>The piggy bank of the side village that the player visits.</summary>
    public PackageEntity? GetPiggyBank() => _piggyBank.GetValueOrDefault(DataManager.Live.Local.Event);
    /// <summary>Whichever price it has now: letters are read before the server has said.</summary>
    public PackageEntity? GetPackageByProductId(string productID) => Dictionary.Values.FirstOrDefault(package => package.ProductIds.Contains(productID));
    public List<PackageEntity> GetPool(int pool) => _pool.GetValueOrDefault(pool) ?? [];
}
