namespace Brindlemoor.Art;

/// <summary>Haymoor's last harvest: the snow came before the wagon did, and its sheaves still stand where they were tied.</summary>
public sealed partial class Ground
{
    /// <summary>Two loose rows before the village, thinner the farther they are from the fire.</summary>
    P[] Stooks => _map == 1 ?
    [
        new(620, 887), new(363, 855), new(174, 847), new(-22, 813), new(-263, 799), new(-460, 800), new(-1009, 732), new(-1286, 708),
        new(500, 958), new(294, 957), new(34, 938), new(-159, 914),
    ] : [];

    /// <summary>What the scythe has left around them looks out of the snow.</summary>
    void Gleaned(Pic p, P mid)
    {
        string stalks = "";
        foreach (var (n, at) in Stooks.Index())
            for (int i = 0; i < 22; i++)
            {
                double turn = Math.Tau * Chance(n * 60 + i + 5100), far = 0.35 + 0.65 * Chance(n * 60 + i + 5130);
                P q = at + mid + new P(Math.Cos(turn) * 150 * far, Math.Sin(turn) * 58 * far);
                stalks += G.Line(q, q + new P(-3, -11)) + G.Line(q + new P(7, 1), q + new P(9, -9));
            }
        if (stalks != "") p.Line(stalks, Tilled.Shade, 3.4, 0.8);
    }

    /// <summary>Five sheaves that lean together below a little snow.</summary>
    static Pic Stook()
    {
        var p = new Pic();
        foreach (var (x, y, lean) in new[] { (-15.0, -9.0, 6.0), (17, -9, -7), (-33, 0, 17), (34, 0, -17), (1, 6, 0) }) p.Add(Sheaf(), x, y, lean);
        p.Fill(G.Blob(new(-29, -82), new(-22, -98), new(-2, -106), new(21, -99), new(30, -83), new(19, -79), new(9, -87), new(-3, -77), new(-15, -86)), Pal.Snow.Light);
        return new Pic().Cast(p).Add(p.Outline(3, Art.Land.SoftInk), 0, 0);
    }

    static Pic Sheaf()
    {
        Tone gold = Pal.Mix(Pal.Straw, Thatch, 0.6);
        var p = new Pic().Two(G.Round(0.4, new(-19, 0), new(0, 4), new(19, 0), new(9, -54), new(18, -86), new(0, -96), new(-18, -86), new(-9, -54)), gold, 6);
        p.Line(G.Line(new(-4, -46), new(-9, -6)) + G.Line(new(4, -46), new(8, -4)) + G.Line(new(3, -62), new(7, -80)), gold.Shade, 3.4);
        return p.Line(G.Line(new(-10, -54), new(10, -54)), gold.Deep, 6);
    }
}
