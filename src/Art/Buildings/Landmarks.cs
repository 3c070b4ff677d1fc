namespace Brindlemoor.Art;

/// <summary>The one large thing by which each village of the road is known from afar; and what grows only there.</summary>
public static partial class Land
{
    static readonly Tone Slate = new("#ABA7D8", "#827CB6", "#5D5792", "#38346A"), Spruce = new("#6FA3BE", "#35708F", "#265673", "#193A57"), Moss = new("#BFE07C", "#84BE5E", "#4F9159", "#2C5F4E");

    public static (string Name, Func<Pic> Make)[] Landmarks =>
    [
        ("GreatFir", GreatFir), ("GreatFir/Shut", () => GreatFir().Unlit()), ("YoungFir", YoungFir),
        ("Arch", Arch), ("Firewood", Firewood), .. Spared.Select(static (firs, i) => ($"Lampfirs{i}", (Func<Pic>)(() => Neighbourly(firs)))),
        ("Crest0", () => Crest(190, 1)), ("Crest1", () => Crest(130, 4)), ("Crest2", () => Crest(330, 2, 0.66)),
        ("Crest3", () => Sharp(Ground.WideDrift, 3)), ("Crest4", () => Sharp(Ground.SmallDrift, 5)), ("Windmill", Windmill), ("Sails", Sails),
        ("Quarrellers", Quarrellers), ("Rink", Rink),
        ("Spruce", () => Pine(4)), ("Spruce2", () => Pine(4, 1.32)), ("Willow2", () => Leafy(1.36)),
        ("Wood8", () => Wood(Leafy(1), Leafy(0.8), Leafy(0.9), Leafy(1), Fern(), Leafy(0.7))),
        ("NorthernLight", NorthernLight),
        // what comes to light when the snow is gone
        ("Tuft", () => Buried(Tuft(Pal.Green))), ("Heather", () => Buried(Heath())), ("Fern", () => Buried(Fern())),
        ("Snowdrops", () => Buried(Bedded(Snowdrops()), -0.7)), ("Crocuses", () => Buried(Bedded(Crocuses()), 0.7)),
    ];

    /// <summary>Kindle's fir is older than the frost, and hung with everybody's lanterns.</summary>
    static Pic GreatFir()
    {
        var p = new Pic().Two(G.Rect(-20, -50, 40, 54, 6), Pal.DarkWood, 8);
        (double Y, double W, double H)[] skirts = [(-34, 138, 136), (-118, 121, 130), (-200, 102, 120), (-276, 83, 108), (-346, 63, 94), (-408, 43, 78)];
        (string Name, Tone Glass)[] kinds = [("Gold", Pal.Yellow), ("Red", Pal.Red), ("Blue", Pal.Blue)];
        int n = 0;
        List<(string, P)> lights = [];
        foreach (var (row, (y, w, h)) in skirts.Index())
        {
            Skirt(p, y, w, h, row);
            if (row == skirts.Length - 1) break;
            // the garland goes round and round
            P[] rope = [.. Enumerable.Range(0, 9).Select(i => i / 4.0 - 1).Select(t => new P(t * w * (0.6 - 0.06 * t), y - h * 0.28 - 7 * t + 13 * (1 - t * t)))];
            p.Line(G.Curve(rope), Fir.Deep, 8, 0.7);
            var lit = new Pic { Shines = true }.Line(G.Curve(rope), Pal.Orange.Base, 5);
            foreach (P bead in rope) lit.Fill(G.Circle(bead.X, bead.Y, 4.6), Pal.Yellow.Light, solid: false);
            for (double t = -0.72; t < 0.8; t += 62 / w)
            {
                P at = new(t * w, y + 6 - 12 * t * t);
                var (name, glass) = kinds[n % 3];
                lights.Add(($"Lantern{name}{n++}", at * Old));
                Ball(lit, at, 13, glass);
            }
            foreach (double t in new[] { -0.4, 0.34 }) Ball(lit, new(t * w, y - h * 0.12), 7, kinds[(n + (t > 0 ? 1 : 2)) % 3].Glass);
            p.Add(lit, 0, 0);
        }
        p.Add(new Pic { Shines = true }.Two(Icons.StarPath(0, -494, 38), Pal.Yellow, 5).Fill(Icons.StarPath(-1, -495, 19), Pal.Yellow.Light), 0, 0);
        // the sun lays its shape on the stones: a shadow of its own would be a slab beside that
        return Shining(new Pic().Fill(G.Ellipse(4, 2, 52, 13), "#5C5288", 0.5).Add(new Pic().Add(p, 0, 0, scale: Old).Outline(2.9), 0, 0), new P(0, -250) * Old,
            [.. lights, ("LanternStar", new P(0, -494) * Old)]);
    }

