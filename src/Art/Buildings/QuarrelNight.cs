namespace Brindlemoor.Art;

/// <summary>Quarrel's east by night: the moon stands above it, and its snow is paler than that of the west.</summary>
public sealed partial class Ground
{
    static Pic Whitened(Pic p)
    {
        P mid = new(p.W / 2, p.H / 2);
        foreach (var (x, y, rx, strong) in new[] { (1090.0, 60.0, 620.0, 0.15), (1080, 380, 700, 0.12),
            (1420, -420, 640, 0.14), (1540, 600, 460, 0.1), (700, 1000, 560, 0.08) })
            p.Fill(G.Ellipse(mid.X + x, mid.Y + y, rx, rx * 0.56), Defs.Radial((0, "#7CA8F0", strong), (0.5, "#7CA0F0", 0.6 * strong), (1, "#7C98F0", 0)), solid: false);
        return p;
    }
}
