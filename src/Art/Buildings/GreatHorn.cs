/*
 * Draws a curved horn resting on a stone, with a small figure at its narrow end. One cubic curve
 * carries the whole horn: the local functions turn a position t from 0 (mouthpiece) to 1 (opening)
 * into a point, a direction and a width, and tube, bands and rim are cut from these, so moving a
 * point of the curve moves them together. Stone, horn and figure are then added in that order,
 * later ones over earlier ones.
 */
namespace Brindlemoor.Art;

/// <summary>The blue side's answer to the great bell: it is blown whenever that has been rung, and a little longer.</summary>
public static partial class Land
{
    static Pic GreatHorn()
    {
        Tone blue = Ground.Azure, brass = new("#FFE9A0", "#FBBF45", "#D98A2C", "#8C4A22"), stone = new("#CFE4FF", "#8CB6F4", "#5A86DA", "#33539E");
        // from the mouth of whoever blows it to where it comes out
        P[] bow = [new(120, -42), new(24, -6), new(-84, -44), new(-92, -176)];
        P On(double t) => bow[0] * Math.Pow(1 - t, 3) + bow[1] * (3 * t * Math.Pow(1 - t, 2)) + bow[2] * (3 * t * t * (1 - t)) + bow[3] * (t * t * t);
        // Unit direction, from the points 0.01 before and after; at both ends this reaches just
        // past 0 and 1, where the polynomial still holds.
        P Way(double t) => On(t + 0.01) - On(t - 0.01) is var way ? way * (1 / way.Length) : default;
        // Half the width: 6 at the mouthpiece, about 18 midway and 70 at the opening, as the fifth
        // power counts only near the end.
        static double Half(double t) => 6 + 22 * t + 42 * Math.Pow(t, 5);
        P Side(double t, double across) => On(t) + new P(-Way(t).Y, Way(t).X) * (across * Half(t));
        string Part(double from, double to, double wide = 1)
        {
            double[] steps = [.. Enumerable.Range(0, 25).Select(i => from + (to - from) * i / 24)];
            // Down one side and back along the other, so that the outline doesn't cross itself.
            return G.Poly([.. steps.Select(t => Side(t, -wide)), .. steps.Reverse().Select(t => Side(t, wide))]);
        }
        // An ellipse seen aslant: for k = 1 it reaches 70 across the horn, but only 26 along it.
        string Mouth(double k) => G.Blob([.. Enumerable.Range(0, 24).Select(i => Math.Tau * i / 24).Select(a => On(1) + (Side(1, k) - On(1)) * Math.Cos(a) + Way(1) * (26 * k * Math.Sin(a)))]);

        // it lies on a stone as blue as itself
        var rest = new Pic().Two(G.Round(0.25, new(-112, 6), new(-104, -34), new(-66, -62), new(-6, -50), new(34, -24), new(46, 8), new(-30, 18)), stone, 9)
            .Fill(G.Poly(new(-104, -34), new(-66, -62), new(-48, -36), new(-76, -10)), stone.Light).Line(G.Line(new(-48, -36), new(-6, -50)), stone.Light, 4)
            .Line(G.Line(new(-48, -36), new(-34, 12)), stone.Shade, 4);
        var horn = new Pic().Two(Part(0, 1), blue, 9).Line(G.Curve([.. Enumerable.Range(0, 9).Select(i => Side(0.44 + 0.058 * i, 0.5))]), "#FFFFFF", 6, 0.8);
        var gilt = new Pic { Shines = true };
        // At 1.12 times the width the bands stand out beyond the tube on both sides.
        foreach (var (from, to) in new[] { (0.0, 0.06), (0.3, 0.36), (0.62, 0.69) }) gilt.Two(Part(from, to, 1.12), brass, 4);
        gilt.Two(Mouth(1.1), brass, 5);
        // The dark opening must come after the gilt: at 0.86 against 1.1 it leaves a ring of brass
        // as the rim.
        horn.Add(gilt, 0, 0).Fill(Mouth(0.86), blue.Deep).Inside(Mouth(0.86), G.Ellipse(On(1).X + 10, On(1).Y + 22, 46, 20), blue.Shade);
        var whole = new Pic().Add(Proud(rest), 0, 0).Add(Proud(horn), 0, 0)
            .Add(Human.Still(Grandchild with { Hat = Hats.Beanie, HatTone = blue, Cloth = blue, Scarf = Pal.Yellow, Hands = Pal.White },
                new() { Near = 96, Far = 84, Body = -6 }, mood: "Glad"),
                138, 14, scale: 0.66);
        whole.Banked((-112, 10, 40), (-70, 18, 32), (40, 14, 30));
        // Equals the last point of the bow, so it follows the opening when that is moved.
        whole.Points["LanternBlue"] = On(1);
        whole.Points["Room"] = new(130, 40);
        return whole;
    }
}
