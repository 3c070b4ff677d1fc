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
        if (_map == 0)
        {
            yield return Lake;
            yield break;
        }
        if (_map == 2)
        {
            yield return Quarried;
            yield break;
        }
        List<Glade> found = [];
        foreach (var (rx, ry) in Sizes)
        {
            // some of each size: what is smaller finds room closer to the fire
            int most = (rx, ry) == Sizes[^1] ? _land.Glades : found.Count + Math.Max(1, _land.Glades / Sizes.Length);
            var places = from x in Enumerable.Range(-46, 93) from y in Enumerable.Range(-34, 69) let at = new P(x * 45,
                y * 45) where Math.Abs(at.X) < _w / 2 - Margin + 560
                    && Math.Abs(at.Y) < _h / 2 - Margin + 420 orderby Math.Pow(at.X / 1.6, 2) + at.Y * at.Y select new Glade(at, rx, ry);
            foreach (var glade in places)
            {
                if (found.Count >= _land.Glades) yield break;
                if (found.Count >= most) break;
                if (found.Any(f => Math.Abs(f.At.X - glade.At.X) < f.Rx + glade.Rx + 70 && Math.Abs(f.At.Y - glade.At.Y) < f.Ry + glade.Ry + 110) || !IsOpen(glade)) continue;
                found.Add(glade);
                yield return glade;
            }
        }
    }

    /// <summary>Whether something as high as that would stand in a field, in the pool or on the lake, or hide it.</summary>
    bool BeforeField(P q, double high)
    {
        bool Hidden(Glade field) => Math.Abs(q.X - field.At.X) < field.Rx + 40 && q.Y > field.At.Y - field.Ry - 30 && q.Y - high < field.At.Y + field.Ry + 20;
        return OnField(q, 26) || high > 60 && new[] { 0.3, 0.6, 0.9 }.Any(up => OnField(q - new P(0, high * up), 0)) || _land.Moat && Hidden(Lagoon) || _map == 0 && Glades.Any(Hidden);
    }

    bool IsOpen(Glade glade)
    {
        foreach (double v in new[] { 1, -1, 0, -0.5, 0.5 })
            for (double u = -1; u <= 1; u += 0.25)
            {
                P q = glade.Point(u * 1.05, v * 1.1);
                if (OnPlaza(q) || BehindLandmark(q) || OnCliff(q, 40) || InGarden(q) || !Clear(q, glade.Rx < 200 ? 56 : 74) || _map > 0 && BesideHouse(q)
                    || _houses.Any(h => Math.Abs(q.X - h.X) < 215 && q.Y - h.Y < 150 && q.Y - h.Y > (glade.Rx < 200 ? -120 : -215))) return false;
            }
        return true;
    }

    void Paint(Pic p, P mid, bool isBare)
    {
        if (!isBare) Levels(p, mid);
        foreach (var cliff in Cliffs) Ledge(p, cliff, mid, isBare);
        if (!isBare) foreach (var (i, hill) in Hills.Index()) Step(p, hill, mid, i * 5 + 1);
        Frozen(p, mid);
        foreach (var glade in Glades)
        {
            var g = glade with { At = glade.At + mid };
            switch (_map)
            {
                case 0: Ice(p, g); break;
                case 2: Quarry(p, g); break;
            }
        }
    }

    /// <summary>Kindle's, where its road ends: all of it is seen from the fire.</summary>
    static readonly Glade Lake = new(new(430, 768), 430, 122);

    /// <summary>Quarrel's first stones came from below the village, where nobody has to look at the hole.</summary>
    static readonly Glade Quarried = new(new(880, 1290), 178, 88);

    /// <summary>On the open snow between the sawmill and the canteen, where nobody who crosses the bridge has to go round those who eat.</summary>
    static readonly P Shore = new(-590, 486);

    /// <summary>What stands in such places and around them.</summary>
    IEnumerable<(string Kind, P At)> Furniture(Glade g)
    {
        switch (_map)
        {
            case 0:
                yield return ("NorthernLight", g.At);
                yield return ("Sleeper", g.At - new P(0, Art.Land.Shoreward));
                yield return ("Boat", g.At + new P(286, 20));
                yield return ("Anglers", g.At + new P(3, -112));
                break;
            case 2:
                yield return ("Quarriers", g.Point(0.12, 0.42));
                break;
        }
    }

    /// <summary>Posts and rails all round, with an opening at the gate.</summary>
    internal static void Fenced(Pic p, P[] loop, P gate)
    {
        int open = Array.IndexOf(loop, loop.MinBy(q => (q - gate).Length));
        P[] posts = [.. Enumerable.Range(1, loop.Length - 1).Select(i => loop[(open + i) % loop.Length])];
        var fence = new Pic();
        foreach (var (from, to) in posts.Zip(posts.Skip(1)).OrderBy(static part => part.First.Y))
        {
            foreach (double high in new[] { 13.0, 31 }) fence.Rod(from - new P(0, high), to - new P(0, high), 8, Pal.Wood);
            foreach (P post in new[] { from, to }) fence.Rod(post, post - new P(0, 42), 11, Pal.DarkWood).Fill(G.Ellipse(post.X, post.Y - 45, 10, 7), "#FFFFFF");
        }
        p.Add(fence.Outline(2.6, Art.Land.SoftInk), 0, 0);
    }

    /// <summary>Broken, not dug: corners and straight edges.</summary>
    string Broken(P at, double rx, double ry, int seed) =>
        G.Poly([.. Enumerable.Range(0, 13)
            .Select(i => { double a = Math.Tau * (i + 0.6 * Chance(seed + i)) / 13, r = 0.88 + 0.24 * Chance(seed * 3 + i); return at + new P(Math.Cos(a) * rx * r,
                Math.Sin(a) * ry * r); })]);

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
                p.Inside(hole, G.Poly(at + new P(u * rx, -ry * 1.3), at + new P(u * rx + 70, -ry * 1.3),
                    at + new P(u * rx + 54 - 24 * Chance(i + (int)(u * 20 + 20)), ry), at + new P(u * rx + 12, ry)),
                    (int)(u * 10 + 10) % 2 == 0 ? "#8D86B4" : "#6C659A", 0.95);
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
