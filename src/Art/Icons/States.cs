/*
 * Draws the small marks for villagers, buildings, goods, tickets and the clock. Two lists lead to
 * them, Near and All, which pair a name with a function that makes the picture when it is called.
 * The names themselves are fixed when the class is first used, and some are put together from
 * ChestArt.All and Clocks.All. Short helpers such as Dot, Trouble, Small and With do the framing
 * and scaling, and the larger pictures have a builder of their own. Nothing but the two lists is
 * kept.
 */
namespace Brindlemoor.Art;

/// <summary>Small pictures that say how things stand: over heads and roofs, on the clock, in lists. Drawn in the size in which they are shown.</summary>
public static class States
{
    /// <summary>
    /// Unlike the E of Signboards, this draws the picture at once, at 112 unless told otherwise;
    /// the lists wrap it in a lambda to put that off.
    /// </summary>
    static Pic E(string emoji, double size = 112) => Borrowed.Emoji("fluent/" + emoji, size).Done();
    /// <summary>
    /// Brings the large drawings down to the size of a mark: an emoji of 112 becomes about 63, or
    /// 67 with the 0.6 of the bubbles.
    /// </summary>
    static Pic Small(Pic p, double scale = 0.56) => new Pic().Add(p, 0, 0, scale: scale);
    /// <summary>
    /// Just the base colour of the tone is passed on, so its lighter and darker shades have no
    /// effect here.
    /// </summary>
    static Pic Flame(Tone outer, double scale = 2.7) => new Pic().Add(Mark.Flame(outer.Base), 0, 0, scale: scale).Done();
    /// <summary>
    /// The disc is placed by its upper left corner, so half of its 72 is taken off in both
    /// directions to bring its middle to (0, 0), where the glyph is drawn. Trouble does the same
    /// with its 84 by 76.
    /// </summary>
    public static Pic Dot(Tone t, string glyph) => new Pic().Add(Kit.Dot(72, t), -36, -36).Add(Borrowed.Glyph("ph/" + glyph, 44), 0, -1);

    /// <summary>Shaped as the sign that a villager wears above his head.</summary>
    static Pic Trouble(string glyph) => new Pic().Add(Kit.Alarm(84, 76), -42, -38).Add(Borrowed.Glyph("ph/" + glyph, 48), 0, -2);

    /// <summary>A head in a cap: a place for a villager, taken, free or locked.</summary>
    static Pic Villager(Tone coat, Tone hat, string skin, Pic? face = null)
    {
        // From below upwards: coat, head, cap, its white band and the bobble. The head is a full
        // circle, and the cap has to come after it to cover the upper part.
        var p = new Pic().Two(G.Round(0.8, new(-38, 50), new(-30, 22), new(0, 14), new(30, 22), new(38, 50)), coat, 6).Fill(G.Circle(0, -4, 27), skin)
            .Two(G.Round(0.8, new(-30, -8), new(-24, -36), new(0, -46), new(24, -36), new(30, -8), new(0, -16)), hat, 5).Two(G.Rect(-32, -16, 64, 12, 6), Pal.White, 3)
            .Two(G.Circle(0, -47, 9), Pal.White, 3);
        // Without a face it gets eyes and a smile. Whatever is passed takes their place: the
        // locked villager has a padlock there.
        return (face == null ? p.Fill(G.Circle(-10, 2, 3.6), Pal.Ink).Fill(G.Circle(10, 2, 3.6), Pal.Ink).Line(G.Curve(new(-6, 11), new(0, 14), new(6, 11)), Pal.Ink, 3.4) : p.Add(face, 0, 2)).Done();
    }
    /// <summary>
    /// A plain villager, used for "CommonIcon/Worker_On" and as the body of another mark.
    /// </summary>
    public static Pic Worker() => Villager(Pal.Blue, Pal.Red, "#F5C9A0");
    /// <summary>A thing with a mark at its lower right.</summary>
    public static Pic With(Pic body, Pic corner, double scale = 0.52) => new Pic().Add(body, -6, -2, scale: 0.9).Add(corner, 28, 26, scale: scale);
    /// <summary>
    /// The arrow that With puts in the corner when something can rise. It is 88 wide, so the usual
    /// scale of 0.52 makes it about 46.
    /// </summary>
    static Pic Up() => new Pic().Two(G.Round(0.25, new(0, -50), new(44, -4), new(20, -4), new(20, 46), new(-20, 46), new(-20, -4), new(-44, -4)), Pal.Green, 7)
        .Line(G.Line(new(-20, -12), new(-2, -32)), Pal.Green.Light, 6).Done();

