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

    /// <summary>Whoever mows walks around the fire: from afar one sees his rounds.</summary>
    /// <param name="isRim">Only the edge of the snow around it.</param>
    Pic Swaths(bool isRim = false)
    {
        var p = new Pic(2.7 * LawnWide, 2.6 * LawnDeep);
        P mid = new(p.W / 2, p.H / 2);
        string edge = Rounds(mid, 1);
        if (isRim) return p.Line(edge, Pal.Mix(_land.Clear, "#7F9CDA", 0.5), 18, 0.6, "translate(2 4)").Line(edge, Lip, 13);
        var stubble = new Pic().Fill(G.Rect(0, 0, p.W, p.H), "#EDBB58");
        foreach (var (far, colour) in new[] { (0.89, "#F6CC70"), (0.77, "#EDBB58"), (0.65, "#F6CC70") }) stubble.Fill(Rounds(mid, far), colour);
        Stubs(stubble, mid);
        p.Fill(edge, "#D9A24C").Clipped(stubble, 0, 0, Rounds(mid, 0.988));
        Grass(p, mid);
        Flowering(p);
        return p;
    }

    static string Rounds(P mid, double far) =>
        G.Blob([.. Enumerable.Range(0, 120).Select(static k => Math.Tau * k / 120).Select(turn => mid + OnLawn(turn, far * Reach(turn)))]);

    /// <summary>In rows, as it was sown.</summary>
    void Stubs(Pic p, P mid)
    {
        var (dark, pale) = ("", "");
        for (int row = 0; row < 7; row++)
            for (int i = 0; i < 90; i++)
            {
                double turn = Math.Tau * (i + 0.4 * Chance(row * 90 + i + 3600)) / 90;
                if (Wave(turn * 5, row) < -0.1) continue;
                P at = mid + OnLawn(turn, (0.95 - 0.06 * row) * Reach(turn));
                string stalk = G.Line(at, at - new P(0, 7));
                if (i % 3 == 0) pale += stalk;
                else dark += stalk;
            }
        p.Line(dark, "#CC9240", 3, 0.7).Line(pale, "#FFEBA8", 3, 0.9);
    }

    /// <summary>So far it is always warm enough for grass: beside the fire, and behind it, where copper and gold stand out against it.</summary>
    void Grass(Pic p, P mid)
    {
        p.Fill(Lawn(mid, 7), "#B8A040").Fill(Lawn(mid, 0), "#7CBC58").Fill(Lawn(mid, -50), "#8AC85E").Fill(Lawn(mid, -120), "#98D066")
            .Fill(G.Ellipse(mid.X, mid.Y - 160, 300, 160), Defs.Radial((0, "#3C8A4A", 0.55), (0.5, "#3C8A4A", 0.4), (1, "#3C8A4A", 0)), solid: false);
    }

    static string Lawn(P mid, double more) => Rough(mid + new P(0, -66), 308 + more, 266 + more, 2, 0.012);

    static P OnLawn(double turn, double far) => new(Math.Cos(turn) * LawnWide * far, Math.Sin(turn) * LawnDeep * far);

    /// <summary>Cornflowers and poppies along its edge. None lies below a way.</summary>
    static readonly (double Turn, string Petals)[] Beds = [(2.42, "#B08CF0"), (3.45, "#F4685A")];

    /// <summary>By night the fire shines on the stubble, which would be brown in blue light.</summary>
    public static Pic Amber()
    {
        Pic p = new(2.7 * LawnWide, 2.6 * LawnDeep), light = new(p.W, p.H);
        P mid = new(p.W / 2, p.H / 2);
        light.Fill(Rounds(mid, 0.985), Defs.Around(mid, LawnWide, LawnDeep, (0.4, "#FFD05C", 0.8), (0.7, "#FFC050", 0.74), (1, "#F8B04C", 0.66)), solid: false);
        return p.Behind(light, Lawn(mid, 7)).Fill(Lawn(mid, 0), Defs.Radial((0.5, "#8CC850", 0), (0.74, "#5CAC4C", 0.4), (1, "#40984C", 0.5)), solid: false);
    }

    void Flowering(Pic p)
    {
        foreach (var (turn, petals) in Beds)
            Flowers(p, new P(p.W / 2, p.H / 2) + new P(Math.Cos(turn) * LawnWide, Math.Sin(turn) * LawnDeep) * (Reach(turn) - 0.13), petals);
    }

    /// <summary>Where the scythe doesn't reach they stand together.</summary>
    void Flowers(Pic p, P at, string petals)
    {
        for (int i = 0; i < 13; i++)
        {
            P stem = at + new P(Math.Cos(i * 2.4) * 17 * Math.Sqrt(i), Math.Sin(i * 2.4) * 8 * Math.Sqrt(i));
            if (i % 3 == 0) Tuft(p, stem + new P(5, 6), 0.8 + 0.5 * Chance(i + 7100), i % 2 == 0 ? "#5FA84C" : "#4A9448");
            else p.Fill(G.Ellipse(stem.X + 2, stem.Y + 5, 7, 4), "#3F8F5C", 0.6).Fill(G.Ellipse(stem.X, stem.Y - 2, 7.4, 6.4), petals)
                .Fill(G.Circle(stem.X, stem.Y - 2, 2.6), "#F9B232");
        }
    }
}
