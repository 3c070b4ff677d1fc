/*
 * Builds the snowy meadow with its barns as one BattleLand. The floor painter puts Meadow, a cart
 * track and Stubble over each other; Whole uses the same two helpers without the track. The second
 * painter draws the view from the sun over three ranges of hills to the barns, ricks and
 * milestones in front, and Way strews straw over the middle. Order counts throughout, since later
 * shapes cover earlier ones.
 */
namespace Brindlemoor.Art;

/// <summary>A meadow behind barns, in a low morning sun. Every milestone has a bill.</summary>
partial record BattleLand
{
    static BattleLand Path()
    {
        static Pic Milestone()
        {
            var p = new Pic().Two(G.Round(0.5, new(-38, 2), new(-34, -74), new(0, -98), new(34, -74), new(38, 2)), Pal.Stone, 8);
            // The bill is drawn around its own middle and then moved and turned as one, so its
            // writing and its pin stay in place on it.
            p.Add(new Pic().Fill(G.Poly(new(-24, -32), new(22, -28), new(20, 30), new(-26, 26)), Pal.White.Light)
                .Line("M-16 -16L12 -14M-17 -2L12 0M-18 12L2 13", Pal.Iron.Base, 4).Fill(G.Circle(-1, -28, 5), Pal.Red.Base),
                2, -42, -5);
            // The shadow lies outside the outlined picture and so gets no ink.
            return new Pic().Fill(G.Ellipse(18, 2, 54, 15), "#B98E4E", 0.4).Add(p.Outline(4), 0, 0);
        }
        // Here wide is half the width before the last line enlarges it all by 1.25: 150 gives a
        // wall 375 across.
        static void Barn(Pic p, double x, double wide, Tone wall, Tone roof)
        {
            var b = new Pic().Two(G.Poly(new(-wide, 0), new(-wide, -120), new(wide, -120), new(wide, 0)), wall, 12);
            // Joints between the boards, 44 apart. With wide = 150 they run from -116 to 148,
            // seven in all.
            for (double at = -wide + 34; at < wide; at += 44) b.Line(G.Line(new(at, -4), new(at, -116)), wall.Deep, 3.4);
            // The eaves reach 26 past the walls and down to -108, which covers the wall's upper
            // edge at -120.
            b.Two(G.Poly(new(-wide - 26, -108), new(-wide * 0.62, -226), new(wide * 0.62, -226), new(wide + 26, -108)), roof, 10);
            b.Fill(G.Round(0.7, new(-wide * 0.68, -206), new(-wide * 0.6, -240), new(wide * 0.6, -240), new(wide * 0.7, -204), new(wide * 0.3, -214), new(0, -200),
                new(-wide * 0.34, -214)),
                Pal.Snow.Light);
            // The door takes the wall's own tone one step darker, so it suits a barn of any
            // colour.
            b.Two(G.Rect(-34, -82, 68, 82, 4), wall with { Base = wall.Shade, Shade = wall.Deep }, 5).Line("M-30 -78L30 -4M30 -78L-30 -4", wall.Light, 6);
            p.Add(b.Outline(4), x, 4, scale: 1.25);
        }
        static void Meadow(Pic p)
        {
            Ground(p, "#F0DA92");
            Patches(p, "#FBF6E6", 26, 150, 3);
            Patches(p, "#E2C272", 12, 120, 21, 0.7);
        }
        static void Stubble(Pic p) => Strew(p, 24, 30, 0, (q, x, y, i) =>
        {
            // The band from -330 to 400 stays free of stalks, so that none stand on the track.
            if (y is < -330 or > 400) q.Line($"M{G.N(x - 9)} {G.N(y)}l-4 -17M{G.N(x)} {G.N(y)}l1 -22M{G.N(x + 9)} {G.N(y)}l5 -16", i % 3 == 0 ? "#B98A34" : "#D2A33F", 5);
        });
        return new(["#6A4BA8", "#FFB98A"], "#EFD692", p =>
        {
            // Meadow fills the whole ground and must come first, or it would hide the track.
            Meadow(p);
            // the track runs where they fight
            p.Fill(G.Round(0.8, [.. Enumerable.Range(0, 13).Select(i => new P(Left - 180 + i * 210, -92 - 34 * (i % 2))),
                .. Enumerable.Range(0, 13).Select(i => new P(-Left + 180 - i * 210, 96 + 34 * (i % 2)))]),
                "#D9A56C");
            // Thirteen points 210 apart, beginning 180 left of the ground, so that the rounded
            // ends of the ruts aren't seen.
            foreach (double y in new[] { -44.0, 40 }) p.Line(G.Curve([.. Enumerable.Range(0, 13).Select(i => new P(Left - 180 + i * 210, y + 12 * (i % 2)))]), "#BC8450", 15, 0.7);
            Stubble(p);
        }, p =>
        {
            // The disc reaches from -330 to -170. The points of the hills behind go up to -250 at
            // most, so they hide no more than about its lower half. Sun repeats the x of -240.
            Orb(p, -240, -250, 80);
            // the fields of Haymoor, and the mill that has nothing to grind
            Hills(p, "#C58CC4", 170, 80, 3);
            Hills(p, "#E7A08E", 110, 80, 12);
            foreach (var (x, y, size) in new[] { (-930.0, -190.0, 0.8), (-860, -176, 1.0), (-640, -176, 0.7), (-90, -176, 0.8), (-20, -186, 1.0), (520, -196, 0.9),
                (590, -190, 0.7), (960, -190, 0.9) }) p.Add(Piece("Larch"), x, y, scale: size);
            foreach (var (x, y, size) in new[] { (-500.0, -170.0, 0.52), (290, -120, 0.8) }) 
                if (Piece("Windmill") is var mill && mill.Points["Sails"] * size is var hub) p.Add(mill, x, y, scale: size).Add(Piece("Sails"), x + hub.X, y + hub.Y, 24, size);
            Hills(p, "#F1C58C", 84, 60, 22);
            Barn(p, -820, 150, Pal.Brick, Pal.Straw);
            Barn(p, 90, 140, Pal.Wood, Pal.Brick);
            Barn(p, 640, 130, Pal.Red, Pal.Straw);
            foreach (var (x, k) in new[] { (-560.0, 1.2), (-460, 0.9), (370, 1.15), (910, 1.2) }) p.Add(Piece("Rick"), x, 6, scale: k);
            // Snow from about -14 downwards covers the feet of the barns and ricks, which stand at
            // 4 and 6. What is nearer has to come after it.
            Drift(p, "#FBF6E6", 14);
            Bulbs(p, -230);
            p.Add(Milestone(), -270, 44).Add(Milestone(), 480, 40);
            foreach (var (x, y, size) in new[] { (-496.0, 84.0, 0.7), (-60, 70, 0.5), (420, 82, 0.6), (500, 100, 0.72) }) p.Add(Piece("Rick"), x, y, scale: size);
        }, [() => Piece("Larch"), () => Piece("Larch"), () => Piece("Rick"), () => Piece("Grass")])
        {
            // The maps take Whole before Floor, because the game draws its own road there and the
            // painted track would be a second one.
            Whole = p => { Meadow(p); Stubble(p); },
            // What fell off the waggons lies where they fight.
            Way = static p => Strew(p, 26, 34, 90, static (q, x, y, i) =>
            {
                // Two of three places within 420 of the middle get two crossed straws. The first
                // leans by -17 to 17 sideways and -4 to 5 down.
                if (Math.Abs(y) < 420 && i % 3 > 0)
                    q.Line($"M{G.N(x)} {G.N(y)}l{G.N(34 * Chance(i) - 17)} {G.N(9 * Chance(i + 7) - 4)}m-12 8l22 -5", i % 2 == 0 ? "#FFE08A" : "#B9803A", 4.5);
            }),
            Evening = "#F0B7B0", Calm = "#58B4BE", Ring = ["#84D2D0", "#A2E2DA"],
            Fence = (Pal.Wood, Pal.Wood), IsSnowy = true, Lee = "#CB9F6C", Sun = -240, Brook = Water,
            Casts = [(-820, 130), (-560, 34), (60, 165), (370, 34), (640, 112), (910, 34)],
        };
    }
}
