/*
 * UnlockFeatureSave keeps these values in its list of announced features and posts
 * UnlockNewFeature whenever it adds one.
 */
namespace Brindlemoor.Game;

/// <summary>Features that are announced when they open.</summary>
public enum FeatureUnlockType
{
    Heroes = 0, SideQuest2 = 1, Rush7Day = 2, Arena = 3, Puzzle = 4, BattlePass = 5, LTE = 6, Villager = 7, achievement = 8,
    CityRacePiggy = 9, CityRaceFruit = 10, CityRaceBear = 11, BossRaid = 12, Mining = 13, Campaign = 14, Adventure = 15,
    Weekly = 16, SevenDay = 17, HeroGarden = 18,
}
