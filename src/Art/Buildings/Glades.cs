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

    static readonly (double Rx, double Ry)[] Sizes = [(430, 190), (350, 165), (290, 140), (230, 112), (178, 88), (134, 66)];

    Glade[]? _glades;
    Glade[] Glades => _glades ??= [.. FindGlades()];

    /// <summary>Free places: those in everybody's view before those far out.</summary>
    IEnumerable<Glade> FindGlades()
    {
        if (_land.Glades == 0) yield break;
        List<Glade> found = [];
        foreach (var (rx, ry) in Sizes)
        {
            // some of each size: what is smaller finds room closer to the fire
            int most = (rx, ry) == Sizes[^1] ? _land.Glades : found.Count + Math.Max(1, _land.Glades / Sizes.Length);
            var places = from x in Enumerable.Range(-46, 93) from y in Enumerable.Range(-34, 69) let at = new P(x * 45, y * 45) where Math.Abs(at.X) < _w / 2 - Margin + 560 && Math.Abs(at.Y) < _h / 2 - Margin + 420 orderby Math.Pow(at.X / 1.6, 2) + at.Y * at.Y select new Glade(at, rx, ry);
            foreach (var glade in places)
            {
                if (found.Count >= _land.Glades) yield break;
                if (found.Count >= most) break;
                // springs rise on both sides of the village
                if (_land.Moat && glade.At.X > 0 != (found.Count % 2 == 0)) continue;
                if (found.Any(f => Math.Abs(f.At.X - glade.At.X) < f.Rx + glade.Rx + 70 && Math.Abs(f.At.Y - glade.At.Y) < f.Ry + glade.Ry + 110) || !IsOpen(glade)) continue;
                found.Add(glade);
                yield return glade;
            }
        }
    }

    /// <summary>Whether something as high as that would stand in a field or in the pool, or hide it.</summary>
    bool BeforeField(P q, double high)
    {
        bool Hidden(Glade field) => Math.Abs(q.X - field.At.X) < field.Rx + 40 && q.Y > field.At.Y - field.Ry - 30 && q.Y - high < field.At.Y + field.Ry + 20;
        return OnField(q, 26) || high > 60 && OnField(q - new P(0, high * 0.55), 0) || _land.Moat && Hidden(Pool);
    }

    bool IsOpen(Glade glade)
    {
        foreach (double v in new[] { 1, -1, 0, -0.5, 0.5 })
            for (double u = -1; u <= 1; u += 0.25)
            {
                P q = glade.Point(u * 1.05, v * 1.1);
                if (OnPlaza(q) || BehindLandmark(q) || InGarden(q) || !Clear(q, glade.Rx < 200 ? 56 : 74) || _map > 0 && BesideHouse(q) || _houses.Any(h => Math.Abs(q.X - h.X) < 215 && q.Y - h.Y < 150 && q.Y - h.Y > (glade.Rx < 200 ? -120 : -215))) return false;
            }
        return true;
    }

    /// <summary>Elsewhere the rock still stands.</summary>
    static bool IsQuarry(int glade) => glade % 4 == 0;

    /// <summary>Whether something as high as a cliff may stand there without hiding a way or a house.</summary>
    bool Towers(P q) => !new[] { -190, -90, 0, 90, 190 }.Any(x => Enumerable.Range(0, 8).Any(y => !Clear(q + new P(x, -50 * y), 50) || _houses.Any(h => Math.Abs(q.X + x - h.X) < 120 && Math.Abs(q.Y - 50 * y - h.Y + 30) < 90)));

    P[][]? _cliffs;
    /// <summary>Long cliffs run across the quarry's hillside, between one row of houses and the next. Ways climb through their gaps.</summary>
    P[][] Cliffs => _cliffs ??= _map == 2 ? [.. FindCliffs()] : [];

    IEnumerable<P[]> FindCliffs()
    {
        const int across = 48, down = 20, columns = 88, rows = 120;
        static P Place(int column, int row) => new((column - columns / 2) * across, (row - rows / 2) * down);
        List<P[]> cliffs = [];
        for (int n = 0; n < 4; n++)
        {
            var cost = new double[columns, rows];
            var back = new int[columns, rows];
            for (int c = 0; c < columns; c++)
                for (int r = 0; r < rows; r++)
                {
                    P q = Place(c, r);
                    double here = (BesideHouse(q) ? 9 : 0) + (OnPlaza(q) || InGarden(q) || BehindLandmark(q) || Glades.Any(g => g.Holds(q, 50)) ? 9 : 0) + (Clear(q, 64) ? 0 : 2) + (_houses.Any(h => Math.Abs(q.X - h.X) < 120 && q.Y - h.Y is > -260 and < 0) ? 0.6 : 0);
                    if (cliffs.Any(one => Math.Abs(one[c].Y - q.Y) < 380)) here += 30;
                    (back[c, r], double before) = c == 0 ? (r, 0) : Enumerable.Range(Math.Max(0, r - 1), Math.Min(rows - 1, r + 1) - Math.Max(0, r - 1) + 1).Select(from => (from, cost[c - 1, from] + (from == r ? 0 : 0.7))).MinBy(from => from.Item2);
                    cost[c, r] = before + here;
                }
            int at = Enumerable.Range(0, rows).MinBy(r => cost[columns - 1, r]);
            var cliff = new P[columns];
            for (int c = columns - 1; c >= 0; at = back[c, at], c--) cliff[c] = Place(c, at);
            cliffs.Add(cliff);
            List<P> run = [];
            foreach (P q in cliff.Append(new(1e6, 1e6)))
            {
                if (q.X < 1e5 && Clear(q + new P(0, 20), 54) && !OnPlaza(q) && !BehindLandmark(q) && !InGarden(q) && !BesideHouse(q) && !Glades.Any(g => g.Holds(q, 30))) { run.Add(q + new P(0, 14 * Wave(q.X / 190, n))); continue; }
                // shorter than a house and its yard it would be a scratch in the snow
                if (run.Count > 11) yield return [.. run];
                run = [];
            }
        }
    }

    /// <summary>The land above it lies in the light, the land below in the shade; at both ends it sinks into the snow.</summary>
    void Ledge(Pic p, P[] run, int seed)
    {
        double Ends(int k) => Ease(Math.Min(k, run.Length - 1 - k) / 4.0);
        double High(int k) => 78 * Ends(k) * (0.88 + 0.24 * Chance(seed * 9 + k));
        string Band(Func<int, P> top, Func<int, P> foot) => G.Poly([.. run.Select((q, k) => q + top(k)), .. Enumerable.Range(0, run.Length).Reverse().Select(k => run[k] + foot(k))]);
        string Slope(double far) => G.Blob([.. run.Where((_, k) => k % 3 == 0).Append(run[^1]), .. Enumerable.Range(0, run.Length).Reverse().Where(k => k % 3 == 0).Select(k => run[k] + new P(0, far * Swell(2.0 * k / (run.Length - 1) - 1)))]);
        for (int k = 5; k > 0; k--) p.Fill(Slope(90 + 50 * k), Shaded, 0.17);
        for (int k = 3; k > 0; k--) p.Fill(Slope(-36 * k), Sunlit, 0.3);
        var rock = Art.Land.Cliff;
        p.Fill(Band(_ => default, k => new(26 * Ends(k), High(k) * 1.4)), Iso.ShadowTone, 0.25);
        p.Fill(Band(k => new(0, -3 * Ends(k)), k => new(0, High(k) + 4 * Ends(k))), Art.Land.SoftInk);
        string face = Band(_ => default, k => new(0, High(k)));
        p.Fill(face, rock.Base);
        for (int k = 0; k + 1 < run.Length; k++)
        {
            if (Chance(seed * 5 + k) < 0.35) continue;
            P a = run[k], b = run[k + 1];
            p.Inside(face, G.Poly(a, b, b + new P(-9, 98), a + new P(6, 98)), k % 3 == 0 ? rock.Light : rock.Shade, 0.9);
        }
        p.Fill(Band(k => new(0, -14 * Ends(k)), k => new(0, (k % 3 == 1 ? 14 : 5) * Ends(k))), "#FFFFFF");
    }

    /// <summary>Hewn steps wherever a way climbs past the end of a cliff.</summary>
    void Stairs(Pic p, P mid)
    {
        List<P> built = [];
        foreach (var (way, half, _) in Trails)
        {
            P[] q = [.. Along(way, 14)];
            for (int i = 1; i < q.Length - 1; i++)
            {
                P d = (q[i + 1] - q[i - 1]) * (1 / Math.Max((q[i + 1] - q[i - 1]).Length, 0.01));
                if (Math.Abs(d.Y) < 0.75 || built.Any(b => (b - q[i]).Length < 200) || !Cliffs.Any(cliff => new[] { cliff[0], cliff[^1] }.Any(end => Math.Abs(end.X - q[i].X) < 120 && Math.Abs(end.Y + 20 - q[i].Y) < 16))) continue;
                built.Add(q[i]);
                if (d.Y < 0) d *= -1;
                string top = Pal.Mix(_land.Path, "#FFFFFF", 0.3);
                for (int step = -2; step <= 2; step++)
                {
                    // no two slabs alike
                    double left = half + 10 + 12 * Chance(i + step * 7 + 40), right = half + 10 + 12 * Chance(i + step * 7 + 43);
                    P at = q[i] + mid + d * (step * 23);
                    string Slab(double down) => G.Round(0.5, at + new P(-left, -9), at + new P(right, -11), at + new P(right + 4, down), at + new P(-left - 3, down + 2));
                    p.Line(Slab(12), Art.Land.SoftInk, 4).Fill(Slab(12), Art.Land.Cliff.Base).Fill(Slab(3), top);
                    if (step % 2 == 0) p.Fill(G.Ellipse(at.X - left + 8, at.Y - 6, 15, 6), "#FFFFFF");
                }
                foreach (var (x, y, size) in new[] { (-1.0, -34.0, 15.0), (1, -12, 12), (-1, 22, 11), (1, 44, 16) }) Stone(p, q[i] + mid + d * y + new P(x * (half + 30), 0), size);
            }
        }
    }

    void Paint(Pic p, P mid)
    {
        foreach (var (i, cliff) in Cliffs.Index()) Ledge(p, [.. cliff.Select(q => q + mid)], i * 40);
        if (_land.Moat) Warm(p, Pool with { At = Pool.At + mid });
        foreach (var (i, patch) in Quilt.Index()) Field(p, patch, mid, i);
        foreach (var (i, glade) in Glades.Index())
        {
            var g = glade with { At = glade.At + mid };
            switch (_map)
            {
                case 0: Lake(p, g); break;
                case 2 when IsQuarry(i): Quarry(p, g); break;
                case 3: Warm(p, g); break;
            }
        }
    }

    Glade? _pool;
    /// <summary>One spring comes up in the first view, where there is most room for those who bathe in it.</summary>
    Glade Pool => _pool ??= new((from x in Enumerable.Range(0, 25) from y in Enumerable.Range(0, 21) select new P(x * 25 - 1400, y * 20 + 80)).Where(q => Clear(q, 90) && Clear(q - new P(150, 0), 60) && Clear(q + new P(150, 0), 60) && !OnStream(q, 200))
        .MaxBy(q => _houses.Min(h => new P((q - h).X, ((q - h).Y + (q.Y < h.Y ? 50 : 0)) * 1.5).Length)), 230, 86);

    /// <summary>What stands in such places and around them.</summary>
    IEnumerable<(string Kind, P At)> Furniture(Glade g, int n)
    {
        bool large = g.Rx > 280;
        switch (_map)
        {
            case 0:
                yield return ("Anglers", g.Point(-0.34, -0.06));
                break;
            case 2:
                if (IsQuarry(n)) yield return ("Quarriers", g.Point(0.12, 0.42));
                else foreach (var (kind, u, v) in new[] { (!Towers(g.Point(-0.2, 0.3)) ? "Scarp0" : n % 2 == 0 ? "Massif0" : "Massif1", -0.2, 0.3), ("Rock2", 0.62, 0.1), ("Spruce", 0.86, 0.4), ("Rock0", 0.5, 0.75) }) yield return (kind, g.Point(u, v));
                break;
            case 3:
                yield return (large ? "Basins" : n % 2 == 0 ? "Basins1" : "Bath", g.At);
                foreach (var (u, v) in new[] { (-0.98, -0.5), (0.96, -0.7), (-0.9, 0.8), (1.0, 0.7) }) yield return (u * v > 0 ? "Reedbed" : "Willow1", g.Point(u, v));
                break;
        }
    }

    /// <summary>Swept by the wind and by everybody's skates.</summary>
    void Lake(Pic p, Glade g)
    {
        string Shore(double k, double ragged) => Rough(g.At, g.Rx * k, g.Ry * k, 3, ragged);
        string ice = Shore(0.94, 0.06);
        p.Fill(Shore(1.16, 0.1), Sunlit, 0.45).Fill(Shore(1.05, 0.08), "#FFFFFF", 0.85).Fill(Shore(0.975, 0.06), Shaded).Fill(ice, "#8FD6F0").Shifted(ice, 0, 15, "#B5E6F8");
        foreach (var (u, w) in new[] { (-0.7, 0.16), (-0.42, 0.06), (0.2, 0.2), (0.56, 0.08) })
            p.Inside(ice, G.Poly(g.Point(u, -1.2), g.Point(u + w, -1.2), g.Point(u + w - 0.3, 1.2), g.Point(u - 0.3, 1.2)), "#E6FAFF", 0.6);
        foreach (double k in new[] { 0.66, 0.58, 0.5 }) p.Line(Rough(g.At + new P(g.Rx * 0.3 + 8 * k, g.Ry * 0.12), g.Rx * 0.5 * k, g.Ry * 0.62 * k, k * 30, 0.05), "#FFFFFF", 4, 0.8);
        foreach (var (u, v) in new[] { (-0.62, -0.4), (0.1, 0.62), (0.72, -0.3) }) p.Line(G.Line(g.Point(u, v), g.Point(u + 0.1, v + 0.1), g.Point(u + 0.13, v + 0.26), g.Point(u + 0.24, v + 0.34)), "#FFFFFF", 3.4, 0.9).Line(G.Line(g.Point(u + 0.1, v + 0.1), g.Point(u + 0.2, v + 0.06)), "#FFFFFF", 3, 0.9);
        Drifts(p, g, 0.9, 11);
    }

    /// <summary>Snow that the wind has pushed over the edge.</summary>
    void Drifts(Pic p, Glade g, double far, int count)
    {
        for (int i = 0; i < count; i++)
        {
            double a = Math.Tau * (i + 0.8 * Chance(i + 800)) / count, size = 26 + 50 * Chance(i + 820);
            P at = g.At + new P(Math.Cos(a) * g.Rx * far, Math.Sin(a) * g.Ry * far);
            p.Fill(Rough(at + new P(3, 5), size, size * 0.34, i, 0.12), Shaded, 0.6).Fill(Rough(at, size, size * 0.34, i, 0.12), "#FFFFFF");
        }
    }

    /// <summary>Warm ground around hot water: green close by, then earth, then wet snow.</summary>
    void Warm(Pic p, Glade g)
    {
        string earth = Pal.Mix(_land.Mud, _land.Grass, 0.3);
        foreach (var (k, colour, strength) in new[] { (1.12, Pal.Mix(_land.Clear, "#6F8FC4", 0.3), 0.4), (1.0, earth, 0.8), (0.9, Pal.Mix(_land.Grass, earth, 0.3), 1), (0.78, _land.Grass, 1) }) p.Fill(Rough(g.At, g.Rx * k, g.Ry * k, k * 9, 0.09), colour, strength);
        Drifts(p, g, 0.94, 13);
    }

    /// <summary>One hedge all round, with snow on its back and an opening at the gate.</summary>
    internal static void Hedgerow(Pic p, P[] loop, P gate)
    {
        int open = Array.IndexOf(loop, loop.MinBy(q => (q - gate).Length));
        P[] way = [.. Enumerable.Range(2, loop.Length - 3).Select(i => loop[(open + i) % loop.Length])];
        string Run(IEnumerable<P> q, double down) => G.Curve([.. q.Select(a => a + new P(0, down))]);
        p.Line(Run(way.Select(q => q + new P(12, 0)), 22), Iso.ShadowTone, 40, 0.25);
        p.Line(Run(way, 14), Art.Land.SoftInk, 41).Line(Run(way, 0), Art.Land.SoftInk, 41).Line(Run(way, 14), Art.Land.Hedgerow.Shade, 34).Line(Run(way, 3), Art.Land.Hedgerow.Base, 34);
        for (int i = 0, n = 0; i + 2 < way.Length; n++)
        {
            // here a thick cap, there a thin one, and now and then the wind has taken it
            int length = 3 + n * 5 % 7;
            P[] cap = [.. way.Skip(i).Take(length)];
            if (cap.Length > 1) p.Line(Run(cap, -5), "#FFFFFF", 20 + n * 7 % 9);
            if (cap.Length > 3) p.Line(Run(cap.Skip(1).SkipLast(1), 2 - n % 2 * 8), "#FFFFFF", 24 + n * 3 % 7);
            i += length - (n % 4 == 2 ? 0 : 1);
        }
        foreach (P post in new[] { way[0], way[^1] }) p.Line(G.Line(post + new P(0, 16), post - new P(0, 34)), Pal.Ink, 17).Line(G.Line(post + new P(0, 16), post - new P(0, 34)), Pal.Wood.Base, 10).Line(G.Line(post - new P(2, 35), post - new P(-2, 35)), "#FFFFFF", 11);
    }

    /// <summary>Broken, not dug: corners and straight edges.</summary>
    string Broken(P at, double rx, double ry, int seed) => G.Poly([.. Enumerable.Range(0, 13).Select(i => { double a = Math.Tau * (i + 0.6 * Chance(seed + i)) / 13, r = 0.88 + 0.24 * Chance(seed * 3 + i); return at + new P(Math.Cos(a) * rx * r, Math.Sin(a) * ry * r); })]);

    /// <summary>Cut down into the rock, step by step.</summary>
    void Quarry(Pic p, Glade g)
    {
        p.Fill(Rough(g.At, g.Rx * 1.06, g.Ry * 1.1, 2, 0.06), Sunlit, 0.7);
        for (int i = 0; i < 3; i++)
        {
            double deep = 66 - 8 * i, rx = g.Rx * (1 - 0.22 * i), ry = g.Ry * (1 - 0.25 * i);
            P at = g.At + new P((i % 2 == 0 ? 14 : -18) * i, i * 25);
            string hole = Broken(at, rx, ry, 7 + i * 4 + (int)Math.Abs(g.At.X)), floor = Pal.Mix("#DDD3DC", "#C3B6C6", i * 0.5);
            p.Line(hole, "#3A3566", 8).Fill(hole, "#3A3566").Shifted(hole, 0, deep * 0.3, "#554F86");
            // faces of the wall that catch the light
            for (double u = -0.95; u < 0.9; u += 0.2 + 0.2 * Chance(i * 30 + (int)(u * 10 + 10)))
                p.Inside(hole, G.Poly(at + new P(u * rx, -ry * 1.3), at + new P(u * rx + 70, -ry * 1.3), at + new P(u * rx + 54 - 24 * Chance(i + (int)(u * 20 + 20)), ry), at + new P(u * rx + 12, ry)), (int)(u * 10 + 10) % 2 == 0 ? "#8D86B4" : "#6C659A", 0.95);
            p.Shifted(hole, 0, deep, floor).Shifted(hole, 0, deep + 10, Pal.Mix(floor, "#FFFFFF", 0.3));
            // rubble below it
            for (int k = 0; k < 12; k++)
            {
                double a = Math.Tau * Chance(k + i * 50 + 600), size = 7 + 13 * Chance(k + i * 50 + 620);
                P q = at + new P(Math.Cos(a) * rx * 0.8, deep * 0.9 + Math.Sin(a) * (ry - deep * 0.5) * 0.72);
                string stone = Broken(q, size, size * 0.6, k + i * 9);
                p.Inside(hole, stone, "#5A5488").Shifted(stone, -2, -4, "#B9AFC6");
            }
        }
    }
}
