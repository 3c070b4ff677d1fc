namespace Brindlemoor.Art;

/// <summary>Groups of trees, each drawn as one picture: the tallest behind, the youngest in front, and one side away from the sun.</summary>
public static partial class Land
{
    /// <summary>What lies in the shade of its neighbours.</summary>
    static readonly Tone Gloom = new("#4F7FA6", "#325A86", "#24436B", "#1A2E52");

    /// <summary>Where trees stand and how high they are: x, y, height.</summary>
    static readonly (double X, double Y, double High)[][] Stands =
    [
        [(-26, -66, 330), (58, -58, 262), (-104, -48, 236), (126, -36, 196), (-160, -20, 150), (14, -24, 196), (-62, -10, 164), (82, -4, 132), (-122, 14, 92),
            (168, 4, 96), (-20, 18, 84), (44, 26, 62)],
        [(30, -46, 262), (-46, -40, 206), (96, -26, 158), (-100, -14, 132), (-6, -6, 140), (60, 6, 96), (-62, 14, 74), (116, 10, 60)],
        [(-12, -24, 196), (42, -16, 140), (-58, -8, 112), (16, 10, 74), (72, 8, 54)],
    ];

    /// <summary>Crowns that need room.</summary>
    static readonly (double X, double Y, double High)[][] Broad =
    [
        [(-10, -44, 310), (124, -34, 220), (-140, -28, 236), (62, 2, 138), (-74, 8, 126), (176, 6, 104), (-186, 14, 84)],
        [(16, -30, 240), (-88, -18, 168), (102, -10, 130), (-26, 10, 92), (64, 16, 70)],
        [(-14, -14, 180), (58, -4, 112), (-72, 2, 88)],
    ];
    /// <summary>What farmers plant: maples and beeches against the wind, and an orchard behind.</summary>
    static readonly (double X, double Y, double High, Kin Kind)[][] Planted =
    [
        [(-92, -26, 236, Kin.Maple), (40, -34, 272, Kin.Beech), (142, -6, 178, Kin.Maple), (-22, 12, 112, Kin.Beech)],
        [(-132, -58, 138, Kin.Apple), (22, -62, 142, Kin.Apple), (-52, 4, 148, Kin.Apple), (110, 0, 144, Kin.Apple)],
        [(-26, -22, 220, Kin.Maple), (58, 6, 138, Kin.Beech)],
        [(-74, -34, 136, Kin.Apple), (72, -26, 132, Kin.Apple), (0, 12, 140, Kin.Apple)],
        [(-14, -8, 186, Kin.Maple), (46, 8, 96, Kin.Beech)],
        [(-36, 0, 130, Kin.Apple), (52, 10, 118, Kin.Apple)],
    ];
    /// <summary>Where the first village's woods begin, no two trees and no two groups are alike: an old one, slender ones, what is growing up, a bare birch, and one that bends under its snow.</summary>
    static readonly (double X, double Y, double High, Kin Kind)[][] Edges =
    [
        [(-40, -46, 322, Kin.Old), (58, -60, 262, Kin.Slender), (-124, -30, 196, Kin.Slender), (118, -18, 214, Kin.Birch), (34, 2, 126, Kin.Laden), (-92, 12, 76, Kin.Young), (168, 10, 62, Kin.Young)],
        [(26, -54, 326, Kin.Slender), (-54, -44, 236, Kin.Slender), (112, -22, 226, Kin.Old), (-128, -14, 132, Kin.Slender), (-20, 4, 104, Kin.Young), (62, 14, 58, Kin.Young)],
        [(-30, -34, 230, Kin.Laden), (52, -30, 176, Kin.Slender), (98, 2, 66, Kin.Young), (-92, 8, 0, Kin.Felled)],
        [(36, -38, 256, Kin.Slender), (-34, -22, 204, Kin.Birch), (88, -4, 112, Kin.Old), (-88, 8, 64, Kin.Young)],
        [(-14, -16, 190, Kin.Slender), (46, 0, 84, Kin.Young), (-62, 10, 0, Kin.Felled)],
        [(18, -18, 178, Kin.Birch), (-38, -2, 118, Kin.Laden), (66, 8, 56, Kin.Young)],
    ];
    enum Kin { Old, Slender, Young, Laden, Birch, Felled, Maple, Beech, Apple }

