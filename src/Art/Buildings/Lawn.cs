namespace Brindlemoor.Art;

/// <summary>What Haymoor's fire has laid bare: golden stubble as far as the roads, and green grass right around the fire.</summary>
public sealed partial class Ground
{
    /// <summary>Where it ends once the fire is large: at the ring road, below the wheat, and in the west at a hedge.</summary>
    static readonly P[] Verge =
    [
        new(846, 8), new(862, 50), new(884, 170), new(890, 325), new(880, 463), new(832, 566), new(707, 604), new(456, 648), new(90, 650), new(-180, 640), new(-368, 616),
        new(-494, 594), new(-612, 554), new(-679, 454), new(-703, 344), new(-716, 240), new(-776, 150), new(-810, 52), new(-844, -46), new(-878, -144), new(-912, -242),
        new(-940, -324), new(-912, -398), new(-830, -452), new(-750, -512), new(-680, -570), new(-470, -610), new(-250, -636), new(-160, -720), new(-40, -764),
        new(100, -764), new(210, -724), new(290, -636), new(470, -618), new(680, -580), new(714, -515), new(641, -408),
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

    /// <summary>Straight, as it was ploughed.</summary>
    Melt Field(P mid) => Melted(mid, LawnWide, LawnDeep, Reach, static _ => 0);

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
        if (isRim) return p.Fill(field.Edge(13, new(3, 6)), Pal.Mix(_land.Clear, "#7F9CDA", 0.4), 0.5).Fill(field.Edge(8, new(-1, -2), 2), Lip);
        var stubble = new Pic();
        Rows(stubble, mid, "#EDC070", "#D09A56", "#A87440", "#FFE9AC", "#B4B85C");
        Grass(stubble, mid);
        string edge = field.Edge(0);
        // below the cut side of the snow lies wet earth
        P thick = new(2, 6);
        return p.Clipped(new Pic().Fill(edge, Pal.Mix(_land.Clear, "#8C86B8", 0.5)).Fill(field.Edge(-2, thick), "#C89C60")
            .Clipped(stubble, 0, 0, field.Edge(-7, thick)), 0, 0, edge);
    }

    /// <summary>From one furrow to the next, and how many there are on each side of the fire.</summary>
    const int Drill = 33, MostRows = 44;

    /// <summary>How clear its stubs are, from the fire outwards.</summary>
    static readonly double[] Fading = [1, 0.8, 0.62, 0.48];

    /// <summary>Four fields lie between the roads, and no neighbour ploughs as the next one does: in some the rows run along the fronts of the houses.</summary>
    static bool RunsAlong(P q) => q.Y > -340 + 1.2 * Math.Max(0, q.X - 500) && (q.X > -40 || q.Y < 160);

