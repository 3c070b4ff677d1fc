namespace Brindlemoor.Art;

/// <summary>The meadow around Haymoor's fire, mown round and round.</summary>
public sealed partial class Ground
{
    /// <summary>Where it ends once the fire is large: nobody has drawn a line there, and snow comes in between it and the roads.</summary>
    static readonly P[] Verge =
    [
        new(964, -70), new(900, 60), new(838, 180), new(818, 310), new(806, 430), new(740, 540), new(620, 600), new(456, 640), new(270, 652), new(90, 648), new(-140, 636), new(-340, 596),
        new(-500, 530), new(-610, 430), new(-676, 320), new(-740, 220), new(-840, 130), new(-910, 40), new(-930, -70), new(-916, -200), new(-860, -310), new(-760, -396),
        new(-680, -450), new(-620, -530), new(-530, -576),
        new(-400, -580), new(-120, -572), new(160, -576), new(400, -584), new(540, -556), new(640, -480), new(730, -400), new(850, -320), new(940, -200),
    ];

    /// <summary>The fire of that picture melts so much more than what is drawn.</summary>
    const double Melting = 5 / 3.0, LawnWide = 600, LawnDeep = 400;

    static readonly (double Turn, double Far)[] Verges = [.. Along([.. Verge, Verge[0]], 8).Select(static q => new P(q.X / LawnWide, q.Y / LawnDeep) * (1 / Melting))
        .Select(static q => ((Math.Atan2(q.Y, q.X) + Math.Tau) % Math.Tau, q.Length)).OrderBy(static q => q.Item1)];

    static double Melts(double turn)
    {
        turn = (turn % Math.Tau + Math.Tau) % Math.Tau;
        int next = Array.FindIndex(Verges, q => q.Turn > turn);
        var (from, to) = next <= 0 ? (Verges[^1], Verges[0]) : (Verges[next - 1], Verges[next]);
        double step = (to.Turn - from.Turn + Math.Tau) % Math.Tau, gone = (turn - from.Turn + Math.Tau) % Math.Tau;
        return step == 0 ? from.Far : from.Far + (to.Far - from.Far) * gone / step;
    }

    /// <summary>Whoever mows begins at the fire and walks around it until the grass ends: from afar one sees his rounds.</summary>
    /// <param name="isRim">Only the wet edge of the snow around it.</param>
    Pic Swaths(bool isRim = false)
    {
        var p = new Pic(2.7 * LawnWide, 2.6 * LawnDeep);
        P mid = new(p.W / 2, p.H / 2);
        P At(double turn, double far) => mid + OnLawn(turn, far);
        var melt = Melted(mid, LawnWide, LawnDeep, turn => 0.98 * Reach(turn));
        if (isRim)
        {
            Soaked(p, melt);
            return p;
        }
        var grass = new Pic().Fill(G.Rect(0, 0, p.W, p.H), "#7CBA5E");
        const int rounds = 7;
        for (int i = 0; i < rounds; i++)
        {
            // as a mower sways, so do his rounds
            double far = 0.975 - 0.09 * i, warm = i / (rounds - 1.0);
            grass.Fill(G.Blob([.. Enumerable.Range(0, 72).Select(k => Math.Tau * k / 72).Select(turn => At(turn, Round(turn, far)))]),
                Pal.Mix(i % 2 == 0 ? "#88C264" : "#8CC466", i % 2 == 0 ? "#A6D26A" : "#AAD46C", warm));
        }
        // the sun comes from the upper left
        foreach (var (x, y, colour) in new[] { (-0.34, -0.3, "#DCEC84"), (0.62, 0.5, "#58A85C") })
            grass.Fill(G.Ellipse(mid.X + x * LawnWide, mid.Y + y * LawnDeep, 0.7 * LawnWide, 0.7 * LawnDeep), Defs.Radial((0, colour, 0.6), (0.5, colour, 0.4), (1, colour, 0)));
        foreach (var (i, at) in new[] { new P(0.66, -0.3), new P(-0.62, 0.16) }.Index()) Clover(grass, mid + new P(at.X * LawnWide, at.Y * LawnDeep), i);
        Thawing(p, melt, grass, "#BDB883");
        Strokes(p, mid);
        Edge(p, turn => At(turn, Reach(turn)));
        Flowering(p);
        // the scythe has gone round what will flower
        foreach (var (i, at) in new[] { new P(-0.6, -0.42), new P(-0.3, 0.66) }.Index())
            for (int k = 0; k < 6; k++)
                Tuft(p, mid + new P(at.X * LawnWide + 34 * Math.Cos(2.4 * k) * Math.Sqrt(k), at.Y * LawnDeep + 15 * Math.Sin(2.4 * k) * Math.Sqrt(k)),
                    0.7 + 0.4 * Chance(i * 9 + k + 3700), k % 2 == 0 ? "#5FA84C" : "#4A9448");
        // behind the furnace it is dark, so that copper and gold stand out
        return p.Fill(G.Ellipse(mid.X, mid.Y - 160, 320, 170), Defs.Radial((0, "#3C8A4A", 0.5), (0.5, "#3C8A4A", 0.36), (1, "#3C8A4A", 0)), solid: false);
    }

    static P OnLawn(double turn, double far) => new(Math.Cos(turn) * LawnWide * far, Math.Sin(turn) * LawnDeep * far);

