namespace Brindlemoor.Game;

/// <summary>What a machine or a tier does for its building.</summary>
static class GainWords
{
    /// <summary>By how much a stat makes the building better: who reads "3 % more" needn't compare two figures.</summary>
    public static string Of(BaseConstruction building, StatData stat)
    {
        if (stat.Type is StatType.Slot or StatType.SlotTable)
            return Localisation.Get(building.Entity.Type == ConstructionType.Generator ? "Machine/Bed" : $"Machine/{stat.Type}", Figure(building, stat));
        var product = stat.Type == StatType.Profit ? building.Data.GetProduct(1) : null;
        if ((product?.Value ?? building.Data.GetStat(stat.Type)) is not (> 0 and var now)) return Figure(building, stat);
        var share = 100 * Math.Abs(UtilityHelper.Calculator(stat, BaseOf(building, stat.Type)) / now);
        return Localisation.Get(stat.Type is StatType.TimeWork or StatType.TimeEat or StatType.SpeedMove ? "Machine/Faster" : "Machine/More",
            share.ToString(share < 0.1 ? "0.##" : "0.#", System.Globalization.CultureInfo.InvariantCulture), product?.Type.ToNameText() ?? Localisation.Get($"Name_Stat/{stat.Type}"));
    }

    public static string Figure(BaseConstruction building, StatData? stat)
    {
        if (stat is null) return "";
        var shown = UtilityHelper.Calculator(stat, BaseOf(building, stat.Type));
        return $"{(shown > 0 ? "+" : "")}{shown.Show()}{(stat.Type is StatType.TimeEat or StatType.TimeWork ? "s" : "")}";
    }

    /// <summary>Output is told as what it means for the goods that one villager makes.</summary>
    static double BaseOf(BaseConstruction building, StatType type)
    {
        var data = building.Data;
        if (type != StatType.Profit || data.Entity.Product is not { } product) return data.GetBaseStat(type);
        return product.Value * data.GetMulStat(StatType.Profit) * data.GetStat(StatType.Forge) * data.GetStat(StatType.SkillProfit) * data.GetStat(StatType.GoldenBoostProduct);
    }
}
