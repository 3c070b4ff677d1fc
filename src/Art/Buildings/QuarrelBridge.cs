namespace Brindlemoor.Art;

/// <summary>The one bridge of Quarrel. Each side has built its half towards the other, and they met in the middle.</summary>
public sealed partial class Ground
{
    static readonly Tone WarmStone = new("#FFD9CC", "#E88E7C", "#B95A5A", "#6E2C42"), ColdStone = new("#E4F1FF", "#8DBBF6", "#5A86D6", "#2D4A94"), Paving = new("#FFF6EA",
        "#EADCD6", "#BBA9B8", "#6E6088");

    /// <summary>It stands as the houses do, leads away from whoever looks, and is so wide that two pass each other.</summary>
    static Pic Quarrelbridge()
    {
        const double half = 41, reach = 104, high = 34, wall = 12, rail = 17;
        const int steps = 16;
        double Deck(double t) => high * (1 - t * t);
        P On(double x, double t, double up = 0) => Iso.At(x, reach * t, Deck(t) + up);
        P[] Along(double x, double up, double from = -1, double to = 1) => [.. Enumerable.Range(0, steps + 1).Select(i => On(x, from + (to - from) * i / steps, up))];
        var p = new Pic();
        // the side that we see, with the arch through which the water goes
        P Pier(double t, double up) => Iso.At(half + wall, reach * t, up);
        P[] arch = [.. Enumerable.Range(0, 13).Select(i => Math.PI * i / 12).Select(turn => Pier(-0.46 * Math.Cos(turn), (high - 9) * Math.Sin(turn)))];
        string side = G.Poly([.. Along(half + wall, 0), Pier(1, -6), .. arch.Reverse(), Pier(-1, -6)]);
        p.Fill(side, WarmStone.Shade).Inside(side, G.Poly([.. Along(half + wall, 8, 0), Pier(1, -20), Pier(0, -20)]), ColdStone.Shade);
        foreach (double t in new[] { -0.8, -0.62, 0.62, 0.8 }) p.Line(G.Line(Pier(t, 2), On(half + wall, t, -3)), t < 0 ? WarmStone.Deep : ColdStone.Deep, 3, 0.5);
        p.Line(G.Line(arch), WarmStone.Deep, 4, 0.5);
        Wall(-half, true);
        for (int i = 0; i < 9; i++)
            if (i * 2 / 9.0 - 1 is var from && from + 2 / 9.0 is var to)
                p.Fill(G.Poly(On(-half, from), On(half, from), On(half, to), On(-half, to)),
                    Pal.Mix(Paving.Base, i % 2 == 0 ? Paving.Light : Paving.Shade, i % 2 == 0 ? 0.7 : 0.16)).Line(G.Line(On(-half, to), On(half, to)), Paving.Shade, 2.6);
        // feet have trodden a way through the snow on it
        foreach (int aside in new[] { -1, 1 }) p.Fill(G.Blob([.. Along(aside * (half - 2), 0, -0.9, 0.9), .. Along(aside * (half - 13), 0, -0.8, 0.86).Reverse()]), "#FFFFFF");
        Wall(half, false);
        var whole = new Pic();
        foreach (double far in new[] { 0.5, 0.8, 1.1 })
            whole.Fill(G.Blob(Pier(-0.8, -8), Pier(0.8, -8), Pier(0.7, -8) + new P(22, 14) * far, Pier(-0.7, -8) + new P(22, 14) * far), "#2C5C8C", 0.09, solid: false);
        return whole.Add(p.Outline(4), 0, 0);

        // one stone after the other, with snow on all of them
        void Wall(double x, bool isBehind)
        {
            double outer = x + (isBehind ? -wall : wall), near = Math.Max(x, outer);
            foreach (var (from, to, stone) in new[] { (0.0, 1.0, ColdStone), (-1, 0, WarmStone) })
                p.Fill(G.Poly([.. Along(near, isBehind ? 0 : -6, from, to), .. Along(near, rail, from, to).Reverse()]), stone.Base)
                    .Fill(G.Poly([.. Along(x, rail, from, to), .. Along(outer, rail, from, to).Reverse()]), stone.Light);
            for (double t = -0.75; t < 0.9; t += 0.25) p.Line(G.Line(On(near, t, 2), On(near, t, rail - 2)), t < 0 ? WarmStone.Shade : ColdStone.Shade, 3);
            P[] cap = Along((x + outer) / 2, rail + 3, -0.96, 0.96);
            p.Line(G.Curve([.. cap.Select(static q => q + new P(1, 3))]), Pal.Snow.Shade, 13).Line(G.Curve(cap), "#FFFFFF", 11);
            // a post at either end, as high as a child
            foreach (var (t, stone) in new[] { (1.0, ColdStone), (-1, WarmStone) })
            {
                p.Box(stone, Math.Min(x, outer) - 3, reach * t - 9, -2, wall + 6, 18, rail + 15);
                P top = Iso.At((x + outer) / 2, reach * t, rail + 15);
                p.Fill(G.Ellipse(top.X, top.Y + 1, 15, 9), Pal.Snow.Shade).Fill(G.Ellipse(top.X, top.Y - 2, 14, 8), "#FFFFFF");
            }
        }
    }
}
