namespace Brindlemoor.Art;

/// <summary>Trodden ways as one surface: feet have rounded the corners where two meet, and nobody sees where one ends and the next begins.</summary>
public sealed partial class Ground
{
    /// <summary>Between two places at which it is known how deep they lie in a way.</summary>
    const double Grain = 9;

    /// <summary>How deep each place lies in the nearest way, in pixels from its edge, and as a share of half its width.</summary>
    sealed record Wear(P From, P To, double[,] Deep, double[,] Share)
    {
        /// <summary>So far beyond a way nobody asks for it.</summary>
        public const double Beyond = 60;

        (int X, int Y) Cell(P q) => ((int)Math.Round((q.X - From.X) / Grain), (int)Math.Round((q.Y - From.Y) / Grain));
        public double DeepAt(P q) => Cell(q) is var (x, y) && x >= 0 && y >= 0 && x < Deep.GetLength(0) && y < Deep.GetLength(1) ? Deep[x, y] : -Beyond;
        public double ShareAt(P q) => Cell(q) is var (x, y) && x >= 0 && y >= 0 && x < Deep.GetLength(0) && y < Deep.GetLength(1) ? Share[x, y] : 0;
    }

    Wear? _tread, _broad;
    Wear Everywhere => _tread ??= Trod(Trails);
    /// <summary>Where so many go that earth shows.</summary>
    Wear Roads => _broad ??= Trod(Trails.Where(static trail => trail.Half > SideTrack));

    /// <summary>Where people stand together instead of going on: around the square, and around the little fire on a lawn.</summary>
    IEnumerable<(P At, double Rx, double Ry)> Grounds =>
    [
        .. _map < 2 ? [(new P(0, 38), 326.0, 202.0)] : Array.Empty<(P, double, double)>(),
        .. _map != 2 && Supper is { } fire ? [(fire + new P(0, 6), SupperWide, SupperDeep)] : Array.Empty<(P, double, double)>(),
    ];

    Wear Trod(IEnumerable<Trail> trails)
    {
        P to = new(Math.Ceiling(_w / 2 / Grain) * Grain, Math.Ceiling(_h / 2 / Grain) * Grain), from = to * -1;
        int wide = (int)Math.Round(2 * to.X / Grain) + 1, high = (int)Math.Round(2 * to.Y / Grain) + 1;
        double[,] deep = new double[wide, high], share = new double[wide, high];
        for (int x = 0; x < wide; x++) for (int y = 0; y < high; y++) deep[x, y] = -Wear.Beyond;
        foreach (var trail in trails)
        {
            double soft = 1.1 * Math.Min(trail.Half, 26);
            foreach (var ((x, y), (own, part)) in Trod(trail, from, wide, high))
            {
                double joined = Math.Max(soft - Math.Abs(own - deep[x, y]), 0) / soft;
                deep[x, y] = Math.Max(own, deep[x, y]) + joined * joined * soft / 4;
                share[x, y] = Math.Max(part, share[x, y]);
            }
        }
        foreach (var (at, rx, ry) in Grounds)
            for (int x = 0; x < wide; x++)
                for (int y = 0; y < high; y++)
                {
                    P q = from + new P(x, y) * Grain - at;
                    if (Math.Abs(q.X) > rx + Wear.Beyond || Math.Abs(q.Y) > ry + Wear.Beyond) continue;
                    double own = 5 * Wave(q.X / 44, ry) + 5 * Wave(q.Y / 38, rx)
                        - Beyond(q + new P(0.1, 0.1), rx, ry), joined = Math.Max(34 - Math.Abs(own - deep[x, y]), 0) / 34;
                    deep[x, y] = Math.Max(own, deep[x, y]) + joined * joined * 8.5;
                    share[x, y] = Math.Max(own / 110, share[x, y]);
                }
        return new(from, to, deep, share);
    }

