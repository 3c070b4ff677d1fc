namespace Brindlemoor.Art;

/// <summary>Trodden ways, and the water that they cross.</summary>
public sealed partial class Ground
{
    /// <param name="Half">Half its width.</param>
    readonly record struct Trail(P[] Way, double Half, int Seed);

    /// <summary>Farms have one street, on which more than half of them go home; what leads off it is only trodden.</summary>
    const double SideTrack = 11;

    Trail[]? _trails;
    Trail[] Trails => _trails ??= [.. _streets.Select((way, i) => new Trail(Climb(Home(way)), _map != 1 ? Math.Min(36, 9 + 6.7 * Math.Sqrt(_busy[i])) : _busy[i] > _houses.Length / 2 ? 36 : SideTrack, i * 7)),
        .. _houses.Where(h => h.Length > 10 && Ends(h + new P(-24, Front)) > 1).Select((h, i) => new Trail([h + new P(-24, Front), h + new P(-37, 92), h + new P(-40, 46)], _map == 1 ? SideTrack : 18, i * 5 + 300)), .. Tracks()];

    int Ends(P door) => _streets.Count(s => s[0] == door || s[^1] == door);

    /// <summary>The only way to a house bends up to its door.</summary>
    P[] Home(P[] way)
    {
        P[] Bend(P[] w)
        {
            P door = w[^1];
            if (Ends(door) > 1 || door.Length < Front + 40) return w;
            P from = w[^2] - door;
            return [.. w.SkipLast(1), door + new P(Math.Clamp(from.X * 0.3, -70, 70), Math.Min(0, from.Y * 0.1) - 4), door + new P(-14, -50), door + new P(-16, -82)];
        }
        return [.. Bend([.. Bend(way).Reverse()]).Reverse()];
    }

    /// <summary>Cart tracks lead from the nearest street to whatever people do outside.</summary>
    IEnumerable<Trail> Tracks()
    {
        if (_land.Moat) yield break;
        foreach (var (i, patch) in Quilt.Index())
            if (patch.Gate is var (way, edge) && (way - edge).Length < Lane) yield return new([way, P.Mix(way, edge, 0.5), edge, edge + (edge - way) * (30 / (edge - way).Length)], SideTrack, i * 9 + 500);
        foreach (var (i, glade) in Glades.Index())
        {
            var near = _streets.SelectMany(s => Along(s)).MinBy(q => new P((q - glade.At).X - Math.Clamp((q - glade.At).X, -glade.Rx, glade.Rx), (q - glade.At).Y - Math.Clamp((q - glade.At).Y, -glade.Ry, glade.Ry)).Length);
            double deep = _map == 2 ? 0.35 : 0.8;
            P to = new(Math.Clamp(near.X, glade.At.X - glade.Rx * deep, glade.At.X + glade.Rx * deep), Math.Clamp(near.Y, glade.At.Y - glade.Ry * deep, glade.At.Y + glade.Ry * deep)), aside = new((to - near).Y * 0.14, -(to - near).X * 0.14);
            P[] way = [near, P.Mix(near, to, 0.36) + aside, P.Mix(near, to, 0.7) - aside * 0.5, to];
            if ((to - near).Length < 900 && !Along(way).Any(q => _houses.Any(h => Math.Abs(q.X - h.X) < 125 && q.Y - h.Y is > -90 and < 80))) yield return new(way, 14, i * 9 + 500);
        }
    }

    /// <summary>Goes up and down between -1 and 1, never twice alike.</summary>
    static double Wave(double at, double seed) => 0.5 * Math.Sin(at * 1.7 + seed) + 0.3 * Math.Sin(at * 3.9 + seed * 2.1) + 0.2 * Math.Sin(at * 8.3 + seed * 3.7);

    /// <summary>A strip along a way, as uneven as feet and weather leave it. It looks narrower where it runs across.</summary>
    static string Strip(P[] way, double half, double ragged, double seed, P moved = default) => Strip(way, (_, far) => half * (1 + ragged * Wave(far / 62, seed)), moved);

    /// <param name="half">Half the width at a point, so many pixels from the start; the other side asks as if it lay far away.</param>
    static string Strip(P[] way, Func<P, double, double> half, P moved = default)
    {
        P[] q = [.. Along(way, 9)];
        List<P> left = [], right = [];
        double far = 0;
        for (int i = 0; i < q.Length; i++)
        {
            P d = q[Math.Min(i + 1, q.Length - 1)] - q[Math.Max(i - 1, 0)];
            P n = new P(-d.Y, d.X * 0.86) * (1 / Math.Max(d.Length, 0.01));
            if (i > 0) far += (q[i] - q[i - 1]).Length;
            left.Add(q[i] + moved + n * half(q[i], far));
            right.Add(q[i] + moved - n * half(q[i], far + 2000));
        }
        P Beyond(P end, P before) => end + moved + (end - before) * (half(end, 0) * 0.6 / Math.Max((end - before).Length, 0.01));
        right.Reverse();
        return G.Blob([.. left, Beyond(q[^1], q[^2]), .. right, Beyond(q[0], q[1])]);
    }

