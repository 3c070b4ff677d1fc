using System;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Brindlemoor.Rules;

/// <summary>
/// Keeps the folders of the game apart: the floor knows no subject, the village's life knows no screens, only Main and the
/// commands know Main, and nobody the commands. Subjects may know one another.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class Directions : DiagnosticAnalyzer
{
    const string House = "/src/Game/";

    /// <summary>Folders without any play in them. Each knows only those before it.</summary>
    static readonly ImmutableArray<string> Floor = ImmutableArray.Create("Core", "Services", "Data", "App");

    /// <summary>They name the saves and the tables of every subject: the only ones of the floor who may.</summary>
    static readonly ImmutableHashSet<string> Lists = ImmutableHashSet.Create("DatasaveManager", "DatabaseManager");

    static readonly DiagnosticDescriptor Rule = new("GAME001", "A folder uses one that it mustn't know",
        "{0} mustn't know {1}, where \"{2}\" is at home: let {1} listen, register or implement an interface, or move the type",
        "House", DiagnosticSeverity.Warning, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(Rule);

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterSyntaxNodeAction(Look, SyntaxKind.IdentifierName, SyntaxKind.GenericName);
    }

    static void Look(SyntaxNodeAnalysisContext context)
    {
        if (FolderOf(context.Node.SyntaxTree) is not { } from || from is "Commands" or "") return;
        var symbol = context.SemanticModel.GetSymbolInfo(context.Node, context.CancellationToken).Symbol;
        if (symbol is IMethodSymbol { ReducedFrom: { } extension }) symbol = extension;
        if (symbol is not (ITypeSymbol or IMethodSymbol or IPropertySymbol or IFieldSymbol or IEventSymbol)) return;
        // Parts of one type can lie in several folders: then its members tell which of them is used.
        var homes = symbol.OriginalDefinition.DeclaringSyntaxReferences.Select(part => FolderOf(part.SyntaxTree)).Distinct().Take(2).ToArray();
        var user = context.ContainingSymbol as ITypeSymbol ?? context.ContainingSymbol?.ContainingType;
        if (homes.Length != 1 || homes[0] is not { } to || !IsForbidden(from, to) || Lists.Contains(user?.Name ?? "")) return;
        context.ReportDiagnostic(Diagnostic.Create(Rule, context.Node.GetLocation(), from, to, context.Node));
    }

    static bool IsForbidden(string from, string to)
    {
        if (from == to) return false;
        var (level, other) = (Floor.IndexOf(from), Floor.IndexOf(to));
        return to is "Main" or "Commands" || level >= 0 && (other < 0 || other > level) || from == "Village" && to == "VillageScreens";
    }

    /// <summary>The game's folder in which a file lies; none for files outside the game.</summary>
    static string? FolderOf(SyntaxTree tree)
    {
        var path = tree.FilePath.Replace('\\', '/');
        var start = path.LastIndexOf(House, StringComparison.Ordinal);
        if (start < 0) return null;
        var folder = path.Substring(start + House.Length).Split('/');
        return folder.Length == 1 ? "" : folder[0] == "obj" ? null : folder[0];
    }
}
