namespace Brindlemoor.Art;

/// <summary>
/// Open places between the houses, large enough for something that is seen from afar: a frozen lake, fields, a quarry, hot
/// basins. What is flat of it is drawn into the ground; the rest stands around it.
/// </summary>
public sealed partial class Ground
{
    /// <param name="Rx">Half its width.</param>
    readonly record struct Glade(P At, double Rx, double Ry)
    {
        /// <summary>From -1 to 1 across and down; its sides run as the lanes do.</summary>
        public P Point(double u, double v) => At + new P(u * Rx - v * Ry * 0.34 + 13 * Math.Sin(v * 2.3 + At.Y), v * Ry + 15 * Math.Sin(u * 2.1 + At.X));
        public bool Holds(P q, double room) => Math.Abs(q.X - At.X) < Rx + room && Math.Abs(q.Y - At.Y) < Ry + room * 0.7;
    }

    static readonly (double Rx, double Ry)[] Sizes = [(430, 190), (350, 165), (290, 140), (230, 112)];

    Glade[]? _glades;
    Glade[] Glades => _glades ??= [.. FindGlades()];

    /// <summary>The largest free places first, and those in everybody's view before those far out.</summary>
    IEnumerable<Glade> FindGlades()
    {
        if (_land.Glades == 0) yield break;
        List<Glade> found = [];
        foreach (var (rx, ry) in Sizes)
        {
            var places = from x in Enumerable.Range(-46, 93) from y in Enumerable.Range(-34, 69) let at = new P(x * 45, y * 45) where Math.Abs(at.X) < _w / 2 - Margin + 560 && Math.Abs(at.Y) < _h / 2 - Margin + 420 orderby Math.Pow(at.X / 1.6, 2) + at.Y * at.Y select new Glade(at, rx, ry);
            foreach (var glade in places)
            {
                if (found.Count >= _land.Glades) yield break;
                if (found.Any(f => Math.Abs(f.At.X - glade.At.X) < f.Rx + glade.Rx + 90 && Math.Abs(f.At.Y - glade.At.Y) < f.Ry + glade.Ry + 110) || !IsOpen(glade)) continue;
                found.Add(glade);
                yield return glade;
            }
        }
    }

    bool IsOpen(Glade glade)
    {
        foreach (double v in new[] { 1, -1, 0, -0.5, 0.5 })
            for (double u = -1; u <= 1; u += 0.25)
            {
                P q = glade.Point(u * 1.05, v * 1.1);
                if (OnPlaza(q) || BehindLandmark(q) || InGarden(q) || !Clear(q, 74) || _map > 0 && BesideHouse(q) || _houses.Any(h => Math.Abs(q.X - h.X) < 215 && q.Y - h.Y is > -215 and < 150)) return false;
            }
        return true;
    }

    /// <summary>Elsewhere the rock still stands.</summary>
    static bool IsQuarry(int glade) => glade % 4 == 0;

    void Paint(Pic p, P mid)
    {
        foreach (var (i, glade) in Glades.Index())
        {
            var g = glade with { At = glade.At + mid };
            switch (_map)
            {
                case 0: Lake(p, g); break;
                case 1: Fields(p, g, i); break;
                case 2 when IsQuarry(i): Quarry(p, g); break;
                case 3: p.Fill(Shape(g, 1.05), _land.Grass, 0.55).Fill(Shape(g, 0.86), _land.Grass); break;
            }
        }
    }

