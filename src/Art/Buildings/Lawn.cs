namespace Brindlemoor.Art;

/// <summary>What Haymoor's fire has laid bare: golden stubble as far as the roads, and green grass right around the fire.</summary>
public sealed partial class Ground
{
    /// <summary>Where it ends once the fire is large: at the ring road, below the wheat, and in the west in open snow.</summary>
    static readonly P[] Verge =
    [
        new(846, 8), new(862, 50), new(884, 170), new(890, 325), new(880, 463), new(832, 566), new(707, 604), new(456, 648), new(90, 650), new(-180, 640), new(-368, 616),
        new(-494, 594), new(-612, 554), new(-679, 454), new(-703, 344), new(-716, 240), new(-776, 150), new(-866, 40), new(-916, -70), new(-922, -190), new(-880, -300),
        new(-806, -390), new(-740, -480), new(-680, -570), new(-470, -610), new(-250, -636), new(-160, -720), new(-40, -764), new(100, -764), new(210, -724),
        new(290, -636), new(470, -618), new(680, -580), new(714, -515), new(641, -408),
        new(584, -324), new(620, -250), new(656, -184), new(689, -123), new(736, -74), new(804, -36),
    ];

    /// <summary>The fire of that picture melts so much more than what is drawn.</summary>
    const double Melting = 5 / 3.0, LawnWide = 600, LawnDeep = 400;

    static readonly (double Turn, double Far)[] Verges = [.. Along([.. Verge, Verge[0]], 8).Select(static q => new P(q.X / LawnWide, q.Y / LawnDeep) * (1 / Melting))
        .Select(static q => ((Math.Atan2(q.Y, q.X) + Math.Tau) % Math.Tau, q.Length)).OrderBy(static q => q.Item1)];

    /// <summary>So far it reaches in each direction.</summary>
    static double Reach(double turn)
    {
        turn = (turn % Math.Tau + Math.Tau) % Math.Tau;
        int next = Array.FindIndex(Verges, q => q.Turn > turn);
        var (from, to) = next <= 0 ? (Verges[^1], Verges[0]) : (Verges[next - 1], Verges[next]);
        double step = (to.Turn - from.Turn + Math.Tau) % Math.Tau, gone = (turn - from.Turn + Math.Tau) % Math.Tau;
        return step == 0 ? from.Far : from.Far + (to.Far - from.Far) * gone / step;
    }

    /// <summary>Snow stays longest in the furrows: from all sides it reaches into the field, and a last strip of it lies here and there.</summary>
    Melt Field(P mid) => Melted(mid, LawnWide, LawnDeep, Reach, static q => 30 * Furrowed(q));

    /// <summary>
    /// So far it is always warm enough for grass: beside the fire, and behind it, where copper and gold stand out against it.
    /// In the west a picnic lies on it.
    /// </summary>
    Melt Green(P mid) => Melted(mid - new P(0, 56), 292, 248,
        static turn => 1 + 0.1 * Math.Sin(3 * turn + 0.6) + 0.07 * Math.Sin(5 * turn + 2) + 0.46 * Math.Exp(-Math.Pow((turn - 3.4) / 0.44, 2)),
        static q => 11 * Furrowed(q));

    /// <summary>Between -1 and 1, and much the same along a row.</summary>
    static double Furrowed(P q)
    {
        P at = Sown(q);
        return 0.35 * Math.Sin(at.Y / 19 + 1.4 * Math.Sin(at.X / 150)) + 0.65 * Math.Sin(at.Y / 41 + 2 * Math.Sin(at.X / 130 + 1));
    }

    /// <summary>They sowed along the fronts of their houses: how far along a row a place lies, and how far across.</summary>
    static P Sown(P q)
    {
        P along = Iso.At(1, 0, 0), across = Iso.At(0, 1, 0);
        return new P(q.X * across.Y - q.Y * across.X, along.X * q.Y - along.Y * q.X) * (1 / (along.X * across.Y - along.Y * across.X));
    }

