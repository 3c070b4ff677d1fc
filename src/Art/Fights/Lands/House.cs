namespace Brindlemoor.Art;

/// <summary>A hall for counting. Its columns are beads on rods.</summary>
partial record BattleLand
{
    static BattleLand House()
    {
        Tone marble = new("#FFFFFF", "#E9E6E2", "#C3BEBC", "#8C878C");
        static Pic Coins()
        {
            var p = new Pic();
            foreach (var (x, n) in new[] { (-34.0, 4), (34, 3), (2, 6) })
                for (int i = 0; i < n; i++) p.Two(G.Ellipse(x, -8 - i * 15 + (x == 2 ? 12 : 0), 34, 15), Pal.Yellow, 4).Line(G.Ellipse(x, -9 - i * 15 + (x == 2 ? 12 : 0), 20, 8), Pal.Yellow.Shade, 3);
            return new Pic().Fill(G.Ellipse(14, 4, 84, 18), "#2A2733", 0.35).Add(p.Outline(4), 0, 0);
        }
        void Column(Pic p, double x, int i)
        {
            var c = new Pic().Two(G.Rect(-15, -900, 30, 900, 0), Pal.Iron, 8);
            Tone[] beads = [Pal.Red, marble, Pal.Iron, marble, Pal.Red, Pal.Iron, marble, marble];
            for (int n = 0; n < 9; n++) if ((n + i) % 5 != 3) c.Two(G.Rect(-66, -126 - n * 92, 132, 82, 40), beads[(n + i * 3) % beads.Length], 14);
            c.Two(G.Rect(-88, -42, 176, 50, 8), marble, 9).Two(G.Rect(-72, -62, 144, 24, 6), marble, 6);
            p.Add(new Pic().Fill(G.Ellipse(30, 8, 118, 24), "#2A2733", 0.35).Add(c.Outline(4), 0, 0), x, 10);
        }
        return new(["#3B3944", "#6F6B76"], "#C9C6CB", p =>
        {
            // worn by feet, or nobody who stands on it would be seen
            const double w = 270, h = 176;
            Ground(p, "#E9E6E4");
            for (int row = 0; row < 15; row++)
                for (int column = 0; column < 8; column++)
                    if ((row + column) % 2 == 0) p.Fill(G.Rect(Left + column * w, Top + row * h, w, h), "#D3CFD6").Fill(G.Poly(new(Left + column * w + 18, Top + row * h + 78), new(Left + column * w + 108, Top + row * h + 16), new(Left + column * w + 140, Top + row * h + 16), new(Left + column * w + 18, Top + row * h + 102)), "#DEDBE0", 0.8);
            // light falls in from high windows
            foreach (double x in new[] { -820.0, -280, 260, 800 }) p.Fill(G.Poly(new(x - 90, -472), new(x + 90, -472), new(x + 270, 260), new(x + 30, 260)), Defs.Down((0, "#FFFFFF", 0.5), (1, "#FFFFFF", 0)), solid: false);
        }, p =>
        {
            p.Fill(G.Rect(Left, -820, Width, 824), "#57545F");
            Repeat(270, (x, i) => p.Fill(G.Rect(x - 125, -196, 250, 172, 4), "#494651").Fill(G.Rect(x - 108, -180, 216, 140, 4), "#65626E"));
            foreach (double x in new[] { -820.0, -280, 260, 800 })
            {
                string pane = $"M{G.N(x - 74)} -236V-470A74 74 0 0 1 {G.N(x + 74)} -470V-236Z";
                p.Fill(pane, "#DEE3EA").Line(pane, Pal.Ink, 9).Line($"M{G.N(x)} -540V-236M{G.N(x - 74)} -350H{G.N(x + 74)}M{G.N(x - 74)} -440H{G.N(x + 74)}", Pal.Ink, 6);
            }
            p.Fill(G.Rect(Left, -30, Width, 34), marble.Shade).Fill(G.Rect(Left, -30, Width, 10), marble.Base);
            Repeat(540, (x, i) => Column(p, x, i));
            p.Add(Coins(), -360, 44).Add(Coins(), 130, 44).Add(Coins(), 690, 44);
        }, p => Repeat(270, (x, i) =>
        {
            if (i % 2 == 0) p.Add(Coins(), x, 66);
            else p.Add(Inked(new Pic().Two(G.Rect(-70, -56, 140, 62, 6), Pal.DarkWood, 6).Line("M-62 -38H62M-62 -14H62", Pal.Iron.Base, 4).Fill(G.Circle(-40, -38, 11) + G.Circle(-14, -38, 11) + G.Circle(36, -38, 11), Pal.Red.Base).Fill(G.Circle(-30, -14, 11) + G.Circle(16, -14, 11) + G.Circle(42, -14, 11), marble.Base)), x, 66);
        }), [Coins, () => Inked(new Pic().Two(G.Rect(-60, -130, 120, 132, 8), Pal.DarkWood, 8).Line("M-50 -100H50M-50 -60H50M-50 -22H50", Pal.Iron.Base, 5).Fill(G.Circle(-30, -100, 14) + G.Circle(20, -60, 14) + G.Circle(-6, -22, 14), Pal.Red.Base)), Coins, () => Piece("Crates")])
        {
            Evening = "#E8B4C0", Ring = ["#B8394A", "#F6DFA8", "#B8394A", "#FFD75E"], Fence = (Pal.Yellow, Pal.Red),
        };
    }
}
