namespace Brindlemoor.Art;

/// <summary>Haymoor's last harvest: the snow came before the wagon did, and its sheaves still stand where they were tied.</summary>
public sealed partial class Ground
{
    /// <summary>In three groups before the village: those in front are the largest, and between them the eye finds its way to the fire.</summary>
    (int Size, P At)[] Stooks => _map == 1 ?
    [
        (2, new(-500, 806)), (2, new(-392, 786)), (1, new(-318, 846)),
        (2, new(300, 806)), (1, new(402, 852)), (1, new(214, 872)), (0, new(322, 958)),
        (1, new(756, 884)), (0, new(668, 970)),
    ] : [];

    static readonly Tone Swathed = new("#FFF0B8", "#F7CF74", "#D9A050", "#B48A68");

    /// <summary>Where a row of stubble lies at that height: all of them run towards the fire at which people eat.</summary>
    static P Swath(double row, double y) => new(20 + 84 * row * Math.Pow((y - 330) / 430, 1.5), y);

    /// <summary>What the scythe has left looks out of the snow, in rows that the wind has swept here and there.</summary>
    void Gleaned(Pic p, P mid)
    {
        const double near = 762, far = 1120;
        for (int row = -8; row <= 9 && _map == 1; row++)
            for (double y = near + 24 * Chance(row + 5200), end; y < far; y = end + 14 + 34 * Chance(row * 20 + (int)y + 5400))
            {
                end = y + 40 + 90 * Chance(row * 30 + (int)y + 5300);
                P[] along = [.. Enumerable.Range(0, 9).Select(i => Swath(row, y + (end - y) * i / 8))];
                if (along.Any(q => new P((q.X - 120) / 860, (q.Y - 900) / 250).Length > 1)) continue;
                double wide = 0.5 + (y - near) / 420;
                string Swept(double half, P moved) => Strip([.. along.Select(q => q + mid)], (_, so) => half * wide * (1 + 0.2 * Wave(so / 40, row)), moved);
                p.Fill(Swept(22, new(-3, -4)), "#FFFFFF").Fill(Swept(16, default), Swathed.Deep).Fill(Swept(14.5, new(2, 3)), Swathed.Base);
                P[] on = [.. Evenly(along, 11).Select(q => q + mid)];
                string Stalks(double aside) => string.Concat(on.Select((q, i) => G.Line(q + new P(i % 3 * 5 - 5 + aside, 5), q + new P(i % 3 * 6 - 7 + aside, -5 - 9 * wide))));
                p.Line(Stalks(2), Swathed.Shade, 4.4).Line(Stalks(-2), Swathed.Light, 3);
            }
    }

    /// <summary>Five sheaves that lean together below a little snow.</summary>
    static Pic Stook(double size)
    {
        var p = new Pic();
        foreach (var (x, y, lean) in new[] { (-15.0, -9.0, 6.0), (17, -9, -7), (-33, 0, 17), (34, 0, -17), (1, 6, 0) }) p.Add(Sheaf(), x, y, lean);
        p.Fill(G.Blob(new(-29, -82), new(-22, -98), new(-2, -106), new(21, -99), new(30, -83), new(19, -79), new(9, -87), new(-3, -77), new(-15, -86)), Pal.Snow.Light);
        p = new Pic().Add(p, 0, 0, scale: size);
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