    /// <summary>What is seen from near, too: on the shop's tables, and where a task has no building to show.</summary>
    public static readonly (string Name, Func<Pic> Make)[] Near =
    [
        .. ChestArt.All.Select(l => ("Chest/" + l.Name, (Func<Pic>)(() => ChestArt.Small(l)))),
        // On the shop's tables they stand three times as large as elsewhere, with an outline like everybody's there.
        .. ChestArt.All.Select(l => ("Shop/Chest_" + l.Name, (Func<Pic>)(() => ChestArt.Small(l, line: 3)))),
        // Open they are two pictures: whoever climbs out stands between them.
        .. ChestArt.All.Select(l => ("Shop/Lid_" + l.Name, (Func<Pic>)(() => ChestArt.Part(l, ChestArt.Behind)))),
        .. ChestArt.All.Select(l => ("Shop/Box_" + l.Name, (Func<Pic>)(() => ChestArt.Part(l, ChestArt.Front)))),
        .. Clocks.All.Select(static (clock, i) => ($"Shop/Clock_{i}", (Func<Pic>)(() => new Pic().Add(clock().Outline(3.4), 0, 0)))),
        ("TimeTicket/0", () => Ticket(Pal.Yellow, "clock")),
        ("CommonIcon/OpenChest", static () => new Pic().Add(ChestArt.Small(ChestArt.All[1]), 26, -30, scale: 0.82).Add(ChestArt.Small(ChestArt.All[0]), -12, 12)),
        ("CommonIcon/WinBattle", static () => E("crossed-swords")),
    ];

    /// <summary>A bowl in three grades, as it is served.</summary>
    static Pic Gauge(Tone t, int bars)
    {
        // Four columns on one base line: the top rises by 20 as the height grows by 20, so they
        // all end at 44. The first bars of them have the colour and the rest are dull; 2 gives two
        // short coloured ones and two tall dull ones.
        var p = new Pic();
        for (int i = 0; i < 4; i++) p.Two(G.Rect(-42 + i * 22, 24 - i * 20, 17, 20 + i * 20, 5), i < bars ? t : Kit.Dull, 4);
        return p.Done();
    }

    /// <summary>What lies on a bed: flat when it is free, with somebody beneath when not. It gets better with the house.</summary>
    static Pic Blanket(int skin, bool taken)
    {
        // Any skin but 1 and 2 gets purple, so a fourth would look like the third.
        Tone t = skin switch { 1 => Pal.Hide, 2 => Pal.Blue, _ => Pal.Purple };
        // The bed is 7 high, and pillow and blanket start at that height. Over a sleeper the
        // blanket is twice as thick, 6 instead of 3.
        var p = new Pic().Box(Pal.Wood, -30, -15, 0, 60, 30, 7).Box(Pal.White, -28, -12, 7, 14, 24, 5).Box(t, -12, -15, 7, 42, 30, taken ? 6 : 3);
        // A bulge in the blanket's colour, the head above the pillow, and a cap. Iso.At turns a
        // place on the bed into one in the picture, so they stay where they belong if the bed is
        // seen at a slant.
        if (taken)
            p.Two(G.Ellipse(Iso.At(10, 0, 16).X, Iso.At(10, 0, 16).Y, 19, 11), t, 4).Fill(G.Circle(Iso.At(-20, 0, 16).X, Iso.At(-20, 0, 16).Y, 9), "#F5C9A0")
                .Two(G.Ellipse(Iso.At(-24, 0, 21).X, Iso.At(-24, 0, 21).Y, 9, 6), Pal.Red, 2);
        return new Pic().Add(p.Outline(3.2), 0, 0);
    }

