/*
 * Pairs each "Show/..." name with the method that draws it, in one family that is built anew at
 * each reading. Pictures with settings of their own are listed directly; the rest, and all of
 * ShowProps, pass through Sharp.
 */
namespace Brindlemoor.Art;

public static partial class Studio
{
    /// <summary>The evening and what stands in it: the short scenes that the village plays. Its people are the figures "Show/...".</summary>
    static IEnumerable<Family> ShowFamilies =>
    [
        new("Show",
        [
            new("Show/Sky", ShowSet.Sky) { Whole = true }, new("Show/Hills", ShowSet.Hills) { Whole = true, Scale = (float)ShowSet.Near }, new("Show/Pool", ShowSet.Pool),
            new("Show/Board", ShowSet.Board), new("Show/Curtain", ShowSet.Curtain) { Whole = true }, new("Show/Fringe", ShowSet.Fringe) { Whole = true },
            .. from part in new (string Name, Func<Pic> Make)[] { ("Cart", ShowSet.Cart), ("Awning", ShowSet.Awning), ("Lamp", ShowSet.Lamp), ("Moon", ShowSet.Moon),
                ("Star", ShowSet.Star), ("Bank", ShowSet.Bank) } select Sharp(part.Name, part.Make),
            .. from prop in ShowProps.All select Sharp(prop.Name, prop.Make),
        ], 10),
    ];

    /// <summary>
    /// Takes the bare name, since the scale is chosen before "Show/" is put in front: "Cart"
    /// becomes "Show/Cart" at 2.5, while the three maps and names beginning with "Burst", case
    /// included, stay at 1.
    /// </summary>
    static Drawing Sharp(string name, Func<Pic> make) =>
        new($"Show/{name}", make) { Scale = name is "Map" or "MapBitten" or "MapGoat" || name.StartsWith("Burst", StringComparison.Ordinal) ? 1 : (float)ShowSet.Near };
}
