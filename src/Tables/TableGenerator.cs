/*
 * Turns the header line of each .csv file below a "tables" folder into C# source while the game is
 * compiled. Initialize reduces every file to its name and first line, and from there two outputs
 * run: AddClass writes one DB_ class per table, AddList one array of all their schemas. AddClass
 * lets Problem judge the header first and reports an error instead of writing a class. Both
 * methods rely on Kinds, so a new kind of column needs an entry there and a function of that name
 * in Cells.
 */
using System.Collections.Generic;
using System.Collections.Immutable;
using System.IO;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace Brindlemoor.Tables;

/// <summary>
/// Makes a class with typed columns from the first line of each table, so that a renamed column is a compile error.
/// Changed rows make nothing anew.
/// </summary>
[Generator]
public sealed class TableGenerator : IIncrementalGenerator
{
    static readonly DiagnosticDescriptor BadHeader = new("TABLE001", "Header of a table", "{0}: {1}", "Tables", DiagnosticSeverity.Error, true);

    /// <summary>For each kind of column the type of its cells and the function that reads them.</summary>
    static readonly Dictionary<string, (string Type, string Parser)> Kinds = new()
    {
        ["text"] = ("string", "Text"),
        ["int"] = ("int", "Int"),
        ["float"] = ("float", "Float"),
        ["double"] = ("double", "Double"),
        ["bool"] = ("bool", "Bool"),
        ["vec2"] = ("System.Numerics.Vector2", "Vec2"),
        ["vec3"] = ("System.Numerics.Vector3", "Vec3"),
        ["text[]"] = ("string[]", "Texts"),
        ["int[]"] = ("int[]", "Ints"),
        ["float[]"] = ("float[]", "Floats"),
    };

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Only the name and the header go on, as a tuple compared by value. An edited row yields
        // an equal tuple, and the steps behind it are not run again.
        var headers = context.AdditionalTextsProvider
            .Where(file => file.Path.Replace('\\', '/').Contains("/tables/") && file.Path.EndsWith(".csv"))
            .Select((file, stop) => (Table: Path.GetFileNameWithoutExtension(file.Path), Header: FirstLine(file.GetText(stop))));
        context.RegisterSourceOutput(headers, (output, table) => AddClass(output, table.Table, table.Header));
        // The header is dropped before collecting, so a changed column remakes its own class but
        // not the list.
        context.RegisterSourceOutput(headers.Select((table, _) => table.Table).Collect(), AddList);
    }

    /// <summary>
    /// An empty or unreadable file gives "", which Problem later rejects for its first column.
    /// </summary>
    static string FirstLine(SourceText? text) => text == null || text.Lines.Count == 0 ? "" : text.Lines[0].ToString();

    static void AddClass(SourceProductionContext output, string table, string header)
    {
        // "name:text,MapId:int" becomes ["name", "text"] and ["MapId", "int"].
        var columns = header.Split(',').Select(column => column.Split(':')).ToList();
        if (Problem(columns) is { } problem)
        {
            output.ReportDiagnostic(Diagnostic.Create(BadHeader, Location.None, table + ".csv", problem));
            return;
        }

        var code = new StringBuilder("#nullable enable\nnamespace Brindlemoor.Game;\n\n");
        code.Append($"/// <summary>A row of the table {table}.</summary>\n");
        code.Append($"public sealed class DB_{table} : TableRow<DB_{table}>, ITableRow\n{{\n");
        foreach (var column in columns)
        {
            // The arrays are compared by reference, so this holds for the first column alone,
            // which is read by Cells.Name. A later "MapId:int" gives a TableColumn<int> called
            // _MapId, read by Cells.Int.
            var (type, parser) = column == columns[0] ? ("string", "Name") : Kinds[column[1]];
            code.Append($"    public static TableColumn<{type}> _{column[0]} {{ get; }} = new(\"{column[0]}\", Cells.{parser});\n");
        }
        // Schema must be written after the columns: static initializers run in the order of the
        // text, and above them it would be handed nulls.
        code.Append($"    public static TableMeta Schema {{ get; }} = new(\"{table}\", \"{header}\", () => new DB_{table}(), {string.Join(", ", columns.Select(c => "_" + c[0]))});\n\n");
        foreach (var column in columns)
            code.Append($"    public {Kinds[column[1]].Type} {column[0]} {{ get => Get(_{column[0]}); set => _{column[0]}[RowIndex] = value; }}\n");
        code.Append("\n    public static class __Names\n    {\n");
        code.Append($"        public const string Meta = \"{table}\";\n");
        foreach (var column in columns) code.Append($"        public const string {column[0]} = \"{column[0]}\";\n");
        code.Append("    }\n}\n");
        output.AddSource($"DB_{table}.g.cs", code.ToString());
    }

    /// <summary>
    /// Gives the first fault found, or null if the header is good. AddClass indexes column[1] and
    /// Kinds unchecked, so it may go on only after null.
    /// </summary>
    static string? Problem(List<string[]> columns)
    {
        if (columns[0][0] != "name") return "the first column must be name:text";
        foreach (var column in columns)
        {
            if (column.Length != 2 || !Kinds.ContainsKey(column[1]))
                return $"\"{string.Join(":", column)}\" isn't a name with a kind, as in MapId:int";
            if (!SyntaxFacts.IsValidIdentifier(column[0])) return $"\"{column[0]}\" is no name for a column";
        }
        // Names are compared with case, so MapId and mapId count as two columns.
        return columns.Select(column => column[0]).Distinct().Count() < columns.Count ? "a column stands there twice" : null;
    }

    static void AddList(SourceProductionContext output, ImmutableArray<string> tables)
    {
        var code = new StringBuilder("namespace Brindlemoor.Game;\n\nstatic partial class TableDatabase\n{\n    internal static readonly TableMeta[] Tables =\n    [\n");
        // Sorted by ordinal, so that the generated text doesn't depend on the order in which the
        // files arrive.
        foreach (var table in tables.OrderBy(table => table, System.StringComparer.Ordinal)) code.Append($"        DB_{table}.Schema,\n");
        output.AddSource("TableDatabase.g.cs", code.Append("    ];\n}\n").ToString());
    }
}
