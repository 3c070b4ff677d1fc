namespace Brindlemoor.Art;

/// <summary>What lies and grows between the houses.</summary>
public static class Land
{
    static readonly Tone Pine1 = new("#5FB08C", "#33836F", "#235F62", "#193F50"), Pine2 = new("#58A79B", "#2F7577", "#22566A", "#193F50");

    /// <summary>One skirt of a pine with its snow.</summary>
    public static Pic Boughs(Pic p, double y, double w, double h, Tone t)
    {
        p.Two(G.Round(0.55, new(0, y - h), new(w * 0.55, y - h * 0.42), new(w, y), new(w * 0.5, y + 7), new(0, y + 11), new(-w * 0.5, y + 7), new(-w, y), new(-w * 0.55, y - h * 0.42)), t, 8);
        return p.Fill(G.Round(0.8, new(0, y - h - 2), new(w * 0.42, y - h * 0.46), new(w * 0.24, y - h * 0.40), new(w * 0.06, y - h * 0.24), new(-w * 0.18, y - h * 0.38), new(-w * 0.42, y - h * 0.16), new(-w * 0.66, y - h * 0.30)), Pal.Snow.Light);
    }

    public static Pic Pine(int kind = 0)
    {
        var p = new Pic().Two(G.Rect(-9, -26, 18, 28, 4), Pal.DarkWood, 4);
        foreach (var (y, w, h) in new[] { (-18.0, 52.0, 66.0), (-58, 42, 58), (-94, 31, 54) }) Boughs(p, y, w, h, kind % 2 == 0 ? Pine1 : Pine2);
        return new Pic().Fill(G.Ellipse(22, 2, 50, 15), "#5B7FC0", 0.33).Add(p.Outline(4), 0, 0);
    }

    public static Pic Bush(bool berries = false)
    {
        var p = new Pic().Two(G.Blob(new(-40, -4), new(-36, -32), new(-10, -46), new(22, -42), new(42, -20), new(36, 0), new(0, 6)), Pine1, 8);
        p.Fill(G.Blob(new(-34, -30), new(-10, -52), new(24, -46), new(38, -26), new(20, -30), new(6, -24), new(-8, -32), new(-22, -22)), Pal.Snow.Light);
        if (berries) foreach (var (x, y) in new[] { (-20.0, -12.0), (4, -10), (24, -14) }) p.Fill(G.Circle(x, y, 5.4), Pal.Red.Base);
        return p;
    }
}
