namespace Brindlemoor.Game;

// Amounts belong to the caller. Minutes are those of the game; max counts every place that could be used and not only those
// who are there.
partial class SOConstruction
{
    /// <summary>Hunters come home with half of what others would.</summary>
    public const double MeatShare = 0.5;

    /// <summary>The pace of a calm day's work as against the present one's.</summary>
    public double CalmPace => GetOnly(ConstructionType.Furnace) is FurnaceConstruction furnace ? furnace.Calm : 1;

    public MaterialData? GetProduct(BaseConstruction? construction, double minutes, double mul, bool max)
    {
        if (construction == null || construction.Save.Lock) return null;
        return Last(construction.Data.GetProduct(Workers(construction, max)), construction, minutes, mul);
    }

    public MaterialData? GetProduct(ConstructionType constructionType, double minutes, double mul, bool max) => GetProduct(GetOnly(constructionType), minutes, mul, max);

    /// <summary>What one villager without any bonus would make.</summary>
    public MaterialData? GetDefaultProduct(BaseConstruction construction, double minutes, double mul) =>
        Last(construction.Data.GetBaseProduct(), construction, minutes, mul);

    /// <summary>One entry for each building that makes something.</summary>
    public List<MaterialData> GetProducts(double minutes, double mul, bool max) => GetProducts(minutes, mul, mul, max);

    public List<MaterialData> GetProducts(double minutes, double mulNormal, double mulOt, bool max)
    {
        var products = new List<MaterialData>();
        foreach (var construction in _values)
            if (construction.Entity.Type != ConstructionType.Canteen
                && GetProduct(construction, minutes, WorksOvertime(construction) ? mulOt : mulNormal, max) is { Value: not 0 } product) products.Add(product);
        return products;
    }

    /// <summary>What a building uses up. Of the furnace always what a minute burns as it is set now.</summary>
    public List<MaterialData>? GetConsumption(BaseConstruction construction, double minutes, double mul, bool max)
    {
        if (construction is FurnaceConstruction fire) return [fire.BurntInAMinute(fire.FurnaceSave.State)];
        if (construction.Save.Lock) return null;
        var supply = construction.Data.GetSupply(Workers(construction, max));
        supply.Multiply(Cycles(construction, minutes) * mul);
        return supply;
    }

    /// <summary>One entry for each good that a building needs; without canteen and furnace.</summary>
    public List<MaterialData> GetConsumption(double minutes, double mulNormal, double MulOt, bool max)
    {
        var used = new List<MaterialData>();
        foreach (var construction in _values)
            if (construction.Entity.Type is not (ConstructionType.Canteen or ConstructionType.Furnace))
                used.AddRange((GetConsumption(construction, minutes, WorksOvertime(construction) ? MulOt : mulNormal, max) ?? []).Where(static m => m.Value != 0));
        return used;
    }

    public MaterialData? GetProductBonus(BaseConstruction construction, double minutes, double mul, bool max)
    {
        if (construction.Save.Lock || construction.Data.GetProductBonus(Workers(construction, max)) is not { } bonus) return null;
        bonus.Multiply(Cycles(construction, minutes) * mul);
        if (DataManager.Live.Local.Mode != GameMode.Normal) return bonus;
        var (overtime, normal) = (DataManager.Live.Config.Construction_OTRatioOrangeElixir.X, DataManager.Live.Config.Construction_OTRatioOrangeElixir.Y);
        bonus.Multiply(WorksOvertime(construction) ? overtime : normal);
        return bonus;
    }

    /// <summary>One entry for each good.</summary>
    public List<MaterialData> GetProductBonus(double minutes, double mul, bool max) =>
        _values.Select(construction => GetProductBonus(construction, minutes, mul, max)).OfType<MaterialData>().Where(static bonus => bonus.Value != 0).Merge();

    public MaterialData GetProductBonus(MaterialType type, double minutes, double mul, bool max)
    {
        var sum = new MaterialData { Type = type };
        foreach (var construction in GetConstructionsProduceBonus(type)) sum.Increase(GetProductBonus(construction, minutes, mul, max)?.Value ?? 0);
        return sum;
    }

    static MaterialData? Last(MaterialData? product, BaseConstruction construction, double minutes, double mul)
    {
        if (product is null) return null;
        product.Multiply(Cycles(construction, minutes));
        product.Multiply(product.Type == MaterialType.Meat ? MeatShare : mul);
        return product;
    }

    static int Workers(BaseConstruction construction, bool max) => max ? construction.MaxActor() : construction.Actors.Count;
    static double Cycles(BaseConstruction construction, double minutes) => minutes * 60 / construction.Data.GetStat(StatType.TimeWork);
    static bool WorksOvertime(BaseConstruction construction) => construction.Ot != null && construction.Ot!.Choose;
}
