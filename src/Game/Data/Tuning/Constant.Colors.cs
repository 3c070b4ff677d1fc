/*
 * Picks colours by rarity, for hero cards and for frames, and holds those that tell costs from
 * gains. A rarity without a case of its own falls through to a default, so a new one needs a look
 * at both switches.
 */
namespace Brindlemoor.Game;

// Colours with a meaning.
static partial class Constant
{
    /// <summary>
    /// Neutral is what bright frames fall back to, Rare among them; dark ones turn grey instead.
    /// </summary>
    static readonly Color Neutral = new(1, 1, 1), HeroCardEvent = new(0.97f, 0.63f, 0.21f);

    /// <summary>Figures in lists of costs and gains.</summary>
    public static readonly Color NotEnough = new(0.95f, 0.16f, 0.12f), Enough = new(0.56f, 0.82f, 0.12f), BonusColor = new(0.52f, 1, 0.14f),
        BonusColorSkyIsland = new(0.39f, 0.67f, 0.13f);

    /// <summary>
    /// The mode is asked first: outside Normal the rarity doesn't matter. In Normal, Rare and Epic
    /// share a colour.
    /// </summary>
    public static Color GetColorHeroCard(GameMode mode, Rarity rarity) => mode != GameMode.Normal ? HeroCardEvent : rarity switch
    {
        Rarity.Common => new(0.27f, 0.69f, 0.88f),
        Rarity.Rare or Rarity.Epic => new(0.93f, 0.17f, 1),
        Rarity.Legend => new(0.97f, 0.71f, 0.15f),
        _ => new(0.5f, 0.5f, 0.5f),
    };

    /// <summary>Frames of rarities without a colour of their own stay as they are drawn.</summary>
    public static void SetColorFrameRarity(Graphic image, Rarity rarity, bool isDark) => image.Color = (rarity, isDark) switch
    {
        (Rarity.Common, false) => new(0.102f, 0.694f, 0.89f),
        (Rarity.Epic, false) => new(0.94f, 0.16f, 0.99f),
        (Rarity.Legend, false) => new(1, 0.7f, 0),
        (Rarity.Common, true) => new(0.1f, 0.4f, 0.7f),
        (Rarity.Epic, true) => new(0.54f, 0.14f, 0.65f),
        (Rarity.Legend, true) => new(0.58f, 0.31f, 0.11f),
        (_, true) => new(0.5f, 0.5f, 0.5f),
        _ => Neutral,
    };
}
