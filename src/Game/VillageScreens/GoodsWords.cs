namespace Brindlemoor.Game;

/// <summary>Tells how much of a good comes or goes in a minute, while people work, and how long a stock lasts.</summary>
static class GoodsPace
{
    /// <summary>Of the little that hunters bring in a minute a tenth counts.</summary>
    public static string Show(double aMinute) => aMinute is >= 1 and < 10 ? $"{aMinute:0.#}" : Round(aMinute);

    /// <summary>Nobody weighs meat by the ounce.</summary>
    public static string Round(double amount) => amount is >= 1 and < 1000 ? $"{amount:0}" : amount.Show();

    public static string Unit => Localisation.Get("PerMinute");

    /// <summary>Short of room, the larger unit is enough.</summary>
    public static string Last(TimeSpan left) => left switch
    {
        { TotalHours: > 48 } => $"{Math.Min(99, left.TotalDays):0}d",
        { TotalHours: >= 1 } => $"{left.TotalHours:0}h",
        _ => $"{left.TotalMinutes:0}m",
    };

    /// <summary>Whether a building's work is told by the minute: hunts are told one by one.</summary>
    public static bool IsByTheMinute(BaseConstruction building) =>
        DataManager.Live.Local.Mode == GameMode.Normal && building is { Entity.Product: not null } and not HuntingConstruction;

    /// <summary>How often a building does its work in the time by which that is told.</summary>
    public static double Rounds(BaseConstruction building) => IsByTheMinute(building) ? 60 / building.Data.GetStat(StatType.TimeWork) : 1;

    /// <summary>What a new building promises: neither a warm noon nor a cold morning may change that.</summary>
    public static double AtFullWork(BaseConstruction building, double made) =>
        made / (building.Entity.Type == ConstructionType.Canteen ? 1 : Assets.Get<SOTemperature>().GetStat(StatType.Profit));

    /// <summary>How long a piece of work takes there.</summary>
    public static double Seconds(BaseConstruction building) => building is HuntingConstruction ? HuntingConstruction.RoundSeconds : building.Data.GetStat(StatType.TimeWork);

    /// <summary>What it makes, and how often, as its own screen will say it.</summary>
    public static string Say(BaseConstruction building, string good) => IsByTheMinute(building) ? Localisation.Get("Machine/Minute", good)
        : building is HuntingConstruction ? Localisation.Get("Machine/Hunt", good)
        : Localisation.Get("Machine/Every", good, TimeSpan.FromSeconds(Seconds(building)).Show(isMilliseconds: true));

    /// <summary>What all who work there make by day, beside its picture; nothing where nothing is made.</summary>
    public static string Of(BaseConstruction building)
    {
        if (building.Entity.Product is not { Type: var good }) return "";
        return $"<sprite name=Material/{good.ToIcon()}> {AMinute(building)}";
    }

    /// <summary>Nothing comes in there at this hour.</summary>
    public static bool IsAtRest(BaseConstruction building) => building.Entity.Product is not null
        && DataManager.Save.TimeModel.Model is { State: not StateType.Work and var now } && WorkShare.During(now, building) == 0;

    /// <summary>When people make what is told, while they eat or sleep.</summary>
    public static string AtRest(StateType now) => now == StateType.Sleep ? "Machine/ByDay" : "Machine/AtWork";

    public static string AMinute(BaseConstruction building) => Show(Assets.Get<SOConstructionTrackingProduction>().GetUsualProduction(building)) + Unit;
}

/// <summary>Tells what a good is for, by the recipes and prices that are still to come.</summary>
static class GoodsUse
{
    const int Most = 3;

    /// <summary>First what is made of it, then what is paid with it; nothing where it is of no more use.</summary>
    public static string Of(MaterialType good)
    {
        var buildings = SOConstruction.Instance!.All.OrderBy(static building => building.Save.Lock).ToArray();
        var made = buildings.Where(building => building.Entity.Product is { } product
            && DataManager.Base.Material.Get(product.Type).Source.Exists(part => part.Type == good))
            .Select(static building => building.Entity.Product!.Type.ToNameText());
        var paid = buildings.Where(building => Prices(building).Any(price => price.Type == good)).Select(static building => Localisation.Get($"Name_Construction/{building.Entity.Type}"));
        return string.Join('\n', new[] { List("Goods/Makes", made), List("Goods/Pays", paid) }.Where(static line => line != ""));
    }

    static IEnumerable<MaterialData> Prices(BaseConstruction building) =>
    [
        .. building.Save.Lock ? building.Entity.Build.Material : [], .. building.Entity.Tier.Skip(building.Save.Tier).SelectMany(static tier => tier.Material),
        .. building.Entity.Machine.SelectMany(machine => machine.Value.Skip(building.Save.Machines.GetValueOrDefault(machine.Key))).Select(static level => level.Loot.Data).OfType<MaterialData>(),
    ];

    static string List(string term, IEnumerable<string> names)
    {
        string[] all = [.. names.Distinct()];
        if (all.Length == 0) return "";
        // Nobody wonders what a single one more may be.
        return Localisation.Get(term, all.Length <= Most + 1 ? string.Join(", ", all) : Localisation.Get("Goods/AndMore", string.Join(", ", all.Take(Most)), all.Length - Most));
    }
}
