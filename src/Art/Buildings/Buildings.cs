namespace Brindlemoor.Art;

/// <summary>The village's buildings, by the construction's name and tier. (0, 0) is the middle of the ground they stand on.</summary>
public static class Buildings
{
    public static readonly (string Name, Func<int, Pic> Make)[] All =
        [("Furnace", Furnace), ("Canteen", Canteen), ("WoodCutter", WoodCutter), ("Hospital", Hospital), ("Hunting", Hunting)];

    /// <summary>The shadow below, the outlined body on it. What moves (smoke) is left to the game: the body only tells where it rises.</summary>
    static Pic Whole(Pic shadow, Pic body, P? smoke = null)
    {
        var p = new Pic().Add(shadow, 0, 0).Add(body.Outline(4), 0, 0);
        if (smoke is { } at) p.Points["Smoke"] = at;
        return p;
    }

    public static Pic Canteen(int tier)
    {
        var b = new Pic();
        if (tier == 1)
        {
            double w = 168, d = 124, h = 66, x = -w / 2, y = -d / 2;
            b.Walls(Wall.Logs, Pal.Wood, x, y, 0, w, d, h).Roof(Pal.Orange, Wall.Logs, Pal.Wood, x, y, w, d, h, 80);
            b.OnFront(Part.Door(), new(x + 42, y, 0)).OnFront(Part.Window(40, 32), new(x + 118, y, 18));
            b.OnSide(Part.Window(30, 30), new(x + w, y + d / 2, 18));
            b.Chimney(x + 124, y + d * 0.5, h + 46, 48, Pal.Stone);
            Kettle(b, x + w - 14, y - 42);
            return Whole(new Pic().Shadow(x, y, w, d, h + 60), b, Iso.At(x + 124, y + d * 0.5, h + 103));
        }
        else
        {
            double w = 216, d = 140, h = 88, z = 14, x = -w / 2, y = -d / 2;
            b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
            b.Walls(Wall.Plaster, Pal.Hide, x, y, z, w, d, h).Roof(Pal.Red, Wall.Plaster, Pal.Hide, x, y, w, d, z + h, 92);
            b.OnFront(Part.Door(44, 64), new(x + 38, y, z)).OnFront(Part.Window(92, 36), new(x + 142, y, z + 18));
            b.OnSide(Part.Window(32, 36), new(x + w, y + 40, z + 24)).OnSide(Part.Window(32, 36), new(x + w, y + 100, z + 24));
            b.Awning(Pal.Red, x + 80, y, z + 74, 126);
            b.Chimney(x + w * 0.76, y + d * 0.5, z + h + 54, 54);
            b.OnFront(Part.Board(Mark.Pot(), 31), new(x + 62, y - 16, z + h + 20));
            Kettle(b, x + w + 4, y - 52);
            return Whole(new Pic().Shadow(x, y, w, d, h + 70), b, Iso.At(x + w * 0.76, y + d * 0.5, z + h + 117));
        }
    }

    static void Kettle(Pic b, double x, double y)
    {
        P a = Iso.At(x, y, 0);
        b.Add(Part.Flame(0.5), a.X - 8, a.Y + 2).Add(Part.Flame(0.5), a.X + 10, a.Y + 4);
        b.Fill(G.Blob(new(a.X - 26, a.Y - 36), new(a.X + 26, a.Y - 36), new(a.X + 22, a.Y - 12), new(a.X, a.Y - 4), new(a.X - 22, a.Y - 12)), Pal.Iron.Shade);
        b.Fill(G.Blob(new(a.X - 24, a.Y - 36), new(a.X + 8, a.Y - 36), new(a.X + 4, a.Y - 14), new(a.X - 6, a.Y - 8), new(a.X - 20, a.Y - 14)), Pal.Iron.Base);
        b.Fill(G.Ellipse(a.X, a.Y - 37, 29, 12), Pal.Iron.Light).Fill(G.Ellipse(a.X, a.Y - 37, 22, 8), Pal.Orange.Base).Fill(G.Ellipse(a.X - 5, a.Y - 38, 9, 3), Pal.Yellow.Light);
    }

