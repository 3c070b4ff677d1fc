namespace Brindlemoor.Game;

/// <summary>A stall: it sells what one building makes.</summary>
public sealed class BuildMarketEntity(DB_BuildMarket row)
{
    public int Construction { get; } = row.Construction;
    /// <summary>Its place in the market.</summary>
    public int Index { get; internal set; }
    /// <summary>What opening it costs; none where it opens with its building.</summary>
    public MaterialData? Consume { get; } = row.Consume.MaterialOrNone();
    /// <summary>What one unit sells for.</summary>
    public MaterialData? Cost { get; } = row.Cost.MaterialOrNone();
}

/// <summary>The price of one more buyer.</summary>
public sealed class BuyerMarketEntity(DB_BuyerMarket row)
{
    public MaterialData? Consume { get; } = row.Consume.MaterialOrNone();
}

/// <summary>One level of a stall.</summary>
public sealed class UpgradeMarketEntity(DB_UpgradeMarket row)
{
    public int Construction { get; } = row.Construction;
    /// <summary>What reaching the level costs.</summary>
    public MaterialData? Consume { get; } = row.Consume.MaterialOrNone();
    /// <summary>How much a buyer takes.</summary>
    public double Amount { get; } = row.Amount;
}

/// <summary>What the buyers look like.</summary>
public sealed class ConfigBuyerEntity(DB_ConfigBuyer row)
{
    public string Source { get; } = row.Source;
    public bool Flip { get; } = row.Flip;
}

/// <summary>The market of a map.</summary>
public sealed class MarketEntity
{
    /// <summary>The market's own building.</summary>
    public int Construction { get; init; }
    /// <summary>The stalls in the order in which they stand.</summary>
    public List<BuildMarketEntity> Build { get; } = [];
    /// <summary>The stalls by the building whose product they sell.</summary>
    public OrderedDictionary<int, BuildMarketEntity> DicBuild { get; } = [];
    /// <summary>Entry n is the price of the buyer after n others.</summary>
    public List<BuyerMarketEntity> Buyer { get; } = [];
    /// <summary>The levels of each stall.</summary>
    public OrderedDictionary<int, List<UpgradeMarketEntity>> Upgrade { get; } = [];
    public ConfigBuyerEntity? ConfigBuyer { get; set; }

    public void AddBuildMarket(DB_BuildMarket row)
    {
        var stall = new BuildMarketEntity(row) { Index = Build.Count };
        DicBuild.Add(stall.Construction, stall);
        Build.Add(stall);
    }

    public void AddBuyerMarket(DB_BuyerMarket row) => Buyer.Add(new(row));
    public void AddUpgradeMarket(DB_UpgradeMarket row) => Upgrade.ListOf(row.Construction).Add(new(row));
}
