/*
 * Builds the land of icy landings under a red carpet. The constructor gets one painter for the
 * ground with its landings and one for the towers, staircase and posts; two more, Whole and Way,
 * are set as properties and paint the carpet from other views. Local functions draw mat, tower and
 * post. Borders are made by stacking: a wide shape goes in first and a narrower one over it, so
 * the order of the fills matters.
 */
namespace Brindlemoor.Art;

/// <summary>Landing after landing of old ice under a red carpet, and one warm spot at the very top.</summary>
partial record BattleLand
{
    static BattleLand Stairs()
    {
        Tone ice = new("#BDF0E6", "#7CCBC6", "#4A9AA3", "#2C6878"), gold = Pal.Yellow, far = new("#CFF4F2", "#86C0D6", "#6499BC", "#41708F");
        static Pic Mat()
        {
            var p = new Pic().Two(G.Poly(new(-110, -34), new(110, -34), new(126, 34), new(-126, 34)), Pal.Hide, 6)
                .Line(G.Poly(new(-96, -22), new(96, -22), new(108, 22), new(-108, 22)), Pal.DarkWood.Base, 5);
            // two slippers, and nobody in them
            foreach (double x in new[] { -30.0, 24 }) p.Two(G.Round(0.8, new(x - 15, 14), new(x - 13, -18), new(x + 11, -18), new(x + 15, 14), new(x, 20)), Pal.Red, 4);
            return Inked(p);
        }
        // The Landlord's own house. He heats none of its rooms.
        void Tower(Pic p, double x, double wide, double high)
        {
            // wide is half the tower's width. Shade covers the right side from 0.2 of it on; the
            // roof is 1.2 times as wide, hence 0.24 there.
            p.Fill(G.Rect(x - wide, -high, wide * 2, high), far.Base).Fill(G.Rect(x + wide * 0.2, -high, wide * 0.8, high), far.Shade);
            p.Fill(G.Poly(new(x - wide * 1.2, -high), new(x, -high - wide * 2.4), new(x + wide * 1.2, -high)), far.Light)
                .Fill(G.Poly(new(x + wide * 0.24, -high), new(x, -high - wide * 2.4), new(x + wide * 1.2, -high)), far.Base);
            p.Fill(G.Rect(x - wide * 1.2, -high - 4, wide * 2.4, 22, 10), "#FFFFFF");
            // The third window ends 54 + 192 + 52 = 298 below the tower's top, so high must be
            // more than that; the least given here is 400.
            for (int i = 0; i < 3; i++) p.Fill(G.Rect(x - wide * 0.34, -high + 54 + i * 96, wide * 0.5, 52, wide * 0.25), i == 0 ? "#FFE9A8" : far.Deep);
        }
        Pic Post()
        {
            var p = new Pic().Two(G.Rect(-26, -128, 52, 132, 6), ice, 8).Two(G.Rect(-38, -146, 76, 24, 6), ice, 5).Two(G.Poly(new(-22, -146), new(0, -212), new(22, -146)), ice, 6);
            return new Pic().Fill(G.Ellipse(14, 4, 46, 12), "#1D4C5C", 0.4).Add(p.Outline(4), 0, 0);
        }
        return new(["#2B4C7C", "#C7DFC8"], "#7CC4C2", p =>
        {
            Ground(p, ice.Base);
            // Top is negative, so this runs from Top to its mirror. Each landing has an edge of 63
            // units, then flat ice up to 196 with scratches from 84 on. Their seeds take in y so
            // that the landings differ.
            for (double y = Top; y < -Top; y += 196)
            {
                p.Fill(G.Rect(Left, y, Width, 30), ice.Light).Fill(G.Rect(Left, y + 30, Width, 30), ice.Shade).Fill(G.Rect(Left, y + 58, Width, 5), ice.Deep);
                for (int i = 0; i < 9; i++)
                    { double x = Left + Width * Chance(i + (int)y), at = y + 84 + 80 * Chance(i * 3 + (int)y); p.Line($"M{G.N(x)} {G.N(at)}l22 -14l14 10l26 -17",
                        ice.Light, 5, 0.8); }
            }
            // The carpet reaches from -262 to 308. The fringe further down starts from the same
            // two numbers, so move them together.
            p.Fill(G.Rect(Left, -262, Width, 570), "#8E2438").Fill(G.Rect(Left, -250, Width, 546), "#C23A46").Fill(G.Rect(Left, -226, Width, 16), gold.Base)
                .Fill(G.Rect(Left, 256, Width, 16), gold.Base);
            // The lower row is shifted by 108, half a step, so its diamonds stand between the
            // upper ones.
            Repeat(216, (x, i) => { foreach (double y in new[] { -90.0, 140 })
                p.Fill(G.Poly(new(x + (y > 0 ? 108 : 0), y - 40), new(x + (y > 0 ? 108 : 0) + 34, y), new(x + (y > 0 ? 108 : 0), y + 40),
                    new(x + (y > 0 ? 108 : 0) - 34, y)),
                    "#A92F40"); });
            for (double x = Left; x < -Left; x += 22) p.Line(G.Line(new(x, 308), new(x, 326)), gold.Shade, 5).Line(G.Line(new(x, -262), new(x, -278)), gold.Shade, 5);
        }, p =>
        {
            Repeat(360, (x, i) => p.Fill(G.Blob(new(x - 250, -560 - 60 * (i % 2)), new(x - 90, -640), new(x + 120, -620), new(x + 260, -560), new(x + 60, -520)), "#3F667C", 0.75));
            // the rest of the way up, to the last lamp
            foreach (var (x, wide, tall) in new[] { (-960.0, 74.0, 430.0), (-800, 96, 590), (-620, 66, 400), (-450, 80, 500), (440, 84, 540), (610, 64, 410),
                (790, 100, 620), (970, 72, 450) }) Tower(p, x, wide, tall);
            Shine(p, 0, -330, 600, 1);
            const double high = 25;
            // Each step is 88 narrower than the one below and reaches 2 units down over it, which
            // leaves no seam. Step 10 has y = -250 and half = 120, and its top is at -275.
            for (int i = 0; i < 11; i++)
            {
                double y = -i * high, half = 560 - i * 44;
                p.Fill(G.Rect(-half, y - high, half * 2, high + 2), i % 2 == 0 ? ice.Shade : Pal.Mix(ice.Shade, ice.Base, 0.5))
                    .Fill(G.Rect(-half, y - high, half * 2, 8), ice.Light)
                    .Fill(G.Rect(-half * 0.34, y - high, half * 0.68, high + 2), i % 2 == 0 ? "#A92F40" : "#C23A46");
            }
            // Stands on the top step, so 11 must stay equal to the loop's count.
            p.Add(LoadingArt.Lantern(), 0, -11 * high, scale: 0.9);
            // As Left is negative, side * -Left is the picture's edge on that side. The walls rise
            // towards it from -96 to -190.
            foreach (double side in new[] { -1.0, 1 })
                p.Fill(G.Poly(new(side * 590, 4), new(side * 590, -96), new(side * -Left, -190), new(side * -Left, 4)), ice.Shade)
                    .Line(G.Line(new(side * 590, -96), new(side * -Left, -190)), ice.Light, 14);
            Repeat(240, (x, i) => p.Add(Post(), x, 14));
            // Each rope ends at x + 120, where the next begins. Red 9 wide over ink 17 wide leaves
            // 4 of dark on either side.
            for (double x = Left; x < -Left; x += 240)
                p.Line(G.Curve(new(x - 120, -110), new(x, -70), new(x + 120, -110)), Pal.Ink, 17)
                    .Line(G.Curve(new(x - 120, -110), new(x, -70), new(x + 120, -110)), Pal.Red.Base, 9);
        }, [Post, Mat, Post, () => Piece("Ice")])
        {
            Evening = "#B4B8E8", Lee = "#7FBFC4",
            // A snowed terrace, over which the carpet comes down.
            Whole = p =>
            {
                Ground(p, "#C4EEEA");
                Patches(p, "#E6FAF6", 16, 170, 5);
                Patches(p, "#9AD6D4", 12, 130, 23, 0.7);
                string Strip(double rim) => G.Poly(new(-74 - rim, -900), new(74 + rim, -900), new(210 + rim * 1.6, 900), new(-210 - rim * 1.6, 900));
                // From widest to narrowest: at the far end 9 of shadow, 4 of dark gold and 9 of
                // gold stay visible, at the near end 1.6 times as much.
                p.Fill(Strip(22), "#86C2C4").Fill(Strip(13), gold.Shade).Fill(Strip(9), gold.Base).Fill(Strip(0), "#C23A46");
                for (int i = 0; i < 14; i++) p.Fill(G.Poly(new(0, -890 + i * 128), new(26 + i * 3, -862 + i * 128), new(0, -834 + i * 128), new(-26 - i * 3, -862 + i * 128)), "#A92F40");
            }, Calm = "#2F6E80", Ring = ["#43899A", "#5299A8"], Fence = (Pal.Ice, Pal.Red),
            // The last landing. The carpet ends where it begins.
            Way = p =>
            {
                Ground(p, ice.Base);
                for (int i = 0; i < 8; i++)
                {
                    // The gaps grow by 22 each time, as if the ground came nearer: i = 0, 1, 2, 3
                    // gives Foot + 20, 64, 130, 218.
                    double y = Foot + 20 + 22 * i * (i + 3) * 0.5;
                    p.Fill(G.Rect(Left, y, Width, 8 + i * 2), ice.Light, 0.8).Fill(G.Rect(Left, y + 8 + i * 2, Width, 6 + i), ice.Shade, 0.8);
                }
                string Strip(double half)
                {
                    // A wider strip also ends lower, so the borders show along the front edge too:
                    // 190 ends at Foot + 136, 132 at Foot + 112.8.
                    double wide = half * 1.15, end = Foot + 60 + half * 0.4;
                    return G.Poly(new(-half, Foot - 10), new(half, Foot - 10), new(wide, end), new(-wide, end));
                }
                p.Fill(Strip(190), gold.Shade).Fill(Strip(178), gold.Base).Fill(Strip(166), "#A92F40").Fill(Strip(132), "#B8394A");
            },
        };
    }
}
