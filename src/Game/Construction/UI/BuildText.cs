namespace Brindlemoor.Game;

/// <summary>Sentences about buildings that several screens say.</summary>
static class BuildText
{
    /// <summary>Which building has to stand or to reach which tier before.</summary>
    public static string Need(UpgradeConstructionData need)
    {
        var name = Localisation.Get($"Name_Construction/{DataManager.Base.Map.Data.Construction[need.Construction].Type}");
        return need.Tier == 0 ? Localisation.Get("Build Construction Unlock Feature", name) : Localisation.Get("Level require for", need.Tier + 1, name);
    }

    /// <summary>Which level the main machine has to reach for the next tier.</summary>
    public static string NeedMachine(BaseConstruction construction) =>
        Localisation.Get("RequireNameLv", Localisation.Get($"Name_Machine/{construction.Entity.Type}_0"), construction.Entity.Tier[construction.Save.Tier].Level);
}
