namespace Brindlemoor.Art;

public static partial class Studio
{
    static IEnumerable<Family> IconFamilies => [];
}