    static Dictionary<(int X, int Y), (double Deep, double Share)> Trod(Trail trail, P from, int wide, int high, Func<P, double, double> half)
    {
        Dictionary<(int X, int Y), (double Deep, double Share)> found = [];
        foreach (var (i, q) in Evenly([.. Along(trail.Way, 9)], 6).Prepend(trail.Way[0]).Append(trail.Way[^1]).Index())
        {
            double own = half(q, 6 * i), reach = own + Wear.Beyond;
            for (int x = Math.Max(0, (int)((q.X - reach - from.X) / Grain)); x < Math.Min(wide, (q.X + reach - from.X) / Grain); x++)
                for (int y = Math.Max(0, (int)((q.Y - reach - from.Y) / Grain)); y < Math.Min(high, (q.Y + reach - from.Y) / Grain); y++)
                {
                    // a way looks narrower where it runs across
                    double far = new P(from.X + x * Grain - q.X, (from.Y + y * Grain - q.Y) / 0.86).Length;
                    if (own - far > found.GetValueOrDefault((x, y), (-Wear.Beyond, 0)).Deep) found[(x, y)] = (own - far, 1 - far / Math.Max(own, 1));
                }
        }
        return found;
    }

    /// <summary>It is as wide as people needed it there: here two went side by side, and there one behind the other.</summary>
    Dictionary<(int X, int Y), (double Deep, double Share)> Trod(Trail trail, P from, int wide, int high)
    {
        double length = Length([.. Along(trail.Way, 9)]);
        bool isPaved = trail.Half >= Pavement && _map == 2;
        // by night Quarrel's would be roots
        double uneven = _map == 2 ? 0.3 : 1;
        // what is so short would be nothing but a thorn
        P[] lost = length < 220 ? [] : [.. new[] { trail.Way[0], trail.Way[^1] }
            .Where(end => !IsOnStage(end) && !_houses.Any(house => (house - end).Length < 180)
                && !Trails.Any(other => other.Way != trail.Way && Distance(end, other.Way) < other.Half + 6))];
        return Trod(trail, from, wide, high, (q, far) =>
        {
            double half = isPaved ? Width(trail, q) * (1 + 0.04 * Wave(far / 62, trail.Seed))
                : Math.Max(8, Width(trail, q)) * (1.06 + uneven * (0.34 * Wave(far / 190, trail.Seed) + 0.08 * Wave(far / 46, trail.Seed + 3)));
            // fewer and fewer have gone on, and then there is snow
            double left = lost.Length == 0 || trail.Opens ? 1 : Ease(lost.Min(end => (end - q).Length) / Math.Min(110, 0.4 * length));
            if (trail.Fades) left = Math.Min(left, 1 - Ease((far / length - 0.4) / 0.55));
            return half * left - 9 * (1 - left);
        });
    }

    /// <summary>The outline of all places at which something is more than nothing.</summary>
    static string Brim(Wear wear, Func<P, double> height, P moved) =>
        string.Concat(Contour(height, wear.From, wear.To, Grain).Select(edge => Evenly([.. edge, edge[0]], 11).Select(q => q + moved).ToArray())
            .Where(static edge => edge.Length > 4).Select(static edge => G.Blob(edge)));

    /// <summary>All ways, so many pixels wider, here more and there less.</summary>
    static string Brim(Wear wear, double more, P moved) => Brim(wear, q =>
        wear.DeepAt(q) is var deep && Math.Abs(deep + more) > 30 ? deep + more : deep + more + 2 * (Wave(q.X / 34, 0) + Wave(q.Y / 30, 5)), moved);

    /// <summary>The same as far as the square, which the fire lights by itself.</summary>
    string BrimOutside(Wear wear, double more, P moved) => _map > 1 ? Brim(wear, more, moved)
        : Brim(wear, q => Math.Min(wear.DeepAt(q) + more, Beyond(q - new P(0.1, 40.1), 315, 190)), moved);

