namespace Brindlemoor.Art;

/// <summary>The warm heart of each village, and the largest thing in it: beaten metal with seams and rivets, snow where it is cold and soot where it is hot.</summary>
public static partial class Buildings
{
    /// <summary>How far it can be raised in each village; there it is golden.</summary>
    static readonly int[] Highest = [8, 9, 11, 13];
    /// <summary>It is painted anew with each tier.</summary>
    static readonly Tone[] Enamels = [Pal.Red, Pal.Green, Pal.Blue, Pal.Orange, Pal.Purple, Pal.Teal, Pal.Pink];
    /// <summary>The largest churn in Haymoor is as white as milk below old copper: red metal would be lost among so much gold.</summary>
    static readonly Tone Verdigris = new("#9CE4CC", "#3CA694", "#257880", "#184E60"), Milk = new("#FFFAEA", "#FBE9C8", "#DDB890", "#85604C");

    /// <summary>Of its hoops and its arch.</summary>
    static Tone Fitting(int tier) => tier < 3 ? Pal.Steel : Pal.Yellow;

    static double FurnaceSize(int tier) => 1.06 + 0.045 * Math.Min(tier, 10);

    internal static string FurnacePart(int village, string name) => $"{(village == 0 ? "" : $"Theme/{village}/")}Construction/Furnace/{name}";

    /// <summary>How large the opening with the fire is; at 1 it is 52 wide.</summary>
    public static double FurnaceMouth(int tier) => 62 * FurnaceSize(tier) / 60;

    /// <summary>From this tier on the village can feed its great lamp.</summary>
    const int Fed = 8;

    /// <summary>It is shown half as large again as a house, and its line is as thin as theirs.</summary>
    const double Thin = 2.7;

    /// <summary>How wide it is, how high it stands, and where its fire burns.</summary>
    static (double R, double Foot, double High, P Mouth) Measures(int tier)
    {
        double k = FurnaceSize(tier), r = 62 * k, foot = tier > 5 ? 22 : 18;
        return (r, foot, 78 * k + 4 * Math.Min(tier, 8), Iso.At(0, 0, foot) + new P(-6, r * 0.55));
    }

    public static Pic Furnace(int tier) => Furnace(tier, 0);

