namespace Brindlemoor.Art;

/// <summary>Quarrel's snow by night: plum in the west, and in the east as pale as the moon above it.</summary>
public sealed partial class Ground
{
    /// <summary>It lies on the snow alone: rock and ways are drawn over it, and keep their edges.</summary>
    static void Snowlight(Pic p, P mid)
    {
        var light = new Pic { Shines = true };
        foreach (var (x, y, rx, colour, strong) in new[] { (1090.0, 60.0, 620.0, "#7CA8F0", 0.15), (1080, 380, 700, "#7CA8F0", 0.12), (1420, -420, 640, "#7CA8F0", 0.14),
            (1540, 600, 460, "#7CA8F0", 0.1), (700, 1000, 560, "#7CA8F0", 0.08), (1840, 80, 1500, "#84A8F4", 0.2), (-1120, 160, 900, "#D0384A", 0.06),
            (-1840, 80, 1500, "#A43078", 0.16) })
            light.Fill(G.Ellipse(mid.X + x, mid.Y + y, rx, rx * (rx > 1000 ? 1.4 : 0.6)), Defs.Radial((0, colour, strong), (0.5, colour, 0.6 * strong), (1, colour, 0)), solid: false);
        p.Add(light, 0, 0);
    }

    /// <summary>Around the stalls it is white in their light: as golden as the paving beside it, only its edge would be left.</summary>
    void StalllitSnow(Pic p, P mid)
    {
        var light = new Pic { Shines = true };
        foreach (var (_, at) in Corners.Where(static one => one.Kind.StartsWith("Stall", StringComparison.Ordinal)))
            light.Fill(G.Ellipse(mid.X + at.X, mid.Y + at.Y + 20, 270, 170),
                Defs.Radial((0, "#D8B8AC", 1), (0.4, "#C4A8B0", 1), (0.7, "#887CAC", 0.9), (1, "#5C5894", 0)), solid: false);
        p.Add(light, 0, 0);
    }

    /// <summary>The fire on the lawn behind the castle, seen most of all in the east. It ends where the snow begins: green light on that would be water.</summary>
    internal static Pic FirelitLawn()
    {
        var land = Of(2);
        var p = MeadowSheet;
        P mid = new(p.W / 2, p.H / 2);
        var light = new Pic();
        foreach (var (x, y, rx, ry, strong) in new[] { (-144.0, -160.0, 480.0, 360.0, 0.7), (360, -136, 680, 420, 1) })
            light.Fill(G.Ellipse(mid.X + x, mid.Y + y, rx, ry), Defs.Radial((0, "#FFFFFF", strong), (0.5, "#FFFFFF", 0.6 * strong), (1, "#FFFFFF", 0)), solid: false);
        return p.Clipped(light, 0, 0, land.Meadowland(mid).Edge(-4));
    }
}
