namespace Brindlemoor.Game;

/// <summary>The tabs of shops.</summary>
public enum MarketStatus
{
    None = 0, Chest = 1, Privilege = 2, GearBox = 3, GemPack = 4, Arena = 5, Puzzle = 6,
}

/// <summary>The shelves of shops, by which others lead the player there.</summary>
public enum ShopStatus
{
    None = -1, Chest = 0, Package = 1, Privilege = 2, TimeMachine = 3, GemPack = 4, Resources = 5, PuzzleBox = 6, FirstPurchase = 7, GearBox = 8,
    ArenaDaily = 9, ArenaExclusive = 10, DailyBenefit = 11, RemoveAd = 12, MonthGem = 13, Vip = 14, RemoveAdInter = 15, Baskets = 16, GearCoins = 17,
}
