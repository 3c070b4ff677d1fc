/*
 * Draws the yard and front of a house and hands them over as a record whose lambdas Field runs
 * later. Court is the ground of the fights and Paved that of the map. The wall is built up from
 * stars and masonry through windows, eaves and lamps to the columns and coins in front, and each
 * call covers what came before. All its steps, 180, 270 and 540, divide Width, so the pattern
 * closes where Round joins the picture.
 */
namespace Brindlemoor.Art;

/// <summary>The yard of a house for counting. Its columns are beads on rods, and its gold lies in the snow.</summary>
partial record BattleLand
{
    static BattleLand House()
    {
        Tone marble = new("#FFFFFF", "#E9E6E2", "#C3BEBC", "#8C878C");
        Tone wall = new("#D2607C", "#A43E62", "#7A2C52", "#431B3A");
        static Pic Coins()
        {
            var p = new Pic();
            // The pile at x = 2 comes last and 12 lower, so it stands before the others. The shift
            // hangs on that very number: whoever moves the pile must change both tests too.
            foreach (var (x, n) in new[] { (-34.0, 4), (34, 3), (2, 6) })
                for (int i = 0; i < n; i++) p.Two(G.Ellipse(x, -8 - i * 15 + (x == 2 ? 12 : 0), 34, 15), Pal.Yellow, 4).Line(G.Ellipse(x, -9 - i * 15 + (x == 2 ? 12 : 0), 20, 8), Pal.Yellow.Shade, 3);
            return new Pic().Fill(G.Ellipse(14, 4, 84, 18), "#2A2733", 0.35).Add(p.Outline(4), 0, 0);
        }
        void Column(Pic p, double x, int i)
        {
            var c = new Pic().Two(G.Rect(-15, -600, 30, 600, 0), Pal.Iron, 8);
            Tone[] beads = [Pal.Red, marble, Pal.Iron, marble, Pal.Red, Pal.Iron, marble, marble];
            // Each column lacks one bead of five, so that its rod shows: the fourth from below for
            // i = 0, the third for i = 1. The colours move on by three from column to column.
            for (int n = 0; n < 5; n++) if ((n + i) % 5 != 3) c.Two(G.Rect(-66, -126 - n * 92, 132, 82, 40), beads[(n + i * 3) % beads.Length], 14);
            c.Two(G.Rect(-88, -42, 176, 50, 8), marble, 9).Two(G.Rect(-72, -62, 144, 24, 6), marble, 6);
            p.Add(new Pic().Fill(G.Ellipse(30, 8, 118, 24), "#2A2733", 0.35).Add(c.Outline(4), 0, 0), x, 10);
        }
        // They count by night, so its windows are the warmest of the whole road.
        void Window(Pic p, double x, int i)
        {
            string pane = $"M{G.N(x - 78)} -118V-372A78 78 0 0 1 {G.N(x + 78)} -372V-118Z";
            Shine(p, x, -230, 260, 0.8);
            // Both strokes lie on the edge of the pane, 24 and 15 wide, which leaves 4.5 of ink
            // around the gold. The fill then hides their inner halves, so it must come after them.
            p.Line(pane, Pal.Ink, 24).Line(pane, Pal.Yellow.Shade, 15).Fill(pane, Defs.Down((0, "#FFC75A", 1), (1, "#FFF0B8", 1)), solid: false);
            // somebody at a desk full of coins
            if (i % 2 == 0)
                p.Fill(G.Circle(x - 12, -226, 27) + G.Round(0.7, new(x - 58, -118), new(x - 46, -186), new(x - 12, -206), new(x + 22, -186),
                    new(x + 34, -118)) + G.Rect(x + 38, -168, 28, 50, 4),
                    "#9A4A5E", 0.8);
            // The bars follow the figure, so that it sits behind the window and not before it.
            p.Line($"M{G.N(x)} -450V-118M{G.N(x - 78)} -284H{G.N(x + 78)}M{G.N(x - 78)} -372H{G.N(x + 78)}", wall.Deep, 7);
            p.Add(Inked(new Pic().Two(G.Rect(-100, -16, 200, 24, 6), marble, 5)
                .Fill(G.Blob(new(-104, -12), new(-60, -34), new(10, -28), new(66, -36), new(104, -12), new(30, -5)), Pal.Snow.Light)),
                x, -110);
        }
        // It has never struck nine: one beat is missing.
        static void Clock(Pic p, double x, double y)
        {
            Shine(p, x, y, 170);
            var c = new Pic().Two(G.Circle(0, 0, 62), Pal.Yellow, 7).Fill(G.Circle(0, 0, 47), Pal.FireWhite);
            for (int hour = 0; hour < 12; hour++)
            {
                // Sine for x and minus cosine for y put hour 0 at the top and go clockwise: hour 3
                // lies at (33, 0).
                var (sin, cos) = Math.SinCos(Math.Tau * hour / 12);
                if (hour != 9) c.Line(G.Line(new(33 * sin, -33 * cos), new(42 * sin, -42 * cos)), Pal.Ink, 5);
            }
            p.Add(c.Line("M0 0L-17 -17M0 0L6 -34", Pal.Ink, 7).Fill(G.Circle(0, 0, 6), Pal.Red.Base).Outline(4), x, y);
        }
        void Court(Pic p)
        {
            Ground(p, "#F1F0FF");
            Patches(p, "#FFFFFF", 16, 170, 5);
            Patches(p, "#D9D3F2", 12, 120, 23, 0.7);
            // what fell out of their sacks
            Strew(p, 8, 14, 3, (q, x, y, i) => { if (i % 3 == 0)
                q.Fill(G.Ellipse(x + 4, y + 5, 15, 8), "#7A6FB4", 0.4).Fill(G.Ellipse(x, y, 14, 8), Pal.Yellow.Shade)
                    .Fill(G.Ellipse(x, y - 2, 14, 8), Pal.Yellow.Base); });
        }
        // Where so many queue one can't leave it to the snow.
        void Paved(Pic p)
        {
            Ground(p, "#C9BCEB");
            for (int row = 0; row < 32; row++)
                for (int column = 0; column < 13; column++)
                {
                    // Odd rows move by half a stone, so the lozenges fit into each other. They are
                    // 170 by 150 on a grid of 180 by 160, which leaves the joints open.
                    double x = Left + column * 180 + row % 2 * 90, y = Top + row * 80;
                    var tone = (row + column * 2) % 5 == 0 ? "#F0E4FA" : row % 2 == 0 ? "#E2D6F6" : "#D6C9F0";
                    p.Fill(G.Poly(new(x, y - 75), new(x + 85, y), new(x, y + 75), new(x - 85, y)), tone);
                }
            Patches(p, "#FFFFFF", 9, 130, 5, 0.9);
        }
        return new(["#1B1550", "#5A3A86"], "#F3D9C4", Court, p =>
        {
            for (int i = 0; i < 36; i++) p.Fill(Icons.StarPath(Left + Width * Chance(i + 2), -560 - 260 * Chance(i + 60), 5 + i % 3 * 3, 0.35), "#FFF3D0", 0.9);
            p.Fill(G.Rect(Left, -520, Width, 524), wall.Base).Fill(G.Rect(Left, -92, Width, 96), wall.Shade);
            // Twelve bays divide by 3, so the lighter bricks keep their slant over the seam. The
            // windows come afterwards and cover those in their way.
            for (int row = 0; row < 9; row++) Repeat(180, (x, i) => { if ((i + row) % 3 == 0) p.Fill(G.Rect(x - 60 + 40 * (row % 2), -500 + row * 46, 52, 20, 4), wall.Light, 0.35); });
            // Only odd bays get a window, and i / 2 numbers these 0, 1, 2 and so on. With i
            // itself, always odd here, Window would never draw its figure.
            Repeat(270, (x, i) => { if (i % 2 == 1) Window(p, x, i / 2); });
            // the eaves and what the winter has laid on them
            p.Fill(G.Rect(Left, -540, Width, 34), marble.Shade).Fill(G.Rect(Left, -540, Width, 12), marble.Light);
            // The outline goes right along the top and back along the underside. Nineteen steps of
            // 120 reach 60 beyond both edges. Below, it swings between -528 and -500, so its tips
            // hang 6 under the eaves.
            p.Fill(G.Round(0.8, [new(Left - 60, -530), .. Enumerable.Range(0, 20).Select(static i => new P(Left - 60 + i * 120, -584 - 16 * (i % 2))),
                new(-Left + 60, -530), .. Enumerable.Range(0, 20).Select(static i => new P(-Left + 60 - i * 120, i % 2 == 0 ? -500 : -528))]),
                Pal.Snow.Light);
            Bulbs(p, -492, 540);
            Clock(p, 10, -316);
            // After lamps and clock, since the columns stand before the front.
            Repeat(540, (x, i) => Column(p, x - 135, i));
            Drift(p, Pal.Snow.Light, 30);
            p.Add(Coins(), -360, 44).Add(Coins(), 130, 44).Add(Coins(), 690, 44);
        }, [Coins, () => Piece("Larch"), () => Piece("Snowman"), Coins])
        {
            // IsSnowy makes Field add trodden and banked snow over Court, and Rail put caps on its
            // posts.
            Whole = Paved, Evening = "#DCC6F4", IsSnowy = true, Lee = "#A98FD6", Brook = Water,
            Calm = "#B278B6", Ring = ["#CFA0C8", "#DCB4D4"], Fence = (Pal.Yellow, Pal.Red),
        };
    }
}
