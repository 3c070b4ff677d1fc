/*
 * Runs one job, named by the first argument, and puts what it makes into the folder named by the
 * second. Other classes do the work; the code here picks the one to call. The exit code tells the
 * outcome: 0 when the job is done, 1 when it throws a FaultsException, 2 when arguments are too
 * few or the command is unknown.
 */
using System.Globalization;
using Brindlemoor.Art;

const string Usage = """
    build OUT     draws everything and writes what the game loads: pages, sheets.json, rigs.json, sounds
    contact OUT [FAMILY ...]   a contact sheet for each family; prints the pictures that are most alike
    village OUT   the village screen by day and by night
    poses OUT [RIG [PICTURE]]   strips of all movements of the rigs whose names begin so, as the game plays them; at a bench
    music OUT     the pieces of music as WAV; content/music holds them packed
    """;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
if (args.Length < 2)
{
    Console.Error.WriteLine(Usage);
    return 2;
}
string folder = Path.GetFullPath(args[1]);
Directory.CreateDirectory(folder);
try
{
    switch (args[0])
    {
        case "build":
            Cache.Mirror(Cache.Folder(work => Production.Write(work, Studio.Families, Studio.Rigs, Sounds.All)), folder);
            return 0;
        case "contact":
            // The length is at least 2 by now, so without a FAMILY the slice is empty and does not
            // throw.
            Proofs.Contact(folder, args[2..]);
            return 0;
        case "village":
            Proofs.Village(folder);
            return 0;
        case "poses":
            Poses.Draw(folder, args.ElementAtOrDefault(2) ?? "", args.ElementAtOrDefault(3));
            return 0;
        case "music":
            Parallel.ForEach(Music.All, p => Sounds.Wav(Path.Combine(folder, p.Name + ".wav"), Music.Render(p), 2));
            return 0;
        default:
            Console.Error.WriteLine(Usage);
            return 2;
    }
}
catch (FaultsException e)
{
    // in the form that build tools show as errors
    foreach (string fault in e.Faults) Console.Error.WriteLine($"art : error ART1: {fault}");
    return 1;
}
