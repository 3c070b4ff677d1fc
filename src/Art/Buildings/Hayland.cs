namespace Brindlemoor.Art;

/// <summary>Haymoor's land: the meadow around its fire, mown round and round, stubble in the snow before the village, and behind it the wheat that nobody got round to.</summary>
public sealed partial class Ground
{
    /// <summary>Whoever mows begins at the fire and walks around it until the grass ends: from afar one sees his rounds. At its rim it is white with frost.</summary>
    Pic Swaths()
    {
        const double rx = 600, ry = 400;
        var p = new Pic(2.7 * rx, 2.6 * ry);
        P mid = new(p.W / 2, p.H / 2);
        P At(double turn, double far) => mid + new P(Math.Cos(turn) * rx * far, Math.Sin(turn) * ry * far);
        double Reach(double turn) => 0.92 + 0.04 * Math.Sin(2 * turn + 2) + 0.03 * Math.Sin(3 * turn + 2) + 1.5 * Bays(turn);
        string Ring(double more, double far = 1) => G.Blob([.. Enumerable.Range(0, 160).Select(i => Math.Tau * i / 160).Select(turn => At(turn, Reach(turn) * far) + new P(Math.Cos(turn), Math.Sin(turn) * 0.7) * more)]);
        // the nearer to the fire, the rounder
        double Round(double turn, double far) => far * (0.92 + (Reach(turn) - 0.92) * far * far);
        // the first grass stands in rime
        p.Fill(Ring(11), "#FFFFFF").Fill(Ring(0), "#BEDDB0");
        const int rounds = 7;
        for (int i = 0; i < rounds; i++)
        {
            // as a mower sways, so do his rounds
            double far = 0.975 - 0.09 * i, warm = i / (rounds - 1.0);
            string grass = Pal.Mix(i % 2 == 0 ? "#86C062" : "#90C868", i % 2 == 0 ? "#A2D068" : "#AED870", warm);
            p.Fill(G.Blob([.. Enumerable.Range(0, 72).Select(k => Math.Tau * k / 72).Select(turn => At(turn, Round(turn, far)))]), grass);
        }
        // short strokes of the scythe along them
        var (dark, pale) = ("", "");
        for (int i = 0; i < 70; i++)
        {
            int round = i % rounds;
            double turn = 2.4 * i, far = 0.905 - 0.09 * round, length = 0.05 + 0.05 * Chance(i + 3600);
            string stroke = G.Curve([.. Enumerable.Range(0, 4).Select(k => At(turn + length * k / 3, Round(turn + length * k / 3, far)))]);
            if (i % 3 == 0) pale += stroke;
            else dark += stroke;
        }
        p.Line(dark, "#6BA552", 4, 0.55).Line(pale, "#C6E48C", 4, 0.6);
        // behind the furnace it is dark, so that copper and gold stand out
        p.Fill(G.Ellipse(mid.X, mid.Y - 160, 320, 170), Defs.Radial((0, "#3C8A4A", 0.5), (0.5, "#3C8A4A", 0.36), (1, "#3C8A4A", 0)), solid: false);
        return p;
    }

    /// <summary>A field lies along the village: its edge towards the fire, and the other one, both from the left on.</summary>
    sealed record Acre(int Rows, P[] Near, P[] Far)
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

        /// <summary>All of it, so many pixels larger: its corners are round, and snow has come in over its edge in wide lobes.</summary>
        public string Earth(P mid, double more, double seed)
        {
            static double Corner(double t) => Math.Sign(t) * Math.Pow(Math.Abs(t), 0.6);
            P heart = At(0.5, 0.5);
            return G.Blob([.. Enumerable.Range(0, 90).Select(i => Math.Tau * i / 90).Select(turn => (Turn: turn, In: 1 - 0.07 * Math.Abs(Wave(turn * 3, seed)))).Select(q => At(0.5 + 0.5 * q.In * Corner(Math.Cos(q.Turn)), 0.5 + 0.5 * q.In * Corner(Math.Sin(q.Turn)))).Select(q => mid + q + (q - heart) * (more / (q - heart).Length))]);
        }

