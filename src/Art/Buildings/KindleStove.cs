namespace Brindlemoor.Art;

/// <summary>Kindle's furnace: of the old winter fair only its largest bauble was left. It is of iron, so they cut a door into it.</summary>
public static partial class Buildings
{
    /// <summary>Of the last coat, which nobody will paint over.</summary>
    static readonly Tone Festive = new("#FF8F78", "#DE3A38", "#A8263E", "#681A3A");

    /// <summary>From which tier on it has its wreath, its belt, its bow, and the bells below that.</summary>
    const int Wreathed = 2, Belted = 3, Tied = 5, Belled = 7;

    internal static IEnumerable<int> WreathedTiers => Enumerable.Range(Wreathed, Highest[0] - Wreathed + 1);

    /// <summary>A round body that hangs from one place and stands on another.</summary>
    sealed record Globe(P Middle, double Rx, double Ry)
    {
        public P Pole => Middle - new P(0, Iso.Upright * Ry);
        public string Outline => G.Ellipse(Middle.X, Middle.Y, Rx, Ry);
        /// <summary>So many radians from its front, and above its widest part.</summary>
        public P On(double turn, double up) =>
            Middle + new P(Rx * Math.Cos(up) * Math.Sin(turn), Ry * (Iso.Flat * Math.Cos(up) * Math.Cos(turn) - Iso.Upright * Math.Sin(up)));
        public string Band(double from, double to) =>
            G.Poly([.. Turns.Select(turn => On(turn, from)), .. Turns.Reverse().Select(turn => On(turn, to))]);
        static IEnumerable<double> Turns => Enumerable.Range(0, 25).Select(static i => Math.PI * (i / 24.0 - 0.5));
    }

    static Globe Round(double r, double foot, double h)
    {
        double low = Iso.At(0, 0, foot).Y + 0.44 * r, pole = Iso.At(0, 0, foot + h + 20).Y + 16, ry = (low - pole) / (1 + Iso.Upright);
        return new(new(0, low - ry), 1.12 * r, ry);
    }

    /// <summary>What is left of the old paint, and then a new coat with each tier: none of orange, or it would be a pumpkin.</summary>
    static Tone Coat(int tier, Tone enamel) => tier < Wreathed ? Pal.Mix(Pal.Iron, Festive, 0.76)
        : tier >= Highest[0] ? Festive : enamel == Pal.Orange ? Raspberry : enamel;

    static readonly Tone Raspberry = new("#FF8CA8", "#D42E62", "#9C2058", "#5E1846");

    static void Bauble(Pic b, int tier, double r, double foot, double h, Tone body, Tone metal)
    {
        var globe = Round(r, foot, h);
        var (mid, rx, ry) = globe;
        P Q(double x, double y) => mid + new P(x * rx, y * ry);
        string ball = globe.Outline;
        P bowl = Iso.At(0, 0, foot + 16);
        b.Fill(G.Ellipse(bowl.X, bowl.Y, r * 0.92, r * 0.92 * Iso.Flat), Pal.Iron.Deep);
        b.Fill(ball, body.Deep).Shifted(ball, -0.09 * rx, -0.07 * ry, body.Shade).Shifted(ball, -0.3 * rx, -0.2 * ry, body.Base);
        if (tier >= Belted)
        {
            b.Inside(ball, globe.Band(-0.06, 0.26), metal.Deep).Inside(ball, globe.Band(-0.03, 0.23), metal.Base)
                .Inside(ball, globe.Band(0.06, 0.14), body.Base);
            b.Inside(ball, G.Ellipse(Q(0.78, 0).X, Q(0, 0.1).Y, 0.36 * rx, 0.9 * ry), body.Deep, 0.34);
        }
        // the sky is seen in it, and on the other side the snow
        b.Inside(ball, G.Ellipse(Q(-0.4, 0).X, Q(0, -0.42).Y, 0.46 * rx, 0.4 * ry), Pal.Mix(body.Base, body.Light, 0.55))
            .Line(G.Curve(Q(-0.82, -0.16), Q(-0.74, -0.42), Q(-0.56, -0.63)), "#FFFFFF", 9, 0.95).Line(G.Line(Q(-0.84, 0.04), Q(-0.84, 0.06)), "#FFFFFF", 8, 0.95)
            .Line(G.Curve(Q(0.93, 0.02), Q(0.86, 0.34), Q(0.68, 0.6)), "#A8C8FF", 4, 0.6);
        // snow where it is cold
        b.Fill(G.Blob(Q(0.1, -0.95), Q(0.4, -0.93), Q(0.68, -0.75), Q(0.84, -0.5), Q(0.74, -0.42), Q(0.64, -0.56), Q(0.52, -0.48), Q(0.4, -0.64),
                Q(0.22, -0.66)), Pal.Snow.Shade)
            .Fill(G.Blob(Q(0.08, -0.98), Q(0.4, -0.97), Q(0.67, -0.79), Q(0.82, -0.56), Q(0.74, -0.5), Q(0.63, -0.63), Q(0.51, -0.55), Q(0.38, -0.71),
                Q(0.2, -0.72)), Pal.Snow.Light);
        Cap(b, globe, r * 0.42, tier < Wreathed ? Pal.Steel : Brass);
        Hoop(b, r * 0.92, foot, 17, tier < Wreathed ? Pal.Steel : metal, 11);
    }

