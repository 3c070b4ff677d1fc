namespace Brindlemoor.Art;

/// <summary>What a house gains with its tiers, large enough to be seen when the whole village is.</summary>
public static partial class Buildings
{
    /// <summary>A last tier is told by its gold from across the village.</summary>
    internal static Pic Ware(int tier, Pic ware) => tier < Tiers ? ware : ware.Gilded();

    /// <summary>A round tower behind the left end of a house, put there before its walls are: low at the second tier, with a golden tip at the last.</summary>
    static void Turret(Pic b, int tier, Tone walls, Tone roof, double x, double y, double r, double high)
    {
        if (tier < 2) return;
        const double foot = 14;
        double rise = 2.2 * r + 8;
        b.Drum(Pal.Stone, x, y, 0, r + 6, foot).Drum(walls, x, y, foot, r, high);
        P front = Iso.At(x, y, foot) + new P(-2, r * Iso.Flat);
        b.Add(Part.Window(18, 24), front.X, front.Y - 0.81 * high + 40);
        b.Cone(roof, x, y, foot + high, r + 11, rise, 0.4, 3);
        if (tier > 2) Tip(b, Iso.At(x, y, foot + high + rise), roof);
    }

    /// <summary>A ball of gold, and a pennant in the colour of the house: where each one is golden, too, none of them leads to the fire.</summary>
    static void Tip(Pic b, P at, Tone? roof = null)
    {
        // straw and bleached boards make no flag
        Tone cloth = roof ?? Pal.Red;
        if (cloth.IsThatch || cloth == Ground.WorkRoof) cloth = Ground.HouseRed;
        b.Rod(at + new P(0, 2), at - new P(0, 40), 5, Pal.DarkWood).Two(G.Round(0.5, at + new P(2, -42), at + new P(40, -33), at + new P(28, -26), at + new P(38, -14), at + new P(2, -18)), cloth, 4);
        b.Two(G.Circle(at.X, at.Y - 5, 8), Pal.Yellow, 3);
    }

    /// <summary>Marks work under the open sky, which has no roof to grow.</summary>
    static void Mast(Pic b, double x, double y)
    {
        b.Lamp(x, y, 96);
        Tip(b, Iso.At(x, y, 96) - new P(0, 16));
    }

    /// <summary>Warmwater's: roofs above each other, with light in the gaps between. Answers where the last one ends.</summary>
    /// <param name="more">So many above the first.</param>
    static double Roofs(Pic b, Tone t, double x, double y, double w, double d, double low, int more)
    {
        if (more == 0)
        {
            Hip(b, t, x, y, w, d, low, 0.42, low + 20 + w * 0.2, 0.55, 5);
            return low + 20 + w * 0.2;
        }
        double gap = low + 29, aside = 0.24 * w + 13, back = 0.24 * d + 13, uw = w - 2 * aside, ud = d - 2 * back;
        Hip(b, t, x, y, w, d, low, 0.24, gap, 0.2, 2);
        b.Box(Pal.DarkWood, x + aside, y + back, gap - 4, uw, ud, 38).OnFront(Slit(uw - 8), new(x + w / 2, y + back, gap)).OnSide(Slit(ud - 8), new(x + aside + uw, y + d / 2, gap));
        return Roofs(b, t, x + aside - 11, y + back - 11, uw + 22, ud + 22, gap + 32, more - 1);
    }

    /// <summary>Where tools are kept dry.</summary>
    static void Hut(Pic b, Tone roof, double x, double y, double w) =>
        b.Walls(Wall.Planks, Pal.Wood, x, y, 0, w, 44, 40).OnFront(Part.Window(20, 18), new(x + w / 2, y, 12)).Roof(roof, Wall.Planks, Pal.Wood, x, y, w, 44, 40, 34, over: 9, snow: 0.46, seed: 2);

    /// <summary>A roof on two posts before a door, which runs out on that of the house.</summary>
    /// <param name="house">From what height on its roof rises, and how much for each step back.</param>
    static void Porch(Pic b, Tone roof, Tone walls, double door, double y, double z, double wide, double deep, double low, (double From, double Slope) house)
    {
        double front = y - deep, half = wide / 2;
        if (z > 0) b.Walls(Wall.Stone, Pal.Stone, door - half - 4, front - 4, 0, wide + 8, deep - 2, z);
        foreach (int side in new[] { -1, 1 }) b.Box(Pal.Wood, door + side * (half - 5) - 5, front, z, 10, 10, low - z);
        double rise = wide * 0.5;
        b.Face(walls, new(door - half, front, low), new(door + half, front, low), new(door, front, low + rise));
        Gablet(b, roof, new(door, front, low), half, rise, up => deep + Math.Max(0, (low + up - house.From) / house.Slope));
    }