    /// <summary>What stands behind them, with light between the crowns.</summary>
    static readonly (double X, double Y, double High, Kin Kind)[][] Far =
    [
        [(-36, -80, 372, Kin.Slender), (84, -70, 268, Kin.Old), (-142, -60, 250, Kin.Old), (170, -40, 206, Kin.Slender), (26, -26, 214, Kin.Slender),
            (-84, -10, 176, Kin.Laden), (112, 4, 150, Kin.Old), (-170, 14, 118, Kin.Young), (-20, 24, 96, Kin.Young)],
        [(64, -76, 318, Kin.Old), (-64, -70, 282, Kin.Slender), (156, -52, 240, Kin.Slender), (-156, -44, 188, Kin.Laden), (-8, -22, 166, Kin.Old),
            (98, -4, 196, Kin.Birch), (-104, 8, 140, Kin.Slender), (44, 24, 88, Kin.Young)],
    ];
    /// <summary>Behind Haymoor's fields nobody has planted anything, and the old trees stand close.</summary>
    static readonly (double X, double Y, double High, Kin Kind)[][] Untended =
    [
        [(-38, -64, 292, Kin.Maple), (96, -48, 232, Kin.Beech), (-142, -30, 214, Kin.Beech), (24, -2, 150, Kin.Maple), (-78, 12, 122, Kin.Beech), (136, 14, 116, Kin.Maple)],
        [(58, -62, 270, Kin.Maple), (-68, -50, 282, Kin.Beech), (154, -30, 206, Kin.Beech), (-156, -14, 158, Kin.Maple), (0, 4, 150, Kin.Beech), (100, 14, 122, Kin.Maple)],
    ];
    /// <summary>The cold air before whatever is far away.</summary>
    static readonly Tone Haze = new("#BAD5EE", "#8FB4DA", "#7098C6", "#5277AA"), Bark = new("#FFFFFF", "#EFEAF0", "#BDB6D0", "#77719A");

    static readonly Tone Copper = new("#F0A878", "#CB7352", "#96504A", "#5F3340");

    /// <param name="tree">Of a height, and so far in the shade.</param>
    /// <param name="deep">Deep in the woods nobody tells one tree from the next: row by row they only grow paler.</param>
    static Pic Group((double X, double Y, double High)[] trees, bool flip, Func<double, double, int, Pic> tree, Tone? deep = null, bool isOne = false, bool isBroad = false)
    {
        double half = trees.Max(t => Math.Abs(t.X));
        var (cones, roots, standing) = (new Pic(), new Pic(), new Pic());
        foreach (var (i, t) in trees.Index().OrderBy(t => t.Item.Y))
        {
            double x = flip ? -t.X : t.X;
            // laid down together, so that shadows don't darken each other
            cones.Add(new Pic().Fill(isBroad ? Crown(t.High) : Cone(t.High * 0.24, t.High), Pal.Ink), x - t.Y * Iso.Away.X / Iso.Away.Y, -t.Y / Iso.Away.Y);
            var one = tree(t.High, Math.Clamp(0.24 + 0.34 * x / half - t.Y / 300, 0, 0.7), i);
            if (deep == null) roots.Fill(G.Ellipse(x + 3, t.Y + 2, t.High * 0.13, t.High * 0.045), Iso.ContactTone, Iso.Contact);
            double behind = Math.Clamp((24 - t.Y) / 104, 0, 1);
            standing.Add(isOne ? one : deep == null
                ? one.Dyed(colour => Distant(colour, 0.5 * behind)).Outline(2.6, Distant(SoftInk, 0.5 * behind))
                : one.Flat(Pal.Mix(deep.Base, deep.Light, behind), Pal.Mix(Pal.Mix(deep.Base, deep.Light, behind), "#FFFFFF", 0.34)),
                x, t.Y);
        }
        return new Pic().Lay(cones).Add(roots, 0, 0).Add(isOne ? standing.Outline(2.6, SoftInk) : standing, 0, 0);
    }

