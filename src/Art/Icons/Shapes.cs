namespace Brindlemoor.Art;

/// <summary>Shapes that many small things are made of, and what every icon ends with.</summary>
public static class Shapes
{
    public static Pic Done(this Pic p) => p.Outline(5);

    /// <summary>The whole drawing turned: a thing is drawn upright and then laid into its square.</summary>
    public static Pic Turned(this Pic p, double turn, double scale = 1, double x = 0, double y = 0) => new Pic().Add(p, x, y, turn, scale);

    /// <summary>A thick line that counts as a body: ropes, vines, roots, snakes. It runs smoothly through the points.</summary>
    public static string Band(double from, double to, params P[] pts)
    {
        const int steps = 10;
        var middle = new List<P>();
        P At(int i) => pts[Math.Clamp(i, 0, pts.Length - 1)];
        for (int i = 0; i < pts.Length - 1; i++)
            for (int s = 0; s < steps; s++) middle.Add(Spline(At(i - 1), At(i), At(i + 1), At(i + 2), s / (double)steps));
        middle.Add(pts[^1]);
        var left = new List<P>();
        var right = new List<P>();
        for (int i = 0; i < middle.Count; i++)
        {
            P d = middle[Math.Min(i + 1, middle.Count - 1)] - middle[Math.Max(i - 1, 0)];
            P n = new P(-d.Y, d.X) * ((from + (to - from) * i / (middle.Count - 1)) / 2 / Math.Max(d.Length, 0.01));
            left.Add(middle[i] + n);
            right.Add(middle[i] - n);
        }
        right.Reverse();
        return G.Poly([.. left, .. right]);
    }

    static P Spline(P a, P b, P c, P d, double t) =>
        (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) * 0.5;

    /// <summary>An open ring; its inner edge gets ink too.</summary>
    public static string Ring(double x, double y, double r, double inner) =>
        G.Circle(x, y, r) + $"M{G.N(x + inner)} {G.N(y)}A{G.N(inner)} {G.N(inner)} 0 1 0 {G.N(x - inner)} {G.N(y)}A{G.N(inner)} {G.N(inner)} 0 1 0 {G.N(x + inner)} {G.N(y)}Z";

    /// <summary>Petals, teeth or rays around a middle: one shape, turned n times.</summary>
    public static Pic Around(this Pic p, int n, string d, string fill, double start = 0)
    {
        for (int i = 0; i < n; i++) p.Fill(d, fill, xf: $"rotate({G.N(start + i * 360.0 / n)})");
        return p;
    }

    public static Pic Shine(this Pic p, params P[] at) => p.Line(G.Curve(at), "#FFFFFF", 6, 0.85);
}