    static string Rough(P at, double rx, double ry, double seed, double ragged = 0.07) =>
        G.Blob([.. Enumerable.Range(0, 30).Select(i => { double a = Math.Tau * i / 30, r = 1 + ragged * Math.Sin(3 * a + seed) + ragged * 0.7 * Math.Sin(7 * a + seed * 2) + ragged * 0.4 * Math.Sin(11 * a + seed * 5); return at + new P(Math.Cos(a) * rx * r, Math.Sin(a) * ry * r); })]);

    /// <param name="isBare">On ground without snow.</param>
    void Ways(Pic p, P mid, bool isBare)
    {
        bool plaza = _houses.Any(h => h.Length < 10);
        if (_land.Moat) { Stream(p, mid); Moat(p, mid); }
        void All(string colour, double more, P moved = default, double least = 0, bool square = true)
        {
            foreach (var (way, half, seed) in Trails.Where(t => t.Half > least)) p.Fill(Strip([.. way.Select(q => q + mid)], half + more, 0.13, seed, moved), colour);
            if (plaza && square) p.Fill(Rough(mid + moved + new P(0, 28), 256 + more, 160 + more, _map, 0.018), colour);
        }
        // a ditch between two banks of snow: the far bank shows its side
        if (!isBare) All(Lip, 17, new(0, -2));
        All(Seam, 8.5);
        All(Side, 5);
        string edge = Pal.Mix(_land.Path, _land.PathEdge, 0.75);
        All(Pal.Mix(_land.Path, _land.Clear, 0.45), 3, new(0, 6), square: false);
        All(edge, 3, new(0, 6), SideTrack);
        All(_land.Path, 1, new(0, 10), SideTrack);
        Traces(p, mid);
        if (plaza) Square(p, mid + new P(0, 36));
        Bridges(p, mid);
        Stairs(p, mid);
        Gates(p, mid);
    }

    /// <summary>Flat stones around the place before the furnace, where no way leads over them.</summary>
    void Square(Pic p, P at)
    {
        string worn = Pal.Mix(_land.Path, "#B98A6E", 0.3), stone = Pal.Mix(_land.Path, "#FFFFFF", 0.42), side = Pal.Mix(_land.PathEdge, Pal.Ink, 0.2);
        p.Fill(Rough(at - new P(0, 8), 190, 112, 4, 0.03), worn);
        const int count = 46;
        for (int i = 0; i < count; i++)
        {
            double turn = Math.Tau * (i + 0.3 * Chance(i + 40)) / count, size = 14 + 4 * Chance(i + 90);
            P q = new(Math.Cos(turn) * 234, Math.Sin(turn) * 138);
            if (Trails.Any(t => Distance(q + new P(0, 34), t.Way) < t.Half + 14)) continue;
            q += at;
            p.Fill(G.Ellipse(q.X, q.Y + 4, size + 2, size * 0.56 + 2), side).Fill(G.Ellipse(q.X, q.Y, size, size * 0.56), stone);
        }
    }

