namespace Brindlemoor.Art;

/// <summary>The frozen river below the bridge, by torchlight: whoever can't pay the toll above goes to the market down here.</summary>
partial record BattleLand
{
    static BattleLand Bridge()
    {
        static Pic Toll()
        {
            var p = new Pic().Rod(new(0, 4), new(0, -124), 14, Pal.DarkWood).Two(G.Circle(0, -130, 46), Pal.Red, 8).Fill(G.Circle(0, -130, 31), Pal.White.Light).Add(new Pic().Two(G.Circle(0, 0, 18), Pal.Yellow, 4), 0, -130);
            return new Pic().Fill(G.Ellipse(14, 4, 34, 10), "#5B7FC0", 0.35).Add(p.Outline(4), 0, 0);
        }
        // Whoever takes the toll has it warm.
        static Pic Booth()
        {
            var p = new Pic().Two(G.Rect(-92, -128, 184, 134, 5), Pal.Wood, 9);
            for (int i = 0; i < 6; i++) p.Fill(G.Rect(-88 + i * 31, -34, 15, 38), i % 2 == 0 ? Pal.Red.Base : Pal.White.Light);
            p.Fill(G.Rect(-64, -112, 128, 62, 6), Pal.DarkWood.Deep).Fill(G.Rect(-56, -105, 112, 50, 4), Pal.Window).Line("M0 -105V-55M-56 -80H56", Pal.DarkWood.Base, 5).Two(G.Rect(-74, -52, 148, 15, 4), Pal.DarkWood, 4);
            p.Two(G.Poly(new(-118, -122), new(-76, -186), new(76, -186), new(118, -122)), Pal.Red, 9).Fill(G.Round(0.7, new(-96, -166), new(-84, -200), new(84, -200), new(98, -164), new(56, -174), new(20, -156), new(-30, -172), new(-62, -156)), Pal.Snow.Light);
            var all = new Pic().Fill(G.Ellipse(24, 6, 124, 20), "#5A3A4C", 0.4).Add(p.Outline(4), 0, 0);
            Shine(all, 0, -78, 130, 0.55);
            return all;
        }
        static void River(Pic p, double from, double to)
        {
            p.Fill(G.Rect(Left, from, Width, to - from), "#A9DDE6");
            for (int i = 0; i < 26; i++)
            {
                double x = Left + Width * Chance(i + 9), y = from + (to - from) * Chance(i + 70), w = 46 + 70 * Chance(i + 130);
                p.Fill(G.Poly(new(x - w, y), new(x - w * 0.4, y - w * 0.26), new(x + w * 0.5, y - w * 0.22), new(x + w, y + w * 0.06), new(x + w * 0.2, y + w * 0.3), new(x - w * 0.6, y + w * 0.2)), i % 3 == 0 ? "#F2FDFF" : "#D2F1F5");
            }
        }
        // One arch after another, and a light on each pillar.
        static void Arches(Pic p)
        {
            const double step = 432, deck = -262;
            Tone stone = new("#C9C2EE", "#A79FD6", "#7F77B4", "#554E88");
            Repeat(step, (x, i) =>
            {
                string gap = $"M{G.N(x - 168)} 10V-88A168 132 0 0 1 {G.N(x + 168)} -88V10Z";
                p.Fill(G.Rect(x - step / 2 - 1, deck, step + 2, -deck + 10), stone.Base).Fill(gap, Defs.Down((0, "#2B2E78", 1), (1, "#5B6FC4", 1))).Line(gap, stone.Deep, 7);
                for (int n = 0; n < 9; n++)
                {
                    var (sin, cos) = Math.SinCos(Math.PI * (n + 0.5) / 9);
                    p.Line(G.Line(new(x + 174 * cos, -88 - 138 * sin), new(x + 200 * cos, -88 - 160 * sin)), stone.Shade, 5);
                }
                p.Fill(G.Ellipse(x, -14, 150, 90), Pal.Halo, 0.5, solid: false);
            });
            p.Fill(G.Rect(Left, deck - 26, Width, 30), stone.Shade).Fill(G.Rect(Left, deck - 34, Width, 14), Pal.Snow.Light);
            Repeat(step, (x, _) =>
            {
                Shine(p, x - step / 2, deck - 62, 120, 1);
                p.Add(LoadingArt.Lantern(), x - step / 2, deck - 34, scale: 0.5);
            });
        }
        static Func<Pic> Floating(string name) => () => new Pic().Fill(G.Ellipse(0, 12, 84, 24), "#8CC4D6").Fill(G.Ellipse(0, 2, 84, 24), "#FFFFFF").Add(Piece(name), 0, 0);
        // From above it bends from bank to bank, as the fights do. What stands beside it stands on floes.
        static void Planked(Pic p)
        {
            const double half = 92, step = 46;
            P[] bends = [new(-390, 620), new(390, 520), new(390, 250), new(-390, 150), new(-390, -120), new(390, -220), new(390, -490), new(-390, -590)];
            foreach (var (x, y) in new[] { (-390.0, 440.0), (390, 80), (-390, -295), (390, 745) })
                p.Fill(G.Blob(new(x - 150, y + 14), new(x - 60, y - 44), new(x + 80, y - 40), new(x + 152, y + 12), new(x + 50, y + 52), new(x - 80, y + 50)), "#8CC4D6").Fill(G.Blob(new(x - 150, y), new(x - 60, y - 56), new(x + 80, y - 52), new(x + 152, y), new(x + 50, y + 38), new(x - 80, y + 36)), "#FFFFFF");
            var (planks, shade) = (new Pic(), new Pic());
            // Those that go up lie below those that go across.
            foreach (var i in new[] { 1, 3, 5, 0, 2, 4, 6 })
            {
                var (from, way) = (bends[i], bends[i + 1] - bends[i]);
                double length = Math.Sqrt(way.X * way.X + way.Y * way.Y);
                P along = way * (1 / length), across = new(-along.Y, along.X);
                for (double at = -half + step / 2; at < length + half; at += step)
                {
                    int n = (int)(at + half) + 900 * i;
                    P middle = from + along * at, side = along * (step / 2 - 1.5), left = across * (half + 12 * Chance(n)), right = across * -(half + 12 * Chance(n + 7)), down = new(10, 26);
                    planks.Two(G.Poly(middle - side + left, middle + side + left, middle + side + right, middle - side + right), Planks[n % 3], 4);
                    shade.Fill(G.Poly(middle - side * 1.2 + left + down, middle + side * 1.2 + left + down, middle + side * 1.2 + right + down, middle - side * 1.2 + right + down), "#6FA3BC");
                }
            }
            p.Add(shade, 0, 0).Add(planks.Outline(4), 0, 0);
        }
        return new(["#1D2468", "#C98AC0"], "#A9DDF5", p =>
        {
            Ground(p, "#8CCBEE");
            Patches(p, "#74B6E2", 16, 210, 5, 0.8);
            Patches(p, "#C9EBFA", 14, 130, 33, 0.7);
            // What skates have drawn, and where the ice has groaned.
            Strew(p, 7, 16, 60, (q, x, y, i) =>
            {
                double w = 60 + 90 * Chance(i + 4);
                if (i % 3 == 0) q.Line($"M{G.N(x - w)} {G.N(y)}l{G.N(w * 0.5)} -12l{G.N(w * 0.3)} 16l{G.N(w * 0.7)} -10", "#E6F8FF", 4, 0.8);
                else q.Line(G.Curve(new(x - w, y), new(x, y - w * 0.14), new(x + w, y + w * 0.1)), "#E6F8FF", 5, 0.55);
            });
        }, p =>
        {
            p.Fill(G.Poly(new(Left, -330), new(-900, -450), new(-620, -350), new(-380, -480), new(-90, -370), new(220, -500), new(480, -360), new(820, -470), new(-Left, -330), new(-Left, 0), new(Left, 0)), "#8E8FDE");
            foreach (var (x, k) in new[] { (-950.0, 0.9), (-760, 0.7), (-250, 0.75), (330, 0.8), (720, 0.7), (960, 0.9) }) p.Add(Piece("Pine2"), x, -270, scale: k);
            Arches(p);
            Drift(p, Pal.Snow.Light, 26);
            foreach (double x in new[] { -640.0, -330, 330, 640 }) p.Fill(G.Ellipse(x, 6, 210, 70), Pal.Halo, 0.8, solid: false);
            p.Add(Booth(), -640, 6, scale: 1.15).Add(Booth(), 640, 6, scale: 1.15).Add(Piece("Cocoa"), -330, 16, scale: 1.5).Add(Piece("Bakery"), 330, 16, scale: 1.5).Add(Toll(), 0, 10, scale: 1.45);
            Bulbs(p, -236);
        }, p => Repeat(540, (x, i) => p.Add(Piece(i % 2 == 0 ? "Barrels" : "Crates"), x, 56).Add(Piece("Ice"), x + 250, 66, scale: 0.8)), [() => new Pic().Add(Booth(), 0, 0, scale: 0.62), () => Piece("Barrels"), () => Piece("Crates"), Toll])
        {
            // The Court's own sign lies frozen in the ice, where it once fell off the bridge.
            Ring = ["#F0607A", "#F4FBFF", "#F0607A", "#FFD75E"],
            Evening = "#A9A8F2", IsSnowy = true,
            Grows = [Floating("Larch"), Floating("Spruce"), Floating("Ice"), Floating("Larch"), Floating("Rock0")],
            Whole = p => { River(p, Top, -Top); Planked(p); },
            // The bank of the river, with a frozen pool here and there.
            Across = p =>
            {
                Ground(p, "#DDEDF8");
                Patches(p, "#FFE3CC", 18, 190, 23, 0.75);
                Patches(p, "#8FDCE8", 20, 120, 5);
                foreach (var (i, row) in WideRows.Index()) p.Fill(G.Round(0.8, [.. Enumerable.Range(0, 13).Select(x => new P(Left - 60 + x * 190, row - Height / 2 - 64 - 22 * Chance(x + i * 9))), .. Enumerable.Range(0, 13).Select(x => new P(-Left + 60 - x * 190, row - Height / 2 + 66 + 10 * Chance(x + i * 7)))]), "#FFFFFF");
            },
            Brook = Water,
        };
    }
}