    /// <summary>A sledge with long logs under two ropes, so full that the rest of what a village makes looks out above them.</summary>
    static Pic Mountain()
    {
        // Half the length of the sledge, and half the thickness of a log.
        const double half = 270, thick = 34;
        // Runs from right to left and then bends upwards, so the front of the sledge is on the
        // left. Drawn first in ink at 21 and then in red at 13, it keeps a dark rim of 4.
        var runner = G.Curve(new(half, 32), new(-half, 32), new(-half - 30, 20), new(-half - 34, -12));
        var sledge = new Pic().Line(runner, Pal.Ink, 21).Line(runner, Pal.Red.Base, 13);
        foreach (var x in new[] { -0.7, 0, 0.7 }) sledge.Rod(new(x * half, 6), new(x * half, 28), 16, Pal.DarkWood);
        // The shadow lies below everything and is added first.
        var p = new Pic().Fill(G.Ellipse(14, 40, half + 30, 14), "#5B7FC0", 0.36, solid: false).Add(sledge.Two(G.Rect(-half, -8, 2 * half, 22, 8), Pal.Wood, 6).Outline(4), 0, 0);
        // The goods go in before the logs, which hide their lower parts. The one that stands
        // highest is first, so the others overlap it.
        foreach (var (good, x, y, turn, size) in new[]
            { ("Wheat", -10.0, -318.0, -6.0, 1.4), ("Stone", 62, -276, 8, 1.2), ("Honey", -84, -272, -10, 1.25),
              ("ClayPot", 128, -244, 14, 1.25), ("Cloth", -158, -236, -14, 1.2), ("Potato", 12, -252, 0, 1.1) })
            p.Add(Studio.Good(good), x, y, turn, size);
        var logs = new Pic();
        // Left end, right end and middle height, from the top down. Logs are 68 thick but at most
        // 56 apart, so each covers the lower edge of the one above. The last ends at -42 + 34 =
        // -8, on the sledge's upper edge.
        foreach (var (left, right, y) in new[] { (-168.0, 186.0, -206.0), (-228, 214, -154), (-214, 250, -98), (-256, 238, -42) })
        {
            logs.Two(G.Rect(left, y - thick, right - left, 2 * thick, thick), Pal.Wood, 11);
            // Grain, given as shares of the length so that it fits logs of any length: on the
            // first, 354 long, 0.3 to 0.46 is from about -62 to -5.
            foreach (var (from, to, down) in new[] { (0.3, 0.46, -10.0), (0.55, 0.82, 6), (0.24, 0.38, 14) })
                logs.Line(G.Line(new(left + from * (right - left), y + down), new(left + to * (right - left), y + down)), Pal.Wood.Deep, 4);
            // The cut end covers the round left end of the log, so it has to follow the bark and
            // the grain.
            logs.Line(G.Rect(left, y - thick, right - left, 2 * thick, thick), Pal.Wood.Deep, 4)
                .Two(G.Ellipse(left + 22, y, 21, thick - 3), Pal.Hide, 4).Line(G.Ellipse(left + 22, y, 10, thick * 0.45), Pal.Hide.Shade, 4);
        }
        // The ropes go over the finished pile, from its top at -238 down to the sledge at -4. The
        // factor 0.94 draws their upper ends towards the middle, and a knot hides where they
        // start.
        foreach (var x in new[] { -118.0, 126 })
        {
            var rope = G.Curve(new(x * 0.94, -238), new(x + 7, -180), new(x - 3, -110), new(x + 4, -4));
            logs.Line(rope, Pal.Hide.Deep, 19).Line(rope, Pal.Hide.Light, 11).Two(G.Circle(x * 0.94, -238, 13), Pal.Hide, 4);
        }
        return p.Add(logs.Outline(5), 0, 0);
    }

