namespace Brindlemoor.Art;

/// <summary>The last sun in Warmwater comes from the west, low over the snow: whatever faces it is rosy, and blue shade lies behind.</summary>
public sealed partial class Ground
{
    public static Pic EveningOnSnow()
    {
        const string rose = "#FFE2D8", blue = "#6C84EC";
        Pic whole = new(4200, 2500), p = new(whole.W, whole.H);
        P mid = new(whole.W / 2, whole.H / 2);
        var land = Of(3);
        // grass and water below the others have a light of their own
        foreach (var (at, half, seed) in land.Dunes)
            if (half > 120 && new[] { -0.8, 0, 0.8 }.All(t => ColdAt(at + new P(t * half, 0)) > 0.6 * half)) land.Drift(p, at + mid, half, 0.36, seed, (rose, blue));
        foreach (P[] edge in Contour(ToOpenSnow, new(-1500, -1150), new(1310, 950), 18).Where(static edge => edge.Length > 30))
        {
            P[] round = [.. Evenly([.. edge, edge[0]], 14)];
            foreach (var (wide, strong) in new[] { (44.0, 0.2), (26, 0.3), (13, 0.7) })
                p.Fill(land.Facing(round, wide, isSunny: true, mid), rose, strong, solid: false)
                    .Fill(land.Facing(round, 1.5 * wide, isSunny: false, mid), blue, 0.6 * strong, solid: false);
        }
        return whole.Fading(p, 300);
    }

    /// <summary>A strip of the snow along the grass where its edge looks towards the low sun, or away from it: the more it does, the wider.</summary>
    string Facing(P[] edge, double wide, bool isSunny, P mid)
    {
        // farther from warm water the grass ends there only in the last tier
        const double step = 24, green = 260;
        var places = edge.Select(q =>
        {
            P uphill = new(ToOpenSnow(q - new P(step, 0)) - ToOpenSnow(q + new P(step, 0)), ToOpenSnow(q - new P(0, step)) - ToOpenSnow(q + new P(0, step)));
            uphill *= 1 / Math.Max(0.01, uphill.Length);
            double towards = 0.9 * uphill.X + 0.4 * uphill.Y;
            return (At: q + mid, Uphill: uphill, Wide: wide * Ease((isSunny ? towards : -towards) * 1.6) * (OnWay(q) || BesideHouse(q) || FromWater(q) > green ? 0 : OffRock(q)));
        }).ToArray();
        return string.Concat(Runs([.. Enumerable.Range(0, places.Length).Select(static i => (double)i)], i => places[(int)i].Wide > 0.5).Where(static run => run.Length > 3)
            .Select(run => G.Blob([.. run.Select(i => places[(int)i].At), .. run.Reverse().Select(i => places[(int)i].At + places[(int)i].Uphill * places[(int)i].Wide)])));
    }
}
