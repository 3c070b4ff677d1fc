namespace Brindlemoor.Art;

/// <summary>Where stone is broken: a face of the village's own rock, or a pit in it, with the crane on its rim, and before it those who work there.</summary>
public static partial class Buildings
{
    /// <summary>Warmer than the cold boulders around: it has only just seen the light.</summary>
    internal static readonly Tone Quarried = new("#F2E4DA", "#CDB9B4", "#948394", "#544A72");

    /// <summary>The upper edge of the rock from left to right, and its foot.</summary>
    static readonly (P Top, P Foot)[] Face =
    [
        (new(-158, -30), new(-160, 8)), (new(-140, -78), new(-130, -4)), (new(-92, -92), new(-92, 4)), (new(-70, -146), new(-58, -14)), (new(-10, -160), new(-12, -20)),
        (new(52, -150), new(40, -10)), (new(74, -112), new(80, -2)), (new(120, -100), new(114, -10)), (new(142, -50), new(140, 4)), (new(166, -16), new(166, 10)),
    ];

    /// <summary>Kindle's rock is dark below its snow; Haymoor's ochre, Quarrel's as warm as its walls, and what has lain in Warmwater's steam for ages.</summary>
    static readonly Tone HillRock = new("#B4A6C0", "#8A7CA0", "#5E5480", "#3A3260"), Ochre = new("#F8DCA4", "#EABC7C", "#C48C5C", "#80544C"),
        WarmRock = new("#F4D8CC", "#D2AAA2", "#9A7480", "#57405F"),
        SpringStone = new("#DCE6D2", "#A9BFAE", "#6F9290", "#3F5E6C"), Moss = new("#B4DC74", "#7DB950", "#4C8C48", "#2C5C44");

    static Tone RockOf(int village) => village switch { 1 => Ochre, 3 => SpringStone, _ => HillRock };

    /// <summary>Before the rock, beside each other.</summary>
    static readonly P[] AtWork = [new(-8, 16), new(82, 16), new(-98, 18), new(38, 56), new(-52, 56)];

    public static Pic StonePit(int tier) => StonePit(tier, null);

    public static Pic StonePit(int tier, Tone? cover)
    {
        int village = VillageOf(cover);
        double s = (196 + 12 * tier) / 232.0;
        if (village == 0) return Mine(tier, s);
        if (village == 2) return Chasm(tier, s);
        P Q(double x, double y) => new P(x, y) * s;
        var ground = new Pic().Fill(G.Round(0.8, Q(-178, 8), Q(-130, -26), Q(130, -26), Q(182, 12), Q(140, 62), Q(30, 88), Q(-100, 66)),
            Pal.Mix(RockOf(village).Light, "#DCE4F4", 0.4));
        foreach (var (x, y, r) in new[] { (-60.0, 56.0, 9.0), (-30, 70, 6), (54, 62, 8), (108, 50, 6), (-116, 40, 7) })
            ground.Fill(G.Round(0.4, Q(x - r, y), Q(x - r * 0.4, y - r * 0.8), Q(x + r, y - r * 0.3), Q(x + r * 0.5, y + r * 0.5)), RockOf(village).Shade);
        var b = new Pic();
        if (village == 1) Ledges(ground, s);
        else Rock(b, s, village);
        Crane(b, village == 1 ? Q(-62, -128) : Q(22, -148), tier);
        if (village == 1) Ladder(b, Q(58, -22), Q(96, -92), tier);
        else if (tier > 1) Scaffold(b, Q(-114, 6), Q(-114, -62), Ground.Lands[village].Work);
        if (village == 3) Pool(b, Q(66, 10), s);
        for (int i = 0; i <= tier; i++) b.Box(RockOf(village), 126 * s - i % 2 * 32, -20 * s, i / 2 * 22, 30, 26, 20);
        // where one goes down
        P lamp = (village == 1 ? new P(-113, -142) : new P(-58, -104)) * s;
        b.Lamp(lamp.X, lamp.Y, 78);
        if (tier > 2) Tip(b, Q(-36, -156));
        var pit = Open(ground, b, 0, 0, work: [.. AtWork.Select(q => q * s)]);
        pit.Points["Lantern"] = Iso.At(lamp.X, lamp.Y, 74);
        return pit;
    }

