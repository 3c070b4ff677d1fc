namespace Brindlemoor.Art;

/// <summary>What Haymoor's fire has laid bare: a green meadow as far as the roads, and in it the golden fields that were reaped last.</summary>
public sealed partial class Ground
{
    /// <summary>Where it ends once the fire is large: at the ring road, below the wheat, in the west at a hedge, and in the south beyond the rye.</summary>
    static readonly P[] Verge =
    [
        new(846, 8), new(862, 50), new(884, 170), new(890, 325), new(880, 463), new(846, 580), new(730, 660), new(456, 716), new(90, 722), new(-180, 716), new(-368, 704),
        new(-510, 672), new(-630, 584), new(-690, 454), new(-703, 344), new(-716, 240), new(-776, 150), new(-810, 52), new(-844, -46), new(-878, -144), new(-912, -242),
        new(-940, -324), new(-912, -398), new(-830, -452), new(-760, -530), new(-680, -600), new(-470, -656), new(-250, -690), new(-160, -768), new(-40, -808),
        new(100, -808), new(210, -772), new(290, -690), new(470, -664), new(670, -612), new(724, -520), new(641, -408),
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

    /// <summary>All that is bare, with bays in the snow around it. Between the last rows of rye it still lies.</summary>
    Melt Field(P mid) => Melted(mid, LawnWide, LawnDeep, Reach, q => 0.45 * Patches(q) + 15 * Ease((q.Y - 370) / 30) * Math.Cos(Math.Tau * Sown(q).Y / Drill));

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
        var land = new Pic();
        Aftermath(land, mid, Green(mid), ["#F0DC8C", "#D8D674", "#BAD068", "#9ACA60"]);
        Golden(land, mid, "#FBE08C", "#F4D078", "#C09450", "#FFF4CC");
        Grass(land, mid);
        Rye(land, field, "#D4B068", "#6FA848", "#97C65A");
        string edge = field.Edge(0);
        // below the cut side of the snow lies wet earth
        P thick = new(2, 6);
        p.Clipped(new Pic().Fill(edge, Pal.Mix(_land.Clear, "#8C86B8", 0.5)).Fill(field.Edge(-2, thick), "#C8A868")
            .Clipped(land, 0, 0, field.Edge(-7, thick)), 0, 0, edge);
        Frayed(p, field);
        return p;
    }

    /// <summary>Dry grass sticks out of the first snow, the less the deeper that lies.</summary>
    static void Frayed(Pic p, Melt field)
    {
        string[] blades = ["", "", ""];
        for (int i = 0; i < 2600; i++)
        {
            P at = new((2 * Halton(i + 3, 2) - 1) * 640, (2 * Halton(i + 3, 3) - 1) * 500);
            double bare = field.Bare(at), chance = Halton(i + 3, 5), size = 0.6 + 0.5 * Halton(i + 3, 7);
            if (bare > 16 || bare < -34 * chance * chance) continue;
            P root = at + field.Mid;
            foreach (var (x, y) in new[] { (-7.0, -9.0), (-1, -14), (7, -10) })
                blades[i % 3] += G.Curve(root + new P(0.3 * x, 0) * size, root + new P(0.5 * x, 0.6 * y) * size, root + new P(x, y) * size);
        }
        p.Line(blades[0], "#C4A45C", 3.4).Line(blades[1], "#DCC470", 3.4).Line(blades[2], "#B4B45C", 3.4);
    }

    /// <summary>From the snow inwards, so far around the green each colour begins.</summary>
    static readonly double[] Ripening = [190, 112, 46];

    /// <summary>Mown long ago, it has grown green again where the fire warms it, and is straw where the snow begins.</summary>
    /// <param name="colours">From the snow inwards.</param>
    static void Aftermath(Pic p, P mid, Melt green, string[] colours)
    {
        p.Fill(G.Rect(0, 0, 2 * mid.X, 2 * mid.Y), colours[0]);
        foreach (var (i, far) in Ripening.Index()) p.Fill(green.Edge(far, default, 16), colours[i + 1]);
    }

    /// <summary>What was reaped last is still gold: around the sheaves, and before the wheat.</summary>
    static readonly (P At, double Wide, double Deep)[] Reapings = [(new(816, 200), 236, 300), (new(-790, -214), 270, 160), (new(10, -700), 430, 130)];

