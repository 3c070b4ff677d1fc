namespace Brindlemoor.Art;

/// <summary>
/// Each side has two courts, trodden flat by all who work and rest there: one below the rock and one behind its homes. The snow
/// between them is left to itself.
/// </summary>
public sealed partial class Ground
{
    static readonly P[] RedCourt =
    [
        new(-1830, 700), new(-1760, 590), new(-1600, 548), new(-1400, 574), new(-1180, 600), new(-960, 590), new(-760, 600), new(-620, 590), new(-480, 612),
        new(-350, 640), new(-290, 720), new(-330, 800), new(-420, 860), new(-560, 910), new(-760, 930), new(-1000, 940), new(-1300, 950), new(-1580, 930),
        new(-1780, 840),
    ];

    static readonly P[] BlueCourt =
    [
        new(260, 742), new(420, 700), new(560, 640), new(700, 606), new(880, 600), new(1060, 612), new(1230, 640), new(1400, 690), new(1500, 780), new(1490, 900),
        new(1400, 990), new(1240, 1030), new(1080, 1020), new(930, 1010), new(820, 940), new(700, 876), new(520, 850), new(360, 820),
    ];

    static readonly P[] BellCourt =
    [
        new(-1730, -330), new(-1690, -440), new(-1560, -500), new(-1380, -500), new(-1240, -530), new(-1060, -520), new(-950, -450), new(-930, -350), new(-990, -260),
        new(-1130, -214), new(-1300, -196), new(-1480, -204), new(-1650, -244),
    ];

    static readonly P[] HornCourt =
    [
        new(900, -330), new(940, -440), new(1060, -500), new(1210, -500), new(1360, -530), new(1540, -510), new(1690, -450), new(1740, -350), new(1670, -262),
        new(1500, -214), new(1320, -196), new(1130, -206), new(970, -246),
    ];

    /// <summary>Whether a way leads over one of them: there nobody has to dig it out.</summary>
    bool InCourt(P q) => _map == 2 && new[] { RedCourt, BlueCourt, BellCourt, HornCourt }.Any(rim => Holds(rim, q));

    /// <summary>Whoever goes from there to the east crosses the rim once, or three times.</summary>
    static bool Holds(P[] rim, P q) => rim.Zip([.. rim.Skip(1), rim[0]]).Count(side => side.First.Y > q.Y != side.Second.Y > q.Y
        && q.X < side.First.X + (q.Y - side.First.Y) * (side.Second.X - side.First.X) / (side.Second.Y - side.First.Y)) % 2 == 1;

    /// <summary>There is no edge, and what is trodden is lost in the snow: below the rock in the colour of its side, or it would be as bright as the village above.</summary>
    void Courts(Pic p, P mid)
    {
        foreach (var (rim, floor) in new[] { (BellCourt, "#FFFAF8"), (HornCourt, "#F6FAFF"), (RedCourt, "#FFEFE2"), (BlueCourt, "#C6DCFF") })
        {
            P heart = new(rim.Average(static q => q.X), rim.Average(static q => q.Y));
            foreach (double far in new[] { 1.1, 1, 0.88, 0.74 })
                p.Fill(G.Blob([.. Along([.. rim, rim[0]], 6)
                    .Select((q, i) => heart + (q - heart) * (far * (1 + 0.03 * Wave(i * 0.4, heart.X + far))) + mid)]), floor, 0.32);
        }
    }
}
