namespace Brindlemoor.Game;

/// <summary>The folk a hero comes from.</summary>
public enum HeroBattleFaction
{
    None = -1, Jungle = 0, Mountain = 1, Sea = 2,
}

/// <summary>What a hero does in a fight.</summary>
public enum HeroBattleRole
{
    None = -1, Tank = 0, Damage = 1, Support = 2,
}

/// <summary>What a hero is good at in the village.</summary>
public enum Job
{
    None = -1, Chef = 0, Miner = 1, Farmer = 2, Blacksmith = 3, Hunter = 4, Furnace = 5, Doctor = 6, GlobalProfit = 7,
    GlobalSpeed = 8, Garden = 9, Fighting = 10,
}

/// <summary>Medals of the arena.</summary>
public enum RankArena
{
    None = -1, Silver = 0, Gold = 1, Diamond = 2, Master = 3, Legendary = 4,
}
