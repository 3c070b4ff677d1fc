namespace Brindlemoor.Game;

/// <summary>Where a hero is to be met, and how far that is from here.</summary>
readonly record struct HeroSource(string Where, int Distance)
{
    const int Village = 1000, Chests = 100_000;

    public static HeroSource Of(int hero)
    {
        // Whose building stands has been seen nearby: his first card brings him.
        if (DataManager.Save.HeroNormal.Dictionary.GetValueOrDefault(hero) is { IsUnlocked: true, IsCollected: false, Entity.Craft: 0 }) return new(Localisation.Get("Hero/InChests"), 1);
        var here = DataManager.Save.MapNormal.Id;
        // There is no way back: who was left behind is met elsewhere.
        foreach (var village in DataManager.Base.Map.NormalMaps.Values.Where(village => village.MapId >= here))
            foreach (var building in village.Construction.Values)
                if (building.Hero == hero) return new(Localisation.Get("Hero/AtBuilding", Localisation.Get($"Name_Village/{village.MapId}"), BuildText.Name(building)), (village.MapId - here) * Village);
        if (!Features.IsBuilt(Feature.Campaign)) return new(Localisation.Get("Coming soon"), int.MaxValue);
        var fight = DataManager.Base.BattleMap.Dictionary.Values.SelectMany(static land => land.List)
            .FirstOrDefault(fight => !IsWon(fight) && fight.Rewards.Exists(loot => loot.Data is HeroFragmentData { IsRandom: false } card && card.Hero == hero));
        return fight is null ? new(Localisation.Get("Hero/InChests"), Chests) : new(Localisation.Get("Hero/InFight", fight.MapId + 1, fight.Level + 1), fight.MapId * 100 + fight.Level + 1);
    }

    static bool IsWon(BattleLevelEntity fight) => DataManager.Save.BattleMap is var now && (fight.MapId < now.Map || fight.MapId == now.Map && fight.Level < now.Level);
}