    /// <summary>A conifer with as many rows of boughs as it had time for.</summary>
    static Pic Spire(double high, double half, Tone needles, string? snow = null, double bough = 42)
    {
        var p = new Pic().Two(G.Rect(-8, -26, 16, 28, 4), Pal.DarkWood, 4);
        int rows = Math.Max(2, (int)Math.Round(high / bough));
        for (int i = 0; i < rows; i++)
        {
            double t = (double)i / rows;
            Boughs(p, -14 - t * (high - 26), half * (1 - 0.86 * Math.Pow(t, 1.1)), (high - 20) / rows * (1.7 - 0.5 * t), Inner(needles, t), snow);
        }
        return p;
    }

    /// <summary>Little light comes to the lowest boughs, and the sun finds the top.</summary>
    static Tone Inner(Tone needles, double up) => needles with { Base = Pal.Mix(Pal.Mix(needles.Shade, needles.Deep, 0.3), Pal.Mix(needles.Base, needles.Light, 0.2), up),
        Shade = Pal.Mix(needles.Deep, needles.Shade, up) };

    /// <param name="far">How much of the air lies before them, from 0 to 1.</param>
    /// <param name="mist">What they are lost in.</param>
    static Pic Mixed((double X, double Y, double High, Kin Kind)[] trees, double far, Tone? mist = null) =>
        Group(Places(trees), false, (high, _, i) => Wild(trees[i].Kind, high, Math.Clamp(far - trees[i].Y / 210, 0, 0.8)), mist);

    static Pic Wild(Kin kind, double high, double haze)
    {
        Tone Seen(Tone near) => Pal.Mix(near, Haze, haze);
        var needles = Needles[(int)high / 2 % Needles.Length];
        return kind switch
        {
            Kin.Old => Spire(high, high * 0.31 + 14, Seen(needles), bough: 58),
            Kin.Slender => Spire(high, high * 0.15 + 14, Seen(needles), bough: 46),
            Kin.Laden => Laden(high, high * 0.27 + 14, Seen(needles)),
            Kin.Birch => Birch(high, Seen(Bark)),
            Kin.Felled => new Pic().Add(Cut(), 0, 0, scale: 0.9),
            Kin.Maple or Kin.Beech => Leaved(high, Seen(Copper)),
            _ => Spire(high, high * 0.3 + 10, Seen(Pine1), bough: 36),
        };
    }

    static (double X, double Y, double High)[] Places((double X, double Y, double High, Kin Kind)[] trees) => [.. trees.Select(static t => (t.X, t.Y, t.High))];

    /// <summary>The woods behind the first rows, in Kindle, in Quarrel and in Warmwater.</summary>
    static readonly Tone Mist = new("#74A3BC", "#437A8A", "#3A6C80", "#2A5068"), BlueMist = new("#B4D2E4", "#47788F", "#365784", "#284468"), GreenMist = new("#86C6BC",
        "#3F8A80", "#417C7C", "#2C5C62");

    /// <summary>Its needles only show below the snow.</summary>
    static Pic Laden(double high, double half, Tone needles)
    {
        var p = new Pic().Two(G.Rect(-8, -26, 16, 28, 4), Pal.DarkWood, 4);
        int rows = Math.Max(2, (int)Math.Round(high / 56));
        for (int i = 0; i < rows; i++)
        {
            double t = (double)i / rows, y = -14 - t * (high - 26), w = half * (1 - 0.8 * t), h = (high - 20) / rows * (1.6 - 0.5 * t);
            Boughs(p, y, w, h, needles);
            p.Two(G.Round(0.8, new(0, y - h - 4), new(w * 0.56, y - h * 0.5), new(w * 0.98, y - 8), new(w * 0.66, y - 13), new(w * 0.36, y - 1), new(w * 0.04, y - 14),
                new(-w * 0.3, y - 2), new(-w * 0.62, y - 14), new(-w * 0.98, y - 8), new(-w * 0.56, y - h * 0.5)),
                Pal.Snow, 7);
        }
        return p;
    }

