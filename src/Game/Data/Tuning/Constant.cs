namespace Brindlemoor.Game;

/// <summary>Rules that are part of the game rather than of its tuning.</summary>
public static partial class Constant
{
    /// <summary>The picture of a hero in an outfit: outfit + hero × 101 + this.</summary>
    public const int SkinIndexPlus = 1000;
    public const int AvatarMale = 0, AvatarFemale = 1;
    public const int FrameAvatarBattlePass = 6;

    public const string FanpageLink = "https://brindlemoor.example/village", DiscordLink = "https://brindlemoor.example/tavern";

    /// <summary>Pictures of rivals whom the game makes up.</summary>
    public static readonly IReadOnlyList<int> AvatarHeroCanCollectMap2 = [0, 1, 2, 4, 5, 6, 7, 8, 10];
    static readonly IReadOnlyList<int> FrameAvatarUserAvailable = [1, 2, 3];

    public static readonly IReadOnlyList<StatType> HeroSpecialStats = [StatType.OpenFoodMenu];

    /// <summary>Levels of the season worth looking forward to.</summary>
    public static readonly IReadOnlyList<int> MustyFeatureReward = [5, 10, 15, 20, 25, 30];

    public static double GetDefault(StatType type) =>
        type is StatType.RatioStrangeGem or StatType.OfflinePuzzleBox or StatType.OfflineSkinBox ? 0 : 100;

    /// <summary>Whether the player's books mention the material.</summary>
    public static bool IsTracking(MaterialType type) => type == MaterialType.Hammer || (int)type > 90;

    /// <summary>Whether it is a good that villagers make.</summary>
    public static bool IsProduct(MaterialType type) => (int)type is >= 0 and < 80;
}
