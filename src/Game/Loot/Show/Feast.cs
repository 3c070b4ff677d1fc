namespace Brindlemoor.Game;

/// <summary>What makes a feast of a reward: light over the whole window, and villagers who cheer.</summary>
static class Feast
{
    static readonly Emitter Glitter = new()
    {
        Pictures = ["Effect/Star", "Effect/Spark"], Rate = 16, Life = new(0.9f, 1.8f), Area = new(2600, 1300), Direction = new(80, 100), Speed = new(10, 40), Size = new(24, 64), Growth = 0.4f, Most = 30,
        Colors = new((0, Color.Clear), (0.3f, Color.White), (0.7f, Color.White), (1, Color.Clear)),
    };

    public static SceneObject Light()
    {
        var rays = Ui.Box("Rays").With(Shine("#6A4BF0B0", "Effect/Glow", 3600), Shine("#FFE9C878", "Kit/Shine", 3400).With(new Turning { DegreesPerSecond = 6 }), Shine("#FFC95AD0", "Effect/Glow", 1300));
        return Ui.Box("Light", new WhenWide(isWide => rays.Transform.LocalScale = new Vector3(isWide ? 1 : 0.65f))).FillWindow()
            .With(rays, new SceneObject("Glitter").Size(10, 10).With(new ParticleGraphic { Emitter = Glitter }).At(Align.MiddleCenter));
    }

    /// <summary>The gift's name, for the upper edge of a page.</summary>
    public static SceneObject Ribbon(SceneObject title) =>
        Ui.Picture("Kit/Ribbon_Yellow").Size(960, 168).With(title.Set<Label>(static text => text.MinSize = 36).Fill(110, 40, 110, 14));

    /// <summary>They stand in both lower corners of a page and leave its middle free.</summary>
    public static SceneObject Crowd() => Ui.Box("Crowd").With(Group(-1), Group(1));

    static SceneObject Group(int side)
    {
        var group = new SceneObject("Villagers").Size(0, 0).With(
            Ui.Picture("Kit/Stage").Set<Image>(static snow => (snow.Color, snow.TakesTaps) = (Color.Hex("#D3DBF8"), false)).Size(900, 220).At(Align.MiddleCenter, side * 60, -50),
            Villager(side, 0, -side * 170, 4), Villager(side, 1, 0, 26), Villager(side, 2, side * 170, 10));
        return group.With(new WhenWide(isWide => group.At(Align.LowerCenter, side * (isWide ? 760 : 615), 60)));
    }

    /// <summary>He looks to the middle, and jumps in his own time.</summary>
    static SceneObject Villager(int side, int place, float x, float y)
    {
        // They watch, and the light is on the gift: nobody takes them for what is in it.
        const float size = 1.45f;
        var who = 2 * place + (side + 1) / 2;
        var figure = new FigureGraphic("Worker/0") { Skin = Cheering[who], Animation = place == 1 ? "Wave" : "Cheer", TakesTaps = false, IsRealTime = true, Color = Color.Hex("#8E9AD8") };
        (figure.Skeleton.Scale, figure.Skeleton.TimeScale) = (new(side * size, size), 0.8f + 0.06f * who);
        return new SceneObject("Villager").Size(10, 10).With(figure).At(Align.MiddleCenter, x, y);
    }

    static readonly IReadOnlyList<string> Cheering = ["0", "1", "1.1", "0.2", "0.3", "1.2"];

    static SceneObject Shine(string color, string picture, float size) =>
        Ui.Picture(picture).Size(size, size).Set<Image>(light => (light.Color, light.TakesTaps) = (Color.Hex(color), false)).At(Align.MiddleCenter, 0, 60);
}
