/*
 * Tests how amounts become short texts, alone, as whole pieces and as a part of a whole, and how
 * weighted drawing spreads its results. The texts are mostly cut, not rounded, so a display does
 * not promise more than there is.
 */
namespace Brindlemoor.Game.Tests;

public class AmountTextTests
{
    /// <summary>
    /// Digits are dropped towards zero: 99999 reads 99.9k and 12.34 reads 12.3.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(0.5, "0.5")]
    [InlineData(3.14159, "3.14")]
    [InlineData(12.34, "12.3")]
    [InlineData(150.9, "150")]
    [InlineData(9999.9, "9999")]
    [InlineData(10000, "10.0k")]
    [InlineData(99999, "99.9k")]
    [InlineData(100000, "100.0k")]
    [InlineData(100100, "100k")]
    [InlineData(1234567, "1.2M")]
    [InlineData(1e15, "1.0aa")]
    [InlineData(1.5e16, "15aa")]
    [InlineData(-12345, "-12.3k")]
    [InlineData(double.PositiveInfinity, "∞")]
    public void Amounts_are_short(double amount, string text) => Assert.Equal(text, amount.Show());

    [Theory]
    [InlineData(9.25, "9.25")]
    [InlineData(97.2, "97")]
    [InlineData(-12.9, "-12")]
    [InlineData(12345, "12.3k")]
    public void Pieces_are_whole_from_ten_on(double amount, string text) => Assert.Equal(text, amount.ShowCount());

    /// <summary>
    /// One decimal would show 1.24M and 1.27M both as 1.2M, so a second one is added. 1.1M and
    /// 1.27M differ already and keep one. Where no decimals are shown, the whole moves up instead:
    /// 160.2 of 160.9 reads 160 of 161.
    /// </summary>
    [Theory]
    [InlineData(1.24e6, 1.27e6, "1.24M of 1.27M")]
    [InlineData(12340, 12399, "12.34k of 12.39k")]
    [InlineData(123456, 123999, "123.4k of 123.9k")]
    [InlineData(1.1e6, 1.27e6, "1.1M of 1.2M")]
    [InlineData(1.27e6, 1.27e6, "1.2M of 1.2M")]
    [InlineData(57, 100, "57 of 100")]
    [InlineData(5.17, 7, "5 of 7")]
    [InlineData(0.25, 0.5, "0.25 of 0.5")]
    [InlineData(160.2, 160.9, "160 of 161")]
    public void A_part_never_reads_like_the_whole(double part, double whole, string text) => Assert.Equal(text, part.ShowOf(whole) is var (shown, all) ? $"{shown} of {all}" : "");

    [Fact]
    public void Weights_decide_how_often_each_is_drawn()
    {
        Engine.RandomSource.Seed(1);
        var drawn = new int[3];
        // Of 30000 draws about 7500 fall on weight 1 and 22500 on weight 3, a ratio near 3.
        for (var i = 0; i < 30000; i++) drawn[MathExtension.RandomIndexRate([1, 0, 3])]++;
        Assert.Equal(0, drawn[1]);
        Assert.InRange(drawn[2] / (double)drawn[0], 2.8, 3.2);
    }
}
