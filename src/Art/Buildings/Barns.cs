namespace Brindlemoor.Art;

/// <summary>Homes that Haymoor didn't build as homes: there was no hay left to put in.</summary>
public static partial class Buildings
{
    /// <summary>Boards around a round wall.</summary>
    static void Staves(Pic b, Tone t, double r, double z, double h)
    {
        P foot = Iso.At(0, 0, z), top = Iso.At(0, 0, z + h);
        foreach (double turn in new[] { -1.1, -0.72, -0.36, 0, 0.36, 0.72, 1.1 })
            if (new P(r * Math.Sin(turn), r * Iso.Flat * Math.Cos(turn)) is var on) b.Line(G.Line(foot + on - new P(0, 4), top + on + new P(0, 4)), turn > 0.3 ? t.Deep : t.Shade, 2.8, 0.7);
    }

    /// <summary>Something on a round wall: so far to the side, from -1 to 1, and so high above its foot.</summary>
    static void OnRound(Pic b, Pic thing, double r, double z, double aside, double up) =>
        b.Add(thing, Iso.At(0, 0, z).X + r * aside, Iso.At(0, 0, z + up).Y + r * Iso.Flat * Math.Sqrt(1 - aside * aside) - 3);

    /// <summary>A round barn, so that nobody ever has to sweep a corner.</summary>
    public static Pic Roundbarn(int tier, Tone? cover)
    {
        var b = new Pic();
        double r = 63 + 5 * tier, h = tier > 2 ? 118 : 68 + 6 * tier, z = tier > 1 ? 12 : 0, eaves = z + h, steep = 34 + 3 * tier, top = eaves + steep + 30;
        Tone walls = FarmWalls(tier, 0), roof = CottageRoof(cover);
        if (z > 0) b.Drum(Pal.Stone, 0, 0, 0, r + 7, z);
        b.Drum(walls, 0, 0, z, r, h);
        Staves(b, walls, r, z, h);
        OnRound(b, new Pic().Add(BarnDoor(), 0, 0, scale: 1.1), r, z, -0.3, 0);
        OnRound(b, Part.Window(26, 26, Pal.White), r, z, 0.44, 18);
        if (tier > 2) foreach (double aside in new[] { -0.3, 0.44 }) OnRound(b, Part.Window(24, 20, Pal.White), r, z, aside, 66);
        // the roof is bent, as that of every barn there
        b.Drum(roof, 0, 0, eaves - 6, r + 9, steep, r * 0.74).Cone(roof, 0, 0, eaves + steep - 10, r * 0.8, 44, 0.95, 4);
        // hay needs air, and so do people
        b.Drum(Pal.White, 0, 0, top - 6, 15, 22).Cone(Pal.Red, 0, 0, top + 14, 22, 30, 0);
        P tip = Iso.At(0, 0, top + 44);
        b.Fill(G.Blob(tip + new P(-11, 13), tip + new P(0, -7), tip + new P(11, 13), tip + new P(3, 9), tip + new P(-4, 15)), Pal.Snow.Light);
        if (tier > 2) Garland(b, t => Iso.At(0, 0, z + 61) + new P((r + 3) * Math.Sin(2.4 * t - 1.2), (r + 3) * Iso.Flat * Math.Cos(2.4 * t - 1.2)));
        return Home(b, r, z, h + 50, tip, WingAt(r, -r * 0.4));
    }

    /// <summary>A silo with a view. Its stairs keep whoever lives there warm.</summary>
    public static Pic Silohouse(int tier, Tone? cover)
    {
        var b = new Pic();
        double r = 46 + 3 * tier, h = 104 + 21 * tier, z = tier > 1 ? 12 : 0;
        Tone walls = FarmWalls(tier, 1), roof = CottageRoof(cover);
        if (z > 0) b.Drum(Pal.Stone, 0, 0, 0, r + 7, z);
        b.Drum(walls, 0, 0, z, r, h);
        Staves(b, walls, r, z, h);
        foreach (double up in new[] { 0.44, 0.94 }) Band(b, r + 1, z + h * up - 6, 7, Ground.HouseRed);
        OnRound(b, HomeDoor(32, 42, Pal.Green), r, z, -0.3, 0);
        OnRound(b, Part.Window(22, 24, Ground.HouseRed), r, z, 0.46, 20);
        OnRound(b, Part.Window(24, 26, Ground.HouseRed), r, z, -0.1, h * 0.58);
        b.Cone(roof, 0, 0, z + h - 4, r + 15, 66 + 4 * tier, 0.5, 3).Chimney(r * 0.5, -r * 0.1, z + h + 16, 40, tier == 1 ? Pal.Stone : Pal.Brick, 20);
        if (tier > 2) Tip(b, Iso.At(0, 0, z + h + 74));
        return Home(b, r, z, h + 40, Iso.At(r * 0.5, -r * 0.1, z + h + 65), WingAt(r, -r * 0.4));
    }
}