    /// <summary>It has swung round with what it has lifted: nothing hangs over those who work there.</summary>
    static void Crane(Pic b, P foot, int tier)
    {
        P top = foot - new P(0, 66 + 8 * tier), arm = top + new P(74, 10), hook = arm + new P(0, 14);
        b.Rod(foot + new P(-22, 10), top, 9, Pal.Wood).Rod(foot + new P(24, 10), top, 9, Pal.Wood).Rod(top + new P(-26, -5), arm, 11, Pal.DarkWood);
        b.Line(G.Line(arm, hook), Pal.Ink, 5).Line(G.Line(arm, hook), Pal.Straw.Base, 2.4).Fill(G.Circle(top.X, top.Y, 9), Pal.Iron.Base);
        b.Add(Ware(tier, Wares.Stone()), hook.X, hook.Y + 36, scale: 0.48);
    }

    /// <summary>From its boards one reaches what lies higher up, below a roof of cloth.</summary>
    static void Scaffold(Pic b, P foot, P boards, Tone cloth)
    {
        foreach (double x in new[] { -26.0, 26 }) b.Rod(foot + new P(x, 0), boards + new P(x, -52), 7, Pal.Wood);
        b.Rod(boards - new P(34, 0), boards + new P(34, 0), 10, Pal.Hide);
        for (int i = 1; i < 5; i++) b.Line(G.Line(P.Mix(foot, boards, i / 5.0) - new P(24, 0), P.Mix(foot, boards, i / 5.0) - new P(4, 0)), Pal.Wood.Light, 5);
        b.Rod(foot - new P(4, 0), boards - new P(4, 0), 5, Pal.Wood);
        b.Two(G.Round(0.4, boards + new P(-40, -48), boards + new P(-30, -70), boards + new P(34, -66), boards + new P(42, -44)), cloth, 5)
            .Fill(G.Blob(boards + new P(-32, -66), boards + new P(-26, -76), boards + new P(32, -72), boards + new P(34, -62), boards + new P(8, -58)), Pal.Snow.Light);
    }

