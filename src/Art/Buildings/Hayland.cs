namespace Brindlemoor.Art;

/// <summary>Haymoor's fields: before the village there is only stubble in the snow.</summary>
public sealed partial class Ground
{
    /// <summary>A field lies along the village: its edge towards the fire, and the other one, both from the left on.</summary>
    sealed record Acre(P[] Near, P[] Far)
    {
        readonly P[] _near = [.. Along(Near, Fine)], _far = [.. Along(Far, Fine)];
        const int Fine = 12;

        static P On(P[] line, double along)
        {
            double at = Math.Clamp(along, 0, 1) * (line.Length - 1);
            int i = Math.Min((int)at, line.Length - 2);
            return P.Mix(line[i], line[i + 1], at - i);
        }

        /// <summary>From 0 at its left end to 1, and from 0 at its near edge to 1.</summary>
        public P At(double along, double deep) => P.Mix(On(_near, along), On(_far, along), deep);

        public P[] Corners { get; } = [.. Near, .. Far.Reverse()];
    }

    /// <summary>Before the village it is mown, behind it the wheat still stands.</summary>
    static readonly Acre Mown = new([new(-470, 880), new(-250, 858), new(0, 850), new(300, 852), new(600, 852), new(880, 836), new(1130, 796), new(1380, 740)],
        [new(-580, 1090), new(-290, 1124), new(0, 1134), new(320, 1144), new(660, 1138), new(970, 1100), new(1280, 1060), new(1560, 960)]);

    /// <summary>The last load stands in the mown one, and a lamp among the last sheaves.</summary>
    static readonly P Wagon = new(690, 930), Sheaves = new(1180, 740);

    /// <summary>Whether a place lies in one of them, or so near.</summary>
    bool InAcre(P q, double room) => _map == 1 && new[] { Mown, Wheat }.Select(static acre => acre.Corners)
        .Any(corners => Inside(corners, q) || room > 0 && corners.Select((a, i) => Distance(q, a, corners[(i + 1) % corners.Length])).Min() < room);

    static bool Inside(P[] corners, P q) =>
        corners.Select((a, i) => (A: a, B: corners[(i + 1) % corners.Length]))
            .Count(side => side.A.Y > q.Y != side.B.Y > q.Y && q.X < side.A.X + (q.Y - side.A.Y) * (side.B.X - side.A.X) / (side.B.Y - side.A.Y)) % 2 == 1;

    void Fields(Pic p, P mid)
    {
        if (_map != 1) return;
        Patchwork(p, mid);
        Stubble(p, mid);
    }

    /// <summary>Walls and stubble once more, above the snow that the last sun whitens: they would be lost in it.</summary>
    public static Pic Farmland()
    {
        var land = Of(1);
        Pic whole = new(4400, 2360), fields = new(whole.W, whole.H);
        P mid = new(whole.W / 2, whole.H / 2);
        land.Patchwork(fields, mid);
        land.Stubble(fields, mid);
        // where carts come in they have worn its edge away
        string earth = land._land.Path;
        fields.Fill(Strip([.. Cartway.Select(q => q + mid)], 20, 0.13, 4),
            Defs.Along(mid + Cartway[0], mid + Cartway[^1], (0.3, earth, 1), (0.6, earth, 0.8), (1, earth, 0)), solid: false);
        land.Enclosures(fields, mid, isBare: false);
        return whole.Fading(fields, 200);
    }

    /// <summary>By which the last load will come home.</summary>
    static readonly P[] Cartway = [new(214, 650), new(240, 720), new(262, 800), new(330, 880), new(450, 940)];

    /// <summary>Rows that lead towards the fire.</summary>
    const int Furrows = 27, Clumps = 22;

    /// <summary>Whoever mows a long field sways a little.</summary>
    static P Furrow(double row, double deep)
    {
        P at = Mown.At((row + 0.5) / Furrows, deep);
        return at + new P((180 - at.X) * 0.34 * (1 - deep) + 9 * Math.Sin(2.6 * deep + 0.5 * row), 0);
    }

    /// <summary>What the scythe has left, row by row. Towards the edge there is less and less of it, and here and there a drift has covered it.</summary>
    IEnumerable<(P At, double Size, int Seed)> Tufts(P mid)
    {
        for (int row = 0; row < Furrows; row++)
            for (int i = 0; i < Clumps; i++)
            {
                int seed = 3 + row * 97 + i;
                double deep = (i + 0.7 * Chance(seed + 4500)) / Clumps, aside = Math.Min(row + 0.5, Furrows - row - 0.5) / 4, inside = Math.Min(1, Math.Min(aside, Math.Min(deep, 1 - deep) * 5));
                if (inside + 0.5 * Chance(seed + 4600) > 0.55 && Wave(row * 0.5 + deep, 2) + Wave(deep * 3, row) > -0.55)
                    yield return (mid + Furrow(row, deep), (0.5 + 0.3 * deep + 0.1 * Chance(seed + 4700)) * (0.7 + 0.3 * inside), seed);
            }
    }

