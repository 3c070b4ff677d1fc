/*
 * Turns tables of stats and battle skills into square icons. All pairs a name with a tone and a
 * glyph for Tile, while Skills adds an optional Deed, a function that draws a figure in place of
 * the plain sign. Studio.IconFamilies walks both tables, builds drawing names from Name and Id,
 * and calls Tile or Skill inside each drawing's maker. Both ways start from Ground, so a change
 * there alters stats and skills alike. All also takes entries from Signboards.All, so a building
 * added there brings its own _Slot stat here.
 */
namespace Brindlemoor.Art;

/// <summary>What buildings, heroes and villagers are measured by: a white sign on a tile whose colour says what it is about.</summary>
public static class Stats
{
    /// <summary>
    /// These must stand above All and Skills: static fields are set in the order they are written,
    /// so a table placed before them would store unset tones. Plain may stand below, because it is
    /// a property and is worked out when Skills reads it.
    /// </summary>
    static readonly Tone Food = Pal.Orange, Work = Pal.Blue, Money = Pal.Green, Fight = Pal.Red, Wonder = Pal.Purple, Rest = Pal.Teal, Gold = Pal.Yellow;

    /// <summary>By the names of the code; the glyph is one of Icons/borrowed/ph.</summary>
    public static readonly (string Name, Tone Tone, string Glyph)[] All =
    [
        ("Physical", Rest, "moon-stars"), ("Hungry", Food, "bowl-steam"), ("Temperature", Fight, "fire"), ("SpeedWork", Work, "hammer"),
        ("SpeedMove", Work, "person-simple-run"), ("TimeEat", Food, "fork-knife"), ("Profit", Money, "package"), ("TimeWork", Work, "clock"),
        ("ReduceCost", Money, "seal-percent"), ("ATK", Fight, "sword"), ("DEF", Work, "shield"), ("HP", Money, "heart"), ("YellowStar", Gold, "star"),
        ("Slot", Rest, "user-plus"), ("SlotTable", Food, "picnic-table"), ("OpenFoodMenu", Food, "cooking-pot"),
        ("SkillBonusProfit", Wonder, "hand-coins"), ("Forge", Fight, "campfire"), ("SkillProfit", Wonder, "sparkle"), ("RecoveryRate", Rest, "bandaids"),
        ("SkyIsland", Work, "cloud"), ("PotionProduct", Wonder, "flask"), ("PotionBonus", Wonder, "drop"), ("Forest", Money, "tree"),
        ("TimeHeal", Fight, "heartbeat"), ("Smile", Gold, "smiley"), ("GlobalSpeed", Work, "fast-forward"), ("GlobalProfit", Money, "coins"),
        ("Renovate", Food, "paint-roller"), ("Dragon", Wonder, "fire-simple"), ("GoldenBoostProduct", Gold, "crown"), ("GoldenBoostBonus", Gold, "crown-simple"),
        ("ProfitOffline", Wonder, "hourglass-medium"), ("TimeSleep", Rest, "bed"), ("ProfitIdle", Rest, "package"), ("CostUpgradeMachine", Work, "wrench"),
        ("ProfitAds", Wonder, "mask-happy"), ("ProfitSkin", Fight, "t-shirt"), ("OfflinePuzzleBox", Gold, "puzzle-piece"),
        ("PhysicalReduce", Rest, "battery-charging-vertical"),
        ("ProfitBattle", Fight, "trophy"), ("TimeUpgradeTier", Work, "arrow-fat-lines-up"), ("RatioStrangeGem", Work, "diamond"), ("OfflineSkinBox", Fight, "gift"),
        ("ProfitOt", Wonder, "moon"), ("IncreaseProfitFarmer", Money, "plant"), ("IncreaseProfitHunter", Food, "paw-print"), ("IncreaseProfitMiner", Work, "shovel"),
        ("IncreaseFood", Food, "bowl-food"), ("ReduceCostUpgradeMachineFarm", Money, "wrench"), ("ReduceCostUpgradeMachineHunter", Food, "wrench"),
        ("ReduceCostUpgradeMachineMiner", Rest, "wrench"), ("ReduceCostFood", Food, "carrot"),
        // places that a level of a building adds
        .. Signboards.All.Select(c => (c.Type + "_Slot", c.Type is "Generator" or "Hospital" ? Rest : Work, c.Type is "Generator" or "Hospital" ? "bed" : "user-plus")),
        ("Canteen_SlotTable", Food, "picnic-table"),
    ];

