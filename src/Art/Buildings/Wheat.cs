namespace Brindlemoor.Art;

/// <summary>Behind Haymoor the wheat still stands, row beside row on brown earth. Somebody had begun to mow it when the snow came.</summary>
public sealed partial class Ground
{
    static readonly Acre Wheat = new([new(-690, -600), new(-460, -612), new(-230, -620), new(0, -624), new(230, -620), new(450, -612), new(660, -600)],
        [new(-560, -862), new(-370, -868), new(-185, -872), new(0, -874), new(185, -872), new(370, -868), new(560, -862)]);

    /// <summary>So close to each other that nobody walks between them. Who stood before it would stand on the weathercock, or in the furnace's smoke.</summary>
    IEnumerable<P[]> Untrodden => _map != 1
        ? [] : [.. from deep in new[] { 0, 0.34, 0.67, 1 } select Enumerable.Range(0, 9).Select(i => Wheat.At(i / 8.0, deep)).ToArray(),
            .. from y in new[] { -560, -520, -480 } select new P[] { new(-80, y), new(10, y), new(100, y) },
            .. from y in new[] { -640, -600 } select new P[] { new(-80, y), new(10, y), new(100, y), new(190, y) }];

    /// <summary>The middle of its picture, and how large that is.</summary>
    internal static readonly P WheatHill = new(-16, -790);
    const double HillWide = 1420, HillHigh = 420;

    /// <summary>So many rows run up the hill, and the first of them are mown.</summary>
    const int Sown = 18, Reaped = 4;
    static double Small(double deep) => 1.1 - 0.34 * deep;

    internal static Pic Ripe() => Grown(static (along, deep) => Pal.Mix(Ripened, Misty, 0.8 * deep), "#8E5634", "#FFFFFF");

    /// <summary>By night its gold is dark, and bright only around its lanterns: nobody shall see it before the houses.</summary>
    internal static Pic RipeByNight() =>
        Grown(static (along, deep) => Pal.Mix(Pal.Mix(Honey, Dusky, deep), Lanternlit, Shone(Wheat.At(along, deep))), "#000000", "#8C9CE0");

    /// <summary>The great fire finds its first ears.</summary>
    static double Shone(P at) => Math.Max(0.3 * Math.Exp(-Math.Pow(at.X / 420, 2) - Math.Pow((at.Y + 610) / 60, 2)), Lights
        .Max(lamp => 0.9 * Math.Exp(-Math.Pow((at.X - lamp.X) / 96, 2) - Math.Pow((at.Y - lamp.Y) / 62, 2))));

    /// <summary>Where the scarecrow stands in it, and where a lamp before it.</summary>
    const double WatchedAlong = 0.75, Watched = 0.5;
    static readonly P Watch = Wheat.At(WatchedAlong, Watched + 0.04), Lamp = new(-664, -640);
    /// <summary>Who mows until late has set lanterns around it: where the stubble begins, before it and at its end.</summary>
    static readonly P[] Hung = [.. new[] { (3.86, 0.62), (8.1, -0.04), (18.24, 0.5) }.Select(static one => Wheat.At(one.Item1 / Sown, one.Item2))],
        Lights = [.. Hung, Watch + new P(40, 0), Lamp];

    static Pic Grown(Func<double, double, Tone> gold, string ink, string snow)
    {
        var field = new Pic();
        Furrowed(field, gold);
        foreach (int row in Enumerable.Range(Reaped, Sown - Reaped)) field.Add(Standing(row, gold).Outline(2.6, ink), 0, 0);
        // whoever stands in it is seen from the waist up
        field.Add(Art.Land.Scarecrow(), Watch.X, Watch.Y).Add(Standing((int)(WatchedAlong * Sown), gold, Watched).Outline(2.6, ink), 0, 0);
        foreach (P lantern in Hung)
            field.Fill(G.Ellipse(lantern.X + 9, lantern.Y + 3, 24, 7), ink, 0.3).Add(Art.Land.Staked(), lantern.X, lantern.Y)
                .Fill(G.Ellipse(lantern.X, lantern.Y + 1, 11, 5), snow);
        foreach (var (row, deep) in new[] { (1.0, 0.7), (2.6, 0.5), (0.7, 0.34), (2.2, 0.08) })
            Bound(field, Wheat.At((row + 0.5) / Sown, deep), 0.8 * Small(deep), gold(0.1, 0), snow);
        var p = new Pic(HillWide, HillHigh);
        P mid = new P(HillWide / 2, HillHigh / 2) - WheatHill;
        p.Points["Lantern"] = mid + Watch + new P(51, -55);
        foreach (var (i, lantern) in Hung.Index()) p.Points[$"Lantern{i}"] = mid + lantern + new P(0, -62);
        return p.Add(field, mid.X, mid.Y);
    }

