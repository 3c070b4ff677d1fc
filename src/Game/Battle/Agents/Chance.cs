namespace Brindlemoor.Game.Battle;

/// <summary>
/// The dice of a fight, and of nothing else: whoever draws a picture takes <see cref="RandomSource"/>. So the same seed gives
/// the same fight, whether anybody looks or not.
/// </summary>
public abstract class Chance : SharedDice<Chance>
{
    public static void Shuffle<T>(IList<T> items)
    {
        for (var i = items.Count - 1; i > 0; i--)
        {
            var other = Range(0, i + 1);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }
}
