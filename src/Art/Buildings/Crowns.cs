namespace Brindlemoor.Art;

/// <summary>The great lamps on top of the furnaces: dark until a village can feed its own, and never brighter than the fire below.</summary>
public static partial class Buildings
{
    /// <summary>Its light burns so high above its foot.</summary>
    const double Wick = 34;
    /// <summary>How much larger than drawn it stands there.</summary>
    static double Crowned(int village) => village == 3 ? 1.8 : 1.15;

    static readonly Tone Brass = new("#FFDD8A", "#E5A93C", "#B2742E", "#6E4326");

    /// <summary>Each village has hung it into what it had, standing on (0, 0).</summary>
    internal static Pic Crown(int village, bool lit, Tone paint) => village switch { 1 => Cupola(lit, paint), 2 => Rotunda(lit), 3 => Teapot(lit, paint), _ => Starlamp(lit) };

    /// <summary>What of it shines by night.</summary>
    public static Pic Crownlit(int village) => new Pic().Add(Crown(village, true, Pal.Iron), 0, Wick * Crowned(0), scale: Crowned(village)).Dark();

    static string Pane(bool lit) => lit ? Pal.Window : "#8FA9CC";

    /// <summary>Light behind glass: one bright stroke by day, and a bar before it.</summary>
    static Pic Glass(Pic p, string shape, bool lit)
    {
        p.Fill(shape, Pane(lit));
        if (!lit) p.Shifted(shape, -3, -4, "#BBD0E8");
        return p;
    }

    /// <summary>Haymoor's: it came from the roof of a barn, and the cock came with it. Who has the hottest fire gilds him.</summary>
    static Pic Cupola(bool lit, Tone cock)
    {
        const double w = 44, h = 44;
        var p = new Pic().Box(Pal.White, -w / 2 - 6, -w / 2 - 6, 0, w + 12, w + 12, 8).Box(Pal.White, -w / 2, -w / 2, 8, w, w, h);
        foreach (bool isFront in new[] { true, false })
        {
            var window = Glass(new Pic(), G.Rect(8, -h + 4, w - 16, h - 10, 12), lit).Line(G.Line(new(w / 2, -h + 5), new(w / 2, -7)), Pal.Red.Deep, 4)
                .Line(G.Line(new(9, -h / 2), new(w - 9, -h / 2)), Pal.Red.Deep, 4);
            p.AddOn(window, isFront ? Iso.At(-w / 2, -w / 2, 8) : Iso.At(w / 2, -w / 2, 8), isFront ? Iso.At(1, 0, 0) : Iso.At(0, 1, 0), Iso.At(0, 0, -1));
        }
        const double o = w / 2 + 11;
        V top = new(0, 0, h + 46);
        V[] eave = [new(-o, -o, h + 6), new(o, -o, h + 6), new(o, o, h + 6), new(-o, o, h + 6)];
        p.Fill(G.Poly(Iso.At(eave[0]), Iso.At(eave[1]), Iso.At(top)), Pal.Red.Base).Fill(G.Poly(Iso.At(eave[1]), Iso.At(eave[2]), Iso.At(top)), Pal.Red.Shade);
        P peak = Iso.At(top), left = Iso.At(eave[0]), front = Iso.At(eave[1]);
        p.Fill(G.Blob(peak - new P(0, 4), P.Mix(peak, left, 0.5) + new P(-4, -2), left + new P(0, -4), P.Mix(left, front, 0.22),
            P.Mix(P.Mix(left, front, 0.34), peak, 0.3), P.Mix(P.Mix(left, front, 0.56), peak, 0.14), P.Mix(P.Mix(left, front, 0.62), peak, 0.5), peak + new P(6, 6)),
            Pal.Snow.Light);
        // he is seen from every field
        P Q(double x, double y) => peak + new P(x, -y) * 1.25;
        p.Rod(Q(0, 0), Q(0, 24), 5, Pal.Iron);
        foreach (P[] feather in new P[][] { [Q(8, 27), Q(23, 47), Q(36, 50), Q(36, 38), Q(20, 22)], [Q(6, 34), Q(12, 53), Q(25, 63), Q(28, 52), Q(18, 30)] }) p.Two(G.Round(0.8, feather), cock, 4);
        p.Two(G.Round(0.6, Q(-20, 59), Q(-22, 69), Q(-15, 65), Q(-11, 71), Q(-8, 65), Q(-2, 65), Q(-8, 55)), Pal.Red, 2)
            .Fill(G.Poly(Q(-19, 58), Q(-31, 52), Q(-19, 49)), Pal.Orange.Base).Fill(G.Ellipse(Q(-18, 45).X, Q(-18, 45).Y, 4, 6), Pal.Red.Base);
        p.Two(G.Round(0.8, Q(-21, 53), Q(-15, 61), Q(-7, 57), Q(-4, 45), Q(4, 38), Q(15, 37), Q(15, 26), Q(2, 18), Q(-12, 22), Q(-19, 35), Q(-17, 46)), cock, 4);
        return p.Fill(G.Circle(Q(-14, 54).X, Q(-14, 54).Y, 2.4), Pal.Ink, solid: false);
    }

