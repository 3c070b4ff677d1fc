namespace Brindlemoor.Art;

/// <summary>One picture that the game asks for by name (atlas, slash, sprite).</summary>
public sealed record Drawing(string Name, Func<Pic> Make)
{
    /// <summary>Edges of a nine-slice that keep their size, in pixels: left, top, right, bottom.</summary>
    public (double Left, double Top, double Right, double Bottom)? Border { get; init; }
    /// <summary>Keep the whole W x H of the picture and put the pivot at its middle, in place of cutting empty borders.</summary>
    public bool Whole { get; init; }
}

/// <summary>Pictures that belong together: drawn into the same atlas pages and shown on one contact sheet.</summary>
public sealed record Family(string Name, IReadOnlyList<Drawing> Drawings, int Columns = 8)
{
    /// <summary>Pictures that differ less than this at a glance are too alike; 0 where tiers and poses may be close.</summary>
    public double Apart { get; init; }
}

/// <summary>Everything that the studio draws, poses and sounds. Each family stands in the folder of its subject.</summary>
public static partial class Studio
{
    public static IEnumerable<Family> Families => [.. BuildingFamilies, .. PeopleFamilies, .. IconFamilies, .. KitFamilies];

    /// <summary>Figures: their parts are drawings of the families, their movements are keys.</summary>
    public static IEnumerable<Engine.RigData> Rigs => [.. PeopleRigs, .. BuildingRigs, .. KitRigs];
}