    /// <summary>What heroes do in a fight, by their ids. Green heals, blue guards, yellow helps, orange burns, purple bewitches, red hurts.</summary>
    public static readonly (string Id, Tone Tone, string Glyph, Func<Tone, string, Pic>? Deed)[] Skills =
    [
        .. Plain.Select(static skill => (skill.Id, skill.Tone, skill.Glyph, (Func<Tone, string, Pic>?)null)),
        // What heals, guards or stuns shows that first, and then by what.
        ("0", Money, "stethoscope", Heart), ("3", Money, "bear-head", Heart), ("11", Money, "wine-glass", Heart), ("29", Money, "bubbles", Heart),
        ("33", Money, "sprint", Heart), ("35", Money, "wool", Heart), ("45", Fight, "robber-hand", Heart), ("47", Money, "sewing-string", Heart),
        ("21", Work, "empty-metal-bucket-handle", Guard), ("25", Work, "paper-crane", Guard),
        ("2", Wonder, "wheat", Dizzy), ("13", Wonder, "feathered-wing", Dizzy), ("15", Wonder, "curling-vines", Dizzy), ("41", Wonder, "quake-stomp", Dizzy), ("46", Wonder, "wolf-trap", Dizzy),
        ("40", Fight, "harpoon-chain", Magnet),
    ];

    /// <summary>
    /// Skills gives each of these a null Deed, and Skill then falls back to Tile. An id belongs
    /// either here or in a row with a Deed, since it becomes part of a drawing's name; together
    /// they hold 0 to 49 once each, and 4022.
    /// </summary>
    static (string Id, Tone Tone, string Glyph)[] Plain =>
    [
        ("1", Fight, "arrow-scope"), ("4", Fight, "wood-axe"), ("5", Gold, "whistle"), ("6", Fight, "screw"), ("7", Food, "cauldron"), ("8", Fight, "arrow-cluster"), ("9", Food, "dragon-breath"),
        ("10", Fight, "shield-bash"), ("12", Fight, "thor-hammer"), ("14", Wonder, "poison-bottle"), ("16", Fight, "mole"), ("17", Food, "burning-embers"),
        ("18", Food, "melting-metal"), ("19", Fight, "cracked-shield"),
        ("20", Fight, "anvil-impact"), ("22", Gold, "bird-twitter"), ("23", Wonder, "silenced"), ("24", Fight, "claw-slashes"), ("26", Fight, "cloak-dagger"),
        ("27", Fight, "saber-slash"), ("28", Gold, "dust-cloud"),
        ("30", Fight, "crossbow"), ("31", Food, "magnifying-glass"), ("32", Gold, "spyglass"), ("34", Food, "firework-rocket"), ("36", Fight, "skier"),
        ("37", Wonder, "raining"), ("38", Gold, "clockwork"), ("39", Fight, "bear-head"),
        ("42", Gold, "hunting-horn"), ("43", Food, "cannon-shot"), ("44", Fight, "pig"), ("48", Wonder, "frozen-block"), ("49", Fight, "thrown-daggers"), ("4022", Fight, "crossed-swords"),
    ];

    /// <summary>The sign of a skill.</summary>
    public static Pic Skill(Tone t, string glyph, Func<Tone, string, Pic>? deed) => deed is null ? Tile(t, "game/" + glyph) : Ground(t).Add(deed(t, "game/" + glyph), 0, -2);

