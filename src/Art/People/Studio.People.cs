/*
 * Gathers the rigs and picture families of all people and beasts in one pass. Building a rig has a
 * side effect: it fills the wardrobe handed to it, and the families for figures are then read from
 * these wardrobes. So Gather makes the rigs first and the families second, and keeps both together
 * in one lazy value. Fighter builds the rig of a hero, enemy, rival or troop, while Portrait and
 * its neighbours only name pictures and say how to draw them.
 */
using Brindlemoor.Engine;

namespace Brindlemoor.Art;

public static partial class Studio
{
    /// <summary>
    /// Lazy runs Gather once, on first use, and both properties below read that one result, so rigs
    /// and pictures always match. Waiting also matters for Worried, which is set further down in
    /// this class and would still be null if Gather ran right here.
    /// </summary>
    static readonly Lazy<(Family[] Families, RigData[] Rigs)> People = new(Gather);

    static IEnumerable<Family> PeopleFamilies => People.Value.Families;
    static IEnumerable<RigData> PeopleRigs => People.Value.Rigs;

    /// <summary>Everybody's figures; dressing them fills the wardrobes, from which the pictures come.</summary>
    static (Family[], RigData[]) Gather()
    {
        Wardrobe folk = new("Folk", 1.25f), beasts = new("Beast"), fighters = new("Figure", 1.5f), bosses = new("Boss", 2.6f), stage = new("Stage", 6, 0.5),
            show = new("ShowFolk", (float)ShowSet.Near);
        // Sorted by id, so the order of pictures and rigs does not depend on how Heroes.All is put
        // together.
        Hero[] heroes = [.. Heroes.All.OrderBy(h => h.Id)];
        // An array, not a lazy query: every rig must exist, and its clothes be in the wardrobes,
        // before Drawings is read below. An enemy goes to the boss wardrobe only above size 1.3;
        // exactly 1.3 stays with the fighters.
        RigData[] rigs =
        [
            // one body for everybody who works; the game asks for it by gender
            Human.Mixed(Human.Turning(Human.Rig("Worker/0", folk, VillageMoves.All, Villagers.Wearers), folk, Villagers.Wearers)) with { Also = ["Worker/1"] },
            .. heroes.Select(h => Fighter($"Hero/{h.Id}", h, fighters) with { Also = [$"Hero/Skin/{h.Id}"] }),
            // The same people on a page of their own, several times as large.
            .. heroes.Select(h => Fighter($"Stage/{h.Id}", FromNear(h), stage, [.. Feats.Of(h).Concat(Bearing.Moves(h.Stance)).Select(static move => move.Planted())])),
            Human.Rig("Stage/Villager", stage, VillageMoves.Visiting, Villagers.All.Select(static (look, outfit) => ($"{outfit}", look))),
            .. Court.All.Select(h => Fighter($"Enemy/{h.Id}", h, h.Look.Size > 1.3 ? bosses : fighters)),
            .. Court.Rivals.Select(rival => Fighter($"Rival/{rival.Hero}", Court.Rival(rival.Hero, rival.Id), stage)),
            .. Troops.All.Select(h => Fighter($"Troop/{h.Id}", h, fighters)),
            .. Beasts.Troops.Select(b => Beasts.Rig($"Troop/{b.Name}", b, beasts)),
            .. Beasts.Prey.Select(b => Beasts.Rig($"Monster/{b.Name}", b, beasts)),
            .. Beasts.Tame.Select(b => Beasts.Rig($"Animal/{b.Name}", b, beasts)),
            .. Visitors.Rigs(folk, beasts), .. ShowCast.Rigs(show),
        ];
        // Most drawings here hold a lambda, so names are fixed now and painting waits. A bust
        // without outfit is HeroBust/5, with skin 2 HeroBust/5_2.
        return (
        [
            new("Hero", [.. heroes.SelectMany(Portraits)], 10) { Apart = 3 },
            new("HeroBust",
                [.. heroes.SelectMany(static h => h.Outfits.Select(static o => ($"_{o.Skin}", o.Look)).Prepend(("", h.Look))
                    .Select(worn => new Drawing($"HeroBust/{h.Id}{worn.Item1}", () => h.Bust(worn.Item2)) { Whole = true }))],
                10) { Apart = 3 },
            new("BattleHeroAvatar", [.. heroes.Select(h => Portrait($"BattleHeroAvatar/{h.Id}", h))], 10),
            new("BattleEnemyAvatar", [.. Court.All.Select(h => Portrait($"BattleEnemyAvatar/{h.Id}", h))]) { Apart = 3 },
            new("SkinVillageAvatar", [.. Villagers.Portraits]) { Apart = 3 },
            new("TroopFace", [.. Troops.Badges]) { Apart = 3 },
            // A task shows them as large as a house.
            new("Heads", [.. Villagers.Wearers.Select(who => new Drawing($"Head/{who.Skin}", () => Limbs.Badge(who.Look)) { Scale = 2.2f }),
                .. Villagers.Wearers.Select(who => new Drawing($"Asleep/{who.Skin}", () => Limbs.Badge(who.Look, "Sleep")) { Scale = 0.9f }),
                new("Head/Traveller", static () => Limbs.Badge(Visitors.Look("Stranger/2"))) { Scale = 0.9f }, .. AtTheFire],
                12),
            new("Folk", folk.Drawings, 12), new("Beast", beasts.Drawings, 12),
            new("Figure", fighters.Drawings, 12), new("Boss", bosses.Drawings, 12),
            new("Stage", stage.Drawings), new("ShowFolk", show.Drawings, 12),
        ], rigs);
    }