    /// <summary>The nearer to the fire, the rounder.</summary>
    static double Round(double turn, double far) => far * (0.92 + (Reach(turn) - 0.92) * far * far);

    /// <summary>So far the grass reaches in each direction.</summary>
    static double Reach(double turn) => Melts(turn) + 0.026 * Wave(turn * 6, 2) + 0.006 * Wave(turn * 13, 5);

    /// <summary>Along its edge, and which of its flowers grow there. None lies below a way.</summary>
    static readonly (double Turn, int Kind)[] Beds = [(2.42, 4), (3.5, 6), (5.5, 8)];

    /// <summary>What the lamps leave of their colours by night, to be laid over that meadow.</summary>
    public static Pic Blossoming()
    {
        var p = new Pic(2.7 * LawnWide, 2.6 * LawnDeep);
        Of(1).Flowering(p);
        return p;
    }

    void Flowering(Pic p)
    {
        foreach (var (turn, kind) in Beds)
            Flowers(p, new P(p.W / 2, p.H / 2) + new P(Math.Cos(turn) * LawnWide, Math.Sin(turn) * LawnDeep) * (Reach(turn) - 0.075), kind);
    }

    /// <summary>Where the scythe doesn't reach they stand together, each place in its own colour.</summary>
    void Flowers(Pic p, P at, int place)
    {
        string petals = new[] { "#FFFFFF", "#FFD84E", "#F4685A", "#FFFFFF", "#B08CF0" }[place % 5];
        for (int i = 0; i < 13; i++)
        {
            P stem = at + new P(Math.Cos(i * 2.4) * 17 * Math.Sqrt(i), Math.Sin(i * 2.4) * 8 * Math.Sqrt(i));
            if (i % 3 == 0) Tuft(p, stem + new P(5, 6), 0.8 + 0.5 * Chance(place * 20 + i + 7100), i % 2 == 0 ? "#5FA84C" : "#4A9448");
            else p.Fill(G.Ellipse(stem.X + 2, stem.Y + 5, 7, 4), "#3F8F5C", 0.6).Fill(G.Ellipse(stem.X, stem.Y - 2, 7.4, 6.4), petals)
                .Fill(G.Circle(stem.X, stem.Y - 2, 2.6), petals == "#FFD84E" ? "#E08A2A" : "#F9B232");
        }
    }

    /// <summary>Short strokes of the scythe along its rounds.</summary>
    void Strokes(Pic p, P mid)
    {
        var (dark, pale) = ("", "");
        for (int i = 0; i < 70; i++)
        {
            double turn = 2.4 * i, far = 0.905 - 0.09 * (i % 7), length = 0.05 + 0.05 * Chance(i + 3600);
            string stroke = G.Curve([.. Enumerable.Range(0, 4).Select(k => turn + length * k / 3).Select(along => mid + OnLawn(along, Round(along, far)))]);
            if (i % 3 == 0) pale += stroke;
            else dark += stroke;
        }
        p.Line(dark, "#6BA552", 4, 0.55).Line(pale, "#C6E48C", 4, 0.6);
    }

    /// <summary>Grass comes up through the last snow in tufts, and here and there a drift has not given way yet.</summary>
    void Edge(Pic p, Func<double, P> rim)
    {
        string[] blades = ["#7FB052", "#9DBE58", "#C4B65E"];
        for (int i = 0; i < 100; i++)
        {
            double turn = Math.Tau * (i + 0.9 * Chance(i + 6100)) / 100;
            if (Wave(turn * 7, 5) < -0.25) continue;
            P at = rim(turn) + new P(Math.Cos(turn), Math.Sin(turn) * 0.7) * (20 * Chance(i + 6200) - 15);
            Tuft(p, at + new P(0, 6), 0.5 + 0.4 * Chance(i + 6300), blades[(int)(3 * Chance(i + 6400))]);
        }
        for (int i = 0; i < 13; i++)
        {
            double turn = Math.Tau * (i + 0.8 * Chance(i + 6500)) / 13, size = 13 + 12 * Chance(i + 6600);
            P at = rim(turn) - new P(Math.Cos(turn), Math.Sin(turn) * 0.7) * (12 + 16 * Chance(i + 6700));
            Heap(p, at, size);
            if (i % 2 == 0) Heap(p, at + new P(1.6 * size, 5), 0.5 * size);
        }
    }

    /// <summary>The scythe spares it, for the bees.</summary>
    void Clover(Pic p, P at, int seed)
    {
        foreach (var (wide, strong) in new[] { (1.0, 0.5), (0.76, 0.5) }) p.Fill(Rough(at, 130 * wide, 66 * wide, 9 * seed + 4, 0.16), "#68B058", strong);
        var (leaves, white, pink) = ("", "", "");
        for (int i = 1; i <= 90; i++)
        {
            double turn = Math.Tau * Halton(i, 2), far = Math.Sqrt(Halton(i, 3));
            P q = at + new P(118 * far * Math.Cos(turn), 58 * far * Math.Sin(turn));
            if (i % 3 > 0) leaves += G.Ellipse(q.X, q.Y, 4.6, 3);
            else if (Halton(i, 5) < 0.6) white += G.Circle(q.X, q.Y, 4);
            else pink += G.Circle(q.X, q.Y, 4);
        }
        p.Fill(leaves, "#4C9850").Fill(white, "#FFFFFF").Fill(pink, "#FFC0DC");
    }
}
