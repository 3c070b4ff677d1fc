/*
 * Draws a hall of shelves from simple shapes and hands it over as a record: local functions for
 * single things, one lambda for the tiled floor and one for the wall. Field runs both lambdas when
 * it paints a fight. The wall goes from the shelves at the back to the cabinets in front, and each
 * later call covers the earlier ones. Sizes of tiles and shelves divide the picture evenly,
 * because Round sets it beside itself. IsSnowy stays false, so Field, Near and Rail leave out
 * their snow.
 */
namespace Brindlemoor.Art;

/// <summary>Shelves up into the dark. The floor is ice, and what lies in it has been answered.</summary>
partial record BattleLand
{
    static BattleLand Files()
    {
        Tone shelf = new("#5873C9", "#3D54A6", "#2B3C82", "#1B275C");
        Pic Letter(string seal, double turn) =>
            new Pic().Add(new Pic().Fill(G.Rect(-44, -28, 88, 56, 5), "#C5DCFA").Line("M-40 -24L0 6L40 -24", "#7FA0DC", 5).Fill(G.Circle(0, 5, 9), seal), 0, 0, turn);
        Pic Cabinet()
        {
            var p = new Pic().Two(G.Rect(-52, -150, 104, 152, 6), shelf, 9);
            for (int i = 0; i < 3; i++)
                p.Fill(G.Rect(-40, -140 + i * 48, 80, 40, 4), shelf.Light).Fill(G.Rect(-17, -128 + i * 48, 34, 12, 3), Pal.White.Light)
                    .Fill(G.Rect(-11, -112 + i * 48, 22, 6, 3), Pal.Yellow.Base);
            return new Pic().Fill(G.Ellipse(16, 2, 74, 17), "#16235C", 0.4).Add(p.Outline(4), 0, 0);
        }
        // It goes on and on, and somebody is always at work at its end.
        void Aisle(Pic p, double x)
        {
            // The arch is a half circle on straight sides, so top is its very crown: 168 and -560
            // give sides up to -392 and a curve of 168 above.
            string Gate(double half, double top) => $"M{G.N(x - half)} 0V{G.N(top + half)}A{G.N(half)} {G.N(half)} 0 0 1 {G.N(x + half)} {G.N(top + half)}V0Z";
            p.Add(Inked(new Pic().Two(Gate(168, -560), new("#9DB4F4", "#7189DA", "#4E64B4", "#2B3C82"), 12)), 0, 0);
            // Each gate is narrower than the last and its crown 40 lower, from -528 to -368, which
            // makes the depth. They must be painted from the widest inward. The share of amber
            // grows from 0 to 0.8 towards the light at the end.
            foreach (var (i, half) in new[] { 136.0, 112, 90, 70, 52 }.Index())
            {
                p.Fill(Gate(half, -528 + i * 40), Pal.Mix("#2A3C8C", "#FFC978", i * 0.2));
                foreach (double side in new[] { -1.0, 1 })
                    for (int row = 0; -340 + i * 26 + row * 56 < 0; row++) p.Fill(G.Rect(x + side * (half - 11) - 7, -380 + i * 26 + row * 56, 14, 40, 2), (row + i) % 3 == 0 ? Pal.Red.Base : "#DCE8FB", 0.9);
            }
            Orb(p, x, -262, 34);
        }
        // Whoever is late reads it from the door.
        static void Notice(Pic p, double x)
        {
            var n = new Pic().Two(G.Poly(new(-92, -620), new(92, -620), new(92, -250), new(0, -200), new(-92, -250)), Pal.Red, 10).Line("M-76 -620V-262L0 -220L76 -262V-620", Pal.Yellow.Base, 8);
            n.Two(G.Circle(0, -350, 54), Pal.Yellow, 8).Fill(G.Round(0.8, new(-34, -336), new(-30, -362), new(-4, -374), new(12, -352), new(36, -344), new(34, -328)), Pal.Red.Shade);
            p.Add(n.Outline(4), x, 0);
        }
        void Lamp(Pic p, double x, double y)
        {
            // The light is laid down before cord and shade, so that these stand out dark against
            // it.
            Shine(p, x, y + 40, 240, 1);
            p.Line(G.Line(new(x, y - 420), new(x, y - 20)), Pal.Ink, 6)
                .Add(Inked(new Pic().Two(G.Poly(new(-54, 16), new(-22, -26), new(22, -26), new(54, 16)), Pal.Yellow, 7).Fill(G.Ellipse(0, 18, 30, 12), Pal.FireWhite)),
                    x, y);
        }
        return new(["#0D1440", "#1D2B6E"], "#6C97E5", p =>
        {
            Ground(p, "#5B84D8");
            // 16 rows of 160 and 12 columns of 180 fill Height and Width exactly. Both counts are
            // even, so the chequer goes on unbroken over the seam.
            for (int row = 0; row < 16; row++)
                for (int column = 0; column < 12; column++)
                {
                    double x = Left + column * 180, y = Top + row * 160;
                    p.Fill(G.Rect(x + 5, y + 5, 170, 150, 12), (row + column) % 2 == 0 ? "#7AA5EE" : "#6C97E5")
                        .Fill(G.Poly(new(x + 18, y + 62), new(x + 84, y + 14), new(x + 108, y + 14), new(x + 18, y + 82)), "#A8CAFB", 0.6);
                    int i = row * 12 + column;
                    // As 12 divides by 3 and by 2, letters lie in columns 1, 4, 7 and 10 of each
                    // row, with purple seals in 1 and 7 and red ones in 4 and 10. At 0.62 the tile
                    // shows through, as if they lay in the ice.
                    if (i % 3 == 1) p.Add(Letter(i % 2 == 0 ? Pal.Red.Base : Pal.Purple.Base, Chance(i) * 70 - 35), x + 92, y + 84, opacity: 0.62);
                }
            foreach (double x in new[] { -720.0, 0, 720 }) p.Fill(G.Ellipse(x, -250, 380, 230), Pal.Halo, 0.5, solid: false);
        }, p =>
        {
            p.Fill(G.Rect(Left, -820, Width, 824), shelf.Deep);
            // Ten bays of 216 make up Width.
            Repeat(216, (x, i) =>
            {
                for (int row = 0; row < 5; row++)
                {
                    double y = -112 - row * 128;
                    p.Fill(G.Rect(x - 98, y, 196, 104), "#141D4E");
                    for (int book = 0; book < 7; book++)
                    {
                        // Row and book together add at most 34, less than the 40 between bays, so
                        // each book has a seed of its own. The books stand on the board, for the
                        // height is taken off from y + 104.
                        double tall = 62 + 34 * Chance(i * 40 + row * 7 + book);
                        string paper = ((i + row * 2 + book) % 5) switch { 0 => Pal.Red.Shade, 1 => "#DCE8FB", 2 => "#A9C0EC", 3 => "#DCE8FB", _ => "#7F9BDA" };
                        // Low draws leave a gap in the row. Paper and label are mixed further into
                        // the dark with each shelf, up to 0.64 and 0.74 on the fifth.
                        if (Chance(i * 91 + row * 13 + book) > 0.14)
                            p.Fill(G.Rect(x - 92 + book * 26, y + 104 - tall, 23, tall, 2), Pal.Mix(paper, "#141D4E", row * 0.16))
                                .Fill(G.Rect(x - 87 + book * 26, y + 118 - tall, 13, 14, 2), Pal.Mix("#FFFFFF", "#141D4E", 0.1 + row * 0.16));
                    }
                    p.Fill(G.Rect(x - 108, y + 104, 216, 20), Pal.Mix(shelf.Base, "#141D4E", row * 0.14));
                }
                // The upright comes after all five shelves and covers the ends of their boards,
                // also those of the bay before.
                p.Fill(G.Rect(x - 108, -820, 15, 824), shelf.Shade).Line(G.Line(new(x - 100, -820), new(x - 100, 0)), Pal.Ink, 3);
            });
            // heat that belongs to others leaks from these
            foreach (double x in new[] { -470.0, 340 })
            {
                p.Add(Inked(new Pic().Two(G.Rect(-30, -640, 60, 640, 8), Pal.Clay, 11).Two(G.Rect(-42, -250, 84, 34, 8), Pal.Clay, 6)
                    .Two(G.Rect(-42, -44, 84, 34, 8), Pal.Clay, 6)).Line("M-8 -196l20 22l-16 14l24 26", Pal.Ink, 8),
                    x, 6);
                // Three puffs start beside the crack and grow as they rise and drift to the right.
                foreach (var (dx, dy, r) in new[] { (34.0, -170.0, 24.0), (66, -206, 32), (96, -256, 38) }) p.Fill(G.Circle(x + dx, dy, r), "#FFFFFF", 0.55);
            }
            // From here on things stand before the shelves, and the aisle hides whatever is behind
            // its arch.
            Aisle(p, 250);
            foreach (double x in new[] { -250.0, 760 }) Notice(p, x);
            foreach (double x in new[] { -720.0, 0, 520 }) Lamp(p, x, -300);
            p.Fill(G.Rect(Left, -4, Width, 14), Pal.Ink, 0.7).Add(Cabinet(), -250, 34).Add(Cabinet(), -142, 34).Add(Cabinet(), 560, 34);
        }, [Cabinet, () => Inked(Letter(Pal.Red.Base, -14), 3.4), Cabinet, () => Piece("Crates")])
        {
            Evening = "#C8C6FA", Calm = "#3D4A9E", Ring = ["#5468C4", "#6479D2"], Fence = (Pal.Blue, Pal.Yellow),
        };
    }
}
