namespace Brindlemoor.Art;

public static partial class Buildings
{
    /// <summary>Haymoor hunts nobody whom it has knitted for: where other villages wait in a hide, its sheep have a manger full of hay.</summary>
    public static Pic Manger(int tier)
    {
        const double w = 250, d = 190, deep = 56, y = 6, low = 26, high = 56;
        double half = 50 + 12 * tier;
        var b = new Pic();
        void Leg(double x, double back) => b.Box(Pal.DarkWood, x, back, 0, 12, 12, low);
        foreach (double back in new[] { y + deep - 14, y + 2 })
            foreach (double x in new[] { 4 - half, half - 16 }) Leg(x, back);
        // as much as will stay in it, and a little more
        P On(double x, double z) => Iso.At(x, y + deep / 2, z);
        b.Box(Pal.Wood, -half, y, low, 2 * half, deep, high - low, top: Pal.Straw);
        P[] heap = [.. Enumerable.Range(0, 9).Select(i => i / 4.0 - 1).Select((t, i) => On(half * t * 0.98, high + 6 + 34 * Math.Sqrt(1 - 0.95 * t * t) + i % 2 * 6))];
        b.Two(G.Round(0.8, [Iso.At(6 - half, y + 6, high), .. heap, Iso.At(half - 4, y + 8, high), Iso.At(0, y + 4, high - 2)]), Pal.Straw, 8);
        foreach (double t in new[] { -0.66, -0.3, 0.06, 0.44 }) b.Line(G.Line(On(half * t, high + 8), On(half * t + 8, high + 20)), Pal.Straw.Shade, 4);
        b.Fill(G.Blob([.. heap.Skip(2).SkipLast(3), On(half * 0.2, high + 24), On(-half * 0.2, high + 30)]), Pal.Snow.Light);
        // one board above the other
        b.Line(G.Line(Iso.At(3 - half, y, (low + high) / 2), Iso.At(half, y, (low + high) / 2), Iso.At(half, y + deep - 3, (low + high) / 2)), Pal.Wood.Deep, 3.4);
        return Open(new Pic(), b, w, d);
    }
}
