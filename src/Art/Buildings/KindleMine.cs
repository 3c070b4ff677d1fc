namespace Brindlemoor.Art;

/// <summary>Kindle's mine: a hill of dark rock with one door, which is hung with fir and lamps as all doors there are.</summary>
public static partial class Buildings
{
    static readonly (P Top, P Foot)[] Hill =
    [
        (new(-166, -44), new(-168, 10)), (new(-150, -112), new(-138, -2)), (new(-104, -140), new(-98, 4)), (new(-80, -186), new(-62, -12)),
        (new(-14, -202), new(-14, -16)),
        (new(50, -192), new(44, -10)), (new(82, -160), new(86, -2)), (new(128, -146), new(120, -8)), (new(156, -84), new(146, 4)), (new(174, -26), new(174, 10)),
    ];

    static readonly (double X, double Y, double Size, Tone Ore)[] Ores =
        [(-112, -84, 1.2, Pal.Teal), (-126, -34, 0.9, Pal.Teal), (96, -104, 1.3, Pal.Orange), (124, -56, 1.1, Pal.Orange)];

    /// <summary>Where Kindle works, fir hangs below the front of the roof all winter.</summary>
    static void Decked(Pic b, Frame f) => Garland(b, t => Iso.At(f.X - 6 + (f.W + 12) * t, f.Y - 15, f.Z + f.H - 12));

    static Pic Mine(int tier, double s)
    {
        P Q(double x, double y) => new P(x, y) * s;
        var ground = new Pic().Fill(G.Round(0.8, Q(-178, 8), Q(-130, -26), Q(130, -26), Q(182, 12), Q(140, 62), Q(30, 88), Q(-100, 66)),
            Pal.Mix(HillRock.Light, "#DCE4F4", 0.4));
        // what comes out runs on rails
        for (int i = 0; i < 5; i++) ground.Line(G.Line(Q(-44 + 7 * i, 4 + 15 * i), Q(28 + 7 * i, 4 + 15 * i)), Pal.Wood.Shade, 8);
        foreach (double x in new[] { -28.0, 14 }) ground.Line(G.Line(Q(x, -6), Q(x + 36, 72)), Pal.Iron.Base, 5);
        var b = new Pic();
        Rock(b, s, 0);
        // what has grown on top is left there, and gets its star each winter
        b.Add(Land.Pine(0, 0.44 + 0.1 * tier), Q(64, -168).X, Q(64, -168).Y);
        P door = Q(-8, -4);
        const double half = 48, high = 104;
        b.Fill(G.Rect(door.X - half, door.Y - high, 2 * half, high + 4, 8), "#2B2148");
        // somebody has a lamp in there
        b.Add(new Pic { IsGlow = true }.Fill(G.Rect(door.X - half + 6, door.Y - high + 8, 2 * half - 12, high - 8, 8),
            Defs.Around(door - new P(0, 50), 60, 74, (0, "#F0983C", 0.8), (0.5, "#A04C30", 0.6), (1, "#4A2444", 0)), solid: false), 0, 0);
        foreach (int side in new[] { -1, 1 }) b.Rod(door + new P(side * half, 4), door + new P(side * half, -high), 15, Pal.Wood);
        b.Rod(door + new P(-half - 18, -high), door + new P(half + 18, -high), 19, Pal.Wood)
            .Fill(G.Blob(door + new P(-half - 22, -high - 6), door + new P(-30, -high - 22), door + new P(24, -high - 20),
                door + new P(half + 22, -high - 6), door + new P(0, -high - 4)), Pal.Snow.Light);
        Garland(b, t => door + new P((half + 14) * (2 * t - 1), -high + 8));
        HangLantern(b, door + new P(0, -high + 14));
        if (tier > 1) Scaffold(b, Q(-132, 8), Q(-132, -62), Pal.Red);
        for (int i = 0; i <= tier; i++) b.Box(HillRock, 126 * s - i % 2 * 32, -20 * s, i / 2 * 22, 30, 26, 20);
        if (tier > 2) Tip(b, Q(-36, -198));
        var pit = Open(ground, b, 0, 0, work: [.. AtWork.Select(q => q * s)]);
        pit.Points["Lantern"] = door + new P(0, -high + 32);
        return pit;
    }
}
