namespace Brindlemoor.Art;

/// <summary>Farmland: wherever no house, no yard and no way is, fields lie side by side like the patches of a quilt.</summary>
public sealed partial class Ground
{
    enum Crop { Stubble, Fallow, Wheat, Ploughed }

    /// <param name="Edge">Its border, as the ways and yards around it have left it.</param>
    /// <param name="Gate">Where the nearest way comes closest to it, on that way and at the edge.</param>
    sealed record Patch(P[] Edge, P Middle, Crop Crop, double Turn, (P Way, P Edge) Gate)
    {
        readonly (double Left, double Top, double Right, double Bottom) _box = (Edge.Min(q => q.X), Edge.Min(q => q.Y), Edge.Max(q => q.X), Edge.Max(q => q.Y));

        public bool Near(P q, double room) => q.X > _box.Left - room && q.X < _box.Right + room && q.Y > _box.Top - room && q.Y < _box.Bottom + room && (Holds(Edge, q) || EdgeFrom(q) < room);
        double EdgeFrom(P q) => Edge.Index().Min(e => Distance(q, e.Item, Edge[(e.Index + 1) % Edge.Length]));
        /// <summary>How far inside a place lies.</summary>
        public double Inside(P q) => Holds(Edge, q) ? EdgeFrom(q) : -1;
        public double Width => _box.Right - _box.Left;
        public double Height => _box.Bottom - _box.Top;
    }

    /// <summary>What lies farther from every way has its gate on the other side.</summary>
    const double Lane = 150;

    Patch[]? _quilt;
    Patch[] Quilt => _quilt ??= _map == 1 ? [.. Sown([.. FindPatches()])] : [];

    bool OnField(P q, double room) => Quilt.Any(patch => patch.Near(q, room));

    /// <summary>Rows of patches, each as long as its farmer was able to plough in a morning.</summary>
    IEnumerable<Patch> FindPatches()
    {
        const double high = 380;
        int n = 0;
        for (int row = -7; row <= 7; row++)
            for (double left = -_w / 2 + Margin - 700 + 260 * Chance(row + 60), right; left < _w / 2 - Margin + 500; left = right, n++)
            {
                right = left + 400 + 330 * Chance(n * 3 + 2100);
                double from = left, to = right, top = row * high;
                // the land isn't flat, and no border is straight
                double Within(P q)
                {
                    double x = q.X + 46 * Math.Sin(q.Y / 210 + 1) + 0.16 * q.Y, y = q.Y + 52 * Math.Sin(q.X / 430 + 2) - 0.07 * q.X;
                    return Math.Min(Math.Min(x - from, to - x), Math.Min(y - top, top + high - y)) - 13;
                }
                P middle = new((left + right) / 2 - 0.16 * (top + high / 2), top + high / 2);
                if (Outline(q => Math.Min(Within(q), Room(q)), middle, (right - left) / 2 + 130, high / 2 + 170) is not { } edge) continue;
                P heart = new(edge.Average(q => q.X), edge.Average(q => q.Y));
                P at = edge.MinBy(q => _streets.Min(s => Distance(q, s)));
                P way = _streets.SelectMany(s => Along(s, 12)).MinBy(q => (q - at).Length);
                yield return new(edge, heart, default, (Chance(n * 5 + 2300) < 0.35 ? 1.1 : 0) + 0.3 * (Chance(n * 5 + 2301) - 0.5), (way, at));
            }
    }

    /// <summary>Round the village no field looks like the one beside it, and gold is seen from every door.</summary>
    static IEnumerable<Patch> Sown(Patch[] patches) => patches.OrderBy(patch => (int)(patch.Middle.Length / 900)).ThenBy(patch => Math.Atan2(patch.Middle.Y, patch.Middle.X))
        .Select((patch, i) => patch with { Crop = (i % 7) switch { 0 or 2 or 5 => Crop.Stubble, 1 or 4 => Crop.Fallow, 3 => Crop.Wheat, _ => Crop.Ploughed } });