    /// <summary>Some children have hung one of their own.</summary>
    static Pic YoungFir()
    {
        var p = new Pic().Two(G.Rect(-8, -16, 16, 20, 3), Pal.DarkWood, 4);
        List<(string, P)> lights = [];
        (string Name, Tone Glass)[] kinds = [("Gold", Pal.Yellow), ("Red", Pal.Red), ("Blue", Pal.Blue)];
        foreach (var (row, (y, w, h)) in new[] { (-10.0, 56.0, 66.0), (-48, 43, 56), (-82, 29, 46) }.Index())
        {
            Skirt(p, y, w, h, row + 1);
            var lit = new Pic { Shines = true };
            foreach (double t in new[] { -0.62, 0.0, 0.62 }.Take(row < 2 ? 3 : 1))
            {
                var (name, glass) = kinds[lights.Count % 3];
                P at = new(t * w, y - 2 - 8 * t * t);
                lights.Add(($"Lantern{name}{lights.Count}", at));
                Ball(lit, at, 8, glass);
            }
            p.Add(lit, 0, 0);
        }
        p.Add(new Pic { Shines = true }.Two(Icons.StarPath(0, -132, 15), Pal.Yellow, 3), 0, 0);
        var whole = Still(p);
        foreach (var (name, at) in lights) whole.Points[name] = at;
        whole.Points["LanternStar"] = new(0, -132);
        return whole;
    }

    /// <summary>Whoever comes down Kindle's road out of the woods walks through it, and is expected.</summary>
    static Pic Arch()
    {
        const double half = 92, high = 118, deep = 17;
        P Bow(double t) => new(half * t, -high - 58 * Math.Sqrt(Math.Max(0, 1 - 0.96 * t * t)));
        P[] way = [.. Enumerable.Range(0, 17).Select(i => Bow(i / 8.0 - 1))];
        P[] post = [new(half, -58), new(half, -80), new(half, -100)], rope = [.. post.Select(static q => q with { X = -q.X }), .. way, .. post.Reverse()];
        string Twigs(double up) => G.Curve([.. rope.Select(q => q - new P(0, up))]);
        var p = new Pic();
        foreach (double up in new[] { deep, 0 })
            foreach (int side in new[] { -1, 1 })
                p.Rod(new(side * half, -up), new(side * half, -high - up), 15, up > 0
                    ? new Tone(Pal.DarkWood.Base, Pal.DarkWood.Shade, Pal.DarkWood.Deep, Pal.DarkWood.Deep) : Pal.DarkWood);
        // as deep as a doorway, with snow on its back
        p.Line(Twigs(deep), Pal.Ink, 34).Line(Twigs(deep), Fir.Deep, 26).Line(G.Curve([.. way[3..14].Select(static q => q - new P(0, deep + 8))]), Pal.Snow.Shade, 16)
            .Line(G.Curve([.. way[3..14].Select(static q => q - new P(0, deep + 10))]), Pal.Snow.Light, 12);
        p.Line(Twigs(0), Fir.Deep, 32).Line(Twigs(0), Fir.Base, 25).Line(G.Curve([.. way.Select(q => q + new P(-2, -6))]), Fir.Light, 5, 0.7);
        foreach (P twig in rope.SkipLast(1).Zip(rope.Skip(1), static (a, b) => P.Mix(a, b, 0.5)))
            foreach (int side in new[] { -1, 1 }) p.Line(G.Line(twig, twig + new P(side * 8, 6)), Fir.Shade, 3.4);
        foreach (var (from, to) in new[] { (2, 5), (6, 10), (11, 14) }) p.Line(G.Curve([.. way[from..to].Select(q => q - new P(0, 12))]), Pal.Snow.Light, 9);
        foreach (int side in new[] { -1, 1 })
        {
            var foot = new Pic().Drum(Pal.Stone, 0, 0, 0, 23, 20, 20).Fill(G.Blob(new(-21, -15), new(-12, -25), new(12, -25), new(21, -15), new(8, -10), new(-8, -10)), Pal.Snow.Light);
            p.Add(foot, side * half, -4);
        }
        (string Name, Tone Glass)[] kinds = [("Gold", Pal.Yellow), ("Red", Pal.Red), ("Blue", Pal.Blue)];
        List<(string, P)> lights = [];
        var lit = new Pic { Shines = true };
        foreach (var (i, t) in new[] { -1, -0.84, -0.5, 0.5, 0.84, 1 }.Index())
        {
            var (name, glass) = kinds[i % 3];
            P at = Math.Abs(t) == 1 ? new(t * half, -76) : Bow(t) + new P(0, 7);
            lights.Add(($"Lantern{name}{i}", at));
            Ball(lit, at, 10, glass);
        }
        lit.Two(Icons.StarPath(0, -high - 62, 27), Pal.Yellow, 4).Fill(Icons.StarPath(-1, -high - 63, 13), Pal.Yellow.Light);
        var whole = new Pic();
        foreach (int side in new[] { -1, 1 })
            whole.Fill(G.Blob(new(side * half - 18, 2), new(side * half + 20, -7), new(side * half + 44, 8), new(side * half + 38, 17), new(side * half, 14)),
                Iso.ShadowTone, 0.26, solid: false).Add(Pine(0, side < 0 ? 0.74 : 0.6), side * (half + 62), -6);
        whole.Add(p.Add(lit, 0, 0).Outline(3.4), 0, 0);
        foreach (var (name, at) in lights) whole.Points[name] = at;
        whole.Points["LanternStar"] = new(0, -high - 62);
        return whole;
    }

