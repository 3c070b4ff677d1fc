/*
 * Gives each land three large sights for its road and paints one of them into a picture. Sights
 * picks the three by the land's place in All and pairs each maker with a size, so a sight is drawn
 * only when See calls its maker. Some makers fetch a finished Piece, others are drawn here from
 * plain shapes. A land from place 7 on, or one not in All, gets the last three.
 */
namespace Brindlemoor.Art;

/// <summary>What only one land has at its road, so that one looks forward to it: large, warm and lit.</summary>
partial record BattleLand
{
    /// <summary>In the order in which one passes them, and how large each is.</summary>
    (Func<Pic> Make, double Size)[] Sights => Array.IndexOf(All, this) switch
    {
        0 => [(Mill, 0.55), (() => Piece("KitchenGarden"), 0.55), (() => Piece("Haywain"), 0.72)],
        1 => [(() => Piece("Igloo"), 0.82), (() => Piece("Cocoa"), 0.8), (() => Piece("Baths1"), 0.9)],
        2 => [(() => Piece("Cabin"), 1.1), (() => Piece("Poplars1a"), 0.7), (() => Piece("StoneLight"), 1.6)],
        3 => [(ReadingChair, 1.05), (RedInk, 1), (Stove, 0.95)],
        4 => [(() => Piece("GreatBell"), 0.74), (() => Piece("Toys"), 0.8), (() => Piece("YoungFir"), 1.2)],
        5 => [(() => Piece("IceGate"), 0.8), (() => new Pic().Add(Piece("GreatHorn"), -84, 0), 0.68), (() => Piece("Bonfire"), 1.7)],
        6 => [(() => Piece("GreatFir"), 0.56), (() => Piece("Bakery"), 0.9), (() => Piece("Sledge"), 0.78)],
        _ => [(() => Piece("Quarrellers"), 0.8), (() => Piece("Arch"), 0.9), (() => Piece("PaperLight"), 1.6)],
    };

    /// <summary>
    /// sight must be 0, 1 or 2, as each land has three; another number throws.
    /// </summary>
    void See(Pic all, int sight, double x, double y, double size = 1)
    {
        var (make, own) = Sights[sight];
        // The glow follows size alone, while the picture takes own * size: the mill at size 0.5 is
        // drawn at 0.55 * 0.5 = 0.275.
        all.Fill(G.Ellipse(x, y - 30, 210 * size, 130 * size), Pal.Halo, 0.7, solid: false).Add(make(), x, y, scale: own * size);
    }

    static Pic Mill()
    {
        var mill = Piece("Windmill");
        // The sails are a piece of their own, set on the point of this name, which the windmill
        // piece must carry.
        var hub = mill.Points["Sails"];
        return mill.Add(Piece("Sails"), hub.X, hub.Y, 24);
    }

    /// <summary>Somebody reads what he files.</summary>
    static Pic ReadingChair()
    {
        var chair = new Pic().Two(G.Rect(-64, -134, 96, 112, 28), Pal.Orange, 9).Two(G.Rect(-54, -66, 78, 48, 10), Pal.Yellow, 6)
            .Two(G.Rect(-82, -82, 30, 70, 13), Pal.Orange, 6).Two(G.Rect(20, -82, 30, 70, 13), Pal.Orange, 6)
            .Fill(G.Poly(new(-40, -76), new(-14, -70), new(14, -78), new(10, -58), new(-14, -52), new(-38, -58)), Pal.White.Light).Line("M-14 -70V-52", Pal.Blue.Shade, 4);
        var lamp = new Pic().Rod(new(82, -4), new(82, -150), 8, Pal.Yellow).Two(G.Ellipse(82, -4, 24, 8), Pal.Yellow, 3)
            .Two(G.Poly(new(46, -138), new(64, -186), new(100, -186), new(118, -138)), Pal.Red, 6).Fill(G.Ellipse(82, -138, 34, 8), Pal.FireWhite);
        var all = new Pic().Add(Inked(new Pic().Fill(G.Ellipse(0, -4, 132, 40), Pal.Yellow.Base).Fill(G.Ellipse(0, -5, 120, 34), Pal.Red.Base).Fill(G.Ellipse(0, -5, 84, 22), Pal.Red.Shade)), 0, 0)
            .Add(Inked(chair), 0, 0);
        // Between chair and lamp, so that the light falls over the chair and the lamp stays on top
        // of its own glow.
        Shine(all, 82, -130, 130);
        return all.Add(Inked(lamp), 0, 0);
    }

    /// <summary>Enough for every answer that begins with no.</summary>
    static Pic RedInk()
    {
        var quill = new Pic().Two(G.Blob(new(6, -112), new(30, -190), new(92, -262), new(96, -206), new(62, -142)), Pal.White, 9).Line(G.Curve(new(2, -96), new(36, -170), new(86, -244)), Pal.Yellow.Shade, 5);
        var bottle = new Pic().Two(G.Rect(-74, -98, 148, 100, 30), Pal.Red, 12).Two(G.Rect(-32, -124, 64, 34, 9), Pal.Yellow, 6)
            .Fill(G.Rect(-44, -68, 88, 44, 7), Pal.White.Light).Line("M-28 -52H28M-28 -39H10", Pal.Red.Shade, 6);
        // The quill goes in before the bottle, whose neck, from -124 to -90, hides the quill's
        // lower end at -112. So it seems to stand in the ink.
        return new Pic().Fill(G.Ellipse(18, 2, 100, 20), "#16235C", 0.4).Add(Inked(quill), 0, 0).Add(Inked(bottle), 0, 0);
    }

    /// <summary>What has been answered keeps the clerks warm.</summary>
    static Pic Stove()
    {
        // The pipe comes first so that the top plate covers its foot. The flames end at -38, just
        // inside the dark mouth, which ends at -34.
        var stove = new Pic().Two(G.Rect(14, -246, 30, 90, 5), Pal.Iron, 5).Two(G.Rect(-60, -154, 120, 150, 14), Pal.Clay, 11).Two(G.Rect(-72, -172, 144, 28, 9), Pal.Clay, 6)
            .Two(G.Rect(-72, -18, 144, 22, 8), Pal.Clay, 5).Fill(G.Rect(-38, -108, 76, 74, 22), Pal.Ink)
            .Fill(G.Blob(new(-28, -38), new(-24, -70), new(-4, -98), new(8, -76), new(26, -66), new(28, -38)), Pal.Orange.Base)
            .Fill(G.Blob(new(-14, -38), new(-10, -58), new(2, -74), new(14, -54), new(14, -38)), Pal.Yellow.Light);
        var all = new Pic().Fill(G.Ellipse(20, 4, 96, 20), "#16235C", 0.4).Add(Inked(stove), 0, 0);
        Shine(all, 0, -60, 120, 0.6);
        // Four sheets, 15 apart but 18 high, so each covers a little of the one before. They come
        // after the light, which therefore doesn't lie over them.
        for (int i = 0; i < 4; i++) all.Add(Inked(new Pic().Fill(G.Rect(-32, -9, 64, 18, 3), i % 2 == 0 ? "#F2F6FF" : "#BFD2F5"), 3.4), 104 + 5 * Chance(i), -8 - i * 15, Chance(i + 3) * 14 - 7);
        return all;
    }
}
