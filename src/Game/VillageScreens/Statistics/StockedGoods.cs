namespace Brindlemoor.Game;

/// <summary>The goods on the village's shelves, which are counted above its windows, too.</summary>
static class StockedGoods
{
    /// <summary>What nobody in the village can make or use yet would only puzzle.</summary>
    public static IEnumerable<MaterialType> All =>
        Assets.Get<SOConstructionTrackingProduction>().Production.Concat(Assets.Get<SOConstructionTrackingConsumption>().Consumption.Where(static good => !good.Key.IsInfinityMaterial()))
            .Where(static good => good.Value.Exists(static place => !place.Save.Lock)).Select(static good => good.Key).Distinct();

    /// <summary>What the village will make once it has built more, and then the villages after it.</summary>
    public static IEnumerable<MaterialType> Next => Makers.Select(static one => one.Building.Product?.Type).OfType<MaterialType>().Distinct().Except(All);

    /// <summary>Which building here will make it, or in which village one does.</summary>
    public static string OpensAt(MaterialType good) => Makers.First(one => one.Building.Product?.Type == good) is var (village, building)
        && village == DataManager.Save.Map.Id ? BuildText.Name(building) : Localisation.Get($"Name_Village/{village}");

    static IEnumerable<(int Village, ConstructionEntity Building)> Makers =>
        DataManager.Base.Map.NormalMaps.Values.Where(static map => map.MapId >= DataManager.Save.Map.Id)
        .SelectMany(static map => map.Construction.Values, static (map, building) => (map.MapId, building));
}