    /// <summary>How much land there is around a place before a way, a yard or the square begins.</summary>
    double Room(P q)
    {
        double room = _streets.Index().Min(s => Distance(q, s.Item) - (_busy[s.Index] > _houses.Length / 2 ? 66 : 44));
        foreach (P h in _houses)
        {
            bool home = _homes.Contains(h);
            P d = q - h - new P(0, 26);
            double x = Math.Abs(d.X) / (home ? 305 : 205), y = Math.Abs(d.Y) / (home ? 140 : 122);
            room = Math.Min(room, (Math.Pow(Math.Pow(x, 3) + Math.Pow(y, 3), 1 / 3.0) - 1) * 170);
        }
        foreach (P g in _gardens) room = Math.Min(room, (new P((q - g).X / (FriendsGarden.HalfWidth + 60), (q - g).Y / (FriendsGarden.HalfDepth + 60)).Length - 1) * 200);
        return Math.Min(room, (new P(q.X / 560, (q.Y - 20) / 380).Length - 1) * 300);
    }

    /// <summary>The border of the largest place where something is above zero, with round corners; nothing if it is too small to plough.</summary>
    static P[]? Outline(Func<P, double> land, P middle, double rx, double ry)
    {
        const double step = 18;
        int w = (int)(2 * rx / step) + 1, h = (int)(2 * ry / step) + 1;
        P Place(int x, int y) => middle + new P(x * step - rx, y * step - ry);
        var value = new double[w, h];
        for (int x = 0; x < w; x++)
            for (int y = 0; y < h; y++) value[x, y] = x == 0 || y == 0 || x == w - 1 || y == h - 1 ? -step : land(Place(x, y));
        // each cell of the grid joins two of its sides; followed from one to the next they go all the way round
        Dictionary<(int, int, bool), (int, int, bool)> next = [];
        for (int x = 0; x + 1 < w; x++)
            for (int y = 0; y + 1 < h; y++)
            {
                (bool In, (int, int, bool) Side)[] corners = [(value[x, y] > 0, (x, y, true)), (value[x + 1, y] > 0, (x + 1, y, false)), (value[x + 1, y + 1] > 0, (x, y + 1, true)), (value[x, y + 1] > 0, (x, y, false))];
                for (int i = 0; i < 4; i++)
                {
                    if (!corners[i].In || corners[(i + 1) % 4].In) continue;
                    int back = i;
                    while (corners[(back + 3) % 4].In) back = (back + 3) % 4;
                    next[corners[i].Side] = corners[(back + 3) % 4].Side;
                }
            }
        P Cross((int X, int Y, bool Across) side)
        {
            var (x, y) = side.Across ? (side.X + 1, side.Y) : (side.X, side.Y + 1);
            double a = value[side.X, side.Y], b = value[x, y];
            return P.Mix(Place(side.X, side.Y), Place(x, y), a / (a - b));
        }
        P[] best = [];
        while (next.Count > 0)
        {
            List<P> loop = [];
            for (var side = next.Keys.First(); next.Remove(side, out var to); side = to) loop.Add(Cross(side));
            if (loop.Count > best.Length) best = [.. loop];
        }
        if (best.Length < 30) return null;
        double area = Math.Abs(best.Index().Sum(q => q.Item.X * best[(q.Index + 1) % best.Length].Y - q.Item.Y * best[(q.Index + 1) % best.Length].X)) / 2, length = best.Index().Sum(q => (best[(q.Index + 1) % best.Length] - q.Item).Length);
        if (area < 38_000 || area / length < 42) return null;
        for (int round = 0; round < 3; round++) best = [.. best.Select((q, i) => (best[(i + best.Length - 1) % best.Length] + q * 2 + best[(i + 1) % best.Length]) * 0.25)];
        return [.. best.Where((_, i) => i % 2 == 0)];
    }