    /// <summary>Behind a number that nobody is to miss.</summary>
    static Pic Burst() => new Pic().Add(new Pic().Two(G.Poly([.. Enumerable.Range(0, 28).Select(static i => new P(Math.Sin(i * Math.PI / 14), -Math.Cos(i * Math.PI / 14)) * (i % 2 == 0 ? 84 : 67))]), Pal.Red, 8)
        .Fill(G.Circle(0, 0, 56), Pal.Orange.Base).Outline(5), 0, 0);

    /// <summary>
    /// Built once, as Near is. The lambdas in the queries keep the skin, chest or clock they were
    /// made for. The beds' names end in 1 when free and 2 when taken: skin 3 with a sleeper is
    /// "Generator/Blank3-2". Closed chests are in Near and the open ones, ending in "_Open", are
    /// here, so a change to their names concerns both lists.
    /// </summary>
    public static readonly (string Name, Func<Pic> Make)[] All =
    [
        // the clock's phases and what a villager is doing
        ("StateIcon/Work", () => Small(Coins.Hammer(null))), ("StateIcon/Sleep", () => Small(E("crescent-moon"))),
        ("StateIcon/Eat", () => Small(new Pic().Add(Borrowed.Glyph("ph/fork-knife", 112, Pal.Yellow.Light), 0, 0).Done())), ("StateIcon/Free", () => Small(E("sun"))),
        ("StateIcon/Idle", () => Small(E("hot-beverage"))),
        ("StateIcon/Exhausted", () => Small(E("zzz"))), ("StateIcon/Die", () => Small(E("snowflake"))), ("StateIcon/None", () => Small(E("hourglass-not-done"))),
        // on the sign over a villager
        ("Emoji/Hungry", () => Borrowed.Glyph("ph/bowl-steam", 60)), ("Emoji/Physical", () => Borrowed.Glyph("ph/moon-stars", 60)),
        ("Emoji/Temperature", () => Borrowed.Glyph("ph/snowflake", 60)), ("Emoji/Smile", () => Small(E("smiling-face-with-smiling-eyes"))),
        ("Emoji/Sick", () => Small(E("face-with-thermometer"))),
        // in the bubble over a building
        ("Bubble/New", () => new Pic().Line(G.Line(new(-19, 1), new(-6, 14), new(19, -14)), Pal.Green.Light, 11)),
        ("Bubble/NewWorker", () => Borrowed.Glyph("ph/user-plus", 52)), ("Bubble/AssignWorker", () => Borrowed.Glyph("ph/user-plus", 52)),
        ("Bubble/Upgrade", () => Borrowed.Glyph("ph/arrow-fat-up", 52)),
        ("Bubble/NotEnoughResource", () => Small(E("package"), 0.6)), ("Bubble/Sick", () => Small(E("face-with-thermometer"), 0.6)), ("Bubble/WarningFurnace", () => Small(Flame(Pal.Red), 0.6)),
        ("Furnace/Off", () => Flame(Kit.Dull)), ("Furnace/Normal", () => Flame(Pal.Orange)),
        ("Furnace/Boost", () => new Pic().Add(Mark.Flame(Pal.Red.Base), -22, 8, scale: 1.9).Add(Mark.Flame(Pal.Red.Base), 22, 8, scale: 1.9)
            .Add(Mark.Flame(Pal.FireRed), 0, -2, scale: 2.7).Done()),
        ("Furnace/OffItem", OpenFires.Unlit), ("Furnace/NormalItem", OpenFires.Small), ("Furnace/BoostItem", OpenFires.Great),
        ("Boost/Mountain", Mountain), ("Boost/Burst", Burst), ("Boost/Bow", Bow),
        ("CommonIcon/Worker_On", Worker), ("CommonIcon/Worker_Off", FreePlace),
        ("CommonIcon/Worker_Lock", () => Villager(Kit.Dull, Kit.Dull, "#DDE2F0", new Pic().Add(Kit.Padlock(color: Kit.Dull.Deep), 0, 0, scale: 0.66))),
        ("CommonIcon/NotWorking", () => With(Dot(Pal.Purple, "crown"), Up(), 0.6)),
        ("CommonIcon/StopWorking", () => Dot(Pal.Orange, "hourglass-medium")),
        ("CommonIcon/Goods", () => Machines.Crate(new Pic().Add(Icons.Stone(), 22, 4, scale: 0.8).Add(Icons.Wood(), -16, -6, scale: 0.9))),
        ("CommonIcon/Working", () => Dot(Pal.Green, "hammer")), ("CommonIcon/Hungry", () => Trouble("bowl-steam")), ("CommonIcon/Physical", () => Trouble("moon-stars")),
        ("CommonIcon/Temperature", () => Trouble("snowflake")), ("CommonIcon/Sick", () => Trouble("smiley-sad")),
        ("CommonIcon/LevelUpAnyHero", () => With(Icons.Star(Pal.Yellow), Up())), ("CommonIcon/StarUpAnyHero", () => With(Icons.Star(Pal.Red), Up())),
        ("CommonIcon/BuildOrUpgradeAnyConstruction", () => With(E("construction"), Up())),
        ("CommonIcon/UpgradeDoneAnyConstruction", () => With(Signboards.Board(Coins.Hammer(null)), Up())),
        ("CommonIcon/CompleteWish", () => With(Goods.Crystal(), Icons.Star(Pal.Yellow))),
        ("CommonIcon/CompleteMission", () => With(E("scroll"), Dot(Pal.Green, "star"), 0.7)), ("CommonIcon/CompleteEventRacingRank", Coins.WeeklyPoint),
        ("CommonIcon/Ads", () => Dot(Pal.Purple, "mask-happy")), ("CommonIcon/EarnFragmentHeroCard", () => With(Worker(), Dot(Pal.Purple, "puzzle-piece"), 0.7)),
        ("GoodsStatus/Good", () => Gauge(Pal.Green, 4)), ("GoodsStatus/Normal", () => Gauge(Pal.Yellow, 3)), ("GoodsStatus/Poor", () => Gauge(Pal.Orange, 2)),
        ("GoodsStatus/VeryPoor", () => Gauge(Pal.Red, 1)),
        ("ProductionChain/Normal", () => Kit.Arrow(Pal.Green, 0)), ("ProductionChain/NotEnough", () => Kit.Arrow(Pal.Red, 0)), ("ProductionChain/Lock", () => Kit.Arrow(Kit.Dull, 0)),
        ("MealServedStatus/-1", () => new Pic().Add(Kit.Dot(72, Pal.Green), -36, -36).Line(G.Line(new(-14, 0), new(-4, 10), new(14, -10)), Pal.White.Base, 8)),
        ("MealServedStatus/0", () => Dot(Pal.Orange, "fork-knife")),
        ("MealServedStatus/1", () => new Pic().Add(Kit.Dot(72, Kit.Dull), -36, -36).Add(Kit.Padlock(), 0, 0, scale: 0.5)),
        .. from skin in new[] { 1, 2, 3 } from taken in new[] { false, true } select ($"Generator/Blank{skin}-{(taken ? 2 : 1)}", (Func<Pic>)(() => Blanket(skin, taken))),
        // goals and machines whose kind a small mark shows
        ("ExtraIcon/Speed", () => Dot(Pal.Blue, "fast-forward")), ("ExtraIcon/Profit", () => Dot(Pal.Green, "package")),
        ("ExtraIcon/Worker", () => Dot(Pal.Teal, "user-plus")), ("ExtraIcon/Upgrade", () => Dot(Pal.Green, "arrow-fat-up")),
        ("ExtraIcon/Build", () => Dot(Pal.Orange, "hammer")), ("ExtraIcon/Hero", () => Dot(Pal.Yellow, "crown")), ("ExtraIcon/Battle", () => Dot(Pal.Red, "sword")),
        .. ChestArt.All.Select(l => ($"Chest/{l.Name}_Open", (Func<Pic>)(() => ChestArt.Small(l, open: true)))),
        .. Clocks.All.Select(static (clock, i) => ($"TimeMachine/{i}", (Func<Pic>)(() => clock().Done()))),
        ("BattleTicket/Campaign", () => Ticket(Pal.Green, "sword")), ("BattleTicket/Adventure", () => Ticket(Pal.Orange, "map-trifold")),
        ("BattleTicket/BossRaid", () => Ticket(Pal.Red, "skull")), ("BattleTicket/Arena", () => Ticket(Pal.Purple, "trophy")),
    ];

