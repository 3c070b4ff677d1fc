using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Brindlemoor.Rules;

/// <summary>
/// Finds destroyed objects that would be taken for living ones. Only == knows that an engine object has been destroyed;
/// "is", "?." and "??" see the bare reference. That is harmless for what code has just found or been given, and wrong for what
/// it kept: there time has passed.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class StaleReferences : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor Rule = new("ENGINE001", "A destroyed object would be taken for a living one",
        "\"{0}\" was kept, and only == and != see whether it has been destroyed since: compare it with null by them, not by \"is\", \"?.\" or \"??\"",
        "Engine", DiagnosticSeverity.Warning, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            if (start.Compilation.GetTypeByMetadataName("Brindlemoor.Engine.EngineObject") is not { } engineObject) return;
            start.RegisterOperationAction(operation => Look(operation, engineObject),
                OperationKind.ConditionalAccess, OperationKind.Coalesce, OperationKind.CoalesceAssignment,
                OperationKind.ConstantPattern, OperationKind.DeclarationPattern, OperationKind.RecursivePattern, OperationKind.TypePattern);
        });
    }

    static void Look(OperationAnalysisContext context, INamedTypeSymbol engineObject)
    {
        var asked = context.Operation switch
        {
            IConditionalAccessOperation access => access.Operation,
            ICoalesceOperation either => either.Value,
            ICoalesceAssignmentOperation either => either.Target,
            IPatternOperation pattern when AsksForNull(pattern) => Subject(pattern),
            _ => null,
        };
        while (asked is IConversionOperation { IsImplicit: true } conversion) asked = conversion.Operand;
        if (asked?.Type is { } type && Derives(type, engineObject) && IsKept(asked, engineObject, context.ContainingSymbol))
            context.ReportDiagnostic(Diagnostic.Create(Rule, asked.Syntax.GetLocation(), asked.Syntax));
    }

    /// <summary>Whether nothing but null fails the pattern. A test for a narrower type asks what something is, not whether it lives.</summary>
    static bool AsksForNull(IPatternOperation pattern) => pattern switch
    {
        IConstantPatternOperation constant => constant.Value.ConstantValue is { HasValue: true, Value: null },
        IDeclarationPatternOperation { MatchedType: { } type } => Derives(pattern.InputType, type),
        IRecursivePatternOperation { MatchedType: { } type } members => Derives(pattern.InputType, type) && !members.PropertySubpatterns.Any(AsksForDeath),
        ITypePatternOperation { MatchedType: { } type } => Derives(pattern.InputType, type),
        _ => false,
    };

    static bool AsksForDeath(IPropertySubpatternOperation member) => member.Member is IPropertyReferenceOperation { Property.Name: "IsDestroyed" };

    /// <summary>What a pattern looks at: a member of what the pattern around it looks at, or the value before "is" or "switch".</summary>
    static IOperation? Subject(IOperation pattern)
    {
        for (var around = pattern.Parent; around != null; around = around.Parent)
            switch (around)
            {
                case IPropertySubpatternOperation member: return member.Member;
                case IIsPatternOperation test: return test.Value;
                case ISwitchExpressionOperation choice: return choice.Value;
                case ISwitchOperation choice: return choice.Value;
                case not (IPatternOperation or ISwitchExpressionArmOperation or ISwitchCaseOperation or ICaseClauseOperation): return null;
            }
        return null;
    }

    static bool Derives(ITypeSymbol type, ITypeSymbol from)
    {
        if (type is ITypeParameterSymbol parameter) return parameter.ConstraintTypes.Any(constraint => Derives(constraint, from));
        for (var at = type; at != null; at = at.BaseType)
            if (SymbolEqualityComparer.Default.Equals(at, from)) return true;
        return false;
    }

    static bool IsKept(IOperation asked, INamedTypeSymbol engineObject, ISymbol code) => asked switch
    {
        IFieldReferenceOperation { Field: var field } => !IsPart(field, engineObject),
        IPropertyReferenceOperation { Property: var property } => property.IsIndexer || Stores(property) && !IsPart(property, engineObject),
        ILocalReferenceOperation { Local: var local } => Outlives(local, asked, code),
        IParameterReferenceOperation { Parameter: var parameter } => Outlives(parameter, asked, code),
        _ => false,
    };

    /// <summary>
    /// What an engine object shows to others are parts of its own tree, which end with it. Rectangles note who of the tree runs on
    /// them.
    /// </summary>
    static bool IsPart(ISymbol member, INamedTypeSymbol engineObject) =>
        member.DeclaredAccessibility != Accessibility.Private && (Derives(member.ContainingType, engineObject) || member.ContainingType.Name == "RectTransform");

    /// <summary>A computed property finds its answer anew, as a method does; the value of a run is kept for all of it.</summary>
    static bool Stores(IPropertySymbol property) =>
        property.ContainingType.Name == "RunStatic" || property.ContainingType.GetMembers().OfType<IFieldSymbol>().Any(field => SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, property))
        || property.GetMethod?.GetAttributes().Any(attribute => attribute.AttributeClass?.Name == "CompilerGeneratedAttribute") == true;

    /// <summary>Whether a variable is read later than it was set: by a function within, or by one that waits in between.</summary>
    static bool Outlives(ISymbol variable, IOperation asked, ISymbol code)
    {
        for (var around = asked.Parent; around != null; around = around.Parent)
        {
            var function = around switch { IAnonymousFunctionOperation inner => inner.Symbol, ILocalFunctionOperation inner => inner.Symbol, _ => null };
            if (function == null) continue;
            code = function;
            break;
        }
        return !SymbolEqualityComparer.Default.Equals(variable.ContainingSymbol, code) || code is IMethodSymbol { IsAsync: true };
    }
}
