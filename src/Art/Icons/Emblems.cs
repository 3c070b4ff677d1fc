/*
 * Builds a table of named icons, each name paired with a function that draws the picture on
 * request. Small helpers make the frames and base shapes, such as a disc, a round plate, a shield
 * or a market stall, and the table fills them with glyphs, emoji, goods or figures taken from the
 * other art classes. Rows that differ only in name, colour and glyph come from short tuple lists
 * that Select turns into entries; the rest are written out. A drawing is made when an entry's Make
 * is called, and a second call draws it afresh. No state is kept between calls, but Sold has to be
 * set before All.
 */
namespace Brindlemoor.Art;

/// <summary>Ranks, trades, folk, features and villages: what lists and screens mark their entries with.</summary>
public static class Emblems
{
    /// <summary>
    /// Puts the folder in front of the bare emoji name, so "pick" asks Borrowed for "fluent/pick".
    /// </summary>
    static Pic E(string emoji) => Borrowed.Emoji("fluent/" + emoji).Done();
    /// <summary>
    /// The dot is 76 across and placed from its corner, so moving it by -38 both ways centres it on
    /// the origin. The glyph goes on twice: a deep-toned copy 3 lower, then the plain one over it,
    /// which leaves a thin shadow below. Swapping the two would hide the plain glyph.
    /// </summary>
    static Pic Disc(Tone t, string glyph) => new Pic().Add(Kit.Dot(76, t), -38, -38).Add(Borrowed.Glyph(glyph, 50, t.Deep), 0, 3).Add(Borrowed.Glyph(glyph, 50), 0, 0);
    /// <summary>
    /// Both circles reach y -52 at the top, but the lower one ends at 52 and the upper at 44, so 8
    /// units of the shade show as a lip below. The thing is shrunk to 0.74, which takes a picture
    /// reaching 52 to about 38 and keeps it within the inner radius of 48.
    /// </summary>
    static Pic Plate(Tone t, Pic thing) => new Pic().Add(new Pic().Fill(G.Circle(0, 0, 52), t.Shade).Outline(4.5), 0, 0).Fill(G.Circle(0, -4, 48), t.Base)
        .Fill(G.Ellipse(0, -22, 38, 22), t.Light, 0.6).Add(thing, 0, -2, scale: 0.74);

    /// <summary>
    /// The hero is looked up by Id, not by place in the list, so reordering Heroes.All does no
    /// harm. First throws if no hero has Id 21, and that happens when the icon is drawn, not when
    /// the table is built.
    /// </summary>
    static Pic Knight() => new Pic().Add(Limbs.Badge(Heroes.All.First(static hero => hero.Id == 21).Look), 2, 20, scale: 1.42);

    /// <summary>A man and a woman of the village, side by side.</summary>
    static Pic Neighbours() => new Pic().Add(Limbs.Badge(Villagers.All[1]), 26, 4, scale: 0.98).Add(Limbs.Badge(Villagers.All[0]), -20, 12, scale: 1.1);