    /// <summary>It grows with each tier: first a stove, then a boiler, then a lamp that the next village can see.</summary>
    public static Pic Furnace(int tier, int village)
    {
        var b = new Pic();
        var (r, foot, h, m) = Measures(tier);
        double top = foot + h + 24, pot = 44 + 3 * Math.Min(tier, 6);
        bool isLast = tier >= Highest[village];
        Tone polished = village == 1 ? Verdigris : Pal.Yellow, enamel = isLast ? polished : Enamels[(tier + Enamels.Length - 2) % Enamels.Length];
        // beside so much straw and barn red it would be a sweet, and milk is white
        if (village == 1 && enamel == Pal.Pink) enamel = Ground.HouseWhite;
        Tone body = village == 0 ? Coat(tier, enamel) : tier < 2 ? Pal.Iron : isLast ? polished : Pal.Mix(Pal.Iron, enamel, 0.86);
        Tone metal = Fitting(tier);
        if (tier > 5) Step(b, r + 34, 0, 10, 13, village);
        Step(b, r + (tier > 5 ? 22 : 20), tier > 5 ? 10 : 0, tier > 5 ? 12 : 18, 11, village);
        Backdrop(b, village, tier, r, foot, h, enamel, metal);
        // nothing stands before or behind a teapot, nor beside a cock who wants to be seen
        foreach (var (x, since, high) in new[] { (-1.3, 2, 26.0), (1.34, 3, 12) })
            if (tier >= since && (village == 1 || village == 3 && tier < Potted)) Flag(b, Iso.At(0, 0, foot) + new P(x * r, -8), h * 0.81 + high, enamel);
        // behind the shoulder of the churn
        P behind = Iso.At(0, 0, foot + h * 0.72) + new P(r * 0.74, -r * 0.3);
        if (village == 1 && tier > 3) Flue(b, behind, metal);
        P sugar = village == 0 && tier > 3 ? Cane(b, r, foot, h) : default;
        Action<Pic, int, double, double, double, Tone, Tone> build = village switch { 1 => Churn, 2 => Keep, 3 => Samovar, _ => Bauble };
        build(b, tier, r, foot, h, body, metal);
        Finery(b, village, tier, r, foot, h, enamel);
        P smoke;
        if (tier < 4)
        {
            if (village != 2)
            {
                Plate(b, Pal.Iron, top, r * 0.34, pot, r * 0.28);
                Hoop(b, r * 0.32, top + pot - 12, 10, metal, 0);
                P hole = Iso.At(0, 0, top + pot);
                b.Fill(G.Ellipse(hole.X, hole.Y, r * 0.23, r * 0.23 * Iso.Flat), Pal.Iron.Deep, solid: false);
            }
            smoke = Iso.At(0, 0, top + pot);
        }
        else
        {
            // the flue moves aside for the lamp
            smoke = village switch { 0 => sugar, 1 => behind + new P(0, -80), _ => Iso.At(r * 0.5, r * 0.3, foot + h) + new P(0, -80) };
            P stand = Iso.At(0, 0, top - 4);
            if (village == 3) smoke = stand + Spout * Crowned(3);
            b.Add(Crown(village, tier >= Fed, village == 1 ? isLast ? Pal.Yellow : Brass : isLast ? Pal.Red : enamel), stand.X, stand.Y, scale: Crowned(village));
            Topping(b, village, tier, r, foot, h, stand);
        }
        if (village == 2) Battlements(b, r, foot + h);
        // gold is polished every morning
        Mouth(b, m, FurnaceMouth(tier), metal, isLast ? 0.24 : 0.62);
        if (village == 0 && tier >= Wreathed) Wreath(b, tier, m, FurnaceMouth(tier), metal);
        var ground = new Pic().Fill(G.Ellipse(Iso.At(0, 0, 0).X, Iso.At(0, 0, 0).Y + 6, r * 1.5, r * 0.95), Iso.ShadowTone, 0.2);
        return Whole(ground, b, Thin, ("Smoke", smoke), ("Fire", m), ("Light", m + new P(0, 20)), ("Door", m + new P(0, 30)), ("Lamp", Iso.At(0, 0, top + 30)),
            ("Work0", m + new P(58, 22)), ("Work1", m + new P(-60, 20)), ("Work2", m + new P(110, -10)), ("Work3", m + new P(-116, -14)), ("Work4", m + new P(0, 52)));
    }

    static void Flue(Pic b, P flue, Tone metal)
    {
        b.Fill(G.Ellipse(flue.X, flue.Y, 19, 9), Pal.Ink, solid: false).Fill(G.Ellipse(flue.X, flue.Y, 17, 7), metal.Shade, solid: false)
            .Fill(G.Ellipse(flue.X - 1, flue.Y - 1.5, 15, 5), metal.Base, solid: false);
        b.Fill(G.Rect(flue.X - 11, flue.Y - 74, 22, 76, 5), Pal.Iron.Shade).Fill(G.Rect(flue.X - 11, flue.Y - 74, 11, 76, 5), Pal.Iron.Base, solid: false)
            .Line(G.Line(flue + new P(-7, -66), flue + new P(-7, -12)), Pal.Iron.Light, 3);
        b.Fill(G.Rect(flue.X - 15, flue.Y - 80, 30, 11, 4), metal.Shade).Fill(G.Rect(flue.X - 15, flue.Y - 80, 30, 6, 3), metal.Base, solid: false)
            .Line(G.Line(flue + new P(-11, -78), flue + new P(2, -78)), metal.Light, 2.6);
    }

    static void Flag(Pic b, P at, double high, Tone cloth)
    {
        P top = at - new P(0, high);
        b.Rod(at, top, 5, Pal.DarkWood).Two(G.Round(0.5, top + new P(2, 2), top + new P(40, 8), top + new P(30, 16), top + new P(40, 26), top + new P(2, 26)), cloth, 4)
            .Two(G.Circle(top.X, top.Y - 2, 6), Pal.Yellow, 3);
    }

