/*
 * Lists drawings named under "Place/", each paired with a function that builds its picture in
 * layers. Later layers cover earlier ones, so the order of calls within a method is part of the
 * picture. Up is negative y, and whatever stands on the ground has its foot near y = 0. Where a
 * picture is outlined here, that is the last call, so the contour takes in everything laid down
 * before it. The methods share no state and can be changed one at a time.
 */
namespace Brindlemoor.Art;

/// <summary>What newcomers come out of. It stands on (0, 0); a door has its hinge there, and a sail the middle of its yard.</summary>
static class EntranceArt
{
    /// <summary>
    /// Every read builds the list and its Drawing objects anew. Broth goes round Big because it
    /// takes a smaller Scale and a shift: its outline runs from about x = -510 to 0, and moving it
    /// by 240 brings it to about -270 to 240, near the middle.
    /// </summary>
    public static IEnumerable<Drawing> All =>
    [
        Big("Haystack", static () => Wares.Hay()), Big("Wisp", Wisp), Big("Drift", Drift), Big("ForgeDoor", static () => Door(Pal.Iron, Pal.DarkWood)),
        Big("HouseDoor", static () => Door(Pal.Wood, Pal.Iron)), Big("Cloud", Cloud), Big("Parcel", Parcel), Big("Sail", Sail), Big("Lamp", Lamp), Big("Bowl", Bowl),
        Big("Stare", Stare), new("Place/Broth", static () => new Pic().Add(Broth(), 240, 0)) { Scale = 2 },
    ];

    static Drawing Big(string name, Func<Pic> draw) => new("Place/" + name, draw) { Scale = 5 };

    static Pic Wisp()
    {
        var p = new Pic();
        // The bend pushes the middle one way and the right end the other. With y = -4 and bend = 5
        // the straw passes through -4, 1 and -6, while the second passes through 0, -3 and 1.2, so
        // these two cross.
        foreach (var (y, bend) in new[] { (-4.0, 5.0), (0, -3), (4, 4) }) p.Line(G.Curve(new(-20, y), new(0, y + bend), new(21, y - bend * 0.4)), Pal.Straw.Base, 3.4);
        return p.Outline(2.4);
    }

    static Pic Drift() => new Pic()
        .Two(G.Round(0.8, new(-150, 10), new(-132, -26), new(-96, -44), new(-62, -82), new(-14, -98), new(36, -88), new(74, -58), new(118, -40), new(150, 10), new(0, 20)), Pal.Snow, 14)
        .Line(G.Curve(new(-84, -48), new(-58, -70), new(-24, -82)), Pal.Snow.Light, 8).Line(G.Curve(new(28, -44), new(56, -34), new(78, -14)), Pal.Snow.Shade, 6)
        .Line(G.Curve(new(-70, -16), new(-40, -24), new(-12, -20)), Pal.Snow.Shade, 6)
        .Outline(4);

    /// <summary>One wing of it.</summary>
    static Pic Door(Tone leaf, Tone bands)
    {
        // The edge at x = 0 is 196 high and the free edge at x = 100 is 230, so the leaf is half
        // an arch, and a mirrored second one would complete it.
        var p = new Pic().Two(G.Round(0.12, new(0, 0), new(0, -196), new(50, -222), new(100, -230), new(100, 0)), leaf, 9);
        foreach (double y in new[] { -34.0, -110, -182 })
        {
            // The band is centred on y and ends 8 short of the free edge. The topmost reaches
            // -193, just inside the hinge side's -196, so raising it would push its corner out of
            // the leaf.
            p.Two(G.Rect(0, y - 11, 92, 22, 5), bands, 5);
            foreach (double x in new[] { 14.0, 46, 78 }) p.Fill(G.Circle(x, y, 5), Pal.Yellow.Base);
        }
        return p.Line(G.Circle(78, -74, 11), Pal.Yellow.Shade, 5).Outline(4);
    }

    static Pic Cloud()
    {
        var p = new Pic();
        foreach (var (x, y, r) in new[] { (-104.0, -52.0, 54.0), (104, -50, 52), (-52, -104, 60), (44, -112, 68), (0, -50, 70) }) p.Two(G.Circle(x, y, r), Pal.White, 12);
        // These two plain fills hide the shaded rims where the circles overlap, so five balls
        // become one body. They stop at y = -4 and leave the shading along the bottom visible.
        return p.Fill(G.Rect(-108, -60, 216, 56, 26), Pal.White.Base).Fill(G.Ellipse(-8, -74, 62, 44), Pal.White.Base).Outline(4);
    }

    /// <summary>Handle with care.</summary>
    static Pic Parcel() => new Pic().Two(G.Rect(-104, -150, 208, 154, 10), Pal.Wood, 10).Two(G.Rect(-114, -182, 228, 42, 9), Pal.Wood, 7).Two(G.Rect(-16, -182, 32, 186, 4), Pal.Red, 5)
        .Two(G.Blob(new(0, -182), new(-46, -222), new(-70, -196), new(-40, -178)), Pal.Red, 5).Two(G.Blob(new(0, -182), new(46, -222), new(70, -196), new(40, -178)), Pal.Red, 5)
        .Two(G.Rect(38, -112, 50, 40, 4), Pal.White, 4).Line(G.Line(new(46, -98), new(80, -98)), Pal.Ink, 3).Line(G.Line(new(46, -86), new(70, -86)), Pal.Ink, 3).Outline(4);

