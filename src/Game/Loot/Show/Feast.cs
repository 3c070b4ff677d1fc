namespace Brindlemoor.Game;

/// <summary>What makes a feast of a reward: light over the whole window, and villagers who cheer.</summary>
static class Feast
{
    static readonly Emitter Glitter = new()
    {
        Pictures = ["Effect/Star", "Effect/Spark"], Rate = 16, Life = new(0.9f, 1.8f), Area = new(2600, 1300), Direction = new(80, 100), Speed = new(10, 40),
        Size = new(24, 64), Growth = 0.4f, Most = 30,
        Colors = new((0, Color.Clear), (0.3f, Color.White), (0.7f, Color.White), (1, Color.Clear)),
    };

    /// <summary>The square of the player's own village on a winter's evening, where gifts are opened. It fills the window and takes the taps.</summary>
    public static SceneObject Square(params Component[] parts) => Ui.Box("Square", new Image { Color = Color.Clear }).With(parts).FillWindow().With(
        new SceneObject("Land").With(new Image { TakesTaps = false }, new Poster { IsHome = true }, new WholeWindow { Fills = false }).At(Align.MiddleCenter),
        new SceneObject("Snow").Size(10, 10).With(new ParticleGraphic { Emitter = Kit.Flakes }).At(Align.UpperCenter));

    /// <summary>The same behind many things that are to be read. Its own colours grow dark: a veil would turn them to mud.</summary>
    public static SceneObject QuietSquare(string dusk = "#8C92EC")
    {
        var square = Square();
        square.Find("Land")!.Get<Image>()!.Color = Color.Hex(dusk);
        return square;
    }

    public static SceneObject Light()
    {
        var rays = Ui.Box("Rays").With(Shine("#5A43E030", "Effect/Glow", 3600), Shine("#A9B8FF3C", "Kit/Shine", 3400).With(new Turning { DegreesPerSecond = 6 }),
            Shine("#FFA84A68", "Effect/Glow", 1300));
        return Ui.Box("Light", new WhenWide(isWide => rays.Transform.LocalScale = new Vector3(isWide ? 1 : 0.65f))).FillWindow()
            .With(rays, new SceneObject("Glitter").Size(10, 10).With(new ParticleGraphic { Emitter = Glitter }).At(Align.MiddleCenter));
    }

    /// <summary>The gift's name, for the upper edge of a page.</summary>
    public static SceneObject Ribbon(SceneObject title) =>
        Ui.Picture("Kit/Ribbon_Yellow").Size(960, 168).With(title.Set<Label>(static text => text.MinSize = 36).Fill(110, 40, 110, 14));

    /// <summary>They stand in both lower corners of a page and leave its middle free.</summary>
    /// <param name="near">How much larger those are who have come quite near.</param>
    public static SceneObject Crowd(float near = 1) => Ui.Box("Crowd").With(InCorner(-1, near), InCorner(1, near));

    /// <summary>All of them side by side, where an upright page has room for them.</summary>
    public static SceneObject Row() => new SceneObject("Row").Size(0, 0).With(Group(-1, 1).At(Align.MiddleCenter, -258, 0), Group(1, 1).At(Align.MiddleCenter, 258, 0));

    static SceneObject InCorner(int side, float near)
    {
        var group = Group(side, near);
        return group.With(new WhenWide(isWide => group.At(Align.LowerCenter, side * (isWide ? 760 : 615), isWide ? 24 : 60)));
    }

    static SceneObject Group(int side, float near)
    {
        var group = new SceneObject("Villagers").Size(0, 0).With(
            Villager(side, 0, -side * 170, 4), Villager(side, 1, 0, 26), Villager(side, 2, side * 170, 10));
        group.Transform.LocalScale = new(near, near, 1);
        return group;
    }

    /// <summary>They look over a long table whose upper edge is so far above the lower one of the page.</summary>
    public static SceneObject Guests(float table)
    {
        SceneObject[] guests = [.. new[] { -1, 1 }.SelectMany(static side => new[] { 0, 1 }.Select(place => Villager(side, place, 0, 0, 3)))];
        return Ui.Box("Guests", new WhenWide(isWide =>
        {
            foreach (var (i, guest) in guests.Index())
            {
                var (side, isOuter) = (i < 2 ? -1 : 1, i % 2 == 0);
                guest.At(Align.LowerCenter, side * (isWide ? isOuter ? 1000 : 790 : isOuter ? 440 : 230),
                    table - (isWide ? 62 : 46) + (isOuter ? 0 : 16)).Transform.LocalScale = new Vector3(isWide ? 1 : 0.7f);
            }
        })).With(guests);
    }

    /// <summary>He looks to the middle, and jumps in his own time.</summary>
    static SceneObject Villager(int side, int place, float x, float y, float size = 1.45f)
    {
        var who = 2 * place + (side + 1) / 2;
        var figure = new FigureGraphic("Worker/0") { Skin = Cheering[who], Animation = place == 1 ? "Wave" : "Cheer", TakesTaps = false, IsRealTime = true };
        (figure.Skeleton.Scale, figure.Skeleton.TimeScale) = (new(side * size, size), 0.8f + 0.06f * who);
        return new SceneObject("Villager").Size(10, 10).With(figure).At(Align.MiddleCenter, x, y);
    }

    static readonly IReadOnlyList<string> Cheering = ["0", "1", "1.1", "0.2", "0.3", "1.2"];

    /// <summary>What a tap anywhere does, in the shape of the button that people look for.</summary>
    internal static SceneObject GoOn() => Ui.Still("Kit/Button_Green_Large", "GoOn").Size(360, 108).With(Ui.Term("Tap to continue", 42).Fill(20, 12, 20, 4));

    static SceneObject Shine(string color, string picture, float size) =>
        Ui.Picture(picture).Size(size, size).Set<Image>(light => (light.Color, light.TakesTaps) = (Color.Hex(color), false)).At(Align.MiddleCenter, 0, 60);
}
