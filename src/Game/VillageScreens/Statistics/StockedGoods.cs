namespace Brindlemoor.Game;

/// <summary>The goods on the village's shelves, which are counted above its windows, too.</summary>
static class StockedGoods
{
    /// <summary>What nobody in the village can make or use yet would only puzzle.</summary>
    public static IEnumerable<MaterialType> All =>
        Assets.Get<SOConstructionTrackingProduction>().Production.Concat(Assets.Get<SOConstructionTrackingConsumption>().Consumption.Where(static good => !good.Key.IsInfinityMaterial()))
            .Where(static good => good.Value.Exists(static place => !place.Save.Lock)).Select(static good => good.Key).Distinct();

    /// <summary>What the village will make once it has built more, and then the villages after it.</summary>
    public static IEnumerable<MaterialType> Next => DataManager.Base.Map.NormalMaps.Values.Where(static map => map.MapId >= DataManager.Save.Map.Id)
        .SelectMany(static map => map.Construction.Values).Select(static building => building.Product?.Type).OfType<MaterialType>().Distinct().Except(All);
}
