namespace Brindlemoor.Game.Battle;

/// <summary>
/// The dice of a fight, and of nothing else: whoever draws a picture takes <see cref="RandomSource"/>. So the same seed gives
/// the same fight, whether anybody looks or not.
/// </summary>
public static class Chance
{
    static readonly RunStatic<Dice> Current = new(() => new Dice());

    public static void Seed(int seed) => Current.Value = new Dice(seed);

    /// <inheritdoc cref="Dice.Share"/>
    public static float Share() => Current.Value.Share();
    /// <inheritdoc cref="Dice.Range(int, int)"/>
    public static int Range(int from, int to) => Current.Value.Range(from, to);
    /// <inheritdoc cref="Dice.Range(float, float)"/>
    public static float Range(float from, float to) => Current.Value.Range(from, to);
    /// <inheritdoc cref="Dice.InCircle"/>
    public static Vector2 InCircle() => Current.Value.InCircle();

    public static void Shuffle<T>(IList<T> items)
    {
        for (var i = items.Count - 1; i > 0; i--)
        {
            var other = Range(0, i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }
}
