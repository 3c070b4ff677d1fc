using Brindlemoor.Engine;

namespace Brindlemoor.Art;

public static partial class Studio
{
    static IEnumerable<Family> BuildingFamilies =>
    [
        new("Buildings", [.. from tier in new[] { 1, 2, 3 } from b in Buildings.All select new Drawing($"Construction/{b.Name}/Lv{tier}", () => b.Make(tier))], 5),
        new("Workshops", [.. from tier in new[] { 1, 2, 3 } from s in Buildings.Shops select new Drawing($"Construction/{s.Name}/Lv{tier}", () => Buildings.Make(s, tier))]),
    ];

    static IEnumerable<RigData> BuildingRigs => [];
}
