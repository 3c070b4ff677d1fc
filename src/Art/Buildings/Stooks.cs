namespace Brindlemoor.Art;

/// <summary>Haymoor's last harvest: the snow came before the wagon did, and its sheaves still stand where they were tied.</summary>
public sealed partial class Ground
{
    /// <summary>Three and three, the first behind the wagon: before it the eye finds its way over the field to the fire.</summary>
    (int Size, P At)[] Stooks => _map == 1 ?
    [
        (0, new(922, 836)), (1, new(1012, 884)), (0, new(902, 950)),
        // and one where he hasn't been yet
        (1, new(1232, 796)), (0, new(1328, 846)), (1, new(1222, 886)),
    ] : [];

    static readonly Tone Shorn = new("#FBD67A", "#F0BE52", "#CC9034", "#9C7038");

    /// <summary>Five sheaves that lean together below a little snow.</summary>
    internal static Pic Stook(double size)
    {
        var p = new Pic();
        foreach (var (x, y, lean) in new[] { (-15.0, -9.0, 6.0), (17, -9, -7), (-33, 0, 17), (34, 0, -17), (1, 6, 0) }) p.Add(Sheaf(Pal.Mix(Pal.Straw, Thatch, 0.6)), x, y, lean);
        p.Fill(G.Blob(new(-29, -82), new(-22, -98), new(-2, -106), new(21, -99), new(30, -83), new(19, -79), new(9, -87), new(-3, -77), new(-15, -86)), Pal.Snow.Light);
        p = new Pic().Add(p, 0, 0, scale: size);
        p = new Pic().Cast(p).Add(p.Outline(3), 0, 0);
        // people go round it
        p.Points["Room"] = new(52 * size, 24 * size);
        return p;
    }

    static Pic Sheaf(Tone gold)
    {
        var p = new Pic().Two(G.Round(0.4, new(-19, 0), new(0, 4), new(19, 0), new(9, -54), new(18, -86), new(0, -96), new(-18, -86), new(-9, -54)), gold, 6);
        p.Line(G.Line(new(-4, -46), new(-9, -6)) + G.Line(new(4, -46), new(8, -4)) + G.Line(new(3, -62), new(7, -80)), gold.Shade, 3.4);
        return p.Line(G.Line(new(-10, -54), new(10, -54)), gold.Deep, 6);
    }
}
