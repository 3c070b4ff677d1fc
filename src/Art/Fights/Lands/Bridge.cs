/*
 * Puts one land together as a record of drawing routines: the local functions draw single things,
 * and the lambdas given to the constructor arrange them into a floor, a wall and what grows.
 * Nothing is painted while Bridge runs. Field later calls the floor and the wall through Round and
 * Made, while Whole and Across hold other grounds for the maps. The wall is painted from back to
 * front, so the order of its calls decides what hides what. Its y = 0 is the foot of the wall, and
 * whatever rises above it has a negative y.
 */
namespace Brindlemoor.Art;

/// <summary>The frozen river below the bridge, by torchlight: whoever can't pay the toll above goes to the market down here.</summary>
partial record BattleLand
{
    static BattleLand Bridge()
    {
        Tone far = new("#D9CCF8", "#A89CE0", "#8078C8", "#5E58A4"), rock = new("#A79FDA", "#8279C0", "#625AA2", "#453F80");
        static Pic Toll()
        {
            var p = new Pic().Rod(new(0, 4), new(0, -124), 14, Pal.DarkWood).Two(G.Circle(0, -130, 46), Pal.Red, 8).Fill(G.Circle(0, -130, 31), Pal.White.Light)
                .Add(new Pic().Two(G.Circle(0, 0, 18), Pal.Yellow, 4), 0, -130);
            // The shadow goes beside the outlined picture and not into it, so that Outline inks
            // the sign but leaves the shadow soft.
            return new Pic().Fill(G.Ellipse(14, 4, 34, 10), "#5B7FC0", 0.35).Add(p.Outline(4), 0, 0);
        }
        // Whoever takes the toll has it warm.
        static Pic Booth()
        {
            var p = new Pic().Two(G.Rect(-92, -128, 184, 134, 5), Pal.Wood, 9);
            // Six stripes of 15 at steps of 31 run from -88 to 82, and so stay inside the front,
            // which runs from -92 to 92.
            for (int i = 0; i < 6; i++) p.Fill(G.Rect(-88 + i * 31, -34, 15, 38), i % 2 == 0 ? Pal.Red.Base : Pal.White.Light);
            p.Fill(G.Rect(-64, -112, 128, 62, 6), Pal.DarkWood.Deep).Fill(G.Rect(-56, -105, 112, 50, 4), Pal.Window).Line("M0 -105V-55M-56 -80H56", Pal.DarkWood.Base, 5)
                .Two(G.Rect(-74, -52, 148, 15, 4), Pal.DarkWood, 4);
            p.Two(G.Poly(new(-118, -122), new(-76, -186), new(76, -186), new(118, -122)), Pal.Red, 9)
                .Fill(G.Round(0.7, new(-96, -166), new(-84, -200), new(84, -200), new(98, -164), new(56, -174), new(20, -156), new(-30, -172), new(-62, -156)),
                    Pal.Snow.Light);
            var all = new Pic().Fill(G.Ellipse(24, 6, 124, 20), "#5A3A4C", 0.4).Add(p.Outline(4), 0, 0);
            // The glow comes last and lies over the booth, ink and all. In Gatehouse it comes
            // first, so there the walls stand before it.
            Shine(all, 0, -78, 130, 0.55);
            return all;
        }
        static void River(Pic p, double from, double to)
        {
            p.Fill(G.Rect(Left, from, Width, to - from), "#A9DDE6");
            for (int i = 0; i < 26; i++)
            {
                // The offsets 9, 70 and 130 give place, depth and size their own runs of 26 seeds.
                // Were they less than 26 apart, floes would share values and fall into a pattern.
                double x = Left + Width * Chance(i + 9), y = from + (to - from) * Chance(i + 70), w = 46 + 70 * Chance(i + 130);
                p.Fill(G.Poly(new(x - w, y), new(x - w * 0.4, y - w * 0.26), new(x + w * 0.5, y - w * 0.22), new(x + w, y + w * 0.06), new(x + w * 0.2, y + w * 0.3),
                    new(x - w * 0.6, y + w * 0.2)),
                    i % 3 == 0 ? "#F2FDFF" : "#D2F1F5");
            }
        }
        // One arch after another, and a light on each pillar.
        static void Arches(Pic p)
        {
            // A fifth of Width, so that the arches meet again where Round joins the picture to
            // itself. Another step must also divide 2160.
            const double step = 432, deck = -210;
            Tone stone = new("#C9C2EE", "#A79FD6", "#7F77B4", "#554E88");
            Repeat(step, (x, i) =>
            {
                // The opening is 336 wide. Its sides rise to -50 and the arc adds 118, so its
                // crown lies at -168, which leaves 42 of stone below the deck.
                string gap = $"M{G.N(x - 168)} 10V-50A168 118 0 0 1 {G.N(x + 168)} -50V10Z";
                // Each block is one wider than its step on either side, so that no thin line shows
                // between neighbours.
                p.Fill(G.Rect(x - step / 2 - 1, deck, step + 2, -deck + 10), stone.Base).Fill(gap, Defs.Down((0, "#2B2E78", 1), (1, "#5B6FC4", 1))).Line(gap, stone.Deep, 7);
                for (int n = 0; n < 9; n++)
                {
                    // Nine joints at the middles of equal parts of the half circle, at 10, 30 and
                    // so on to 170 degrees. The ellipse of the opening is followed 6 outside its
                    // edge, so the joints fan out from it.
                    var (sin, cos) = Math.SinCos(Math.PI * (n + 0.5) / 9);
                    p.Line(G.Line(new(x + 174 * cos, -50 - 124 * sin), new(x + 200 * cos, -50 - 142 * sin)), stone.Shade, 5);
                }
                p.Fill(G.Ellipse(x, -14, 150, 90), Pal.Halo, 0.5, solid: false);
            });
            p.Fill(G.Rect(Left, deck - 26, Width, 30), stone.Shade).Fill(G.Rect(Left, deck - 34, Width, 14), Pal.Snow.Light);
            // A second round, after the deck and its snow, since both would otherwise cover the
            // feet of the lanterns. Half a step beside the arch is the middle of a pillar.
            Repeat(step, (x, _) =>
            {
                Shine(p, x - step / 2, deck - 62, 120, 1);
                p.Add(LoadingArt.Lantern(), x - step / 2, deck - 34, scale: 0.5);
            });
        }
        void Cliff(Pic p, double side)
        {
            // Measures x from the edge of the picture, with negative values inward, and side
            // mirrors it: one outline serves both cliffs. The 40 beyond the edge come in at the
            // other side through Round.
            P At(double x, double y) => new(side * (-Left + x), y);
            p.Fill(G.Poly(At(40, 20), At(40, -700), At(-120, -690), At(-170, -560), At(-250, -530), At(-290, -390), At(-360, -360), At(-390, 20)), rock.Base);
            // The inner outline shares the outer edge of the first but stops short of its steps,
            // which leaves a lit face towards the field.
            p.Fill(G.Poly(At(40, 20), At(40, -700), At(-60, -694), At(-96, -540), At(-180, -400), At(-210, 20)), rock.Shade);
            // snow on its ledges
            foreach (var (x, y, wide, down) in new[] { (-170.0, -560.0, 80.0, 30.0), (-290, -390, 70, 30) })
                p.Fill(G.Poly(At(x + 34, y - 88), At(x, y), At(x - wide, y + down), At(x - wide - 12, y + down + 42), At(x - wide * 0.7, y + down + 24),
                    At(x - wide * 0.45, y + down + 66), At(x - wide * 0.1, y + down + 18), At(x + 22, y + down + 34)),
                    "#FFFFFF");
        }
        // Both ends are free. The middle costs.
        static Pic Gatehouse()
        {
            var p = new Pic().Two(G.Rect(-74, -170, 148, 176, 4), new("#F6E9DE", "#DDC6C6", "#B49AAE", "#6C5878"), 12);
            p.Fill(G.Rect(-40, -146, 80, 66, 33), Pal.DarkWood.Deep).Fill(G.Rect(-32, -138, 64, 56, 28), Pal.Window).Line("M0 -138V-82", Pal.DarkWood.Base, 6)
                .Two(G.Poly(new(-104, -162), new(0, -290), new(104, -162)), Pal.Red, 12);
            p.Fill(G.Round(0.6, new(-66, -208), new(0, -300), new(70, -204), new(34, -222), new(4, -206), new(-30, -226)), Pal.Snow.Light)
                .Add(new Pic().Two(G.Circle(0, 0, 20), Pal.Yellow, 5), 0, -46);
            // The barrier: six pieces of 44 from -78 out to -342. At the scale of 0.85 and from x
            // = 216 it ends near -75, so it bars the middle of the bridge.
            for (int i = 0; i < 6; i++) p.Fill(G.Poly(new(-78 - i * 44, -64), new(-122 - i * 44, -64), new(-122 - i * 44, -44), new(-78 - i * 44, -44)), i % 2 == 0 ? Pal.Red.Base : Pal.White.Light);
            var all = new Pic();
            Shine(all, 0, -110, 230, 0.9);
            return all.Add(p.Outline(4), 0, 0);
        }
        // Gives back a function and not a picture, as Grows asks for, so Piece is called only when
        // the floe is drawn.
        static Func<Pic> Floating(string name) => () => new Pic().Fill(G.Ellipse(0, 12, 84, 24), "#8CC4D6").Fill(G.Ellipse(0, 2, 84, 24), "#FFFFFF").Add(Piece(name), 0, 0);
        // From above it bends from bank to bank, as the fights do. What stands beside it stands on floes.
        static void Planked(Pic p)
        {
            const double half = 92, step = 46;
            // Eight bends make seven stretches: the even ones go across and the odd ones go up.
            // The loop below names each stretch by its first bend, so a new bend needs a new
            // number there too.
            P[] bends = [new(-380, 620), new(380, 520), new(380, 275), new(-380, 175), new(-380, -70), new(380, -170), new(380, -415), new(-380, -515)];
            foreach (var (x, y) in new[] { (-390.0, 452.0), (390, 117), (-390, -233), (390, 745) })
                p.Fill(G.Blob(new(x - 150, y + 14), new(x - 60, y - 44), new(x + 80, y - 40), new(x + 152, y + 12), new(x + 50, y + 52), new(x - 80, y + 50)), "#8CC4D6")
                    .Fill(G.Blob(new(x - 150, y), new(x - 60, y - 56), new(x + 80, y - 52), new(x + 152, y), new(x + 50, y + 38), new(x - 80, y + 36)), "#FFFFFF");
            // The shadows are gathered apart and laid down before all the planks, so that no
            // stretch throws its shadow on another.
            var (planks, shade) = (new Pic(), new Pic());
            // Those that go up lie below those that go across.
            foreach (var i in new[] { 1, 3, 5, 0, 2, 4, 6 })
            {
                var (from, way) = (bends[i], bends[i + 1] - bends[i]);
                double length = Math.Sqrt(way.X * way.X + way.Y * way.Y);
                P along = way * (1 / length), across = new(-along.Y, along.X);
                // Planks begin and end half a width beyond the bends, which fills the corners. A
                // stretch of 245 gets nine, from -69 to 299.
                for (double at = -half + step / 2; at < length + half; at += step)
                {
                    // Chooses tone and ragged ends. The sum starts at 23 and so is never negative,
                    // and as 46 leaves 1 when divided by 3, neighbours differ: 23, 69 and 115 take
                    // tones 2, 0 and 1.
                    int n = (int)(at + half) + 900 * i;
                    // A plank is 43 wide in a step of 46, so 3 stay open between two. Its ends
                    // reach past the half width by different amounts.
                    P middle = from + along * at, side = along * (step / 2 - 1.5), left = across * (half + 12 * Chance(n)), right = across * -(half + 12 * Chance(n + 7)), down = new(10, 26);
                    planks.Two(G.Poly(middle - side + left, middle + side + left, middle + side + right, middle - side + right), Planks[n % 3], 4);
                    // Widened by 1.2 to 51.6, the shadows overlap at a step of 46 and close into
                    // one.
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
                // A third are cracks, which run from x - w to x + w / 2. The others are the flat
                // curves of skates.
                if (i % 3 == 0) q.Line($"M{G.N(x - w)} {G.N(y)}l{G.N(w * 0.5)} -12l{G.N(w * 0.3)} 16l{G.N(w * 0.7)} -10", "#E6F8FF", 4, 0.8);
                else q.Line(G.Curve(new(x - w, y), new(x, y - w * 0.14), new(x + w, y + w * 0.1)), "#E6F8FF", 5, 0.55);
            });
        }, p =>
        {
            // Sun below repeats this -230, since it tells where the light stands: move both
            // together.
            Orb(p, -230, -330, 74);
            foreach (var (x, high, wide) in new[] { (-520.0, 250.0, 230.0), (60, 190, 200), (470, 290, 250) }) p.Add(Made(peak => FolkLandsArt.Peak(peak, 0, high, wide, far)), x, -200);
            // The gorge, whose walls the bridge joins.
            foreach (double side in new[] { -1.0, 1 }) Cliff(p, side);
            // Their feet at -220 vanish behind the edge of the deck, so they must come before
            // Arches.
            foreach (var (x, k) in new[] { (-590.0, 1.0), (-500, 0.75), (-30, 0.8), (50, 1.0), (420, 0.9), (560, 1.05) }) p.Add(Piece("Spruce"), x, -220, scale: k);
            Arches(p);
            p.Add(Gatehouse(), 216, -242, scale: 0.85);
            Drift(p, Pal.Snow.Light, 26);
            // Pools of light at the same four places as the stalls, and painted first so that the
            // stalls stand in them.
            foreach (double x in new[] { -640.0, -330, 330, 640 }) p.Fill(G.Ellipse(x, 6, 210, 70), Pal.Halo, 0.8, solid: false);
            p.Add(Booth(), -640, 6, scale: 1.15).Add(Booth(), 640, 6, scale: 1.15).Add(Piece("Cocoa"), -330, 16, scale: 1.5).Add(Piece("Bakery"), 330, 16, scale: 1.5).Add(Toll(), 0, 10, scale: 1.45);
            Bulbs(p, -236);
        }, [Floating("Larch"), Floating("Spruce"), Floating("Ice"), Floating("Larch"), Floating("Rock0")])
        {
            // Stage draws the first colour out to 0.72 of its ellipse and the second to 0.36, and
            // mixes its light from the last.
            Calm = "#5C9BE0", Ring = ["#8CC6F4", "#A9D9F8"],
            Evening = "#A9A8F2", IsSnowy = true,
            Whole = p => { River(p, Top, -Top); Planked(p); },
            // The bank of the river, with a frozen pool here and there.
            Across = p =>
            {
                Ground(p, "#DDEDF8");
                Patches(p, "#FFE3CC", 18, 190, 23, 0.75);
                Patches(p, "#8FDCE8", 20, 120, 5);
                // One closed bank of snow for each row: 13 points go right along its upper edge
                // and 13 come back along its lower. Twelve steps of 190 make 2280, which is Width
                // and 60 more at either end, so the rounded ends stay out of sight. Taking off
                // half of Height turns a row counted from the top into one counted from the
                // middle.
                foreach (var (i, row) in WideRows.Index()) p.Fill(G.Round(0.8,
                    [.. Enumerable.Range(0, 13).Select(x => new P(Left - 60 + x * 190, row - Height / 2 - 64 - 22 * Chance(x + i * 9))),
                        .. Enumerable.Range(0, 13).Select(x => new P(-Left + 60 - x * 190, row - Height / 2 + 66 + 10 * Chance(x + i * 7)))]),
                    "#FFFFFF");
            },
            Brook = Water, Sun = -230,
        };
    }
}
