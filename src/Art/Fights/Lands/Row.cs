/*
 * Builds the snowy night street as one BattleLand value. Local functions draw a lantern and a
 * house; the two painters handed to the constructor use shared tones, the first for the paved
 * ground, the second for sky, mountains, houses and lanterns. Each painter works from back to
 * front, so the order of its calls decides what covers what.
 */
namespace Brindlemoor.Art;

/// <summary>A street at night. All doors are blue, one window is awake.</summary>
partial record BattleLand
{
    static BattleLand Row()
    {
        Tone iron = new("#A9B6F2", "#5F62B4", "#45468F", "#2C2B66");
        // The roofs are snow, so roof only colours window frames and their bars, by its Deep
        // shade.
        Tone wall = new("#8C7FC4", "#6A5EA4", "#4D4383", "#2F285A"), roof = new("#4B4688", "#363168", "#27234F", "#191638");
        static Pic Lantern()
        {
            var p = new Pic().Rod(new(0, 4), new(0, -150), 12, Pal.Iron)
                .Two(G.Round(0.4, new(-20, -150), new(-24, -188), new(0, -206), new(24, -188), new(20, -150)), Pal.Iron, 5).Fill(G.Rect(-12, -184, 24, 28, 4), "#BFE9FF");
            // Glow and shadow stay out of the outline, which goes round the post and its head
            // alone.
            return new Pic().Fill(G.Circle(0, -168, 110), Defs.Radial((0, "#D8F3FF", 0.75), (1, "#9FD4FF", 0)), solid: false).Fill(G.Ellipse(12, 4, 34, 10), "#161238", 0.45).Add(p.Outline(4), 0, 0);
        }
        // Their upper windows look over whoever stands before them.
        const double Tall = 1.18;
        void House(Pic p, double x, int i)
        {
            var h = new Pic().Two(G.Rect(-130, -310, 260, 314, 4), i % 2 == 0 ? wall : new("#7C8AC8", "#5B6AAA", "#424F88", "#283260"), 12);
            // Even houses get a pointed gable. On odd ones the chimney, from -440 to -340, is
            // painted before the roof, whose top edge at -396 then hides its foot.
            if (i % 2 == 0) h.Two(G.Poly(new(-148, -296), new(0, -440), new(148, -296)), Pal.Snow, 12);
            else h.Two(G.Rect(50, -440, 44, 100, 4), Pal.Brick, 6).Two(G.Rect(42, -452, 60, 20, 6), Pal.Snow, 4)
                .Two(G.Poly(new(-148, -296), new(-100, -396), new(100, -396), new(148, -296)), Pal.Snow, 12);
            h.Fill(G.Rect(-106, -150, 92, 154, 6), Pal.Blue.Deep).Two(G.Rect(-98, -142, 76, 146, 4), Pal.Blue, 7)
                .Line(G.Rect(-86, -128, 52, 50, 4) + G.Rect(-86, -66, 52, 54, 4), Pal.Blue.Deep, 4).Fill(G.Circle(-34, -68, 6), Pal.Yellow.Base);
            // Tests the index itself, not a remainder, so no other index lights its windows.
            bool awake = i == 2;
            h.Fill(G.Rect(22, -142, 86, 84, 6), roof.Deep).Fill(G.Rect(30, -134, 70, 68, 3), awake ? Pal.Window : "#39356F").Line("M65 -134V-66M30 -100H100", roof.Deep, 5);
            foreach (double wx in new[] { -66.0, 64 })
                h.Fill(G.Rect(wx - 32, -264, 64, 62, 5), roof.Deep).Fill(G.Rect(wx - 25, -257, 50, 48, 3), awake ? Pal.Window : "#39356F")
                    .Line($"M{wx} -257V-209", roof.Deep, 4);
            // icicles as long as the doors
            foreach (var (at, l) in new[] { (-128.0, 96.0), (-100, 58), (-4, 140), (22, 84), (124, 150),
                (96, 52) }) h.Fill(G.Poly(new(at - 12, -298), new(at + 12, -298), new(at, -298 + l)), Pal.Ice.Light)
                    .Fill(G.Poly(new(at, -298), new(at + 12, -298), new(at, -298 + l)), Pal.Ice.Base);
            p.Add(h.Outline(4), x, 0, scale: Tall);
        }
        return new(["#14114A", "#5A58B8"], "#6662A2", p =>
        {
            Ground(p, "#5B569A");
            // The stones lie flatter the further away they are; of equal ones it would be a wall.
            double y = Top / 2, high = 24;
            // Top is negative. The body sets high before y += high runs, so each row starts where
            // the last one ended.
            for (int row = 0; y < -Top; y += high, row++)
            {
                high = Math.Clamp(34 + (y - Foot) * 0.1, 20, 120);
                // The rounding makes a whole number of stones fit Width. At y = Foot, high is 34
                // and a stone aims at 52 + 28.9 = 80.9 wide. w and h are half sizes and leave a
                // tenth of the width and 0.16 of the height as joints.
                double wide = Width / Math.Round(Width / (52 + high * 0.85)), w = wide * 0.45, h = high * 0.42, middle = y + high / 2;
                Repeat(wide, (x, i) =>
                {
                    double at = x + row % 2 * wide / 2;
                    string stone = Pal.Mix("#6E69AE", "#827EC0", Chance(row * 31 + i));
                    p.Fill(G.Round(0.75, new(at - w, middle), new(at - w * 0.75, middle - h), new(at + w * 0.7, middle - h), new(at + w, middle),
                        new(at + w * 0.75, middle + h), new(at - w * 0.72, middle + h)),
                        stone)
                        .Fill(G.Ellipse(at - w * 0.3, middle - h * 0.5, w * 0.38, h * 0.2), "#A5A4DC", 0.4);
                });
            }
            Patches(p, "#CFDCFA", 9, 96, 13, 0.9);
            p.Fill(G.Ellipse(-45, -300, 420, 190), Pal.Halo, 0.5, solid: false);
            Strew(p, 9, 12, 40, (q, x, y, i) => q.Fill(Icons.StarPath(x, y, 8 + i % 3 * 4, 0.3), "#FFFFFF", 0.9));
        }, p =>
        {
            for (int i = 0; i < 40; i++) p.Fill(Icons.StarPath(Left + Width * Chance(i + 2), -440 - 380 * Chance(i + 60), 5 + i % 3 * 3, 0.35), "#E8F2FF", 0.9);
            Orb(p, 250, -560, 84);
            foreach (var (x, high, wide) in new[] { (-860.0, 520.0, 330.0), (-380, 640, 360), (620, 600, 380) }) p.Add(Made(peak => FolkLandsArt.Peak(peak, 0, high, wide, iron)), x, -120);
            // A wall is 260 * 1.18 = 306.8 wide, just under the step, so the row closes almost
            // without gaps.
            Repeat(308.571, (x, i) => House(p, x, i));
            // One house step left of the middle. Nothing ties this to i == 2 in House, so another
            // step or another waking house needs a new place here too.
            Shine(p, -308, -290, 330, 0.7);
            Drift(p, "#CFDCFA", 10);
            Repeat(540, (x, i) => p.Add(Lantern(), x + 150, 40));
        }, [Lantern, () => Piece("Ice"), () => Piece("Snowman"), () => Piece("Barrels")])
        {
            // Sun repeats the x at which Orb is painted above.
            Evening = "#D6CCFA", Calm = "#7E66BC", Ring = ["#9C84D8", "#AF98E4"], Fence = (Pal.Iron, Pal.Ice), IsSnowy = true, Brook = Water, Sun = 250,
        };
    }
}