    /// <summary>Quarrel digs down: each side has its own ladder down into the one hole, and they count the steps.</summary>
    static Pic Chasm(int tier, double s)
    {
        double wide = 150 * s, deep = 62 * s;
        const double step = 19;
        P mid = new(0, -46);
        // broken, not dug: corners and straight edges
        string Edge(double k, double down, int seed) => G.Poly([.. Enumerable.Range(0, 15).Select(i => (Turn: Math.Tau * (i + 0.3 * Math.Sin(7 * i + seed)) / 15, Far: k * (1 + 0.08 * Math.Sin(5 * i + 2 * seed))))
            .Select(q => mid + new P(Math.Cos(q.Turn) * wide * q.Far, down + Math.Sin(q.Turn) * deep * q.Far))]);
        var ground = new Pic().Fill(Edge(1.17, 7, 3), Pal.Snow.Shade).Fill(Edge(1.14, 0, 3), "#FFFFFF").Add(Steps(WarmRock), 0, 0);
        var b = new Pic();
        Crane(b, mid + new P(4, -deep - 2), tier);
        foreach (var (x, y, half, high) in new[] { (0.48, -1.0, 36.0, 40.0), (0.92, -0.62, 46, 62) })
            foreach (int side in new[] { -1, 1 }) Crag(b, mid + new P(side * x * wide, y * deep), half, high, WarmRock);
        // whoever is down there comes up again
        foreach (var (side, paint) in new[] { (-1, Ground.Scarlet), (1, Ground.Azure) })
        {
            P foot = mid + new P(side * 0.3 * wide, 0.5 * deep), top = mid + new P(side * 0.56 * wide, -0.66 * deep);
            foreach (double x in new[] { -10.0, 10 }) b.Rod(foot + new P(x, 0), top + new P(x, -14), 7, paint);
            for (int i = 1; i < 6; i++) b.Line(G.Line(P.Mix(foot, top, i / 6.0) - new P(10, 2 * i), P.Mix(foot, top, i / 6.0) + new P(10, -2 * i)), Pal.Wood.Light,
                5);
        }
        for (int i = 0; i <= tier; i++) b.Box(Quarried, wide + 10 - i % 2 * 32, -8, i / 2 * 22, 30, 26, 20);
        if (tier > 2) Tip(b, mid + new P(-0.1 * wide, -1.3 * deep));
        // a lantern hangs from the other end of the crane
        P hung = mid + new P(-20, -deep - 60 - 8 * tier);
        HangLantern(b, hung);
        var pit = Open(ground, b, 0, 0, work: [.. AtWork.Select(q => q * s)]);
        pit.Points["Lantern"] = hung + new P(0, 18);
        return pit;

        Pic Steps(Tone rock)
        {
            var half = new Pic();
            for (int i = 0; i < 3; i++)
            {
                string hole = Edge(1 - 0.27 * i, 15 * i, 3 + i);
                half.Line(hole, rock.Deep, 6).Fill(hole, rock.Shade);
                for (int k = -6; k < 7; k++)
                    if ((k + 0.3 * i) * 0.17 * wide is var x)
                        half.Inside(hole, G.Poly(mid + new P(x, -90), mid + new P(x + 0.1 * wide, -90), mid + new P(x + 0.07 * wide, 90), mid + new P(x - 0.05 * wide, 90)),
                            k % 2 == 0 ? rock.Base : Pal.Mix(rock.Shade, rock.Deep, 0.5));
                half.Shifted(hole, 0, step, i == 2 ? "#352C5E" : Pal.Mix(rock.Base, rock.Shade, 0.5 * i)).Shifted(hole, 3, step + 6, i == 2 ? "#1F1944" : Pal.Mix(rock.Light, rock.Base, 0.3 + 0.5 * i));
            }
            return half;
        }
    }

    /// <summary>A piece of rock that the frost has left standing: one side in the sun, one in the shade, and snow on its head.</summary>
    static void Crag(Pic b, P at, double half, double high, Tone rock)
    {
        P Q(double x, double up) => at + new P(x * half, -up * high);
        b.Fill(G.Poly(Q(-1, -0.08), Q(-1.04, 0.5), Q(-0.62, 0.94), Q(0.16, 1), Q(0.74, 0.76), Q(1, 0.3), Q(1.05, -0.06), Q(0.1, -0.18)), rock.Base)
            .Fill(G.Poly(Q(0.22, 0.66), Q(0.74, 0.76), Q(1, 0.3), Q(1.05, -0.06), Q(0.1, -0.18)), rock.Shade)
            .Fill(G.Poly(Q(-1.04, 0.5), Q(-0.62, 0.94), Q(-0.4, 0.56), Q(-0.8, 0.12)), rock.Light)
            .Fill(G.Poly(Q(0.6, 0.3), Q(1, 0.3), Q(1.05, -0.06), Q(0.5, -0.12)), Pal.Mix(rock.Shade, rock.Deep, 0.5))
            .Fill(G.Round(0.3, Q(-0.74, 0.82), Q(-0.5, 1.06), Q(0.2, 1.16), Q(0.84, 0.84), Q(0.76, 0.66), Q(0.3, 0.72), Q(-0.1, 0.64), Q(-0.44, 0.78)), "#FFFFFF");
    }

