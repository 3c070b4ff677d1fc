namespace Brindlemoor.Game;

/// <summary>Sentences about buildings that several screens say.</summary>
static class BuildText
{
    public static string Name(ConstructionEntity building) => WithNumber(Localisation.Get($"Name_Construction/{building.Type}"), building);

    /// <summary>Where several buildings of a kind stand in one village, they have house numbers.</summary>
    public static string WithNumber(string name, ConstructionEntity building)
    {
        var (number, count) = (0, 0);
        foreach (var other in DataManager.Base.Map.Data.Construction.Values)
        {
            if (other.Type != building.Type) continue;
            count++;
            if (other == building) number = count;
        }
        return count > 1 && number > 0 ? $"{name} {number}" : name;
    }

    /// <summary>The building itself, or its next tier.</summary>
    public static string Next(BaseConstruction building) => building.Save.Lock ? Name(building.Entity) : AtTier(building, building.Save.Tier + 2);

    /// <summary>The same, but for a tier at which the builders are: that is paid.</summary>
    public static string Unpaid(BaseConstruction building) => building.Save.IsUpgrading ? AtTier(building, building.Save.Tier + 3) : Next(building);

    static string AtTier(BaseConstruction building, int tier) => $"{Name(building.Entity)}, {Localisation.Get("Tier/Name", tier)}";

    /// <summary>Which building has to stand or to reach which tier before.</summary>
    public static string Need(UpgradeConstructionData need) => NeedInColumn(need).BreakAtCommas();

    /// <summary>The same for a narrow place, where each word may begin a line.</summary>
    public static string NeedInColumn(UpgradeConstructionData need) =>
        Localisation.Get(need.Tier > 0 ? "Level require for" : "Tier/NeedsBuilt", need.Tier + 1, Name(DataManager.Base.Map.Data.Construction[need.Construction]));

    /// <summary>Which level the main machine has to reach for the next tier.</summary>
    public static string NeedMachine(BaseConstruction construction) =>
        Localisation.Get("RequireNameLv", Localisation.Get($"Name_Machine/{construction.Entity.Type}_0"), construction.Entity.Tier[construction.Save.Tier].Level);

    /// <summary>How far that machine is, as the bar beside the words shows.</summary>
    public static string Levels(BaseConstruction construction, int level, int target) =>
        Localisation.Get("Tier/First", Localisation.Get($"Name_Machine/{construction.Entity.Type}_0"), level, target);

    /// <summary>How much is missing of the first good that is too little, or none.</summary>
    public static string? Lack(IEnumerable<MaterialData> price) =>
        price.FirstOrDefault(static good => !good.IsEnough()) is { } good ? Lack(good.Type, Math.Ceiling(good.Value - good.Save.Value).Show()) : null;

    public static string Lack(MaterialType good, string missing) => Localisation.Get("Tier/Missing", missing, good.ToNameText(missing));

    /// <summary>Nothing of this kind stands yet.</summary>
    public static string First(ConstructionType type) => Localisation.Get("Build Construction Unlock Feature", Localisation.Get($"Name_Construction/{type}"));
}
