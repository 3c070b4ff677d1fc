namespace Brindlemoor.Art;

/// <summary>Warmwater's grass has the same backs as the snow around it.</summary>
public sealed partial class Ground
{
    /// <summary>On the slope between the fountain, the bath and the fire, where nothing stands.</summary>
    static readonly (P At, double Half, int Seed)[] Hillocks = [(new(590, 292), 150, 3), (new(900, 236), 110, 6), (new(-420, -640), 90, 9)];

    /// <summary>Bright towards the sun up to its crest, and deep green behind that.</summary>
    static void Hillock(Pic p, P at, double half, int seed)
    {
        const string lit = "#CDF08E", shade = "#2C8460";
        double high = half * 0.28;
        var (_, beside) = Piled(at, half, high, seed);
        p.Inside(beside(-high * 3.6, -40), G.Ellipse(at.X - half * 0.1, at.Y - high * 0.8, half * 0.9, high * 2.2), Defs.Radial((0, lit, 0.8), (0.5, lit, 0.5), (1, lit, 0)));
        p.Inside(beside(high * 2.6, 60), G.Ellipse(at.X + half * 0.08, at.Y - high * 0.6, half * 0.96, high * 2), Defs.Radial((0, shade, 0.5), (0.5, shade, 0.34), (1, shade, 0)));
    }
}
