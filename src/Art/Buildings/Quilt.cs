namespace Brindlemoor.Art;

/// <summary>Farmland: wherever no house, no yard and no way is, fields lie side by side like the patches of a quilt.</summary>
public sealed partial class Ground
{
    enum Crop { Stubble, Wheat, Ploughed }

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
        const double high = 440;
        int n = 0;
        for (int row = -7; row <= 7; row++)
            for (double left = -_w / 2 + Margin - 700 + 260 * Chance(row + 60), right; left < _w / 2 - Margin + 500; left = right, n++)
            {
                right = left + 520 + 380 * Chance(n * 3 + 2100);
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

    /// <summary>Most are gold, and no other colour lies beside its like; here and there the snow is left as it fell.</summary>
    static IEnumerable<Patch> Sown(Patch[] patches) => patches.OrderBy(patch => (int)(patch.Middle.Length / 1000)).ThenBy(patch => Math.Atan2(patch.Middle.Y, patch.Middle.X))
        .Where((patch, i) => patch.Middle.Length < 1000 ? i % 4 != 1 : Wave(patch.Middle.X / 620, 1) + 0.7 * Wave(patch.Middle.Y / 480, 2) > -0.2)
        .Select((patch, i) => patch with { Crop = (i % 5) switch { 1 => Crop.Wheat, 3 => Crop.Ploughed, _ => Crop.Stubble } });

    /// <summary>How much land there is around a place before a way, a yard or the square begins.</summary>
    double Room(P q)
    {
        double room = _streets.Index().Min(s => Distance(q, s.Item) - Wide(s.Index) - 32);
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

    /// <summary>All fields of a land, apart from its ground: the night covers them with rime.</summary>
    public static Pic Fields(int map)
    {
        var ground = Of(map);
        var p = new Pic(ground._w - 2 * Margin + 1000, ground._h - 2 * Margin + 800);
        foreach (var (i, patch) in ground.Quilt.Index()) ground.Field(p, patch, new(p.W / 2, p.H / 2), i);
        ground.Gates(p, new(p.W / 2, p.H / 2));
        return p;
    }

    void Field(Pic p, Patch patch, P mid, int n)
    {
        var (earth, row) = patch.Crop switch { Crop.Stubble => ("#F8D67C", "#E6B65E"), Crop.Wheat => ("#CBDD96", "#ADC67C"), _ => ("#E6CBA6", "#CFAC86") };
        // brightest near the fire
        double pale = 0.55 * Ease((patch.Middle.Length - 500) / 1300);
        (earth, row) = (Pal.Mix(earth, _land.Clear, pale), Pal.Mix(row, _land.Clear, pale));
        string edge = G.Blob([.. patch.Edge.Select(q => q + mid)]);
        p.Line(edge, "#FFFFFF", 20).Line(edge, Seam, 5).Fill(edge, Side).Shifted(edge, 0, 11, Pal.Mix(row, Seam, 0.3)).Shifted(edge, 0, 16, earth);
        var rows = new Pic();
        P along = new(Math.Cos(patch.Turn), Math.Sin(patch.Turn) * 0.8), across = new(-along.Y, along.X);
        double far = new P(patch.Width, patch.Height).Length / 2;
        int furrow = 0;
        // far out nobody counts the furrows
        for (double v = pale > 0.3 ? far : -far; v < far; v += 34, furrow++)
            for (double u = -1 + 0.2 * Chance(n * 50 + furrow); u < 1;)
            {
                double to = u + 0.16 + 0.4 * Chance(n * 50 + furrow + (int)(u * 90 + 90));
                P At(double t) => patch.Middle + mid + along * (t * far) + across * (v + 12 * Math.Sin(t * 3 + n));
                rows.Line(G.Curve(At(u), At((u + to) / 2), At(to)), row, 8);
                u = to + 0.1;
            }
        // the wind has blown snow in from two or three sides, along the furrows
        int drifts = 2 + n % 3;
        for (int i = 0; i < drifts; i++)
        {
            P at = patch.Edge[(int)(patch.Edge.Length * (i + 0.6 * Chance(n * 9 + i + 2500)) / drifts)] + mid;
            double size = (46 + 70 * Chance(n * 9 + i + 2600)) * (1 + pale);
            rows.Fill(Rough(at + new P(3, 7), size, size * 0.46, n + i, 0.12), Side).Fill(Rough(at, size, size * 0.46, n + i, 0.12), "#FFFFFF");
        }
        p.Clipped(rows, 0, 0, edge);
        // a hedge keeps the north wind off
        int first = Array.IndexOf(patch.Edge, patch.Edge.MinBy(q => q.X + q.Y * 0.4));
        P[] north = [.. Enumerable.Range(0, patch.Edge.Length).Select(i => patch.Edge[(first + i) % patch.Edge.Length])];
        if (north[north.Length / 4].Y > patch.Middle.Y) north = [north[0], .. north.Skip(1).Reverse()];
        north = [.. north.Take((int)(north.Length * (0.26 + 0.1 * Chance(n + 2700)))).Select(q => q + mid)];
        if (n % 3 != 1 && north.Length > 8) Hedge(p, north, 0.62);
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

    /// <summary>Whole, neither behind a roof nor before people.</summary>
    bool Seen(P q) => !Hides(q, 80) && !_houses.Any(h => Math.Abs(q.X - h.X) < 190 && q.Y - h.Y is > -350 and < 0);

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
                if (patch.Inside(q) < 52 || !Seen(q)) continue;
                yield return (n == 0 ? "Scarecrow" : "Rick1", q);
                for (int more = 1; n > 0 && more <= n % 2 + 1; more++)
                    if (q + new P(66 * more, -10 * more) is var next && patch.Inside(next) > 46 && Seen(next)) yield return ("Rick1", next);
                ricks += 3;
            }
        }
    }
}
