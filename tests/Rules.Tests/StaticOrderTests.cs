/*
 * Checks that the StaticOrder analyzer reports static initializers that read a static value which
 * may not be set yet. The members of each case are set between two fields of a partial class whose
 * other part is a second source, then both are compiled and analyzed together. Any finding counts
 * as flagged, whichever member it is about.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Brindlemoor.Rules.Tests;

public class StaticOrderTests
{
    /// <summary>Members of the first part of a type, beside one above and one below them and one in another file.</summary>
    [Theory]
    [InlineData("static readonly string Sign = Above + 1;", false)]
    [InlineData("static readonly string Sign = Below + 1;", true)]
    [InlineData("static readonly string Sign = Elsewhere + 1;", true)]
    [InlineData("static string Sign { get; } = Elsewhere + 1;", true)]
    [InlineData("static readonly string Sign = Most + nameof(Elsewhere);", false)]
    [InlineData("static readonly Func<string> Sign = () => Elsewhere;", false)]
    [InlineData("static readonly string[] Signs = new[] { 1, 2 }.Select(i => Elsewhere + i).ToArray();", true)]
    [InlineData("static readonly string Sign = Make(); static string Make() => Elsewhere;", true)]
    [InlineData("static readonly Func<string> Sign = Make(); static Func<string> Make() { string Read() => Elsewhere; return () => Read(); }", false)]
    [InlineData("static readonly Func<string> Sign = new(Make); static string Make() => Elsewhere;", false)]
    [InlineData("static string Sign => Elsewhere;", false)]
    [InlineData("readonly string _sign = Elsewhere;", false)]
    public async Task Static_values_are_made_from_those_that_are_there(string members, bool isFlagged)
    {
        // Static initializers run from top to bottom within a part. Above is "a" by the time Sign
        // is made, but Below is still null, so Below + 1 would give "1" instead of "b1". A lambda
        // that is only stored reads later and passes, while one that Select runs at once is
        // flagged.
        var type = $$"""using System; using System.Linq; partial class Some { static readonly string Above = "a"; {{members}} static readonly string Below = "b"; }""";
        // Between parts the language sets no order, so Elsewhere can't be relied on. Most is a
        // constant, put in by the compiler, and has no order to keep.
        const string part = """partial class Some { const string Most = "c"; static readonly string Elsewhere = "d"; }""";
        var compilation = CSharpCompilation.Create("Some", [CSharpSyntaxTree.ParseText(type), CSharpSyntaxTree.ParseText(part)],
            ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(static path => MetadataReference.CreateFromFile(path)),
            new(OutputKind.DynamicallyLinkedLibrary));
        // The cases must be valid C#, or the analyzer's silence would prove nothing.
        Assert.DoesNotContain(compilation.GetDiagnostics(), static problem => problem.Severity == DiagnosticSeverity.Error);
        Assert.Equal(isFlagged, !(await compilation.WithAnalyzers(ImmutableArray.Create<DiagnosticAnalyzer>(new StaticOrder())).GetAnalyzerDiagnosticsAsync()).IsEmpty);
    }
}