    /// <summary>They went up with the scythe and came back down: light rows lie beside dark ones.</summary>
    static void Golden(Pic p, P mid, string ground, string row, string dark, string pale)
    {
        foreach (var (plot, (at, wide, deep)) in Reapings.Index())
        {
            P middle = mid + at * (1 / Melting);
            string edge = Rough(middle, wide / Melting, deep / Melting, plot + 1, 0.06), swaths = "";
            for (int i = -12; i <= 12; i++)
                swaths += G.Curve([.. Enumerable.Range(-6, 13).Select(k => middle + Iso.At(40 * k, 40 * i + 6 * Math.Sin(0.9 * k + plot), 0))]);
            var (low, high) = ("", "");
            // a few stubs say what it was
            for (int i = 0; i < 16; i++)
            {
                P root = middle + new P((2 * Halton(i + 1, 2) - 1) * wide, (2 * Halton(i + 1, 3) - 1) * deep) * (0.8 / Melting);
                for (int k = 0; k < 2 + i % 3; k++, root += Iso.At(12, 0, 0))
                {
                    low += G.Line(root + new P(2.6, 0), root + new P(4, -6.4));
                    high += G.Line(root, root + new P(-1, -8.4));
                }
            }
            p.Clipped(new Pic().Fill(edge, ground).Line(swaths, row, 18, 0.6).Line(low, dark, 2.4, 0.5).Line(high, pale, 2.8), 0, 0, edge);
        }
    }

    /// <summary>From one row of rye to the next.</summary>
    const double Drill = 25;

    /// <summary>Sown when the last straw was in, it has come up in rows on both sides of the southern road.</summary>
    static void Rye(Pic p, Melt field, string earth, string shady, string sunny)
    {
        var (soil, dark, pale) = ("", "", "");
        for (int row = -40; row <= 40; row++)
            for (int step = -60; step <= 60; step++)
            {
                P at = Iso.At(9 * step, Drill * row, 0);
                double sown = Ease((at.Y - 236) / 60) * Ease((field.Bare(at) + 6) / 14);
                if (Math.Abs(at.X) > 500 || sown < 0.04) continue;
                P root = at + field.Mid;
                if (sown > 0.3) soil += G.Line(root - Iso.At(5, 0, 0), root + Iso.At(5, 0, 0));
                int i = 121 * (row + 40) + step + 61;
                if (Halton(i, 2) > 0.85 * sown) continue;
                double size = 0.62 + 0.4 * Halton(i, 3);
                foreach (var (x, y) in new[] { (-6.0, -7.0), (-0.6, -11), (6, -8) })
                {
                    string blade = G.Curve(root + new P(0.3 * x, 1) * size, root + new P(0.5 * x, 0.6 * y) * size, root + new P(x, y) * size);
                    if (i % 3 == 0) dark += blade;
                    else pale += blade;
                }
            }
        p.Line(soil, earth, 7, 0.7).Line(dark, shady, 2.8).Line(pale, sunny, 2.8);
    }

    /// <summary>Where people walk it is earth that shines, before their doors and around their supper, too.</summary>
    void LitEarth(Pic p, P mid, string earth)
    {
        foreach (var road in Trails.Where(static trail => trail.Half > SideTrack && trail.Way.Any(static q => q.Length < 1100)))
            p.Line(G.Curve([.. road.Way.Select(q => mid + q * (1 / Melting))]), earth, 2 * road.Half / Melting);
        var yards = Places(_map).Where(static place => place.Kind is Sawmill or Canteen or "3").Select(static place => (place.At + new P(30, 29), 212.0, 104.0));
        foreach (var (at, wide, deep) in yards.Append((Supper!.Value, SupperWide, SupperDeep)))
            p.Fill(Rough(mid + at * (1 / Melting), wide / Melting, deep / Melting, 3, 0.05), earth);
    }

