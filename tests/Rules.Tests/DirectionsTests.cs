/*
 * Checks the Directions analyzer on small made-up sources. File parses a snippet under an invented
 * path, and as the snippets have no namespace, that path is the only thing that tells the rule
 * which folder they belong to. IsFlagged compiles the trees together and tells whether the
 * analyzer reported anything at all, for the whole set and not for one file.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Brindlemoor.Rules.Tests;

public class DirectionsTests
{
    /// <summary>A file of the first folder uses something of the second.</summary>
    [Theory]
    [InlineData("App/Views", "Village/Map", true)]
    [InlineData("Core", "Data", true)]
    [InlineData("App", "Core", false)]
    [InlineData("Village/Map", "VillageScreens", true)]
    [InlineData("VillageScreens", "Village/Map", false)]
    [InlineData("Heroes", "Gear", false)]
    [InlineData("Heroes", "Main", true)]
    [InlineData("Main", "Commands/Check", true)]
    [InlineData("Commands", "Main", false)]
    [InlineData("Village/Map", "Village/Heat", false)]
    public async Task Folders_know_only_what_they_may(string from, string to, bool isFlagged) =>
        Assert.Equal(isFlagged, await IsFlagged(File(from, "class User { int Ask() => Used.Answer; }"), File(to, "class Used { public static int Answer => 1; }")));

    [Fact]
    public async Task The_list_of_all_saves_names_them_and_nobody_asks_more_through_it()
    {
        var list = File("Data", "class DatasaveManager { public static HeroSave Hero = new(); }");
        var save = File("Heroes", "class HeroSave { public int Level => 1; }");
        Assert.False(await IsFlagged(list, save));
        // The first two files passed alone just above, so the finding comes with the third, which
        // reaches through the list to a member of the save itself.
        Assert.True(await IsFlagged(list, save, File("App", "class Loading { int Ask() => DatasaveManager.Hero.Level; }")));
    }

    [Fact]
    public async Task A_type_in_parts_is_at_home_in_each()
    {
        var floor = File("Core", "partial class Constant { public static int Most => 1; }");
        var subject = File("Village", "partial class Constant { public static int Houses => 2; }");
        // Both parts make one type, so the type alone can't decide. Most is declared in Core,
        // which App may use; Houses is declared in Village, and using it is flagged.
        Assert.False(await IsFlagged(floor, subject, File("App", "class User { int Ask() => Constant.Most; }")));
        Assert.True(await IsFlagged(floor, subject, File("App", "class User { int Ask() => Constant.Houses; }")));
    }

    /// <summary>
    /// Nothing is read from disk, the path is only a label on the tree. The hash gives different
    /// snippets different file names.
    /// </summary>
    static SyntaxTree File(string folder, string code) => CSharpSyntaxTree.ParseText(code, path: $"/home/src/Game/{folder}/{code.GetHashCode():x}.cs");

    static async Task<bool> IsFlagged(params SyntaxTree[] files)
    {
        var compilation = CSharpCompilation.Create("Some", files, [MetadataReference.CreateFromFile(typeof(object).Assembly.Location)], new(OutputKind.DynamicallyLinkedLibrary));
        // A snippet with unresolved names could pass for one without findings, so a compile error
        // fails the test before the analyzer is asked.
        Assert.DoesNotContain(compilation.GetDiagnostics(), problem => problem.Severity == DiagnosticSeverity.Error);
        return !(await compilation.WithAnalyzers(ImmutableArray.Create<DiagnosticAnalyzer>(new Directions())).GetAnalyzerDiagnosticsAsync()).IsEmpty;
    }
}
