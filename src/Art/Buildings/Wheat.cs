namespace Brindlemoor.Art;

/// <summary>Behind Haymoor the wheat still stands on its hill: one field, into which they had only begun to reap a bay.</summary>
public sealed partial class Ground
{
    static readonly Acre Wheat = new([new(-690, -572), new(-470, -606), new(-230, -626), new(0, -632), new(230, -628), new(470, -610), new(700, -580)],
        [new(-580, -806), new(-390, -852), new(-190, -872), new(0, -878), new(190, -872), new(390, -854), new(590, -812)]);

    /// <summary>So close to each other that nobody walks between them. Who stood before it would stand on the weathercock, or in the furnace's smoke.</summary>
    IEnumerable<P[]> Untrodden => _map != 1
        ? [] : [.. from deep in new[] { 0, 0.34, 0.67, 1 } select Enumerable.Range(0, 9).Select(i => Wheat.At(i / 8.0, deep)).ToArray(),
            .. from y in new[] { -560, -520, -480 } select new P[] { new(-80, y), new(10, y), new(100, y) },
            .. from y in new[] { -640, -600 } select new P[] { new(-80, y), new(10, y), new(100, y), new(190, y) },
            .. from y in new[] { -440, -400, -360, -320 } select new P[] { new(-130, y), new(20, y), new(170, y) },
            // or behind the sails of the mill
            .. from y in new[] { -190, -120, -50, 20, 90, 160 } select new P[] { new(390, y), new(450, y), new(510, y), new(570, y), new(610, y) },
            // nor does anybody's face hang behind one of the furnace's flags
            .. from y in new[] { -240, -170, -100, -30 } from x in new[] { -320, 180 } select new P[] { new(x, y), new(x + 150, y) }];

    /// <summary>Whoever went on there would seem to stand on the furnace's roof.</summary>
    bool IsBehindRoof(P q) => _map == 1 && q is { X: > -150 and < 190, Y: > -480 and < -290 };

    /// <summary>The middle of its picture, and how large that is.</summary>
    internal static readonly P WheatHill = new(0, -740);
    const double HillWide = 1520, HillHigh = 480;

    /// <summary>Towards the back it grows narrower, and so does what stands on it.</summary>
    static readonly Acre Tilled = new([new(-690, -596), new(-470, -622), new(-230, -644), new(0, -652), new(230, -648), new(470, -630), new(700, -602)],
        [new(-560, -786), new(-400, -846), new(-200, -878), new(0, -872), new(150, -856), new(320, -876), new(450, -852), new(580, -786)]);

    internal static Pic Ripe() => Grown(static (along, deep) => Windy(Pal.Mix(Ripened, Misty, deep), along, deep), "#8A5C44", Underfoot());

    /// <summary>The wind goes over it in broad waves of light and shade.</summary>
    static Tone Windy(Tone ears, double along, double deep) => Math.Sin(11 * along + 4 * deep + 1.4 * Math.Sin(5 * along)) is var wave && wave > 0
        ? ears with { Base = Pal.Mix(ears.Base, ears.Light, 0.45 * wave) }
        : ears with { Base = Pal.Mix(ears.Base, ears.Shade, -0.3 * wave) };

    /// <summary>By night the scarecrow's lantern alone shines into it: gold turns to amber, and that to ochre with the blue of the night between its ears.</summary>
    internal static Pic RipeByNight() => Grown(static (along, deep) => Shone(Tilled.At(along, deep)) is var lit && lit > 0.5
        ? Pal.Mix(Bronzed, Lanternlit, 2 * lit - 1) : Pal.Mix(Slumbering, Bronzed, 2 * lit), "#000000");

    /// <summary>In the evening the sun stands low behind it, and shines through each ear.</summary>
    internal static Pic LastLit() => Grown(static (along, deep) => Pal.Mix(LowSun, Unlit, 0.5 * Ease((along - 0.3) / 0.7)), "#000000");

    /// <summary>How much of that light comes so far.</summary>
    static double Shone(P at) => Math.Min(1, 1.25 * Math.Exp(-Math.Pow((at.X - Watch.X - 66) / 560, 2) - Math.Pow((at.Y - Watch.Y) / 480, 2)));

    /// <summary>Where the scarecrow stands with his lantern, and where lamps stand in the snow at its ends.</summary>
    internal static readonly P Watch = new(-112, -668);
    static readonly P[] Lamps = [new(-716, -600), new(726, -650)];

    /// <summary>In drills that run up the hill, as it was sown.</summary>
    const int Drills = 25, Ranks = 13, Abreast = 5;

    static Pic Grown(Func<double, double, Tone> gold, string ink, Pic? soil = null)
    {
        var field = new Pic();
        for (int rank = Ranks; rank >= 0; rank--) Rank(field, rank, gold);
        return new Pic(HillWide, HillHigh).Add((soil ?? new()).Add(field.Outline(2, ink), 0, 0), HillWide / 2 - WheatHill.X, HillHigh / 2 - WheatHill.Y);
    }