    /// <summary>On both sides of Kindle's fire burns another one, as high as a man: split logs lean against each other around it. Nobody there will let it go out again.</summary>
    static Pic Firewood()
    {
        const double high = 62, half = 50;
        Tone split = new(Pal.Hide.Light, Pal.Orange.Light, Pal.Wood.Base, Pal.Wood.Shade), bark = new(Pal.Wood.Light, Pal.Wood.Base, Pal.Wood.Shade, Pal.DarkWood.Deep);
        string Within(double k) => G.Round(0.6, new(-half * k, 6), new(-half * 0.5 * k, -high * 0.5 * k), new(0, -high * k), new(half * 0.5 * k, -high * 0.5 * k), new(half * k, 6));
        var p = new Pic().Add(new Pic { Shines = true }.Fill(Within(1), Pal.FireRed).Fill(Within(0.84), Pal.FireOrange).Fill(Within(0.62), Pal.FireYellow).Fill(Within(0.36), Pal.FireWhite), 0, 0);
        foreach (double x in new[] { 1, -1, 0.6, -0.56, 0.14 })
        {
            P foot = new(x * half, 18 * Math.Sqrt(1.02 - x * x)), head = new(-x * 22, -high - 12 + 20 * x * x);
            p.Rod(foot, head, 19, Math.Abs(x) is > 0.5 and < 0.7 ? bark : split).Fill(G.Ellipse(head.X, head.Y, 9.5, 6), Pal.Hide.Light).Fill(G.Ellipse(head.X, head.Y, 4, 2.6), Pal.Wood.Base);
        }
        var whole = Still(p);
        (whole.Points["Fire"], whole.Points["Room"]) = (new(0, -high + 6), new(66, 34));
        return whole;
    }

    /// <summary>From one end of a drift (-1) to the other (1).</summary>
    static P OnCrest(double half, int seed, double t) => new(half * t, -half * 0.2 * Math.Pow(1 - t * t, 0.8) * (1.1 - 0.4 * t) + 5 * Math.Sin(4 * t + seed));

    /// <summary>A small one, whose edge is all that one sees of it from afar.</summary>
    static Pic Sharp(double half, int seed)
    {
        P[] edge = [.. Enumerable.Range(0, 25).Select(i => OnCrest(half, seed, i / 12.0 - 1))];
        return Crest(half, seed, 1).Fill(G.Blob([.. edge, .. edge.Reverse().Select((q, i) => q + new P(0, 8 * Math.Sin(Math.PI * i / 24)))]), "#FFFFFF", 0.9, solid: false);
    }

