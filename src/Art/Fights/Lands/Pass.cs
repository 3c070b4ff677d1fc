/*
 * Builds the snowy mountain pass as one BattleLand, out of colours and painters. The first painter
 * lays the ground, the second the view behind it, with its foot near y = 0, and Way treads lanes
 * into the snow. What is painted later covers what came before, so the view goes from the sun
 * through peaks, crags and trees to the carts in front. Whatever is scattered takes its place and
 * size from Chance with fixed seeds, so the picture comes out the same each time.
 */
namespace Brindlemoor.Art;

/// <summary>The last light comes over the pass. What stopped here is still waiting for the plough.</summary>
partial record BattleLand
{
    static BattleLand Pass()
    {
        // The crags and the loose stones on the ground share rock, so a new tone changes both; far
        // is for the peaks alone.
        Tone rock = new("#D4D8DC", "#A7ADB5", "#7C838E", "#555C69"), far = new("#E6D6F4", "#B7A6DE", "#8C7CC4", "#6A5CA6");
        static Pic Cart()
        {
            var p = new Pic().Two(G.Poly(new(-96, -78), new(84, -92), new(96, -30), new(-80, -16)), Pal.Wood, 8).Line("M-88 -58L88 -72M-84 -36L92 -50", Pal.Wood.Deep, 4);
            p.Fill(G.Circle(58, -18, 40), Pal.DarkWood.Shade).Fill(G.Circle(58, -18, 28), Pal.Hide.Base).Line("M58 -46V10M30 -18H86M38 -38L78 2M78 -38L38 2", Pal.DarkWood.Base, 7);
            p.Two(G.Round(0.6, new(-70, -78), new(-50, -132), new(30, -140), new(62, -90)), Pal.Hide, 8);
            // The snow is added after the outline, so it has no ink, lies level under the turned
            // cart and hides the lower part of its wheel.
            return new Pic().Add(p.Outline(4), 0, 0, 4).Fill(G.Blob(new(-140, 14), new(-90, -34), new(-20, -18), new(40, -12), new(130, -30), new(170, 12), new(20, 30)), "#FFFFFF");
        }
        static Pic Late()
        {
            // The post goes first, because the sign has to cover its upper end at -116.
            var p = new Pic().Rod(new(0, 4), new(0, -116), 13, Pal.Wood).Two(G.Poly(new(0, -178), new(52, -126), new(0, -74), new(-52, -126)), Pal.Yellow, 7)
                .Line("M0 -154V-120", Pal.Ink, 11).Fill(G.Circle(0, -101, 6.5), Pal.Ink);
            return new Pic().Add(p.Outline(4), 0, 0).Fill(G.Blob(new(-44, 8), new(-8, -16), new(44, 6), new(4, 16)), "#FFFFFF");
        }
        void Crag(Pic p, double x, double w, double h, int i)
        {
            // Here w is half the width and h the height. Only mid depends on i: it moves between
            // 0.02 and 0.12 of w, so that the ridges differ.
            P a = new(-w, 10), b = new(-w * 0.7, -h * 0.62), c = new(-w * 0.2, -h), d = new(w * 0.34, -h * 0.86), e = new(w * 0.82, -h * 0.4), f = new(w,
                10), mid = new(w * (0.02 + 0.1 * Chance(i)), -h * 0.5);
            // The whole outline is filled first, then its right side darker and its left side
            // lighter; what stays uncovered between them is the middle tone.
            var r = new Pic().Fill(G.Poly(a, b, c, d, e, f), rock.Base).Fill(G.Poly(c, d, e, f, mid), rock.Shade).Fill(G.Poly(a, b, mid), rock.Light).Line(G.Line(mid, new(w * 0.1, 0)), rock.Deep, 5);
            r.Fill(G.Round(0.6, new(-w * 0.5, -h * 0.78), c, d, new(w * 0.62, -h * 0.62), new(w * 0.2, -h * 0.72), new(0, -h * 0.6), new(-w * 0.2, -h * 0.76)), "#FFFFFF");
            p.Add(r.Outline(4, "#59606E"), x, 0);
        }
        return new(["#5A3FA6", "#FF9F8A"], "#DCE9F8", p =>
        {
            Ground(p, "#EEF2F4");
            Patches(p, "#FFFFFF", 26, 230, 8);
            Patches(p, "#D6DEE4", 22, 150, 44, 0.8);
            // drifts lie across the way, as the storm left them
            Strew(p, 6, 13, 9, (q, x, y, i) =>
            {
                // Half a drift is 100 to 190 wide. The grey shape reaches down to y + 13 and the
                // white one over it to y + 2, which leaves a shaded lower edge.
                double w = 100 + 90 * Chance(i + 3);
                q.Fill(G.Blob(new(x - w, y + 6), new(x - w * 0.2, y - 26), new(x + w, y + 2), new(x + w * 0.1, y + 13)), "#C6D1D9")
                    .Fill(G.Blob(new(x - w, y + 2), new(x - w * 0.2, y - 28), new(x + w * 0.9, y - 3), new(x + w * 0.1, y + 2)), "#FFFFFF");
            });
            // Numbers run from 300 to 344 and every third gets a stone, 15 in all. Five columns
            // aren't a multiple of three, so the stones shift from row to row.
            Strew(p, 5, 9, 300, (q, x, y, i) => { if (i % 3 == 0)
                q.Add(new Pic().Fill(G.Poly(new(-30, 8), new(-18, -16), new(10, -22), new(32, 6)), rock.Base)
                    .Fill(G.Poly(new(10, -22), new(32, 6), new(4, 8)), rock.Shade),
                    x, y); });
        }, p =>
        {
            // Orb would give a disc of 62 a glow of 341; this one is wider. Sun repeats the x of
            // -250, and because it isn't 0 the wide map shows the wall at 0.75 instead of 0.5.
            Shine(p, -250, -190, 380);
            p.Fill(G.Circle(-250, -190, 62), Pal.FireWhite);
            foreach (var (x, high, wide) in new[] { (-1010.0, 330.0, 250.0), (-640, 470, 270), (90, 380, 250), (480, 560, 320),
                (850, 350, 230) }) p.Add(Made(peak => FolkLandsArt.Peak(peak, 0, high, wide, far)), x, -84);
            // Here the width comes before the height, the other way round than for the peaks
            // above.
            foreach (var (i, (x, wide, high)) in new[] { (-830.0, 150.0, 250.0), (-430, 110, 150), (270, 130, 200), (680, 165, 290) }.Index()) Crag(p, x, wide, high, i);
            foreach (var (x, size) in new[] { (-1040.0, 1.0), (-960, 0.8), (-640, 1.1), (-560, 0.85), (-300, 0.75), (-60, 1.05), (20, 0.8), (110, 1.15), (430, 0.9),
                (520, 1.15), (840, 0.85), (930, 1.1), (1010, 0.9) }) p.Add(Piece("Spruce"), x, 8, scale: size);
            // Its upper edge lies between -18 and -46, so it buries the feet of the spruces at 8.
            // The carts and signs come after it and stand in front.
            Drift(p, "#FFFFFF", 46);
            p.Add(Cart(), -250, 44).Add(Late(), 190, 34).Add(Cart(), 760, 44).Add(Late(), -700, 34);
        }, [() => Piece("Spruce"), () => Piece("Rock0"), () => Piece("Spruce"), () => Piece("Rock2")])
        {
            // Whoever got through has left ruts.
            Way = p =>
            {
                foreach (double x in new[] { -20.0, 980, -980 })
                {
                    // The white lane is 12 wider on each side, and this edge stays 12 while the
                    // lane itself widens towards the viewer.
                    p.Fill(Lane(x, 74, 12), "#FFFFFF").Fill(Lane(x, 74), "#C9D8E8");
                    // A rut covers 0.46 to 0.64 of the half width: 34 to 47 from the middle at the
                    // wall, and more as the lane widens.
                    foreach (double side in new[] { -1.0, 1 }) p.Fill(Rut(x, 74, side * 0.55), "#A3B8D0");
                    for (int i = 0; i < 18; i++)
                    {
                        // Squared below, this sets the footprints closer together far away: the
                        // first is about 31 below Foot, the last about 975. Their size and
                        // distance from the middle grow as well.
                        double down = (i + 0.5) / 18;
                        p.Fill(G.Ellipse(x + (i % 2 == 0 ? -16 : 16) * (1 + 2 * down), Foot + 30 + 1000 * down * down, 6 + 12 * down, 4 + 6 * down), "#B4C6DA");
                    }
                }
            },
            Evening = "#BCD2FA", Calm = "#9DBCEA", Ring = ["#BCD6F8", "#D2E6FF"], Fence = (Pal.DarkWood, Pal.Red), IsSnowy = true, Sun = -250, Brook = Water,
        };
    }
}
