namespace Brindlemoor.Art;

public static partial class Studio
{
    static IEnumerable<Family> KitFamilies => [];
    static IEnumerable<Engine.RigData> KitRigs => [];
}