    /// <summary>
    /// The same shape twice: the deep one lies 4 lower and the white one covers the rest of it, so
    /// only a lower edge shows. The order matters.
    /// </summary>
    static Pic White(string shape, Tone t) => new Pic().Fill(shape, t.Deep, xf: "translate(0 4)").Fill(shape, "#FFFFFF");
    /// <summary>
    /// The heart is widest above its middle and runs to a point at 31, so the sign sits 4 higher to
    /// stay in the broad part. Its name comes from Skill with game/ already in front.
    /// </summary>
    static Pic Heart(Tone t, string by) =>
        White("M0 31C-12 21 -32 8 -32 -10C-32 -22 -23 -29 -14 -29C-8 -29 -3 -26 0 -21C3 -26 8 -29 14 -29C23 -29 32 -22 32 -10C32 8 12 21 0 31Z", t)
            .Add(Borrowed.Glyph(by, 33, t.Shade), 0, -4);
    /// <summary>
    /// The shield also narrows downwards, but less early than the heart, so its sign is raised by
    /// only 2.
    /// </summary>
    static Pic Guard(Tone t, string by) => White("M0 -32C10 -25 20 -23 29 -23C30 4 20 23 0 33C-20 23 -30 4 -29 -23C-20 -23 -10 -25 0 -32Z", t).Add(Borrowed.Glyph(by, 33, t.Shade), 0, -2);
    /// <summary>He sees stars.</summary>
    static Pic Dizzy(Tone t, string by) => White(G.Circle(-6, 5, 23) + Icons.StarPath(-26, -24, 9) + Icons.StarPath(-3, -28, 9) + Icons.StarPath(20, -21, 9), t)
        .Line("M-21 -6l9 9m0 -9l-9 9M0 -6l9 9m0 -9l-9 9", t.Deep, 4.4).Line("M-17 16q5 -6 10 0", t.Deep, 4.4)
        .Fill(G.Circle(18, 18, 17), t.Deep).Add(Borrowed.Glyph(by, 25), 18, 18);
    /// <summary>
    /// A horseshoe open at the top: radii 29 and 10 leave arms 19 wide, and the deep tips cover the
    /// first 14 of each arm, from -28 to -14. Tips and arms share these numbers and must change
    /// together.
    /// </summary>
    static Pic Magnet(Tone t, string by) => White("M-29 -28H-10V0A10 10 0 0 0 10 0V-28H29V0A29 29 0 0 1 -29 0Z", t).Fill("M-29 -28H-10V-14H-29ZM10 -28H29V-14H10Z", t.Deep);

    /// <summary>A sign on its tile. A name without a folder is one of Icons/borrowed/ph.</summary>
    public static Pic Tile(Tone t, string glyph)
    {
        // Skill comes through here with names like game/wood-axe, which must keep their folder;
        // moon-stars from All becomes ph/moon-stars.
        if (!glyph.Contains('/')) glyph = "ph/" + glyph;
        // The deep copy goes first and 4 lower than the white one, which gives the sign the same
        // edge that White gives to figures.
        return Ground(t).Add(Borrowed.Glyph(glyph, 58, t.Deep), 0, 1).Add(Borrowed.Glyph(glyph, 58), 0, -3);
    }

    /// <summary>
    /// The face is 70 high on a block of 76, so 6 of the shade stay visible below as the tile's
    /// thickness. Only the inner picture is outlined, before face and gloss are laid on, so these
    /// get no line of their own. Everything is centred on (0, 0), which the signs rely on.
    /// </summary>
    static Pic Ground(Tone t) => new Pic().Add(new Pic().Fill(G.Rect(-38, -38, 76, 76, 22), t.Shade).Outline(4), 0, 0).Fill(G.Rect(-38, -38, 76, 70, 22), t.Base)
        .Fill(G.Rect(-32, -33, 64, 26, 14), t.Light, 0.45);
}
