using Brindlemoor.Engine;

namespace Brindlemoor.Art;

public static partial class Studio
{
    /// <summary>
    /// Constructions are "Construction/{type}/Lv{tier}", their empty plot ".../Ghost" and their building site ".../Site".
    /// The ground of map N is "Ground/N", its middle at the middle of the map; what its points name stands there: the point
    /// "Pine0 17" is the place of a "Land/Pine0".
    /// </summary>
    static IEnumerable<Family> BuildingFamilies =>
    [
        new("Buildings", [.. from b in Buildings.All from tier in Enumerable.Range(1, Buildings.Tiers) select new Drawing($"Construction/{b.Name}/Lv{tier}", () => b.Make(tier))], 9) { Page = Family.Village },
        new("Furnace", [.. from tier in Enumerable.Range(1, Buildings.FurnaceTiers) select new Drawing($"Construction/Furnace/Lv{tier}", () => Buildings.Furnace(tier))], 7) { Page = Family.Village },
        new("Sites", [.. from b in Buildings.All select new Drawing($"Construction/{b.Name}/Site", () => Buildings.Site(b)) { Scale = 0.7f }], 8),
        new("Ghosts", [.. from b in Buildings.All select new Drawing($"Construction/{b.Name}/Ghost", () => Buildings.Ghost(b)) { Scale = 0.5f, Recolour = Buildings.Frosted }], 8),
        new("Land", [.. from l in Land.All select new Drawing($"Land/{l.Name}", l.Make)], 8) { Page = Family.Village },
        new("WorkPlaces", [.. WorkPlaces.Drawings], 12) { Page = Family.Village },
        new("Ground", [.. from map in Enumerable.Range(0, Ground.Lands.Length) select new Drawing($"Ground/{map}", () => Ground.Draw(map)) { Whole = true, Scale = 0.3f }], 4),
    ];

    static IEnumerable<RigData> BuildingRigs => WorkPlaces.Rigs;
}
