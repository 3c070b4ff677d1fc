/*
 * Walks the operations of each static field or property initialiser outside generated code and
 * warns when it reaches a static value of the same type that is set later. Search goes down the
 * tree and, through BodyOf, into the methods and getters that the initialiser uses; IsLater
 * compares places, and RunsNow keeps out code that is merely handed on. One set of members already
 * seen goes through the whole search.
 */
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Brindlemoor.Rules;

/// <summary>
/// Finds static values that are made from one that isn't there yet. Those of a file are made from above to below; which file of a type
/// comes first nobody promises, and it changes from one machine to the next.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class StaticOrder : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor Rule = new("HOUSE001", "A static value is read before it is there",
        "\"{0}\" may have no value yet: declare it above in the same file, or compute what needs it when that is asked for",
        "House", DiagnosticSeverity.Warning, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterOperationAction(static initialiser =>
        {
            // The set is new for each initialiser, so concurrent runs share nothing.
            if (initialiser.ContainingSymbol.IsStatic) Search(initialiser, initialiser.Operation, null, new(SymbolEqualityComparer.Default));
        }, OperationKind.FieldInitializer, OperationKind.PropertyInitializer);
    }

    /// <param name="through">What the initialiser calls to get here.</param>
    static void Search(OperationAnalysisContext initialiser, IOperation code, SyntaxNode? through, HashSet<ISymbol> searched)
    {
        foreach (var part in code.ChildOperations.Where(RunsNow))
        {
            var used = part switch { IMemberReferenceOperation read => read.Member, IInvocationOperation call => call.TargetMethod, _ => null };
            // Add is false for a member already met, which ends recursion between methods that
            // call each other and keeps a value from being reported twice for one initialiser.
            if (used is { IsStatic: true } && SymbolEqualityComparer.Default.Equals(used.ContainingType, initialiser.ContainingSymbol.ContainingType) && searched.Add(used))
            {
                // However deep the read lies, the warning sits on the outermost use within the
                // initialiser.
                if (IsLater(used, initialiser.Operation.Syntax)) initialiser.ReportDiagnostic(Diagnostic.Create(Rule, (through ?? part.Syntax).GetLocation(), used.Name));
                if (BodyOf(used, initialiser.Compilation) is { } body) Search(initialiser, body, through ?? part.Syntax, searched);
            }
            Search(initialiser, part, through, searched);
        }
    }

    /// <summary>
    /// With "static int A = B + 1; static int B = 2;" A becomes 1, not 3, as B is still 0; B starts
    /// after A's initialiser, so it counts as later. Constants are there from compilation, and
    /// methods or computed properties have no initialiser, so just their bodies matter.
    /// </summary>
    static bool IsLater(ISymbol used, SyntaxNode initialiser) => used is not IFieldSymbol { IsConst: true } && used.DeclaringSyntaxReferences.FirstOrDefault() is { } place
        && place.GetSyntax() is VariableDeclaratorSyntax { Initializer: not null } or PropertyDeclarationSyntax { Initializer: not null }
        && (place.SyntaxTree != initialiser.SyntaxTree || place.Span.Start > initialiser.SpanStart);

    static IOperation? BodyOf(ISymbol used, Compilation compilation)
    {
        var method = used as IMethodSymbol ?? (used as IPropertySymbol)?.GetMethod;
#pragma warning disable RS1030 // Initialisers call few methods, and their bodies aren't at hand here.
        // A field gives null here, so Search goes no further into it.
        return method?.DeclaringSyntaxReferences.FirstOrDefault() is { } place ? compilation.GetSemanticModel(place.SyntaxTree).GetOperation(place.GetSyntax()) : null;
#pragma warning restore RS1030
    }

    /// <summary>Functions run when they are called. Whoever queries a list calls them at once.</summary>
    static bool RunsNow(IOperation part)
    {
        if (part is INameOfOperation or ILocalFunctionOperation) return false;
        if (part is not (IAnonymousFunctionOperation or IMethodReferenceOperation)) return true;
        // Climbs past the wrappers around a lambda or method group to the call that receives it:
        // one given to Select is searched, one given to a Lazy constructor isn't.
        var user = part.Parent;
        while (user is IDelegateCreationOperation or IConversionOperation or IArgumentOperation) user = user.Parent;
        return user is IInvocationOperation { TargetMethod.ContainingNamespace: { Name: "Linq", ContainingNamespace.Name: "System" } };
    }
}
