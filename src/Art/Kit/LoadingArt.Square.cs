/*
 * Paints the festive square of one village as a single wide picture. Square works from far to near
 * on one canvas, so the order of its calls is the depth of the scene: sky, hills, houses, trees,
 * furnace and landmark, lamps, shops, front trees. The tables Around and Trees hold the places in
 * screen coordinates, and Lights hangs the lamps. Sky, woods and snow come from helpers shared
 * with the other scenes of this class.
 */
namespace Brindlemoor.Art;

partial class LoadingArt
{
    public const int Squares = 4;

    /// <summary>The square of a village on the evening of a feast: around its middle, where the gifts lie, stand its houses and what it is known for.</summary>
    public static Pic Square(int village)
    {
        // The village is an index into Ground.Lands and picks roofs, trees and landmark; the land
        // chosen must have a landmark.
        var (p, view, face) = (new Pic(), View.Wide, Ground.Lands[village]);
        p.Fill(G.Rect(view.Left, 0, view.Width, view.Height), Defs.Down((0, "#141C5C", 1), (0.26, "#2F4BAE", 1), (0.47, "#7F7FDC", 1), (0.6, "#F0B4B4", 1), (1, "#F0B4B4", 1)));
        Stars(p, view);
        RevealArt.Aurora(p, (view.Left, view.Width), 760, 600, "#54F0C0", "#8A6CFF", 0.9 + village, 0.4);
        Mountains(p, "#5C6FC4", "#EEF2FF", "#B9A8E4");
        FarWood(p, 1120, 80, "#6B78CC");
        FarWood(p, 1176, 110, "#4A5CAE");
        Drift(p, 1196, 16, "#E3E6FC", "#C6D0F6");
        // Kind 1 falls back to the first roof where a land has no other one; kind 2 hands the
        // missing tone on, which Cottage accepts as null.
        foreach (var (x, y, scale, kind) in Around) Home(p, kind == 0 ? Buildings.Cottage(2, face.Roof) : kind == 1
            ? Buildings.Longhouse(2, face.OtherRoof ?? face.Roof) : Buildings.Cottage(3, face.OtherRoof),
            x, y, scale);
        // The trees are split at 1700 by where they stand. These are behind the square and of the
        // village's own kind; the two at 1960 are large pines, painted near the end to stand in
        // front.
        foreach (var (x, y, scale) in Trees.Where(static tree => tree.Y < 1700)) p.Add(MapVisuals.Piece(face.Trees[0]), x, y, scale: scale);
        Drift(p, 1440, 14, "#EFF1FF", "#B4BEEE");
        RevealArt.Glow(p, 540, 1650, 1700, 300, "#E8CFC4", 1);
        RevealArt.Glow(p, 540, 1640, 1300, 330, "#FFD98A", 0.9);
        p.Add(Buildings.Furnace(8, village), -270, 1500, scale: 1.35).Add(MapVisuals.Piece(face.Landmark!), 1330, 1520, scale: village == 1 ? 1.15 : 1.35);
        Lights(p);
        foreach (var (name, x, y) in new[] { ("Toys", -1010.0, 1560.0), ("Bakery", 2080, 1560) }) p.Fill(G.Ellipse(x, y - 60, 330, 200), Pal.Halo, 0.8, solid: false)
            .Add(Named(name), x, y, scale: 1.7);
        foreach (var (x, y, scale) in Trees.Where(static tree => tree.Y >= 1700)) p.Add(Land.Pine((int)Math.Abs(x) / 10 % 2, scale), x, y);
        p.Fill(G.Rect(view.Left, 1560, view.Width, 360), Defs.Down((0, "#3A2F86", 0), (1, "#3A2F86", 0.55)), solid: false);
        // All was painted in screen coordinates, which begin left of 0 in a wide view, so it is
        // shifted by -view.Left to start at 0 and cut to the canvas.
        return new Pic(view.Width, view.Height).Clipped(new Pic().Add(p, -view.Left, 0), 0, 0, G.Rect(0, 0, view.Width, view.Height));
    }

    static readonly (double X, double Y, double Scale, int Kind)[] Around =
    [
        (-1500, 1330, 1, 0), (-840, 1310, 1.05, 1), (-420, 1270, 0.7, 0), (100, 1268, 0.72, 1), (440, 1256, 0.6, 0), (860, 1264, 0.7, 2), (1780, 1316, 1.1, 2), (2420, 1330, 1.05, 1),
    ];

    static readonly (double X, double Y, double Scale)[] Trees =
    [
        (-1240, 1330, 1.2), (-1130, 1370, 1.5), (-620, 1330, 1.1), (-90, 1290, 0.9), (270, 1276, 0.8), (660, 1280, 0.85), (1060, 1310, 1.1), (1560, 1340, 1.3),
        (2080, 1330, 1.2), (2190, 1370, 1.5), (2680, 1360, 1.4),
        (-1620, 1960, 4.2), (2700, 1960, 4.3),
    ];

    /// <summary>Strings of coloured lamps from post to post over the whole square.</summary>
    static void Lights(Pic p)
    {
        Tone[] glass = [Pal.Yellow, Pal.Red, Pal.Teal, Pal.Orange, Pal.Pink];
        // Nobody who stands in the middle has one behind his head.
        double[] posts = [-1240, -640, -40, 1120, 1720, 2320];
        // The posts stand on 1510 and are 400 high, so their tops are at 1110 and the cords below
        // begin 10 under them.
        foreach (var x in posts) p.Add(new Pic().Rod(new(0, 0), new(0, -400), 13, Pal.DarkWood).Two(G.Circle(0, -404, 13), Pal.Yellow, 4).Outline(4), x, 1510);
        foreach (var (from, to) in posts.Zip(posts.Skip(1)))
        {
            // A sagging cord: 4 * t * (1 - t) is 0 at both posts and 1 halfway, so it hangs from
            // 1120 down to 1216.
            P At(double t) => new(from + (to - from) * t, 1120 + 4 * t * (1 - t) * 96);
            p.Line(G.Curve([.. Enumerable.Range(0, 9).Select(i => At(i / 8.0))]), Pal.Ink, 5);
            // Rounding down keeps the lamps at least 84 apart. The first span of 600 gives 7 parts
            // and, as the loop leaves out both ends, 6 lamps; a span under 168 would get none.
            var count = (int)((to - from) / 84);
            for (var i = 1; i < count; i++)
            {
                var (at, tone) = (At((double)i / count), glass[i % glass.Length]);
                p.Fill(G.Circle(at.X, at.Y + 16, 46), Defs.Radial((0, tone.Light, 0.75), (1, tone.Light, 0)), solid: false)
                    .Add(new Pic().Two(G.Ellipse(0, 17, 11, 14), tone, 3).Fill(G.Circle(-3, 12, 3.4), "#FFFFFF").Outline(3), at.X, at.Y);
            }
        }
    }
}