    /// <summary>The back of a drift, as a low light finds it: pale up to its crest, with its lee in the shade.</summary>
    static Pic Crest(double half, int seed, double strong = 0.4)
    {
        double[] along = [.. Enumerable.Range(0, 25).Select(i => i / 12.0 - 1)];
        P Back(double t) => OnCrest(half, seed, t);
        var p = new Pic();
        string Slope(double deep) => G.Blob([.. along.Select(Back), .. along.Reverse().Select(t => Back(t) + new P(0, deep * (1 - t * t)))]);
        p.Inside(Slope(-half * 0.5), G.Ellipse(-half * 0.16, -half * 0.16, half * 0.8, half * 0.34), Defs.Radial((0, "#FFFFFF", strong), (0.5, "#FFFFFF", 0.5 * strong), (1, "#FFFFFF", 0)));
        p.Inside(Slope(half * 0.6), G.Ellipse(half * 0.06, -half * 0.12, half * 0.84, half * 0.36), Defs.Radial((0, "#2A3A94", 0.6 * strong), (0.5, "#2A3A94", 0.36 * strong), (1, "#2A3A94", 0)));
        return p;
    }

    static readonly Tone Fir = new("#6DBE8C", "#37906F", "#226A63", "#174A55");

    static void Ball(Pic p, P at, double r, Tone glass) =>
        p.Fill(G.Circle(at.X, at.Y, r), glass.Deep).Fill(G.Circle(at.X, at.Y, r - 2.6), glass.Base).Fill(G.Circle(at.X - r * 0.2, at.Y - r * 0.26, r * 0.3), "#FFFFFF");

    /// <summary>One row of its boughs: needles hang from the edge, the sun lies on the left, and snow on every bough.</summary>
    static void Skirt(Pic p, double y, double w, double h, int row)
    {
        int tips = 2 * (int)Math.Round(w / 15);
        P Edge(double t) => new(t * w, y + 10 - 10 * t * t);
        string body = G.Round(0.5, [new(0, y - h), new(w * 0.34, y - h * 0.56), new(w * 0.62, y - h * 0.26),
            .. Enumerable.Range(0, tips + 1).Select(i => Edge(1 - 2.0 * i / tips) - new P(0, i % 2 == 0 ? 0 : 9)), new(-w * 0.62, y - h * 0.26),
            new(-w * 0.34, y - h * 0.56)]);
        p.Fill(body, Fir.Base)
            .Inside(body, G.Poly(new(w * 0.08, y - h), new(w * 0.3, y - h * 0.4), new(w * 0.22, y - h * 0.2), new(w * 0.46, y + 20), new(w * 1.2, y + 20),
                new(w * 0.6, y - h)),
                Fir.Shade)
            .Inside(body, G.Poly(new(-w * 0.06, y - h), new(-w * 0.34, y - h * 0.42), new(-w * 0.4, y - h * 0.2), new(-w * 0.62, y + 20), new(-w * 1.2, y + 20),
                new(-w * 0.6, y - h)),
                Pal.Mix(Fir.Base, Fir.Light, 0.55));
        // the row above lies in its own shade on this one
        if (row < 4) p.Inside(body, G.Ellipse(0, y - h * 0.56, w * 0.72, h * 0.2), Fir.Deep, 0.5);
        foreach (double t in new[] { -0.7, -0.46, -0.2, 0.08, 0.36, 0.62 })
        {
            P foot = Edge(t) - new P(0, 14);
            foreach (int side in new[] { -1, 1 })
                p.Line(G.Curve(foot - new P(t * 12, 17), foot + new P(side * 4, -8), foot + new P(side * 9 + t * 6, 1)),
                    t > 0.2 ? Fir.Deep : t < -0.3 ? Fir.Shade : Pal.Mix(Fir.Shade, Fir.Deep, 0.4), 3.4, 0.8);
        }
        foreach (var (t, up, size) in new[] { (-0.8, 0.06, 0.2), (-0.42, 0.24, 0.17), (0.02, 0.1, 0.14), (0.46, 0.22, 0.15), (0.82, 0.05, 0.16) })
        {
            P at = Edge(t * (1 - up * 0.5)) - new P(0, h * up + 7);
            double half = w * size + 4, lean = t * half * 0.5;
            string Lobe(double down) => G.Blob(at + new P(-half, lean * -0.7 + 3 + down), at + new P(-half * 0.4, -lean * 0.4 - 8),
                at + new P(half * 0.4, lean * 0.4 - 8), at + new P(half, lean * 0.7 + 3 + down), at + new P(half * 0.45, lean * 0.3 + 2 + down), at + new P(0, 6 + down),
                at + new P(-half * 0.5, 1 + down));
            p.Fill(Lobe(4), Pal.Snow.Shade).Fill(Lobe(0), t > 0.3 ? Pal.Snow.Base : Pal.Snow.Light);
        }
    }

