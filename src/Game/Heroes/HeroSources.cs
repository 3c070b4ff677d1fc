namespace Brindlemoor.Game;

/// <summary>Where a hero is to be met, how far that is from here, and whether it is a fight of the land that the team is in.</summary>
/// <param name="Sign">A picture of what brings him: a building, a fight, a chest.</param>
readonly record struct HeroSource(string Where, int Distance, bool IsOnMap = false, string Sign = "CommonIcon/OpenChest")
{
    const int Village = 1000, Chests = 100_000;

    public static HeroSource Of(int hero)
    {
        // Whose building stands has been seen nearby: his first card brings him.
        if (DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(hero) is { IsUnlocked: true, IsCollected: false, Entity.Craft: 0 }) return new(Localisation.Get("Hero/InChests"), 1);
        if (HeroPlace.Of(hero) is { } place)
            return new(Localisation.Get("Hero/AtBuilding", place.VillageName, BuildText.Name(place.Building)), (place.Village - DataManager.Save.MapNormal.Id) * Village, Sign: $"ConstructionIcon/{place.Building.Type}");
        if (!Features.IsBuilt(Feature.Campaign)) return new(Localisation.Get("Coming soon"), int.MaxValue);
        var fight = FightFor(hero);
        return fight is null ? new(Localisation.Get("Hero/InChests"), Chests) : new(Localisation.Get("Hero/InFight", fight.MapId + 1, fight.Level + 1), fight.MapId * 100 + fight.Level + 1,
            DataManager.Save.UnlockFeature.UnlockData.Contains(FeatureUnlockType.Campaign) && fight.MapId == DataManager.Save.BattleMap.Map, "CommonIcon/WinBattle");
    }

    /// <summary>The next fight whose prize he is.</summary>
    public static BattleLevelEntity? FightFor(int hero) => DataManager.Base.BattleMap.Dictionary.Values.SelectMany(static land => land.List)
        .FirstOrDefault(fight => !IsWon(fight) && fight.Rewards.Exists(loot => loot.Data is HeroFragmentData { IsRandom: false } card && card.Hero == hero));

    static bool IsWon(BattleLevelEntity fight) => DataManager.Save.BattleMap is var now && (fight.MapId < now.Map || fight.MapId == now.Map && fight.Level < now.Level);
}

/// <summary>The building that waits for a hero, here or further up the road.</summary>
readonly record struct HeroPlace(int Village, ConstructionEntity Building)
{
    public bool IsHere => Village == DataManager.Save.MapNormal.Id;
    public string VillageName => Localisation.Get($"Name_Village/{Village}");

    /// <summary>What he does there once the village has come that far.</summary>
    public string Later => Localisation.Get(Village == DataManager.Save.MapNormal.Id + 1 ? "Hero/WillLeadNext" : "Hero/WillLead", BuildText.Name(Building), VillageName);

    /// <summary>None for who was left behind: there is no way back.</summary>
    public static HeroPlace? Of(int hero)
    {
        foreach (var village in DataManager.Base.Map.NormalMaps.Values)
            foreach (var building in village.Construction.Values)
                if (building.Hero == hero && village.MapId >= DataManager.Save.MapNormal.Id) return new(village.MapId, building);
        return null;
    }
}