    /// <summary>The great lamp is seen farther and farther.</summary>
    static void Rays(Pic b, P at, double r, int rays)
    {
        for (int i = 0; i < rays; i++)
        {
            double turn = Math.PI * ((i + 0.5) / rays * 1.2 - 0.1), length = r * (i % 2 == 0 ? 1.25 : 1);
            P way = new(-Math.Cos(turn), -Math.Sin(turn)), aside = new(-way.Y, way.X);
            b.Two(G.Poly(at + aside * 11, at + way * length, at - aside * 11), Brass, 3);
        }
    }

    /// <summary>
    /// By night its fire runs along the rims that it sees: of the steps before it, of the opening and below the collar. A lamp that is fed
    /// keeps the colours of the day; its points tell where it stands and where it shines.
    /// </summary>
    public static Pic Firelit(int tier, bool isWreathed = false)
    {
        var p = new Pic();
        var (r, foot, h, m) = Measures(tier);
        double g = FurnaceMouth(tier);
        foreach (var (wide, line, strength) in new[] { (1.15, 3.0, 0.5), (0.8, 4.0, 0.6), (0.45, 5.0, 0.8) })
        {
            p.Line(Hem(-wide - 0.1, wide - 0.1, r + (tier > 5 ? 22 : 20), foot), "#FFA24C", line, strength);
            if (tier > 5) p.Line(Hem(-wide - 0.1, wide - 0.1, r + 34, 10), "#FF8F42", line, strength * 0.8);
        }
        // the metal next to it takes its colour; a wreath stays green, and the light lies around that
        if (isWreathed) p.Inside(Round(r, foot, h).Outline, G.Ellipse(m.X, m.Y - 24, r * 1.3, h),
            Defs.Radial((0, "#FF9C48", 0), (0.6, "#FF9C48", 0), (0.68, "#FFA050", 0.5), (0.82, "#FF8E44", 0.22), (1, "#F87C48", 0)));
        else p.Inside(Side(-1.5, 1.5, foot, r, h * 0.8, r * 0.96), G.Ellipse(m.X, m.Y - 24, r * 1.3, h),
            Defs.Radial((0, "#FF9C48", 0), (0.4, "#FF9C48", 0), (0.46, "#FFA050", 0.62), (0.6, "#FF8E44", 0.34), (0.8, "#F87C48", 0.16), (1, "#F87C48", 0)));
        // it lies brightest before the flames, and their arch keeps the colours of the day
        p.Inside(G.Rect(m.X - 90, m.Y, 180, 60, 0), G.Ellipse(m.X, m.Y, 74 * g, 30 * g),
            Defs.Around(m, 74 * g, 30 * g, (0, "#FFE078", 0.95), (0.35, "#FFB848", 0.7), (0.7, "#FF8A38", 0.3), (1, "#FF7A2E", 0)));
        Rim(p, m, g, Fitting(tier));
        p.Line(Arch(m, g, 4.5), "#FF8C2E", 9, 0.42).Line(Arch(m, g, 1), "#FFD470", 2.4);
        if (tier < 4) return p;
        P wick = Iso.At(0, 0, foot + h + 20) - new P(0, Wick * Crowned(0));
        if (tier < Fed) Pilot(p, wick, 24);
        else p.Points["Lamp"] = wick;
        return p;
    }

    /// <summary>The great lamp is dark, but somebody keeps its smallest flame alive.</summary>
    static void Pilot(Pic p, P wick, double r)
    {
        P Q(double x, double up) => wick + new P(x, -up);
        p.Fill(G.Ellipse(wick.X, wick.Y - 2, r * 0.92, r * 0.98), Defs.Radial((0, "#FFB653", 0.95), (0.4, "#FF9A48", 0.6), (1, "#E8785A", 0)), solid: false);
        p.Fill(G.Blob(Q(0, 17), Q(6, 4), Q(5, -5), Q(0, -8), Q(-5, -5), Q(-6, 4)), "#FFD25E", solid: false).Fill(G.Ellipse(wick.X, wick.Y + 1, 3, 5.4), "#FFFBE4", solid: false);
    }