    /// <summary>The edge of Haymoor's pit, from the left over the back to the right and around the front.</summary>
    static readonly P[] PitEdge = [new(-1, 0.16), new(-0.92, -0.46), new(-0.5, -0.9), new(0.12, -1), new(0.66, -0.8), new(0.98, -0.3), new(1, 0.3), new(0.6, 0.8), new(-0.1, 0.94), new(-0.72, 0.7)];

    /// <summary>Haymoor digs down, ledge below ledge, to where no light comes.</summary>
    static void Ledges(Pic ground, double s)
    {
        const double step = 30;
        // where people come and go the snow around it is trodden down
        double[] heaps = [16, 30, 16, 34, 20, 36, 14, 2, 0, 4];
        P[] Edge(int level, double snow = 0) => [.. PitEdge.Select((q, i) => new P(q.X * (152 - 42 * level + snow * heaps[i]), -62 + 20 * level + q.Y * (84 - 24 * level + 0.7 * snow * heaps[i])) * s)];
        ground.Fill(G.Blob([.. Edge(0, 1).Select(static q => q + new P(8, 7))]), Iso.ShadowTone, 0.3, solid: false).Fill(G.Blob(Edge(0, 1)), Pal.Snow.Base, solid: false)
            .Fill(G.Blob([.. Edge(0, 0.86).Select(static q => q - new P(2, 5))]), Pal.Snow.Light, solid: false);
        foreach (int level in new[] { 0, 1, 2 })
        {
            P[] edge = Edge(level);
            string hole = G.Round(0.3, edge), floor = level switch { 0 => Pal.Mix(Ochre.Light, "#FFFFFF", 0.2), 1 => Pal.Mix(Ochre.Base, Ochre.Light, 0.5), _ => "#43305C" };
            ground.Line(hole, Ochre.Deep, 6).Fill(hole, floor);
            // the sun stands on the left, and finds the walls on the right
            foreach (var (i, (a, b)) in edge.Zip(edge.Skip(1)).Index().Where(static one => one.Item.Second.X > one.Item.First.X))
            {
                double lit = Math.Clamp(0.5 + (b.Y - a.Y) / (b.X - a.X), 0, 1), down = step * s;
                string Wall(double from, double to) => G.Poly(P.Mix(a, b, from), P.Mix(a, b, to), P.Mix(a, b, to) + new P(0, down), P.Mix(a, b, from) + new P(0, down));
                string tone = Pal.Mix(Pal.Mix(Ochre.Deep, Ochre.Shade, 0.5), Ochre.Base, lit);
                ground.Inside(hole, Wall(0, 1), Pal.Mix(tone, "#43305C", 0.22 * level)).Inside(hole, Wall(0.12, 0.52), Pal.Mix(Pal.Mix(tone, Ochre.Light, 0.4), "#43305C", 0.22 * level));
            }
        }
    }

    /// <summary>Out of the dark to the highest ledge.</summary>
    static void Ladder(Pic b, P foot, P head, int tier)
    {
        P half = new(9, 0);
        foreach (int side in new[] { -1, 1 }) b.Rod(foot + half * side, head + half * side, 6, Pal.Wood);
        for (int i = 1; i < 7; i++) b.Line(G.Line(P.Mix(foot, head, i / 7.0) - half, P.Mix(foot, head, i / 7.0) + half), Pal.Wood.Light, 5);
        if (tier > 1) b.Add(Barrow(), foot.X - 206, foot.Y + 42, scale: 0.9);
    }

    static Pic Barrow()
    {
        var p = new Pic().Rod(new(-8, -12), new(42, -22), 6, Pal.Wood).Two(G.Round(0.5, new(-28, -38), new(26, -38), new(16, -12), new(-14, -12)), Pal.Red, 5);
        return p.Fill(G.Blob(new(-26, -36), new(-14, -52), new(8, -54), new(25, -36)), Ochre.Shade)
            .Fill(G.Circle(-16, -7, 9), Pal.Iron.Shade).Fill(G.Circle(-16, -7, 4), Pal.Hide.Light);
    }