    /// <summary>Planks wherever a way meets the brook.</summary>
    void Bridges(Pic p, P mid)
    {
        List<P> built = [];
        foreach (var (way, half, _) in Trails)
        {
            P[] q = [.. Along(way, 14)];
            for (int i = 1; i < q.Length - 1; i++)
            {
                double ring = Math.Sqrt(Math.Pow(q[i].X / 317, 2) + Math.Pow((q[i].Y - 26) / 218, 2));
                if (!(_land.Moat && Math.Abs(ring - 1) < 0.05) && !(OnStream(q[i], 9) && ring > 1.4) || built.Any(b => (b - q[i]).Length < 90)) continue;
                built.Add(q[i]);
                P d = (q[i + 1] - q[i - 1]) * (1 / (q[i + 1] - q[i - 1]).Length), n = new P(-d.Y, d.X * 0.9) * Math.Max(half + 9, 38 + 16 * Math.Abs(d.Y)), at = q[i] + mid;
                // it looks shorter where it leads away from us
                double reach = ring < 1.4 ? 64 : 60 - 13 * Math.Abs(d.Y);
                const double plank = 14.5;
                P[] deck = [at - d * reach - n, at + d * reach - n, at + d * reach + n, at - d * reach + n];
                p.Fill(G.Poly([.. deck.Select(c => c + new P(7, 13))]), Pal.Ink, 0.3).Line(G.Poly(deck), Pal.Ink, 9).Fill(G.Poly(deck), Pal.DarkWood.Base);
                for (double t = -reach; t < reach - 4; t += plank) p.Fill(G.Poly(at + d * t - n, at + d * (t + plank - 3) - n, at + d * (t + plank - 3) + n, at + d * t + n), (int)Math.Round(t / plank) % 3 == 0 ? Pal.Wood.Light : Pal.Wood.Base);
                foreach (int s in new[] { -1, 1 }) p.Line(G.Line(at - d * (reach + 3) + n * s, at + d * (reach + 3) + n * s), Pal.Ink, 13).Line(G.Line(at - d * reach + n * s, at + d * reach + n * s), Pal.DarkWood.Light, 7).Line(G.Line(at - d * reach * 0.7 + n * s - new P(0, 3), at + d * reach * 0.2 + n * s - new P(0, 3)), "#FFFFFF", 5);
            }
        }
    }

    /// <summary>The middle is worn dark; wheels and boots have left their marks, here more and there less.</summary>
    void Traces(Pic p, P mid)
    {
        string worn = Pal.Mix(_land.Path, _land.PathEdge, 0.55);
        foreach (var (way, half, seed) in Trails)
        {
            P[] q = [.. Along(way, 12).Select(a => a + mid)];
            for (int i = 1; i + 5 < q.Length; i += 9 + (int)(12 * Chance(seed + i)))
            {
                int length = Math.Min(3 + (int)(5 * Chance(seed + i + 3)), q.Length - 1 - i);
                double side = half * (Chance(seed + i + 5) < 0.5 ? -0.36 : 0.36);
                P n = new P(-(q[i + 1] - q[i]).Y, (q[i + 1] - q[i]).X) * (side / Math.Max((q[i + 1] - q[i]).Length, 0.01));
                if (i % 3 != 0) p.Line(G.Curve([.. Enumerable.Range(i, length).Select(k => q[k] + n)]), worn, half * 0.2, 0.5);
                else
                    for (int k = 0; k < length; k++) p.Fill(G.Ellipse((q[i + k] + n * (k % 2 == 0 ? 0.7 : -0.5)).X, (q[i + k] + n * (k % 2 == 0 ? 0.7 : -0.5)).Y, 6.5, 3.8), worn, 0.85);
            }
        }
    }

    /// <summary>Hot water around the plaza; the paths cross it.</summary>
    void Moat(Pic p, P mid)
    {
        void Mouths(string colour, double size)
        {
            foreach (var way in Streams)
                foreach (P q in Along(way, 8).Where(q => Math.Abs(Math.Sqrt(Math.Pow(q.X / 366, 2) + Math.Pow((q.Y - 26) / 262, 2)) - 1.03) < 0.09)) p.Fill(G.Ellipse(q.X + mid.X, q.Y + mid.Y, size, size * 0.8), colour);
        }
        string Shore(double k) => Rough(mid + new P(0, 26), 366 * k, 262 * k, 3, 0.03);
        p.Fill(Shore(1.07), "#B98A6A").Fill(Shore(1.04), "#F0CDA0").Fill(Shore(0.98), Pal.Teal.Shade).Fill(Shore(0.955), Pal.Teal.Base).Fill(Shore(0.86), "#54CCBE");
        // the brooks run into it
        Mouths(Pal.Teal.Base, 30);
        Mouths("#54CCBE", 18);
        for (int i = 0; i < 13; i++) { double a = Math.Tau * (i + Chance(i)) / 13; p.Line(G.Ellipse(mid.X + Math.Cos(a) * 318, mid.Y + 26 + Math.Sin(a) * 220, 8 + 8 * Chance(i + 30), 5), "#D5FBF2", 4, 0.9); }
    }

    P[][]? _streams;
    /// <summary>From each of the hot terraces a warm brook finds its way between the houses to the water around the plaza.</summary>
    P[][] Streams => _streams ??= _land.Moat ? [.. Glades.Select(g => Down(g.At + new P(10, 130))).Where(way => way.Length > 3)] : [];

    const double Cell = 50;

