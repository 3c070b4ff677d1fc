/*
 * Compares the number of rows in each listed table with the least it needs, and reports shortfalls
 * and unknown names through TableDatabase.
 */
namespace Brindlemoor.Game;

/// <summary>"content/minimum-rows.csv" tells how many rows each table needs for its feature to be itself.</summary>
static class MinimumRows
{
    public static void Check()
    {
        var rows = new CsvReader(File.ReadAllText(ContentFolder.Path("minimum-rows.csv")));
        // Passes over the first row, which is not compared.
        rows.Read();
        while (rows.Read())
        {
            // The third column is the reason, quoted in the report.
            var (name, least) = (rows[0], int.Parse(rows[1]));
            var table = Array.Find(TableDatabase.Tables, table => table.Name == name);
            if (table is null) TableDatabase.Report([new("minimum-rows.csv", rows.Line, "table", $"there is no table {name}")]);
            else if (table.Rows.Count < least) TableDatabase.Report([new(name, 1, "", $"it has {table.Rows.Count} rows and needs {least}: {rows[2]}")]);
        }
    }
}