    public static Pic WoodCutter(int tier)
    {
        var b = new Pic();
        Tone t = tier == 1 ? Pal.Wood : Pal.DarkWood;
        double w = tier == 1 ? 150 : 196, d = tier == 1 ? 72 : 84, h = tier == 1 ? 84 : 104, x = -w / 2, y = 0;
        b.OpenShed(t, x, y, w, d, h);
        b.Roof(tier == 1 ? Pal.Hide : Pal.Green, Wall.Planks, t, x, y, w, d, h, tier == 1 ? 46 : 56, over: 14, snow: 0.42);
        if (tier > 1) b.OnFront(Part.Board(Mark.Axe(), 31), new(x + w * 0.5, y - 15, h + 4));
        // the saw stands before the shed, where it can be seen
        double bx = x + (tier == 1 ? 14 : 26), by = y - 74, r = tier == 1 ? 27 : 35;
        b.Box(Pal.Wood, bx, by, 0, 104, 34, 24, Pal.Hide).OnFront(Part.SawBlade(r), new(bx + 46, by + 24, 40));
        b.Log(bx + 4, by - 2, 24, 92, 9);
        b.LogPile(x + w - 6, y - 60, 62, tier + 1);
        return Whole(new Pic().Shadow(x, y, w, d, h + 40).Shadow(bx, by, 104, 34, 24), b);
    }

    public static Pic Hospital(int tier)
    {
        var b = new Pic();
        double w = tier == 1 ? 160 : 204, d = tier == 1 ? 120 : 136, h = tier == 1 ? 68 : 96, z = tier == 1 ? 0 : 14, x = -w / 2, y = -d / 2;
        if (tier > 1) b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        b.Walls(tier == 1 ? Wall.Planks : Wall.Plaster, Pal.White, x, y, z, w, d, h).Roof(Pal.Teal, Wall.Plaster, Pal.White, x, y, w, d, z + h, tier == 1 ? 76 : 88, seed: 4);
        b.OnFront(Part.Door(tier == 1 ? 40 : 54, tier == 1 ? 56 : 68, Pal.Teal), new(x + w / 2, y, z));
        b.OnFront(Part.Window(30, 32), new(x + w * 0.17, y, z + 22)).OnFront(Part.Window(30, 32), new(x + w * 0.83, y, z + 22));
        b.OnSide(Part.Window(32, 34), new(x + w, y + d / 2, z + 26));
        b.OnFront(new Pic().Fill(G.Circle(0, 0, 30), Pal.Teal.Deep).Fill(G.Circle(-1, -1, 25), Pal.White.Light).Add(Mark.Heart(), 0, 2, scale: 1.05), new(x + w / 2, y - 22, z + h + 14));
        if (tier > 1) b.Lamp(x - 8, y - 40).Lamp(x + w * 0.8, y - 52);
        return Whole(new Pic().Shadow(x, y, w, d, h + 60), b);
    }

    public static Pic Hunting(int tier)
    {
        var b = new Pic();
        double w = tier == 1 ? 136 : 168, d = tier == 1 ? 130 : 150, h = tier == 1 ? 34 : 52, z = tier == 1 ? 0 : 14, x = -w / 2, y = -d / 2, rise = tier == 1 ? 108 : 132;
        if (tier > 1) b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        b.Walls(Wall.Logs, Pal.DarkWood, x, y, z, w, d, h).Roof(tier == 1 ? Pal.Brick : Pal.Purple, Wall.Planks, Pal.DarkWood, x, y, w, d, z + h, rise, alongFront: false, seed: 3);
        b.OnFront(Part.Door(46, 66, Pal.Wood), new(0, y, z));
        if (tier > 1) b.OnFront(Part.Window(24, 26), new(x + 26, y, z + 16)).OnFront(Part.Window(24, 26), new(x + w - 26, y, z + 16));
        b.OnFront(Part.Board(Mark.Bow(), 27), new(0, y - 2, z + h + 44));
        // a hide that dries in its frame
        P a = Iso.At(x + w + 26, y - 34, 0);
        b.Rod(a + new P(-26, 0), a + new P(-26, -74), 7, Pal.Wood).Rod(a + new P(26, -6), a + new P(26, -80), 7, Pal.Wood).Rod(a + new P(-30, -70), a + new P(30, -76), 7, Pal.Wood);
        b.Two(G.Blob(new(a.X - 18, a.Y - 66), new(a.X + 18, a.Y - 69), new(a.X + 13, a.Y - 42), new(a.X + 17, a.Y - 20), new(a.X, a.Y - 12), new(a.X - 17, a.Y - 18), new(a.X - 13, a.Y - 42)), Pal.Hide, 4);
        return Whole(new Pic().Shadow(x, y, w, d, h + 70), b);
    }

