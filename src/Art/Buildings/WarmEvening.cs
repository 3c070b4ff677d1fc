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
        return whole.Fading(p, 300);
    }
}
