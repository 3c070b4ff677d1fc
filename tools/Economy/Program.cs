// Writes the rows of the game's tables that follow from a few numbers: prices and outputs of every village, levels of
// heroes and enemies, waves, gear. Rows that somebody thought out one by one stay in content/tables as they are.
//
//     dotnet run --project tools/Economy                  rewrites the tables and looks for dead ends
//     dotnet run --project tools/Economy -- play [players]   plays the first maps and prints their pace

using System.Runtime.CompilerServices;
using Brindlemoor.Economy;

var towns = Atlas.Maps.Select(plan => new Town(plan)).ToList();
if (args is ["play", .. var players]) return Report.Print(towns, players is [var count] ? int.Parse(count) : 24);

var sheets = new Sheets(Path.Combine(Here(), "../../content/tables"));
Rows.Write(towns, sheets);
Heroes.Write(sheets);
Battles.Write(sheets);
Campaign.Write(sheets);
Raids.Write(sheets);
Gears.Write(sheets);
foreach (var village in SideVillage.All)
{
    var town = new SideTown(village, sheets);
    town.Write();
    SideFeatures.Write(village, town, sheets);
}
Sources.Write(sheets);
sheets.Save();
var faults = towns.SelectMany(Check.Faults).Concat(Collection.Faults(towns, sheets)).ToList();
faults.ForEach(Console.WriteLine);
return faults.Count > 0 ? 1 : 0;

static string Here([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
