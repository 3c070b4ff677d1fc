namespace Brindlemoor.Game;

/// <summary>Sorts offers by what they are for.</summary>
public static class FilterPackageExtension
{
    public static bool IsHero(this PackageType package) => package.ToString().StartsWith("ProfitBooster", StringComparison.Ordinal);
    public static bool IsPuzzle(this PackageType package) => package.ToString().StartsWith("PuzzlePart", StringComparison.Ordinal);

    /// <summary>Whether what it is for is there yet.</summary>
    public static bool IsBuilt(this PackageType package) =>
        Features.IsBuilt(Feature.Offers) && (package != PackageType.Mining || Features.IsBuilt(Feature.Mining)) && (!package.IsPuzzle() || Features.IsBuilt(Feature.Puzzle));

    public static List<PackageType> RemoveTypes(this IEnumerable<PackageType> packages, params PackageType[] removes) => [.. packages.Where(p => !removes.Contains(p))];
    public static List<PackageType> RemoveAllHero(this IEnumerable<PackageType> packages) => [.. packages.Where(p => !p.IsHero())];
    public static List<PackageType> RemoveAllPuzzle(this IEnumerable<PackageType> packages) => [.. packages.Where(p => !p.IsPuzzle())];
}
