/*
 * Makes the picture for each upgrade piece, looked up in All by building and number. An entry is a
 * borrowed emoji, a drawing of its own, or a holder such as Bench, Crate or Shed that sets another
 * picture, shrunk, into a scene. Filling the table draws nothing: the work is done when Make is
 * called, and a holder's content is made just before the holder. Shapes are stacked back to front,
 * so the order of calls decides what hides what. Several keys share one helper, so a change to a
 * helper shows in all of its entries.
 */
namespace Brindlemoor.Art;

/// <summary>What a building is upgraded by, piece by piece; the first does its main work.</summary>
public static class Machines
{
    /// <summary>
    /// Returns a function, not a picture, so it can stand in the table as it is. Where a holder
    /// needs the picture itself, the result is called at once, as in E("feather")(), and that
    /// happens inside a lambda so that the work still waits. Each swap pair names a colour and the
    /// one to use instead.
    /// </summary>
    static Func<Pic> E(string emoji, params (string From, string To)[] swap) => () => Borrowed.Emoji("fluent/" + emoji, 112, swap);

    /// <summary>By building and number, as the texts name them ("Name_Machine/WoodCutter_0": Big Saw).</summary>
    public static readonly (string Key, Func<Pic> Make)[] All =
    [
        // the road
        ("Generator_0", Bunks), ("Furnace_0", () => Kiln(Pal.Iron)), ("WoodCutter_0", E("carpentry-saw")), ("WoodCutter_1", () => Cart(Icons.Wood())),
        ("Canteen_0", () => Cauldron(Pal.Orange)), ("Hunting_0", () => Rack(Goods.Spear)),
        ("Hospital_0", () => Tub(Pal.Ice, steam: true)), ("Tower_0", E("ladder")), ("ChopWood_0", Block), ("ChopWood_1", Goods.Firewood), ("GrassCutter_0", Scythe),
        ("GrassCutter_1", () => Cart(Icons.Grass())), ("ChickenCop_0", Nest), ("ChickenCop_1", () => Bucket(Pal.Yellow.Base)),
        ("BowMaking_0", () => Frame(Goods.Bow())), ("BowMaking_1", () => Crate(E("thread", ("#00A6ED", "#F3D9A8"), ("#0074BA", "#DDB57C"))())),
        ("ArrowMaking_0", () => Bench(Goods.Arrow())), ("ArrowMaking_1", () => Sack(E("feather")())), ("FlyingDinosaur_0", Perch),
        ("FlyingDinosaur_1", () => Brush(Pal.Red)),
        ("StoneAxeMaking_0", Grindstone), ("StoneAxeMaking_1", () => Rack(() => new Pic().Rod(new(0, -50), new(0, 50), 13, Pal.Hide))), ("StoneDigging_0", E("pick")),
        ("StoneDigging_1", () => new Pic().Add(Borrowed.Emoji("fluent/sled"), 0, 8).Add(Icons.Stone(), 0, -20, scale: 0.55)),
        ("WoodenPlankMaking_0", () => Frame(E("carpentry-saw")())), ("WoodenPlankMaking_1", () => Shed(Goods.Plank())), ("TroughMaking_0", Goods.IronAxe),
        ("TroughMaking_1", E("clamp")), ("ChiselMaking_0", Anvil), ("ChiselMaking_1", Grindstone),
        ("GrowPotato_0", () => Bed(Pal.DarkWood, E("seedling")())), ("GrowPotato_1", () => Can(Pal.Teal)),
        ("GrowGrape_0", () => Frame(E("grapes", ("#321B41", "#40267A"), ("#433B6B", "#6339AE"), ("#533566", "#6339AE"), ("#6B438B", "#8E5BE0"))())),
        ("GrowGrape_1", () => Press(Pal.Purple)),
        ("ClayMine_0", Spade), ("ClayMine_1", () => Cart(Goods.Clay())), ("ClayPotMaking_0", PottersWheel), ("ClayPotMaking_1", () => Kiln(Pal.Brick)),
        ("WineBarrelMaking_0", () => Shed(Goods.WineBarrel())), ("WineBarrelMaking_1", E("wine-glass")),
        ("LeatherMaking_0", () => Tub(Pal.Orange)), ("LeatherMaking_1", () => Frame(Goods.Hide())), ("GarmentMaking_0", () => Bench(E("scissors")())),
        ("GarmentMaking_1", () => Crate(Buttons())), ("RopeMaking_0", E("hook")), ("RopeMaking_1", () => Bench(Goods.Rope())),
        ("NeedleMaking_0", Goods.Chisel), ("NeedleMaking_1", E("magnifying-glass-tilted-left")), ("HerbGarden_0", () => Shed(E("potted-plant")())),
        ("HerbGarden_1", () => Line(E("herb")())), ("MedicineMaker_0", Mortar), ("MedicineMaker_1", () => Shed(Icons.Flask(Pal.Green))),
        ("RollerMaking_0", () => Bench(Goods.Roller())), ("RollerMaking_1", () => Press(Pal.Stone)), ("PineResinHarvesting_0", Goods.Tapper),
        ("PineResinHarvesting_1", () => Bucket(Pal.Orange.Base)), ("PineGlueMaking_0", () => Cauldron(Pal.Yellow)), ("PineGlueMaking_1", Goods.PineGlue),
        ("WoodenBarrelMaking_0", () => Bench(Goods.WoodenBarrel())), ("WoodenBarrelMaking_1", () => Coins.Hammer(null)),
        ("BeeHiveMaking_0", () => Bench(Goods.BeeHive())), ("BeeHiveMaking_1", () => new Pic().Add(Effects.Puff(), -30, -34, scale: 0.6).Add(Can(Pal.Stone), 4, 6)),
        ("HoneyMaking_0", () => Press(Pal.Yellow)), ("HoneyMaking_1", () => Shed(Icons.Honey())),
        ("ScissorMaking_0", E("clamp")), ("ScissorMaking_1", () => Crate(Marvels.Nail())), ("ClothMaking_0", () => Loom(Pal.Blue)), ("ClothMaking_1", E("thread")),
        ("WoolMaking_0", E("scissors")), ("WoolMaking_1", E("hair-pick")), ("PillowMaking_0", () => Crate(Goods.Wool())), ("PillowMaking_1", () => Bench(Goods.Pillow())),
        // harvest, forge, sky
        ("WheatField_0", () => Bed(Pal.Yellow, Goods.Wheat())), ("CornField_0", () => Cart(E("ear-of-corn")())), ("FlourMaking_0", Grindstone),
        ("SunFlowerGarden_0", () => Can(Pal.Yellow)), ("CookingOilMaking_0", () => Press(Pal.Yellow)), ("ChickenSlaughter_0", () => Barrel(E("feather")())),
        ("FriedChicken_0", E("cooking")),
        ("BoneExcavation_0", () => Brush(Pal.Hide)), ("BoneMaceMaking_0", () => Bench(Goods.BoneMace())), ("IronOreMaking_0", () => Cart(Icons.IronOre())),
        ("WroughtIron_0", () => Kiln(Pal.Iron)), ("CrossbowMaking_0", () => Bench(Goods.Crossbow())), ("DaggerMaking_0", () => Kiln(Pal.Stone)),
        ("IronAxeMaking_0", () => Coins.Hammer(Coins.Themes[1])), ("SwordMaking_0", Goods.Trough),
        ("GemStoneMining_0", E("pick", ("#998EA4", "#8E5BE0"), ("#D3D3D3", "#C99BFF"))), ("NectarHarvesting_0", () => Barrel(Marvels.Nectar())),
        ("DragonScaleHarvesting_0", () => Brush(Pal.Teal)), ("FlyingPotionMaking_0", () => Icons.Flask(Pal.Teal)), ("FloatingFabricMaking_0", () => Loom(Pal.Teal)),
        ("MagicCarpetMaking_0", () => Loom(Pal.Red)), ("LevitatingCloakMaking_0", E("sewing-needle")),
        // sea
        ("FishingBuoyMaking_0", E("carpentry-saw")), ("PlasticMaking_0", () => Cauldron(Pal.Yellow)), ("MonofilamentWireMaking_0", E("thread")),
        ("FishingNetMaking_0", () => Bench(Marvels.FishingNet())), ("NailMaking_0", Anvil), ("SailWheelMaking_0", () => Bench(Marvels.SailWheel())),
        ("SailsMaking_0", () => Shed(Marvels.Sails())), ("AnchorCapeMaking_0", E("chains")), ("LifeBuoyMaking_0", () => Frame(E("ring-buoy")())),
        // wood
        ("ThornyVines_0", E("gloves")), ("Pumpkin_0", E("kitchen-knife")),
        ("Mushroom_0", () => new Pic().Add(Icons.Wood(), 0, 8, scale: 0.9).Add(E("mushroom")(), 20, -26, scale: 0.5)),
        ("SpiderSilk_0", E("thread", ("#00A6ED", "#F4F3F8"), ("#0074BA", "#C6C8DE"))), ("Venom_0", () => Shed(Marvels.Venom())), ("OwlFeather_0", E("broom")),
        ("MagicStick_0", E("dagger")), ("StrawDoll_0", () => Crate(Buttons())),
        ("MagicBroom_0", () => Press(Pal.Green)), ("TreeRoots_0", Spade), ("Carnivorous_0", Tongs),
        // meadow
        ("ButterflyFlower_0", Marvels.FishingNet), ("GrowApple_0", E("ladder")), ("GrowWheat_0", Scythe), ("GrowRose_0", E("scissors")),
        ("GrowIris_0", () => Bucket(Pal.Ice.Base)), ("GrowSunflower_0", E("mirror")), ("GrowDaffodils_0", () => Bed(Pal.Orange, Marvels.Daffodils())),
        ("GrowChrysanthemum_0", () => Bench(E("potted-plant")())), ("GrowGrapeWish_0", () => Frame(E("crescent-moon")())),
        // dragons
        ("FireStoneQuarry_0", Tongs), ("SpearForge_0", Anvil), ("FireArrowWorkshop_0", () => Bucket(Pal.Iron.Deep)), ("DragonArmory_0", () => Press(Pal.Red)), ("DragonArmory2_0", Grindstone),
        // the same trades in another land
        ("GrowPotatoForge_0", () => Bed(Pal.Iron, E("seedling")())), ("GrowPotatoSea_0", () => Bed(Pal.White, E("seedling")())), ("WoodCutterSea_0", E("carpentry-saw", ("#998EA4", "#2FB0A6"))),
    ];

