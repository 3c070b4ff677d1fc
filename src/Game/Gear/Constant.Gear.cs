/*
 * Gives each of the six gear rarities two colours, kept in separate read-only maps.
 */
namespace Brindlemoor.Game;

// Colours of gear.
static partial class Constant
{
    /// <summary>
    /// Indexing throws for a rarity without an entry, so a new member of GearRarity needs one here
    /// and in the map below.
    /// </summary>
    public static readonly IReadOnlyDictionary<GearRarity, Color> GearRarity2Color = new Dictionary<GearRarity, Color>
    {
        [GearRarity.Common] = new(0.66f, 0.66f, 0.66f), [GearRarity.Uncommon] = new(0.4f, 0.8f, 0.3f), [GearRarity.Rare] = new(0.1f, 0.7f, 0.9f),
        [GearRarity.Epic] = new(0.86f, 0.45f, 0.92f), [GearRarity.Legendary] = new(0.92f, 0.71f, 0.11f), [GearRarity.Ultimate] = new(0.96f, 0.36f, 0.28f),
    };

    /// <summary>
    /// Has values of its own, not computed from the first map: Common is 0.455 a channel here,
    /// against 0.66 there.
    /// </summary>
    public static readonly IReadOnlyDictionary<GearRarity, Color> GearRarity2TextColor = new Dictionary<GearRarity, Color>
    {
        [GearRarity.Common] = new(0.455f, 0.455f, 0.455f), [GearRarity.Uncommon] = new(0.2f, 0.5f, 0.1f), [GearRarity.Rare] = new(0.18f, 0.41f, 0.78f),
        [GearRarity.Epic] = new(0.58f, 0.27f, 0.7f), [GearRarity.Legendary] = new(0.88f, 0.57f, 0.06f), [GearRarity.Ultimate] = new(1, 0.21f, 0.36f),
    };
}
