namespace Brindlemoor.Art;

/// <summary>Haymoor's two faces of hay: the meadow around its fire, mown round and round, and the field before the village, of which the snow has left the stubble.</summary>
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

    /// <summary>Haymoor's fields lie around its fire as the rays around a sun, with quiet snow between them: their corners, from the one that is nearest to the fire on.</summary>
    static readonly P[][] Acres =
    [
        [new(-400, 712), new(-60, 722), new(420, 706), new(880, 700), new(1050, 940), new(1120, 1090), new(320, 1112), new(-500, 1084), new(-560, 960)],
        [new(1090, 656), new(1350, 610), new(1600, 580), new(1650, 780), new(1740, 1010), new(1900, 1250), new(1480, 1260), new(1270, 960)],
    ];

    /// <summary>What they will mow next lies behind the sawmill, square to the houses: its near left corner, and how long and how deep it is.</summary>
    static readonly P Sown = new(-330, -790), Aside = Iso.At(1, 0, 0), Behind = Iso.At(0, 1, 0);
    const double Long = 620, Depth = 410;

    static P InWheat(double along, double behind) => Sown + Aside * along + Behind * behind;

    static readonly P[] Wheat = [InWheat(0, 0), InWheat(Long, 0), InWheat(Long, Depth), InWheat(0, Depth)];

    /// <summary>What was mown up to there lies a little below the snow around it.</summary>
    static string Acre(P[] corners, P mid, double more, P moved = default)
    {
        P heart = corners.Aggregate((a, b) => a + b) * (1.0 / corners.Length);
        return G.Blob([.. corners.Select((q, i) => (From: q, To: corners[(i + 1) % corners.Length])).SelectMany((side, i) => Enumerable.Range(0, 6).Select(k => (At: P.Mix(side.From, side.To, 0.08 + 0.168 * k), Seed: i * 6 + k)))
            .Select(q => (q.At, q.Seed, Away: q.At - heart)).Select(q => q.At + moved + mid + q.Away * ((more + 13 * Wave(q.Seed * 0.9, heart.X)) / q.Away.Length))]);
    }

    /// <summary>Whether a place lies in one of them, or so near.</summary>
    bool InAcre(P q, double room) => _map == 1 && Acres.Append(Wheat).Any(corners => corners.Select((a, i) => (A: a, B: corners[(i + 1) % corners.Length])).ToArray() is var sides
        && (sides.Count(side => side.A.Y > q.Y != side.B.Y > q.Y && q.X < side.A.X + (q.Y - side.A.Y) * (side.B.X - side.A.X) / (side.B.Y - side.A.Y)) % 2 == 1 || room > 0 && sides.Any(side => Distance(q, side.A, side.B) < room)));

    void Fields(Pic p, P mid)
    {
        if (_map != 1) return;
        foreach (P[] corners in Acres)
        {
            string edge = Acre(corners, mid, 0);
            p.Fill(Acre(corners, mid, 22), Lip, 0.6).Fill(Acre(corners, mid, 12), Lip).Fill(edge, Pal.Mix(_land.Clear, "#8A7CC0", 0.6)).Clipped(Furrows(corners, mid), 0, 0, Acre(corners, mid, -5, new(3, 9)));
        }
        p.Fill(Acre(Wheat, mid, 30), Lip, 0.6).Fill(Acre(Wheat, mid, 18), Lip).Fill(Acre(Wheat, mid, 4), Pal.Mix(Shorn.Base, Shorn.Shade, 0.5));
        p.Fill(Acre(Wheat, mid, 0, new(26, 12)), Iso.ShadowTone, 0.2).Add(Standing(), mid.X, mid.Y);
    }

    /// <summary>Row before row, each as high as a child: its ears stand before the stalks of the next.</summary>
    Pic Standing()
    {
        const int rows = 11;
        const double high = 44;
        var p = new Pic();
        for (int row = rows - 1; row >= 0; row--)
        {
            double behind = Depth * row / (rows - 1), start = 14 * Chance(row + 4100), end = Long - 14 * Chance(row + 4200);
            var (ears, sunny, stalks) = ("", "", "");
            List<P> top = [];
            for (double at = start; at <= end; at += 19)
            {
                int seed = row * 97 + (int)at;
                // the wind goes over them in waves
                double up = high + 7 * Wave(at / 70 + row * 0.8, row) + 7 * Chance(seed), lean = 5 + 4 * Chance(seed + 50);
                P foot = InWheat(at, behind), head = foot + new P(lean, -up);
                top.Add(head + new P(0, 8));
                string ear = G.Blob(head + new P(-7, 9), head + new P(-5, -6), head + new P(3, -15), head + new P(8, -4), head + new P(5, 10));
                if (Chance(seed + 900) > 0.4) sunny += ear;
                else ears += ear;
                if (row == 0 || at + 19 > end) stalks += G.Line(foot + new P(0, -2), head + new P(-2, 10));
            }
            p.Fill(G.Poly([.. top, InWheat(end + 4, behind), InWheat(start - 4, behind)]), Pal.Mix(Shorn.Base, Shorn.Shade, row == 0 ? 0.75 : 0.5));
            p.Line(stalks, Shorn.Deep, 4, 0.6).Fill(ears, Shorn.Base).Fill(sunny, Shorn.Light);
        }
        return p;
    }

    /// <summary>So many furrows run towards the fire from all sides.</summary>
    const int Furrow = 92;

    static P Away(P fire, double furrow, double far) => Math.Tau * furrow / Furrow is var turn ? fire + new P(far * Math.Cos(turn), 0.66 * far * Math.Sin(turn)) : fire;

    /// <summary>What was sown between the furrows of a field, each row with its number and its two ends. No two are alike, or they would be boards.</summary>
    static IEnumerable<(int Row, double Near, double Far, string Shape)> Rows(P[] corners, P fire)
    {
        P[] seen = [.. corners.Select(static q => new P(q.X, (q.Y - 60) / 0.66))];
        double[] turns = [.. seen.Select(static q => (Math.Atan2(q.Y, q.X) / Math.Tau + 1) % 1 * Furrow)];
        double near = seen.Min(static q => q.Length) - 60, far = seen.Max(static q => q.Length) + 60;
        for (int row = (int)turns.Min() - 1; row <= turns.Max() + 1; row++)
        {
            P Edge(int side, int k) => Away(fire, row + side * (0.27 + 0.07 * Wave(k * 0.7 + row, side + row * 3)), near + (far - near) * k / 24);
            yield return (row, near, far, G.Blob([.. Enumerable.Range(0, 25).Select(k => Edge(-1, k)), .. Enumerable.Range(0, 25).Reverse().Select(k => Edge(1, k))]));
        }
    }

    /// <summary>Stubble stands in rows, and snow lies in some of the furrows between them.</summary>
    Pic Furrows(P[] corners, P mid)
    {
        P fire = mid + new P(0, 60);
        var p = new Pic().Fill(Acre(corners, mid, 30), Pal.Mix(Shorn.Base, Shorn.Shade, 0.16));
        var (dark, pale) = ("", "");
        foreach (var (row, near, far, shape) in Rows(corners, fire))
        {
            p.Fill(shape, Pal.Mix(Shorn.Base, Shorn.Light, 0.6));
            for (double at = near; at < far; at += 40 + 22 * Chance(row * 61 + (int)at))
            {
                P q = Away(fire, row + 0.16 * (Chance(row * 67 + (int)at) - 0.5), at);
                double size = 0.6 + at / 1900;
                dark += G.Line(q + new P(-6 * size, 0), q + new P(-8 * size, -12 * size)) + G.Line(q + new P(6 * size, 0), q + new P(9 * size, -11 * size));
                pale += G.Line(q + new P(0, 1), q + new P(0, -15 * size));
            }
            for (int k = 0; k < 2; k++)
            {
                if (Chance(row * 2 + k + 3600) > 0.5) continue;
                double start = near + (far - near) * (k + 0.8 * Chance(row * 2 + k + 3700)) / 2;
                P head = Away(fire, row + 0.5, start), end = Away(fire, row + 0.5, start + 160 + 260 * Chance(row + k + 3800)), aside = new P(end.Y - head.Y, head.X - end.X) * (10 / (end - head).Length);
                p.Fill(G.Blob(head, P.Mix(head, end, 0.3) + aside * 0.8, P.Mix(head, end, 0.6) + aside * 0.6, end, P.Mix(head, end, 0.7) - aside, P.Mix(head, end, 0.3) - aside * 0.7), "#FFFDF8", 0.94);
            }
        }
        return p.Line(dark, Shorn.Shade, 4, 0.7).Line(pale, Shorn.Light, 4);
    }

    /// <summary>The fields alone, to be laid over them in the light of the hour: blue evenings would turn gold to mud. The farther from the fire, the less is seen.</summary>
    public static Pic Gold()
    {
        var p = new Pic(3000, 2400);
        // its middle, from that of the land
        P mid = new P(p.W / 2, p.H / 2) - new P(700, 250), fire = mid + new P(0, 60);
        string Seen(string gold, double strength) => Defs.Around(fire, 2300, 1500, (0.3, gold, strength), (0.5, gold, 0.8 * strength), (0.9, gold, 0.3 * strength));
        foreach (P[] corners in Acres)
        {
            var rows = new Pic().Fill(G.Rect(0, 0, p.W, p.H), Seen(Shorn.Base, 1));
            foreach (var row in Rows(corners, fire)) rows.Fill(row.Shape, Seen(Shorn.Light, 0.4));
            p.Clipped(rows, 0, 0, Acre(corners, mid, -12, new(3, 9)));
        }
        return p.Fill(Acre(Wheat, mid, -4, new(0, -34)), Seen(Shorn.Light, 0.4));
    }
}