    /// <summary>Stalks of all lengths that fall apart at the top, and those of them that the light finds.</summary>
    (string All, string Sunny) Stalks(P mid)
    {
        var (all, sunny) = ("", "");
        foreach (var (foot, size, seed) in Tufts(mid))
        {
            double lean = 5 * (Chance(seed + 5200) - 0.5);
            string Stalk(double x, double up, double half) => G.Poly(foot + new P(x * 0.7 - half, 3) * size, foot + new P(x * 1.3 + lean - half * 0.6, -up) * size,
                foot + new P(x * 1.3 + lean + half * 0.6, -up) * size, foot + new P(x * 0.7 + half, 3) * size);
            double Up(int i) => 17 + 12 * Chance(seed * 5 + i + 5300);
            all += Stalk(-12, Up(0) - 3, 4) + Stalk(4, Up(2) + 3, 4.4) + Stalk(13, Up(3) - 4, 4);
            sunny += Stalk(-4, Up(1) + 3, 4.2);
        }
        return (all, sunny);
    }

    /// <summary>It lies along the rows in the snow.</summary>
    static string Straw(P mid) =>
        string.Concat(Enumerable.Range(0, Furrows)
            .Select(row => G.Blob([.. Enumerable.Range(0, 9).Select(i => mid + Furrow(row, i / 8.0) - new P(6 + 1.6 * i, 0)),
                .. Enumerable.Range(0, 9).Reverse().Select(i => mid + Furrow(row, i / 8.0) + new P(6 + 1.6 * i, 0))])));

    const string Drifting = "#EEF0FA";

    /// <summary>Its earth lies a little lower than the snow around it.</summary>
    void Stubble(Pic p, P mid)
    {
        string earth = Bed(Mown, mid, 3);
        Bank(p, earth);
        p.Fill(earth, Pal.Mix("#D9A878", Lee, 0.4)).Shifted(earth, 7, 13, "#EFCB8A");
        // the farther from the wagon, the more snow has come since
        P load = mid + Wagon - new P(60, -20);
        string Drifted(string straw, double strength) => Defs.Around(load, 1140, 340, (0, straw, strength), (0.4, straw, 0.8 * strength), (1, straw, 0));
        p.Fill(earth, Defs.Around(load, 1000, 340, (0.3, Drifting, 0), (0.75, Drifting, 0.8), (1, Drifting, 0.95)), solid: false)
            .Fill(Straw(mid), Drifted("#E4B468", 0.8), solid: false);
        var (all, sunny) = Stalks(mid);
        p.Fill(all, Drifted(Pal.Mix(Shorn.Base, Shorn.Shade, 0.5), 1), solid: false).Fill(sunny, Drifted(Shorn.Light, 1), solid: false);
    }

    /// <summary>What the light finds on the land, to be laid over it in the colour of the hour: blue light alone would turn gold to mud. The farther from the fire, the less is seen.</summary>
    public static Pic Gold()
    {
        var p = new Pic(3800, 2500);
        var land = Of(1);
        // its middle, from that of the land
        P mid = new P(p.W / 2, p.H / 2) - new P(150, 100), fire = mid + new P(0, 60);
        // as one, or they would be brighter where they meet; people have trodden a place around their little fire
        P supper = mid + land.Supper!.Value + new P(0, 8);
        p.Fill(G.Blob([.. Enumerable.Range(0, 24).Select(i => -Math.Tau * i / 24)
            .Select(turn => supper + new P((SupperWide - 10) * Math.Cos(turn),
                (SupperDeep - 10) * Math.Sin(turn)))]) + string.Concat(land.Trails.Select(trail => Strip([.. trail.Way.Select(q => q + mid)], trail.Half - 2,
                    0.13, trail.Seed, new(0, 6)))),
            Defs.Around(fire, 2300, 1500, (0.2, "#FFC488", 0.5), (0.45, "#FFC488", 0.36), (0.8, "#FFC488", 0.08)));
        // the wagon's lantern and the lamp at the last sheaves have a pool each, and between them the night is blue
        var mown = land.Stalks(mid);
        foreach (var (at, wide) in new[] { (Wagon + new P(-110, 0), 760.0), (Sheaves + new P(20, 90), 330) })
        {
            P pool = mid + at;
            string Lit(string gold, double strength) => Defs.Around(pool, wide, 0.42 * wide, (0, gold, strength), (0.45, gold, 0.7 * strength), (1, gold, 0));
            string around = G.Ellipse(pool.X, pool.Y, wide, 0.42 * wide);
            p.Fill(around, Lit("#FFBE68", 0.9)).Inside(around, mown.All, Lit("#FFD86C", 0.9)).Inside(around, mown.Sunny, Lit("#FFF8C8", 0.9));
        }
        land.LitWalls(p, mid, Defs.Around(fire, 1640, 1240, (0.25, "#FFCB90", 0.62), (0.6, "#FFCB90", 0.36), (1, "#FFCB90", 0)),
            Defs.Around(fire, 1720, 1400, (0.4, "#FFFFFF", 0.6), (0.75, "#FFFFFF", 0.5), (1, "#FFFFFF", 0)));
        // the rest of the stubble would be black in the blue snow
        p.Fill(Straw(mid) + mown.All + mown.Sunny, "#F4BC50", 0.3);
        P manger = InFold(0, 0) + mid;
        p.Fill(G.Ellipse(manger.X, manger.Y, 180, 114), Defs.Around(manger, 180, 114, (0, "#FFD890", 0.6), (0.5, "#FFD890", 0.5), (1, "#FFD890", 0)));
        return p;
    }
}