    /// <summary>Earth and pressed snow between low banks: the one towards the sun throws its shade on the way, the other one on the snow beyond it.</summary>
    void Worn(Pic p, P mid, bool isBare)
    {
        string bright = Pal.Mix(_land.Path, "#FFF0D2", _map switch { 1 => 0.14, 2 => 0.5, _ => 0.3 });
        string earth = Towards(mid, bright), trodden = Towards(mid, Pal.Mix(bright, _land.Clear, _map switch { 1 => 0.1, 2 or 3 => 0.16, _ => 0.34 })),
            cut = Towards(mid, Pal.Mix(_land.PathEdge, "#7C84C4", isBare ? 0.1 : 0.4)), worn = Towards(mid, Pal.Mix(_land.Path, bright, _map == 2 ? 0.4 : 0));
        if (!isBare) Banks(p, mid);
        string all = Brim(Everywhere, 0, mid + new P(0, 5));
        p.Fill(all, cut).Inside(all, Brim(Everywhere, -1, mid + new P(3, 11)), trodden);
        string roads = Brim(Roads, 0, mid + new P(0, 5));
        p.Inside(roads, Brim(Roads, -2, mid + new P(3, 11)), earth);
        p.Fill(Brim(Roads, q => Roads.ShareAt(q) - 0.42 + 0.16 * (Wave(q.X / 60, 3) + Wave(q.Y / 52, 8)), mid + new P(1, 8)), worn, 0.8);
        Ruts(p, mid);
        if (_land.Moat) Climb(p, mid);
        foreach (var (i, door) in Thresholds.Index()) Flagstones(p, [.. door.Select(q => q + mid)], i);
    }

    /// <summary>Wheels have left their marks on the broad ways and feet on the others, here more and there less, and none where two of them meet.</summary>
    void Ruts(Pic p, P mid)
    {
        string ruts = "", steps = "";
        foreach (var trail in Trails.Where(trail => _map != 2 || trail.Half < Pavement))
        {
            P[] way = [.. Evenly([.. Along(trail.Way, 9)], 13)];
            bool IsPlain(int i) => !Trails.Any(other => other.Way != trail.Way && Distance(way[i], other.Way) < other.Half + 0.5 * trail.Half);
            foreach (int side in new[] { -1, 1 })
            {
                List<P> rut = [];
                for (int i = 1; i < way.Length; i++)
                {
                    bool isSeen = Wave(i / 5.0, trail.Seed + 2 * side) > -0.2 && i < way.Length - 1 && Everywhere.DeepAt(way[i]) > 4 && IsPlain(i);
                    P on = way[Math.Min(i + 1, way.Length - 1)] - way[i - 1], aside = new P(-on.Y, 0.86 * on.X) * (side / Math.Max(on.Length, 0.01));
                    P at = way[i] + mid + new P(1, 8);
                    if (trail.Half <= 17)
                    {
                        if (isSeen && i % 4 == side + 1 && at + aside * (0.32 * trail.Half) is var foot) steps += G.Ellipse(foot.X, foot.Y, 5.6, 3.6);
                        continue;
                    }
                    if (isSeen) rut.Add(at + aside * (0.36 * Width(trail, way[i])));
                    else
                    {
                        if (rut.Count > 3) ruts += G.Curve([.. rut]);
                        rut.Clear();
                    }
                }
            }
        }
        string pressed = Towards(mid, Pal.Mix(_land.Path, _land.PathEdge, 0.5));
        p.Line(ruts, pressed, 5.4, 0.62).Fill(steps, pressed, 0.6);
    }

    /// <summary>Between the two rocks behind the clay one goes up over flat stones.</summary>
    void Climb(Pic p, P mid)
    {
        const double high = 16;
        P from = Scarp[^1], to = FarScarp[0];
        foreach (var trail in Trails)
            foreach (P q in Evenly([.. Along(trail.Way, 9)], high).Where(q => q.X > from.X && q.X < to.X && q.Y > from.Y - 6 && q.Y < from.Y + 88)
                .OrderBy(static q => q.Y))
            {
                double half = 0.94 * trail.Half + 5 * Chance((int)q.Y + 9950);
                string Slab(double down) => G.Round(0.5, new[] { (-1.0, -5.0), (-0.3, -7), (0.96, -5), (1.04, 4), (0.2, 6), (-1.06, 4) }
                    .Select(corner => q + mid + new P(corner.Item1 * half, corner.Item2 + 8 + down)).ToArray());
                p.Fill(Slab(6), Pal.Mix(Sinter.Deep, Pal.Stone.Shade, 0.5)).Fill(Slab(0), Pal.Mix(Sinter.Base, Pal.Stone.Light, 0.4));
            }
    }