    /// <summary>Bare until spring.</summary>
    static Pic Birch(double high, Tone bark)
    {
        double s = high / 200;
        P Q(double x, double y) => new(x * s, y * s);
        var p = new Pic();
        foreach (var (from, to, wide) in new[] { (Q(-2, -84), Q(-44, -136), 7.0), (Q(-28, -116), Q(-32, -152), 5), (Q(2, -72), Q(42, -118), 7),
            (Q(28, -102), Q(34, -146), 5), (Q(0, -118), Q(-22, -178), 6), (Q(2, -112), Q(22, -166), 6) })
        {
            p.Rod(from, to, wide * s, bark);
            p.Line(G.Line(P.Mix(from, to, 0.4) - Q(0, wide * 0.6), to - Q(0, wide * 0.6)), Pal.Snow.Light, 5 * s);
        }
        p.Two(G.Round(0.5, Q(-9, 3), Q(-6, -60), Q(-5, -130), Q(0, -200), Q(4, -130), Q(7, -60), Q(10, 3)), bark, 4);
        foreach (var (x, y) in new[] { (-3.0, -22.0), (3, -46), (-2, -68), (2, -96), (-1, -124) }) p.Line(G.Line(Q(x - 4, y), Q(x + 3, y + 1)), bark.Deep, 4 * s);
        return p;
    }

    static Pic Poplars(int stand, bool isOrchard) => Autumn(Planted[stand * 2 + (isOrchard ? 1 : 0)]);

    static Pic Autumn((double X, double Y, double High, Kin Kind)[] trees) =>
        Group(Places(trees), false, (high, shade, i) => InLeaf(trees[i].Kind, high, shade), isOne: true, isBroad: true);

    static Pic InLeaf(Kin kind, double high, double shade) => kind switch
    {
        Kin.Maple => Maple(high, Pal.Mix(Scarlet, Gloom, shade * 0.12), Pal.DarkWood),
        Kin.Beech => Maple(high, Pal.Mix(Amber, Scarlet, shade * 0.3), Pal.DarkWood),
        _ => new Pic().Add(AppleTree(), 0, 0, scale: high / 141),
    };

    /// <summary>Blue light turns orange to brown: by night all leaves are as dark as plums, and the moon finds the left edge of each tree.</summary>
    static Pic Remembered((double X, double Y, double High, Kin Kind)[] trees)
    {
        const string moon = "#A8C8FF";
        var p = new Pic { Shines = true };
        foreach (var one in trees.OrderBy(static t => t.Y))
        {
            var tree = InLeaf(one.Kind, one.High, 0);
            // a little smaller and to the right, so that its edge remains
            p.Add(tree.Flat(moon, moon), one.X, one.Y).Add(tree.Dyed(colour => ByNight(colour)), one.X + 3, one.Y, scale: 0.97);
        }
        return p;
    }

    static string ByNight(string colour) => Pal.IsSnow(colour) ? "#7C9CE0" : Golden(colour) == "#000000" ? "#000000" : Pal.Mix(Pal.Mix(colour, "#5A60CC", 0.62), "#000000", 0.3);

    /// <summary>What has drifted against it is as dark as the land.</summary>
    static string Golden(string colour) => Pal.IsSnow(colour) ? "#BCC0FF" : colour is Iso.ShadowTone or "#FFFFFF" || Pal.Apart(colour, Pal.Ink) < 84 ? "#000000" : Pal.Mix(colour, "#FFA030", 0.34);

