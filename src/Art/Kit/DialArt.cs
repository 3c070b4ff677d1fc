namespace Brindlemoor.Art;

/// <summary>What is seen through the dial of the village's clock: for each part of the day one thing under its own sky, known at a glance.</summary>
static class DialArt
{
    const double Size = 460, Middle = Size / 2;
    const double Rim = 568, Line = 12;

    public static IEnumerable<Drawing> All =>
    [
        Scene("Work", "#3FA2FF", "#BCE6FF", new Pic().Add(Axe(), -9, 0, scale: 0.8)),
        Scene("Eat", "#FF8A3C", "#FFD36E", new Pic().Add(Goods.Food(), 0, 4, scale: 1.02)),
        Scene("Sleep", "#1B2170", "#4656B8", Moon()),
        // over the edge of all of them
        new("Dial/Rim", static () => new Pic(Rim, Rim)
            .Fill(G.Circle(Rim / 2, Rim / 2, Rim / 2 - Line), Defs.Radial((0, Pal.Ink, 0), (0.86, Pal.Ink, 0), (1, Pal.Ink, 0.34)), solid: false)
            .Line(G.Circle(Rim / 2, Rim / 2, (Rim - Line) / 2), Pal.Ink, Line)) { Whole = true },
    ];

    static Drawing Scene(string name, string sky, string light, Pic thing) => new($"Dial/{name}", () => new Pic(Size, Size).Fill(G.Rect(0, 0, Size, Size), sky)
        .Fill(G.Circle(Middle, Middle, 200), Defs.Radial((0, light, 1), (0.4, light, 0.7), (1, light, 0)), solid: false).Add(thing, Middle, Middle)) { Whole = true };

    /// <summary>Left in the block until the next log.</summary>
    static Pic Axe()
    {
        var axe = new Pic().Two(Shapes.Band(12, 14, new(-2, 0), new(40, -34), new(70, -74)), Pal.Wood, 4)
            .Two(G.Round(0.6, new(12, -30), new(-12, -34), new(-36, -22), new(-46, 10), new(-16, 16), new(6, 6), new(18, -4)), Pal.Stone, 7)
            .Line(G.Curve(new(-40, 4), new(-33, -14), new(-14, -26)), Pal.White.Light, 5);
        return new Pic().Add(new Pic().Add(ActsArt.Round(-6, 62, 56, 42), 0, 0).Outline(5), 0, 0).Add(axe.Outline(5), 6, 10);
    }

    static Pic Moon()
    {
        var p = new Pic().Two("M14 -58A58 58 0 1 0 56 26A46 46 0 0 1 14 -58Z", Pal.Yellow, 9);
        foreach (var (x, y, r) in new[] { (44.0, -34.0, 17.0), (20, -2, 10), (66, -2, 9) }) p.Two(Icons.StarPath(x, y, r, 0.45), Pal.White, 2);
        return new Pic().Add(p.Outline(5), -4, 0);
    }
}
