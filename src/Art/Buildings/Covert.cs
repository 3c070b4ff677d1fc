namespace Brindlemoor.Art;

/// <summary>Where Kindle's boars come out of the wood: they have turned up the snow before their cave.</summary>
public static partial class Land
{
    static readonly Tone Soil = new("#C4AAA8", "#A48A90", "#806A7C", "#54425C");
    /// <summary>Earth and old roots in the dark.</summary>
    static readonly Tone Den = new("#84708E", "#5E4B6C", "#463659", "#2E2444");

    /// <summary>A mouth in a bank of rock below snow, with the roots of a fallen fir over it: it is black, and whoever comes out of it is not.</summary>
    static Pic Covert()
    {
        Tone rock = new("#C8C0DC", "#9A90BC", "#6C6496", "#423A68");
        var p = new Pic();
        p.Rod(new(70, -96), new(222, -112), 38, Pal.DarkWood).Rod(new(150, -112), new(166, -156), 11, Pal.DarkWood)
            .Two(G.Blob(new(70, -112), new(130, -128), new(206, -134), new(228, -124), new(190, -118), new(120, -110)), Pal.Snow, 5);
        p.Two(G.Round(0.5, new(-118, 6), new(-112, -52), new(-78, -104), new(-22, -136), new(40, -132), new(92, -104), new(122, -50), new(126, 6)), rock, 12);
        // one stone beside the other, around the mouth
        foreach (var (from, to, tone) in new[] { (0.02, 0.2, rock.Base), (0.22, 0.4, rock.Light), (0.42, 0.6, rock.Base), (0.62, 0.78, rock.Shade), (0.8, 0.98, rock.Shade) })
            p.Fill(G.Round(0.3, Around(from, 1), Around((from + to) / 2, 1.02), Around(to, 1), Around(to, 1.36), Around((from + to) / 2, 1.42), Around(from, 1.36)), tone);
        string mouth = G.Round(0.8, new(-62, 8), new(-60, -38), new(-34, -76), new(4, -88), new(42, -74), new(66, -38), new(68, 8));
        p.Fill(mouth, Pal.Ink).Inside(mouth, G.Ellipse(4, 10, 70, 22), Den.Shade).Inside(mouth, G.Ellipse(4, 14, 52, 14), Den.Base);
        foreach (var (x, y, down) in new[] { (-40.0, -92.0, 34.0), (-8, -104, 30), (34, -98, 40) })
            p.Line(G.Curve(new(x, y), new(x + 7, y + down * 0.5), new(x - 2, y + down)), Den.Deep, 8).Line(G.Curve(new(x - 1, y), new(x + 6, y + down * 0.5), new(x - 3, y + down)), Den.Light, 3.6);
        // somebody is at home: by night two pairs of eyes look out
        var eyes = new Pic { IsGlow = true }.Fill(G.Ellipse(4, -14, 58, 44), Defs.Radial((0, "#FF9440", 0.5), (0.6, "#FF8038", 0.24), (1, "#FF8038", 0)), solid: false);
        foreach (var (x, y, r) in new[] { (-26.0, -34.0, 6.4), (-6, -34, 6.4), (27, -20, 4.8), (42, -20, 4.8) })
            eyes.Fill(G.Ellipse(x, y, r, r * 1.2), Pal.FireYellow, solid: false).Fill(G.Ellipse(x - 1, y, r * 0.3, r), Pal.Ink, solid: false);
        p.Add(eyes, 0, 0);
        p.Two(G.Blob(new(-110, -62), new(-90, -112), new(-24, -152), new(44, -148), new(98, -116), new(122, -64), new(96, -78), new(74, -100), new(46, -104), new(22, -118),
            new(-8, -108), new(-36, -116), new(-62, -92), new(-84, -88)), Pal.Snow, 8);
        var den = Still(p);
        den.Points["Room"] = new(80, 30);
        return den;

        P Around(double along, double far) => new(4 - Math.Cos(Math.PI * along) * 66 * far, -4 - Math.Sin(Math.PI * along) * 84 * far);
    }

    /// <summary>It lies in the ground, and is lit as the snow around it is.</summary>
    static Pic RootedEarth()
    {
        const string churned = "#FFFFFF";
        static string Blot(P at, double rx, double ry, double seed) =>
            G.Blob([.. Enumerable.Range(0, 26).Select(i => Math.Tau * i / 26)
                .Select(a => at + new P(Math.Cos(a) * rx * (1 + 0.13 * Math.Sin(3 * a + seed) + 0.08 * Math.Sin(7 * a + 2 * seed)),
                    Math.Sin(a) * ry * (1 + 0.12 * Math.Sin(4 * a + seed))))]);
        var p = new Pic();
        // only where their snouts are: on earth nobody would see them
        (P At, double Wide)[] dug = [(new(8, 14), 62), (new(-112, 88), 34), (new(190, 92), 36)];
        foreach (var (i, (at, wide)) in dug.Index())
        {
            double deep = 0.4 * wide;
            // what they have pushed aside lies before it, earth on snow
            p.Fill(Blot(at + new P(4, 7), wide * 1.1, deep * 1.16, i), churned, solid: false).Fill(Blot(at, wide, deep, i + 1), Soil.Shade, solid: false)
                .Fill(Blot(at + new P(4, 6), wide * 0.9, deep * 0.8, i + 1), Soil.Base, solid: false);
            for (int k = 0; k < wide / 13; k++)
            {
                double turn = k * 2.4 + i, far = Math.Sqrt((k + 0.5) / (wide / 13));
                P clod = at + new P(Math.Cos(turn) * wide * far, Math.Sin(turn) * deep * far + 4);
                p.Fill(G.Ellipse(clod.X + 2, clod.Y + 3, 9, 6), Soil.Deep, solid: false)
                    .Fill(G.Ellipse(clod.X, clod.Y, 8, 5.4), k % 3 == 0 ? churned : Soil.Light, solid: false);
            }
        }
        return p;
    }
}