    /// <param name="isRim">Only the edge of the snow around it, and what lies in its furrows.</param>
    Pic Swaths(bool isRim = false)
    {
        var p = new Pic(2.7 * LawnWide, 2.6 * LawnDeep);
        P mid = new(p.W / 2, p.H / 2);
        var field = Field(mid);
        string snow = InFurrows(field, Green(mid));
        if (isRim)
            return p.Fill(field.Edge(14, new(3, 6), 9), Pal.Mix(_land.Clear, "#7F9CDA", 0.4), 0.5).Fill(field.Edge(9, new(-1, -2), 6), Lip)
                .Fill(snow, Pal.Mix(_land.Clear, "#6C8CD8", 0.5)).Shifted(snow, 2, 4, Lip);
        var stubble = new Pic();
        Rows(stubble, mid, "#F0C470", "#F7D488", "#C4924E", "#FFF0C0");
        Grass(stubble, mid);
        string edge = field.Edge(0);
        // below the cut side of the snow lies wet earth
        P thick = new(2, 6);
        return p.Behind(new Pic(p.W, p.H).Clipped(new Pic().Fill(edge, Pal.Mix(_land.Clear, "#8C86B8", 0.5)).Fill(field.Edge(-2, thick), "#C89C60")
            .Clipped(stubble, 0, 0, field.Edge(-8, thick, 5)), 0, 0, edge), snow);
    }

    /// <summary>From one furrow to the next, and how many there are on each side of the fire.</summary>
    const int Drill = 52, MostRows = 20;

    /// <summary>A place in their field from the fire on: so far along a row, and so far across.</summary>
    static P InField(double along, double across) => Iso.At(along, across + 16 * Math.Sin(along / 170), 0);

    /// <summary>The first snow of the year is gone from the stubs, but not from the furrows between them: the farther from the fire, the more of it is left.</summary>
    static string InFurrows(Melt field, Melt green)
    {
        const int most = 9;
        const double widest = 200;
        string snow = "";
        for (int row = -MostRows; row <= MostRows; row++)
            for (int i = -most; i < most; i++)
            {
                int seed = (row + MostRows) * 2 * most + i + most + 1;
                double half = 24 + 60 * Halton(seed, 3), middle = (i + 0.5 * Halton(seed, 2)) * 110 + half;
                P At(double t, double aside) => InField(middle + half * t, (row + 0.5) * Drill + aside);
                double bare = field.Bare(At(0, 0)), together = 1 + Math.Sin(At(0, 0).X / 130 + 1) * Math.Sin(At(0, 0).Y / 80);
                if (bare is < 6 or > widest || Halton(seed, 5) > 1.3 * Ease(together) * (1 - bare / widest)
                    || new[] { -1.0, 0, 1 }.Any(t => green.Bare(field.Mid + At(t, 0) - green.Mid) > -24)) continue;
                double thick = (5 + 7 * Halton(seed, 7)) * (1 - bare / 300);
                P Side(double t, int side) => field.Mid + At(t, side * thick * Swell(t) * (1 + 0.3 * Math.Sin(5 * t + seed)));
                snow += G.Blob([.. Enumerable.Range(0, 9).Select(k => Side(k / 4.0 - 1, -1)), .. Enumerable.Range(1, 7).Select(k => Side(1 - k / 4.0, 1))]);
            }
        return snow;
    }

    /// <summary>One row lies towards the light and the next one away from it, as it was mown. Here and there a stretch of stubs stands out.</summary>
    /// <param name="ground">Of those that lie away from it.</param>
    static void Rows(Pic p, P mid, string ground, string swath, string dark, string pale)
    {
        var (swaths, straw, low, high) = ("", "", "", "");
        for (int row = -MostRows; row <= MostRows; row++)
        {
            // a straight edge would be that of a board
            P Edge(int step, double across) => mid + InField(36 * step, (row + across) * Drill + 10 * Math.Sin(step / 3.3 + 2 * row)
                + 20 * (Halton((row + MostRows) * 61 + step + 31, across > 0 ? 2 : 3) - 0.5));
            if (row % 2 == 0) swaths += G.Blob([.. Enumerable.Range(-30, 61).Select(k => Edge(k, -0.5)), .. Enumerable.Range(-30, 61).Select(k => Edge(-k, 0.5))]);
            for (int i = -5; i < 5; i++)
            {
                int seed = (row + MostRows) * 10 + i + 6;
                double from = (i + 0.6 * Halton(seed, 2)) * 200, length = 60 + 120 * Halton(seed, 3);
                P At(double far, double aside) => mid + InField(from + far, row * Drill + aside);
                if (Halton(seed, 5) < 0.3) straw += G.Curve(At(0, 8), At(length / 2, 8), At(length, 8));
                if (Halton(seed, 7) < 0.62)
                    for (int stub = 0; stub * 13 < length; stub++)
                        if (At(stub * 13, 0) is var root && stub % 3 == 1) high += G.Line(root, root - new P(-1, 8));
                        else low += G.Line(root, root - new P(stub % 3 - 1, 6));
            }
        }
        p.Fill(G.Rect(0, 0, 2 * mid.X, 2 * mid.Y), ground).Fill(swaths, swath, solid: false).Line(straw, pale, 7, 0.4).Line(low, dark, 2.8, 0.8).Line(high, pale, 2.8);
    }