    /// <summary>What the fire throws on the step before it and on the stones around, seen from its opening.</summary>
    internal static Pic Firelight() => new Pic().Fill(G.Ellipse(0, 24, 92, 40), Defs.Radial((0, "#FFC259", 0.95), (0.35, "#FF9A3E", 0.6), (1, "#FF7A2E", 0)), solid: false)
        .Fill(G.Ellipse(0, -26, 60, 62), Defs.Radial((0, "#FFA040", 0.7), (0.5, "#FF8A36", 0.45), (1, "#FF7A2E", 0)), solid: false);

    /// <summary>The opening, so much wider to each side.</summary>
    static string Arch(P m, double g, double more) =>
        $"M{G.N(m.X - 26 * g - more)} {G.N(m.Y)}V{G.N(m.Y - 34 * g)}A{G.N(26 * g + more)} {G.N(26 * g + more)} 0 0 1 {G.N(m.X + 26 * g + more)} {G.N(m.Y - 34 * g)}V{G.N(m.Y)}";

    /// <param name="soot">Smoke has blackened what is above it.</param>
    static void Mouth(Pic b, P m, double g, Tone metal, double soot)
    {
        b.Fill(G.Ellipse(m.X, m.Y - 66 * g, 42 * g, 34 * g), Defs.Radial((0, "#241B3C", soot), (0.5, "#241B3C", 0.65 * soot), (1, "#241B3C", 0)), solid: false);
        Rim(b, m, g, metal);
        b.Fill(Arch(m, g, 0) + "Z", "#5B1A2E", solid: false);
        b.Add(Part.Flame(0.9 * g), m.X - 9 * g, m.Y - 1).Add(Part.Flame(0.75 * g), m.X + 11 * g, m.Y - 1);
    }

    /// <summary>Around the opening, which it leaves free.</summary>
    static void Rim(Pic b, P m, double g, Tone metal)
    {
        b.Line(Arch(m, g, 4.5), metal.Deep, 9).Line(Arch(m, g, 4), metal.Shade, 8).Line(Arch(m, g, 5.6), metal.Base, 4);
        b.Line(G.Curve([.. Enumerable.Range(0, 6).Select(i => Math.PI * (0.96 - 0.1 * i)).Select(a => m + new P(Math.Cos(a), -Math.Sin(a)) * (26 * g + 6.4) - new P(0, 34 * g))]), metal.Light, 3);
        for (int i = 0; i < 5; i++)
        {
            double a = Math.PI * (0.1 + 0.2 * i);
            Rivet(b, m + new P(Math.Cos(a), -Math.Sin(a)) * (26 * g + 4.4) - new P(0, 34 * g), 2.5, metal);
        }
    }

    /// <summary>A place on a round body, so many radians from its front.</summary>
    static P On(double turn, double r, double z) => Iso.At(0, 0, z) + new P(r * Math.Sin(turn), r * Iso.Flat * Math.Cos(turn));

    /// <summary>A line around it.</summary>
    static string Hem(double from, double to, double r, double z) => G.Curve([.. Enumerable.Range(0, 13).Select(i => On(from + (to - from) * i / 12, r, z))]);

    /// <summary>A piece of its side.</summary>
    static string Side(double from, double to, double z, double r, double h, double top) =>
        G.Poly([.. Enumerable.Range(0, 13).Select(i => On(from + (to - from) * i / 12, r, z)), .. Enumerable.Range(0, 13).Select(i => On(to + (from - to) * i / 12, top, z + h))]);

    /// <summary>Metal that is bent round: it shines on the left, is dark on the right, and takes the blue of the snow along its far edge.</summary>
    static void Plate(Pic b, Tone t, double z, double r, double h, double top)
    {
        const double edge = Math.PI / 2;
        P lid = Iso.At(0, 0, z + h);
        b.Fill(Side(-edge, edge, z, r, h, top), t.Base).Fill(G.Ellipse(lid.X, lid.Y, top, top * Iso.Flat), Pal.Mix(t.Base, t.Light, 0.5));
        foreach (var (from, to, colour) in new[] { (-edge, -1.24, Pal.Mix(t.Base, t.Shade, 0.6)), (-1.08, -0.56, Pal.Mix(t.Base, t.Light, 0.6)),
            (0.36, 0.86, Pal.Mix(t.Base, t.Shade, 0.6)), (0.86, 1.36, t.Shade), (1.36, edge, Pal.Mix(t.Shade, "#A8C8FF", 0.42)) })
            b.Fill(Side(from, to, z, r, h, top), colour, solid: false);
    }