    /// <summary>It stands behind the market, and leaves the first place to the stove.</summary>
    const double Old = 0.66;

    /// <summary>The sky of a clear night, as the ice of the lake around (0, 0) shows it: curtains that hang in folds, and their light on the snow of its banks.</summary>
    static Pic NorthernLight()
    {
        string ice = Ground.ShoreOf(new(0, 12), 0.9);
        var p = new Pic().Fill(G.Ellipse(0, 0, 405, 196), Defs.Radial((0, "#5CE8D0", 0.72), (0.7, "#6CC8F0", 0.5), (1, "#8C8CF0", 0)), solid: false);
        Curtains(p, ice, 0, 1);
        return p;
    }

    /// <summary>What is seen of them inside a shape, whose origin lies so far above the middle of the lake.</summary>
    static void Curtains(Pic p, string within, double down, double bright)
    {
        foreach (var (y, high, colour, seed) in new[] { (-84.0, 76.0, "#B07CFF", 1.0), (-36, 92, "#48D8E8", 2.6), (22, 84, "#58FFB8", 4.4) })
        {
            P Hem(double t) => new(t * 420, down + y + 22 * Math.Sin(t * 2.6 + seed) + 7 * Math.Sin(t * 6 + seed * 2));
            double[] steps = [.. Enumerable.Range(0, 33).Select(i => i / 16.0 - 1)];
            // they fade towards the banks; mirrored, they are brightest along their upper edge
            string light = Defs.Along(new(-380, 0), new(380, 0), (0, colour, 0), (0.2, colour, 1), (0.8, colour, 1), (1, colour, 0));
            foreach (var (deep, strength) in new[] { (1.0, 0.26), (0.7, 0.26), (0.42, 0.3), (0.18, 0.36) })
                p.Inside(within, G.Blob([.. steps.Select(Hem), .. steps.Reverse().Select(t => Hem(t) + new P(0, high * deep * (0.85 + 0.15 * Math.Sin(t * 7 + seed))))]), light, strength * bright);
        }
    }

    /// <summary>What a tree looks like to the sun: one smooth shape, however many boughs it has.</summary>
    static string Cone(double half, double high) => G.Round(0.7, new(-half, -6), new(-half * 0.5, -high * 0.5), new(0, -high), new(half * 0.5, -high * 0.5), new(half, -6), new(0, 8));

    /// <summary>In the ink of houses and people.</summary>
    static Pic Proud(Pic body) => new Pic().Cast(body).Add(body.Outline(4), 0, 0);

    static Pic Shining(Pic p, P light, params (string Name, P At)[] points)
    {
        p.Points["Light"] = light;
        foreach (var (name, at) in points) p.Points[name] = at;
        return p;
    }

    public static Pic Leafy(double s) => Still(new Pic().Add(Leafy(Moss), 0, 0, scale: s));

    /// <summary>Where the ground is warm they bloom in the middle of winter.</summary>
    static readonly Tone Plum = new("#FFDCE8", "#FAA6C4", "#D9759A", "#8A4266");

    /// <summary>A tree that warm ground has kept in leaf: its crown is made of cushions, each with its own snow, or it would be a hill.</summary>
    static Pic Leafy(Tone leaves)
    {
        var p = new Pic().Two(G.Round(0.5, new(-10, 2), new(-7, -50), new(8, -50), new(12, 2)), Pal.DarkWood, 4);
        return Cushions(p, leaves, (2, -106, 37, 31), (-36, -76, 31, 27), (37, -80, 30, 27), (-2, -62, 36, 27));
    }

