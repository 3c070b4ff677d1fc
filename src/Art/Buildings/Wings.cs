namespace Brindlemoor.Art;

/// <summary>
/// Where people sleep: "Generator/Wing{beds}/Lv{tier}" is built against the right wall of their house, at its point "Wing", and grows
/// with each bed. Its points "Bed0" and on lie in the middle of the sills. While somebody sleeps there, "Generator/Bunk{tier}" covers
/// the window, and ".../Quilt" covers him. ".../Other" belongs to the other half of the homes, where that one has colours of its own, in Kindle ".../Third" to the third shape, and ".../Ward" to the hospital.
/// </summary>
public static partial class Buildings
{
    /// <summary>A house has no more.</summary>
    public const int MostBeds = 4;
    const double Column = 56, Storey = 58;

    /// <summary>"Theme/{village}/Generator/Wing..."; those of the first village stand wherever there are no others.</summary>
    public static IEnumerable<Drawing> Wings(int village) =>
        from paint in village switch { 0 => ["", "/Other", "/Third"], 1 or 2 => ["", "/Other", "/Ward"], _ => new[] { "", "/Ward" } }
        from beds in Enumerable.Range(1, MostBeds)
        from tier in Enumerable.Range(1, Tiers)
        select new Drawing($"{(village == 0 && paint.Length == 0 ? "" : $"Theme/{village}/")}Generator/Wing{beds}/Lv{tier}{paint}", () => Wing(village, tier, beds, paint));

    static Pic Wing(int village, int tier, int beds, string paint)
    {
        var land = Ground.Lands[village];
        int shape = paint switch { "/Other" => 1, "/Third" => 2, _ => 0 };
        var roof = paint == "/Ward" ? land.Work : HomeRoof(village, shape);
        double z = tier > 1 ? 12 : 0, w = 12 + Column * Math.Min(beds, 2), d = 72, h = 6 + Storey * (beds > 2 ? 2 : 1);
        var (kind, walls) = village switch
        {
            _ when paint == "/Ward" => LocalWalls(land.Roof)!.Value,
            1 => (Wall.Planks, FarmWalls(tier, shape)),
            2 when shape == 1 => (Wall.Plaster, Bluewash),
            2 => (Wall.Stone, RedBrick),
            3 => (Wall.Planks, tier == 1 ? Pal.Wood : Cream),
            _ => (tier == 1 ? Wall.Logs : Wall.Plaster, PlainWalls(tier, roof, shape)),
        };
        Tone shutters = paint == "/Ward" ? Pal.Teal : village switch
        { 1 => shape == 1 ? Ground.HouseRed : Pal.White, 2 => shape == 1 ? Pal.White : Pal.Red, 3 => Pal.Teal, _ => Pal.Blue };
        var b = new Pic();
        if (z > 0) b.Walls(Wall.Stone, Pal.Stone, 0, -5, 0, w + 5, d + 10, z);
        b.Walls(kind, walls, 0, 0, z, w, d, h);
        if (walls == Bluewash) Corners(b, 0, 0, z, w, h);
        if (village > 0) b.Roof(CottageRoof(roof, shape), kind, walls, 0, 0, w, d, z + h, 42, over: 9, snow: village is 2 or 3 ? 0.34 : 0.56, seed: beds + tier);
        else if (shape == 0) LeanTo(b, CottageRoof(roof), walls, w, d, z + h, beds + tier);
        else if (shape == 1) b.Roof(CottageRoof(roof, 1), kind, walls, 0, 0, w, d, z + h, 26 + 0.2 * w, alongFront: false, over: 9, snow: 0.56, seed: beds + tier);
        else Gabled(b, CottageRoof(roof, 2), walls, w, d, z + h, beds + tier);
        var places = Enumerable.Range(0, beds).Select(i => new V(6 + Column * (i % 2 + 0.5), 0, z + 12 + Storey * (i / 2))).ToArray();
        foreach (var at in places) b.OnFront(Shuttered(tier == 1 ? Pal.DarkWood : shutters), at);
        return Whole(new Pic().Shadow(0, 0, w, d, h + 30), b, [.. places.Select((at, i) => ($"Bed{i}", Iso.At(at)))]);
    }

