using Brindlemoor.Engine;

namespace Brindlemoor.Art;

public static partial class Studio
{
    /// <summary>Constructions: "Construction/{type}/Lv{tier}".</summary>
    static IEnumerable<Family> BuildingFamilies =>
    [
        new("Buildings", [.. from b in Buildings.All from tier in Enumerable.Range(1, Buildings.Tiers) select new Drawing($"Construction/{b.Name}/Lv{tier}", () => b.Make(tier))], 9),
        new("Furnace", [.. from tier in Enumerable.Range(1, Buildings.FurnaceTiers) select new Drawing($"Construction/Furnace/Lv{tier}", () => Buildings.Furnace(tier))], 7),
    ];

    static IEnumerable<RigData> BuildingRigs => [];
}