    /// <summary>
    /// The top is drawn last, over the upper ends of the legs and the foot of the thing. At scale
    /// 0.68 and y -18, a picture reaching 52 down ends near 17, behind the top, which spans 10 to
    /// 25.
    /// </summary>
    static Pic Bench(Pic thing) => new Pic().Rod(new(-38, 18), new(-44, 52), 11, Pal.DarkWood).Rod(new(38, 18), new(44, 52), 11, Pal.DarkWood)
        .Add(thing, 0, -18, scale: 0.68).Two(G.Rect(-54, 10, 108, 15, 5), Pal.Wood, 4);
    /// <summary>
    /// The thing is drawn before the box, so it looks out of the top. The box, from the overload
    /// without arguments, spans y 0 to 48 here, while a full-sized thing would reach down to about
    /// 19.
    /// </summary>
    internal static Pic Crate(Pic thing) => new Pic().Add(thing, 0, -18, scale: 0.72).Add(Crate(), 0, 24);
    /// <summary>
    /// Same order as Crate: the barrel comes second and hides the lower part of the thing.
    /// </summary>
    static Pic Barrel(Pic thing) => new Pic().Add(thing, 0, -24, scale: 0.7).Add(Goods.WoodenBarrel(), 0, 20, scale: 0.74);
    /// <summary>
    /// Posts and floor go behind the thing, and the roof in front of it. The thing spans about y
    /// -26 to 42, so it stands at the floor's upper edge at 40 while its top may tuck under the
    /// roof, which also covers the tops of the posts.
    /// </summary>
    static Pic Shed(Pic thing) => new Pic().Rod(new(-40, -20), new(-40, 50), 10, Pal.DarkWood).Rod(new(40, -20), new(40, 50), 10, Pal.DarkWood)
        .Two(G.Rect(-46, 40, 92, 12, 4), Pal.Wood, 3).Add(thing, 0, 8, scale: 0.66)
        .Two(G.Round(0.35, new(-54, -16), new(0, -52), new(54, -16), new(46, -6), new(0, -32), new(-46, -6)), Pal.Green, 4);
    /// <summary>
    /// The thing is drawn last and so lies over the bars. The opening between the uprights is x -34
    /// to 34, and a picture reaching 52 to each side comes to about 37 at this scale, so its edges
    /// overlap the wood as if fastened there.
    /// </summary>
    static Pic Frame(Pic thing) => new Pic().Two(G.Rect(-46, -54, 12, 108, 4), Pal.Wood, 4).Two(G.Rect(34, -54, 12, 108, 4), Pal.Wood, 4)
        .Two(G.Rect(-54, -44, 108, 12, 4), Pal.Wood, 4).Two(G.Rect(-54, 30, 108, 12, 4), Pal.Wood, 4).Add(thing, 0, -2, scale: 0.72);
    /// <summary>
    /// Takes a function because the thing is drawn three times, each time from a newly made Pic.
    /// </summary>
    static Pic Rack(Func<Pic> thing)
    {
        var p = new Pic();
        // The three stand at x -28, 0 and 28 and fan out by -4, 0 and 4. Spears get 42 more, which
        // makes 38, 42 and 46. The test compares delegates, so it holds only when Goods.Spear
        // itself is passed; a lambda that calls it would not match and would lose the extra turn.
        for (int i = -1; i <= 1; i++) p.Add(thing(), i * 28, -4, i * 4 + (thing == Goods.Spear ? 42 : 0), 0.84);
        // The rail comes after the loop so that it crosses in front of all three.
        return p.Two(G.Rect(-54, 18, 108, 14, 5), Pal.DarkWood, 4);
    }
    /// <summary>
    /// Both copies hang upside down, turned 10 short of and 10 past a half turn, so they lean
    /// opposite ways. The cord is drawn first and sags by 10 in the middle.
    /// </summary>
    static Pic Line(Pic thing) => new Pic().Two(Shapes.Band(7, 7, new(-54, -44), new(0, -34), new(54, -44)), Pal.Hide, 2).Add(thing, -26, 2, 170, 0.58).Add(thing, 26, 2, 190, 0.58);
    /// <summary>
    /// The sack hides the lower part of the thing, and the red tie, from y -14 to -2, covers the
    /// sack's upper edge at -10.
    /// </summary>
    static Pic Sack(Pic thing) => new Pic().Add(thing, 6, -24, scale: 0.68)
        .Two(G.Round(0.8, new(-26, -10), new(26, -10), new(42, 20), new(36, 48), new(0, 52), new(-36, 48), new(-42, 20)), Pal.Hide, 8)
        .Two(G.Rect(-30, -14, 60, 12, 5), Pal.Red, 3);
    /// <summary>
    /// The load goes first and sinks behind the side of the cart: at this scale it can reach y 14,
    /// while the side begins at 0. The wheel is last because it stands in front of everything.
    /// </summary>
    static Pic Cart(Pic load) => new Pic().Add(load, 4, -20, scale: 0.66).Rod(new(-30, 10), new(-58, -8), 9, Pal.DarkWood)
        .Two(G.Poly(new(-42, 0), new(50, 0), new(38, 28), new(-32, 28)), Pal.Wood, 6).Add(Goods.WoodenWheel(), 6, 34, scale: 0.42);
    /// <summary>
    /// Drawn as plant, soil, box, each hiding the foot of the one before. The soil rises to y 8 and
    /// the box begins at 26, so the tone shows only in the strip between them. The plant can reach
    /// down to about 21, which roots it in the soil.
    /// </summary>
    static Pic Bed(Tone soil, Pic plant) => new Pic().Add(plant, 0, -16, scale: 0.72)
        .Two(G.Round(0.8, new(-46, 20), new(0, 8), new(46, 20), new(46, 36), new(-46, 36)), soil, 4).Two(G.Rect(-52, 26, 104, 22, 5), Pal.Wood, 5);
    /// <summary>Two beds, one above the other.</summary>
    static Pic Bunks()
    {
        // Posts first, then the beds. In the loop y is the top of a bed's board: for 36 the
        // mattress spans 24 to 37 and the board 36 to 48. The board is drawn after the bedding to
        // hide its lower edge, and the ladder comes after both beds so that it stands in front.
        var p = new Pic().Two(G.Rect(-50, -54, 11, 106, 5), Pal.DarkWood, 3).Two(G.Rect(39, -54, 11, 106, 5), Pal.DarkWood, 3);
        foreach (var (y, quilt) in new[] { (-12.0, Pal.Red), (36.0, Pal.Teal) })
            p.Two(G.Rect(-46, y - 12, 92, 13, 5), Pal.Snow, 3).Two(G.Ellipse(-28, y - 15, 17, 10), Pal.Snow, 3)
                .Two(G.Round(0.5, new(-14, y - 17), new(8, y - 23), new(30, y - 21), new(45, y - 14), new(45, y + 2), new(-16, y + 2)), quilt, 5)
                .Line(G.Curve(new(-12, y - 15), new(8, y - 20), new(30, y - 18), new(42, y - 12)), quilt.Light, 4).Two(G.Rect(-52, y, 104, 12, 5), Pal.Wood, 4);
        // The way up.
        p.Two(G.Rect(10, -8, 7, 60, 3), Pal.Hide, 2).Two(G.Rect(32, -8, 7, 60, 3), Pal.Hide, 2);
        // The 8.0 makes the whole array double. Each rung runs from x 14 to 36, a little over the
        // inner edges of the rails, so no gap is left at its ends.
        foreach (var y in new[] { 8.0, 24, 40 }) p.Fill(G.Rect(14, y, 22, 6, 3), Pal.Hide.Base);
        return p;
    }
    /// <summary>
    /// The tone colours only the water, so one tub serves for a steaming bath and for tanning
    /// alike.
    /// </summary>
    static Pic Tub(Tone water, bool steam = false)
    {
        var p = new Pic();
        // Steam must come before the tub: its strands start at y -16, and the rim ellipse, which
        // rises to about -20 there, hides their lower ends.
        if (steam) foreach (double x in new[] { -22.0, 4, 28 }) p.Fill(Shapes.Band(9, 3, new(x, -16), new(x - 7, -28), new(x + 3, -40), new(x - 3, -54)), "#FFFFFF");
        // The water is a smaller ellipse within the light wooden one, and what remains uncovered
        // round it is the rim.
        return p.Two(G.Poly(new(-50, -8), new(50, -8), new(40, 46), new(-40, 46)), Pal.Wood, 8).Fill(G.Ellipse(0, -8, 50, 14), Pal.Wood.Light)
            .Fill(G.Ellipse(0, -7, 42, 10), water.Base).Fill(G.Ellipse(-10, -9, 14, 3), water.Light).Two(G.Rect(-46, 16, 92, 11, 4), Pal.Iron, 3);
    }
    /// <summary>
    /// Drawn upright and turned by 28 at the very end, so the coordinates are those before the
    /// turn. The head covers the roots of the bristles, and the handle goes over the head.
    /// </summary>
    static Pic Brush(Tone t) => new Pic().Fill(G.Poly(new(-34, 8), new(34, 8), new(38, 40), new(-38, 40)), Pal.Hide.Light)
        .Line(G.Line(new(-18, 12), new(-20, 36)), Pal.Hide.Shade, 4).Line(G.Line(new(0, 12), new(0, 36)), Pal.Hide.Shade, 4)
        .Line(G.Line(new(18, 12), new(20, 36)), Pal.Hide.Shade, 4).Two(G.Rect(-42, -12, 84, 24, 10), t, 5)
        .Two(Shapes.Band(13, 15, new(0, -10), new(0, -54)), t, 4).Turned(28);
    /// <summary>
    /// The bird gets its outline before it is shrunk, so 8 comes out at about 3.5. The bar is drawn
    /// after it and passes in front of its feet. Prey must hold at least two entries.
    /// </summary>
    static Pic Perch() => new Pic().Rod(new(0, -20), new(0, 46), 12, Pal.Wood).Two(G.Rect(-30, 42, 60, 11, 5), Pal.DarkWood, 3)
        .Add(Beasts.Perched(Beasts.Prey[1]).Outline(8), 14, -10, scale: 0.44).Two(G.Rect(-46, -2, 92, 12, 5), Pal.Wood, 4);
    /// <summary>
    /// The discs overlap and the yellow one, drawn last, lies on top. The holes come after all
    /// three discs, so those of the red and blue buttons must stay clear of the yellow: the hole at
    /// (-18, 0) is about 28 from its middle, and 22 + 4 = 26 would touch.
    /// </summary>
    static Pic Buttons() => new Pic().Two(G.Circle(-24, 2, 22), Pal.Red, 4).Two(G.Circle(24, 0, 22), Pal.Blue, 4).Two(G.Circle(0, -22, 22), Pal.Yellow, 4)
        .Fill(G.Circle(-28, 0, 4), Pal.Ink).Fill(G.Circle(-18, 0, 4), Pal.Ink).Fill(G.Circle(19, -2, 4), Pal.Ink).Fill(G.Circle(30, -2, 4), Pal.Ink)
        .Fill(G.Circle(-5, -24, 4), Pal.Ink).Fill(G.Circle(6, -24, 4), Pal.Ink);
    /// <summary>
    /// The second arm mirrors the first in x, so they cross near the middle, where the yellow rivet
    /// covers the crossing. The glowing lump is added over the jaws, and the turn comes last so
    /// that it moves with them.
    /// </summary>
    static Pic Tongs() => new Pic().Two(Shapes.Band(11, 11, new(-10, -52), new(-26, -28), new(2, 0), new(22, 54)), Pal.Iron, 4)
        .Two(Shapes.Band(11, 11, new(10, -52), new(26, -28), new(-2, 0), new(-22, 54)), Pal.Iron, 4).Two(G.Circle(0, 0, 9), Pal.Yellow, 3)
        .Add(new Pic().Fill(G.Circle(0, -48, 15), Pal.FireOrange).Fill(G.Circle(-3, -51, 7), Pal.FireWhite), 0, 0).Turned(24);
    /// <summary>
    /// The tone is that of the soup; the pot stays iron. The soup lies over the back of the rim,
    /// and the two bubbles rise from it to y -48. The feet are drawn over the curved bottom, which
    /// ends at 44, and carry the pot down to 52.
    /// </summary>
    static Pic Cauldron(Tone soup) => new Pic().Two("M-46 -14H46C50 24 30 44 0 44C-30 44 -50 24 -46 -14Z", Pal.Iron, 9).Two(G.Rect(-52, -24, 104, 15, 7), Pal.Iron, 4)
        .Fill(G.Ellipse(0, -25, 42, 9), soup.Base).Fill(G.Circle(-16, -32, 9), soup.Light).Fill(G.Circle(8, -36, 12), soup.Light)
        .Two(G.Rect(-34, 38, 14, 14, 4), Pal.Iron, 3).Two(G.Rect(20, 38, 14, 14, 4), Pal.Iron, 3)
        .Line(G.Curve(new(-34, 6), new(-28, 20), new(-18, 28)), Pal.Iron.Light, 6);
    /// <summary>
    /// The axe is drawn before the block, so whatever of it falls below the top of the block is
    /// hidden and it looks driven in. The ellipses, added later, make the cut face and its ring.
    /// </summary>
    static Pic Block() => new Pic().Add(Goods.IronAxe(), 8, -20, 34, 0.78).Two(G.Rect(-38, 8, 76, 44, 8), Pal.DarkWood, 7).Fill(G.Ellipse(0, 9, 38, 13), Pal.Hide.Light)
        .Line(G.Ellipse(0, 9, 20, 6), Pal.Wood.Base, 4);
    /// <summary>
    /// The empty box, centred on the origin so that the other overload can shift it as a whole. Its
    /// uprights stand out 2 above and below the boards.
    /// </summary>
    static Pic Crate() => new Pic().Two(G.Rect(-40, -24, 80, 48, 6), Pal.Wood, 6).Line(G.Line(new(-40, -2), new(40, -2)), Pal.Wood.Deep, 4)
        .Two(G.Rect(-34, -26, 11, 52, 3), Pal.Wood, 3).Two(G.Rect(23, -26, 11, 52, 3), Pal.Wood, 3);
    /// <summary>
    /// The middle egg is drawn after the outer two and stands in front. The nest then covers the
    /// lower ends of all three, which reach y 11.
    /// </summary>
    static Pic Nest() => new Pic().Fill(G.Ellipse(-17, -10, 16, 21), "#FFFFFF").Fill(G.Ellipse(17, -10, 16, 21), Pal.Hide.Light)
        .Fill(G.Ellipse(0, -16, 17, 22), Pal.White.Base).Two(G.Round(0.8, new(-50, -4), new(0, 8), new(50, -4), new(38, 32), new(0, 42), new(-38, 32)), Pal.Wood, 8)
        .Line(G.Curve(new(-36, 10), new(-6, 20), new(24, 12)), Pal.Wood.Deep, 4.5).Line(G.Curve(new(-20, 26), new(10, 30), new(34, 18)), Pal.Wood.Light, 4.5);
    /// <summary>
    /// Takes one colour, not a Tone, so callers pass a single shade such as Pal.Yellow.Base. The
    /// content is drawn after the bucket and hangs over its front edge, from -14 down to -6 in the
    /// middle, so it looks heaped.
    /// </summary>
    static Pic Bucket(string content) => new Pic().Fill(Shapes.Ring(0, -14, 40, 33), Pal.Iron.Base)
        .Two(G.Poly(new(-38, -14), new(38, -14), new(28, 48), new(-28, 48)), Pal.Wood, 8)
        .Fill(G.Blob(new(-36, -14), new(-14, -32), new(14, -30), new(36, -14), new(0, -6)), content).Two(G.Rect(-36, 12, 72, 10, 3), Pal.Iron, 3);
    /// <summary>Its long shaft bends twice, and the blade lies in the grass that it has cut.</summary>
    static Pic Scythe()
    {
        // The two short rods are the grips; they start on the shaft and point left.
        var p = new Pic().Two(Shapes.Band(8, 9, new(42, -52), new(30, -28), new(20, 0), new(24, 24), new(34, 42)), Pal.Wood, 3)
            .Rod(new(26, -18), new(10, -22), 7, Pal.Hide).Rod(new(21, 8), new(5, 5), 7, Pal.Hide);
        // Each tuft stands on y 52 and scales with tall: for 20 the middle tip is at 32, the side
        // tips at 40 and 38, and the notches between them at 43.
        foreach (var (x, tall) in new[] { (-44.0, 20.0), (-28, 27), (-12, 23), (4, 28) })
            p.Two(G.Round(0.5, new(x - 7, 52), new(x - 9, 52 - tall * 0.6), new(x - 3, 52 - tall * 0.45), new(x + 1, 52 - tall),
                new(x + 4, 52 - tall * 0.45), new(x + 10, 52 - tall * 0.7), new(x + 8, 52)), Pal.Green, 3);
        // The blade comes after the grass, so it crosses in front of it, and its right end covers
        // the foot of the shaft.
        return p.Two(G.Round(0.8, new(42, 36), new(38, 50), new(6, 45), new(-26, 32), new(-54, 6), new(-30, 20), new(6, 31)), Pal.Stone, 3)
            .Line(G.Curve(new(-44, 15), new(-22, 29), new(8, 40), new(32, 44)), Pal.White.Light, 3.4);
    }
    /// <summary>
    /// The legs are drawn before the stone, which hides where they meet. The crank starts at the
    /// middle of the hub and so must follow it, with the red knob last over its free end.
    /// </summary>
    static Pic Grindstone() => new Pic().Rod(new(-10, 10), new(-36, 52), 11, Pal.Wood).Rod(new(10, 10), new(36, 52), 11, Pal.Wood).Two(G.Circle(0, -8, 40), Pal.Stone, 8)
        .Line(G.Curve(new(-29, -16), new(-20, -30), new(-4, -37)), Pal.Stone.Light, 6).Two(G.Circle(0, -8, 12), Pal.Iron, 3).Rod(new(0, -8), new(36, 14), 8, Pal.Iron)
        .Two(G.Circle(40, 16, 9), Pal.Red, 3);
    /// <summary>
    /// The tone is that of the cloth; the frame is wood for each caller.
    /// </summary>
    static Pic Loom(Tone cloth)
    {
        var p = new Pic().Two(G.Rect(-36, -34, 72, 62, 3), cloth, 5);
        // Five white threads at x -28 to 28 stop at y 2, just above the dark line at 4, so the
        // upper part reads as threads still to be woven and the lower as finished cloth.
        for (int i = -2; i <= 2; i++) p.Line(G.Line(new(i * 14, -34), new(i * 14, 2)), "#FFFFFF", 4);
        // The frame is drawn last to hide the cloth's edges: the uprights meet its sides at x -36
        // and 36, and the bars cover its top at -34 and its bottom at 28.
        return p.Line(G.Line(new(-36, 4), new(36, 4)), cloth.Deep, 5).Two(G.Rect(-50, -50, 14, 102, 5), Pal.Wood, 4).Two(G.Rect(36, -50, 14, 102, 5), Pal.Wood, 4)
            .Two(G.Rect(-50, -46, 100, 14, 5), Pal.Wood, 4).Two(G.Rect(-50, 24, 100, 14, 5), Pal.Wood, 4);
    }
    /// <summary>
    /// The strip of juice runs from y -8 to 4, but the tub drawn after it starts at 0, so only the
    /// part under the plate shows. The drop at the lower right uses the same tone, which ties it to
    /// what is pressed.
    /// </summary>
    static Pic Press(Tone juice) => new Pic().Rod(new(0, -54), new(0, -14), 11, Pal.Iron).Two(G.Rect(-30, -56, 60, 11, 5), Pal.Wood, 3)
        .Two(G.Rect(-40, -20, 80, 13, 5), Pal.Wood, 4).Fill(G.Rect(-34, -8, 68, 12), juice.Base)
        .Two(G.Poly(new(-40, 0), new(40, 0), new(36, 42), new(-36, 42)), Pal.Wood, 7).Line(G.Line(new(-13, 4), new(-12, 40)), Pal.Wood.Deep, 4)
        .Line(G.Line(new(13, 4), new(12, 40)), Pal.Wood.Deep, 4).Two(G.Rect(-42, 16, 84, 10, 3), Pal.Iron, 3)
        .Fill(G.Blob(new(42, 34), new(50, 46), new(42, 54), new(34, 46)), juice.Base);
    /// <summary>
    /// The spark's two lower points reach -38 + 17 * 0.81, about y -24, so it touches the top face
    /// at -26. Its inner ratio of 0.4, below StarPath's default of 0.52, makes the rays thinner.
    /// </summary>
    static Pic Anvil() =>
        new Pic().Two(G.Round(0.3, new(-52, -26), new(38, -26), new(48, -8), new(16, 0), new(14, 18), new(34, 34), new(34, 46), new(-28, 46), new(-28, 34), new(-12, 18),
            new(-14, 2), new(-36, -6)),
            Pal.Iron, 8).Line(G.Line(new(-36, -18), new(24, -18)), Pal.Iron.Light, 6).Fill(Icons.StarPath(6, -38, 17, 0.4), Pal.Yellow.Base);
    /// <summary>
    /// The blade goes over the end of the shaft, which stops at y 10 inside it. The turn comes
    /// last, so grip, shaft and blade swing together.
    /// </summary>
    static Pic Spade() => new Pic().Rod(new(0, -40), new(0, 10), 11, Pal.Wood).Two(G.Rect(-17, -54, 34, 14, 6), Pal.Red, 4)
        .Two(G.Round(0.6, new(-24, 2), new(24, 2), new(24, 30), new(0, 58), new(-24, 30)), Pal.Iron, 7)
        .Line(G.Line(new(-12, 12), new(-12, 30)), Pal.Iron.Light, 5).Turned(34);
    /// <summary>
    /// Handle and spout are drawn before the body, which hides their joints. The mouth is an
    /// ellipse made round the origin and laid at (-51, -22), close to the middle of the spout's
    /// open end at (-51, -21). The drop keeps its ice colour whatever the tone of the can.
    /// </summary>
    static Pic Can(Tone t) => new Pic().Two(Shapes.Band(10, 10, new(14, -18), new(44, -30), new(50, 6), new(28, 26)), t, 3)
        .Two(G.Poly(new(-26, 6), new(-46, -24), new(-56, -18), new(-30, 36)), t, 4).Two(G.Rect(-30, -16, 60, 60, 12), t, 8)
        .Laid(G.Ellipse(0, 0, 14, 8), t, 3, -56, -51, -22).Line(G.Line(new(-18, -4), new(-18, 18)), t.Light, 6)
        .Fill(G.Blob(new(-44, 10), new(-38, 20), new(-44, 27), new(-50, 20)), Pal.Ice.Base);
    /// <summary>
    /// The pot comes after the disc, so it stands on it and not behind it; the post goes first and
    /// vanishes under the disc.
    /// </summary>
    static Pic PottersWheel() => new Pic().Rod(new(0, 30), new(0, 54), 14, Pal.Wood).Two(G.Ellipse(0, 28, 50, 14), Pal.Stone, 5).Add(Goods.ClayPot(), 0, -14, scale: 0.76);
    /// <summary>
    /// Body and mouth have the same form, straight sides under a half circle, with radius 44 and
    /// 24. The chimney begins at y -58 and runs down past the top of the dome at -46, so no gap
    /// opens between them. The flame must follow the dark mouth, or it would be covered.
    /// </summary>
    static Pic Kiln(Tone t) => new Pic().Two("M-44 46V-2A44 44 0 0 1 44 -2V46Z", t, 8).Two(G.Rect(-10, -58, 22, 22, 4), t, 4)
        .Fill("M-24 46V10A24 24 0 0 1 24 10V46Z", Pal.DarkWood.Deep).Add(Mark.Flame(Pal.FireOrange), 0, 24, scale: 1.35)
        .Line(G.Line(new(-36, 8), new(-30, 8)), t.Light, 5).Line(G.Line(new(22, -28), new(30, -22)), t.Deep, 5).Line(G.Line(new(-24, -30), new(-14, -36)), t.Light, 5);
    /// <summary>
    /// The bowl has a flat top at y -10 and is drawn last, so it hides the front half of the green
    /// ellipse and the foot of the pestle; what is left looks like herbs showing above the rim.
    /// </summary>
    static Pic Mortar() => new Pic().Rod(new(8, -10), new(34, -54), 14, Pal.Wood).Fill(G.Ellipse(0, -10, 40, 10), Pal.Green.Base)
        .Two("M-46 -10H46C46 20 26 34 18 36V48H-18V36C-26 34 -46 20 -46 -10Z", Pal.Stone, 8).Line(G.Curve(new(-34, 4), new(-28, 16), new(-18, 23)), Pal.Stone.Light, 6);
}
