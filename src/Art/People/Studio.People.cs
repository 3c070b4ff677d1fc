namespace Brindlemoor.Art;

public static partial class Studio
{
    static IEnumerable<Family> PeopleFamilies => [];
    static IEnumerable<Engine.RigData> PeopleRigs => [];
}
