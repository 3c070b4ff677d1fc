namespace Brindlemoor.Art;

/// <summary>Everywhere a blade turns on the roof and logs lie before the bench; the hall behind them is as each village builds.</summary>
public static partial class Buildings
{
    public static Pic Sawmill(int tier) => Sawmill(tier, null);

    public static Pic Sawmill(int tier, Tone? cover)
    {
        int village = VillageOf(cover);
        if (village == 0) return LongSaw(tier);
        var b = new Pic();
        Tone t = tier == 1 ? Pal.Wood : Pal.DarkWood;
        var (f, ridge) = village switch { 1 => OpenBarn(b, tier), 2 => StoneHall(b, tier), _ => Pavilion(b, tier, t) };
        P blade = Iso.At(ridge) + new P(0, -8);
        b.Add(Ware(tier, Part.SawBlade(26 + 3 * tier, village)), blade.X, blade.Y);
        // the saw stands before the shed, where it can be seen
        double bx = f.X + 10, by = f.Y - 74;
        b.Box(Pal.Wood, bx, by, 0, 104, 34, 24, Pal.Hide);
        if (village == 2) b.Log(bx + 4, by + 10, 24, 92, 13).OnFront(TwoHanded(), new(bx + 50, by - 2, 34));
        else b.OnFront(Part.SawBlade(24 + 4 * tier, village), new(bx + 46, by + 24, 36)).Log(bx + 4, by - 2, 24, 92, 9);
        b.LogPile(f.X + f.W - 6, f.Y - 60, 62, Math.Min(3, tier + 1));
        if (tier > 2) b.LogPile(f.X + f.W + 12, f.Y + 24, 50, 2);
        P near = Iso.At(bx + 100, by - 26, 0);
        var mill = Done(b, f, near, near + new P(-96, -34), near + new P(100, 34), near + new P(-52, 26), near + new P(160, -8));
        // "Work/Blade" turns over the one on the roof while somebody saws
        mill.Points["Blade"] = blade;
        return mill;
    }

    /// <summary>It cuts only while both sides pull: each has a grip of its own.</summary>
    static Pic TwoHanded()
    {
        const double half = 60;
        P[] teeth = [.. Enumerable.Range(0, 21).Select(static i => new P(half - i * half / 10, i % 2 == 0 ? 2 : 11))];
        var p = new Pic().Two(G.Poly([new(-half, -8), new(0, -16), new(half, -8), .. teeth]), Pal.Stone, 4);
        foreach (var (side, grip) in new[] { (-1, Pal.Red), (1, Pal.Blue) }) p.Rod(new(side * (half - 3), 6), new(side * (half + 2), -34), 11, grip);
        return p.Outline(3);
    }

    /// <summary>Kindle's: a long roof on posts, and before it a whole trunk that runs into the blade.</summary>
    static Pic LongSaw(int tier)
    {
        var b = new Pic();
        Tone t = tier == 1 ? Pal.Wood : Pal.DarkWood;
        double w = 168 + 16 * tier, r = 38 + 4 * tier, cut = w * 0.2;
        var f = new Frame(-w / 2, 0, 0, w, 84, 74 + 8 * tier, 44 + 4 * tier, false);
        b.OpenShed(t, f.X, f.Y, w, f.D, f.H).Roof(tier == 1 ? Pal.Mix(Shingles, Pal.Hide, 0.55) : Shingles, Wall.Planks, t, f.X, f.Y, w, f.D, f.H, f.Rise, over: 14, snow: 0.5, seed: 3);
        // rails on trestles, as long as the trunk
        foreach (double x in new[] { -w * 0.3, cut - 26, cut + 30, w * 0.62 }) b.Box(t, x, -52, 0, 12, 36, 24);
        b.Box(Pal.Wood, -w * 0.34, -54, 22, w * 1.04, 40, 7, Sawn);
        b.Log(-w * 0.3, -34, 29, w * 0.92, 17, Sawn);
        b.OnFront(Part.SawBlade(r), new(cut, -54, 40)).Stand(Sawdust(), cut + 10, -74);
        for (int i = 0; i <= tier; i++)
        {
            double x = w * 0.56 + i % 2 * 5, top = i * 11 + 9;
            b.Box(Sawn, x, 6, i * 11, 104, 44, 9).Line(G.Line(Iso.At(x, 6, top), Iso.At(x + 104, 6, top), Iso.At(x + 104, 50, top)), "#FFE070", 3);
        }
        // beside the blade, which would else be out of sight
        P blade = Iso.At(f.Ridge(0.2)) + new P(0, -8);
        Decked(b, f);
        if (tier > 2) Loft(b, f, Shingles, t, Wall.Planks, 0.44);
        else Raised(b, f, tier, Shingles, t, Wall.Planks);
        b.Add(Ware(tier, Part.SawBlade(26 + 3 * tier)), blade.X, blade.Y);
        var mill = Done(b, f, new(-104, 62), new(-258, 8), new(-232, 120), new(-72, 144), new(-150, -56));
        mill.Points["Blade"] = blade;
        return mill;
    }

