namespace Brindlemoor.Art;

/// <summary>Haymoor's last harvest: the snow came before the wagon did, and its sheaves still stand where they were tied.</summary>
public sealed partial class Ground
{
    /// <summary>On both sides of the field: between them the eye finds its way past the wagon to the fire.</summary>
    (int Size, P At)[] Stooks => _map == 1 ?
    [
        (0, new(-330, 800)), (1, new(-232, 846)), (0, new(690, 812)), (1, new(786, 866)), (0, new(654, 930)),
    ] : [];

    static readonly Tone Shorn = new("#F8DC94", "#EBC66E", "#C8963A", "#9C7038");

    /// <summary>Where a furrow lies at that height: all of them run towards the fire.</summary>
    static P Furrow(double row, double y) => new(20 + 0.34 * row * (y - 330), y);

    /// <summary>The field before the village is as golden as on the day it was mown: snow lies around it, and the sheaves stand on its furrows.</summary>
    void Gleaned(Pic p, P mid)
    {
        if (_map != 1) return;
        P at = mid + new P(90, 910);
        // it is broader in front, as the furrows are farther apart there
        string Ring(double more, double lobes) => G.Blob([.. Enumerable.Range(0, 90).Select(i => Math.Tau * i / 90).Select(turn => at + new P((720 + 40 * Math.Sin(turn)) * Corner(Math.Cos(turn)), 196 * Corner(Math.Sin(turn))) * (1 + lobes * Bays(turn)) + new P(Math.Cos(turn), Math.Sin(turn) * 0.7) * more)]);
        var soil = new Pic().Fill(G.Rect(at.X - 900, at.Y - 300, 1800, 600), Shorn.Base);
        for (int row = -12; row <= 12; row++)
        {
            // stubble on earth that is a little darker, and now and then some snow between the rows
            double Near(double y) => (y - 330) / 430;
            P[] along = [.. Enumerable.Range(0, 12).Select(i => Furrow(0.6 * row, 690 + 40 * i) + mid)];
            soil.Fill(Strip(along, (q, far) => 9 * Near(q.Y - mid.Y) * (1 + 0.3 * Wave(far / 70, row))), Pal.Mix(Shorn.Base, Shorn.Shade, 0.4));
            var (dark, pale) = ("", "");
            for (double y = 700 + 9 * Chance(row + 3400); y < 1130; y += 13 * Near(y))
            {
                P q = Furrow(0.6 * row + 0.05 * Wave(y / 40, row), y) + mid;
                double size = Near(y) * (0.8 + 0.4 * Chance(row * 90 + (int)y));
                dark += G.Line(q + new P(5 * size, 2), q + new P(7 * size, -13 * size));
                pale += G.Line(q + new P(-4 * size, 2), q + new P(-6 * size, -16 * size));
            }
            soil.Line(dark, Shorn.Shade, 5).Line(pale, Shorn.Light, 5);
        }
        p.Fill(Ring(24, 0.8), Lip);
        Melted(p, Ring, soil);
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
