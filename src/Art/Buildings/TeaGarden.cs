namespace Brindlemoor.Art;

/// <summary>What Warmwater drinks grows above its eastern homes: long hedges on terraces, each held by a wall of field stones.</summary>
public sealed partial class Ground
{
    static readonly Glade TeaGarden = new(new(1326, -694), 250, 152);

    /// <summary>How far before its middle each terrace ends, as a share of its depth.</summary>
    static readonly double[] TeaRows = [-0.64, 0, 0.64];

    static readonly Tone TeaLeaves = new("#BCDCA4", "#7CB488", "#42806F", "#2C5A5A"), TeaSoil = Pal.Mix(Pal.Soil, Pal.Hide, 0.36);

    /// <summary>Through each row leads a gap for those who pick: from one hedge to the next, from -1 to 1.</summary>
    static readonly (double Left, double Right)[] TeaGaps = [(-0.3, -0.1), (0.26, 0.44), (-0.46, -0.3)];

    /// <summary>On the edge of a terrace, from -1 to 1, and so far above it on the picture: they lie aslant, as the houses below them do.</summary>
    static P Terraced(int row, double along, double up = 0) =>
        TeaGarden.At + new P(along * TeaGarden.Rx * (0.8 + 0.07 * row) - 16 * (row - 1),
            TeaRows[row] * TeaGarden.Ry + 8 + 20 * along + 5 * Math.Sin(3 * along + 2 * row) - up);

    static IEnumerable<(int Row, double From, double To)> TeaHedges =>
        TeaGaps.Index().SelectMany(static gap => new[] { (gap.Index, -0.94, gap.Item.Left), (gap.Index, gap.Item.Right, 0.94) });

    /// <summary>In each gap stands a lantern.</summary>
    static IEnumerable<P> TeaLanterns => TeaGaps.Index().Select(static gap => Terraced(gap.Index, (gap.Item.Left + gap.Item.Right) / 2, 8));

    /// <summary>On a string above the first and the last terrace hang more of them, from post to post.</summary>
    static readonly (int Row, double From, double To)[] TeaStrings = [(0, -0.98, 0), (0, 0, 0.98), (2, -0.98, 0), (2, 0, 0.98)];

    static P OnString((int Row, double From, double To) rope, double t) =>
        Terraced(rope.Row, rope.From + (rope.To - rope.From) * t, 98 - 30 * (1 - Math.Pow(2 * t - 1, 2)));

    static IEnumerable<P> StringLights => TeaStrings.SelectMany(static rope => new[] { 0.16, 0.39, 0.61, 0.84 }.Select(t => OnString(rope, t) + new P(0, 12)));

    static void TeaLights(Pic p, P mid)
    {
        var strung = new Pic();
        foreach (var rope in TeaStrings)
        {
            foreach (double t in new[] { 0.0, 1 }) strung.Rod(OnString(rope, t) + mid + new P(0, 92), OnString(rope, t) + mid - new P(0, 4), 7, Pal.DarkWood);
            strung.Line(G.Curve([.. Enumerable.Range(0, 9).Select(i => OnString(rope, i / 8.0) + mid)]), Pal.DarkWood.Deep, 3.4);
        }
        foreach (P at in StringLights.Select(at => at + mid)) strung.Two(G.Ellipse(at.X, at.Y, 10, 11), Pal.Orange, 3).Fill(G.Ellipse(at.X, at.Y + 1, 6, 7), Pal.FireYellow);
        p.Add(strung.Outline(2.4, Art.Land.SoftInk), 0, 0);
    }

    /// <summary>What turns towards the moon, and less than the snow on it: all else keeps its own shade, and each bush its outline.</summary>
    static string ByMoonlight(string colour) => colour == Pal.White.Light ? Pal.Mix(colour, Moon, 0.4)
        : colour == TeaLeaves.Base || colour == TeaLeaves.Light ? Pal.Mix("#000000", Pal.Mix(colour, Moon, 0.3), 0.3) : "#000000";
    const string Moon = "#5C8CF0";

    /// <summary>By lamplight leaves are as green as moss, and golden where they are young.</summary>
    static string ByLamplight(string colour) => colour == Pal.White.Light ? "#F4A860" : colour == TeaLeaves.Light ? "#DCC850" : colour == TeaLeaves.Base ? "#6C9844" : "#000000";

