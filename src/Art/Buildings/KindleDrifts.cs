namespace Brindlemoor.Art;

/// <summary>What the wind has piled up on Kindle's open snow: few and large, each with a side in the sun and one in the shade.</summary>
public sealed partial class Ground
{
    sealed record Windrow(P At, double Half)
    {
        const double Summit = -0.18;
        double High => 0.4 * Half;
        public P Peak => Back(Summit);
        public P Foot => At + new P(0, 0.16 * Half);
        public string Whole => G.Poly([.. Between(-1, 1).Select(Back), .. Between(1, -1).Select(Front)]);
        /// <summary>What sees the sun, as far as the ridge that comes down to the front in a bow.</summary>
        public string Sunny => G.Poly([.. Between(-1, Summit).Select(Back), .. Between(0, 1).Select(Ridge), .. Between(0.16, -1).Select(Front)]);

        P Back(double t) => At + new P(Half * t, -High * Math.Pow(Math.Sin(Math.PI * Math.Pow((t + 1) / 2, 0.78)), 1.4));
        P Front(double t) => At + new P(Half * t, 0.16 * Half * Math.Pow(1 - t * t, 0.8));
        P Ridge(double t) => P.Mix(Peak, Front(0.16), t) + new P(0.1 * Half * Math.Sin(Math.PI * 1.5 * t) * (1 - 0.5 * t), 0);
        static IEnumerable<double> Between(double from, double to) => Enumerable.Range(0, 25).Select(i => from + (to - from) * i / 24);
    }

    /// <summary>A great one, and before it a small one.</summary>
    static Windrow[] Windrows(P at, double half, int seed) => [new(at, half), new(at + new P((seed % 2 == 0 ? -0.62 : 0.66) * half, 0.13 * half), 0.5 * half)];

    void Snowdrift(Pic p, P at, double half, int seed)
    {
        string shade = Pal.Mix(Lee, "#5C88DC", 0.3);
        foreach (var drift in Windrows(at, half, seed))
        {
            p.Fill(G.Ellipse(drift.At.X + 0.34 * drift.Half, drift.At.Y + 0.1 * drift.Half, 1.05 * drift.Half, 0.2 * drift.Half),
                Defs.Radial((0, shade, 0.7), (0.6, shade, 0.4), (1, shade, 0)), solid: false);
            p.Fill(drift.Whole, Defs.Along(drift.Peak, drift.Foot, (0, shade, 0.9), (0.6, shade, 0.6), (1, shade, 0)));
            p.Fill(drift.Sunny, Defs.Along(drift.Peak, drift.Foot, (0, "#FFFFFF", 1), (0.6, Sunlit, 0.9), (1, Sunlit, 0)));
        }
    }
}
