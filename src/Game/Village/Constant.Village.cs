namespace Brindlemoor.Game;

// Stats of buildings.
static partial class Constant
{
    /// <summary>The stats of the whole village that change a stat of a building.</summary>
    public static List<StatData>? GetCombinationStat(StatType type) => type switch
    {
        StatType.TimeWork => [new(StatType.GlobalSpeed, 0, Calculate.Device)],
        StatType.Profit => [new(StatType.GlobalProfit, 0, Calculate.Multiply)],
        StatType.Hungry or StatType.Physical => [new(StatType.IncreaseFood, 0, Calculate.Multiply)],
        _ => null,
    };

    public static bool CanX2Boost(ConstructionType type) => type is not (ConstructionType.Furnace or ConstructionType.Market
        or ConstructionType.Hospital or ConstructionType.Generator or ConstructionType.Tower or ConstructionType.Garden
        or ConstructionType.SlotMachine or ConstructionType.GoldenBoostStatue or ConstructionType.BaseDuring
        or ConstructionType.DragonStatue or ConstructionType.MoonPriestess);
}
