namespace Brindlemoor.Art;

/// <summary>How quiet Warmwater's lesser waters are.</summary>
public sealed partial class Ground
{
    /// <summary>Two waters lead the eye by day, the ring around the fire and the bath: all others are as pale and green as their banks, and by night they shine less.</summary>
    string Quiet(string water) => _isByNight ? Pal.Mix(water, "#1F6FA0", 0.32) : Pal.Mix(water, "#C9E6CC", 0.58);

    /// <summary>A pond far from the fire shines as the bath does, only less: clear along its bank, deep in its middle, with ripples and the light of the lantern on its left.</summary>
    static void Glimmer(Pic p, P at, double rx)
    {
        string Pool(double k) => Rough(at + new P(0, 4), rx * k, rx * 0.5 * k, at.X, 0.05);
        p.Fill(Pool(0.98), "#5CF6E4", 0.4);
        foreach (var (k, strength) in new[] { (0.82, 0.2), (0.6, 0.26), (0.36, 0.24) }) p.Fill(Pool(k), "#0A3C70", strength);
        if (rx < 60) return;
        Ripples(p, at, rx, "#A8FFF0");
        for (int i = 0; i < 6; i++) p.Inside(Pool(0.95), G.Ellipse(at.X - 0.62 * rx + 3 * (i % 2), at.Y - 0.16 * rx + 9 * i, 20 - 2 * i, 3), "#FFB04C", 0.9 - 0.1 * i);
    }

    static void Ripples(Pic p, P at, double rx, string colour)
    {
        foreach (var (x, y, wide) in new[] { (0.3, -0.24, 0.16), (0.52, 0.04, 0.2), (0.06, 0.14, 0.18), (0.3, 0.3, 0.14) })
            if (at + new P(x, y) * rx is var on)
                p.Line(G.Curve(on - new P(wide * rx, -2), on - new P(0.3 * wide * rx, 2), on + new P(0.3 * wide * rx, 1), on + new P(wide * rx, -2)), colour, 3.4, 0.7);
    }
}