    /// <summary>What it once hung from: a crown of metal with a frill.</summary>
    static void Cap(Pic b, Globe globe, double wide, Tone metal)
    {
        double z = -globe.Pole.Y / Iso.Upright;
        for (int i = 0; i < 9; i++)
            if (On(-1.36 + 0.34 * i, wide, z) is var frill)
                b.Fill(G.Circle(frill.X, frill.Y + 2, 7), metal.Deep, solid: false).Fill(G.Circle(frill.X, frill.Y, 6.4), i > 5 ? metal.Shade : metal.Base);
        Plate(b, metal, z, wide, 17, wide * 0.92);
    }

    /// <summary>Fir twigs around its door; later somebody ties a bow where they meet.</summary>
    static void Wreath(Pic b, int tier, P m, double g, Tone metal)
    {
        double half = 26 * g + 20;
        P At(double turn) => m + new P(-Math.Cos(turn) * half, -34 * g - Math.Sin(turn) * half);
        P[] way = [m + new P(-half, -18), m + new P(-half, -34 * g + 8), .. Enumerable.Range(0, 13).Select(i => At(Math.PI * i / 12)),
            m + new P(half, -34 * g + 8), m + new P(half, -18)];
        string twigs = G.Curve(way);
        b.Line(twigs, Pal.Green.Deep, 25).Line(twigs, Pal.Green.Shade, 19);
        foreach (var (i, (from, to)) in way.Zip(way.Skip(1)).Index())
            foreach (double t in new[] { 0.0, 0.5 })
                if ((P.Mix(from, to, t), (to - from) * (1 / (to - from).Length)) is var (at, along))
                    foreach (int side in new[] { -1, 1 })
                        b.Line(G.Line(at, at + along * 8 + new P(-along.Y, along.X) * (side * 11)), side * (i < 8 ? 1 : -1) < 0 ? Pal.Green.Deep : Pal.Green.Base, 4.4);
        foreach (var (i, at) in way.Index().Where(static one => one.Index % 3 == 1))
        {
            Tone glass = i % 2 == 0 ? Pal.White : metal;
            b.Fill(G.Circle(at.X, at.Y + 1, 7.6), Pal.Green.Deep, solid: false)
                .Fill(G.Circle(at.X, at.Y, 6.4), glass.Base, solid: false).Fill(G.Circle(at.X - 2, at.Y - 2, 2.2), "#FFFFFF", solid: false);
        }
        if (tier >= Belled)
            foreach (int side in new[] { -1, 1 }) Bell(b, At(Math.PI / 2) + new P(side * 12, 4), 0.9);
        if (tier >= Tied) Bow(b, At(Math.PI / 2) - new P(0, 4), 1, Pal.Yellow);
    }

