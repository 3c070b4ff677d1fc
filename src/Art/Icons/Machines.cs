namespace Brindlemoor.Art;

/// <summary>What a building is upgraded by, piece by piece. The first does its main work. The names are those of the texts.</summary>
public static class Machines
{
    static Func<Pic> E(string emoji, params (string From, string To)[] swap) => () => Borrowed.Emoji("fluent/" + emoji, 112, swap);

    public static readonly (string Type, (string Name, Func<Pic> Make)[] Parts)[] All =
    [
        ("Generator", [("Beds", E("bed"))]),
        ("WoodCutter", [("Big Saw", E("carpentry-saw")), ("Log Sledge", E("sled"))]),
        ("Canteen", [("Soup Pot", Cauldron)]),
        ("Hunting", [("Spear Rack", Goods.Spear)]),
        ("ChopWood", [("Chopping Block", Block), ("Wood Shed", Goods.Firewood)]),
        ("StoneDigging", [("Pickaxes", E("pick")), ("Stone Sledge", () => new Pic().Add(Borrowed.Emoji("fluent/sled"), 0, 8).Add(Icons.Stone(), 0, -20, scale: 0.55))]),
        ("ArrowMaking", [("Carving Bench", E("kitchen-knife")), ("Feather Box", () => new Pic().Add(Borrowed.Emoji("fluent/feather", 80), 6, -18).Add(Crate(), 0, 24))]),
        ("ChickenCop", [("Nests", Nest), ("Feed Bucket", () => Bucket(Pal.Yellow.Base))]),
        ("GrassCutter", [("Scythes", Scythe), ("Hay Basket", () => new Pic().Add(Icons.Grass(), 0, -14, scale: 0.72).Add(Borrowed.Emoji("fluent/basket", 96), 0, 12))]),
        ("Hospital", [("Sickbeds", () => new Pic().Add(Borrowed.Emoji("fluent/bed"), 0, 8).Add(Mark.Heart(), 14, -34, scale: 1.4))]),
        ("RopeMaking", [("Rope Wheel", () => new Pic().Add(Goods.WoodenWheel(), 0, -4, scale: 0.9).Two(Shapes.Band(10, 10, new(30, -30), new(52, 0), new(40, 30), new(50, 52)), Pal.Hide, 3)), ("Hemp Hooks", E("hook"))]),
        ("StoneAxeMaking", [("Grindstone", Grindstone), ("Handle Clamp", E("clamp"))]),
        ("BeeHiveMaking", [("Straw Loom", () => Loom(Pal.Yellow)), ("Baskets", E("basket"))]),
        ("BowMaking", [("Bending Clamp", E("clamp")), ("String Wheel", E("thread", ("#00A6ED", "#F3D9A8"), ("#0074BA", "#DDB57C")))]),
        ("HoneyMaking", [("Honey Press", () => Press(Pal.Yellow)), ("Jars", Icons.Honey)]),
        ("WoodenPlankMaking", [("Frame Saw", E("carpentry-saw", ("#998EA4", "#84C8FF"))), ("Plank Clamp", E("clamp"))]),
        ("FlyingDinosaur", [("Long Spears", Goods.Spear), ("Sky Nets", Marvels.FishingNet)]),
        ("LeatherMaking", [("Tanning Tub", Goods.WoodenBarrel), ("Scraping Knife", E("kitchen-knife"))]),
        ("Tower", [("Spyglass", E("telescope"))]),
        ("ChiselMaking", [("Anvil", Anvil), ("Grindstone", Grindstone)]),
        ("TroughMaking", [("Hollowing Axe", Goods.IronAxe), ("Big Chisel", Goods.Chisel)]),
        ("NeedleMaking", [("Fine Hammer", E("hammer-and-wrench")), ("Polishing Stone", Grindstone)]),
        ("GarmentMaking", [("Thread Spools", E("thread")), ("Fitting Mirror", E("mirror"))]),
        ("RollerMaking", [("Stone Lathe", Grindstone), ("Mallets", () => Coins.Hammer(null))]),
        ("ScissorMaking", [("Anvil", Anvil), ("Rivet Driver", E("screwdriver"))]),
        ("GrowPotato", [("Spades", Spade), ("Watering Cans", Can)]),
        ("ClayMine", [("Clay Spades", Spade), ("Buckets", () => Bucket(Pal.Brick.Base))]),
        ("ClayPotMaking", [("Potter's Wheel", PottersWheel), ("Kiln", Kiln)]),
        ("HerbGarden", [("Planters", E("potted-plant")), ("Watering Cans", Can)]),
        ("MedicineMaker", [("Mortar", Mortar), ("Flasks", () => Icons.Flask(Pal.Green))]),
        ("GrowGrape", [("Vine Ladders", E("ladder")), ("Pruning Shears", E("scissors"))]),
        ("WoodenBarrelMaking", [("Stave Saw", E("carpentry-saw")), ("Hoop Hammer", () => Coins.Hammer(null))]),
        ("WineBarrelMaking", [("Grape Press", () => Press(Pal.Purple)), ("Cellar Racks", Goods.WoodenBarrel)]),
        ("WoolMaking", [("Shears", E("scissors")), ("Wool Basket", () => new Pic().Add(Goods.Wool(), 0, -18, scale: 0.72).Add(Borrowed.Emoji("fluent/basket", 96), 0, 12))]),
        ("ClothMaking", [("Loom", () => Loom(Pal.Blue)), ("Thread Spools", E("thread"))]),
        ("PineResinHarvesting", [("Tree Taps", Goods.Tapper), ("Buckets", () => Bucket(Pal.Orange.Base))]),
        ("PineGlueMaking", [("Glue Pot", Cauldron), ("Glue Brushes", Goods.PineGlue)]),
        ("PillowMaking", [("Feather Sacks", Goods.Flour), ("Big Needles", E("sewing-needle"))]),
    ];