    /// <summary>What has been harvested keeps some of its colour where a lamp is near, and has a side in the moon.</summary>
    /// <param name="dark">How much of it the night has taken.</param>
    static Pic Remembered(Pic hay, double dark) => new Pic { Shines = true }.Add(hay.Flat("#A8C8FF", "#A8C8FF"), 0, 0)
        .Add(hay.Dyed(colour => Golden(colour) is var gold && gold == "#000000" ? gold : Pal.Mix(gold, "#5058B0", dark)), 4, 1);

    internal static IEnumerable<(string Name, Func<Pic> Make)> Evening =>
        [("Rick", () => Remembered(Rick(0.88), 0.3)),
            ("Stook0", static () => StookByNight(true)), ("Stook1", static () => StookByNight(false)),
            ("Wheat", Ground.RipeByNight), ("Asleep1", FriendsGarden.Turnips),
            .. Planted.Select((trees, i) => ($"Poplars{i / 2}{"ab"[i % 2]}", (Func<Pic>)(() => Remembered(trees)))),
            .. Left.Select((trees, i) => ($"Copse0{"ab"[i]}", (Func<Pic>)(() => Remembered(trees)))),
            .. Avenue.Select((trees, i) => ($"Avenue0{"ab"[i]}", (Func<Pic>)(() => Remembered(trees)))),
            .. Ancient.Select((trees, i) => ($"Maples{i}", (Func<Pic>)(() => Sleeping(trees))))];

    static (double X, double Y, double High)[] Hillside(int stand) => [.. Stands[stand].Where(static (_, i) => i % 5 != 3)];

    static Pic Spruces(int stand, bool flip) => Group(Hillside(stand), flip, static (high, shade, i) => Snowy(Spruce, high, shade, i));

    /// <summary>Red as no other wood is: in Quarrel's west one stands in each group of trees, and its brambles are all like that.</summary>
    static readonly Tone Heartwood = new("#F2967E", "#C8463F", "#943043", "#561E3A");
    /// <summary>The others are greener than those across the brook.</summary>
    static readonly Tone Sunnyside = new("#9CC49A", "#4E8A76", "#366868", "#1F4050");
    static Pic Russets(int stand, bool flip) =>
        Group(Hillside(stand), flip, static (high, shade, i) => Snowy(i % 7 == 3 ? Pal.Mix(Heartwood, Sunnyside, 0.2) : Sunnyside, high, shade, i));

    static Pic Snowy(Tone tree, double high, double shade, int i) => Pal.Mix(tree, Gloom, shade * 0.5) is var needles && i % 4 == 2
        ? Laden(high, high * 0.27 + 14, needles) : Spire(high, high * (i % 4 == 1 ? 0.17 : 0.29) + 12, needles, bough: i % 4 == 0 ? 56 : 42);

    static Pic SprucesByNight(int stand, bool flip) =>
        InMoonlight([.. Hillside(stand).Index().OrderBy(static one => one.Item.Y)
            .Select(one => (Snowy(Spruce, one.Item.High, 0, one.Index), new P(flip ? -one.Item.X : one.Item.X, one.Item.Y), 0.0))]);

    /// <summary>A round crown or an old pine leads each group, a plum tree blooms in it, and one dark fir looks out above them.</summary>
    static Pic Crowns(int stand, int kind) => Group(Broad[stand], kind != 0, (high, shade, i) =>
    {
        Tone leaves = i == 3 ? Plum : Pal.Mix(i % 3 == 1 ? Hedgerow : Moss, Gloom, shade * 0.3);
        Pic Old() => new Pic().Add(CloudPine(Pal.Mix(Pine1, Gloom, shade * 0.3), kind == 1), 0, 0, scale: high / 196);
        if (i == 0 && kind == 2) return Old();
        if (i == 1) return Spire(high * 1.3, high * 0.24 + 14, Pal.Mix(Spruce, Gloom, 0.3));
        return i > 0 && i != 3 && kind < 2 && (i + stand + kind) % 3 == 0 && high > 100 ? Old() : high > 170
            ? new Pic().Add(Spreading(leaves), 0, 0, scale: high / 230) : new Pic().Add(Leafy(leaves), 0, 0, scale: high / 141);
    }, isOne: true);

