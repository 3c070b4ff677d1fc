namespace Brindlemoor.Game;

/// <summary>How the guiding hand moves.</summary>
public enum HandType
{
    Click = 0, Move = 1,
}

// How the hand is moved.
static partial class Constant
{
    public static readonly IReadOnlyDictionary<HandType, string> HandType2Anim =
        new Dictionary<HandType, string> { [HandType.Click] = "Click", [HandType.Move] = "idle" };
}
