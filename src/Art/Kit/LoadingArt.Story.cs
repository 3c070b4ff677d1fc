/*
 * Paints the snowed-in clearing of the first scene, and apart from it the things that the intro
 * lights or moves by themselves. Story lays the land from far to near, so a later call covers an
 * earlier one. Found, Left and NightLights are separate pictures drawn around their own origin, so
 * that a rig can set them back in place and tint each on its own. All share one set of screen
 * coordinates, and Lay divides the lying things between Story and Left.
 */
namespace Brindlemoor.Art;

partial class LoadingArt
{
    /// <summary>Where the story begins: a moonlit clearing whose houses are snowed in, and whose lamps and furnace are out.</summary>
    public static Pic Story()
    {
        var (p, view) = (new Pic(), View.Wide);
        p.Fill(G.Rect(view.Left, 0, view.Width, view.Height), Defs.Down((0, "#101848", 1), (0.3, "#27408F", 1), (0.52, "#6F93DC", 1), (1, "#A9C4F2", 1)));
        Stars(p, view);
        RevealArt.Aurora(p, (view.Left, view.Width), 830, 560, "#54F0C0", "#8A6CFF", 0.9, 0.5);
        Mountains(p, "#5670BE", "#E6EEFF", "#9DB8EC");
        FarWood(p, 1128, 70, "#6482C8");
        FarWood(p, 1186, 104, "#46639F");
        Drift(p, 1206, 16, "#C4D4F6", "#A9BDEB");
        // Each entry carries the method that builds its house, called here without a roof tone;
        // Unlit is applied before the house is placed.
        foreach (var (x, y, scale, make) in Deserted) p.Add(make(1, null).Unlit(), x, y, scale: scale);
        // The trees are painted in three belts, below 1340, up to 1700 and beyond, with snow
        // between them that covers the feet of the belt behind. The bounds must meet, or a tree
        // would be lost or drawn twice. The pine's shape comes from its place, so it stays the
        // same: -1500 gives 0 and -610 gives 1.
        foreach (var (x, y, scale) in Clearing.Where(static tree => tree.Y < 1340)) p.Add(Land.Pine((int)Math.Abs(x) / 10 % 2, scale), x, y);
        // A drift fills everything from its crest down to 1930, so it has to come after what it
        // should bury and before what stands on it.
        Drift(p, 1350, 20, "#DDE7FC", "#AFC1EE");
        RevealArt.Glow(p, 540, 1480, 760, 210, "#FFFFFF", 0.7);
        foreach (var (x, y, scale) in Clearing.Where(static tree => tree.Y is >= 1340 and < 1700)) p.Add(Land.Pine((int)Math.Abs(x) / 10 % 2, scale), x, y);
        // Only the things on the right belong to the land; those on the left are in Left, which
        // has its own slot and tint.
        Lay(p, 1000, 2000);
        Drift(p, 1800, 26, "#C6D4F6", "#8497D6");
        foreach (var (x, y, scale) in Clearing.Where(static tree => tree.Y >= 1700)) p.Add(Land.Pine((int)Math.Abs(x) / 10 % 2, scale), x, y);
        p.Fill(G.Rect(view.Left, 1500, view.Width, 420), Defs.Down((0, "#2A2F7A", 0), (1, "#2A2F7A", 0.35)), solid: false);
        return new Pic(view.Width, view.Height).Clipped(new Pic().Add(p, -view.Left, 0), 0, 0, G.Rect(0, 0, view.Width, view.Height));
    }

    /// <summary>What lies there to be found. It stands in the lanterns' light, which falls on the snow behind it. (0, 0) is the furnace's place.</summary>
    public static Pic Found()
    {
        var p = new Pic();
        // Behind it, so that none grows out of the hat of whoever passes.
        foreach (var x in new[] { 280, 800 }) p.Add(Lamp(isLit: false), x, 1425, scale: 1.5);
        // The building's own "Fire" point is scaled and shifted just as the building is, so the
        // opening stays on it if Near or Furnace changes.
        var mouth = Furnace + Buildings.Furnace(1).Points["Fire"] * Near;
        // A dark arch with unburnt wood is laid over the opening, 112 wide and 129 high before any
        // scaling, so the furnace looks cold.
        p.Add(Buildings.Furnace(1), Furnace.X, Furnace.Y, scale: Near)
            .Add(new Pic().Fill("M-56 0V-73A56 56 0 0 1 56 -73V0Z", "#33162E").Add(Goods.Firewood(), 0, -30, scale: 0.72), mouth.X, mouth.Y);
        // Nobody has cleared its steps for years.
        foreach (var (x, wide, high) in new[] { (-186.0, 128.0, 74.0), (190, 122, 86) })
        {
            // Five points from foot to foot, with the peak a little left of the middle. The second
            // drift runs from 68 to 312 right of the furnace's middle and peaks at 1414; the first
            // ends 58 left of it, so the front between them stays free.
            var drift = G.Round(0.9, new(Furnace.X + x - wide, 1512), new(Furnace.X + x - wide * 0.5, 1500 - high * 0.62),
                new(Furnace.X + x - wide * 0.1, 1500 - high), new(Furnace.X + x + wide * 0.45, 1500 - high * 0.66), new(Furnace.X + x + wide, 1512));
            // Its foot lies on snow: there it has no edge.
            p.Fill(drift, Defs.Down((0, "#FFFFFF", 1), (0.3, "#DCE4FF", 0.96), (0.6, "#BFCBF8", 0.6), (1, "#BFCBF8", 0)), solid: false);
        }
        // Brings the furnace's place to (0, 0), which the intro needs because it hangs this
        // picture on a bone at that very point.
        return new Pic().Add(p, -Furnace.X, -Furnace.Y);
    }