    /// <summary>Half a roof, as high as the wall that it was built against, and the winter's wood beside it.</summary>
    static void LeanTo(Pic b, Tone roof, Tone walls, double w, double d, double top, int seed)
    {
        const double rise = 46, over = 9, thick = 11;
        V T = new(0, 0, -thick), left = new(-over, -over, top - over * rise / d), right = left with { X = w + over }, back = new(w + over, d, top + rise);
        b.LogPile(w + 8, 4, 24).Face(walls, new(w, 0, top), new(w, d, top), new(w, d, top + rise));
        b.Fill(G.Poly(Iso.At(right), Iso.At(back), Iso.At(back + T), Iso.At(right + T)), roof.Shade);
        Part.Slope(b, roof, left, right, back, back with { X = -over }, T, 0.5, seed);
    }

    /// <summary>As steep as the hat of the round house beside it, with lamps around the gable.</summary>
    static void Gabled(Pic b, Tone roof, Tone walls, double w, double d, double top, int seed)
    {
        double rise = 22 + 0.42 * w;
        b.Roof(roof, Wall.Plaster, walls, 0, 0, w, d, top, rise, alongFront: false, over: 11, snow: 0.42, seed: seed).OnFront(NightLight(), new(w / 2, -1, top + 0.3 * rise));
        Eaves(b, top, rise, default, new(w, 0, 0), new(w, d, 0), 11, gable: true);
    }

    static Pic Shuttered(Tone t)
    {
        var p = new Pic().Add(Part.Window(26, 28), 0, 0);
        foreach (int side in new[] { -1, 1 }) p.Fill(G.Rect(side * 22 - 5.5, -33, 11, 37, 3), t.Base).Line(G.Line(new(side * 22 - 3, -15), new(side * 22 + 3, -15)), t.Deep, 3);
        return p;
    }

    /// <summary>Lamplight and a pillow.</summary>
    public static Pic Bunk(int tier) =>
        new Pic().OnFront(new Pic { Shines = true }.Fill(G.Rect(-27, -44, 54, 48, 8), Pal.DarkWood.Deep).Fill(G.Rect(-23, -40, 46, 42, 5), Pal.Window)
            .Two(G.Round(0.6, new(-21, -20), new(0, -25), new(21, -20), new(22, 0), new(-22, 0)), Pal.White, 4),
            default);

    /// <summary>What lies over whoever sleeps there: his quilt, the curtains and the frame, so that he is seen to be inside.</summary>
    public static Pic Quilt(int tier)
    {
        var quilt = tier switch { 1 => Pal.Red, 2 => Pal.Teal, _ => Pal.Purple };
        var p = new Pic { Shines = true }.Two(G.Round(0.5, new(-24, -11), new(-8, -17), new(10, -15), new(24, -10), new(24, 4), new(-24, 4)), quilt, 4)
            .Line(G.Curve(new(-22, -10), new(-8, -15), new(10, -14), new(22, -9)), Pal.White.Light, 5);
        foreach (int side in new[] { -1, 1 })
            p.Fill(G.Round(0.5, new(side * 24, -41), new(side * 8, -41), new(side * 12, -30), new(side * 24, -22)), Pal.White.Base)
                .Line(G.Line(new(side * 16, -40), new(side * 20, -28)), Pal.White.Shade, 2);
        p.Line(G.Rect(-25, -42, 50, 46, 6), Pal.DarkWood.Base, 5);
        return new Pic().OnFront(p.Fill(G.Rect(-28, 1, 56, 9, 4), Pal.Snow.Light), default);
    }
}
