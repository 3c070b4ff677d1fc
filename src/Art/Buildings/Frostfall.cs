/*
 * Builds the frozen fall as one picture, painted from back to front. Seven pillars are gathered in
 * a picture of their own, the pool in two more, and all are then laid into the whole between the
 * rock and the snow. What is added later covers what was there, so the order of the calls is the
 * depth.
 */
namespace Brindlemoor.Art;

/// <summary>The blue side's answer to the red side's waterfall: as high, as wide, and never late, as it is frozen.</summary>
public static partial class Land
{
    static readonly Tone Frost = new("#F4FCFF", "#C4EBFF", "#86C6FA", "#2F66C4");

    static Pic Frostfall()
    {
        var ice = new Pic { Shines = true };
        // it came down in one stream and froze in many, the thickest last
        foreach (var (i, (x, top, foot, half)) in new[] { (-76.0, -104.0, 4.0, 15.0), (36, -112, 4, 15), (-58, -150, 8, 19), (18, -154, 10, 20), (-38, -178, 14, 21),
            (-4, -180, 15, 21), (-20, -186, 20, 19) }.Index()) Pillar(i, x, top, foot, half);
        // one could skate below it
        P pool = new(-24, 24);
        // Grows 1.3 times as fast in width as in height: 19 more gives 130.7 by 52 around a sheet
        // of 106 by 33.
        string Pool(double more) => G.Ellipse(pool.X, pool.Y, 106 + 1.3 * more, 33 + more);
        var floor = new Pic().Fill(Pool(19), Pal.Snow.Shade, solid: false).Fill(Pool(15), "#FFFFFF", solid: false).Fill(Pool(2), Frost.Deep, solid: false);
        var sheet = new Pic { Shines = true }.Fill(Pool(0), Frost.Shade).Shifted(Pool(0), 0, 7, Frost.Base)
            .Fill(G.Ellipse(pool.X - 14, pool.Y + 12, 58, 11), Frost.Light, 0.8);
        foreach (P[] crack in new P[][] { [new(30, 28), new(46, 34), new(60, 29), new(74, 34)], [new(46, 34), new(50, 44)],
            [new(-120, 26), new(-104, 32), new(-92, 27)] }) sheet.Line(G.Line(crack), "#FFFFFF", 4);
        var whole = new Pic().Add(floor, 0, 0).Add(sheet, 0, 0);
        P lip = new(-20, -180);
        Notch(whole, lip, 56, 176, Ground.Glacier);
        Headwater(whole, lip, 52, -1, [Frost.Deep, Frost.Shade, Frost.Base]);
        // Only now, so that the pillars stand before the notch and the headwater, and the
        // shoulders and mounds of snow cover their ends.
        whole.Add(ice, 0, 0);
        Shoulders(whole, lip, 52);
        foreach (var (x, y, wide) in new[] { (-68.0, 16.0, 34.0), (-22, 22, 44), (28, 17, 34) }) whole.Two(G.Ellipse(x, y, wide, wide * 0.34), Pal.Snow, 5);
        whole.Points["LanternBlue"] = new(-20, -70);
        return whole;

        void Pillar(int i, double x, double top, double foot, double half)
        {
            // Across counts half widths from the middle, down runs from 0 at the top to 1 at the
            // foot: for the first pillar Q(1.2, 1) is (-58, 4).
            P Q(double across, double down) => new(x + half * across, top + (foot - top) * down);
            string pillar = G.Round(0.6, Q(-0.8, -0.02), Q(0.8, -0.02), Q(1, 0.4), Q(0.9, 0.7), Q(1.2, 1), Q(-1.2, 1), Q(-1, 0.66), Q(-1.05, 0.36));
            // The first two pillars are darker, as the later ones are painted over them.
            ice.Line(pillar, Frost.Deep, 3.4).Fill(pillar, i < 2 ? Frost.Shade : Frost.Base)
                .Inside(pillar, G.Rect(x + half * 0.3, top - 20, 2 * half, foot - top + 40), i < 2 ? Pal.Mix(Frost.Shade, Frost.Deep, 0.3) : Frost.Shade);
            // The remainders vary the gleam from pillar to pillar; it starts at 0.18 at the lowest
            // and ends at 0.44 at the highest, so it never turns over.
            ice.Line(G.Line(Q(-0.45, 0.1 + 0.04 * (i % 3)), Q(-0.45, 0.44 + 0.1 * (i % 4))), "#FFFFFF", 6);
        }
    }
}
