namespace Brindlemoor.Art;

/// <summary>Below Warmwater's bath: what that spills over runs away through the snow, and whoever has eaten walks past it to his work.</summary>
public sealed partial class Ground
{
    /// <summary>So narrow that everybody steps over it.</summary>
    static readonly P[] Overflow =
        [new(352, 716), new(300, 764), new(262, 806), new(246, 850), new(196, 892), new(206, 944), new(152, 990), new(126, 1050), new(60, 1110), new(30, 1190)];

    /// <summary>From the kitchen to where planks are sawn.</summary>
    static readonly P[] Footway = [new(-300, 770), new(-190, 812), new(-40, 836), new(120, 826), new(248, 846), new(400, 876), new(560, 872),
        new(700, 896), new(800, 940)];

    /// <summary>From the end of the garden walk into the water.</summary>
    static readonly P[] Poolside = [new(1036, 622), new(990, 637), new(920, 640), new(850, 622), new(776, 614)];

    void Foreland(Pic p, P mid)
    {
        double whole = Length([.. Along(Footway, 9)]);
        // few go all the way to their work, but everybody to the bath
        string Way(double more, P moved) => Strip([.. Footway.Select(q => q + mid)],
            (q, far) => (15 + 3 * Wave(far / 130, 2)) * Ease(Math.Min(far % 2000, whole - far % 2000) / 130) + more, moved)
            + Strip([.. Poolside.Select(q => q + mid)], (_, far) => 17 + 3 * Wave(far / 90, 4) + more, moved);
        string trodden = Pal.Mix(Pal.Mix(_land.Path, "#FFF0D2", 0.3), _land.Clear, 0.16);
        p.Fill(Way(9, new(3, 9)), Pal.Mix(_land.Clear, "#5470BE", 0.26), 0.7).Fill(Way(7, new(0, 0)), Lip)
            .Fill(Way(0, new(0, 5)), Pal.Mix(trodden, "#7C84C4", 0.36)).Fill(Way(-1, new(1, 8)), trodden);
        Spilling(p, mid);
        // one steps over on three stones
        foreach (var (at, half) in Steppers.Select(one => (one.At + mid, one.Half)))
            p.Fill(G.Ellipse(at.X + 2, at.Y + 8, half + 2, 11), "#2C7A80", 0.6).Fill(G.Ellipse(at.X, at.Y + 4, half, 10), Sinter.Shade)
                .Fill(G.Ellipse(at.X - 1, at.Y, half - 1, 9), Sinter.Light);
    }

    static readonly (P At, double Half)[] Steppers = [(new(214, 838), 17), (new(246, 845), 20), (new(280, 851), 16)];

    /// <summary>By night it shines a little, and the stones in it don't.</summary>
    static void Shimmering(Pic p, P mid)
    {
        p.Fill(Spilt(mid, 13), "#2FA8C8", 0.26).Fill(Spilt(mid, 8), "#5CF6E4", 0.24);
        foreach (var (at, half) in Steppers) p.Fill(G.Ellipse(at.X + mid.X, at.Y + mid.Y + 2, half, 12), "#000000");
    }

    /// <summary>The water of that rill, so wide at first: less and less is left of it.</summary>
    static string Spilt(P mid, double half, double ragged = 0.1, double down = 4) => Strip([.. Overflow.Select(q => q + mid)],
        (_, far) => half * (1 + ragged * Wave(far / 44, half)) * (1 - 0.6 * Math.Min(1, far % 2000 / 560)), new(0, down));

    static void Rillet(Pic p, P mid) => p.Fill(Spilt(mid, 20, 0.1, 0), Sinter.Base)
        .Add(new Pic { Shines = true }.Fill(Spilt(mid, 16), Depths[1]).Fill(Spilt(mid, 11), Depths[3]), 0, 0);

    /// <summary>Warm enough for moss and grass on both banks, in the middle of the snow.</summary>
    void Spilling(Pic p, P mid)
    {
        p.Fill(Spilt(mid, 42, 0.16, 0), "#FFFFFF", 0.8).Fill(Spilt(mid, 35, 0.2, 3), "#5E9C78").Fill(Spilt(mid, 33, 0.24, 0), "#A2D07E");
        Rillet(p, mid);
        P[] along = [.. Evenly([.. Along(Overflow, 9)], 34)];
        foreach (var (i, q) in along.Index().Skip(1).SkipLast(3))
        {
            int side = i % 2 == 0 ? 1 : -1;
            if (Distance(q, Footway) < 34) continue;
            Tuft(p, q + mid + new P(side * (26 - 0.5 * i), 8), 0.9 - 0.02 * i, i % 3 == 0 ? "#4C9C5E" : "#6FB466");
            p.Line(G.Curve(q + mid + new P(-4, -2), q + mid + new P(0, 5), q + mid + new P(-3, 12)), "#D5FBF2", 3, 0.85);
        }
        Fern(p, mid + new P(226, 778), 0.7);
        Fern(p, mid + new P(250, 934), 0.62);
    }
}
