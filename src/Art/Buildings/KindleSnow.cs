namespace Brindlemoor.Art;

/// <summary>Kindle's great forms of snow: shelves that the land falls over, and banks in which its rock ends.</summary>
public sealed partial class Ground
{
    /// <param name="Edge">Where it is highest, from west to east.</param>
    /// <param name="High">How far its face reaches down in the middle.</param>
    readonly record struct Shelf(P[] Edge, double High, int Seed);

    static readonly Shelf[] Shelves =
    [
        // below the boars and the deer, and before the last path in the west: there the eye would find nothing but blue
        new([new(1080, 338), new(1180, 284), new(1300, 258), new(1430, 272), new(1570, 300), new(1730, 290), new(1920, 236), new(2160, 220)], 156, 3),
        new([new(-2160, 176), new(-1950, 196), new(-1780, 236), new(-1620, 262), new(-1480, 246), new(-1370, 258), new(-1270, 306)], 156, 8),
    ];

    /// <summary>Where rock ends the wind has piled snow against it, so high and so wide.</summary>
    static readonly (P At, double Half, double High)[] Heaps =
    [
        (new(-1580, -236), 160, 120), (new(-1076, -372), 130, 92), (new(-880, -696), 96, 76), (new(-742, -708), 92, 70), (new(-170, -722), 80, 60),
        (new(166, -722), 84, 64), (new(1764, -150), 170, 110), (new(1650, -185), 150, 150), (new(1352, 752), 130, 84), (new(-300, 950), 110, 74), (new(40, 978), 120, 78),
        (new(1730, 330), 124, 60), (new(1440, 452), 104, 46), (new(1250, 420), 84, 36),
    ];

    /// <summary>Its crest, rounded by the wind, and the foot of its face below.</summary>
    static (P[] Crest, P[] Foot) Formed(Shelf shelf, P mid)
    {
        P[] crest = [.. Along(shelf.Edge, 8)];
        double[] far = new double[crest.Length];
        for (int i = 1; i < crest.Length; i++) far[i] = far[i - 1] + (crest[i] - crest[i - 1]).Length;
        double High(int i) => shelf.High * Ease(Math.Min(far[i], far[^1] - far[i]) / 330) * (1 + 0.26 * Wave(far[i] / 190, shelf.Seed));
        return ([.. crest.Select((q, i) => q + mid + new P(0, 9 * Wave(far[i] / 120, shelf.Seed + 5)))],
            // the wind has blown its foot into tongues
            [.. crest.Select((q, i) => q + mid + new P(0.3, 1) * (High(i) * (1 + 0.22 * Wave(far[i] / 76, shelf.Seed + 9))))]);
    }

    /// <param name="down">So far beyond its foot, where it has one.</param>
    static string Between(P[] top, P[] foot, double from, double to, double down = 0) =>
        G.Blob([.. top.Select((q, i) => P.Mix(q, foot[i], from)),
            .. foot.Select((q, i) => P.Mix(top[i], q, to) + new P(0.6 * down, down) * Math.Min(1, (q - top[i]).Length / 60)).Reverse()]);

    void Shelved(Pic p, P mid, Shelf[] shelves)
    {
        foreach (var shelf in shelves)
        {
            var (crest, foot) = Formed(shelf, mid);
            foreach (double back in new[] { -1.7, -1.3, -0.9, -0.5 }) p.Fill(Between(crest, foot, back, 0.1), "#FFFFFF", 0.2);
            foreach (double deep in new[] { 100.0, 66, 34 }) p.Fill(Between(crest, foot, 0.8, 1, deep), Lee, 0.2);
            // it bends over softly, and its foot lies in the deepest shade
            p.Fill(Between(crest, foot, 0, 1), Pal.Mix(Lee, _land.Clear, 0.1)).Fill(Between(crest, foot, 0, 0.7), Pal.Mix(Lee, _land.Clear, 0.24))
                .Fill(Between(crest, foot, -0.2, 0.26), Pal.Mix(_land.Clear, Lee, 0.12)).Fill(Between(crest, foot, -0.24, 0.14), "#FFFFFF");
        }
    }

