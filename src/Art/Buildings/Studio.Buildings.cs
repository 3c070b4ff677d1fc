using Brindlemoor.Engine;

namespace Brindlemoor.Art;

public static partial class Studio
{
    /// <summary>
    /// What a map is made of:
    /// "Construction/{type}/Lv{tier}", its empty plot ".../Ghost" and its building site ".../Site"; named points: see Buildings.
    /// "Ground/{map id}", its middle at the middle of the map. What its points name stands there: "Pine0 17" is the place of a
    /// "Land/Pine0". Below and around it lies a plain of one colour, "Ground/{map id}/Plain", to be stretched;
    /// the points of that one are the paths. "Ground/{map id}/Yard" is the trodden snow around one house, ".../Bare" the earth below it, "Ground/{map id}/Garden" that of
    /// the Hidden Garden; its points "Stand 0" and on are the places of those who live there, "House" that of the glasshouse, "Lamp 0" and others those of lights.
    /// "Ground/{map id}/Frost{tier}" is the snow that so many tiers of the furnace leave on green land, or the square that they have laid bare.
    /// "Fire/{village}/{tier}" is what burns in a furnace, "Work/{type}" a work place that moves (both figures); others are pictures.
    /// In a side village ask for "Theme/{theme}/" + name first: what is there wears that land's colours.
    /// </summary>
    static IEnumerable<Family> BuildingFamilies =>
    [
        new("Buildings", [.. from b in Buildings.All from tier in Looks select new Drawing($"Construction/{b.Name}/Lv{tier}", () => b.Make(tier))], 9) { Apart = 3 },
        new("Homes", [.. Homes], 9),
        new("Furnace",
            [.. from village in Buildings.Villages.Index() from tier in Enumerable.Range(1, Buildings.FurnaceTiers) select new Drawing(
                Buildings.FurnacePart(village.Index, $"Lv{tier}"), () => Buildings.Furnace(tier, village.Index)) { Scale = 1.4f },
            .. from tier in Enumerable.Range(1, Buildings.FurnaceTiers) select new Drawing($"Construction/Furnace/Lv{tier}/Firelit", () => Buildings.Firelit(tier)),
            .. from tier in Buildings.WreathedTiers select new Drawing($"Theme/0/Construction/Furnace/Lv{tier}/Firelit", () => Buildings.Firelit(tier, isWreathed: true)),
            .. from tier in Enumerable.Range(1, Buildings.FurnaceTiers)
                select new Drawing(Buildings.FurnacePart(2, $"Lv{tier}/Floodlit"), () => Buildings.Floodlit(tier)) { Shining = true, Glow = 0, Scale = 1.4f },
            .. from village in Buildings.Villages.Index() select new Drawing(Buildings.FurnacePart(village.Index, "Crown"), () => Buildings.Crownlit(village.Index)) { Shining = true }], 13),
        new("Land", [.. from l in Land.All select new Drawing($"Land/{l.Name}", l.Make) { Whole = l.Name == Broad, Soft = l.Name == "NorthernLight" ? 6 : 0, Recolour = Land.Air(l.Name) }], 8),
        new("WorkPlaces", [.. WorkPlaces.Drawings, .. Fires.Drawings], 12),
        new("Ground", [.. from map in Ground.Lands.Keys select new Drawing($"Ground/{map}", () => Ground.Draw(map)) { Whole = true, Scale = map < 100 ? 0.7f : 0.25f, Soft = map < 100 ? 0 : 0.7f },
            .. from map in Ground.Lands.Keys select new Drawing($"Ground/{map}/Plain", () => Ground.Plain(map)) { Whole = true },
            .. from map in Ground.Lands.Keys from isBare in new[] { false, true } select new Drawing($"Ground/{map}/Yard{(isBare
                ? "/Bare" : "")}",
                () => Ground.Yard(map, isBare)) { Whole = true, Scale = 0.5f, Soft = 0.7f },
            .. from map in Ground.Lands.Keys where map < 100 select new Drawing($"Ground/{map}/Garden", () => FriendsGarden.Lawn(map)) { Whole = true, Scale = 0.75f }], 4),
        new("Sites", [.. from b in Buildings.Plots select new Drawing($"Construction/{b.Name}/Site", () => Buildings.Site(b)) { Scale = 0.7f }], 8),
        new("Ghosts", [.. from house in Planned select house with { Make = () => Buildings.Ghost(house.Make()), Scale = 0.5f, Recolour = Buildings.Frosted }], 8),
        new("Elsewhere",
            [.. from b in Buildings.Others from tier in Looks select new Drawing($"Construction/{b.Name}/Lv{tier}", () => b.Make(tier)) { Scale = 0.7f,
                Recolour = Buildings.Colours(b.Name) }],
            9),
        new("SitesElsewhere", [.. from b in Buildings.Others select new Drawing($"Construction/{b.Name}/Site", () => Buildings.Site(b)) { Scale = 0.5f }], 9),
        new("GhostsElsewhere", [.. from b in Buildings.Others select new Drawing($"Construction/{b.Name}/Ghost", () => Buildings.Ghost(b.Make(1))) { Scale = 0.4f, Recolour = Buildings.Frosted }], 9),
        new("WorkElsewhere", [.. WorkPlaces.LaterDrawings], 12),
        new("Thaw",
            [.. from map in Ground.Lands.Keys where map < 100 from d in new[] { new Drawing($"Ground/{map}/Thaw", () => Ground.Thaw(map)),
                new Drawing($"Ground/{map}/Ways", () => Ground.Ways(map)) { Scale = 0.7f } } select d with { Whole = true },
                new Drawing("Ground/3/Overgrown", () => Ground.Overgrown(3)) { Whole = true, Scale = 0.7f },
                new Drawing("Ground/2/Firelit", Ground.FirelitLawn) { Whole = true, Scale = 0.5f, Soft = 0.7f },
                .. from map in new[] { 1, 2 } select new Drawing($"Ground/{map}/Rim", () => Ground.Rim(map)) { Whole = true, Scale = 0.7f },
                new Drawing("Ground/3/Green", () => Ground.Green(3)) { Whole = true, Scale = 0.7f },
                .. from tier in Enumerable.Range(0, Ground.Frosts) select new Drawing($"Ground/3/Frost{tier}", () => Ground.Frost(tier)) { Whole = true, Scale = 0.4f },
                .. from fires in Enumerable.Range(1, Ground.Sweepings - 1)
                    select new Drawing($"Ground/0/Frost{fires}", () => Ground.Sweeping(fires)) { Whole = true, Scale = 0.7f },
                new Drawing("Ground/1/Fields", Ground.Farmland) { Whole = true, Scale = 0.6f }],
            4),
        new("Roofs", [.. Roofs, .. from village in Buildings.Villages.Index().Skip(1) from wing in Buildings.Wings(village.Index) select wing], 9),
        new("Pastures", [.. from tier in Looks select new Drawing($"Theme/1/Construction/HuntingGround/Lv{tier}", () => Buildings.Manger(tier)),
            new("Theme/1/Construction/HuntingGround/Ghost", () => Buildings.Ghost(Buildings.Manger(1))) { Scale = 0.5f, Recolour = Buildings.Frosted }]),
        new("Yards",
            [.. Buildings.Wings(0), .. from tier in Looks from d in new[] { new Drawing($"Generator/Bunk{tier}", () => Buildings.Bunk(tier)),
                new Drawing($"Generator/Bunk{tier}/Quilt", () => Buildings.Quilt(tier)) } select d,
                .. from thing in Yards.All select new Drawing($"Yard/{thing.Name}",
                    thing.Make) { Recolour = thing.Name is "YuleTree" or "Seat1"
                        or "Barrow" or "Letters" or "SeatWest" or "SeatEast" or "Cushion0" or "Cushion1" or "SharedBench" or "Game" ? null : Land.Distant }],
            6),
        new("Bare", [.. from d in Roofs
            .Concat(from b in Buildings.All where Warm.Contains(b.Name) from tier in Looks select new Drawing($"Construction/{b.Name}/Lv{tier}", () => b.Make(tier)))
            .Concat(Homes).Where(static house => !KeepsSnow(house.Name))
            .Concat(from l in Land.All where l.Name is not (Broad or "Windmill" or "GreatFir" or "Spruce" or "Spruce2")
                && !l.Name.StartsWith("Elders", StringComparison.Ordinal) && !l.Name.StartsWith("Lampfirs", StringComparison.Ordinal)
                && !l.Name.StartsWith("Spruces", StringComparison.Ordinal) && !l.Name.StartsWith("Russets", StringComparison.Ordinal)
                && l.Make().Melts select new Drawing($"Land/{l.Name}", l.Make) { Recolour = Land.Air(l.Name) }) select d with { Name = d.Name + "/Bare",
                    Make = () => d.Make().Bare() }],
            9),
        new("Lamplight", [.. from d in Lamplit where d.Make().Shines select d with { Name = d.Name + "/Shine", Make = () => d.Make().Dark(), Shining = true }], 9),
        new("Thatch", [.. from look in Straw select look with { Name = look.Name + "/Thatch", Make = () => Buildings.Strawed(look.Make()), Shining = true, Glow = 0, Scale = 0.7f },
            .. from look in White select look with { Name = look.Name + "/Snow", Make = () => Buildings.Snowed(look.Make()), Shining = true, Glow = 0, Scale = 0.7f }], 9),
        new("WarmWater",
            [.. from land in Ground.Lands where land.Value.Moat select new Drawing($"Ground/{land.Key}/Shine", () => Ground.Shine(land.Key)) { Whole = true, Scale = 0.5f,
                Shining = true },
                new Drawing("Ground/1/Amber", Ground.Amber) { Whole = true, Scale = 0.8f },
                new Drawing("Ground/1/Gold", Ground.Gold) { Whole = true, Scale = 0.4f },
                new Drawing("Ground/1/Evening", Ground.EveningAcres) { Whole = true, Scale = 0.3f },
                new Drawing("Ground/1/Night", Ground.MoonlitAcres) { Whole = true, Scale = 0.4f }, new Drawing("Ground/1/Deck", Ground.Deck) { Scale = 0.75f },
                new Drawing("Ground/0/Shine", Ground.Lamplit) { Whole = true, Scale = 0.3f, Soft = 2 },
                new Drawing("Ground/0/Night", Ground.MoonlitSnow) { Whole = true, Scale = 0.4f },
                new Drawing("Ground/0/Heights", Ground.Heights) { Whole = true, Scale = 0.4f },
                new Drawing("Ground/2/Night", Ground.NightOnIce) { Whole = true, Scale = 0.5f, Soft = 1 },
                new Drawing("Ground/3/Night", () => Ground.Night(3)) { Whole = true, Scale = 0.2f },
                new Drawing("Ground/3/Evening", Ground.EveningOnSnow) { Whole = true, Scale = 0.3f },
                new Drawing("Ground/3/Garden/Shine", FriendsGarden.Oranges) { Whole = true, Scale = 0.6f }, new Drawing("Land/Asleep3/Shine", FriendsGarden.RipeForHim)]),
        new("FrozenWater", [new Drawing("Ground/2/Shine", () => Ground.Shine(2)) { Whole = true, Scale = 0.7f, Shining = true, Glow = 0.5f },
            new Drawing("Ground/2/Stairs", Ground.StairsByNight) { Whole = true, Scale = 0.8f }]),
        new("LitLand",
        [
            .. from piece in Land.All where Glowing.Contains(piece.Name) let lit = new Drawing($"Land/{piece.Name}/Shine", () => piece.Make().Dark()) { Shining = true }
                select Crisp.Contains(piece.Name) ? lit with { Glow = 0 } : lit,
            .. from piece in Land.WoodsByNight select new Drawing($"Land/{piece.Name}/Shine", piece.Make) { Shining = true, Glow = 0 },
            new Drawing("Land/Quarrellers/Shine", Land.LanternlitRivals), new Drawing("Land/Windmill/Shine", Land.FirelitMill) { Shining = true, Glow = 0 },
            new Drawing("Land/Sails/Shine", Land.FirelitSails) { Shining = true, Glow = 0 },
            new Drawing("Land/Lagoon/Shine", Land.CandlelitBath) { Shining = true, Glow = 0 },
            .. from piece in Land.Basking.Concat(Land.Evening) select new Drawing($"Land/{piece.Name}/Shine", piece.Make) { Whole = piece.Name == Broad, Shining = true,
                Glow = 0 },
            new Drawing("Land/Wheat/Rim", Ground.LastLit) { Whole = true, Shining = true, Glow = 0, Scale = 0.7f },
            .. from piece in Land.LastLit select new Drawing($"Land/{piece.Name}/Rim", piece.Make) { Shining = true, Glow = 0, Scale = 0.7f },
            .. from piece in Land.Lanternlit select new Drawing($"Land/{piece.Name}/Shine", piece.Make) { Shining = true, Glow = 0 },
            .. Visitors.Lanterns,
        ]),
        new("Banks", Banks, 9),
        new("OnSnow",
            [.. from d in Lamplit where d.Make().Panes.Count > 0 select d with { Name = d.Name + "/Thrown", Make = () => Buildings.Thrown(d.Make()), Shining = true,
                Scale = 0.5f, Soft = 5, Recolour = static text => text.Replace(Pal.Window, Pal.OnSnow).Replace(Pal.Glare, Pal.OnSnow) }],
            9),
        .. Pal.Themes.Select(t => Coloured(t.Name)),
    ];

    /// <summary>All that can have light in it. Another roof doesn't change it, another house does.</summary>
    static IEnumerable<Drawing> Lamplit =>
        [.. from b in Buildings.All.Concat(Buildings.Others) from tier in Looks select new Drawing($"Construction/{b.Name}/Lv{tier}", () => b.Make(tier)),
            .. Homes,
            .. Roofs.Where(static house => OwnShape.Any(house.Name.Contains)),
            .. from village in Buildings.Villages.Index() from wing in Buildings.Wings(village.Index) select wing];

    /// <summary>Snow at the feet of all that has walls, as far as they are free. The side villages have none.</summary>
    static Drawing[] Banks =>
        [.. from d in Lamplit.Where(static house => !Buildings.Others.Any(other => house.Name.StartsWith($"Construction/{other.Name}/", StringComparison.Ordinal))).AsParallel().AsOrdered()
            let house = d.Make() where house.Foot.Count > 0 let bank = Buildings.Bank(house) where !bank.IsEmpty
            select d with { Name = d.Name + "/Bank", Make = () => bank, Scale = 0.7f }];

    /// <summary>Haymoor's homes, with their thatch.</summary>
    static IEnumerable<Drawing> Straw =>
        [.. Homes.Concat(Roofs).Where(static house => house.Name.StartsWith("Theme/1/", StringComparison.Ordinal) && !StaysWhite(house.Name)),
            .. Buildings.Wings(1).Where(static wing => !wing.Name.EndsWith("/Ward", StringComparison.Ordinal))];

    /// <summary>Haymoor's workshops have no thatch.</summary>
    static bool StaysWhite(string house) => house.StartsWith("Theme/1/", StringComparison.Ordinal) && !house.Contains("/Generator/") && !house.Contains("/Home");

    /// <summary>However warm the meadow is: in Haymoor, where bare thatch would be as brown as the walls below it, and on Quarrel's hillside.</summary>
    static bool KeepsSnow(string house) => house.StartsWith("Theme/1/", StringComparison.Ordinal) || house.StartsWith("Theme/2/", StringComparison.Ordinal);

    /// <summary>By night the snow on them is blue: a lamp before the door would turn it to skin.</summary>
    static IEnumerable<Drawing> White => [.. Roofs.Where(static house => StaysWhite(house.Name)),
        .. Homes.Where(static home => home.Name.StartsWith("Theme/1/", StringComparison.Ordinal)), .. Buildings.Wings(1),
        .. from b in Buildings.All where OnlyThere.Contains(b.Name) || InKindle.Contains(b.Name) from tier in Looks
            select new Drawing($"Construction/{b.Name}/Lv{tier}", () => b.Make(tier)),
        .. Homes.Where(static home => home.Name.StartsWith(First, StringComparison.Ordinal)),
        .. Buildings.Wings(0).Select(static wing => wing.Name.StartsWith(First, StringComparison.Ordinal) ? wing : wing with { Name = First + wing.Name })];

    /// <summary>What only the first village has of all that every village has.</summary>
    const string First = "Theme/0/";

    /// <summary>Its workshops: all others cover theirs with something else.</summary>
    static readonly string[] InKindle = ["WoodCutter", "Canteen", "Hunting", "ChopWood", "StoneDigging", "ArrowMaking"];

    /// <summary>Workshops that no other village has.</summary>
    static readonly string[] OnlyThere = ["GrassCutter", "RopeMaking", "StoneAxeMaking", "BeeHiveMaking", "BowMaking", "HoneyMaking"];

    /// <summary>Each house as it will stand on its plot at first.</summary>
    static IEnumerable<Drawing> Planned =>
        (from b in Buildings.Plots select new Drawing($"Construction/{b.Name}/Ghost", () => b.Make(1)))
        .Concat(from house in Homes.Concat(Roofs) where house.Name.EndsWith("/Lv1", StringComparison.Ordinal) select house with { Name = house.Name[..^"Lv1".Length] + "Ghost" });

    /// <summary>"Theme/{village}/Construction/Home{number}/Lv{tier}": where people live, from 0 on; neighbours take turns.</summary>
    static IEnumerable<Drawing> Homes =>
        from village in Buildings.Villages.Index()
        from home in village.Item.Index()
        from tier in Looks
        select new Drawing($"Theme/{village.Index}/Construction/Home{home.Index}/Lv{tier}", () => home.Item(tier, Buildings.HomeRoof(village.Index, home.Index)));

    /// <summary>What stands in every village, under the roofs of each.</summary>
    static IEnumerable<Drawing> Roofs =>
        from land in Ground.Lands
        where land.Value.Roof != null
        from house in new (string Name, Func<int, Tone?, Pic> Make)[] { ("Generator", Buildings.Cottage), ("Canteen", Buildings.Canteen),
            ("WoodCutter", Buildings.Sawmill), ("Hunting", Buildings.HuntingLodge), ("Hospital", Buildings.Hospital), ("StoneDigging", Buildings.StonePit), ("WoodenPlankMaking", Buildings.PlankYard),
            ("Tower", Buildings.Watchtower), ("Garden", Buildings.HiddenGarden) }
        where house.Name is not ("WoodenPlankMaking" or "Tower") || land.Key == 3
        from tier in Looks
        select new Drawing($"Theme/{land.Key}/Construction/{house.Name}/Lv{tier}", () => house.Make(tier, land.Value.Roof));

    /// <summary>What each village builds in a way of its own.</summary>
    static readonly string[] OwnShape = ["/Canteen/", "/WoodCutter/", "/Hunting/", "/StoneDigging/"];

    /// <summary>Houses near enough to the furnace to lose their snow.</summary>
    static readonly string[] Warm = ["Generator", "Canteen", "WoodCutter", "Hunting", "StoneDigging", "ClayMine", "GrowPotato"];

    /// <summary>Whatever on the land shines as it is drawn by day.</summary>
    static readonly string[] Glowing = ["GreatFir", "SnowWar", "GreatBell", "GreatHorn", "Igloo", "Lamp", "FieldLamp",
        "StoneLight", "PaperLight", "SnowLight", "TeaDeck", "Sleeper", "GoosePond", "KitchenGarden",
        "Sledge", "Slope", "SlopeAtNight", "YoungFir", "Arch", "Lampfirs0", "Lampfirs1", "Lampfirs2", "Cabin", "Cocoa", "Toys", "Bakery", "Firewood",
        "StallRed", "StallBlue", "Farhouse0", "Farhouse1",
        "Deer", "Fox", "Hares", "Covert", "Scarecrow", "Cordwood", "Snowdrops", "Crocuses", "RedFence", "RedPales"];

    /// <summary>The one thing on the land that is wider than the canvas of all others.</summary>
    const string Broad = "Wheat";

    /// <summary>Somebody stands in their light, and a glow would lie over his face; a small tree would be mist.</summary>
    static readonly string[] Crisp = ["Cocoa", "Toys", "Bakery", "StallRed", "StallBlue", "YoungFir", "Lampfirs0", "Lampfirs1", "Lampfirs2"];

    static readonly int[] Looks = [1, 2, 3];

    /// <summary>What the land of a theme shares with others, in its own colours.</summary>
    static Family Coloured(string theme)
    {
        var land = Ground.Lands.First(l => Ground.Theme(l.Key) == theme).Value;
        var pieces = land.Trees.Concat(land.Woods).Concat(land.Finds).Concat(land.Small).Append("Lamp").ToHashSet();
        var recolour = Buildings.InTheme(theme);
        return new($"Theme{theme}",
        [
            .. from b in Buildings.SharedIn(theme) from tier in Looks select new Drawing($"Theme/{theme}/Construction/{b.Name}/Lv{tier}", () => b.Make(tier)) { Scale = 0.7f, Recolour = recolour },
            .. from l in Land.All where pieces.Contains(l.Name) select new Drawing($"Theme/{theme}/Land/{l.Name}", l.Make) { Scale = 0.7f, Recolour = recolour },
        ], 9);
    }

    static IEnumerable<RigData> BuildingRigs => [.. WorkPlaces.Rigs, .. Fires.Rigs];
}
