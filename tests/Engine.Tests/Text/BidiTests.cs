/*
 * Checks the levels that Bidi assigns to mixed text by turning them into the order seen on the
 * screen. The test swaps capitals for Arabic letters one for one, so the levels also fit the
 * source, which Order then rearranges.
 */
namespace Brindlemoor.Engine.Tests.Text;

public sealed class BidiTests
{
    /// <summary>Capitals stand for Arabic letters; the result is what is read on the screen from left to right.</summary>
    [Theory]
    [InlineData("car is THE CAR in arabic", "car is RAC EHT in arabic")]
    [InlineData("HE SAID \"car 12\" TODAY", "YADOT \"car 12\" DIAS EH")]
    [InlineData("PRICE 1,500 GOLD", "DLOG 1,500 ECIRP")]
    [InlineData("GOLD 10% UP", "PU %10 DLOG")]
    [InlineData("MIRREN (level 5) WORKS", "SKROW (level 5) NERRIM")]
    [InlineData("level (FIVE) now", "level (EVIF) now")]
    [InlineData("12 WOOD", "DOOW 12")]
    public void Both_directions_share_a_line(string source, string expected)
    {
        var text = string.Concat(source.Select(c => char.IsAsciiLetterUpper(c) ? (char)(0x0628 + (c - 'A')) : c));
        var levels = new byte[text.Length];
        Bidi.Levels(text, Bidi.IsRightToLeft(text, false), levels);
        Assert.Equal(expected, Order(source, levels));
    }

    static string Order(string text, byte[] levels)
    {
        var order = Enumerable.Range(0, text.Length).ToList();
        // From the highest level down, each run at or above the level is turned round: "12 WOOD"
        // first becomes "21 WOOD", then "DOOW 12".
        for (var level = levels.Max(); level > 0; level--)
            for (var i = 0; i < order.Count; i++)
            {
                var end = i;
                while (end < order.Count && levels[order[end]] >= level) end++;
                order.Reverse(i, end - i);
                i = Math.Max(i, end);
            }
        // An odd level runs from right to left, so its brackets are mirrored.
        return string.Concat(order.Select(i => (levels[i] % 2, text[i]) switch { (1, '(') => ')', (1, ')') => '(', (_, var c) => c }));
    }
}