    /// <summary>A medal on a ribbon, in the metal of its rank.</summary>
    static Pic Medal(Tone metal, Tone ribbon) => new Pic().Fill(G.Poly(new(-26, -52), new(-4, -52), new(6, -6), new(-10, -2)), ribbon.Base)
        .Fill(G.Poly(new(26, -52), new(4, -52), new(-6, -6), new(10, -2)), ribbon.Shade).Two(G.Circle(0, 18, 34), metal, 7)
        .Fill(G.Circle(0, 18, 23), metal.Light, solid: false).Fill(Icons.StarPath(0, 19, 18), metal.Shade, solid: false).Done();
    /// <summary>
    /// The two rings are drawn before the bowl, so the bowl covers their inner halves and what is
    /// left reads as handles. The foot comes after the stem for the same reason and hides its lower
    /// end.
    /// </summary>
    static Pic Cup(Tone t) => new Pic().Fill(Shapes.Ring(-30, -22, 20, 11), t.Shade).Fill(Shapes.Ring(30, -22, 20, 11), t.Shade)
        .Two("M-34 -46H34C34 -8 20 8 8 14V30H-8V14C-20 8 -34 -8 -34 -46Z", t, 8).Two(G.Rect(-26, 28, 52, 18, 5), Pal.DarkWood, 4)
        .Fill(Icons.StarPath(0, -20, 15), t.Light, solid: false).Shine(new(-24, -34), new(-22, -18), new(-16, -6)).Done();
    /// <summary>
    /// A shield with a row of stars, one for each pip; with zero pips the loop does not run and the
    /// shield stays bare.
    /// </summary>
    static Pic Rank(Tone t, int pips)
    {
        // The pale inner shape stands 12 in from each side, 30 against 42, so a rim of the full
        // tone stays visible around it.
        var p = new Pic().Two(G.Round(0.6, new(-42, -40), new(0, -50), new(42, -40), new(42, 6), new(0, 52), new(-42, 6)), t, 8)
            .Fill(G.Round(0.6, new(-30, -30), new(0, -38), new(30, -30), new(30, 2), new(0, 36), new(-30, 2)), t.Light, 0.55, solid: false);
        // More than three stars need a tighter step to stay on the shield: five at 15 reach 30 to
        // each side, where 19 would take them to 38.
        double gap = pips > 3 ? 15 : 19;
        // Offsets are counted from the middle of the row, and the 2.0 keeps halves for even
        // counts: two pips give -0.5 and 0.5. Five pips stand at x -30, -15, 0, 15 and 30, and
        // since y rises by 5 for each step outwards they lie at -14, -9, -4, -9 and -14, an arc
        // open at the top.
        for (int i = 0; i < pips; i++) p.Fill(Icons.StarPath((i - (pips - 1) / 2.0) * gap, -4 - Math.Abs(i - (pips - 1) / 2.0) * 5, gap * 0.62, 0.5), "#FFFFFF", solid: false);
        return p.Done();
    }
    /// <summary>How many of one folk fight together: dots in their groups.</summary>
    /// <summary>Five who stand close together; those of one folk wear one colour.</summary>
    static Pic Together(params int[] groups)
    {
        // Place 0 is the middle figure, 1 and 2 stand beside it, 3 and 4 behind. The array is
        // ordered back to front for drawing, while the place number decides the colour.
        var team = new Pic();
        // The one in the middle stands before all others.
        foreach (var (place, x, y) in new[] { (3, -21.0, -19.0), (4, 21.0, -19.0), (1, -31.0, 2.0), (2, 31.0, 2.0), (0, 0.0, 5.0) })
        {
            // Places below the first group's size are yellow, those up to the sum of the groups
            // green, the rest pale. With 3 and 2, places 0 to 2 are yellow and 3 and 4 green; with
            // no groups both limits are 0 and all five are pale. A third group would get the same
            // green as the second.
            string coat = place < groups.FirstOrDefault() ? Pal.Yellow.Base : place < groups.Sum() ? Pal.Green.Light : Pal.Ice.Light;
            // Each figure is outlined by itself before it joins the team, so neighbours of one
            // colour stay apart where they overlap.
            team.Add(new Pic().Fill(G.Rect(-13, 0, 26, 24, 11), coat).Fill(G.Circle(0, -8, 10.5), coat).Outline(3.2), x, y);
        }
        return new Pic().Two(G.Rect(-50, -42, 100, 84, 24), Pal.Blue, 7).Add(team, 0, 4).Done();
    }
    /// <summary>
    /// Drawn upright with the bit pointing down, then tilted as a whole, so the coordinates can
    /// stay symmetrical about x 0.
    /// </summary>
    static Pic Drill() => new Pic().Fill(G.Poly(new(-24, -6), new(24, -6), new(0, 56)), Pal.Stone.Base).Line(G.Line(new(-18, 8), new(14, 2)), Pal.Stone.Deep, 5)
        .Line(G.Line(new(-12, 24), new(9, 18)), Pal.Stone.Deep, 5).Two(G.Rect(-30, -36, 60, 34, 9), Pal.Orange, 6)
        .Two(G.Rect(-50, -52, 100, 17, 8), Pal.Iron, 5).Turned(-28).Done();
    static Pic Stall(string good)
    {
        // The board comes after the goods and hides their lower parts, so they seem to stand
        // behind it. The middle one is larger and added last, in front of its neighbours.
        var p = new Pic().Add(Studio.Good(good), -30, -8, scale: 0.44).Add(Studio.Good(good), 30, -8, scale: 0.44).Add(Studio.Good(good), 0, -16, scale: 0.5)
            .Two(G.Rect(-56, 8, 112, 16, 5), Pal.Wood, 4);
        return p.Rod(new(-44, 22), new(-44, 46), 9, Pal.DarkWood).Rod(new(44, 22), new(44, 46), 9, Pal.DarkWood).Outline(3.6);
    }