    /// <summary>Brown earth, with furrows that draw together towards the woods, and stubble where somebody has mown.</summary>
    static void Furrowed(Pic p, Func<double, double, Tone> gold)
    {
        string earth = Bed(Wheat, default, 1);
        Tone soil = Pal.Mix(gold(0.5, 1), Pal.Soil, 0.75);
        p.Fill(earth, soil.Shade).Shifted(earth, 6, 12, soil.Base);
        for (int row = 0; row <= Sown; row++)
            p.Inside(earth, Lane(row - 0.1, row + 0.12, 0.02, 0.98), soil.Light, 0.8);
        string stubs = "";
        for (int row = 0; row < Reaped; row++)
            for (int i = 0; i < 16; i++)
                foreach (double aside in new[] { 0.3, 0.56, 0.8 })
                    if (Wheat.At((row + aside) / Sown, (i + 0.7 * Halton(i * 3 + row + 1, 2)) / 16.4) is var foot)
                        stubs += G.Line(foot, foot - new P(-2, 9 + 5 * Halton(i + 9 * row + 1, 3)));
        p.Line(stubs, gold(0.1, 0).Base, 5);
    }

    /// <summary>Between two places along its edges, and so deep.</summary>
    static string Lane(double from, double to, double near, double far, double up = 0, double ragged = 0)
    {
        const int steps = 16;
        P At(double row, int i, int side) => near + (far - near) * i / steps is var deep
            ? Wheat.At((row + side * ragged * Wave(i * 1.9 + from * 3, side + 2)) / Sown, deep) - new P(0, up * Small(deep)) : default;
        return G.Round(0.7, [.. Enumerable.Range(0, steps + 1).Select(i => At(from, i, -1)), .. Enumerable.Range(0, steps + 1).Reverse().Select(i => At(to, i, 1))]);
    }

    /// <summary>One row: a wall of stalks, and the ears on top of it, in which one sees the wind.</summary>
    static Pic Standing(int row, Func<double, double, Tone> gold, double far = 0.96)
    {
        const double high = 46, left = 0.16, right = 0.76;
        double near = 0.02 + 0.05 * Halton(row + 1, 2);
        double along = (row + 0.5) / Sown;
        string Paint(Func<Tone, string> tone) => Defs.Along(Wheat.At(along, 0), Wheat.At(along, 1),
            [.. from step in Enumerable.Range(0, 6) select (step / 5.0, tone(gold(along, step / 5.0)), 1.0)]);
        var p = new Pic();
        for (int i = 0; i < 8; i++) p.Fill(Lane(row + left, row + right, near, far, high * i / 8), Paint(static t => Pal.Mix(t.Shade, t.Deep, 0.3)));
        // its front end shows the stalks
        string stalks = "";
        for (int i = 0; i < 7; i++)
            if (Wheat.At((row + left + 0.05 + (right - left - 0.1) * i / 6) / Sown, near) is var foot) stalks += G.Line(foot + new P(0, 1), foot - new P(0, high));
        p.Line(stalks, gold(along, 0).Shade, 4);
        p.Fill(Lane(row + left - 0.03, row + right + 0.03, near, far, high, 0.05), Paint(static t => t.Shade))
            .Fill(Lane(row + left, row + right - 0.1, near, far, high + 4, 0.05), Paint(static t => t.Base));
        var (shade, full, lit) = ("", "", "");
        int ears = (int)(14 * far);
        for (int i = ears - 1; i >= 0; i--)
            foreach (var (lane, aside) in new[] { 0.02, 0.34, 0.66, 0.98 }.Index())
            {
                double deep = near + (far - near) * (i + 0.5 * (lane % 2) + 0.3 * Halton(row * 40 + i * 4 + lane + 1, 2) - 0.2) / ears, size = 0.72 * Small(deep);
                double lean = 0.22 * (aside - 0.5) * 2 + 0.16 * Wave(along * 9 + deep * 3, 1);
                double up = high - 14 + 14 * Halton(row * 31 + i * 4 + lane + 1, 3);
                P root = Wheat.At((row + left + (right - left) * aside) / Sown, deep) - new P(0, up * Small(deep));
                shade += Ear(root + new P(2.4, 2), lean, size * 1.06);
                full += Ear(root, lean, size);
                lit += Shine(root, lean, size);
            }
        // the first ones hang over it, each as far as it likes
        for (int i = 0; i < 9; i++)
        {
            double aside = i / 8.0, lean = 0.7 * (aside - 0.5) + 0.3 * (Halton(row * 9 + i + 1, 2) - 0.5), size = 0.72 + 0.12 * Halton(row * 9 + i + 1, 5);
            P root = Wheat.At((row + left - 0.03 + (right - left + 0.06) * aside) / Sown, near) - new P(0, 14 + 24 * Halton(row * 9 + i + 1, 3));
            shade += Ear(root + new P(2.4, 2), lean, size * 1.06);
            full += Ear(root, lean, size);
            lit += Shine(root, lean, size);
        }
        return p.Fill(shade, Paint(static t => t.Shade)).Fill(full, Paint(static t => Pal.Mix(t.Base, t.Light, 0.25))).Fill(lit, Paint(static t => t.Light));
    }