    /// <summary>It stands in dark soil, on both sides of the path. The sun is low, and all of it together lays one soft shade on snow and stubble.</summary>
    static Pic Underfoot()
    {
        const int steps = 24;
        string Bed(double from, double to, P moved) => G.Blob([
            .. Enumerable.Range(0, steps + 1).Select(i => from + (to - from) * i / steps).Select(along => Tilled.At(along, Bay(along) + 0.09) + moved),
            .. Enumerable.Range(0, steps + 1).Select(i => to + (from - to) * i / steps).Select(along => Tilled.At(along, 0.86) + moved)]);
        string Beds(P moved) => Bed(0.03, Lane(Reaped) - 0.03, moved) + Bed(Lane(Reaped) + 0.03, 0.97, moved);
        string shade = Beds(new(9, 12));
        // between the last ears at its ends lies snow
        string Thinning(string colour) => Defs.Along(Tilled.At(0, 0.4), Tilled.At(1, 0.4), (0.13, colour, 0), (0.24, colour, 1), (0.76, colour, 1), (0.87, colour, 0));
        return new Pic().Line(shade, Thinning("#A07868"), 22, 0.12).Line(shade, Thinning("#A07868"), 10, 0.14).Fill(Beds(new(0, 4)), Thinning("#D8A45C"), solid: false);
    }

    /// <summary>All that stands side by side so deep in the field.</summary>
    static void Rank(Pic p, int rank, Func<double, double, Tone> gold)
    {
        double deep = (double)rank / Ranks;
        var (thicket, stalks, ears, lit) = ("", "", "", "");
        for (int i = 0; i < Drills * Abreast; i++)
        {
            int seed = rank * Drills * Abreast + i + 1;
            double along = (i / Abreast + 0.5 + 0.17 * (i % Abreast - 2) + 0.1 * (Halton(seed, 3) - 0.5)) / Drills;
            double far = deep + 0.05 * (Halton(seed, 5) - 0.5), thick = Dense(along, far);
            if (thick < Halton(seed, 2)) continue;
            double low = Low(along, far);
            // the foremost hang down to the ground: a wall of stalks would be a cut through a cake
            double rise = Ease((far - Bay(along)) / 0.26);
            P root = Tilled.At(along, far), top = root - new P(0, (4 + (16 + 10 * thick) * rise + 7 * Halton(seed, 7)) * low * Small(far));
            double lean = 0.06 + 0.2 * Wave(along * 7 + 2 * far, 1) + 0.3 * (Halton(seed, 11) - 0.5), size = 0.78 * (0.4 + 0.6 * low) * Small(far);
            if (Dense(along, far - 3.0 / Ranks) > 0.9) thicket += G.Line(root, top);
            stalks += G.Line(root, top);
            ears += Ear(Grains, top, lean, size);
            if (Halton(seed, 13) > 0.3) lit += Ear(Sunside, top, lean, size);
        }
        string Tinted(Func<Tone, string> tone) => Defs.Along(Tilled.At(0, deep), Tilled.At(1, deep),
            [.. Enumerable.Range(0, 25).Select(i => (i / 24.0, tone(gold(i / 24.0, deep)), 1.0))]);
        p.Line(thicket, Tinted(static t => Pal.Mix(t.Shade, t.Deep, 0.5)), 15).Line(stalks, Tinted(static t => Pal.Mix(t.Shade, t.Base, 0.2)), 4)
            .Fill(ears, Tinted(static t => t.Base)).Fill(lit, Tinted(static t => t.Light), solid: false);
    }

    /// <summary>How thick it stands: at its ends, and where they began to reap, single stalks are left, and then none.</summary>
    static double Dense(double along, double deep)
    {
        int drill = (int)Math.Floor(along * Drills);
        double aside = Math.Min(along, 1 - along) * Drills, lane = Math.Abs(along - Lane(Math.Max(deep, Reaped))) * Drills;
        double front = deep - Bay(along) - 0.16 * Halton(drill + 3, 2), back = 1.02 - 0.18 * Halton(drill + 5, 3) - deep;
        return new[] { front / 0.06, back / 0.12, (aside - 0.7 * Halton((int)(deep * 9) + 2, 2)) / 4.5, (lane - 0.5) / 0.5 }.Min(Ease);
    }

    /// <summary>So far along the field runs the path, from the mown bay to the road behind.</summary>
    static double Lane(double deep) => 0.555 + 0.026 * Math.Sin(7 * deep - 3) + 0.11 * Ease((deep - 1) / 0.7);

    static IEnumerable<P[]> Balks => [[.. new[] { 0.46, 0.55, 0.7, 0.85, 1, 1.3, 1.66 }.Select(static deep => Tilled.At(Lane(deep), deep))]];

    /// <summary>So deep into the field they have reaped.</summary>
    const double Reaped = 0.5;
    static double Bay(double along) => Reaped * Ease((along - 0.35) / 0.09) * Ease((0.69 - along) / 0.1);

    /// <summary>At both ends it runs out into the snow, lower and lower, and beside the path it has been brushed down.</summary>
    static double Low(double along, double deep) =>
        Math.Min(0.2 + 0.8 * Ease(Math.Min(along, 1 - along) * Drills / 7), 0.5 + 0.5 * Ease((Math.Abs(along - Lane(Math.Max(deep, Reaped))) * Drills - 0.5) / 2.5));