    /// <summary>One bright stroke and the end of it.</summary>
    static void Glint(Pic b, double z, double r, double h, double top)
    {
        P At(double up) => On(-0.86, r + (top - r) * up, z + h * up);
        b.Line(G.Line(At(0.34), At(0.8)), "#FFFFFF", 5.4, 0.95).Line(G.Line(At(0.2), At(0.22)), "#FFFFFF", 5.4, 0.95);
    }

    static void Rivet(Pic b, P at, double size, Tone t) => b.Fill(G.Circle(at.X + 0.6, at.Y + 1, size + 0.7), t.Deep, solid: false).Fill(G.Circle(at.X, at.Y, size), t.Light, solid: false);

    /// <summary>A hoop with so many rivets.</summary>
    static void Hoop(Pic b, double r, double z, double high, Tone t, int rivets)
    {
        b.Fill(Side(-Math.PI / 2, Math.PI / 2, z, r, high, r), t.Base).Fill(Side(0.5, Math.PI / 2, z, r, high, r), t.Shade, solid: false)
            .Line(Hem(-1.5, 1.5, r, z + 0.8), t.Deep, 2.4).Line(Hem(-1.4, 0.3, r, z + high - 1.4), t.Light, 2.8);
        for (int i = 0; i < rivets; i++) Rivet(b, On(-1.3 + 2.6 * i / (rivets - 1), r, z + high * 0.46), 2.3, t);
    }

    /// <summary>Where two plates meet.</summary>
    static void Seam(Pic b, double turn, double z, double r, double h, double top, Tone t)
    {
        P At(double up) => On(turn, r + (top - r) * up, z + h * up);
        b.Line(G.Line(At(0.03), At(0.97)), t.Deep, 2.6, 0.8);
        for (double up = 0.16; up < 0.95; up += 0.17) Rivet(b, At(up) - new P(6 * Math.Cos(turn), 0), 1.9, t);
    }

    /// <summary>A round step of cut stones; snow stays on it where the fire doesn't reach. Kindle's is swept: beside a bauble it would be two white bags.</summary>
    static void Step(Pic b, double r, double z, double h, int stones, int village)
    {
        b.Drum(Pal.Stone, 0, 0, z, r, h);
        for (int i = 0; i < stones; i++)
        {
            double turn = Math.PI * ((i + 0.5) / stones - 0.5);
            b.Line(G.Line(On(turn, r, z + 1), On(turn, r, z + h - 1)), Pal.Stone.Deep, 2.2, 0.7).Line(G.Line(On(turn, r, z + h), On(turn, r - 20, z + h)), Pal.Stone.Base, 2.4);
        }
        b.Line(Hem(-1.45, 0.5, r - 1, z + h), "#FFFFFF", 2.4, 0.9);
        if (village > 0) foreach (var (from, to) in new[] { (-1.9, -1.28), (1.12, 1.9) }) Lying(b, from, to, r - 2, z + h, 13);
    }

    /// <summary>Snow along a rim: it hangs over in lobes and has a thickness.</summary>
    static void Lying(Pic b, double from, double to, double r, double z, double wide)
    {
        double[] t = [.. Enumerable.Range(0, 15).Select(i => i / 14.0)];
        string Heap(double up) =>
            G.Blob([.. t.Select(k => On(from + (to - from) * k, r + 3, z) + new P(0, 6 * Math.Abs(Math.Sin(k * 8)) * Math.Sin(k * Math.PI) - up)),
                .. t.Reverse().Skip(1).SkipLast(1).Select(k => On(from + (to - from) * k, r - wide * Math.Sqrt(Math.Sin(k * Math.PI)), z + 5) - new P(0, up))]);
        b.Fill(Heap(0), Pal.Snow.Shade).Fill(Heap(3), Pal.Snow.Light);
    }

