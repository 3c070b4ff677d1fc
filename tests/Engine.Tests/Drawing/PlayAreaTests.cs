/*
 * Checks how PlayArea fits the 1080 x 1920 units of the game into a window as a centred box, and
 * how points convert between the two with the vertical axis turned over.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Drawing;

public sealed class PlayAreaTests
{
    /// <summary>
    /// With 1920 x 1080 the height decides: 1080 * 1080 / 1920 = 607.5 becomes 608, which leaves
    /// (1920 - 608) / 2 = 656 on the left.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0, 0, 1080, 1920)]
    [InlineData(1920, 1080, 656, 0, 608, 1080)]
    [InlineData(540, 2000, 0, 520, 540, 960)]
    [InlineData(1, 1, 0, 0, 1, 1)]
    public void It_is_as_large_as_fits_and_in_the_middle(int width, int height, float x, float y, float boxWidth, float boxHeight) =>
        Assert.Equal(new Rect(x, y, boxWidth, boxHeight), new PlayArea(width, height).Box);

    [Fact]
    public void Points_of_the_window_count_from_above_those_of_the_game_from_below()
    {
        var area = new PlayArea(1920, 1080);
        Assert.Equal(new Vector2(0, 1920), area.ToUnits(656, 0));
        Assert.Equal(new Vector2(1080, 0), area.ToUnits(656 + 608, 1080));
        var pixel = area.ToPixels(new Vector2(300, 700));
        Assert.InRange(Vector2.Distance(new Vector2(300, 700), area.ToUnits(pixel.X, pixel.Y)), 0, 0.01f);
    }
}
