/*
 * Checks the shape a window opens with, at first and after an earlier run. Leave and Run each play
 * a game of their own on one data folder, so a shape must outlast its GameLoop to be found again.
 */
namespace Brindlemoor.Engine.Tests.Drawing;

[Collection("Game")]
public sealed class WindowShapeTests : IDisposable
{
    readonly TempFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    /// <summary>
    /// These sizes are 90 % of the free screen, at most 16 : 9: a height of 1040 gives 936, and 936
    /// * 16 / 9 = 1664.
    /// </summary>
    [Theory]
    [InlineData(1920, 1040, 1664, 936)]
    [InlineData(3440, 1400, 2240, 1260)]
    [InlineData(1080, 1880, 972, 1692)]
    public void The_first_window_is_as_wide_as_the_screen_allows(int freeWidth, int freeHeight, int width, int height) =>
        Assert.Equal(new WindowShape(width, height), Run(() => WindowShape.Opening(freeWidth, freeHeight)));

    [Fact]
    public void It_comes_back_as_it_was_left_and_fits_on_a_smaller_screen()
    {
        Leave(new(600, 1000));
        Assert.Equal(new WindowShape(600, 1000), Run(() => WindowShape.Opening(1920, 1040)));
        Assert.Equal(new WindowShape(600, 728), Run(() => WindowShape.Opening(1366, 728)));
        // A maximised or full-screen window leaves the remembered 600 x 1000 alone and adds its
        // flag.
        Leave(new(1920, 1040, IsMaximised: true));
        Assert.Equal(new WindowShape(600, 1000, IsMaximised: true), Run(() => WindowShape.Opening(1920, 1040)));
        Leave(new(1920, 1080, IsFullScreen: true));
        Assert.Equal(new WindowShape(600, 1000, IsFullScreen: true), Run(() => WindowShape.Opening(1920, 1040)));
    }

    void Leave(WindowShape shape) => Run(() =>
    {
        shape.Remember();
        return shape;
    });

    WindowShape Run(Func<WindowShape> play)
    {
        using var game = new GameLoop();
        App.DataFolder = _folder.Path;
        return play();
    }
}