    static string Ear(P root, double lean, double size)
    {
        P At(double aside, double up) => root + new P(aside + lean * up * (1 + up / 60), -up) * size;
        return G.Round(0.9, At(0, -3), At(6.6, 7), At(5.4, 20), At(0, 33), At(-5.4, 20), At(-6.6, 7));
    }

    /// <summary>Its side towards the sun.</summary>
    static string Shine(P root, double lean, double size)
    {
        P At(double aside, double up) => root + new P(aside + lean * up * (1 + up / 60), -up) * size;
        return G.Round(0.9, At(-1, 1), At(1.4, 13), At(-0.4, 28), At(-4.4, 19), At(-5.2, 8));
    }

    /// <summary>Three sheaves that hold each other up, their ears on top, with a little snow on one side.</summary>
    static void Bound(Pic p, P at, double size, Tone straw, string snow)
    {
        var sheaves = new Pic();
        foreach (var (x, y, lean) in new[] { (-25.0, -5.0, 12.0), (26, -5, -12), (0, 4, 0) })
            Eared(sheaves, new(x, y), lean, x > 0 ? straw with { Base = Pal.Mix(straw.Base, straw.Shade, 0.5) } : straw);
        sheaves.Fill(G.Blob(new(-26, -80), new(-20, -95), new(-4, -101), new(12, -95), new(16, -84), new(4, -88), new(-6, -80), new(-16, -84)), snow);
        p.Fill(G.Ellipse(at.X + 16 * size, at.Y + 3, 56 * size, 15 * size), straw.Deep, 0.5).Add(new Pic().Add(sheaves, 0, 0, scale: size).Outline(3), at.X, at.Y);
    }

    /// <summary>As much as two arms hold, tied below its ears.</summary>
    static void Eared(Pic p, P foot, double lean, Tone straw)
    {
        P Q(double x, double up) => foot + new P(x + lean * up / 60, -up);
        string ears = string.Concat(Enumerable.Range(0, 7).Select(i => Ear(Q(4.6 * (i - 3), 62 - 2 * Math.Abs(i - 3)), 0.13 * (i - 3) + lean / 60, 0.95)));
        p.Two(G.Round(0.3, Q(-20, 0), Q(0, -4), Q(20, 0), Q(14, 48), Q(16, 66), Q(-16, 66), Q(-14, 48)), straw, 5)
            .Line(ears, straw.Shade, 3).Fill(ears, Pal.Mix(straw.Base, straw.Light, 0.5))
            .Line(G.Line(Q(-7, 40), Q(-10, 5)) + G.Line(Q(5, 40), Q(7, 4)), straw.Shade, 3.4).Line(G.Line(Q(-14, 49), Q(14, 49)), straw.Deep, 6);
    }

    /// <summary>The blue air of a winter's day takes some of it: what is pale would be khaki.</summary>
    static readonly Tone Ripened = new("#FFE680", "#FFCF48", "#F4AA38", "#C27632"), Misty = new("#FFEEB0", "#FFDA78", "#F6BC58", "#CC8C44");
    static readonly Tone Honey = new("#94642A", "#6E481E", "#48301E", "#2A1E2C"), Dusky = new("#5E4428", "#48342A", "#34283A", "#201A34"),
        Lanternlit = new("#FFE894", "#FFC24C", "#DC8630", "#8A4A2C");
}