    public static Pic Furnace(int tier)
    {
        var b = new Pic();
        double r = tier == 1 ? 60 : 80, h = tier == 1 ? 84 : 116, z = 18, k = r / 60, pot = tier == 1 ? 50 : 66;
        b.Drum(Pal.Stone, 0, 0, 0, r + 22, z).Drum(Pal.Iron, 0, 0, z, r, h, r * 0.88);
        Band(b, r * 0.995, z + 8, 12);
        Band(b, r * 0.90, z + h - 10, 12);
        b.Drum(Pal.Iron, 0, 0, z + h, r * 0.88, tier == 1 ? 26 : 34, r * 0.42);
        if (tier > 1) { Pipe(b, r, z, h, -1, Pal.Iron.Light); Pipe(b, r, z, h, 1, Pal.Iron.Shade); }
        b.Drum(Pal.Iron, 0, 0, z + h + 24, r * 0.34, pot, r * 0.28);
        P m = Iso.At(0, 0, z) + new P(-6, r * 0.55);
        string arch(double g) => $"M{G.N(m.X - 26 * k - g)} {G.N(m.Y)}V{G.N(m.Y - 34 * k)}A{G.N(26 * k + g)} {G.N(26 * k + g)} 0 0 1 {G.N(m.X + 26 * k + g)} {G.N(m.Y - 34 * k)}V{G.N(m.Y)}Z";
        b.Fill(arch(8), Pal.Yellow.Shade).Fill(arch(0), "#5B1A2E");
        b.Add(Part.Flame(0.9 * k), m.X - 9 * k, m.Y - 1).Add(Part.Flame(0.75 * k), m.X + 11 * k, m.Y - 1);
        var ground = new Pic().Shadow(-r, -r * 0.8, 2 * r, 1.6 * r, h + 30).Halo(m + new P(0, 20 * k), 130 * k, 66 * k);
        return Whole(ground, b, Iso.At(0, 0, z + h + 24 + pot));
    }

    /// <summary>A pipe from the boiler's shoulder down its side (-1 left, 1 right), with a brass joint.</summary>
    static void Pipe(Pic b, double r, double z, double h, int side, string color)
    {
        P top = Iso.At(0, 0, z + h + 10), foot = Iso.At(0, 0, z + 30), joint = Iso.At(0, 0, z + h * 0.52) + new P(side * r * 1.16 - 10, 0);
        string way = G.Curve(new(top.X + side * r * 0.5, top.Y - 8), new(top.X + side * r * 1.02, top.Y - 2), new(top.X + side * r * 1.16, top.Y + 30), new(foot.X + side * r * 1.16, foot.Y + 6));
        b.Line(way, Pal.Ink, 22).Line(way, color, 14).Fill(G.Rect(joint.X, joint.Y, 20, 9, 3), Pal.Yellow.Base);
    }

    // ---- workshops: one recipe, one row each ---------------------------------------------------

    /// <summary>A workshop in a row: what it makes stands on its roof and lies in its yard, so that no two look alike.</summary>
    public sealed record Shop(string Name, Wall Wall, Tone Walls, Tone Roof, Func<Pic> Product, bool Gable = false, double Width = 150, string Yard = "Crates");

    public static readonly Shop[] Shops =
    [
        new("HoneyMaking", Wall.Planks, Pal.Hide, Pal.Yellow, Icons.Honey, Yard: "Barrels"),
        new("IronOreMaking", Wall.Stone, Pal.Stone, Pal.Iron, Icons.IronOre, Gable: true, Yard: "Rocks"),
        new("StoneDigging", Wall.Stone, Pal.Stone, Pal.Brick, Icons.Stone, Width: 130, Yard: "Rocks"),
        new("PotionKitchen", Wall.Plaster, Pal.White, Pal.Purple, () => Icons.Flask(Pal.Orange), Gable: true, Width: 130, Yard: "Barrels"),
        new("GemStoneMining", Wall.Logs, Pal.DarkWood, Pal.Blue, Icons.Gem, Yard: "Rocks"),
        new("GrassCutter", Wall.Planks, Pal.Wood, Pal.Green, Icons.Grass, Gable: true, Width: 140),
        new("FishingNetMaking", Wall.Planks, Pal.Ice, Pal.Teal, Icons.Fish, Width: 170, Yard: "Barrels"),
        new("Market", Wall.Plaster, Pal.Hide, Pal.Orange, Icons.Cash, Width: 190),
    ];

