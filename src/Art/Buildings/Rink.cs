namespace Brindlemoor.Art;

/// <summary>What the two sides of Quarrel do with their winter: the east skates in a ring, to the left, and the west would rather do it elsewhere.</summary>
public static partial class Land
{
    /// <summary>The west builds one of its own, out of brick.</summary>
    static Pic Brickwork()
    {
        Tone brick = Ground.Sandstone with { Light = "#F6A08C" };
        var wall = new Pic();
        // no two courses end alike, and it has a corner that nobody planned
        foreach (var (x, y, wide, deep, high) in new[] { (-40.0, 40.0, 32.0, 74.0, 66.0), (-40, -14, 66, 32, 66), (26, -14, 50, 32, 46), (76, -14, 44, 32, 24) })
        {
            wall.Box(brick, x, y, 0, wide, deep, high);
            for (double up = 20; up < high - 8; up += 21) wall.Line(G.Line(Iso.At(x + 4, y, up), Iso.At(x + wide - 4, y, up)), brick.Deep, 3, 0.6);
            wall.Line(G.Line(Iso.At(x + 9, y + deep - 13, high + 2), Iso.At(x + 9, y + 13, high + 2), Iso.At(x + wide - 9, y + 13, high + 2)), "#FFFFFF", 15);
        }
        // what is left of the last load
        foreach (var (x, y, z) in new[] { (92.0, -72.0, 0.0), (124, -68, 0), (106, -70, 14) }) wall.Box(brick, x, y, z, 30, 18, 14);
        P lamp = Iso.At(-10, 4, 82);
        var whole = new Pic().Add(Still(wall), 0, 0)
            .Add(Human.Still(Grandchild with { Hat = Hats.Beanie, HatTone = Ground.Scarlet, Cloth = Ground.Scarlet, Scarf = Pal.Yellow, Hands = Pal.White },
                new() { Near = 118, Far = 30, Body = -4 }, mood: "Glad"),
                -2, 62, scale: 0.66, flip: true)
            .Add(new Pic { Shines = true }.Two(G.Circle(lamp.X, lamp.Y, 10), new("#FFF0D8", "#FF9A70", "#F2503C", "#8A2436"), 3), 0, 0);
        whole.Points["LanternRed"] = lamp;
        return whole;
    }

    static Pic Rink()
    {
        const double rx = 168, ry = 58;
        string Ring(double k, double down = 0) => G.Ellipse(0, down, rx * k, ry * k);
        var whole = new Pic().Fill(Ring(1.25, 9), "#8FAEE6", 0.5, solid: false).Fill(Ring(1.22, 2), "#FFFFFF", solid: false);
        Kerb(Math.PI, Math.Tau);
        var ice = new Pic { Shines = true }.Fill(Ring(1), Frost.Deep).Shifted(Ring(1), 0, 5, Frost.Shade).Inside(Ring(1), Ring(0.94, 9), Frost.Base);
        // the sky lies on it in bands, and their skates have drawn on it
        foreach (var (x, wide) in new[] { (-92.0, 34.0), (-40, 14), (62, 26) }) ice.Inside(Ring(0.97, 5),
            G.Poly(new(x + 34, -70), new(x + 34 + wide, -70), new(x - 34 + wide, 70), new(x - 34, 70)), Frost.Light, 0.75);
        foreach (double k in new[] { 0.74, 0.6 })
            ice.Line(G.Curve([.. Enumerable.Range(0, 15).Select(i => 0.3 + 0.36 * i + k).Select(turn => new P(Math.Cos(turn) * rx * k, 8 + Math.Sin(turn) * ry * k))]),
                "#FFFFFF", 3.4, 0.9);
        whole.Add(ice, 0, 0);
        foreach (int side in new[] { -1, 1 }) whole.Add(Pine(4, 0.62), side * (rx + 26), -14);
        whole.Add(Skating(Pal.Yellow, new() { Near = 84, Far = -96, LegNear = -8, LegFar = -46, Body = 14 }), -54, -2)
            .Add(Skating(Pal.White, new() { Near = 128, Far = -118, LegNear = 16, LegFar = -20, Body = -8 }), 62, 18, flip: true);
        Kerb(0.12, 1.16);
        Kerb(1.98, Math.PI - 0.12);
        whole.Points["Room"] = new(rx * 1.42, ry * 1.34);
        return whole;

        // blocks that were sawn out of it, each as long as the next, and a light in every third
        void Kerb(double from, double to)
        {
            int blocks = (int)Math.Round((to - from) * 4.2);
            var wall = new Pic();
            for (int i = 0; i < blocks; i++)
            {
                double start = from + (to - from) * (i + 0.05) / blocks, end = from + (to - from) * (i + 0.95) / blocks;
                P On(double turn, double k, double up) => new(Math.Cos(turn) * (rx + k), Math.Sin(turn) * (ry + k * 0.7) - up);
                wall.Fill(G.Poly(On(start, 13, 0), On(end, 13, 0), On(end, 13, 16), On(start, 13, 16)), Ground.Glacier.Shade)
                    .Fill(G.Poly(On(start, 0, 0), On(end, 0, 0), On(end, 0, 16), On(start, 0, 16)), Ground.Glacier.Base)
                    .Fill(G.Poly(On(start, 0, 16), On(end, 0, 16), On(end, 13, 16), On(start, 13, 16)), i % 2 == 0 ? "#FFFFFF" : Ground.Glacier.Light);
                if (i % 3 != 1) continue;
                P lamp = On((start + end) / 2, 7, 22);
                wall.Add(new Pic { Shines = true }.Two(G.Circle(lamp.X, lamp.Y, 8), new("#FFFFFF", "#A8E4FF", "#58B4FF", "#2F66C4"), 3), 0, 0);
                whole.Points[$"LanternBlue{whole.Points.Count}"] = lamp;
            }
            whole.Add(wall.Outline(2.6, SoftInk), 0, 0);
        }

        static Pic Skating(Tone scarf, Pose pose) =>
            Human.Still(Chatting with { Eyes = Faces.Plain, Hat = Hats.Beanie, HatTone = Ground.Azure, Cloth = Ground.Azure, Scarf = scarf, Hands = scarf }, pose,
                mood: "Glad") is var who ? new Pic().Fill(G.Ellipse(6, 3, 24, 7), "#2F66C4", 0.4, solid: false).Add(who, 0, 0, scale: 0.66) : who;
    }
}
