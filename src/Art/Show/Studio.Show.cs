namespace Brindlemoor.Art;

public static partial class Studio
{
    /// <summary>"Show/Evening" and what stands in it: the short scenes that the village plays. Its people are the figures "Show/...".</summary>
    static IEnumerable<Family> ShowFamilies =>
    [
        new("Show",
        [
            new("Show/Evening", ShowSet.Evening) { Whole = true }, new("Show/Evening/Sides", ShowSet.Sides) { Whole = true }, new("Show/Board", ShowSet.Board),
            .. from part in new (string Name, Func<Pic> Make)[] { ("Cart", ShowSet.Cart), ("Awning", ShowSet.Awning), ("Lamp", ShowSet.Lamp) } select Sharp(part.Name, part.Make),
            .. from prop in ShowProps.All select Sharp(prop.Name, prop.Make),
        ], 10),
    ];

    static Drawing Sharp(string name, Func<Pic> make) => new($"Show/{name}", make) { Scale = name is "Map" or "MapBitten" or "MapGoat" || name.StartsWith("Burst", StringComparison.Ordinal) ? 1 : (float)ShowSet.Near };
}
