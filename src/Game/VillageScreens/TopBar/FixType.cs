/*
 * Keys that mark what a UIFixItem in the strip shows and name the entry for a gain or highlight.
 */
namespace Brindlemoor.Game;

/// <summary>What the bar along the top can show.</summary>
public enum FixType
{
    /// <summary>
    /// Empty marks an entry that holds no counter.
    /// </summary>
    Empty = -1, Material = 0, Temperature = 1, Time = 2, Worker = 3, Gem = 4, RedStar = 5, YellowStar = 6, OrangeElixir = 7,
    MagicOrb = 8, Skill = 9, Reset = 10, Crystal = 11, BaseDuring = 12, Dollar = 13, PuzzlePice = 14, ArenaEnergy = 15, Potion = 16,
    ExperimentPiece = 17, HeroFragment = 18, MoonPriestess = 19, MaxMaterial = 20, GearCoin = 21, Mining = 22, ArenaToken = 23,
    BossRaid = 24, Setting = 25, Renovate = 26, Hero = 27, InfoUniverse = 28,
}