    /// <summary>By night its lanterns light the leaves right beside them, and the moon finds the snow on each bush.</summary>
    static void MoonlitTea(Pic p, P mid)
    {
        Pic moonlit = new(), near = new();
        foreach (var hedge in TeaHedges.Select(one => TeaHedge(mid, one.Row, one.From, one.To).Outline(2.8, "#000000")))
        {
            moonlit.Add(hedge.Dyed(ByMoonlight), 0, 0);
            near.Add(hedge.Dyed(ByLamplight), 0, 0);
        }
        p.Add(moonlit, 0, 0, opacity: 0.4);
        P[] lanterns = [.. TeaLanterns.Select(at => at + mid - new P(0, 26))];
        foreach (var (far, strong) in new[] { (130.0, 0.2), (84, 0.3), (50, 0.36) })
            p.Add(new Pic().Clipped(near, 0, 0, string.Concat(lanterns.Concat(StringLights.Select(at => at + mid)).Select(at => G.Ellipse(at.X, at.Y + 12, far, 0.7 * far)))),
                0, 0, opacity: strong);
        foreach (P at in lanterns)
            p.Fill(G.Ellipse(at.X, at.Y + 32, 56, 15), Defs.Radial((0, "#FFB454", 0.8), (0.5, "#FFA848", 0.4), (1, "#FFA040", 0)), solid: false)
                .Fill(G.Rect(at.X - 12, at.Y - 12, 24, 25, 7), "#F08A30").Fill(G.Rect(at.X - 7, at.Y - 7, 14, 15, 5), "#FFE08C");
        foreach (P at in StringLights.Select(at => at + mid))
            p.Fill(G.Circle(at.X, at.Y, 32), Defs.Radial((0, "#FFB040", 0.9), (0.4, "#FFA038", 0.36), (1, "#FF9830", 0)), solid: false)
                .Fill(G.Ellipse(at.X, at.Y, 13, 14), "#FFB030").Fill(G.Ellipse(at.X, at.Y + 1, 9, 10), "#FFE890");
    }

    /// <summary>Along a row, between two heights.</summary>
    static string TeaBand(P mid, int row, double from, double to, double low, double high)
    {
        double[] along = [.. Enumerable.Range(0, 9).Select(i => from + (to - from) * i / 8)];
        return G.Poly([.. along.Select(t => Terraced(row, t, low) + mid), .. along.Reverse().Select(t => Terraced(row, t, high) + mid)]);
    }

    /// <summary>Three steps in the snow, each with a wall of field stones before its earth.</summary>
    /// <param name="isGreen">Only what stays green by night.</param>
    void Tea(Pic p, P mid, bool isGreen = false)
    {
        const double high = 20;
        if (!isGreen)
        {
            P at = TeaGarden.At + mid;
            p.Fill(G.Ellipse(at.X, at.Y, 420, 270), Defs.Radial((0, "#FFFFFF", 0.8), (0.6, "#FFFFFF", 0.6), (1, "#FFFFFF", 0)), solid: false);
        }
        foreach (int row in Enumerable.Range(0, TeaRows.Length))
        {
            string Step(double more, double up, double down, double aside = 0) => TeaStep(mid + new P(aside, 0), row, 1.04, more, up, down);
            if (!isGreen)
            {
                p.Fill(Step(6, 10, -high - 18, 12), Pal.Mix(_land.Clear, "#5C8AE0", 0.6), 0.6).Fill(Step(0, 26, -high - 2), Art.Land.SoftInk);
                var wall = new Pic();
                Walled(wall, row, high, mid);
                p.Clipped(wall, 0, 0, Step(0, 26, -high)).Fill(Step(-3, 24, 0), TeaSoil.Base);
            }
            foreach (var (_, from, to) in TeaHedges.Where(hedge => hedge.Row == row))
                p.Fill(TeaBand(mid + new P(8, 0), row, from, to, 1, 12), TeaSoil.Deep, 0.6).Add(TeaHedge(mid, row, from, to).Outline(2.8, Art.Land.SoftInk), 0, 0);
            P lantern = TeaLanterns.ElementAt(row);
            p.Add(TeaLantern().Outline(2.8, Art.Land.SoftInk), lantern.X + mid.X, lantern.Y + mid.Y);
        }
        TeaLights(p, mid);
    }