    /// <summary>The last steps of each way to a door.</summary>
    IEnumerable<P[]> Thresholds => from house in _houses let door = house + new P(-40, 46)
        let way = Trails.Select(static trail => trail.Way).FirstOrDefault(way => (way[^1] - door).Length < 12 || (way[0] - door).Length < 12)
        where way != null select Evenly([.. Along((way[0] - door).Length < 12 ? way : [.. way.Reverse()], 9)], _map == 1 ? 30 : 21)
            .Skip(1).Take(_map == 1 ? 2 : 4).ToArray();

    static readonly Tone Boards = new("#E6C49C", "#C89C72", "#986C50", "#5F4238");
    static readonly Tone Weatherbeaten = new("#EDEAF2", "#D3CFDF", "#A49FBC", "#6F6B92");

    /// <summary>Before a door nobody wants to stand in mud: Haymoor has laid boards there, and the others flat stones.</summary>
    void Flagstones(Pic p, P[] way, int seed)
    {
        foreach (var (i, q) in way.Index())
        {
            P at = q + new P(_map == 1 ? 0 : (i + seed) % 2 * 9 - 4, 8);
            double wide = (_map == 1 ? 13 : 9) + 4 * Chance(seed * 9 + i + 9700);
            Tone stone = _map switch { 1 => Boards, 2 => Flagging, 3 => Sinter, _ => Weatherbeaten };
            string slab = _map == 1 ? G.Poly(at + new P(-wide - 3, -4), at + new P(wide, -7), at + new P(wide + 3, 3), at + new P(-wide, 6))
                : Rough(at, wide, 6.4, seed + i, 0.08);
            p.Fill(slab, Pal.Mix(stone.Shade, _land.PathEdge, 0.4), xf: "translate(1 3)").Fill(slab, Pal.Mix(stone.Light, stone.Base, 0.4));
        }
    }

    /// <summary>Where the fire has laid the land bare, grass leans over the edges of ways.</summary>
    public static Pic Overgrown(int map)
    {
        Pic p = new(1300, 900);
        Of(map).Overgrown(p, new(p.W / 2, p.H / 2));
        return p;
    }

    void Overgrown(Pic p, P mid)
    {
        string[] blades = ["#6FAE54", "#86BE5C", "#A3BE60"];
        foreach (var trail in Trails.Where(static trail => trail.Half > SideTrack))
            foreach (var (i, q) in Evenly([.. Along(trail.Way, 9)], 30).Index())
            {
                int side = i % 2 == 0 ? 1 : -1;
                double turn = Chance(trail.Seed * 3 + i + 9800);
                // where it is green from the first fires on
                if (turn < 0.4 || new P(q.X / 560, q.Y / 370).Length > 1 || OnPlaza(q * 1.2)) continue;
                P at = q + new P(side * 0.6, 0.8) * Width(trail, q);
                while (Everywhere.DeepAt(at) > 1) at += new P(side * 3, 3);
                if (Everywhere.DeepAt(at) < -12) continue;
                for (int k = 0; k < 3; k++) Tuft(p, at + mid + new P(12 * k - 12, 9 + 2 * k), 0.5 + 0.4 * Chance(i * 3 + k + 9900), blades[(i + k) % 3]);
            }
    }

    /// <summary>What feet have pushed aside lies along the ways, but not everywhere.</summary>
    void Banks(Pic p, P mid)
    {
        double High(P q) => 15 * Ease(0.62 + 0.9 * (Wave(q.X / 120, 2) + Wave(q.Y / 96, 7))) * (InCourt(q) ? 0 : 1) * (_map == 3 ? Ease((ColdAt(q) - 20) / 60) : 1);
        string Bank(double more, P moved) => Brim(Everywhere, q => Everywhere.DeepAt(q) is var deep && deep is < -20 or > 4 ? deep : deep + High(q) * more, mid + moved);
        p.Fill(Bank(1, new(5, 12)), Pal.Mix(_land.Clear, "#5470BE", 0.34), 0.8).Fill(Bank(1, new(0, 3)), Lip);
    }
}
