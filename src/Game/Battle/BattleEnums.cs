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

/// <summary>Medals of the arena.</summary>
public enum RankArena
{
    None = -1, Silver = 0, Gold = 1, Diamond = 2, Master = 3, Legendary = 4,
}

/// <summary>The ways to fight, each with tickets of its own.</summary>
public enum BattleType
{
    None = -1, Campaign = 0, Adventure = 1, BossRaid = 2, Arena = 3,
}
