// Writes the rows of the game's tables that follow from a few numbers: prices and outputs of every village, levels of
// heroes and enemies, waves, gear. Rows that somebody thought out one by one stay in content/tables as they are.
//
//     dotnet run --project tools/Economy                  rewrites the tables and looks for dead ends
//     dotnet run --project tools/Economy -- play [players]   plays the first maps and prints their pace
//     dotnet run --project tools/Economy -- shares           tells what becomes of all that the first maps make
//     dotnet run --project tools/Economy -- choices          lists what a player finds on offer at each visit, and how much of it he can have
//     dotnet run --project tools/Economy -- campaign [players]   fights the campaign, prints its pace and brings each fight nearer to its day
//     dotnet run --project tools/Economy -- raids [number ...]       fights each raid, or these, with the heroes of its day
//     dotnet run --project tools/Economy -- answers                  fights each land with the five who are right for it, and with others
//     dotnet run --project tools/Economy -- reach                    notes the power of players who take the days of each land
//     dotnet run --project tools/Economy -- powers [land ...]        tells how true the powers are that a line-up shows, and brings each fight nearer to its own
//     dotnet run --project tools/Economy -- odds                     notes what a team has to weigh for an even fight, and tells how true the odds are
//     dotnet run --project tools/Economy -- gems             plays a week with and without the shop and prints what gems change

using System.Runtime.CompilerServices;
using Brindlemoor.Economy;

var towns = Atlas.Maps.Select(plan => new Town(plan)).ToList();
if (args is ["gems"]) return Week.Print(towns, new Sheets(Tables()));
if (args is ["play", .. var players]) return Report.Print(towns, players is [var count] ? int.Parse(count) : 24);
if (args is ["shares"]) return Shares.Print(towns);
if (args is ["choices"]) return Choices.Print(towns);
if (args is ["raids", .. var numbers]) return Raiders.Print(towns, new Sheets(Tables()), Array.ConvertAll(numbers, int.Parse));
if (args is ["answers"]) return Answers.Print(new Sheets(Tables()));
if (args is ["powers", .. var compared]) return Powers.Print(towns, new Sheets(Tables()), Array.ConvertAll(compared, int.Parse));
if (args is ["odds"]) return Odds.Print();
if (args is ["reach"]) return Reach.Print(towns, new Sheets(Tables()));
if (args is ["campaign", .. var travellers]) return Journey.Print(towns, new Sheets(Tables()), travellers is [var some] ? int.Parse(some) : 3);

var sheets = new Sheets(Tables());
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
var faults = towns.SelectMany(Check.Faults).Concat(towns.SelectMany(Choices.Faults)).Concat(Collection.Faults(towns, sheets)).ToList();
faults.ForEach(Console.WriteLine);
return faults.Count > 0 ? 1 : 0;

static string Tables([CallerFilePath] string file = "") => Path.Combine(Path.GetDirectoryName(file)!, "../../content/tables");