    /// <summary>
    /// Look "0" is the hero's own, followed by one per outfit. "Worried" is added only for names
    /// under Stage/ whose id is in Worried: Stage/8 has it, Hero/8 does not. Without own movements
    /// the battle moves stay as they are.
    /// </summary>
    static RigData Fighter(string name, Hero h, Wardrobe sprites, params Movement[] own) =>
        Human.Rig(name, sprites, own.Length > 0 ? BattleMoves.Of(h.Style, h.Stance).With(own) : BattleMoves.Of(h.Style, h.Stance),
            [("0", h.Look), .. h.Outfits.Select(o => ($"{o.Skin}", o.Look)), .. name.StartsWith("Stage/", StringComparison.Ordinal) && Worried.Contains(h.Id)
                ? [("Worried", Upset(h))] : Array.Empty<(string, Person)>()],
            h.Weapon);
    /// <summary>
    /// Works on copies made by with, so the hero used for the small figures keeps its looks.
    /// Outfits need the flag too.
    /// </summary>
    static Hero FromNear(Hero h) => h with { Look = h.Look with { IsNear = true }, Outfits = [.. h.Outfits.Select(static worn => (worn.Skin, worn.Look with { IsNear = true }))] };
    /// <summary>
    /// Only the base look gets a worried face; outfits have none.
    /// </summary>
    static Person Upset(Hero h) => h.Look with { Eyes = Faces.Wide, Mouth = Faces.Frown };

    static Drawing Portrait(string name, Hero h, Person? outfit = null) => new(name, () => h.Portrait(outfit)) { Whole = true };
    static IEnumerable<Drawing> Portraits(Hero h) =>
        [Portrait($"Hero/{h.Id}", h), .. h.Outfits.Select(o => Portrait($"Hero/{h.Id}_{o.Skin}", h, o.Look))];
    /// <summary>Two who show what a fire does for people.</summary>
    static IEnumerable<Drawing> AtTheFire =>
    [
        .. new[] { ("Frozen", Kit.Hour.Night), ("Warm", Kit.Hour.Evening) }.Select(static state => new Drawing($"AtFire/{state.Item1}", () => Limbs.Fireside(state.Item2)) { Whole = true }),
        .. Villagers.All[1..3].SelectMany(static (who, i) => new Drawing[]
        {
            new($"AtFire/Frozen{i}", () => Limbs.Frozen(who)), new($"AtFire/Warm{i}", () => Limbs.Badge(who, "Glad")),
        }),
    ];
    /// <summary>Who has bad news now and then.</summary>
    static readonly int[] Worried = [1, 2, 8, 9];
}
