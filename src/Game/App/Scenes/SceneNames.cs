namespace Brindlemoor.Game;

/// <summary>Scenes that code enters by name; which one a map plays in stands in its row.</summary>
public static class SceneNames
{
    public const string Splash = "Splash", Normal = "Normal", Battle = "Battle", BossRaid = "BossRaid", Arena = "Arena", Adventure = "Adventure";
}

/// <summary>Groups of objects that rays and shapes look for.</summary>
public static class Layers
{
    public const int Default = 0, TransparentFX = 1, IgnoreRaycast = 2, Water = 4, UI = 5, Actor = 6, Press = 7, IgnorePath = 8,
        HeroBattlePoint = 9, Player = 10, Enemy = 11, PlayerObstacle = 12, EnemyObstacle = 13;
}
