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
    public static string Next(BaseConstruction building) => building.Save.Lock ? Name(building.Entity) : $"{Name(building.Entity)}, {Localisation.Get("Tier/Name", building.Save.Tier + 2)}";

    /// <summary>
    /// Which building has to stand or to reach which tier before: of several, one after the other, the one that can be begun now,
    /// or that the builders are at.
    /// </summary>
    public static string Need(UpgradeConstructionData need)
    {
        need = First(need);
        var name = Name(DataManager.Base.Map.Data.Construction[need.Construction]);
        // Whoever has sent the builders would think that they never went.
        if (WorkOn(need) is { } left) return Localisation.Get("Build/After", name, left.Show());
        var kind = DataManager.Base.Map.Data.Construction[need.Construction].Type;
        return need.Tier == 0 ? name == Localisation.Get($"Name_Construction/{kind}") ? First(kind) : Localisation.Get("Build/FirstNumbered", name) : Localisation.Get("Level require for", need.Tier + 1, name);
    }

    /// <summary>The same before a price: whoever waits for a workshop reads what he needs of it.</summary>
    public static string Need(UpgradeConstructionData need, IEnumerable<MaterialData> price)
    {
        var maker = DataManager.Base.Map.Data.Construction[First(need).Construction];
        return WorkOn(First(need)) is { } left && price.FirstOrDefault(good => good.Type == maker.Product?.Type && !good.IsEnough()) is { } made
            ? Localisation.Get("Build/NeedsAfter", made.Value.Show(), made.Type.ToNameText(), Name(maker), left.Show()) : Need(need);
    }

    static UpgradeConstructionData First(UpgradeConstructionData need)
    {
        while (WorkOn(need) is null && SOConstruction.Instance?.Get(need.Construction)?.Barrier is { } earlier) need = earlier;
        return need;
    }

    /// <summary>The builders are at what has to come first, and nobody can hurry them by going there.</summary>
    public static bool IsOnlyWait(UpgradeConstructionData need) => WorkOn(First(need)) is not null;

    /// <summary>What can be built as soon as the builders are done with what comes before it.</summary>
    public static string? After(UpgradeConstructionData need) => First(need) is var first && WorkOn(first) is { } left
        ? Localisation.Get("Build/AfterOther", Name(DataManager.Base.Map.Data.Construction[need.Construction]), Name(DataManager.Base.Map.Data.Construction[first.Construction]), left.Show()) : null;

    /// <summary>How long the builders are still busy there, if they are.</summary>
    internal static TimeSpan? WorkOn(UpgradeConstructionData need) => SOConstruction.Instance?.Get(need.Construction)?.Save is { } work && (work.IsInBuild || work.IsInUpgrade) ? work.Remaining : null;

    /// <summary>Which level the main machine has to reach for the next tier.</summary>
    public static string NeedMachine(BaseConstruction construction) =>
        Localisation.Get("RequireNameLv", Localisation.Get($"Name_Machine/{construction.Entity.Type}_0"), construction.Entity.Tier[construction.Save.Tier].Level);

    /// <summary>How far that machine is.</summary>
    public static string Levels(BaseConstruction construction, int level, int target) =>
        Localisation.Get("Tier/First", Localisation.Get($"Name_Machine/{construction.Entity.Type}_0"), level, target);

    /// <summary>How much is missing of the first good that is too little, or none.</summary>
    public static string? Lack(IEnumerable<MaterialData> price) =>
        price.FirstOrDefault(static good => !good.IsEnough()) is { } good ? Lack(good.Type, Math.Ceiling(good.Value - good.Save.Value).Show()) : null;

    public static string Lack(MaterialType good, string missing) => Localisation.Get("Tier/Missing", missing, good.ToNameText(missing));

    /// <summary>Nothing of this kind stands yet.</summary>
    public static string First(ConstructionType type) => Localisation.Get("Build Construction Unlock Feature", Localisation.Get($"Name_Construction/{type}"));
}