    P[] Down(P from)
    {
        static (int, int) At(P q) => ((int)Math.Round(q.X / Cell), (int)Math.Round(q.Y / Cell));
        var start = At(from);
        Dictionary<(int, int), ((int, int) From, double Cost)> seen = new() { [start] = (start, 0) };
        PriorityQueue<(int X, int Y), double> open = new();
        open.Enqueue(start, 0);
        while (open.TryDequeue(out var here, out _))
        {
            P place = new(here.X * Cell, here.Y * Cell);
            if (Math.Pow(place.X / 350, 2) + Math.Pow((place.Y - 26) / 250, 2) < 1)
            {
                List<P> way = [place];
                for (var back = here; back != start; back = seen[back].From) way.Add(new(seen[back].From.Item1 * Cell, seen[back].From.Item2 * Cell));
                way.Reverse();
                return [.. way.Where((_, i) => i % 3 == 0 || i == way.Count - 1).Select((q, i) => q + new P(14 * Wave(i, 1), 14 * Wave(i, 5)))];
            }
            foreach (var (x, y) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1) })
            {
                var next = (here.X + x, here.Y + y);
                P q = new(next.Item1 * Cell, next.Item2 * Cell);
                if (q.Length > 3300 || InGarden(q) || _houses.Any(h => h.Length > 10 && Math.Abs(q.X - h.X) < 190 && q.Y - h.Y is > -130 and < 150)) continue;
                double cost = seen[here].Cost + Math.Sqrt(x * x + y * y) * (BesideHouse(q) ? 7 : Clear(q, 70) ? 1 : 2.4);
                if (seen.TryGetValue(next, out var known) && known.Cost <= cost) continue;
                seen[next] = (here, cost);
                open.Enqueue(next, cost);
            }
        }
        return [];
    }

    bool OnStream(P q, double room) => Streams.Any(s => Distance(q, s) < room);

    /// <summary>Places beside the brook, on one side and the other.</summary>
    IEnumerable<P> Bank() => Streams.SelectMany(s => Along(s, 4).Where((_, i) => i % 5 == 2).Select((q, i) => q + new P(i % 2 == 0 ? -46 : 50, i % 2 == 0 ? -26 : 34))).Where(q => !Hides(q, 90) && !Glades.Any(g => g.Holds(q, 20)) && !OnPlaza(q) && !BesideHouse(q) && !BehindLandmark(q));

    void Stream(Pic p, P mid)
    {
        P[][] ways = [.. Streams.Select(s => s.Select(q => q + mid).ToArray())];
        double Wide(double far, int i) => 26 + 17 * Wave(far / 170, i + 2) + 5 * Wave(far / 45, i + 7);
        foreach (var (more, colour, ragged) in new[] { (48.0, Pal.Mix(_land.Grass, _land.Clear, 0.55), 18), (27, Pal.Mix(_land.Grass, _land.Mud, 0.3), 12), (20, _land.Grass, 12), (5, "#8A7A6A", 3), (1, Pal.Teal.Deep, 0), (-2, Pal.Teal.Base, 0), (-11, "#54CCBE", 5) })
            foreach (var (i, way) in ways.Index())
            {
                p.Fill(Strip(way, (_, far) => Math.Max(3, Wide(far, i) + more + ragged * Wave(far / 55, i + more)), new(0, more < 0 ? 4 : 0)), colour);
                // here and there it stands still beside its bed
                P[] places = [.. Along(way, 6)];
                for (int k = 7; k < places.Length - 8; k += 11) p.Fill(Rough(places[k] + new P(k % 2 == 0 ? 44 : -44, (k % 2 == 0 ? 20 : -12) + (more < 0 ? 4 : 0)), 62 + more, 30 + more * 0.7, k, 0.12), colour);
                // it gathers below the terraces before it runs on
                p.Fill(Rough(way[0] + new P(0, more < 0 ? 4 : 0), 92 + more, 40 + more * 0.7, i + 1, 0.1), colour);
            }
        foreach (var way in ways)
            foreach (var (i, q) in Along(way, 3).Index())
                if (i % 2 == 0) p.Line(G.Curve(q + new P(-9, 1), q + new P(0, -3), q + new P(9, 0)), "#D5FBF2", 3.4, 0.9);
                else if (i % 3 == 0) foreach (int side in new[] { -1, 1 }) Stone(p, q + new P(side * 30, side * 16 + 4), 9 + 7 * Chance(i + 30));
    }

    static void Stone(Pic p, P at, double size) => p.Fill(G.Ellipse(at.X, at.Y, size + 2.5, size * 0.62 + 2.5), Pal.Stone.Deep).Fill(G.Ellipse(at.X, at.Y, size, size * 0.62), Pal.Stone.Base).Fill(G.Ellipse(at.X - 1, at.Y - size * 0.2, size * 0.7, size * 0.34), Pal.Snow.Light);
}