    static Pic Sail()
    {
        // Kept in a variable because the same outline is the cloth itself and the clip for its
        // stripes and shadow.
        string cloth = G.Round(0.25, new(-118, 0), new(118, 0), new(110, 90), new(124, 196), new(62, 184), new(0, 200), new(-62, 184), new(-124, 196), new(-110, 90));
        var p = new Pic().Two(cloth, Pal.White, 9);
        // Stripes are 36 wide and 74 apart. They begin above the cloth and end below it on
        // purpose: the clip cuts them, so their ends follow its wavy hem.
        foreach (double x in new[] { -92.0, -18, 56 }) p.Inside(cloth, G.Round(0.3, new(x, -10), new(x + 36, -10), new(x + 34, 100), new(x + 38, 220), new(x - 2, 220), new(x + 2, 100)), Pal.Red.Base);
        // The faint ink is the shadow under the yard, so it has to come before the rod, which then
        // covers its upper part.
        return p.Inside(cloth, G.Rect(-130, -4, 260, 24), Pal.Ink, 0.14).Rod(new(-134, -2), new(134, -2), 13, Pal.Wood).Outline(4);
    }

    /// <summary>
    /// The iron caps come after the glass because they hide its upper and lower edges; the upper
    /// one also covers the ends of the handle at y = -54.
    /// </summary>
    static Pic Lamp() => new Pic().Line(G.Curve(new(-13, -54), new(0, -76), new(13, -54)), Pal.Iron.Base, 5)
        .Fill(G.Rect(-19, -52, 38, 48, 8), Pal.Orange.Base).Fill(G.Ellipse(0, -26, 12, 17), Pal.FireYellow).Fill(G.Ellipse(0, -22, 6, 10), Pal.FireWhite)
        .Two(G.Rect(-23, -57, 46, 11, 4), Pal.Iron, 4).Two(G.Rect(-23, -9, 46, 11, 4), Pal.Iron, 4).Outline(4);

    /// <summary>All of it at once, poured to the left.</summary>
    static Pic Broth()
    {
        // It rises over everybody's head, and breaks.
        var p = new Pic().Two(G.Blob(new(0, 0), new(-70, -46), new(-140, -104), new(-206, -190), new(-276, -274), new(-352, -316), new(-426, -300), new(-470, -242),
            new(-466, -196), new(-440, -214), new(-404, -222), new(-374, -196), new(-366, -120), new(-396, -44), new(-468, 48), new(-300, 72), new(-120, 60), new(0, 30)),
            Pal.Orange, 15)
            .Fill(G.Blob(new(-20, 18), new(-100, -12), new(-172, -76), new(-244, -172), new(-312, -236), new(-330, -214), new(-318, -110), new(-350, -20), new(-440, 56),
                new(-300, 64), new(-120, 52)),
                Pal.Yellow.Base)
            .Line(G.Curve(new(-196, -178), new(-272, -258), new(-348, -300), new(-414, -286)), "#FFFFFF", 9, 0.85).Line(G.Curve(new(-60, -30), new(-110, -64), new(-150, -102)), "#FFFFFF", 7, 0.85);
        foreach (var (x, y, size) in new[] { (-492.0, -210.0, 13.0), (-476, -158, 9), (-500, -262, 10), (-440, -346, 9), (-352, -352, 7), (-214, -240, 9),
            (-130, -142, 8), (-480, 4, 10) }) p.Two(G.Circle(x, y, size), Pal.Orange, 4);
        // It is hot.
        foreach (var (x, y) in new[] { (-250.0, -300.0), (-170, -206), (-96, -110) }) p.Line(G.Curve(new(x, y), new(x - 13, y - 18), new(x + 11, y - 38), new(x - 3, y - 58)), "#FFFFFF", 10);
        // Steam and drops are already in the picture here, so they get the same contour as the
        // wave.
        return p.Outline(4);
    }

    /// <summary>All that one sees of somebody who stood in the fire.</summary>
    static Pic Stare()
    {
        var p = new Pic();
        // The whites are mirrored by side, but both pupils move 1 to the left, to x = -10 and 8,
        // so the eyes look the same way instead of squinting.
        foreach (var side in new[] { -1, 1 }) p.Fill(G.Ellipse(side * 9, 0, 7.5, 8.5), "#FFFFFF").Fill(G.Circle(side * 9 - 1, 1, 2.4), Pal.Ink);
        return p;
    }

    /// <summary>Empty, upside down, and worn.</summary>
    static Pic Bowl() => new Pic().Two(G.Round(0.7, new(-52, 2), new(-44, -34), new(-18, -52), new(18, -52), new(44, -34), new(52, 2)), Pal.Red, 7)
        .Two(G.Rect(-20, -62, 40, 12, 5), Pal.Red, 4).Two(G.Rect(-56, -6, 112, 12, 6), Pal.Red, 4)
        .Two(G.Blob(new(-40, 2), new(-20, 4), new(-22, 22), new(-32, 30), new(-40, 18)), Pal.Orange, 3)
        .Two(G.Blob(new(10, 2), new(34, 4), new(32, 14), new(22, 20), new(12, 12)), Pal.Orange, 3).Outline(4);
}