    void Grass(Pic p, P mid)
    {
        var green = Green(mid);
        p.Fill(green.Edge(0), "#7CBC58")
            .Fill(green.Edge(-40, default, 8), "#8AC85E").Fill(green.Edge(-104, default, 12), "#98D066")
            .Fill(G.Ellipse(mid.X, mid.Y - 160, 300, 160), Defs.Radial((0, "#3C8A4A", 0.55), (0.5, "#3C8A4A", 0.4), (1, "#3C8A4A", 0)), solid: false);
        Mingled(p, green, "#5FA24C", "#7CBC58");
        foreach (var (i, (x, y)) in Daisies.Index())
            for (int k = 0; k < 9; k++)
            {
                // close together in the middle, and a few beside it
                double far = Math.Sqrt((k + 0.4) / 9) * 38, turn = 2.4 * k + i;
                P root = mid + new P(x, y) * (1 / Melting) + new P(far * Math.Cos(turn), 0.4 * far * Math.Sin(turn));
                Tuft(p, root, 0.44, k % 2 == 0 ? "#4C9448" : "#6CB050");
                p.Fill(G.Ellipse(root.X, root.Y - 8, 4.6, 3.9), k % 4 == 3 ? "#FFE27A" : "#FFFFFF").Fill(G.Circle(root.X, root.Y - 7.6, 1.6), "#F4A02C");
            }
    }

    /// <summary>Where no scythe has come for a week.</summary>
    static readonly (double X, double Y)[] Daisies = [(292, 268), (-122, 330), (404, -250), (-470, -28), (-262, -352)];

    /// <summary>Fresh grass and old grow into each other: tufts stand out in the gold, the fewer the farther.</summary>
    static void Mingled(Pic p, Melt green, string shady, string sunny)
    {
        var (dark, pale) = ("", "");
        for (int i = 0; i < 1500; i++)
        {
            P at = new((2 * Halton(i + 3, 2) - 1) * 460, (2 * Halton(i + 3, 3) - 1) * 330);
            double bare = green.Bare(at), chance = Halton(i + 3, 5), size = 0.6 + 0.5 * Halton(i + 3, 7);
            P root = at + green.Mid;
            if (bare < 8 && bare > -34 * chance * chance)
                foreach (var (x, y) in new[] { (-9.0, -11.0), (-1, -17), (8, -12) })
                {
                    string blade = G.Curve(root + new P(0.3 * x, 0) * size, root + new P(0.5 * x, 0.6 * y) * size, root + new P(x, y) * size);
                    if (i % 3 == 0) dark += blade;
                    else pale += blade;
                }
        }
        p.Line(dark, shady, 4).Line(pale, sunny, 4);
    }

    /// <summary>By night the fire shines on the fields, which would be brown in blue light.</summary>
    public static Pic Amber()
    {
        Pic p = new(2.7 * LawnWide, 2.6 * LawnDeep), light = new(p.W, p.H), rows = new(p.W, p.H);
        P mid = new(p.W / 2, p.H / 2);
        var land = Of(1);
        var (field, green) = (land.Field(mid), land.Green(mid));
        string Lit(string near, string between, string far) =>
            Defs.Around(mid + new P(0, 40), 1.1 * LawnWide, 1.1 * LawnDeep, (0.35, near, 1), (0.65, between, 1), (1, far, 1));
        Aftermath(rows, mid, green, [Lit("#F4CC60", "#DCBC68", "#B0A474"), Lit("#D0C858", "#A8B464", "#80A074"), Lit("#A4C458", "#78AC64", "#5C9874"),
            Lit("#84BC58", "#5CA464", "#489070")]);
        Golden(rows, mid, Lit("#F8CC64", "#F0C068", "#D4AC78"), Lit("#ECB858", "#E0AC5C", "#C49C70"), Lit("#A87C40", "#987048", "#806458"),
            Lit("#FFE8A0", "#FCDC94", "#E4C89C"));
        Rye(rows, field, Lit("#D09C50", "#B48C58", "#94806C"), Lit("#6C9040", "#4C7C50", "#3C6C60"), Lit("#A0B850", "#789C58", "#58886C"));
        land.LitEarth(rows, mid, Lit("#F8C080", "#E0A46C", "#BC8868"));
        light.Clipped(rows, 0, 0, field.Edge(-7));
        p.Behind(light, green.Edge(-2))
            .Fill(green.Edge(0), Defs.Radial((0.44, "#7CC860", 0), (0.74, "#38985C", 0.42), (1, "#1C645C", 0.62)), solid: false);
        // its light would wash out the tufts around the green
        Mingled(p, green, "#3C6C50", "#4C7C54");
        return p;
    }
}