    void Field(Pic p, Patch patch, P mid, int n)
    {
        var (earth, row) = patch.Crop switch { Crop.Stubble => ("#F5CC66", "#D79E45"), Crop.Wheat => ("#BFD283", "#94B468"), Crop.Ploughed => ("#C79B7A", "#A0765C"), _ => (Pal.Mix(_land.Clear, "#FFFFFF", 0.5), Pal.Mix(_land.Clear, "#6F8CCB", 0.3)) };
        string edge = G.Blob([.. patch.Edge.Select(q => q + mid)]);
        bool fallow = patch.Crop == Crop.Fallow;
        p.Line(edge, "#FFFFFF", 20);
        p.Line(edge, Seam, 6).Fill(edge, Side).Shifted(edge, 0, 10, Pal.Mix(row, Seam, 0.35)).Shifted(edge, 0, 15, earth);
        var (rows, drift) = (new Pic(), new Pic());
        P along = new(Math.Cos(patch.Turn), Math.Sin(patch.Turn) * 0.8), across = new P(-along.Y, along.X);
        double far = new P(patch.Width, patch.Height).Length / 2, deep = fallow ? 0 : 40 + 200 * Chance(n + 2400);
        int i = 0;
        for (double v = -far; v < far; v += 29, i++)
        {
            P At(double u) => patch.Middle + along * (u * far) + across * (v + 12 * Math.Sin(u * 3 + n));
            rows.Line(G.Curve([.. Enumerable.Range(-6, 13).Select(u => At(u / 6.0) + mid)]), row, fallow ? 4.5 : 6.5);
            double start = Enumerable.Range(-40, 80).Select(u => u / 40.0).FirstOrDefault(u => Holds(patch.Edge, At(u)), 2);
            if (start > 1 || deep < 70) continue;
            // the wind has filled the furrows from one side
            double reach = deep * (0.7 + 0.4 * Wave(i * 0.5, n)) / far;
            foreach (var (wide, share, aside) in new[] { (34.0, 0.55, 0.0), (14, 1 + 0.3 * Chance(n + i), 14.5) }) drift.Line(G.Line(At(start - 0.1) + across * aside + mid, At(start + reach * share) + across * aside + mid), "#FFFFFF", wide);
        }
        rows.Add(drift, 0, 0);
        p.Clipped(rows, 0, 0, edge);
        p.Line(edge, Seam, 3.4);
    }

    /// <summary>Two posts where the way comes in.</summary>
    void Gates(Pic p, P mid)
    {
        foreach (var (way, edge) in Quilt.Select(patch => patch.Gate).Where(gate => (gate.Way - gate.Edge).Length < Lane))
            foreach (int side in new[] { -1, 1 })
            {
                P d = (edge - way) * (1 / (edge - way).Length), at = edge + mid + new P(-d.Y, d.X * 0.8) * (side * 25);
                p.Line(G.Line(at + new P(0, 6), at - new P(0, 30)), Pal.Ink, 16).Line(G.Line(at + new P(0, 6), at - new P(0, 30)), Pal.Wood.Base, 9).Line(G.Line(at - new P(3, 33), at + new P(3, -33)), "#FFFFFF", 10);
            }
    }

    static bool Holds(P[] loop, P q)
    {
        bool inside = false;
        for (int i = 0, j = loop.Length - 1; i < loop.Length; j = i++)
            if (loop[i].Y > q.Y != loop[j].Y > q.Y && q.X < (loop[j].X - loop[i].X) * (q.Y - loop[i].Y) / (loop[j].Y - loop[i].Y) + loop[i].X) inside = !inside;
        return inside;
    }

    /// <summary>Ricks stand in the stubble, one scarecrow where everybody sees it.</summary>
    IEnumerable<(string Kind, P At)> OnFields()
    {
        foreach (var (n, patch) in Quilt.Index())
        {
            if (patch.Crop != Crop.Stubble) continue;
            int ricks = 0;
            for (int i = 0; i < 60 && ricks < 1 + n % 3; i++)
            {
                P q = patch.Middle + new P((Chance(n * 70 + i) - 0.5) * patch.Width, (Chance(n * 70 + i + 3000) - 0.5) * patch.Height);
                if (patch.Inside(q) < 52 || Hides(q, 80)) continue;
                yield return (n == 0 ? "Scarecrow" : "Rick1", q);
                for (int more = 1; more <= n % 2 + 1; more++)
                    if (patch.Inside(q + new P(66 * more, -10 * more)) > 46 && !Hides(q + new P(66 * more, -10 * more), 80)) yield return ("Rick1", q + new P(66 * more, -10 * more));
                ricks += 3;
            }
        }
    }
}
