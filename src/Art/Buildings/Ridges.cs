namespace Brindlemoor.Art;

/// <summary>Far behind Quarrel's two falls the land goes on as a range, red in the west and blue in the east: nobody takes the snow above the village for sky.</summary>
public static partial class Land
{
    static (string Name, Func<Pic> Make)[] Ridges =>
    [
        ("Ridge0", () => Ridge(new("#FBE3E8", "#E3BCD0", "#C796B8", "#9A749F"), (-440, 0), (-330, 84), (-250, 150), (-170, 104), (-60, 196), (40, 122), (130, 150), (260, 84), (390, 112), (500, 60), (640, 0))),
        ("Ridge1", () => Ridge(new("#E4F1FF", "#AFCDF6", "#86AEEA", "#6288C8"), (-880, 0), (-730, 120), (-610, 206), (-500, 148), (-350, 262), (-220, 164), (-90, 216), (40, 140), (200, 276), (350, 176), (490, 232), (650, 120), (760, 150), (920, 0))),
    ];

    /// <summary>Smaller than it stands there: so far away nothing is sharp.</summary>
    /// <param name="crest">From the left foot to the right one, a peak after each saddle, and how high they are.</param>
    static Pic Ridge(Tone rock, params (double X, double High)[] crest)
    {
        double top = crest.Max(static q => q.High);
        P[] edge = [.. crest.Select(static q => new P(q.X, -q.High))];
        // its foot lies in the haze
        string Hazy(string colour, double strong) => Defs.Along(new(0, -top), new(0, 0), (0, colour, strong), (0.45, colour, 0.86 * strong), (1, colour, 0));
        var p = new Pic().Fill(G.Round(0.3, edge), Hazy(rock.Base, 1), solid: false);
        for (int i = 1; i + 1 < edge.Length; i++)
        {
            if (crest[i].High < Math.Max(crest[i - 1].High, crest[i + 1].High)) continue;
            var (peak, high) = (edge[i], crest[i].High);
            P Down(double aside, double share) => peak + new P(aside * high, share * high);
            // each peak has one side in the sun and one in the shade, parted by a spur
            p.Fill(G.Round(0.2, peak, P.Mix(peak, edge[i + 1], 0.96), Down(0.62, 0.96), Down(0.1, 0.98), Down(0.2, 0.62), Down(-0.02, 0.34)), Hazy(rock.Shade, 0.8), solid: false)
                .Fill(G.Round(0.2, peak, P.Mix(peak, edge[i - 1], 0.8), Down(-0.34, 0.6), Down(-0.2, 0.42), Down(-0.02, 0.34)), Hazy(rock.Light, 0.9), solid: false);
        }
        p.Line(G.Curve(edge[1..^1]), "#FFFFFF", 7, 0.9);
        // a few firs where the slopes begin
        for (int i = 0; i < crest.Length * 2; i++)
        {
            double x = edge[0].X * 0.8 + (edge[^1].X - edge[0].X) * 0.8 * (i / 3 * 3 + 0.5 * (i % 3)) / (crest.Length * 2), high = 40 + 11 * (i * 5 % 4);
            P foot = new(x, -34 + 9 * (i * 7 % 5));
            p.Fill(G.Round(0.3, foot - new P(0, high), foot + new P(high * 0.3, 0), foot - new P(high * 0.3, 0)), rock.Deep, 0.8, solid: false).Line(G.Line(foot - new P(1, high), foot - new P(high * 0.14, high * 0.56)), "#FFFFFF", 5, 0.8);
        }
        return Sized(p, 0.4);
    }
}
