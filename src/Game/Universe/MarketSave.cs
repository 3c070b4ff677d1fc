/// <summary>The market of the side village.</summary>
public sealed class MarketSave : BaseDataSave, IUniverse, IFixUniverse
{
    /// <summary>By the building whose goods are sold.</summary>
    public Dictionary<int, MarketItemSave> Dictionary = [];
    public int Buyer;

    List<MarketItemSave> _items = [];

    /// <summary>The building in which goods are sold, while the side village is open.</summary>
    internal IMarket? Building { get; set; }

    public override void Fix()
    {
        base.Fix();
        Dictionary ??= [];
        _items = [];
    }

    public void Init()
    {
        var rows = DataManager.Base.Map.Data.Market?.Build ?? [];
        for (var i = 0; i < rows.Count; i++)
            if (Dictionary.TryAdd(rows[i].Construction, new MarketItemSave { Id = i, IsSell = GetInitialSellingStatus(i) })) Dirty();
    }

    public override void Clear()
    {
        base.Clear();
        Dictionary.Clear();
        Buyer = 0;
    }

    public void UniverseClear() => Clear();

    /// <summary>Whether a place sells from the start; most wait for their lesson.</summary>
    public bool GetInitialSellingStatus(int index)
    {
        var tutorial = DataManager.Save.Tutorial;
        return DataManager.Live.Local.Event switch
        {
            RemoteEventType.Autumn => true,
            RemoteEventType.SkyIsland => index == 0 && tutorial.Has(Lesson.FirstStall),
            RemoteEventType.Forest => index == 0 && tutorial.Has(Lesson.OldHexwoodMarket),
            _ => false,
        };
    }

    /// <summary>Whether goods of a building can be sold.</summary>
    public bool IsOpen(int construction) => DataManager.Base.Map.Data.Market is { } market
        && Dictionary.TryGetValue(construction, out var item)
        && DataManager.Save.Construction.Dictionary.GetValueOrDefault(market.Construction)?.Positions.ElementAtOrDefault(item.Id) is { Lock: false };

    /// <summary>Items by their place, which is the market's work place too.</summary>
    public void CheckItem()
    {
        if (_items.Count == 0) _items = [.. Dictionary.Values.OrderBy(item => item.Id)];
    }

    public List<IMarketPosition> GetOpenWorkPos() => [.. Building?.Positions.Where(p => !p.Save.Lock) ?? []];

    public List<IMarketPosition> GetSellingWorkPos()
    {
        CheckItem();
        return [.. GetOpenWorkPos().Where(p => _items[p.Save.Id].IsSell)];
    }

    public int GetNumberSellingWorkPos() => GetSellingWorkPos().Count;

    /// <summary>Places that sell something now. In the autumn village they need stock, and the first one waits for it.</summary>
    public List<IMarketPosition> GetValidWorkPos()
    {
        var selling = GetSellingWorkPos();
        if (!IsAutumn) return selling;
        var stocked = selling.Where(p => p.IsInventory).ToList();
        return stocked.Count > 0 ? stocked : [.. GetOpenWorkPos().Take(1)];
    }

    public double GetCurrencyPerMin()
    {
        var places = GetValidWorkPos();
        var ratio = IsAutumn ? (float)Buyer / places.Count : 1;
        return places.Sum(p => ratio * IncomeOf(p));
    }

    public List<MaterialData> GetSoldProductPerMin()
    {
        var places = GetValidWorkPos();
        var ratio = (IsAutumn ? Buyer : 1f) / places.Count;
        return [.. places.Select(p => new MaterialData { Type = p.Product, Value = (ratio * p.AmountPerMinute).ToDouble() })];
    }

    /// <summary>What the best places could earn in a minute. A market that earns nothing yet is judged by its dearest good.</summary>
    public double GetEstimatedHighestIncome(int numberSlotCount)
    {
        var places = GetOpenWorkPos();
        var income = places.Select(IncomeOf).OrderDescending().Take(numberSlotCount).Sum();
        if (income != 0 || places.Count == 0) return income;
        var best = places.MaxBy(p => p.Price)!;
        return best.Price * Building!.DefaultPerMinute(best.Product);
    }

    static bool IsAutumn => DataManager.Live.Local.Event == RemoteEventType.Autumn;
    static double IncomeOf(IMarketPosition place) => place.Price * place.AmountPerMinute;

    public void BuyBuyer()
    {
        Buyer++;
        Dirty();
    }
}

/// <summary>What the market building knows of its places.</summary>
public interface IMarket
{
    IReadOnlyList<IMarketPosition> Positions { get; }

    /// <summary>What the village would make of a good in a minute, overtime counted.</summary>
    double DefaultPerMinute(MaterialType product);
}

/// <summary>A place where one good is sold.</summary>
public interface IMarketPosition
{
    WorkPositionSave Save { get; }
    MaterialType Product { get; }
    double Price { get; }
    double AmountPerMinute { get; }
    /// <summary>There is stock to sell.</summary>
    bool IsInventory { get; }
}

/// <summary>One place of the market.</summary>
public sealed class MarketItemSave
{
    public int Id;
    public bool IsSell = true;
    public int Level;

    public void SetSell(bool isSell)
    {
        IsSell = isSell;
        DataManager.Save.Market.Dirty();
    }

    public void ToggleSell()
    {
        IsSell = !IsSell;
        DataManager.Save.Market.Dirty();
    }

    public void Upgrade()
    {
        Level++;
        DataManager.Save.Market.Dirty();
    }

    public void Save() => DataManager.Save.Market.Save();
}
