namespace Brindlemoor.Game.Tests;

/// <summary>Whatever the player does, and whenever.</summary>
[Collection("Game")]
public class MonkeyTests
{
    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void No_hand_however_wild_breaks_the_village(int seed)
    {
        using var monkey = new Monkey(seed);
        monkey.Play(bouts: 2, taps: 120, minutes: 2);
    }
}
