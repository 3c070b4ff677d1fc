namespace Brindlemoor.Art;

/// <summary>What buildings, heroes and villagers are measured by: a white sign on a tile whose colour says what it is about.</summary>
public static class Stats
{
    static readonly Tone Food = Pal.Orange, Work = Pal.Blue, Money = Pal.Green, Fight = Pal.Red, Wonder = Pal.Purple, Rest = Pal.Teal, Gold = Pal.Yellow;

    /// <summary>By the names of the code; the glyph is one of Icons/borrowed/ph.</summary>
    public static readonly (string Name, Tone Tone, string Glyph)[] All =
    [
        ("Physical", Rest, "moon-stars"), ("Hungry", Food, "bowl-steam"), ("Temperature", Fight, "fire"), ("SpeedWork", Work, "hammer"), ("SpeedMove", Work, "person-simple-run"), ("TimeEat", Food, "fork-knife"), ("Profit", Money, "package"), ("TimeWork", Work, "clock"),
        ("ReduceCost", Money, "seal-percent"), ("ATK", Fight, "sword"), ("DEF", Work, "shield"), ("HP", Money, "heart"), ("YellowStar", Gold, "star"), ("Slot", Rest, "user-plus"), ("SlotTable", Food, "picnic-table"), ("OpenFoodMenu", Food, "cooking-pot"),
        ("SkillBonusProfit", Wonder, "hand-coins"), ("Forge", Fight, "campfire"), ("SkillProfit", Wonder, "sparkle"), ("RecoveryRate", Rest, "bandaids"), ("SkyIsland", Work, "cloud"), ("PotionProduct", Wonder, "flask"), ("PotionBonus", Wonder, "drop"), ("Forest", Money, "tree"),
        ("TimeHeal", Fight, "heartbeat"), ("Smile", Gold, "smiley"), ("GlobalSpeed", Work, "fast-forward"), ("GlobalProfit", Money, "coins"), ("Renovate", Food, "paint-roller"), ("Dragon", Wonder, "fire-simple"), ("GoldenBoostProduct", Gold, "crown"), ("GoldenBoostBonus", Gold, "crown-simple"),
        ("ProfitOffline", Wonder, "hourglass-medium"), ("TimeSleep", Rest, "bed"), ("ProfitIdle", Rest, "package"), ("CostUpgradeMachine", Work, "wrench"), ("ProfitAds", Wonder, "film-slate"), ("ProfitSkin", Fight, "t-shirt"), ("OfflinePuzzleBox", Gold, "puzzle-piece"), ("PhysicalReduce", Rest, "battery-charging-vertical"),
        ("ProfitBattle", Fight, "trophy"), ("TimeUpgradeTier", Work, "arrow-fat-lines-up"), ("RatioStrangeGem", Work, "diamond"), ("OfflineSkinBox", Fight, "gift"), ("ProfitOt", Wonder, "moon"), ("IncreaseProfitFarmer", Money, "plant"), ("IncreaseProfitHunter", Food, "paw-print"), ("IncreaseProfitMiner", Work, "shovel"),
        ("IncreaseFood", Food, "bowl-food"), ("ReduceCostUpgradeMachineFarm", Money, "wrench"), ("ReduceCostUpgradeMachineHunter", Food, "wrench"), ("ReduceCostUpgradeMachineMiner", Rest, "wrench"), ("ReduceCostFood", Food, "carrot"),
        // places that a level of a building adds
        .. Signboards.All.Select(c => (c.Type + "_Slot", c.Type is "Generator" or "Hospital" ? Rest : Work, c.Type is "Generator" or "Hospital" ? "bed" : "user-plus")), ("Canteen_SlotTable", Food, "picnic-table"),
    ];

    /// <summary>What heroes do in a fight, by their ids. Green heals, blue guards, yellow helps, orange burns, purple bewitches, red hurts.</summary>
    public static readonly (string Id, Tone Tone, string Glyph)[] Skills =
    [
        ("0", Money, "stethoscope"), ("1", Fight, "arrow-scope"), ("2", Gold, "wheat"), ("3", Work, "bear-head"), ("4", Fight, "wood-axe"), ("5", Gold, "whistle"), ("6", Fight, "screw"), ("7", Food, "cauldron"), ("8", Fight, "arrow-cluster"), ("9", Food, "dragon-breath"),
        ("10", Fight, "shield-bash"), ("11", Money, "wine-glass"), ("12", Fight, "thor-hammer"), ("13", Wonder, "feathered-wing"), ("14", Wonder, "poison-bottle"), ("15", Wonder, "curling-vines"), ("16", Fight, "mole"), ("17", Food, "burning-embers"), ("18", Food, "melting-metal"), ("19", Fight, "cracked-shield"),
        ("20", Fight, "anvil-impact"), ("21", Work, "empty-metal-bucket-handle"), ("22", Gold, "bird-twitter"), ("23", Wonder, "silenced"), ("24", Fight, "claw-slashes"), ("25", Work, "paper-crane"), ("26", Fight, "cloak-dagger"), ("27", Fight, "saber-slash"), ("28", Gold, "dust-cloud"), ("29", Work, "bubbles"),
        ("30", Fight, "crossbow"), ("31", Food, "magnifying-glass"), ("32", Gold, "spyglass"), ("33", Money, "sprint"), ("34", Food, "firework-rocket"), ("35", Work, "wool"), ("36", Fight, "skier"), ("37", Wonder, "raining"), ("38", Gold, "clockwork"), ("39", Fight, "night-sleep"),
        ("40", Fight, "harpoon-chain"), ("41", Fight, "quake-stomp"), ("42", Gold, "hunting-horn"), ("43", Food, "cannon-shot"), ("44", Fight, "pig"), ("45", Fight, "robber-hand"), ("46", Wonder, "wolf-trap"), ("47", Money, "sewing-string"), ("48", Wonder, "frozen-block"), ("49", Fight, "thrown-daggers"), ("4022", Fight, "crossed-swords"),
    ];

    /// <summary>A sign on its tile. A name without a folder is one of Icons/borrowed/ph.</summary>
    public static Pic Tile(Tone t, string glyph)
    {
        if (!glyph.Contains('/')) glyph = "ph/" + glyph;
        string tile = G.Rect(-38, -38, 76, 76, 22);
        return new Pic().Add(new Pic().Fill(tile, t.Shade).Outline(4), 0, 0).Fill(G.Rect(-38, -38, 76, 70, 22), t.Base).Fill(G.Rect(-32, -33, 64, 26, 14), t.Light, 0.45).Add(Borrowed.Glyph(glyph, 58, t.Deep), 0, 1).Add(Borrowed.Glyph(glyph, 58), 0, -3);
    }
}