    /// <summary>The farther away, the smaller.</summary>
    static double Small(double deep) => 1.15 - 0.5 * deep;

    /// <summary>Whoever reaped it was not done when the snow came. Before it its drills go on as stubble, the fewer the farther away.</summary>
    void Stubbly(Pic p, P mid)
    {
        P bay = mid + Tilled.At(0.52, 0.1);
        p.Fill(G.Ellipse(bay.X, bay.Y, 330, 110), Defs.Around(bay, 330, 110, (0, "#E4C690", 0.8), (0.5, "#E4C690", 0.6), (1, "#E4C690", 0)), solid: false);
        var (shade, dark, pale) = ("", "", "");
        for (int drill = 3; drill < Drills - 3; drill++)
            for (int i = -4; i < 22; i++)
            {
                int seed = (drill + 6) * 50 + i + 15;
                double along = (drill + 0.5) / Drills, deep = i / 22.0;
                double away = Math.Max(0, -deep / 0.6);
                if (Math.Abs(along - Lane(deep)) * Drills < 0.8 || Dense(along, deep) > 0.8 || Halton(seed, 2) < 0.3 + 1.2 * away) continue;
                P root = mid + Tilled.At(along, deep);
                if (Trails.Any(trail => Distance(root - mid, trail.Way) < trail.Half + 24)) continue;
                double small = Small(deep);
                shade += G.Line(root + new P(-14, 5) * small, root + new P(20, 5) * small);
                foreach (double x in new[] { -15.0, -5, 5, 15 })
                {
                    P foot = root + new P(x + 5 * Halton(seed, 3), 4 * Halton(seed + (int)x, 5)) * small;
                    if (x is -5 or 15) dark += G.Line(foot, foot + new P(3, -12) * small);
                    else pale += G.Line(foot, foot + new P(-3, -15) * small);
                }
            }
        p.Line(shade, Shady, 9, 0.16).Line(dark, "#CCA878", 3.6).Line(pale, "#F0D094", 3.6);
    }

    /// <summary>Bound in the middle, so that it stands by itself.</summary>
    internal static Pic Sheaf(Tone ears)
    {
        var p = new Pic();
        // they hang out on all sides, the foremost last
        foreach (var (x, turn) in new[] { (-8.0, -46.0), (8, 48), (-5, -24), (6, 26), (0, 2) })
            p.Add(new Pic().Fill(Ear(Grains, new(2, 1), 0, 0.92), ears.Deep).Fill(Ear(Grains, default, 0, 0.92), x > 3 ? Pal.Mix(ears.Base, ears.Shade, 0.4) : ears.Base)
                .Fill(Ear(Sunside, default, 0, 0.92), x > 3 ? ears.Base : ears.Light), x, -42, turn);
        p.Two(G.Round(0.6, new(-22, 0), new(-8, -34), new(-11, -50), new(11, -50), new(8, -34), new(22, 0), new(0, 7)), ears, 6);
        foreach (double x in new[] { -13.0, -4, 6, 15 }) p.Line(G.Line(new(0.4 * x, -30), new(x, -1)), ears.Shade, 3);
        return p.Line(G.Curve(new(-9, -37), new(0, -34), new(9, -37)), "#B4483C", 6);
    }

    /// <summary>An ear grain by grain, and its side towards the sun, both from its root upwards.</summary>
    static readonly P[] Grains = [new(0, -2), new(6, 4), new(7.6, 11), new(5.4, 14), new(7.8, 21), new(5, 24), new(6, 31), new(0, 42), new(-6, 31), new(-5, 24),
            new(-7.8, 21), new(-5.4, 14), new(-7.6, 11), new(-6, 4)],
        Sunside = [new(-4, 4), new(-6, 11), new(-4, 14), new(-6, 21), new(-4, 25), new(-4.6, 31), new(0, 40), new(0.6, 26), new(-1, 14)];

    /// <summary>One of them, bent by its weight.</summary>
    static string Ear(P[] part, P root, double lean, double size) =>
        G.Round(0.8, [.. part.Select(q => root + new P(q.X + lean * q.Y * (1 + q.Y / 40), -q.Y) * size)]);

    internal static readonly Tone Ripened = new("#FFDF84", "#EFB540", "#C48038", "#7E4E3C"), Misty = new("#FAE09C", "#EABC5C", "#C68846", "#8C5A46");
    internal static readonly Tone Dreaming = new("#DCE4FF", "#B8904A", "#6C4C3C", "#2C2C50");
    static readonly Tone Slumbering = new("#B49CC4", "#74608C", "#3C3470", "#000000"),
        Bronzed = new("#F0B860", "#C0782C", "#805430", "#000000"),
        LowSun = new("#FFF0A0", "#FFB03C", "#000000", "#000000"),
        Lanternlit = new("#FFE494", "#F4B44C", "#B87034", "#5C3C34");

    /// <summary>What hides a light, and gives none.</summary>
    internal static readonly Tone Unlit = new("#000000", "#000000", "#000000", "#000000");
}
