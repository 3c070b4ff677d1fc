/*
 * Checks what is drawn and tapped beside the play area when the window is larger than it. The
 * constructor widens the window and adds a camera that fills it; the tests then tap, ask
 * Taps.Shared or read a drawn pixel out there. The window is static state, so the game must exist
 * before it is set, which the base class sees to.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Interface;

/// <summary>A window that is twice as wide as the play area: half of that lies free on both sides.</summary>
[Collection("Game")]
public sealed class WholeWindowTests : Screen
{
    readonly Camera _camera = new() { FillsWindow = true };
    int _clicks;

    public WholeWindowTests()
    {
        // Spans x -540 to 1620, so 540 units lie free on each side of the 1080.
        Engine.Screen.Window = new Rect(-540, 0, 2160, 1920);
        Scenes.Active.Add(new SceneObject("Camera") { Components = { _camera } });
    }

    /// <summary>
    /// Spans x -400 to -100, wholly outside the play area.
    /// </summary>
    SceneObject Button() => Box(-400, 0, 300, 300, new Image { Color = new Color(1, 0, 0) }, new Button { Clicked = () => _clicks++ });

    [Theory]
    [InlineData(true, false), InlineData(false, false), InlineData(true, true), InlineData(false, true)]
    public void The_interface_ends_with_the_play_area_unless_it_is_made_for_the_window(bool isWhole, bool isLifted)
    {
        var button = Button();
        // A canvas with its own order must not escape the limit either.
        if (isLifted) button.Components.Add(new Canvas { OverridesOrder = true, Order = 320 });
        Root.Children.Add(isWhole ? Box(0, 0, 0, 0, new WholeWindow { Fills = false }).With(button) : button);
        Tap(-200, 100);
        Assert.Equal(isWhole ? 1 : 0, _clicks);
        Assert.Equal(isWhole, Taps.Shared.Covers(new(-200, 100)));
        using var painter = new SkiaPainter(108, Engine.Screen.Window);
        Engine.Screen.Draw(painter);
        // A pixel is 10 units here and rows count from the top, so (34, 182) is the tapped place
        // (-200, 100).
        Assert.Equal(isWhole ? 255 : _camera.Background.R * 255, painter.Picture.GetPixel(34, 182).Red, 1.0);
    }

    [Fact]
    public void What_darkens_the_screen_follows_the_window()
    {
        Root.Children.Add(new SceneObject("Dark") { Components = { new Image(), new Button { Clicked = () => _clicks++ } } }.FillWindow());
        Tap(1500, 5);
        Assert.Equal(1, _clicks);
        // Now the free land lies above and below, and the image must follow without being laid out
        // by hand.
        Engine.Screen.Window = new Rect(0, -400, 1080, 2720);
        Tap(540, -390);
        Assert.Equal(2, _clicks);
    }

    [Fact]
    public void Land_beside_the_play_area_is_seen_and_taken_hold_of_only_where_it_has_no_end()
    {
        Assert.False(Taps.Shared.Covers(new(-100, 900)));
        // The window is twice as wide as the play area, hence the last factor of 2.
        Assert.Equal(2 * _camera.Size * Camera.Aspect * 2, _camera.VisibleArea.Width, 0.01f);
        _camera.FillsWindow = false;
        Assert.True(Taps.Shared.Covers(new(-100, 900)));
        Assert.Equal(2 * _camera.Size * Camera.Aspect, _camera.VisibleArea.Width, 0.01f);
    }
}