    /// <summary>A step with round ends, so much longer, from above its edge to below it.</summary>
    static string TeaStep(P mid, int row, double end, double more, double up, double down)
    {
        double[] along = [.. Enumerable.Range(0, 13).Select(i => end * (i / 6.0 - 1))];
        P On(double t, double high) => Terraced(row, t, high) + mid;
        return G.Round(0.8, [.. along.Select(t => On(t, up)), On(end, 0.5 * (up + down)) + new P(more + 8, 0), .. along.Reverse().Select(t => On(t, down)),
            On(-end, 0.5 * (up + down)) - new P(more + 8, 0)]);
    }

    /// <summary>The front of a step: field stones, no two of one width.</summary>
    void Walled(Pic p, int row, double high, P mid)
    {
        const double end = 1.3;
        P On(double t, double up) => Terraced(row, t, up) + mid;
        string Band(double from, double to) => Enumerable.Range(0, 27).Select(static i => (i / 13.0 - 1) * end).ToArray() is var along
            ? G.Poly([.. along.Select(t => On(t, from)), .. along.Reverse().Select(t => On(t, to))]) : "";
        p.Fill(Band(-high, -high - 12), TeaSoil.Deep, 0.5).Fill(Band(3, -high), Art.Land.SoftInk).Fill(Band(0, -high), Sinter.Deep);
        for (double from = -end, to; from < end; from = to)
        {
            to = from + 0.16 + 0.12 * Chance((int)(from * 90) + 40 * row + 8800);
            string stone = G.Round(0.5, On(from + 0.012, -2), On(to - 0.012, -2), On(to - 0.014, 3 - high), On(from + 0.014, 3 - high));
            double tone = Chance((int)(from * 90) + 40 * row + 8900);
            p.Fill(stone, tone < 0.4 ? Sinter.Base : Sinter.Shade).Inside(stone, Band(0, -8), Sinter.Light, tone is > 0.3 and < 0.6 ? 0.95 : 0.3);
        }
    }

    /// <summary>Round bushes, each with room for those who pick.</summary>
    static Pic TeaHedge(P mid, int row, double from, double to)
    {
        var p = new Pic();
        int bushes = Math.Max(1, (int)Math.Round((to - from) * TeaGarden.Rx / 88));
        foreach (int i in Enumerable.Range(0, bushes))
            TeaBush(p, Terraced(row, from + (to - from) * (i + 0.5) / bushes, 7) + mid, 1.12 + 0.12 * Math.Sin(5 * i + 3 * row + 9 * from), (i + row) % 3 != 1);
        return p;
    }

    /// <summary>Its young leaves stand up all around, and the last snow lies on its top.</summary>
    static void TeaBush(Pic p, P foot, double size, bool isSnowy)
    {
        P On(double turn, double far) => foot + new P(-Math.Cos(turn) * 42 * far, -24 - (Math.Sin(turn) > 0 ? 42 : 26) * Math.Sin(turn) * far) * size;
        const int leaves = 11;
        string bush = G.Round(0.7, [.. Enumerable.Range(0, 2 * leaves).Select(i => On(Math.PI * (i / (double)leaves) - 0.2, i % 2 == 0 ? 1.08 : 0.9))]);
        p.Line(bush, TeaLeaves.Deep, 5).Fill(bush, TeaLeaves.Shade).Shifted(bush, -7, -13, TeaLeaves.Base);
        foreach (var (turn, far) in new[] { (0.35, 0.62), (0.95, 0.5), (1.9, 0.34), (0.1, 0.16), (2.5, 0.6) })
            p.Fill(G.Blob(On(turn, far) + new P(-10, 3), On(turn, far) + new P(-3, -8), On(turn, far) + new P(9, -5), On(turn, far) + new P(2, 5)),
                TeaLeaves.Light, turn > 1.5 ? 0.5 : 1);
        if (isSnowy)
            p.Fill(G.Blob(On(0.6, 0.94), On(1.1, 1.08), On(1.7, 1.1), On(2.3, 0.98), On(2.1, 0.62), On(1.7, 0.74), On(1.4, 0.5), On(1, 0.72)), "#FFFFFF");
    }

    /// <summary>Paper over a frame of cane, on a low post.</summary>
    static Pic TeaLantern() => new Pic().Rod(new(0, 2), new(0, -14), 7, Pal.DarkWood).Two(G.Rect(-12, -38, 24, 25, 7), Pal.Orange, 3)
        .Fill(G.Rect(-7, -33, 14, 15, 5), Pal.FireYellow).Fill(G.Ellipse(0, -39, 15, 5), "#FFFFFF");
}
