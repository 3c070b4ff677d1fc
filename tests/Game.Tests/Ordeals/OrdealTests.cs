/*
 * Tries each kind of harm eight times on one ordeal seeded with 3 and expects an empty report
 * every time.
 */
namespace Brindlemoor.Game.Tests;

/// <summary>The short form of the ordeals.</summary>
[Collection("Game")]
public sealed class OrdealTests
{
    [Fact]
    public void Whatever_happens_to_a_save_the_village_opens_and_little_is_lost()
    {
        using var ordeal = new Ordeal(3);
        foreach (var harm in Enum.GetValues<Harm>())
            for (var i = 0; i < 8; i++) Assert.Equal("", ordeal.Try(harm));
    }
}
