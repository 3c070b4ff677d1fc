namespace Brindlemoor.Art;

public static partial class Buildings
{
    /// <summary>Haymoor hunts nobody whom it has knitted for: where other villages wait in a hide, its sheep have a manger full of hay.</summary>
    public static Pic Manger(int tier)
    {
        const double w = 250, d = 190, deep = 44;
        double half = 46 + 14 * tier, y = 34;
        var b = new Pic();
        void Cross(double x)
        {
            b.Rod(Iso.At(x, y - deep, 0), Iso.At(x, y + deep * 0.7, 74), 9, Pal.DarkWood).Rod(Iso.At(x, y + deep, 0), Iso.At(x, y - deep * 0.7, 74), 9, Pal.DarkWood);
        }
        Cross(-half);
        P On(double x, double up, double z) => Iso.At(x, y + up, z);
        // as much as will stay in it, and a little more
        P[] heap = [.. Enumerable.Range(0, 9).Select(i => -1 + i / 4.0).Select((t, i) => On(half * 1.04 * t, 0, 86 + 15 * Math.Sqrt(1 - 0.9 * t * t) + i % 2 * 8))];
        b.Two(G.Round(0.8, [On(-half - 4, -deep * 0.7, 62), .. heap, On(half + 6, -deep * 0.7, 58), On(half, -deep * 0.2, 26), On(-half, -deep * 0.2, 26)]), Pal.Straw, 9);
        foreach (double t in new[] { -0.7, -0.3, 0.1, 0.5 }) b.Line(G.Line(On(half * t, -20, 88), On(half * t + 9, -20, 100)), Pal.Straw.Light, 5);
        b.Fill(G.Blob([.. heap.Skip(2).SkipLast(2), On(half * 0.36, 0, 90), On(0, 0, 96), On(-half * 0.3, 0, 90)]), Pal.Snow.Light);
        // it is pulled out between the bars
        for (double x = -half + 16; x < half; x += 20) b.Rod(On(x, -deep * 0.2, 24), On(x, -deep * 0.74, 66), 5.4, Pal.Wood);
        foreach (double z in new[] { 26.0, 64 }) b.Rod(On(-half - 3, z < 40 ? -deep * 0.2 : -deep * 0.74, z), On(half + 3, z < 40 ? -deep * 0.2 : -deep * 0.74, z), 8, Pal.Wood);
        Cross(half);
        return Open(new Pic(), b, w, d);
    }
}