    static void Bow(Pic b, P at, double size, Tone silk)
    {
        P Q(double x, double y) => at + new P(x, y) * size;
        foreach (int side in new[] { -1, 1 })
        {
            b.Line(G.Curve(Q(0, 0), Q(side * 15, 10), Q(side * 26, 17)), silk.Deep, 10 * size)
                .Line(G.Curve(Q(0, 0), Q(side * 15, 9), Q(side * 26, 16)), silk.Shade, 6.4 * size);
            string loop = G.Round(0.8, Q(0, 0), Q(side * 12, -15), Q(side * 32, -15), Q(side * 33, 8), Q(side * 14, 9));
            b.Line(loop, silk.Deep, 4 * size).Fill(loop, side < 0 ? silk.Base : silk.Shade, solid: false)
                .Line(G.Line(Q(side * 5, -1), Q(side * 20, -4)), silk.Deep, 2.6 * size);
        }
        b.Fill(G.Circle(at.X, at.Y, 8 * size), silk.Deep, solid: false).Fill(G.Circle(at.X - 1, at.Y - 1, 6.4 * size), silk.Light, solid: false);
    }

    /// <summary>Its chimney is a stick of red and white sugar, or looks like one: nobody has dared to lick it.</summary>
    /// <returns>Where its smoke comes out.</returns>
    static P Cane(Pic b, double r, double foot, double h)
    {
        const double wide = 23, bend = 27;
        double x = r * 0.86, top = Iso.At(0, 0, foot + h).Y - 88;
        P[] way = [.. Enumerable.Range(0, 15).Select(i => new P(x, -r * 0.7 + (top + r * 0.7) * i / 14)),
            .. Enumerable.Range(1, 12).Select(i => Math.PI * i / 12).Select(turn => new P(x + bend - bend * Math.Cos(turn), top - bend * Math.Sin(turn))),
            new P(x + 2 * bend, top + 12)];
        P[] side = [.. way.Select((_, i) => way[Math.Min(i + 1, way.Length - 1)] - way[Math.Max(i - 1, 0)]).Select(static d => new P(-d.Y, d.X) * (0.5 / d.Length))];
        string Part(int from, int to, double left, double right) =>
            G.Poly([.. Enumerable.Range(from, to - from + 1).Select(i => way[i] + side[i] * left),
                .. Enumerable.Range(from, to - from + 1).Reverse().Select(i => way[i] + side[i] * right)]);
        string whole = Part(0, way.Length - 1, -wide, wide);
        b.Fill(whole, "#FFFDF8");
        // twisted, and dark where it turns away from the sun
        for (int i = 0; i + 3 < way.Length; i += 4)
            b.Inside(whole, G.Poly(way[i] - side[i] * wide, way[i + 2] - side[i + 2] * wide, way[i + 3] + side[i + 3] * wide, way[i + 1] + side[i + 1] * wide),
                Festive.Base);
        b.Inside(whole, Part(0, way.Length - 1, 0.4 * wide, wide), Festive.Deep, 0.2);
        b.Fill(G.Blob(new(x - 3, top - bend - 6), new(x + bend, top - bend - 20), new(x + 2 * bend, top - bend - 4),
            new(x + bend * 1.4, top - bend - 3), new(x + bend * 0.7, top - bend - 4)), Pal.Snow.Light);
        return way[^1] + new P(7, 12);
    }

    /// <summary>Kindle's lamp: a star of glass, as high as a man, which stands on two of its points.</summary>
    static Pic Starlamp(bool lit)
    {
        const double r = 54, inner = 0.47;
        P mid = new(0, -Wick);
        P[] q = [.. Enumerable.Range(0, 10).Select(i => (Turn: Math.PI * (i / 5.0 - 0.5), Far: i % 2 == 0 ? r : r * inner))
            .Select(one => mid + new P(Math.Cos(one.Turn), Math.Sin(one.Turn)) * one.Far)];
        // as long as it is dark, one sees the brass behind its glass
        var (light, dim, frame) = lit ? ("#FFF0A0", "#FFB93C", Brass.Shade) : ("#FFD67C", "#DE9C3E", Brass.Shade);
        var p = new Pic { Shines = lit }.Fill(G.Poly([.. q.Select(one => mid + (one - mid) * 1.09)]), frame).Fill(G.Poly(q), dim);
        for (int i = 0; i < 10; i += 2) p.Fill(G.Poly(q[i], mid, q[(i + 9) % 10]), light, solid: false);
        if (lit) p.Fill(G.Ellipse(mid.X, mid.Y, 26, 26), Defs.Radial((0, "#FFFBE4", 0.9), (0.4, "#FFF6C8", 0.7), (1, "#FFF0A0", 0)), solid: false);
        return new Pic().Add(p, 0, 0);
    }
}