    static Pic Cauldron() => new Pic().Two("M-46 -14H46C50 24 30 44 0 44C-30 44 -50 24 -46 -14Z", Pal.Iron, 9).Two(G.Rect(-52, -24, 104, 15, 7), Pal.Iron, 4).Fill(G.Ellipse(0, -25, 42, 9), Pal.Orange.Base).Fill(G.Circle(-16, -32, 9), Pal.Orange.Light).Fill(G.Circle(8, -36, 12), Pal.Orange.Light).Two(G.Rect(-34, 38, 14, 14, 4), Pal.Iron, 3).Two(G.Rect(20, 38, 14, 14, 4), Pal.Iron, 3).Line(G.Curve(new(-34, 6), new(-28, 20), new(-18, 28)), Pal.Iron.Light, 6);
    static Pic Block() => new Pic().Add(Goods.IronAxe(), 8, -20, 34, 0.78).Two(G.Rect(-38, 8, 76, 44, 8), Pal.DarkWood, 7).Fill(G.Ellipse(0, 9, 38, 13), Pal.Hide.Light).Line(G.Ellipse(0, 9, 20, 6), Pal.Wood.Base, 4);
    static Pic Crate() => new Pic().Two(G.Rect(-40, -24, 80, 48, 6), Pal.Wood, 6).Line(G.Line(new(-40, -2), new(40, -2)), Pal.Wood.Deep, 4).Two(G.Rect(-34, -26, 11, 52, 3), Pal.Wood, 3).Two(G.Rect(23, -26, 11, 52, 3), Pal.Wood, 3);
    static Pic Nest() => new Pic().Fill(G.Ellipse(-17, -10, 16, 21), "#FFFFFF").Fill(G.Ellipse(17, -10, 16, 21), Pal.Hide.Light).Fill(G.Ellipse(0, -16, 17, 22), Pal.White.Base).Two(G.Round(0.8, new(-50, -4), new(0, 8), new(50, -4), new(38, 32), new(0, 42), new(-38, 32)), Pal.Wood, 8).Line(G.Curve(new(-36, 10), new(-6, 20), new(24, 12)), Pal.Wood.Deep, 4.5).Line(G.Curve(new(-20, 26), new(10, 30), new(34, 18)), Pal.Wood.Light, 4.5);
    static Pic Bucket(string content) => new Pic().Fill(Shapes.Ring(0, -14, 40, 33), Pal.Iron.Base).Two(G.Poly(new(-38, -14), new(38, -14), new(28, 48), new(-28, 48)), Pal.Wood, 8).Fill(G.Blob(new(-36, -14), new(-14, -32), new(14, -30), new(36, -14), new(0, -6)), content).Two(G.Rect(-36, 12, 72, 10, 3), Pal.Iron, 3);
    static Pic Scythe() => new Pic().Two(Shapes.Band(11, 11, new(28, -50), new(14, 0), new(20, 54)), Pal.Wood, 4).Two(G.Round(0.7, new(34, -54), new(30, -36), new(-8, -30), new(-48, 2), new(-34, -34), new(-6, -52)), Pal.Iron, 6).Line(G.Curve(new(-40, -8), new(-12, -29), new(24, -36)), Pal.White.Base, 5).Rod(new(16, 4), new(-8, 8), 9, Pal.Wood);
    static Pic Grindstone() => new Pic().Rod(new(-10, 10), new(-36, 52), 11, Pal.Wood).Rod(new(10, 10), new(36, 52), 11, Pal.Wood).Two(G.Circle(0, -8, 40), Pal.Stone, 8).Line(G.Curve(new(-29, -16), new(-20, -30), new(-4, -37)), Pal.Stone.Light, 6).Two(G.Circle(0, -8, 12), Pal.Iron, 3).Rod(new(0, -8), new(36, 14), 8, Pal.Iron).Two(G.Circle(40, 16, 9), Pal.Red, 3);
    static Pic Loom(Tone cloth)
    {
        var p = new Pic().Two(G.Rect(-36, -34, 72, 62, 3), cloth, 5);
        for (int i = -2; i <= 2; i++) p.Line(G.Line(new(i * 14, -34), new(i * 14, 2)), "#FFFFFF", 4);
        return p.Line(G.Line(new(-36, 4), new(36, 4)), cloth.Deep, 5).Two(G.Rect(-50, -50, 14, 102, 5), Pal.Wood, 4).Two(G.Rect(36, -50, 14, 102, 5), Pal.Wood, 4).Two(G.Rect(-50, -46, 100, 14, 5), Pal.Wood, 4).Two(G.Rect(-50, 24, 100, 14, 5), Pal.Wood, 4);
    }
    static Pic Press(Tone juice) => new Pic().Rod(new(0, -54), new(0, -14), 11, Pal.Iron).Two(G.Rect(-30, -56, 60, 11, 5), Pal.Wood, 3).Two(G.Rect(-40, -20, 80, 13, 5), Pal.Wood, 4).Fill(G.Rect(-34, -8, 68, 12), juice.Base).Two(G.Poly(new(-40, 0), new(40, 0), new(36, 42), new(-36, 42)), Pal.Wood, 7).Line(G.Line(new(-13, 4), new(-12, 40)), Pal.Wood.Deep, 4).Line(G.Line(new(13, 4), new(12, 40)), Pal.Wood.Deep, 4).Two(G.Rect(-42, 16, 84, 10, 3), Pal.Iron, 3).Fill(G.Blob(new(42, 34), new(50, 46), new(42, 54), new(34, 46)), juice.Base);
    static Pic Anvil() => new Pic().Two(G.Round(0.3, new(-52, -26), new(38, -26), new(48, -8), new(16, 0), new(14, 18), new(34, 34), new(34, 46), new(-28, 46), new(-28, 34), new(-12, 18), new(-14, 2), new(-36, -6)), Pal.Iron, 8).Line(G.Line(new(-36, -18), new(24, -18)), Pal.Iron.Light, 6).Fill(Icons.StarPath(6, -38, 17, 0.4), Pal.Yellow.Base);
    static Pic Spade() => new Pic().Rod(new(0, -40), new(0, 10), 11, Pal.Wood).Two(G.Rect(-17, -54, 34, 14, 6), Pal.Red, 4).Two(G.Round(0.6, new(-24, 2), new(24, 2), new(24, 30), new(0, 58), new(-24, 30)), Pal.Iron, 7).Line(G.Line(new(-12, 12), new(-12, 30)), Pal.Iron.Light, 5).Turned(34);
    static Pic Can() => new Pic().Two(Shapes.Band(10, 10, new(14, -18), new(44, -30), new(50, 6), new(28, 26)), Pal.Teal, 3).Two(G.Poly(new(-26, 6), new(-46, -24), new(-56, -18), new(-30, 36)), Pal.Teal, 4).Two(G.Rect(-30, -16, 60, 60, 12), Pal.Teal, 8).Laid(G.Ellipse(0, 0, 14, 8), Pal.Teal, 3, -56, -51, -22).Line(G.Line(new(-18, -4), new(-18, 18)), Pal.Teal.Light, 6).Fill(G.Blob(new(-44, 10), new(-38, 20), new(-44, 27), new(-50, 20)), Pal.Ice.Base);
    static Pic PottersWheel() => new Pic().Rod(new(0, 30), new(0, 54), 14, Pal.Wood).Two(G.Ellipse(0, 28, 50, 14), Pal.Stone, 5).Add(Goods.ClayPot(), 0, -14, scale: 0.76);
    static Pic Kiln() => new Pic().Two("M-44 46V-2A44 44 0 0 1 44 -2V46Z", Pal.Brick, 8).Two(G.Rect(-10, -58, 22, 22, 4), Pal.Brick, 4).Fill("M-24 46V10A24 24 0 0 1 24 10V46Z", Pal.DarkWood.Deep).Add(Mark.Flame(Pal.FireOrange), 0, 24, scale: 1.35).Line(G.Line(new(-36, 8), new(-30, 8)), Pal.Brick.Light, 5).Line(G.Line(new(22, -28), new(30, -22)), Pal.Brick.Deep, 5).Line(G.Line(new(-24, -30), new(-14, -36)), Pal.Brick.Light, 5);
    static Pic Mortar() => new Pic().Rod(new(8, -10), new(34, -54), 14, Pal.Wood).Fill(G.Ellipse(0, -10, 40, 10), Pal.Green.Base).Two("M-46 -10H46C46 20 26 34 18 36V48H-18V36C-26 34 -46 20 -46 -10Z", Pal.Stone, 8).Line(G.Curve(new(-34, 4), new(-28, 16), new(-18, 23)), Pal.Stone.Light, 6);
}