    /// <summary>A gable with a lit window in the front of a roof whose ridge runs along it.</summary>
    /// <param name="slope">How much the roof rises for each step back.</param>
    static void Dormer(Pic b, Tone roof, Tone walls, V at, double slope, double w = 52, double h = 24)
    {
        double rise = w * 0.36, half = w / 2;
        V right = at + new V(half, 0, 0), left = at - new V(half, 0, 0), up = new(0, 0, h);
        b.Face(walls, right, right + new V(0, h / slope, h), right + up).Face(walls, left, right, right + up, at + new V(0, 0, h + rise), left + up);
        b.OnFront(Part.Window(w * 0.5, h * 0.9), at + new V(0, -1, h * 0.32));
        Gablet(b, roof, at + up, half, rise, more => (h + more) / slope);
    }

    /// <summary>The little roof of a gable that looks out of a large one. Both its sides are seen, and snow lies on it as far as it goes back.</summary>
    /// <param name="eave">The middle of its front, between the eaves.</param>
    /// <param name="back">How far behind its front the large roof lies, so high above the eaves.</param>
    static void Gablet(Pic b, Tone roof, V eave, double half, double rise, Func<double, double> back)
    {
        const double over = 7;
        double drop = -over * rise / half;
        V top = eave + new V(0, -over, rise), end = eave + new V(0, back(rise), rise), thick = new(0, 0, -7);
        (V Front, V Back) Side(int side) => (eave + new V(side * (half + over), -over, drop), eave + new V(side * (half + over), back(drop), drop));
        var (left, right) = (Side(-1), Side(1));
        b.Fill(G.Poly(Iso.At(left.Back), Iso.At(left.Front), Iso.At(top), Iso.At(end)), roof.Base);
        b.Fill(G.Poly(Iso.At(right.Front), Iso.At(right.Back), Iso.At(right.Back + thick), Iso.At(right.Front + thick)), roof.Deep);
        b.Fill(G.Poly(Iso.At(right.Front), Iso.At(right.Back), Iso.At(end), Iso.At(top)), Pal.Mix(roof.Base, roof.Shade, 0.6));
        // snow lies on both sides, and thicker towards the front
        P On(double along, double down) => Iso.At(V.Mix(V.Mix(top, end, along), V.Mix(right.Front, right.Back, along), down));
        P[] ridge = [On(0, 0) - new P(0, 6), On(0.5, 0) - new P(0, 3), On(1, 0)], lobes = [On(1, 0.9), On(0.62, 0.88), On(0.4, 0.7), On(0.14, 0.8), On(0, 0.5)];
        b.Fill(G.Round(0.8, [.. ridge, .. lobes.Select(static q => q + new P(0, 6))]), Pal.Snow.Shade).Fill(G.Round(0.8, [.. ridge, .. lobes]), Pal.Snow.Light);
        b.Fill(G.Poly([.. ridge, Iso.At(left.Back) - new P(2, 2), Iso.At(left.Front)]), Pal.Snow.Light);
        P[] edge = [Iso.At(left.Front), Iso.At(top), Iso.At(right.Front)];
        Part.SnowBand(b, [.. new[] { P.Mix(edge[1], edge[0], 0.8), edge[1], P.Mix(edge[1], edge[2], 0.7) }.Select(static q => q - new P(0, 5))], 6);
        b.Line(G.Line(edge), roof.Deep, 11).Line(G.Line(edge), roof.Light, 6);
    }

    /// <summary>What a roof whose ridge runs along the front gains: first a room below it, then a storey above.</summary>
    static Frame Raised(Pic b, Frame f, int tier, Tone roof, Tone walls, Wall wall, double at = 0.77, double from = 0.1)
    {
        if (tier > 1) Dormer(b, roof, walls, f.Front(at, f.H + f.Slope * 8) + new V(0, 8, 0), f.Slope);
        return tier < 3 ? f : f with { Loft = Loft(b, f, roof, walls, wall, from) };
    }

    /// <summary>A second storey that breaks through the ridge, with a roof of its own. Answers how much higher the house is there.</summary>
    static double Loft(Pic b, Frame f, Tone roof, Tone walls, Wall wall, double from)
    {
        double k = Math.Min(1, f.W / 160), deep = 50 * k, high = 44 * k, rise = 34 * k;
        double x = f.X + f.W * from, w = f.W / 2, middle = f.Y + f.D / 2, y = middle - deep / 2, ridge = f.Z + f.H + f.Rise, low = ridge - f.Rise * deep / f.D, top = ridge + high;
        V At(double dy, double z) => new(x + w, y + dy, z);
        b.Face(walls, new(x, y, low), At(0, low), At(0, top), new(x, y, top)).Face(walls, At(deep, low), At(deep, top), At(0, top), At(0, low), At(deep / 2, ridge));
        int n = Math.Max(2, (int)(w / 34));
        for (int i = 0; i < n; i++) b.OnFront(Part.Window(w / n - 16, 20 * k), new(x + w * (i + 0.5) / n, y - 1, low + 12 * k));
        b.Roof(roof, wall, walls, x, y, w, deep, top, rise, over: 11, snow: 0.5, seed: 4);
        return high + rise;
    }
}