    /// <summary>An old one has as many cushions as it has boughs, light towards the sun and dark on the other side.</summary>
    static Pic Spreading(Tone leaves)
    {
        var p = new Pic().Two(G.Round(0.5, new(-17, 3), new(-11, -60), new(-12, -110), new(12, -110), new(12, -60), new(19, 3)), Pal.DarkWood, 5)
            .Rod(new(-4, -54), new(-52, -98), 11, Pal.DarkWood).Rod(new(6, -62), new(54, -100), 10, Pal.DarkWood);
        foreach (var (x, y, w, h, light) in new[] { (6.0, -200.0, 38.0, 30.0, 0.3), (-48, -176, 38, 29, 0.4), (56, -176, 37, 28, 0), (2, -152, 45, 32, 0.16),
            (-82, -130, 34, 27, 0.26), (84, -132, 33, 26, -0.3), (-38, -116, 42, 30, 0.1), (42, -114, 42, 30, -0.22) })
            Cushions(p, light > 0 ? leaves with { Base = Pal.Mix(leaves.Base, leaves.Light, light) } : leaves with { Base = Pal.Mix(leaves.Base, leaves.Shade, -light) }, (x, y, w, h));
        return p;
    }

    static Pic Cushions(Pic p, Tone leaves, params (double X, double Y, double W, double H)[] all)
    {
        foreach (var (x, y, w, h) in all)
        {
            P Q(double across, double up) => new(x + w * across, y - h * up);
            p.Two(G.Blob(Q(-1, -0.1), Q(-0.74, 0.74), Q(0, 1), Q(0.78, 0.7), Q(1, -0.14), Q(0.56, -0.86), Q(-0.5, -0.88)), leaves, 9);
            Capped(p, G.Blob(Q(-0.74, 0.62), Q(-0.42, 1.04), Q(0.16, 1.14), Q(0.68, 0.86), Q(0.78, 0.5), Q(0.5, 0.5), Q(0.2, 0.66), Q(-0.14, 0.4), Q(-0.46, 0.46)), 4.5, leaves);
            if (leaves != Plum) continue;
            // a cloud of petals, and single ones that catch the light
            p.Fill(G.Blob(Q(-0.86, 0), Q(-0.62, 0.5), Q(-0.14, 0.44), Q(0.2, 0.12), Q(-0.2, -0.1), Q(-0.56, -0.3)), Pal.Mix(Plum.Base, Plum.Light, 0.55));
            foreach (var (across, up) in new[] { (-0.62, -0.5), (-0.2, -0.42), (0.24, -0.24), (0.5, 0.12), (0.3, -0.64),
                (0.66, -0.3) }) p.Fill(G.Circle(Q(across, up).X, Q(across, up).Y, 2.6), Plum.Light);
        }
        return p;
    }

    static Pic Fern()
    {
        var p = new Pic();
        foreach (var (x, y) in new[] { (-40.0, -22.0), (40, -20), (-24, -44), (26, -42), (0, -54) }) p.Two(
            G.Round(0.8, new(-5, 0), new(x * 0.5 - 8, y * 0.8), new(x, y), new(x * 0.5 + 8, y * 0.5), new(5, 0)), Moss, 3);
        return Still(p);
    }

    /// <summary>Nobody walks through a bed.</summary>
    static Pic Bedded(Pic flowers)
    {
        flowers.Points["Room"] = new(44, 20);
        return flowers;
    }

    /// <summary>Lies under the snow while it is cold.</summary>
    /// <param name="late">It comes out as if the fire was so many units of the world farther away.</param>
    static Pic Buried(Pic p, double late = 0)
    {
        p.Points["Buried"] = new(0, -80 * late);
        return p;
    }

    static Pic Tuft(Tone leaf)
    {
        var p = new Pic();
        foreach (var (x, h) in new[] { (-22.0, 20.0), (20, 22), (-10, 32), (9, 30) }) p.Two(
            G.Round(0.8, new(x * 0.5 - 5, 2), new(x - 3, -h * 0.6), new(x * 1.3, -h), new(x + 4, -h * 0.5), new(x * 0.5 + 5, 2)), leaf, 3);
        return new Pic().Add(p.Outline(2.6, SoftInk), 0, 0);
    }

    static readonly Tone Leaf = new("#6FBF6A", "#3C8F56", "#27704F", "#174B40");