    void Heaped(Pic p, P mid)
    {
        foreach (var (i, (at, half, high)) in Heaps.Index())
        {
            P Q(double x, double y) => at + mid + new P(x * half, y * high);
            Heaped(p, at + mid, half, high, Lee, 0.6);
            // a few large ones: many small ones would be crumbs
            if (half < 125) continue;
            foreach (var (x, y, size) in new[] { (0.74, 0.34, 0.8), (1.12, 0.5, 0.44) })
                if (Q(i % 2 == 0 ? x : -x, y) is var stone)
                    p.Add(new Pic().Rock(0, 0, size * half / 130, Slate).Outline(2.4, Art.Land.SoftInk), stone.X, stone.Y);
        }
    }

    /// <param name="shade">Of the ground beside it, and how deep.</param>
    void Heaped(Pic p, P at, double half, double high, string shade, double deep)
    {
        P Q(double x, double y) => at + new P(x * half, y * high);
        string heap = Heap(at, half, high);
        p.Fill(G.Blob(Q(-0.9, 0.4), Q(0, -0.1), Q(1.1, -0.1), Q(1.6, 0.46), Q(1.3, 0.76), Q(0.2, 0.78)), shade, deep)
            .Fill(heap, Pal.Mix(Lee, _land.Clear, 0.2)).Shifted(heap, -0.16 * half, -0.07 * high, Pal.Mix("#FFFFFF", _land.Clear, 0.5))
            .Shifted(heap, -0.34 * half, -0.14 * high, "#FFFFFF");
    }

    /// <summary>What is highest, on rock and on snow, for the light of the hour; the faces below it are dark.</summary>
    public static Pic Heights()
    {
        var ground = Of(0);
        Pic whole = new(4400, 2300), p = new(whole.W, whole.H);
        P mid = new(whole.W / 2, whole.H / 2);
        ground.Rocks(p, mid, 0.95);
        ground.Moonlit(p, mid, 0.6);
        foreach (var shelf in Shelves)
        {
            var (crest, foot) = Formed(shelf, mid);
            foreach (double back in new[] { -1.1, -0.7, -0.4 }) p.Fill(Between(crest, foot, back, 0.1), "#B4CCFF", 0.16);
            // deepest below the crest: a face as dark all over would be a hole with a sharp end
            foreach (double down in new[] { 0.4, 0.6, 0.8, 1, 1.2 }) p.Fill(Between(crest, foot, 0.1, down), "#2430A4", 0.11);
            p.Fill(Between(crest, foot, -0.2, 0.14), "#E4EDFF", 0.7);
        }
        // the lake has a bright bank at any hour, and is dark right below it
        p.Line(ShoreOf(Lake.At + mid + new P(0, 3), 1), "#1C2C80", 8, 0.6).Line(ShoreOf(Lake.At + mid, 1.05), "#FFFFFF", 26, 0.3).Line(ShoreOf(Lake.At + mid, 1.03), "#FFFFFF", 9, 0.7);
        foreach (var (at, half, high) in Heaps)
        {
            string heap = Heap(at + mid, half, high);
            // the moon lies on its back, and its face looks away from it
            p.Fill(heap, "#2430A4", 0.3).Inside(heap, Heap(at + mid - new P(0.2 * half, 0.26 * high), half, high), "#C4D8FF", 0.5)
                .Inside(heap, Heap(at + mid - new P(0.3 * half, 0.56 * high), half, high), "#E4EDFF", 0.5);
        }
        return whole.Fading(p, 460);
    }

    static string Heap(P at, double half, double high)
    {
        P Q(double x, double y) => at + new P(x * half, y * high);
        return G.Blob(Q(-1.04, 0.26), Q(-0.86, -0.16), Q(-0.5, -0.56), Q(-0.1, -0.92), Q(0.3, -0.84), Q(0.56, -0.44), Q(0.9, -0.3), Q(1.16, 0.12),
            Q(1, 0.4), Q(0.3, 0.56), Q(-0.6, 0.5));
    }
}
