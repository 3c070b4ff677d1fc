namespace Brindlemoor.Art;

/// <summary>Beyond the lamps of the first two villages the moon lies on the snow, and the woods throw long shadows over it.</summary>
public sealed partial class Ground
{
    public static Pic MoonlitSnow()
    {
        var ground = Of(0);
        Pic whole = new(4400, 2300), snow = new(whole.W, whole.H);
        P mid = new(whole.W / 2, whole.H / 2);
        ground.Moonbeams(snow, mid, 1);
        ground.Moonlit(snow, mid, 0.6);
        snow.Line(ShoreOf(Lake.At + mid, 1.05), "#C4D8FF", 20, 0.3);
        // rock stays dark, and parts the snow above it from that below
        return whole.Fading(new Pic(whole.W, whole.H).Behind(snow, string.Concat(ground.Slopes.Select((bank, i) => Bare(Moved(bank, mid), i * Seeds)))), 300, 160);
    }

    /// <summary>What is nearer to the fire has its light.</summary>
    void Moonbeams(Pic snow, P mid, double strength)
    {
        const string moon = "#7FA4FA";
        snow.Fill(G.Ellipse(mid.X, mid.Y + 40, 2200, 1150), Defs.Radial((0, moon, 0), (0.42, moon, 0), (0.62, moon, 0.42 * strength), (0.86, moon, 0.5 * strength), (1, moon, _map == 1 ? 0 : 0.3 * strength)));
        Pic shadows = new();
        foreach (var (name, at) in Chosen())
            foreach (var (foot, high) in Art.Land.Trees(name.Split(' ')[0]).Where(tree => !InLanterns(at + tree.Foot))) shadows.Fill(Fallen(at + foot + mid, high), "#1A2878");
        snow.Add(shadows, 0, 0, opacity: 0.7 * strength);
    }

    /// <summary>Where children sledge below their string of lamps, no tree throws a shadow.</summary>
    bool InLanterns(P q) => _map == 0 && q is { X: > -2000 and < -1080, Y: > -640 and < -40 };

    /// <summary>As long as the moon is low.</summary>
    static string Fallen(P foot, double high)
    {
        P way = new P(1.2, 0.5) * high, side = new P(-0.1, 0.12) * high;
        return G.Round(0.7, foot - side * 0.4, foot + way * 0.3 - side, foot + way, foot + way * 0.3 + side, foot + side * 0.4);
    }
}
