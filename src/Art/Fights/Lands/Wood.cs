/*
 * Builds the forest land with its toll gates. Local functions draw a gate, a hazy fir and a mossy
 * trunk. The first painter lays the forest floor; the second goes from the low sun through two
 * rows of firs, trunks, gates and bushes to the boughs in front, and this order makes the depth.
 * Way paints the roads that belong to the gates and must agree with the second painter on where
 * those stand.
 */
namespace Brindlemoor.Art;

/// <summary>Green dusk below old trees; each tenth has a gate, and each gate a lantern.</summary>
partial record BattleLand
{
    static BattleLand Wood()
    {
        Tone bark = new("#6E6157", "#4B4244", "#352F39", "#221E2B"), moss = new("#A5C66A", "#76A052", "#4C7A49", "#2E5540");
        // high is the height of the posts, and beam, disc and lanterns are measured from it. With
        // 320 the beam lies at -286, the disc at -268 and the lanterns at -342, on top of the
        // posts.
        Pic Gate(double high)
        {
            const double half = 84;
            var p = new Pic().Rod(new(-half, 4), new(-half, -high), 20, Pal.DarkWood).Rod(new(half, 4), new(half, -high), 20, Pal.DarkWood);
            p.Rod(new(-half - 30, 34 - high), new(half + 30, 34 - high), 22, Pal.Wood)
                .Fill(G.Blob(new(-half - 34, 26 - high), new(-40, 12 - high), new(50, 14 - high), new(half + 34, 26 - high)), Pal.Snow.Light)
                .Two(G.Circle(0, 52 - high, 34), Pal.Red, 6).Fill(G.Circle(0, 52 - high, 21), Pal.White.Light);
            // Five slanting boards, 30 apart, reach from -80 to 74 and so fit between the posts at
            // -84 and 84.
            for (int i = 0; i < 5; i++) p.Fill(G.Poly(new(-74 + i * 30, -70), new(-46 + i * 30, -70), new(-52 + i * 30, -48), new(-80 + i * 30, -48)), i % 2 == 0 ? Pal.Red.Base : Pal.White.Light);
            var all = new Pic().Fill(G.Ellipse(0, 4, 120, 16), "#16402F", 0.45).Add(p.Outline(4), 0, 0);
            foreach (double x in new[] { -half, half })
            {
                // Light first, so that the lantern is painted over its own glow.
                Shine(all, x, -high - 18, 120);
                all.Add(Inked(new Pic().Two(G.Round(0.4, new(-18, 18), new(-20, -16), new(0, -30), new(20, -16), new(18, 18)), Pal.Iron, 4)
                    .Fill(G.Rect(-11, -13, 22, 26, 4), Pal.Window)),
                    x, -high - 22);
            }
            return all;
        }
        // In the haze, with its share of the snow.
        static void Fir(Pic p, double x, double high, string tone)
        {
            double w = high * 0.24;
            // One outline from the left foot over the tip to the right foot. The points at 0.7 and
            // 0.42 of w jut out past their neighbours above and make the ends of the boughs.
            p.Fill(G.Poly(new(x - w, 0), new(x - w * 0.5, -high * 0.42), new(x - w * 0.7, -high * 0.4), new(x - w * 0.26, -high * 0.74), new(x - w * 0.42, -high * 0.72),
                new(x, -high), new(x + w * 0.42, -high * 0.72), new(x + w * 0.26, -high * 0.74), new(x + w * 0.7, -high * 0.4),
                new(x + w * 0.5, -high * 0.42), new(x + w, 0)),
                tone);
            // The snow's outer corners lie on the slopes: the top tier is 0.42 w to a side at 0.28
            // of the height below the tip, hence 0.24 w at 0.16.
            p.Fill(G.Poly(new(x, -high), new(x + w * 0.24, -high * 0.84), new(x + w * 0.06, -high * 0.88), new(x - w * 0.08, -high * 0.82), new(x - w * 0.24, -high * 0.84)), "#F4FFEC", 0.8);
        }
        void Trunk(Pic p, double x, double w)
        {
            // w is half the trunk's width. The flat top at -700 is later hidden by the boughs,
            // which begin at -900.
            var trunk = new Pic().Two(G.Round(0.6, new(-w * 1.7, 12), new(-w, -60), new(-w * 0.86, -700), new(w * 0.86, -700), new(w, -60), new(w * 1.8, 14),
                new(w * 0.5, 2), new(-w * 0.4, 10)),
                bark, w * 0.3);
            trunk.Line(G.Curve(new(-w * 0.3, -60), new(-w * 0.1, -170), new(-w * 0.34, -300)), bark.Deep, 5).Line(G.Curve(new(w * 0.4, -90), new(w * 0.24, -200), new(w * 0.44, -290)), bark.Deep, 5);
            trunk.Two(G.Blob(new(-w * 1.5, 8), new(-w * 1.05, -44), new(-w * 0.5, -20), new(0, -34), new(w * 0.2, 6)), moss, 5);
            p.Add(trunk.Outline(4), x, 0);
        }
        return new(["#1E5A58", "#BFE08A"], "#76A263", p =>
        {
            Ground(p, "#5D8C5E");
            Patches(p, "#77A566", 24, 170, 5);
            Patches(p, "#467352", 18, 150, 33, 0.8);
            foreach (double x in new[] { -700.0, 0, 700 }) p.Fill(G.Ellipse(x, -330, 330, 150), Pal.Halo, 0.42, solid: false);
            Strew(p, 13, 17, 0, (q, x, y, i) =>
            {
                if (i % 3 == 0) q.Fill(G.Ellipse(x, y, 13, 7), "#8FBF6C").Fill(G.Ellipse(x + 15, y + 5, 9, 5), "#8FBF6C");
                else if (i % 3 == 1) q.Line($"M{G.N(x)} {G.N(y)}q9 -13 23 -9", "#33583F", 5).Line($"M{G.N(x + 8)} {G.N(y - 9)}l4 -11", "#33583F", 4);
                else q.Fill(G.Blob(new(x - 10, y), new(x, y - 7), new(x + 12, y - 2), new(x + 2, y + 5)), "#A98652");
            });
        }, p =>
        {
            // Where the wood is thin, the last of the day comes in.
            Orb(p, -250, -316, 84);
            // The paler, higher row comes first and so stands behind. Different seeds keep the
            // rows from matching. A fir of 430 becomes 0.72 * 430 = 309.6 high where Chance gives
            // 0, and 481.6 where it gives 1.
            foreach (var (high, tone, seed) in new[] { (430.0, "#8CC79A", 3), (330, "#5FA588", 40) }) Repeat(108,
                (x, i) => Fir(p, x + 40 * Chance(i + seed), high * (0.72 + 0.4 * Chance(i * 3 + seed)), tone));
            Repeat(360, (x, i) => Trunk(p, x + 60 * Chance(i + 3), 40 + 15 * Chance(i + 5)));
            // Way draws its roads at the same three x values, so a gate moved here needs its road
            // moved there.
            foreach (double x in new[] { -110.0, 640, -830 }) p.Add(Gate(320), x, 24);
            Repeat(180, (x, i) => p.Add(Piece(i % 3 == 0 ? "Fern" : i % 3 == 1 ? "Bush0" : "Tuft"), x + 40 * Chance(i), 18, scale: 0.75));
            // boughs hang into the picture
            p.Fill(G.Round(0.9, [new(Left - 90, -900), .. Enumerable.Range(0, 19).Select(i => new P(Left - 90 + i * 130, i % 2 == 0 ? -560 : -486)),
                new(-Left + 90, -900)]),
                "#2B6B55").Fill(G.Round(0.9, [new(Left - 90, -900), .. Enumerable.Range(0, 19).Select(i => new P(Left - 90 + i * 130, i % 2 == 0 ? -640 : -580)), new(-Left + 90, -900)]), "#1B4A42");
        }, [() => Piece("Spruce"), () => Piece("Spruce"), () => Piece("Bush0"), () => Piece("Fern"), () => Piece("Toadstool")])
        {
            // The toll is for this road.
            Way = p =>
            {
                foreach (double x in new[] { -110.0, 640, -830 })
                {
                    p.Fill(Lane(x, 66, 16), "#4E7A4F", 0.9).Fill(Lane(x, 66), "#B79A6A").Fill(Lane(x - 6, 44), "#CDB382", 0.8);
                    for (int i = 0; i < 26; i++)
                    {
                        // down is how far along the road a thing lies. The spread grows with it,
                        // from 100 across at 0 to 300 at 1. x isn't part of the seeds, so each
                        // road asks Chance for the same numbers.
                        double down = Chance(i + 7), y = Foot + 60 + down * 900, at = x + (Chance(i + 90) - 0.5) * 100 * (1 + 2 * down);
                        // Pebbles grow with down while leaves keep one size. Of the odd numbers,
                        // those divisible by three give orange leaves, the others green.
                        if (i % 2 == 0) p.Fill(G.Ellipse(at, y, 9 + 9 * down, 5 + 4 * down), "#9A7C50", 0.8);
                        else p.Fill(G.Blob(new(at - 12, y), new(at, y - 8), new(at + 14, y - 2), new(at + 2, y + 6)), i % 3 == 0 ? "#D98A4A" : "#8FBF6C");
                    }
                }
            },
            Evening = "#B4C4DA", Calm = "#5F8F62", Ring = ["#86B470", "#9CC67E"],
            Fence = (Pal.DarkWood, Pal.Red), IsSnowy = true, Lee = "#2F6350", Sun = -250, Brook = Water,
            Casts = [(-900, 46), (-540, 50), (-330, 34), (-40, 44), (200, 50), (520, 38), (900, 50)],
        };
    }
}
