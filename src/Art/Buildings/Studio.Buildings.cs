namespace Brindlemoor.Art;

public static partial class Studio
{
    static IEnumerable<Family> BuildingFamilies => [];
    static IEnumerable<Engine.RigData> BuildingRigs => [];
}