    /// <summary>On the upper edge of a gift.</summary>
    static Pic Bow()
    {
        // Loop and End are drawn for the right side, starting at (0, 0). The left side is the same
        // shape added again with flip, so the bow stays even whatever is changed here.
        Pic Loop() => new Pic().Two(G.Round(0.9, new(0, 0), new(16, -26), new(50, -28), new(56, -2), new(34, 14)), Pal.Red, 5).Line(G.Line(new(10, -3), new(30, -7)), Pal.Red.Deep, 4);
        Pic End() => new Pic().Two(G.Poly(new(0, 0), new(14, -6), new(38, 28), new(24, 28), new(18, 38)), Pal.Red, 4);
        // Ends first, then the loops over them. The knot comes last, since it hides the point
        // where all four meet.
        return new Pic().Add(new Pic().Add(End(), 0, 0).Add(End(), 0, 0, flip: true).Add(Loop(), 0, 0).Add(Loop(), 0, 0, flip: true)
            .Add(new Pic().Two(G.Circle(0, 0, 13), Pal.Red, 4), 0, 0).Outline(4), 0, 0).Done();
    }

    /// <summary>Nobody is here yet.</summary>
    static Pic FreePlace()
    {
        var p = new Pic().Fill(G.Circle(0, 0, 44), "#DCE6F6");
        // Ten dashes around the rim, one every 36 degrees: each covers 20 and leaves a gap of 16.
        // The point in the middle of a dash lets it follow the circle instead of cutting across.
        for (var i = 0; i < 10; i++) p.Line(G.Line(Rim(i * 36), Rim(i * 36 + 10), Rim(i * 36 + 20)), Kit.Dull.Shade, 6);
        return p.Add(Borrowed.Glyph("ph/user", 52, Kit.Dull.Shade), 0, 0).Done();

        // A point on the circle of radius 44, the same as that of the disc above. Cos and Sin want
        // radians, hence the factor.
        static P Rim(double degrees) => new(44 * Math.Cos(degrees * Math.PI / 180), 44 * Math.Sin(degrees * Math.PI / 180));
    }

    /// <summary>
    /// A strip of 100 by 60 with a round notch of 10 in either short side. The sweep flag 0 turns
    /// both arcs inwards; with 1 they would stick out. The pale line at 22 marks the part to tear
    /// off, and the glyph stands at -12, near the middle of what is left of it.
    /// </summary>
    static Pic Ticket(Tone t, string glyph) => new Pic().Two("M-50 -30H50V-10A10 10 0 0 0 50 10V30H-50V10A10 10 0 0 0 -50 -10Z", t, 6)
        .Line(G.Line(new(22, -22), new(22, 22)), t.Light, 4).Add(Borrowed.Glyph("ph/" + glyph, 50), -12, 0).Turned(-12).Done();
}
