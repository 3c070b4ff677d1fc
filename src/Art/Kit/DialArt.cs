namespace Brindlemoor.Art;

/// <summary>What is seen through the dial of the village's clock: for each part of the day a place under its own light.</summary>
static class DialArt
{
    /// <summary>People stand in the middle, with their feet so far below it.</summary>
    const double Size = 460, Middle = Size / 2, Horizon = Middle + 16;
    const double Rim = 568, Line = 12;

    public static IEnumerable<Drawing> All =>
    [
        Scene("Work", Kit.Hour.Day, 60, (Land.Pine(0), -96, 30, 1.05), (Land.Pine(1), 96, 26, 1.2), (Land.Pine(0), -150, 40, 1.3), (Land.Pine(1), 158, 44, 1.4)),
        Scene("Eat", Kit.Hour.Dusk, 230, (Land.Pine(0), -108, 26, 1), (Land.Pine(1), 92, 30, 1.1), (Land.Pine(0), -156, 46, 1.4)),
        Scene("Sleep", Kit.Hour.Night, 158, (Land.Pine(1), 62, 24, 1), (Land.Pine(0), 124, 34, 1.3), (Land.Pine(1), -124, 40, 1.1)),
        // over the edge of all of them
        new("Dial/Rim", static () => new Pic(Rim, Rim)
            .Fill(G.Circle(Rim / 2, Rim / 2, Rim / 2 - Line), Defs.Radial((0, Pal.Ink, 0), (0.86, Pal.Ink, 0), (1, Pal.Ink, 0.34)), solid: false)
            .Line(G.Circle(Rim / 2, Rim / 2, (Rim - Line) / 2), Pal.Ink, Line)) { Whole = true },
    ];

    static Drawing Scene(string name, Kit.Hour hour, double sun, params (Pic Thing, double X, double Y, double Scale)[] things) => new($"Dial/{name}", () =>
    {
        var land = new Pic().Add(Kit.Outside(hour, Size + 20, Size + 20, Horizon + 10, sun), -10, -10);
        foreach (var (thing, x, y, scale) in things) land.Add(thing, Middle + x, Middle + y, scale: scale);
        land.Fill(G.Ellipse(Middle, Middle + 56, 120, 34), Defs.Radial((0, hour.Lit, 0.9), (1, hour.Lit, 0)), solid: false);
        return new Pic(Size, Size).Clipped(land, 0, 0, G.Rect(0, 0, Size, Size));
    }) { Whole = true };
}