        /// <summary>How much of a row so deep in the field there is, from its middle to either end.</summary>
        public static double Reach(double deep) => 0.5 * Math.Pow(1 - Math.Pow(Math.Abs(2 * deep - 1), 3.4), 0.3);

        /// <summary>A row that runs as the land does, and thins out at both ends.</summary>
        public string Strip(P mid, double from, double to, double deep, double half, double seed)
        {
            const int steps = 30;
            P Edge(int i, int side) => mid + At(from + (to - from) * i / steps, deep + side * half * Math.Pow(Math.Sin(Math.PI * (i + 0.2) / (steps + 0.4)), 0.34) * (1 + 0.3 * Wave(i * 0.5, seed + side)));
            return G.Blob([.. Enumerable.Range(0, steps + 1).Select(i => Edge(i, -1)), .. Enumerable.Range(0, steps + 1).Reverse().Select(i => Edge(i, 1))]);
        }
    }

    /// <summary>They lie around Haymoor's fire as a wreath, mown before the village and standing behind it.</summary>
    static readonly Acre[] Mown =
    [
        new(7, [new(-470, 812), new(-250, 752), new(0, 734), new(300, 744), new(600, 744), new(880, 716), new(1050, 682)], [new(-580, 1090), new(-290, 1124), new(0, 1134), new(320, 1144), new(660, 1138), new(970, 1096), new(1180, 1046)]),
        new(7, [new(1190, 664), new(1330, 624), new(1480, 596), new(1640, 560)], [new(1330, 1016), new(1500, 972), new(1690, 900), new(1880, 800)]),
    ];

    static readonly Acre Wheat = new(10, [new(-410, -776), new(-220, -716), new(0, -682), new(200, -674), new(370, -704)], [new(-340, -870), new(-150, -884), new(60, -892), new(250, -880), new(390, -784)]);

    /// <summary>So close to each other that nobody walks between them.</summary>
    IEnumerable<P[]> Ripe => _map != 1 ? [] : from deep in new[] { 0, 0.34, 0.67, 1 } select Enumerable.Range(0, 9).Select(i => Wheat.At(i / 8.0, deep)).ToArray();

    /// <summary>Whether a place lies in one of them, or so near.</summary>
    bool InAcre(P q, double room) => _map == 1 && Mown.Append(Wheat).Select(static acre => acre.Corners).Any(corners => corners.Select((a, i) => (A: a, B: corners[(i + 1) % corners.Length])).ToArray() is var sides
        && (sides.Count(side => side.A.Y > q.Y != side.B.Y > q.Y && q.X < side.A.X + (q.Y - side.A.Y) * (side.B.X - side.A.X) / (side.B.Y - side.A.Y)) % 2 == 1 || room > 0 && sides.Any(side => Distance(q, side.A, side.B) < room)));

    void Fields(Pic p, P mid)
    {
        if (_map != 1) return;
        foreach (var (i, acre) in Mown.Index()) Stubble(p, mid, acre, 10 * i + 3);
        p.Fill(Wheat.Earth(mid + new P(10, 6), 16, 5), Iso.ShadowTone, 0.2).Fill(Wheat.Earth(mid, 4, 5), Pal.Mix(Shorn.Base, Shorn.Shade, 0.7));
        p.Fill(Strip([.. new[] { 0, 0.3, Trodding }.Select(deep => mid + Wheat.At(Lane, deep))], 46, 0.1, 4), _land.Clear);
        Standing(p, mid);
    }

    /// <summary>Its rows, each with how deep in the field it lies.</summary>
    IEnumerable<(int Row, double Deep, string Shape)> Swathes(Acre acre, P mid, int seed)
    {
        for (int row = 0; row < acre.Rows; row++)
        {
            double deep = (row + 0.5) / acre.Rows, reach = Acre.Reach(deep);
            double from = 0.5 - reach + 0.05 * Chance(seed + row * 3 + 4300), to = 0.5 + reach - 0.05 * Chance(seed + row * 3 + 4400);
            yield return (row, deep, acre.Strip(mid, from, to, deep, 0.33 / acre.Rows, seed + row));
        }
    }

    /// <summary>Rows follow the land, with snow in the furrows; it has come in over the edge, and no line parts the two.</summary>
    void Stubble(Pic p, P mid, Acre acre, int seed)
    {
        string earth = acre.Earth(mid, 0, seed);
        p.Fill(acre.Earth(mid, 26, seed), Lip, 0.6).Fill(acre.Earth(mid, 14, seed), Lip).Fill(earth, Pal.Mix(_land.Clear, "#8A7CC0", 0.36));
        var rows = new Pic().Fill(acre.Earth(mid, 30, seed), Pal.Mix(Shorn.Base, Shorn.Shade, 0.34));
        var (dark, pale) = ("", "");
        foreach (var (row, deep, shape) in Swathes(acre, mid, seed))
        {
            rows.Fill(shape, Pal.Mix(Shorn.Base, Shorn.Light, 0.25 + 0.4 * Chance(seed + row + 4500)));
            for (double along = 0.02; along < 0.98; along += 0.022 + 0.03 * Chance(row * 61 + (int)(along * 1000) + seed))
            {
                P q = mid + acre.At(along, deep + 0.4 * (Chance(row * 67 + (int)(along * 1000)) - 0.5) / acre.Rows);
                dark += G.Line(q + new P(-6, 0), q + new P(-9, -13)) + G.Line(q + new P(6, 0), q + new P(10, -12));
                pale += G.Line(q + new P(0, 1), q + new P(0, -17));
            }
        }
        rows.Line(dark, Shorn.Shade, 4.6, 0.7).Line(pale, Shorn.Light, 4.6);
        p.Clipped(rows.Fill(string.Concat(Blown(acre, mid, seed)), "#FFFDF8"), 0, 0, acre.Earth(mid + new P(3, 8), -4, seed));
    }

    /// <summary>Snow that the wind has driven into the furrows from both ends: each outline runs against that of the field, in which it can be left out.</summary>
    IEnumerable<string> Blown(Acre acre, P mid, int seed)
    {
        for (int row = 1; row < acre.Rows; row++)
            foreach (int side in new[] { -1, 1 })
            {
                double deep = (double)row / acre.Rows, end = 0.5 + side * (Acre.Reach(deep) + 0.03), length = 0.08 + 0.24 * Chance(seed + row * 5 + side + 4700);
                P Edge(int i, double half) => mid + acre.At(end - side * length * i / 8, deep + side * half * (1 - i / 8.0) / acre.Rows);
                yield return G.Blob([.. Enumerable.Range(0, 9).Select(i => Edge(i, -0.23)), .. Enumerable.Range(0, 9).Reverse().Select(i => Edge(i, 0.23))]);
            }
    }

    /// <summary>Row before row, each as high as a child: its ears stand before the stalks of the next.</summary>
    void Standing(Pic p, P mid)
    {
        foreach (var (row, foot, ears, sunny, stalks) in Ears(mid))
            p.Fill(foot, Pal.Mix(Shorn.Base, Shorn.Shade, row == 0 ? 0.8 : 0.5)).Line(stalks, Shorn.Deep, 4, 0.6).Fill(ears, Shorn.Base).Fill(sunny, Shorn.Light);
        // the wind has laid snow against them
        for (int i = 0; i < 26; i++)
        {
            double along = (i + 0.8 * Chance(i + 4900)) / 26, size = 16 + 26 * Chance(i + 5000);
            if (Chance(i + 5100) < 0.24 || Math.Abs(along - Lane) < 0.07) continue;
            Lump(p, mid + Wheat.At(along, 0) + new P(0, 3), size);
        }
    }

    /// <summary>Where somebody has trodden a way into it, along its front, and how deep in it he gave up.</summary>
    const double Lane = 0.53, Trodding = 0.62;

    IEnumerable<(int Row, string Foot, string Ears, string Sunny, string Stalks)> Ears(P mid)
    {
        const double high = 46, apart = 17;
        for (int row = Wheat.Rows - 1; row >= 0; row--)
        {
            double deep = row / (Wheat.Rows - 1.0), length = (Wheat.At(1, deep) - Wheat.At(0, deep)).Length;
            var (all, ears, sunny, stalks) = ("", "", "", "");
            List<P> top = [], bottom = [];
            void End()
            {
                bottom.Reverse();
                if (top.Count > 1) all += G.Poly([.. top, .. bottom]);
                top.Clear();
                bottom.Clear();
            }
            for (double far = 60 * Chance(row + 4100); far < length - 60 * Chance(row + 4200); far += apart)
            {
                int seed = row * 97 + (int)far;
                if (deep < Trodding && Math.Abs(far - length * Lane) < 40 - 20 * deep)
                {
                    End();
                    continue;
                }
                // the wind goes over them in waves
                double wind = Wave(far / 90 + row * 0.5, 4), up = high + 8 * wind + 12 * Chance(seed), lean = 6 + 6 * wind;
                P foot = mid + Wheat.At(far / length, deep), head = foot + new P(lean, -up);
                top.Add(head + new P(0, 10));
                bottom.Add(foot + new P(0, 4 * Chance(seed + 30)));
                string ear = G.Blob(head + new P(-7, 10), head + new P(-5, -6), head + new P(3 + lean * 0.4, -18), head + new P(7, -4), head + new P(4, 11));
                if (Chance(seed + 900) + 0.4 * wind > 0.5) sunny += ear;
                else ears += ear;
                if (row == 0) stalks += G.Line(foot + new P(0, -2), head + new P(-2, 10));
            }
            End();
            yield return (row, all, ears, sunny, stalks);
        }
    }

    /// <summary>What the light finds on the land, to be laid over it in the colour of the hour: blue light alone would turn gold to mud. The farther from the fire, the less is seen.</summary>
    public static Pic Gold()
    {
        var p = new Pic(3800, 2500);
        var land = Of(1);
        // its middle, from that of the land
        P mid = new P(p.W / 2, p.H / 2) - new P(150, 100), fire = mid + new P(0, 60);
        string Seen(string gold, double strength) => Defs.Around(fire, 2300, 1500, (0.2, gold, strength), (0.5, gold, 0.8 * strength), (0.9, gold, 0.3 * strength));
        // as one, or they would be brighter where they meet; people have trodden a place around their little fire
        P supper = mid + land.Supper!.Value + new P(0, 8);
        p.Fill(G.Blob([.. Enumerable.Range(0, 24).Select(i => -Math.Tau * i / 24).Select(turn => supper + new P(206 * Math.Cos(turn), 142 * Math.Sin(turn)))]) + string.Concat(land.Trails.Select(trail => Strip([.. trail.Way.Select(q => q + mid)], trail.Half - 2, 0.13, trail.Seed, new(0, 6)))), Seen("#FFC488", 0.44));
        foreach (var (i, acre) in Mown.Index())
        {
            int seed = 10 * i + 3;
            var rows = new Pic().Fill(G.Rect(0, 0, p.W, p.H), Seen(Pal.Mix(Shorn.Base, Shorn.Shade, 0.4), 0.9));
            foreach (var row in land.Swathes(acre, mid, seed)) rows.Fill(row.Shape, Seen(Shorn.Light, 0.6));
            string earth = acre.Earth(mid + new P(3, 8), -4, seed);
            p.Clipped(new Pic().Clipped(rows, 0, 0, earth + string.Concat(land.Blown(acre, mid, seed))), 0, 0, earth);
        }
        p.Fill(Rough(InFold(0, 0) + mid, 148, 84, 5, 0.08), Seen("#FFD890", 0.6));
        foreach (var (_, foot, ears, sunny, _) in land.Ears(mid)) p.Fill(foot, Seen(Shorn.Shade, 0.5)).Fill(ears, Seen(Shorn.Base, 0.8)).Fill(sunny, Seen(Shorn.Light, 0.95));
        return p;
    }
}
