namespace Brindlemoor.Game;

/// <summary>What counts for missions that feed contests.</summary>
public enum MissionStackType
{
    SpendGem = 0, SkipTime = 1, CompleteTaskMain = 2, UpgradeLevelHero = 3, WinBattle = 4, WatchAds = 5, CompleteAdventure = 6,
    UpgradeStarHero = 7, CompletePuzzleImage = 8, CompleteTaskUniverse = 9,
}

/// <summary>Something done that feeds contests: the kind, and a number or what it was done with.</summary>
public readonly record struct MissionStackEventData(MissionStackType MissionStackType, object Data);
