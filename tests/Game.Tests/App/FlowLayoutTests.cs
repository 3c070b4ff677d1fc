/*
 * Checks where a HorizontalFlowLayoutGroup puts three children that don't fit in one row. One
 * theory builds the box under PosPopup, calls LayOut itself instead of running frames, and joins
 * the corners into a string, so one comparison covers the three places.
 */
namespace Brindlemoor.Game.Tests;

[Collection("Game")]
public sealed class FlowLayoutTests : IDisposable
{
    readonly OpenScene _scene = new();

    public void Dispose() => _scene.Dispose();

    /// <summary>Children of 100 x 20, 60 x 40 and 50 x 20 in a box of 200 x 100, 10 between them: where their left upper corners lie.</summary>
    [Theory]
    [InlineData(Align.UpperLeft, false, "0 0, 110 0, 0 50")]
    [InlineData(Align.UpperRight, false, "30 0, 140 0, 150 50")]
    [InlineData(Align.UpperCenter, true, "0 0, 140 0, 75 50")]
    [InlineData(Align.MiddleLeft, false, "0 25, 110 15, 0 65")]
    [InlineData(Align.LowerRight, false, "100 80, 30 60, 150 30")]
    public void Rows_wrap_and_line_up(Align align, bool spreads, string places)
    {
        // The first two children take 100 + 10 + 60 = 170 of 200, so the third wraps. The row is
        // 40 high, which puts the next one at 50.
        var flow = new HorizontalFlowLayoutGroup { SpacingX = 10, SpacingY = 10, Align = align, ExpandHorizontalSpacing = spreads };
        var items = new[] { (100, 20), (60, 40), (50, 20) }.Select(size => new SceneObject().Size(size.Item1, size.Item2)).ToArray();
        var box = new SceneObject().Size(200, 100).With(flow).With(items);
        _scene.Root.PosPopup.Children.Add(box);
        box.Rect.LayOut();

        Assert.Equal(places, string.Join(", ", items.Select(item => Corner(item.Rect))));
    }

    static string Corner(RectTransform item)
    {
        // AnchoredPosition is taken as the middle of the item with y upwards, so half the size
        // leads to the corner. Abs turns y into a distance downwards.
        var at = item.AnchoredPosition + new Vector2(-item.Size.X, item.Size.Y) / 2;
        return $"{at.X:0} {Math.Abs(at.Y):0}";
    }
}