    /// <summary>Wood fresh from the blade. It lies on the shady side, where paler wood would be grey.</summary>
    static readonly Tone Sawn = new("#FFC25E", "#F0A04C", "#D58540", "#8A4E2C");

    static Pic Sawdust() => new Pic().Two(G.Blob(new(-38, 4), new(-20, -12), new(2, -20), new(24, -9), new(40, 5), new(0, 10)), Pal.Hide, 5);

    static Frame Hall(int tier, double high) => Hall(142 * (0.86 + 0.14 * tier), 70 + 6 * tier, high);
    static Frame Hall(double w, double d, double h) => new(-w / 2, 0, 0, w, d, h, 0, false);

    /// <summary>Haymoor's: a barn without a front.</summary>
    static (Frame, V) OpenBarn(Pic b, int tier)
    {
        var f = Hall(tier, 62 + 8 * tier);
        double rise = f.W * 0.42;
        Tone walls = FarmWalls(tier, 0);
        Turret(b, tier, Pal.Hide, Ground.WorkRoof, f.X - 6, f.Y + 40, 26, tier > 2 ? f.H + 72 : f.H + 22);
        b.OpenShed(walls, f.X, f.Y, f.W, f.D, f.H);
        Gambrel(b, Ground.WorkRoof, walls, f.W, f.Y, f.D, f.H, rise, tier);
        b.OnFront(Part.Window(30, 24, Pal.White), new(0, f.Y - 1, f.H + 12));
        return (f, new(0, f.Y + 26, f.H + rise + 12));
    }

    /// <summary>Quarrel's: a hall of cut stone, with arches.</summary>
    static (Frame, V) StoneHall(Pic b, int tier)
    {
        var f = Hall(tier, 66 + 9 * tier);
        double rise = 50 + 5 * tier;
        b.Walls(Wall.Stone, Sandstone, f.X, f.Y, 0, f.W, f.D, f.H).Roof(Ground.WestWork, Wall.Stone, Sandstone, f.X, f.Y, f.W, f.D, f.H, rise, over: 12, snow: 0.42, seed: 4);
        double r = f.W * 0.18;
        string Arch(double more) => $"M{G.N(-r - more)} 0V{G.N(-f.H + r + 16)}A{G.N(r + more)} {G.N(r + more)} 0 0 1 {G.N(r + more)} {G.N(-f.H + r + 16)}V0Z";
        foreach (double at in new[] { 0.27, 0.73 }) b.OnFront(new Pic().Fill(Arch(7), Sandstone.Light).Fill(Arch(0), Pal.DarkWood.Deep), f.Front(at));
        return (f, Raised(b, f with { Rise = rise }, tier, Ground.WestWork, Sandstone, Wall.Stone).Ridge(0.3));
    }

    /// <summary>Warmwater's: open to all sides, below two roofs.</summary>
    static (Frame, V) Pavilion(Pic b, int tier, Tone t)
    {
        var f = Hall(tier, 70 + 8 * tier);
        Tone roof = Ground.Lands[3].Work;
        b.OpenShed(t, f.X, f.Y, f.W, f.D, f.H);
        return (f, new(0, f.Y + f.D / 2, Roofs(b, roof, f.X - 18, f.Y - 18, f.W + 36, f.D + 36, f.H - 6, tier - 1)));
    }
}
