namespace Brindlemoor.Art;

/// <summary>A bridge that leads straight away from whoever looks: one sees all its planks, and that it is arched.</summary>
public sealed partial class Ground
{
    static void Humpback(Pic p, P at, double half, double reach)
    {
        const double high = 24, rail = 23;
        double wide = half * 1.32, far = reach * 0.84;
        // wider at both ends, as if to welcome people
        P On(double t, double side, double up = 0) => at + new P(side * wide * (1 + 0.2 * t * t), far * t - high * (1 - t * t) - up);
        P[] Edge(double side, double up = 0) => [.. Enumerable.Range(0, 13).Select(i => On(i / 6.0 - 1, side, up))];
        string deck = G.Poly([.. Edge(-1), On(1, -1, -6), On(1, 0, -11), On(1, 1, -6), .. Edge(1).Reverse()]);
        p.Fill(G.Round(0.5, On(-0.3, 1), On(-0.2, 1) + new P(18, 6), On(0.4, 1) + new P(20, 4), On(0.5, 1)), "#0E4C63", 0.42).Line(deck, Pal.Ink, 8).Fill(deck, Pal.Wood.Shade);
        const int planks = 7;
        for (int i = 0; i < planks; i++)
        {
            double from = i * 2.0 / planks - 1, to = (i + 1) * 2.0 / planks - 1;
            // what leads down to us lies in the light
            p.Fill(G.Poly(On(from, -1), On(to, -1), On(to, 1), On(from, 1)), Pal.Mix(Pal.Wood.Base, Pal.Wood.Light, i < 4 ? 0.1 : i % 3 == 1 ? 0.4 : 0.75));
        }
        // worn hollow in the middle, where everybody walks
        for (int i = 1; i < planks; i++)
            if (i * 2.0 / planks - 1 is var t) p.Line(G.Curve(On(t, -1), On(t, 0, -5), On(t, 1)), Pal.Wood.Shade, 3.4);
        foreach (int side in new[] { -1, 1 })
        {
            double[] posts = [-0.94, 0, 0.94];
            foreach (double t in posts) p.Line(G.Line(On(t, side), On(t, side, rail)), Pal.Ink, 15).Line(G.Line(On(t, side), On(t, side, rail)), Pal.DarkWood.Light, 8);
            string hand = G.Curve(Edge(side, rail - 6));
            p.Line(hand, Pal.Ink, 15).Line(hand, Pal.Wood.Base, 8).Line(G.Curve(Edge(side, rail - 2)[2..^2]), "#FFFFFF", 6);
            foreach (double t in posts) p.Line(G.Line(On(t, side, rail + 3), On(t, side, rail + 4)), Pal.Ink, 17).Line(G.Line(On(t, side, rail + 3), On(t, side, rail + 4)), "#FFFFFF", 11);
        }
    }
}