    /// <summary>
    /// Must stay above All: static fields are set in the order they are written, and All reads this
    /// list while it is being built. Each name yields two entries there, and it is also the key
    /// given to Studio.Good.
    /// </summary>
    static readonly string[] Sold = ["Wheat", "Flour", "Corn", "SunFlower", "CookingOil", "Chicken", "FriedChicken", "Potato", "GemStone", "Nectar", "DragonScale",
        "FlyingPotion", "FloatingFabric", "MagicCarpet", "LevitatingCloak"];

    /// <summary>
    /// Names have the form group/entry. The spreads run once, when the class is initialised, while
    /// the lambdas put off the drawing. Stats with an underscore in their name are skipped; the
    /// others get the same tile under three groups. Where an index goes into the name it starts at
    /// 0, except that ArenaRankLadder uses it plus one as the number of pips and CupRacing adds one
    /// to the name: the first tone makes LeaderboardMedal/0 and CupRacing/1.
    /// </summary>
    public static readonly (string Name, Func<Pic> Make)[] All =
    [
        .. new[] { ("Chef", Pal.Orange, "cooking-pot"), ("Miner", Pal.Stone, "shovel"), ("Farmer", Pal.Green, "plant"), ("Blacksmith", Pal.Iron, "hammer"),
            ("Hunter", Pal.Brick, "paw-print"), ("Furnace", Pal.Red, "fire"), ("Doctor", Pal.Teal, "heartbeat"), ("GlobalProfit", Pal.Yellow, "coins"),
            ("GlobalSpeed", Pal.Blue, "fast-forward"), ("Garden", Pal.Purple, "potted-plant"), ("Fighting", Pal.Pink, "sword") }
            .Select(j => ("Job/" + j.Item1, (Func<Pic>)(() => Disc(j.Item2, "ph/" + j.Item3)))),
        ("HeroBattleFaction/Jungle", () => Disc(Pal.Green, "ph/tree-evergreen")), ("HeroBattleFaction/Mountain", () => Disc(Pal.Iron, "ph/mountains")),
        ("HeroBattleFaction/Sea", () => Disc(Pal.Blue, "ph/waves")),
        ("HeroBattleRole/Tank", () => Disc(Pal.Blue, "ph/shield")), ("HeroBattleRole/Damage", () => Disc(Pal.Orange, "game/crossed-swords")),
        ("HeroBattleRole/Support", () => Disc(Pal.Teal, "ph/users")),
        .. new[] { (-1, Kit.Dull), (0, Pal.Yellow) }.Select(s => ($"HeroStar/Tier{s.Item1}", (Func<Pic>)(() => Icons.Star(s.Item2)))),
        .. new[] { (1, Pal.Pink), (2, Pal.Purple), (3, Pal.Teal) }.Select(s => ($"HeroStar/Tier{s.Item1}", (Func<Pic>)(() => Icons.HighStar(s.Item2)))),
        .. new[] { Pal.Yellow, Pal.Pink, Pal.Purple, Pal.Teal }.Select(static (tone, tier) => ($"HeroStar/Next{tier}", (Func<Pic>)(() => Icons.StarRim(tone)))),
        .. Stats.All.Where(s => !s.Name.Contains('_'))
            .SelectMany(s => new[] { "HeroStat/", "HeroSkinBonus/",
                "GardenIconSkill/" }.Select(atlas => (atlas + s.Name, (Func<Pic>)(() => Stats.Tile(s.Tone, s.Glyph))))),
        .. new[] { ("Weapon", Pal.Red, "sword"), ("Armor", Pal.Blue, "t-shirt"), ("Hand", Pal.Orange, "hand-fist"),
            ("Accessory", Pal.Purple, "diamond") }.Select(g => ("GearSlot/" + g.Item1, (Func<Pic>)(() => Stats.Tile(g.Item2, g.Item3)))),
        ("MiningTool/Pickaxe", () => E("pick")), ("MiningTool/Drill", Drill),
        ("MiningTool/Bomb", () => new Pic().Add(Effects.All.First(e => e.Name == "Bomb").Make(), -10, 6, scale: 1.35)),
        .. new[] { ("Silver", Pal.Stone), ("Gold", Pal.Yellow), ("Diamond", Pal.Blue), ("Master", Pal.Purple),
            ("Legendary", Pal.Red) }.Select((r, i) => ("ArenaRankLadder/" + r.Item1, (Func<Pic>)(() => Rank(r.Item2, i + 1)))),
        .. new[] { Pal.Yellow, Pal.Stone,
            Pal.Wood }.SelectMany((t, i) => new (string, Func<Pic>)[] { ($"LeaderboardMedal/{i}", () => Medal(t, i == 0 ? Pal.Red : i == 1 ? Pal.Blue : Pal.Green)),
                ($"CupRacing/{i + 1}", () => Cup(t)) }),
        ("FactionBuffBattle/0", () => Together()), ("FactionBuffBattle/3", () => Together(3)), ("FactionBuffBattle/32", () => Together(3, 2)),
        ("FactionBuffBattle/4", () => Together(4)), ("FactionBuffBattle/5", () => Together(5)),
        ("FeatureUnlockIcon/HEROES", () => Plate(Pal.Yellow, Knight())), ("FeatureUnlockIcon/BIGMAP", () => Plate(Pal.Red, E("crossed-swords"))),
        ("FeatureUnlockIcon/SIDEQUEST", () => Plate(Pal.Purple, E("scroll"))), ("FeatureUnlockIcon/PUZZLE", () => Plate(Pal.Blue, E("puzzle-piece"))),
        ("FeatureUnlockIcon/VILLAGER", () => Plate(Pal.Teal, Neighbours())),
        ("FeatureUnlockIcon/ACHIEVEMENTS", () => Plate(Pal.Orange, Cup(Pal.Yellow))), ("FeatureUnlockIcon/CityRacePiggy", () => Plate(Pal.Blue, E("pig-face"))),
        ("FeatureUnlockIcon/CityRaceFruit", () => Plate(Pal.Green, E("red-apple"))), ("FeatureUnlockIcon/CityRaceBear", () => Plate(Pal.Yellow, E("bear"))),
        ("FeatureUnlockIcon/WEEKLY", () => Plate(Pal.Red, Coins.WeeklyPoint())), ("FeatureUnlockIcon/RUSHSEVENDAY", () => Plate(Pal.Green, Coins.SevenDay())),
        ("FeatureUnlockIcon/HEROESSUPERMANAGER", () => Plate(Pal.Green, E("potted-plant"))), ("FeatureUnlockIcon/MAP", () => Plate(Pal.Teal, Goods.TreasureMap())),
        ("FeatureUnlockIcon/TASK", () => Plate(Pal.Blue, E("clipboard"))), ("FeatureUnlockIcon/SHOP", () => Plate(Pal.Yellow, ChestArt.Small(ChestArt.All[0]))),
        .. new[]
        {
            ("Language", Pal.Teal, "globe-simple"), ("Account", Pal.Blue, "user"), ("Cloud", Pal.Blue, "cloud"),
            ("Chat", Pal.Green, "chat-circle"), ("Page", Pal.Pink, "heart"),
            ("Degrees", Pal.Teal, "thermometer-simple"), ("FullScreen", Pal.Blue, "frame-corners"), ("Gift", Pal.Red, "gift"), ("Help", Pal.Orange, "question-mark"), ("About", Pal.Purple, "info"),
        }.Select(s => ("SettingIcon/" + s.Item1, (Func<Pic>)(() => Stats.Tile(s.Item2, s.Item3)))),
        ("CityRaceResourceIcon/Piggy", () => E("pig-face")), ("CityRaceResourceIcon/Fruit", () => E("red-apple")), ("CityRaceResourceIcon/Beer", () => E("bear")),
        ("GetMore/Battle", () => Plate(Pal.Red, E("crossed-swords"))), ("GetMore/Shop", () => Plate(Pal.Green, Icons.Gem())),
        ("GetMore/Chest", () => Plate(Pal.Blue, ChestArt.Small(ChestArt.All[0]))), ("GetMore/Event", () => Plate(Pal.Purple, Goods.TreasureMap())),
        ("GetMore/Task", () => Plate(Pal.Orange, E("scroll"))),
        .. new (string, Tone, Func<Pic>)[] { ("Autumn", Pal.Orange, Goods.Wheat), ("Forge", Pal.Red, Goods.Sword), ("SkyIsland", Pal.Ice, Marvels.FlyingPotion),
            ("Sea", Pal.Blue, () => E("anchor")), ("Forest", Pal.Purple, () => E("mushroom")), ("Wish", Pal.Pink, () => E("crescent-moon")),
            ("Dragon", Pal.Yellow, () => E("dragon")) }
            .Select(t => ("RemoteEventIcon/" + t.Item1, (Func<Pic>)(() => Plate(t.Item2, t.Item3())))),
        .. Sold.SelectMany(g => new (string, Func<Pic>)[] { ("MarketIcon/" + g, () => new Pic().Add(Studio.Good(g), 0, 0, scale: 0.6)), ("MarketTable/" + g, () => Stall(g)) }),
    ];
}