    /// <summary>Tier 1 stands on the snow under bare wood; 2 has a stone foot, a painted roof and a chimney; 3 is higher, with an awning and lamps.</summary>
    public static Pic Make(Shop k, int tier)
    {
        var b = new Pic();
        P? smoke = null;
        double w = k.Width * (0.88 + 0.12 * tier), d = 104 + 10 * tier, h = 56 + 14 * tier, z = tier > 1 ? 14 : 0, x = -w / 2, y = -d / 2, rise = k.Gable ? w * 0.74 : 70 + 5 * tier;
        if (z > 0) b.Walls(Wall.Stone, Pal.Stone, x - 6, y - 6, 0, w + 12, d + 12, z);
        b.Walls(k.Wall, k.Walls, x, y, z, w, d, h).Roof(tier == 1 ? Pal.Hide : k.Roof, k.Wall, k.Walls, x, y, w, d, z + h, rise, !k.Gable, seed: k.Name.Length);
        double door = k.Gable ? x + w * 0.34 : x + w * 0.26;
        b.OnFront(Part.Door(42, 56 + 3 * tier), new(door, y, z)).OnFront(Part.Window(32, 32), new(x + w * 0.74, y, z + 20)).OnSide(Part.Window(30, 32), new(x + w, y + d * 0.5, z + 20));
        if (tier > 2 && !k.Gable) b.Awning(k.Roof, x + w * 0.52, y, z + h - 24, w * 0.44);
        if (tier > 1 && !k.Gable) { b.Chimney(x + w * 0.8, y + d * 0.5, z + h + rise * 0.6, 46, Pal.Stone); smoke = Iso.At(x + w * 0.8, y + d * 0.5, z + h + rise * 0.6 + 55); }
        // the product, large and upright, breaks the line of the roof: seen small, it tells the workshops apart
        P top = k.Gable ? Iso.At(0, y - 10, z + h + rise) + new P(0, 34) : Iso.At(x + w * 0.36, y + d / 2, z + h + rise) + new P(0, -6);
        b.Add(k.Product(), top.X, top.Y, scale: 0.62 + 0.06 * tier);
        double yx = x + w - 6, yy = y - 46;
        for (int i = 0; i < tier; i++)
        {
            if (k.Yard == "Barrels") b.Barrel(yx + 14 - i * 34, yy + 4 - i * 4, 0.9);
            else if (k.Yard == "Rocks") { P q = Iso.At(yx - i * 30, yy - i * 6, 0); b.Add(k.Product(), q.X, q.Y - 16, scale: 0.5 - 0.05 * i); }
            else b.Crate(yx - i * 38, yy - i * 4, 32);
        }
        if (tier > 2) b.Lamp(x - 6, y - 34);
        return Whole(new Pic().Shadow(x, y, w, d, h + 60), b, smoke);
    }

    static void Band(Pic b, double r, double z, double h)
    {
        P a = Iso.At(0, 0, z), c = Iso.At(0, 0, z + h);
        b.Fill($"M{G.N(a.X - r)} {G.N(a.Y)}A{G.N(r)} {G.N(r * 0.588)} 0 0 0 {G.N(a.X + r)} {G.N(a.Y)}V{G.N(c.Y)}A{G.N(r)} {G.N(r * 0.588)} 0 0 1 {G.N(c.X - r)} {G.N(c.Y)}Z", Pal.Yellow.Shade);
        b.Line($"M{G.N(c.X - r + 2)} {G.N(c.Y + 2)}A{G.N(r)} {G.N(r * 0.588)} 0 0 0 {G.N(c.X + r * 0.2)} {G.N(c.Y + r * 0.58 + 1)}", Pal.Yellow.Light, 3);
    }
}