    /// <summary>What stands in such places and around them.</summary>
    IEnumerable<(string Kind, P At)> Furniture(Glade g, int n)
    {
        bool large = g.Rx > 280;
        switch (_map)
        {
            case 0:
                yield return ("Anglers", g.Point(-0.34, -0.06));
                break;
            case 1:
                for (double u = -1 + 80 / g.Rx; u < 1; u += 160 / g.Rx) { yield return ("Hedge", g.Point(u, -1.06)); yield return ("Drywall", g.Point(u, 1.12)); }
                foreach (int side in new[] { -1, 1 })
                    for (double v = -1 + 96 / g.Ry; v < 1.1; v += 104 / g.Ry) yield return ("Sidehedge", g.Point(side * (1 + 20 / g.Rx), Math.Min(v, 1.04)));
                if (n % 3 == 1) yield return ("Scarecrow", g.Point(-0.5, 0.1));
                else foreach (var (u, v) in new[] { (-0.8, -0.35), (-0.42, -0.35), (-0.62, 0.45) }) yield return ("Rick1", g.Point(u, v));
                break;
            case 2:
                if (IsQuarry(n)) yield return ("Stonecutters", g.Point(0.05, 0.5));
                else foreach (var (kind, u, v) in new[] { (n % 2 == 0 ? "Massif0" : "Massif1", -0.2, 0.3), ("Rock2", 0.62, 0.1), ("Spruce", 0.86, 0.4), ("Rock0", 0.5, 0.75) }) yield return (kind, g.Point(u, v));
                break;
            case 3:
                yield return (large ? "Basins" : n % 2 == 0 ? "Basins1" : "Bath", g.At);
                foreach (var (u, v) in new[] { (-0.98, -0.5), (0.96, -0.7), (-0.9, 0.8), (1.0, 0.7) }) yield return (u * v > 0 ? "Reedbed" : "Willow1", g.Point(u, v));
                break;
        }
    }

    static string Shape(Glade g, double k) => G.Blob([.. Enumerable.Range(0, 18).Select(i => { double a = Math.Tau * i / 18, r = k * (1 + 0.05 * Math.Sin(3 * a + g.At.X) + 0.04 * Math.Sin(5 * a + g.At.Y)); return g.At + new P(Math.Cos(a) * g.Rx * r, Math.Sin(a) * g.Ry * r); })]);

    /// <summary>Swept by the wind and by everybody's skates.</summary>
    void Lake(Pic p, Glade g)
    {
        string ice = Shape(g, 0.94);
        p.Fill(Shape(g, 1.1), Sunlit).Fill(Shape(g, 0.98), Shaded).Fill(ice, Pal.Ice.Base).Shifted(ice, 0, 16, "#B5E6F8");
        foreach (var (u, w) in new[] { (-0.7, 0.16), (-0.42, 0.06), (0.2, 0.2), (0.56, 0.08) })
            p.Inside(ice, G.Poly(g.Point(u, -1.2), g.Point(u + w, -1.2), g.Point(u + w - 0.3, 1.2), g.Point(u - 0.3, 1.2)), "#E6FAFF", 0.75);
        foreach (double k in new[] { 0.66, 0.58 }) p.Line(G.Ellipse(g.At.X + g.Rx * 0.3, g.At.Y + g.Ry * 0.12, g.Rx * 0.5 * k, g.Ry * 0.62 * k), "#FFFFFF", 5, 0.85);
    }

