/*
 * Builds the rigs for the market's cart one by one, as the caller walks through Rigs, and hands
 * each the same Wardrobe. People get their movements from ShowMoves.All, and heroes their skins
 * from Looks, where only 1, 21 and 4020 have a second one. Beasts and the balloon are built by
 * their own classes.
 */
using Brindlemoor.Engine;

namespace Brindlemoor.Art;

/// <summary>Those who play at the market's cart, as sharp as a whole screen needs them.</summary>
static class ShowCast
{
    /// <summary>
    /// Only a filter on Art.Heroes.All: the rigs come in that list's order, and an id missing there
    /// gives no rig and no error.
    /// </summary>
    static readonly int[] Heroes = [1, 2, 3, 5, 7, 9, 10, 12, 13, 21, 26, 34, 35, 37, 39, 42, 48, 101, 108];

    /// <summary>Who takes off what others always see on him.</summary>
    static IEnumerable<(string Skin, Person Look)> Looks(int id, Person look) => id switch
    {
        1 => [("0", look), ("1", look with { Hat = null, Behind = null, Cut = Hair.Fringe })],
        21 => [("0", look), ("1", look with { Hat = null, Skin = Folk.Pale, Hair = Folk.Grey, Cut = Hair.Sides, Beard = Beards.Drooping, Eyes = Faces.Plain, Mouth = Faces.Frown })],
        4020 => [("0", look), ("1", look with { Mark = null, Eyes = Faces.Plain, Mouth = Faces.Smile, Hair = Pal.Blue, Cut = Hair.Crop })],
        _ => [("0", look)],
    };

    public static IEnumerable<RigData> Rigs(Wardrobe sprites)
    {
        foreach (var hero in Art.Heroes.All.Where(h => Heroes.Contains(h.Id)).Concat(Court.All.Where(h => h.Id is 4003 or 4020)))
            yield return Human.Rig($"Show/{hero.Id}", sprites, ShowMoves.All, Looks(hero.Id, hero.Look));
        foreach (var beast in Beasts.Tame) yield return Beasts.Rig($"Show/{beast.Name}", beast.Name == "Goat" ? beast with { Head = p => Beasts.GoatHead(p) } : beast, sprites);
        yield return Beasts.Rig("Show/FullGoat", Beasts.FullGoat, sprites);
        // Prey is read by position, here and for the bison: a beast put in before them would be
        // drawn under these names.
        yield return Beasts.Rig("Show/Galewing", Beasts.Prey[1], sprites);
        yield return Beasts.Rig("Show/Bison", Beasts.Prey[6], sprites);
        yield return Visitors.Balloon("Show/Balloon", sprites);
        yield return Human.Rig("Show/Fiddler", sprites, ShowMoves.All, [("0", Visitors.Look("Stranger/2"))]);
        yield return Human.Rig("Show/Villager", sprites, ShowMoves.All, Villagers.All.Take(10).Select((look, i) => ($"{i}", look)));
    }
}
