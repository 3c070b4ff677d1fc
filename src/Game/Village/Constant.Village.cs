namespace Brindlemoor.Game;

// Stats of buildings.
static partial class Constant
{
    /// <summary>The stat of the whole village that changes a stat of a building, and how.</summary>
    public static (StatType By, Calculate How)? GetCombinationStat(StatType type) => type switch
    {
        StatType.TimeWork => (StatType.GlobalSpeed, Calculate.Device),
        StatType.Profit => (StatType.GlobalProfit, Calculate.Multiply),
        StatType.Hungry or StatType.Physical => (StatType.IncreaseFood, Calculate.Multiply),
        _ => null,
    };

    public static bool CanX2Boost(ConstructionType type) => type is not (ConstructionType.Furnace or ConstructionType.Market
        or ConstructionType.Hospital or ConstructionType.Generator or ConstructionType.Tower or ConstructionType.Garden
        or ConstructionType.SlotMachine or ConstructionType.GoldenBoostStatue or ConstructionType.BaseDuring
        or ConstructionType.DragonStatue or ConstructionType.MoonPriestess);
}
