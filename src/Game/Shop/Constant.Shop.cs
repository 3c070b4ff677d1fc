namespace Brindlemoor.Game;

// Sizes.
static partial class Constant
{
    /// <summary>The width of the line in each package of further gems.</summary>
    public static readonly IReadOnlyList<float> SizeLineBonusGem = [88, 84, 123, 123, 123, 146];
}