    /// <summary>Row behind row of stubs, with earth between them. Beside the roads nobody has sown, and grass grows.</summary>
    void Rows(Pic p, P mid, string ground, string furrow, string dark, string pale, string verge)
    {
        const int stub = 11;
        var (sunny, earth) = ("", "");
        // the farther from the fire, the fewer and the fainter
        var (shade, low, high) = (new string[Fading.Length], new string[Fading.Length], new string[Fading.Length]);
        foreach (bool isAlong in new[] { true, false })
            for (int row = -MostRows; row <= MostRows; row++)
                for (int i = -70; i < 70; i++)
                {
                    P At(double along, double across) => isAlong ? Iso.At(along, across, 0) : Iso.At(across, along, 0);
                    P q = At(i * stub, row * Drill);
                    if (Math.Abs(q.X) > 620 || Math.Abs(q.Y) > 480 || RunsAlong(q * Melting) != isAlong) continue;
                    int seed = (row + MostRows) * 140 + i + 71;
                    P root = mid + q + new P(2 * Halton(seed, 2), 2 * Halton(seed, 3));
                    string Beside(double aside) => G.Line(mid + At((i - 0.5) * stub, (row + aside) * Drill), mid + At((i + 0.5) * stub, (row + aside) * Drill));
                    earth += Beside(0.5);
                    // they went up with the scythe and came back down
                    if ((row + 2 * MostRows) / 4 % 2 == 0) sunny += Beside(0);
                    double away = Ease((new P(q.X / LawnWide, q.Y / LawnDeep).Length - 0.45) / 0.6);
                    // some have been trodden down
                    if (Halton(seed, 5) < 0.12 + away * (0.4 + 0.3 * Furrowed(q))) continue;
                    int faint = (int)Math.Min(Fading.Length - 1, away * Fading.Length);
                    // what is farther away is smaller
                    double size = 1 + 0.24 * q.Y / LawnDeep;
                    shade[faint] += G.Line(root, root + new P(5, 2) * size);
                    low[faint] += G.Line(root + new P(2.6, 0) * size, root + new P(4, -6.4) * size);
                    high[faint] += G.Line(root, root + new P(-1, -8.4) * size);
                }
        p.Fill(G.Rect(0, 0, 2 * mid.X, 2 * mid.Y), ground).Line(sunny, pale, 22, 0.4).Line(earth, furrow, 6, 0.5);
        foreach (var (i, clear) in Fading.Index())
            p.Line(shade[i], dark, 3, 0.4 * clear).Line(low[i], dark, 2.4, 0.8 * clear).Line(high[i], pale, 2.8, clear);
        Roadsides(p, mid, verge, 15);
    }

    /// <summary>All roads through the fields, and so much more on both sides.</summary>
    void Roadsides(Pic p, P mid, string colour, double more)
    {
        foreach (var road in Trails.Where(static trail => trail.Half > SideTrack && trail.Way.Any(static q => q.Length < 1100)))
            p.Line(G.Curve([.. road.Way.Select(q => mid + q * (1 / Melting))]), colour, 2 * (road.Half + more) / Melting);
    }

    /// <summary>Where people walk it is earth that shines, before their doors and around their supper, too.</summary>
    void LitEarth(Pic p, P mid, string earth)
    {
        Roadsides(p, mid, earth, 0);
        var yards = Places(_map).Where(static place => place.Kind is Sawmill or Canteen or "3").Select(static place => (place.At + new P(30, 29), 212.0, 104.0));
        foreach (var (at, wide, deep) in yards.Append((Supper!.Value, SupperWide, SupperDeep)))
            p.Fill(Rough(mid + at * (1 / Melting), wide / Melting, deep / Melting, 3, 0.05), earth);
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

    /// <summary>By night the fire shines on the stubble, which would be brown in blue light.</summary>
    public static Pic Amber()
    {
        Pic p = new(2.7 * LawnWide, 2.6 * LawnDeep), light = new(p.W, p.H), rows = new(p.W, p.H);
        P mid = new(p.W / 2, p.H / 2);
        var land = Of(1);
        var (field, green) = (land.Field(mid), land.Green(mid));
        string Lit(string near, string between, string far) =>
            Defs.Around(mid + new P(0, 40), 1.1 * LawnWide, 1.1 * LawnDeep, (0.35, near, 1), (0.65, between, 1), (1, far, 1));
        land.Rows(rows, mid, Lit("#F4B850", "#E4A450", "#C48C5C"), Lit("#D49040", "#BC7C44", "#946450"), Lit("#A8642C", "#8C5834", "#6C4844"),
            Lit("#FFE8A0", "#F8CC80", "#CCA890"), Lit("#C0AC48", "#98904C", "#706C54"));
        land.LitEarth(rows, mid, Lit("#F8C080", "#E0A46C", "#BC8868"));
        light.Clipped(rows, 0, 0, field.Edge(-7));
        p.Behind(light, green.Edge(5))
            .Fill(green.Edge(0), Defs.Radial((0.5, "#8CC850", 0), (0.74, "#4C9448", 0.34), (1, "#2C5A58", 0.55)), solid: false);
        // its light would wash out the tufts in the stubble
        Mingled(p, green, "#8C9058", "#3C6C50", "#4C7C54");
        return p;
    }
}