    /// <summary>The wind has bent it, and it carries its needles in cushions.</summary>
    static Pic CloudPine(Tone needles, bool flip)
    {
        int s = flip ? -1 : 1;
        P Q(double x, double y) => new(s * x, y);
        var p = new Pic().Two(G.Round(0.7, Q(-13, 3), Q(-9, -40), Q(-22, -78), Q(-4, -122), Q(4, -160), Q(12, -158), Q(8, -118), Q(-6, -78), Q(8, -42), Q(15, 3)), Pal.DarkWood, 5);
        p.Rod(Q(0, -52), Q(44, -74), 9, Pal.DarkWood).Rod(Q(-14, -84), Q(-46, -104), 8, Pal.DarkWood);
        foreach (var (x, y, w, h) in new[] { (46.0, -70.0, 46.0, 26.0), (-48, -98, 44, 26), (32, -124, 42, 25), (-2, -164, 46, 30) })
        {
            P at = Q(x, y);
            p.Two(G.Round(0.9, at + new P(-w, 2), at + new P(-w * 0.82, -h * 0.6), at + new P(-w * 0.3, -h), at + new P(w * 0.3, -h * 1.04),
                at + new P(w * 0.84, -h * 0.6), at + new P(w, 2), at + new P(w * 0.5, 10), at + new P(-w * 0.5, 10)),
                needles, 8);
            Capped(p, G.Round(0.9, at + new P(-w * 0.84, -h * 0.5), at + new P(-w * 0.34, -h * 1.2), at + new P(w * 0.34, -h * 1.24), at + new P(w * 0.86, -h * 0.5),
                at + new P(w * 0.5, -h * 0.6), at + new P(w * 0.16, -h * 0.34), at + new P(-w * 0.2, -h * 0.62), at + new P(-w * 0.5, -h * 0.34)),
                4.5, needles);
        }
        return p;
    }

    /// <summary>Slender ones beside broad ones, with the snow's light between them.</summary>
    static Pic Forest(int stand) => Group(Places(Far[stand]), false, (high, _, i) => Spire(high, high * (i % 3 == 1 ? 0.15 : 0.23) + 12, Spruce), BlueMist);

    /// <summary>Of each size one that leans to the left and one to the right.</summary>
    static IEnumerable<(string, Func<Pic>)> Both(string name, Func<int, bool, Pic> make) =>
        from size in Enumerable.Range(0, 3) from flip in new[] { false, true } select ($"{name}{size}{(flip ? "b" : "a")}", (Func<Pic>)(() => make(size, flip)));

    static IEnumerable<(string Name, Func<Pic> Make)> Broadleaved =>
        from size in Enumerable.Range(0, 3) from kind in Enumerable.Range(0, 3) select ($"Crowns{size}{"abc"[kind]}", (Func<Pic>)(() => Crowns(size, kind)));

    public static (string Name, Func<Pic> Make)[] Groves =>
    [
        .. Elders, .. Woodland,
        .. Edges.Select((trees, i) => ($"Firs{i / 2}{"ab"[i % 2]}", (Func<Pic>)(() => Mixed(trees, 0)))),
        .. Both("Poplars", Poplars), .. Both("Spruces", Spruces), .. Both("Russets", Russets),
        .. Broadleaved,
        .. Copses, ("Wood6", () => Mixed(Untended[0], 0.1, CopperMist)), ("Wood7", () => Mixed(Untended[1], 0.1, CopperMist)),
        ("Wood30", () => Mixed(Far[0], 0.3, Mist)), ("Wood31", () => Mixed(Far[1], 0.3, Mist)), ("Wood32", () => Forest(0)), ("Wood33", () => Forest(1)),
        ("Wood34", () => Mixed(Far[1], 0.3, GreenMist)), ("Wood35", () => Mixed(Far[0], 0.3, GreenMist)),
    ];
}
