/*
 * Holds two fixed colours for each difficulty of the adventure.
 */
namespace Brindlemoor.Game;

// Colours of the adventure.
static partial class Constant
{
    public static readonly IReadOnlyDictionary<DifficultyType, Color> ColorDifficultAdventure = new Dictionary<DifficultyType, Color>
    {
        [DifficultyType.Easy] = new(0.32f, 0.75f, 1), [DifficultyType.Normal] = new(0.8f, 0.29f, 0.95f), [DifficultyType.Hard] = new(0.97f, 0.61f, 0.22f),
    };

    /// <summary>
    /// The same three keys, with 0.7 as the fourth component. A new difficulty needs an entry in
    /// both tables, or its lookup throws.
    /// </summary>
    public static readonly IReadOnlyDictionary<DifficultyType, Color> ColorDifficultBgAdventure = new Dictionary<DifficultyType, Color>
    {
        [DifficultyType.Easy] = new(0.15f, 0.31f, 0.54f, 0.7f), [DifficultyType.Normal] = new(0.45f, 0.169f, 0.55f, 0.7f), [DifficultyType.Hard] = new(0.59f, 0.28f, 0.1f, 0.7f),
    };
}