    void Grass(Pic p, P mid)
    {
        var green = Green(mid);
        p.Fill(green.Edge(9, default, 5), "#BDB058").Fill(green.Edge(0), "#7CBC58")
            .Fill(green.Edge(-40, default, 8), "#8AC85E").Fill(green.Edge(-104, default, 12), "#98D066")
            .Fill(G.Ellipse(mid.X, mid.Y - 160, 300, 160), Defs.Radial((0, "#3C8A4A", 0.55), (0.5, "#3C8A4A", 0.4), (1, "#3C8A4A", 0)), solid: false);
        Mingled(p, green, "#DCD07C", "#5FA24C", "#7CBC58");
    }

    /// <summary>Grass and stubble grow into each other: tufts stand out in the gold, the fewer the farther, and stubs are left in the green.</summary>
    static void Mingled(Pic p, Melt green, string stubble, string shady, string sunny)
    {
        var (dark, pale, stubs) = ("", "", "");
        for (int i = 0; i < 1500; i++)
        {
            P at = new((2 * Halton(i + 3, 2) - 1) * 460, (2 * Halton(i + 3, 3) - 1) * 330);
            double bare = green.Bare(at), chance = Halton(i + 3, 5), size = 0.6 + 0.5 * Halton(i + 3, 7);
            P root = at + green.Mid;
            if (bare is > 4 and < 34 && chance < 0.3)
                foreach (double x in new[] { -7.0, 0, 7 }) stubs += G.Line(root + new P(x, 0), root + new P(x + 1, -8 * size));
            else if (bare < 8 && bare > -34 * chance * chance)
                foreach (var (x, y) in new[] { (-9.0, -11.0), (-1, -17), (8, -12) })
                {
                    string blade = G.Curve(root + new P(0.3 * x, 0) * size, root + new P(0.5 * x, 0.6 * y) * size, root + new P(x, y) * size);
                    if (i % 3 == 0) dark += blade;
                    else pale += blade;
                }
        }
        p.Line(stubs, stubble, 2.8).Line(dark, shady, 4).Line(pale, sunny, 4);
    }

    /// <summary>By night the fire shines on the stubble, which would be brown in blue light, and not on the snow in its furrows.</summary>
    public static Pic Amber()
    {
        Pic p = new(2.7 * LawnWide, 2.6 * LawnDeep), light = new(p.W, p.H), rows = new(p.W, p.H);
        P mid = new(p.W / 2, p.H / 2);
        var (field, green) = (Of(1).Field(mid), Of(1).Green(mid));
        string Lit(string near, string between, string far) =>
            Defs.Around(mid + new P(0, 40), 1.1 * LawnWide, 1.1 * LawnDeep, (0.35, near, 1), (0.65, between, 1), (1, far, 1));
        Rows(rows, mid, Lit("#F4B850", "#E4A450", "#C48C5C"), Lit("#FCC860", "#F0B45C", "#D49C68"), Lit("#B87434", "#A0683C", "#80584C"),
            Lit("#FFE8A0", "#F8CC80", "#CCA890"));
        light.Clipped(rows, 0, 0, field.Edge(-7));
        p.Behind(light, green.Edge(5) + InFurrows(field, green))
            .Fill(green.Edge(0), Defs.Radial((0.5, "#8CC850", 0), (0.74, "#4C9448", 0.34), (1, "#2C5A58", 0.55)), solid: false);
        // its light would wash out the tufts in the stubble
        Mingled(p, green, "#8C9058", "#3C6C50", "#4C7C54");
        return p;
    }
}
