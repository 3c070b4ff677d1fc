/*
 * Checks which expressions the StaleReferences analyzer reports when a component looks at a
 * reference with null operators or patterns instead of comparing it. Each case is a method that
 * Flagged puts into a fixed component class, compiles against the real engine types and runs
 * through the analyzer. What comes back is the source text of the finding, or null for none, so
 * the cases check the exact place and not only that something was found.
 */
using System.Collections.Immutable;
using Brindlemoor.Engine;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Brindlemoor.Rules.Tests;

public class StaleReferencesTests
{
    /// <summary>
    /// The runtime gives the assemblies it may load as one string of paths. The snippets need the
    /// engine and the collections besides the core library, so the whole list is referenced. It is
    /// built once for all cases.
    /// </summary>
    static readonly MetadataReference[] References =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(path => MetadataReference.CreateFromFile(path)),
    ];

    /// <summary>One line of a component's method, and what of it looks at a reference that may be stale.</summary>
    [Theory]
    [InlineData("_kept?.Destroy();", "_kept")]
    [InlineData("var one = _kept ?? found;", "_kept")]
    [InlineData("_kept ??= found;", "_kept")]
    [InlineData("var none = _kept is null;", "_kept")]
    [InlineData("if (_kept is not null) return;", "_kept")]
    [InlineData("if (_kept is { } alive) alive.Destroy();", "_kept")]
    [InlineData("if (_kept is { Active: true }) return;", "_kept")]
    [InlineData("if (_kept is SceneObject alive) alive.Destroy();", "_kept")]
    [InlineData("var name = _kept switch { null => \"\", _ => \"there\" };", "_kept")]
    [InlineData("_any?.Destroy();", "_any")]
    [InlineData("record.Target?.Destroy();", "record.Target")]
    [InlineData("OfTheRun.Value?.Destroy();", "OfTheRun.Value")]
    [InlineData("if (record is { Target: not null }) return;", "Target")]
    [InlineData("if (list[0] is { } first) first.Destroy();", "list[0]")]
    [InlineData("Later(() => found?.Destroy());", "found")]
    [InlineData("if (_kept != null) _kept.Destroy();", null)]
    [InlineData("if (_kept is { IsDestroyed: true }) return;", null)]
    [InlineData("if (_any is Button button) button.Destroy();", null)]
    [InlineData("found?.Destroy();", null)]
    [InlineData("Later(() => Object.Find(\"Title\")?.Destroy());", null)]
    [InlineData("if (GetInChildren<Button>() is { } button) button.Destroy();", null)]
    [InlineData("_part?.Destroy();", null)]
    [InlineData("Anew?.Destroy();", null)]
    [InlineData("Object.Parent?.Destroy();", null)]
    [InlineData("_text?.Trim();", null)]
    public async Task Kept_references_are_compared(string line, string? expected) =>
    Assert.Equal(expected, await Flagged("void Act(SceneObject? found, Record record, List<SceneObject> list) { " + line + " }"));

    /// <summary>
    /// The same found?.Destroy() on a parameter passes in the table above, where nothing is awaited
    /// before it. Here only the await stands between, and it makes the parameter count as kept.
    /// </summary>
    [Fact]
    public async Task What_was_found_before_a_wait_is_old_after_it() =>
        Assert.Equal("found", await Flagged("async Task Act(SceneObject? found) { await Task.Yield(); found?.Destroy(); }"));

    /// <summary>The one expression that the rule names in a component with this method.</summary>
    static async Task<string?> Flagged(string method)
    {
        // With two dollar signs only double braces are filled in, so the single ones stay C#. The
        // members differ in just what the cases turn on: _kept is private and _part internal, _any
        // has a type parameter as its type, _text is no engine object, OfTheRun wraps its value,
        // and Anew looks it up at each call.
        var code = $$"""
            #nullable enable
            using System;
            using System.Collections.Generic;
            using System.Threading.Tasks;
            using Brindlemoor.Engine;
            class Record { public SceneObject? Target { get; set; } }
            class Some<T> : Component where T : Component
            {
                SceneObject? _kept;
                T? _any;
                string? _text;
                static readonly RunStatic<SceneObject?> OfTheRun = new();
                internal SceneObject? _part;
                SceneObject? Anew => Object.Find("Anew");
                static void Later(Action action) { }
                {{method}}
            }
            """;
        var compilation = CSharpCompilation.Create("Some", [CSharpSyntaxTree.ParseText(code)], References, new(OutputKind.DynamicallyLinkedLibrary));
        // Without this a mistyped case that expects null could pass only because its code means
        // nothing.
        Assert.DoesNotContain(compilation.GetDiagnostics(), problem => problem.Severity == DiagnosticSeverity.Error);
        var found = await compilation.WithAnalyzers(ImmutableArray.Create<DiagnosticAnalyzer>(new StaleReferences())).GetAnalyzerDiagnosticsAsync();
        // SingleOrDefault throws on a second finding, so a case may cause one at most. The span is
        // cut out of the source as written: a property pattern gives Target, a direct access
        // record.Target.
        return found.SingleOrDefault()?.Location is { SourceTree: { } tree } place ? tree.GetText().ToString(place.SourceSpan) : null;
    }
}
