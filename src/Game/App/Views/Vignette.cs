namespace Brindlemoor.Game;

/// <summary>A framed look at the village's square on a winter's evening, for who or what a window is about.</summary>
static class Vignette
{
    /// <summary>From the lower edge of the picture to the feet of whoever stands in it.</summary>
    public const float Ground = 44;

    public static SceneObject Build(float width, float height, params ReadOnlySpan<SceneObject> items) =>
        Framed(width, height, [Square(width, height), .. items]);

    /// <summary>The same in a frame that has another shape in a wide window.</summary>
    public static SceneObject Shaped(Vector2 size, Vector2 wideSize, params ReadOnlySpan<SceneObject> items)
    {
        var (land, wideLand) = (Square(size.X, size.Y), Square(wideSize.X, wideSize.Y));
        var frame = Framed(size.X, size.Y, [land, wideLand, .. items]);
        return frame.With(new WhenWide(isWide =>
        {
            (land.Active, wideLand.Active) = (!isWide, isWide);
            frame.Rect.Size = isWide ? wideSize : size;
        }));
    }

    /// <summary>The land alone, to be cut off by what it lies in.</summary>
    public static SceneObject Square(float width, float height) =>
        new SceneObject("Square").With(new Image { TakesTaps = false }, new Sight(Near(width, Math.Max(height / Seen, width / Widest)))).At(Align.LowerCenter);

    /// <summary>The same behind words: it has grown late, and only who stands in front is in the light.</summary>
    public static SceneObject Late(float width, float height, params ReadOnlySpan<SceneObject> items) =>
        Framed(width, height, [Square(width, height).Set<Image>(static land => land.Color = Color.Hex("#6A70CC")), .. items]);

    /// <summary>The snow before the village, where no house stands that the frame would cut.</summary>
    /// <param name="hour">The part of the village's day.</param>
    public static SceneObject Outside(string hour, float width, float height, params ReadOnlySpan<SceneObject> items)
    {
        const float wide = 800, high = 480, snow = 150, most = 0.42f;
        var scale = Math.Max(width / wide, height / high);
        return Framed(width, height, [Ui.Still($"Kit/Sky_{hour}", "Land").Size(wide * scale, high * scale).At(Align.LowerCenter, 0, Math.Min(0, most * height - snow * scale)), .. items]);
    }

    /// <summary>An evening as the ground of a heading: the land lies so low that no line of it runs through the words. There is snow only below whoever stands there.</summary>
    public static SceneObject Heading(float width, float height, params ReadOnlySpan<SceneObject> items)
    {
        SceneObject[] snow = items.IsEmpty ? [] : [Ui.Still("Kit/Stage").Size(width * 1.5f, Ground * 4).At(Align.LowerCenter, 0, 20 - Ground * 4)];
        return Framed(width, height, [Ui.Still("Kit/Night").Fill(), Ui.Still("Kit/Hills").Stretch(Align.LowerCenter, height * 0.2f), .. snow, .. items]);
    }

    /// <summary>Any place, in a frame.</summary>
    public static SceneObject Framed(float width, float height, params SceneObject[] view) =>
        Ui.Picture("Kit/Well_Deep", "Vignette").Size(width, height).With(Ui.Box("View", new Mask()).Fill(10, 10, 10, 10).With(view), Ui.Still("Kit/Frame").Fill());

    /// <summary>Somebody who stands there, so far from the middle.</summary>
    public static SceneObject Figure(FigureGraphic figure, float x)
    {
        (figure.TakesTaps, figure.IsRealTime) = (false, true);
        return new SceneObject("Figure").Size(10, 10).With(figure).At(Align.LowerCenter, x, Ground);
    }

    /// <param name="size">Below 0 he looks the other way.</param>
    public static SceneObject Villager(string who, string does, float size, float x) =>
        Figure(new FigureGraphic("Worker/0") { Skin = who, Animation = does, Skeleton = { Scale = new(size, Math.Abs(size)) } }, x);

    /// <summary>So much of the square is seen, from the people's feet to the stars above the mountains.</summary>
    const float Seen = 1050, Widest = 4400;
    /// <summary>Beside so much of its middle stand a furnace and a landmark.</summary>
    const float Middle = 1060, Cut = 1400;

    /// <summary>Whoever would see only their edges comes closer.</summary>
    static float Near(float width, float scale) => width / scale is > Middle and < Cut ? width / Middle : scale;

    sealed class Sight(float scale) : Component
    {
        protected override void OnEnabled()
        {
            var image = Object.Get<Image>()!;
            image.Sprite = HomeSquare.Picture;
            Object.Rect.Size = (image.Sprite?.Size ?? Vector2.One) * scale;
            Object.Rect.AnchoredPosition = new(0, Math.Min(0, Math.Min(Ground, Object.Parent!.Rect.Rect.Height / 12) - HomeSquare.Ground * scale));
        }
    }
}
