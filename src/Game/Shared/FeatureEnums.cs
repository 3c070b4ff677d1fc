namespace Brindlemoor.Game;

/// <summary>Features that are announced when they open.</summary>
public enum FeatureUnlockType
{
    Heroes = 0, SideQuest2 = 1, Rush7Day = 2, Arena = 3, Puzzle = 4, BattlePass = 5, LTE = 6, Villager = 7, achievement = 8,
    CityRacePiggy = 9, CityRaceFruit = 10, CityRaceBear = 11, BossRaid = 12, Mining = 13, Campaign = 14, Adventure = 15,
    Weekly = 16, SevenDay = 17, HeroGarden = 18,
}

/// <summary>What counts for missions that feed contests.</summary>
public enum MissionStackType
{
    SpendGem = 0, SkipTime = 1, CompleteTaskMain = 2, UpgradeLevelHero = 3, WinBattle = 4, WatchAds = 5, CompleteAdventure = 6,
    UpgradeStarHero = 7, CompletePuzzleImage = 8, CompleteTaskUniverse = 9,
}

/// <summary>How often something can be taken.</summary>
public enum LimitedType
{
    Unlimited = 0, Daily = 1, Event = 2,
}

/// <summary>Paid tracks of the season.</summary>
public enum BattlePassType
{
    None = -1, Premium = 0, Seriority = 1, Both = 2,
}

/// <summary>The wheel of each side village.</summary>
public enum SlotMachineType
{
    Autumn = 0, Forge = 1, SkyIsland = 2, Sea = 3, Forest = 4, Wish = 5,
}