    /// <summary>Strips side by side: stubble, winter wheat, ploughed earth. Snow lies on them as the wind left it.</summary>
    void Fields(Pic p, Glade g, int n)
    {
        double[] edges = g.Rx > 280 ? [-1, -0.24, 0.4, 1] : [-1, 0.1, 1];
        for (int i = 0; i + 1 < edges.Length; i++)
        {
            var (earth, row) = ((i + (i > 0 ? n : 0)) % 3) switch { 0 => ("#F3CB6B", "#D8A245"), 1 => ("#B3CF86", "#8DB26A"), _ => ("#BC9479", "#9C7259") };
            var (left, right, seed) = (edges[i] + 13 / g.Rx, edges[i + 1] - 13 / g.Rx, n * 31 + i * 7);
            // no spade ever dug a straight edge
            string Strip(double wide, double down) => G.Blob([.. from q in Enumerable.Range(0, 22)
                let t = q % 11 / 10.0 let ragged = 9 * (Chance(seed + q) - 0.5)
                select q < 11 ? g.Point(left - wide / g.Rx + (right - left + 2 * wide / g.Rx) * t, -1 - wide / g.Ry) + new P(ragged, ragged + down) : g.Point(right + wide / g.Rx - (right - left + 2 * wide / g.Rx) * t, 1 + wide / g.Ry) + new P(ragged, ragged + down)]);
            string strip = Strip(0, 0);
            p.Fill(Strip(9, 0), "#FFFFFF").Fill(strip, Pal.Mix(earth, Shaded, 0.45)).Shifted(strip, 0, 9, earth);
            for (double v = -1 + 30 / g.Ry; v < 0.95; v += 25 / g.Ry)
                p.Line(G.Curve([.. Enumerable.Range(0, 5).Select(q => g.Point(left + (right - left) * (0.04 + 0.23 * q), v))]), row, 7, 0.8);
            for (int k = 0; k < 5; k++)
            {
                P at = g.Point(left + (right - left) * Chance(seed + k * 3), -0.95 + 1.9 * Chance(seed + k * 3 + 1));
                double size = 30 + 46 * Chance(seed + k * 3 + 2);
                p.Inside(Strip(10, 0), G.Blob(at + new P(-size, 2), at + new P(-size * 0.4, -size * 0.2), at + new P(size * 0.5, -size * 0.16), at + new P(size, 0), at + new P(size * 0.3, size * 0.17), at + new P(-size * 0.5, size * 0.19)), "#FFFFFF");
            }
        }
    }

    /// <summary>Broken, not dug: corners and straight edges.</summary>
    string Broken(P at, double rx, double ry, int seed) => G.Poly([.. Enumerable.Range(0, 13).Select(i => { double a = Math.Tau * (i + 0.6 * Chance(seed + i)) / 13, r = 0.88 + 0.24 * Chance(seed * 3 + i); return at + new P(Math.Cos(a) * rx * r, Math.Sin(a) * ry * r); })]);

    /// <summary>Cut down into the rock, step by step.</summary>
    void Quarry(Pic p, Glade g)
    {
        p.Fill(Rough(g.At, g.Rx * 1.06, g.Ry * 1.1, 2, 0.06), Sunlit, 0.7);
        for (int i = 0; i < 3; i++)
        {
            double deep = 52 - 7 * i, rx = g.Rx * (1 - 0.22 * i), ry = g.Ry * (1 - 0.25 * i);
            P at = g.At + new P((i % 2 == 0 ? 14 : -18) * i, i * 25);
            string hole = Broken(at, rx, ry, 7 + i * 4 + (int)Math.Abs(g.At.X)), floor = Pal.Mix("#D3CEEC", "#A9A3D0", i * 0.5);
            p.Fill(hole, "#4F4A80").Shifted(hole, 0, deep * 0.34, "#6A649C");
            // faces of the wall that catch the light
            for (double u = -0.95; u < 0.9; u += 0.2 + 0.2 * Chance(i * 30 + (int)(u * 10 + 10)))
                p.Inside(hole, G.Poly(at + new P(u * rx, -ry * 1.3), at + new P(u * rx + 70, -ry * 1.3), at + new P(u * rx + 54 - 24 * Chance(i + (int)(u * 20 + 20)), ry), at + new P(u * rx + 12, ry)), (int)(u * 10 + 10) % 2 == 0 ? "#8A84BC" : "#7872AA", 0.9);
            p.Shifted(hole, 0, deep, floor).Shifted(hole, 0, deep + 10, Pal.Mix(floor, "#FFFFFF", 0.3));
            // rubble below it
            for (int k = 0; k < 12; k++)
            {
                double a = Math.Tau * Chance(k + i * 50 + 600), size = 7 + 13 * Chance(k + i * 50 + 620);
                P q = at + new P(Math.Cos(a) * rx * 0.8, deep * 0.9 + Math.Sin(a) * (ry - deep * 0.5) * 0.72);
                string stone = Broken(q, size, size * 0.6, k + i * 9);
                p.Inside(hole, stone, "#615B94").Shifted(stone, -2, -4, "#A9A4D2");
            }
        }
    }
}