    /// <summary>Where a teapot steams.</summary>
    static readonly P Spout = new(-62, -66);

    /// <summary>Warmwater's: on a samovar stands a teapot, and this one is of glass in a frame of porcelain. A whole evening glows in it.</summary>
    static Pic Teapot(bool lit, Tone paint)
    {
        var p = new Pic();
        string handle = G.Curve(new(31, -48), new(52, -58), new(64, -40), new(54, -20), new(30, -14)), spout = G.Round(0.7, new(-24, -8), new(-46, -18), new(-54, -40),
            new(-69, -58), new(-66, -68), new(-52, -64), new(-40, -46), new(-26, -38));
        p.Two(spout, Pal.White, 5);
        p.Add(new Pic().Line(handle, Pal.Ink, 10 + 2 * Thin).Line(handle, Pal.White.Shade, 10).Line(handle, Pal.White.Base, 5), 0, 0);
        string belly = G.Blob(new(-39, -31), new(-31, -53), new(0, -62), new(31, -53), new(39, -31), new(28, -8), new(0, -2), new(-28, -8)), glass = G.Blob(new(-32, -31),
            new(-25, -48), new(0, -55), new(25, -48), new(32, -31), new(22, -13), new(0, -8), new(-22, -13));
        p.Two(belly, Pal.White, 7);
        // in the evening porcelain is still cream: rosy towards the sky, and orange towards the fire below it
        string porcelain = Defs.Along(new(-44, -70), new(26, 0), (0, "#FFDCE4", 0.62), (0.3, "#FFF0E0", 0.56), (0.7, "#FFE4C0", 0.56), (1, "#FF9C50", 0.8));
        p.Add(new Pic { IsGlow = true }.Fill(spout, porcelain).Fill(belly, porcelain).Line(handle, "#FFE8D0", 6, 0.6), 0, 0);
        // brightest at its heart, so that it stays round
        if (lit) p.Add(new Pic { Shines = true }.Fill(glass, Defs.Around(new(-2, -26), 36, 32, (0, "#FFEFA0", 1), (0.4, "#FFC048", 1), (1, "#E8742A", 1)), solid: false), 0, 0);
        else Glass(p, glass, lit);
        foreach (double x in new[] { -12.0, 12 })
            p.Line(G.Curve(new(x * 0.8, -58), new(x * 1.3, -31), new(x * 0.8, -5)), paint.Deep, 6.4)
                .Line(G.Curve(new(x * 0.8, -58), new(x * 1.3, -31), new(x * 0.8, -5)), paint.Base, 3.6);
        p.Line(G.Curve(new(-26, -36), new(-24, -43), new(-18, -49)), "#FFFFFF", 4, 0.9);
        p.Two(G.Round(0.6, new(-25, -54), new(0, -51), new(25, -54), new(17, -68), new(0, -73), new(-17, -68)), paint, 6)
            .Line(G.Curve(new(-18, -60), new(-14, -66), new(-6, -69)), paint.Light, 3.4).Two(G.Circle(0, -77, 7), Brass, 3);
        return p.Two(G.Round(0.5, new(-19, -8), new(0, -4), new(19, -8), new(22, 2), new(0, 7), new(-22, 2)), Pal.White, 4).Line(G.Curve(new(-19, -7), new(0, -2), new(19, -7)), Pal.White.Shade, 3);
    }
}
