namespace Brindlemoor.Game;

/// <summary>What a machine or a tier does for its building.</summary>
static class GainWords
{
    /// <summary>
    /// How a stat makes the building better: what it makes or takes now, and with it. Where both would read alike, and of what
    /// isn't shown above, by how much.
    /// </summary>
    public static string Of(BaseConstruction building, StatData stat)
    {
        if (stat.Type is StatType.Slot or StatType.SlotTable)
            return Localisation.Get(building.Entity.Type == ConstructionType.Generator ? "Machine/Bed" : $"Machine/{stat.Type}", Figure(building, stat));
        if (Becomes(building, stat) is { } figures) return figures;
        var product = stat.Type == StatType.Profit ? building.Data.GetProduct(1) : null;
        if ((product?.Value ?? building.Data.GetStat(stat.Type)) is not (> 0 and var now)) return Figure(building, stat);
        var share = 100 * Math.Abs(UtilityHelper.Calculator(stat, BaseOf(building, stat.Type)) / now);
        return Localisation.Get(stat.Type is StatType.TimeWork or StatType.TimeEat or StatType.SpeedMove ? "Machine/Faster" : "Machine/More",
            share.ToString(share < 0.1 ? "0.##" : "0.#", System.Globalization.CultureInfo.InvariantCulture), product?.Type.ToNameText() ?? Localisation.Get($"Name_Stat/{stat.Type}"));
    }

    static string? Becomes(BaseConstruction building, StatData stat)
    {
        var data = building.Data;
        // Factors of factors aren't told in steps.
        if (stat.Type is not (StatType.Profit or StatType.TimeWork) || stat.Calculate is not (Calculate.Flat or Calculate.Percent)) return null;
        var product = stat.Type == StatType.Profit ? data.GetProduct(Math.Max(1, building.Actors.Count) * (building.Ot is { } overtime ? overtime.GetProfit() : 1)) : null;
        if (stat.Type == StatType.Profit && product is null) return null;
        var now = product?.Value ?? data.GetStat(stat.Type);
        var (before, after) = (now.Show(), (now * (1 + UtilityHelper.Calculator(stat, 1) / data.GetExtras(stat.Type))).Show());
        return before == after ? null : Localisation.Get(product is null ? "Machine/Time" : "Machine/Makes", before, after, product?.Type.ToNameText() ?? "");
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
