/*
 * Groups package types by how their enum names begin, and uses those groups to test offers or
 * filter lists of them.
 */
using System.Collections.Frozen;

namespace Brindlemoor.Game;

/// <summary>Sorts offers by what they are for.</summary>
public static class FilterPackageExtension
{
    static readonly FrozenSet<PackageType> Heroes = Named("ProfitBooster"), Puzzles = Named("PuzzlePart");

    public static bool IsHero(this PackageType package) => Heroes.Contains(package);
    public static bool IsPuzzle(this PackageType package) => Puzzles.Contains(package);

    /// <summary>Whether what it is for is there yet.</summary>
    public static bool IsBuilt(this PackageType package) =>
        Features.IsBuilt(Feature.Offers) && (package != PackageType.Mining || Features.IsBuilt(Feature.Mining)) && (!package.IsPuzzle() || Features.IsBuilt(Feature.Puzzle));

    /// <summary>
    /// The match is case-sensitive and takes in whatever follows: a member named PuzzlePart2 would
    /// count as a puzzle, so renaming one can move it between groups.
    /// </summary>
    static FrozenSet<PackageType> Named(string start) =>
        Enum.GetValues<PackageType>().Where(package => package.ToString().StartsWith(start, StringComparison.Ordinal)).ToFrozenSet();

    /// <summary>
    /// Gives a new list in the same order, duplicates included; with nothing to remove it is a full
    /// copy.
    /// </summary>
    public static List<PackageType> RemoveTypes(this IEnumerable<PackageType> packages, params PackageType[] removes) => [.. packages.Where(p => !removes.Contains(p))];
    public static List<PackageType> RemoveAllHero(this IEnumerable<PackageType> packages) => [.. packages.Where(p => !p.IsHero())];
    public static List<PackageType> RemoveAllPuzzle(this IEnumerable<PackageType> packages) => [.. packages.Where(p => !p.IsPuzzle())];
}