    /// <summary>Haymoor's: the largest milk churn that was ever made.</summary>
    static void Churn(Pic b, int tier, double r, double foot, double h, Tone body, Tone metal)
    {
        double shoulder = foot + h * 0.72, neck = r * 0.56;
        Tone lid = tier < 2 ? Pal.Red : body, belly = tier >= Highest[1] ? Milk : new("#FFCBA0", "#E8824A", "#B5533B", "#6A2D33");
        foreach (int side in new[] { -1, 1 })
        {
            P at = Iso.At(0, 0, shoulder) + new P(side * r, 0);
            string handle = G.Curve(at + new P(-side * 8, 10), at + new P(side * 20, 2), at + new P(side * 16, -26), at + new P(-side * 22, -30));
            b.Line(handle, Pal.Ink, 12 + 2 * Thin).Line(handle, side < 0 ? Pal.Steel.Base : Pal.Steel.Shade, 12).Line(handle, Pal.Steel.Light, 3, 0.9);
        }
        Plate(b, belly, foot, r * 1.04, h * 0.72, r);
        foreach (double turn in new[] { -0.62, 0.74 }) Seam(b, turn, foot, r * 1.04, h * 0.72, r, belly);
        Hoop(b, r * 1.04, foot + 3, 12, metal, 11);
        Hoop(b, r * 1.01, shoulder - 26, 24, lid, 0);
        foreach (double up in new[] { 6.0, 19 }) b.Line(Hem(-1.5, 1.5, r * 1.01, shoulder - 26 + up), "#FFE3DC", 2.6);
        Plate(b, tier < 2 ? belly : lid, shoulder, r, 30, neck);
        Glint(b, foot, r * 1.04, h * 0.66, r);
        Lying(b, 0.6, 2, r - 2, shoulder + 2, 22);
        Plate(b, belly, shoulder + 28, r * 0.54, foot + h + 12 - shoulder - 28, r * 0.54);
        Plate(b, lid, foot + h + 8, r * 0.7, 14, r * 0.7);
        Hoop(b, r * 0.7, foot + h + 8, 6, metal, 0);
    }

    /// <summary>Warmwater's: a samovar for the whole village.</summary>
    static void Samovar(Pic b, int tier, double r, double foot, double h, Tone body, Tone metal)
    {
        Tone copper = tier < 4 ? Pal.Clay : Pal.Mix(Pal.Clay, Pal.Orange, 0.35);
        foreach (int side in new[] { -1, 1 })
        {
            P at = Iso.At(0, 0, foot + h * 0.6) + new P(side * r * 1.04, 0);
            string handle = G.Curve(at + new P(-side * 8, 4), at + new P(side * 26, 8), at + new P(side * 26, -28), at + new P(-side * 6, -24));
            b.Line(handle, Pal.Ink, 10 + 2 * Thin).Line(handle, side < 0 ? metal.Base : metal.Shade, 10).Line(handle, metal.Light, 2.8, 0.9);
        }
        Plate(b, copper, foot, r * 0.92, h * 0.3, r * 1.14);
        Plate(b, tier < 2 ? copper : Pal.Mix(copper, body, 0.8), foot + h * 0.3, r * 1.14, h * 0.36, r * 1.1);
        Glint(b, foot + h * 0.16, r * 1.1, h * 0.4, r * 1.1);
        Plate(b, copper, foot + h * 0.66, r * 1.1, h * 0.34, r * 0.62);
        // fluted above and below
        for (double turn = -1.35; turn < 1.4; turn += 0.3) b.Line(G.Line(On(turn, r * 0.96, foot + h * 0.1), On(turn, r * 1.12, foot + h * 0.28)), turn > 0.3 ? copper.Deep : copper.Shade, 2.6, 0.6);
        for (double turn = -1.2; turn < 1.3; turn += 0.3) b.Line(G.Line(On(turn, r * 1.02, foot + h * 0.73), On(turn, r * 0.72, foot + h * 0.94)), turn > 0.3 ? copper.Deep : copper.Shade, 2.6, 0.6);
        Hoop(b, r * 0.93, foot, 9, metal, 11);
        Hoop(b, r * 1.11, foot + h * 0.6, 12, body, 11);
        Plate(b, metal, foot + h - 2, r * 0.74, 8, r * 0.74);
        if (tier < 7) Lying(b, 0.75, 2.3, r * 0.74, foot + h + 6, 14);
        Plate(b, copper, foot + h + 6, r * 0.54, 16, r * 0.6);
    }
}