    /// <summary>What somebody has left beside the way, in the same light, around that place.</summary>
    public static Pic Left()
    {
        var p = new Pic();
        Lay(p, -500, 100);
        // As in Found, the drawing is made in screen coordinates and then moved so that Aside
        // becomes its origin.
        return new Pic().Add(p, -Aside.X, -Aside.Y);
    }

    static void Lay(Pic p, double from, double to)
    {
        // The lower bound counts and the upper does not, so ranges that touch never share a thing.
        // Something placed from 100 up to 1000 would be in neither of the two ranges in use.
        foreach (var (name, x, y, scale) in Lying.Where(thing => thing.X >= from && thing.X < to)) p.Add(Named(name), x, y, scale: scale);
    }

    /// <summary>What shines there by itself, whatever the light on the land.</summary>
    public static Pic NightLights()
    {
        var p = new Pic();
        Moon(p, 0, 0, 66, "#FFF6D8");
        // Multiples of a fraction, cut by 1, spread the stars evenly and the same way each time,
        // within 380 to either side of the moon and from 220 above it to 160 below; their sizes go
        // round 7, 10, 13 and 16.
        for (var i = 0; i < 16; i++) p.Fill(Icons.StarPath(-380 + i * 0.618034 % 1 * 760, -220 + i * 0.7549 % 1 * 380, 7 + i % 4 * 3, 0.3), "#FFF3C4");
        return p;
    }

    static readonly (double X, double Y, double Scale, Func<int, Tone?, Pic> Make)[] Deserted =
        [(-900, 1300, 0.95, Buildings.Longhouse), (-190, 1312, 1.15, Buildings.Cottage), (900, 1262, 0.72, Buildings.Cottage), (1370, 1314, 1.1, Buildings.Longhouse),
            (2150, 1300, 1, Buildings.Cottage)];

    static readonly (double X, double Y, double Scale)[] Clearing =
    [
        (-1500, 1290, 1.3), (-1240, 1300, 1.5), (-610, 1270, 1.1), (-520, 1310, 1.5), (90, 1262, 1), (200, 1290, 1.25), (320, 1250, 0.8), (730, 1246, 0.75),
        (1080, 1296, 1.3), (1660, 1276, 1.1), (1770, 1316, 1.6), (2480, 1300, 1.4),
        (-1130, 1440, 2), (-700, 1450, 2.1), (-560, 1490, 1.4), (50, 1440, 1.7), (1040, 1450, 1.8), (1620, 1480, 1.5), (1900, 1460, 2.2), (2600, 1450, 2),
        (-1500, 1940, 4.4), (-900, 1960, 4.6), (-620, 2010, 3), (1760, 2010, 3.1), (2030, 1960, 4.7), (2640, 1940, 4.2),
    ];

    static readonly (string Name, double X, double Y, double Scale)[] Lying =
    [
        ("Fence0", -360, 1440, 1.5), ("Fence0", 1260, 1420, 1.5), ("Bush1", -130, 1490, 1.4), ("Sledge", -270, 1620, 1.7), ("Stump", 1240, 1560, 1.5), ("Rock0", 1440, 1620, 1.5),
        ("Bush1", 1540, 1650, 1.4), ("Twigs", 30, 1640, 1.6), ("Twigs", 1120, 1600, 1.4),
    ];

    /// <summary>Too far for more than its tips.</summary>
    static void FarWood(Pic p, double y, double high, string color)
    {
        // The ground rolls by 24 up and down. Adding y to the angle shifts the wave, so that two
        // woods at different heights do not roll in step.
        double Ground(double x) => y + 24 * Math.Sin(x / 330 + y);
        // The step is 0.3 of the height, so high must be above 0 or the loop would never end.
        for (var (x, i) = (View.Wide.Left, 0); x < View.Wide.Right; x += high * 0.3, i++)
        {
            // Heights vary between 0.6 and 1.1 of high without a random source: the first tree has
            // 0.6, the second about 0.91.
            double foot = Ground(x), h = high * (0.6 + 0.5 * (i * 0.618034 % 1)), w = h * 0.3;
            // A tip in two tiers on a skirt that widens to high on either side, 150 below the
            // foot. Neighbours are only 0.3 of that apart, so the skirts run together into one
            // closed band.
            p.Fill(G.Poly(new(x, foot - h), new(x + w * 0.6, foot - h * 0.5), new(x + w * 0.35, foot - h * 0.5), new(x + w, foot), new(x + high, foot + 150),
                new(x - high, foot + 150), new(x - w, foot), new(x - w * 0.35, foot - h * 0.5), new(x - w * 0.6, foot - h * 0.5)),
                color);
        }
    }

    /// <summary>Snow from edge to edge, bright along its crest.</summary>
    static void Drift(Pic p, double y, double waves, string crest, string foot) =>
        p.Fill(G.Poly([.. Enumerable.Range(0, 117).Select(i => new P(-1780 + i * 40, y + waves * (Math.Sin(i * 0.23 + y) + 0.5 * Math.Sin(i * 0.51)))), new(2860, 1930),
            new(-1780, 1930)]),
            Defs.Down((0, crest, 1), (1, foot, 1)));
}