    /// <summary>Whoever digs here finds warm water first.</summary>
    static void Pool(Pic b, P at, double s) =>
        b.Fill(G.Ellipse(at.X, at.Y + 2, 62 * s, 22 * s), SpringStone.Shade)
            .Fill(G.Ellipse(at.X, at.Y, 54 * s, 17 * s), Pal.Teal.Base).Fill(G.Ellipse(at.X - 8, at.Y - 3, 34 * s, 8 * s), Pal.Teal.Light);

    /// <summary>Block beside block, one in the sun and the next in the shade. The lower step stands out, ore runs through both, and snow lies on top.</summary>
    static void Rock(Pic b, double s, int village)
    {
        var face = village == 0 ? Hill : Face;
        string whole = G.Poly([.. face.Select(one => one.Top * s), .. face.Reverse().Select(one => one.Foot * s)]);
        var rock = RockOf(village);
        b.Fill(whole, rock.Base);
        foreach (var (i, (left, right)) in face.Zip(face.Skip(1)).Index())
        {
            P Left(double down) => P.Mix(left.Top, left.Foot, down) * s;
            P Right(double down) => P.Mix(right.Top, right.Foot, down) * s;
            var (above, below) = (i % 3) switch
            {
                0 => (rock.Light, rock.Base),
                1 => (rock.Base, Pal.Mix(rock.Base, rock.Shade, 0.6)),
                _ => (rock.Shade, Pal.Mix(rock.Shade, rock.Deep, 0.4)),
            };
            b.Fill(G.Poly(Left(0), Right(0), Right(0.56), Left(0.56)), above).Fill(G.Poly(Left(0.64), Right(0.64), Right(1), Left(1)), below)
                .Fill(G.Poly(Left(0.53), Right(0.53), Right(0.65), Left(0.65)), village == 3 ? Moss.Base : Pal.Mix(rock.Light, Pal.Snow.Light, 0.5));
        }
        var lit = new Pic { Shines = true };
        // ochre has none
        foreach (var (x, y, size, ore) in village == 1 ? [] : village == 0 ? Ores : new[] { (-36.0, -104.0, 1.2, Pal.Teal), (18, -58, 1.1, Pal.Teal),
            (62, -84, 1.1, Pal.Orange), (102, -44, 0.9, Pal.Orange) })
            foreach (var (dx, dy, k) in new[] { (0.0, 0.0, 1.0), (-15, 8, 0.66), (14, 9, 0.6) })
            {
                P at = new P(x + dx * size, y + dy * size) * s;
                double r = 11 * k * size * s;
                lit.Fill(G.Poly(at + new P(-r, 0), at + new P(-r * 0.2, -r * 1.3), at + new P(r, -r * 0.3), at + new P(r * 0.3, r)), ore.Base)
                    .Fill(G.Poly(at + new P(-r, 0), at + new P(-r * 0.2, -r * 1.3), at), ore.Light);
            }
        // by night the lantern finds the rock beside it, and ore glows far from it
        if (village > 0)
            b.Add(new Pic { IsGlow = true }.Inside(whole, G.Ellipse(-40 * s, -10 * s, 190 * s, 120 * s),
                Defs.Radial((0, "#FFB060", 0.62), (0.5, "#FF9850", 0.34), (1, "#FF8848", 0))), 0, 0);
        b.Add(lit, 0, 0);
        P[] edge = [.. face.Select(one => one.Top * s)];
        double[] deep = [3, 9, 4, 15, 6, 17, 4, 12, 6, 3];
        foreach (var (more, colour) in village == 3 ? [(6.0, Moss.Shade), (0, Moss.Light)] : new[] { (6.0, Pal.Snow.Shade), (0, Pal.Snow.Light) })
            b.Fill(G.Round(0.5, [.. edge.Select(static q => q - new P(0, 6)), .. edge.Select((q, i) => q + new P(0, deep[i] + more)).Reverse()]), colour);
    }
}