    /// <summary>They come up wherever they like: open cups of violet around a golden heart, close to the ground.</summary>
    static Pic Crocuses()
    {
        Tone violet = new("#D6B6FF", "#A06CEC", "#7444C0", "#4A2A86"), pale = new("#FFFFFF", "#EADCFF", "#BCA0E8", "#6A4CA0");
        var (leaves, cups) = (new Pic(), new Pic { Shines = true });
        (double X, double Y, double Size)[] all = [(-12, -30, 0.8), (38, -26, 0.84), (-54, -18, 0.9), (12, -12, 1), (66, -6, 0.86), (-28, 2, 1), (38, 10, 0.94)];
        foreach (var (i, (x, y, s)) in all.Index())
        {
            P at = new(x, y);
            P Q(double dx, double dy) => at + new P(dx, dy) * s;
            var colour = i % 4 == 1 ? pale : violet;
            // they are as thin as grass
            foreach (double lean in new[] { -19.0, -11, 12, 20 })
                leaves.Line(G.Curve(Q(0, 0), Q(lean * 0.6, -11), Q(lean, -15)), lean < 0 ? Leaf.Light : Leaf.Base, 3.4 * s);
            string Petal(double lean, double high, double half) =>
                G.Round(0.45, Q(0, -3), Q(0.62 * lean - half, -0.6 * high), Q(lean, -high), Q(0.62 * lean + half, -0.6 * high));
            foreach (double lean in new[] { -9.0, 9 }) cups.Fill(Petal(lean, 33, 6), colour.Shade);
            cups.Fill(G.Ellipse(at.X, at.Y - 23 * s, 4.4 * s, 7 * s), "#FFA81E");
            foreach (double lean in new[] { -19.0, 19 }) cups.Fill(Petal(lean, 26, 6), colour.Base);
            cups.Fill(Petal(0, 21, 7), colour.Light);
        }
        return new Pic().Add(new Pic().Add(leaves, 0, 0).Add(cups, 0, 0).Outline(2.2, SoftInk), 0, 0);
    }

    /// <summary>The first of the year: white bells over narrow leaves.</summary>
    static Pic Snowdrops()
    {
        var (leaves, bells) = (new Pic(), new Pic { Shines = true });
        foreach (var (x, y, s) in new[] { (-8.0, -24.0, 0.8), (38, -20, 0.84), (-50, -14, 0.86), (14, -2, 0.96), (60, 4, 0.88), (-30, 8, 0.96) })
        {
            P at = new(x, y);
            P Q(double dx, double dy) => at + new P(dx, dy) * s;
            foreach (int side in new[] { -1, 1 })
                leaves.Fill(G.Round(0.8, Q(-3, 0), Q(side * 10, -15), Q(side * 21, -24), Q(side * 13, -6), Q(3, 1)), side < 0 ? Leaf.Light : Leaf.Base);
            leaves.Line(G.Curve(Q(0, 0), Q(-3, -24), Q(3, -38)), Leaf.Base, 4.4 * s);
            // three petals hang down, and the green hem of the cup looks out above them
            foreach (var (lean, colour) in new[] { (-8.0, "#FFFFFF"), (8, "#CCDCFA"), (0, "#F4F8FF") })
                bells.Fill(G.Round(0.7, Q(3, -42), Q(lean - 2.5, -30), Q(3 + 1.3 * lean, -13), Q(lean + 8.5, -30)), colour);
            bells.Fill(G.Ellipse(Q(3, 0).X, Q(0, -40).Y, 4.6 * s, 3.6 * s), Leaf.Light);
        }
        return new Pic().Add(new Pic().Add(leaves, 0, 0).Add(bells, 0, 0).Outline(2.2, SoftInk), 0, 0);
    }

    /// <summary>A low cushion in bloom.</summary>
    static Pic Heath()
    {
        var p = new Pic().Two(G.Blob(new(-38, 2), new(-34, -16), new(-12, -26), new(14, -24), new(36, -12), new(40, 4), new(0, 8)), Moss with { Base = Moss.Shade, Shade = Moss.Deep }, 5);
        foreach (var (x, y, r) in new[] { (-24.0, -15.0, 8.0), (-6, -23, 9), (14, -21, 8), (28, -9, 7), (2, -8, 7),
            (-18, -3, 6) }) p.Fill(G.Circle(x, y, r), Pal.Pink.Base).Fill(G.Circle(x - 2, y - 2, r * 0.45), Pal.Pink.Light);
        return new Pic().Add(p.Outline(2.6, SoftInk), 0, 0);
    }

}
