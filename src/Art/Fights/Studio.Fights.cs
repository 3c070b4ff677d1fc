/*
 * Gathers what a fight shows into named families of drawings. Each Drawing pairs a name such as
 * Skill/7 with the function that paints it, and carries its own settings for scale, wholeness and
 * recolouring. The tables of SkillPictures, Bosses, RaidGate, BattleLand and Onlookers supply the
 * entries, so a new row there turns up here by itself. FrozenSkills alone decides which skills get
 * a second, icy pair of drawings.
 */
namespace Brindlemoor.Art;

public static partial class Studio
{
    /// <summary>Skills that the Court has borrowed.</summary>
    static readonly int[] FrozenSkills = [0, 1, 7, 8, 10, 15, 16, 20, 21, 22, 23, 24, 25, 28, 31, 34, 36, 38, 40, 41, 42, 43, 44, 45, 48, 49];

    /// <summary>
    /// The list is built anew at each reading. Lands are named by their place in BattleLand.All, so
    /// moving one renames its drawings. Index() counts before Where picks out the lands with a
    /// brook: if only lands 0 and 2 have one, the bridges are Bridge0 and Bridge2, matching their
    /// maps. Blows share the prefixes Skill/ and SkillTrace/ with skills, so their ids must differ.
    /// </summary>
    static IEnumerable<Family> FightFamilies =>
    [
        new("SkillPictures", [.. SkillPictures.All.Select(s => new Drawing($"Skill/{s.Id}", s.Picture) { Scale = 2 })], 10),   // also shown large, when a hero is met
        new("SkillTraces", [.. SkillPictures.All.Select(s => new Drawing($"SkillTrace/{s.Id}", s.Trace))], 10),
        new("Conditions", [.. SkillPictures.Conditions.Select(c => new Drawing($"Condition/{c.Name}", c.Make))], 10),
        new("Bosses", [.. Bosses.Marks.Select(mark => new Drawing($"BossMark/{mark.Id}", mark.Make) { Whole = true, Scale = 0.7f }), new Drawing("BossMark/Broken", Bosses.Broken),
            new Drawing("Skill/Boom", () => SkillPictures.Boom(Pal.Orange, Pal.Yellow)), new Drawing("Skill/Boom_Ice", () => SkillPictures.Boom(Pal.Blue, Pal.Ice)),
            .. RaidGate.Parts.Select(part => new Drawing($"Raid/{part.Name}", part.Make)), new Drawing("Raid/Banner", RaidGate.Banner) { Whole = true },
            new Drawing("Raid/Card", RaidGate.Card) { Whole = true },
            .. Bosses.Blows.SelectMany(blow => new[] { new Drawing($"Skill/{blow.Id}", blow.Picture), new Drawing($"SkillTrace/{blow.Id}", blow.Trace) }),
            .. Bosses.Things.Select(thing => new Drawing($"Entrance/{thing.Name}", thing.Make))],
            8),
        new("BattleLands",
            [.. BattleLand.All.SelectMany((land, i) => new[] { new Drawing($"BattleLand/{i}", land.Field) { Whole = true, Scale = 0.6f },
                new Drawing($"BattleLand/Stage{i}", land.Stage) { Whole = true, Scale = 0.6f },
                new Drawing($"BattleLand/Rail{i}", land.Rail) { Whole = true, Scale = 0.7f },
                new Drawing($"BattleLand/Near{i}", land.Near) { Whole = true, Scale = 0.7f }, new Drawing($"SelectMap/{i}", land.Map) { Whole = true },
                new Drawing($"SelectMap/Wide{i}", land.WideMap) { Whole = true, Scale = 0.9f } }),
                .. BattleLand.All.Index().Where(static land => land.Item.Brook is not null).Select(static land => new Drawing($"SelectMap/Bridge{land.Index}", BattleLand.BrookBridge))], 4),
        new("Onlookers", [.. Onlookers.All], 8),
        new("SkillIce",
            [.. SkillPictures.All.Where(s => FrozenSkills.Contains(s.Id))
                .SelectMany(s => new[] { new Drawing($"Skill/{s.Id}_Ice", s.Picture) { Recolour = SkillPictures.Frozen },
                    new Drawing($"SkillTrace/{s.Id}_Ice", s.Trace) { Recolour = SkillPictures.Frozen } })],
            10),
    ];
}
