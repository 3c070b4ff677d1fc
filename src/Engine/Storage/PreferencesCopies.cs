using System.Globalization;

namespace Brindlemoor.Engine;

/// <summary>A whole earlier state of the store. Numbers say which came later, whatever the clock said.</summary>
public sealed record PreferencesCopy(string File, int Number, DateTime Moment)
{
    /// <summary>All entries; none when the copy is damaged itself.</summary>
    public IReadOnlyDictionary<string, object>? Read()
    {
        try
        {
            return PreferencesFile.ReadCopy(File);
        }
        catch (Exception error)
        {
            Log.Error($"[Preferences] the copy {File} can't be read: {error.Message}");
            return null;
        }
    }
}

/// <summary>
/// Keeps whole earlier states of the store in a folder beside it: the last three and the newest of another day. They are made
/// and proved on other threads.
/// </summary>
public sealed class PreferencesCopies
{
    const int Newest = 3;
    const string FolderName = "copies", Ending = ".db", Unproved = ".new", Pattern = "yyyyMMdd-HHmmss";

    readonly string _folder;
    readonly PreferencesWriter _writer;
    Task _making = Task.CompletedTask;

    internal PreferencesCopies(string folder, PreferencesWriter writer) => (_folder, _writer) = (Path.Combine(folder, FolderName), writer);

    internal static bool AreIn(string folder) => All(Path.Combine(folder, FolderName)).Count > 0;

    /// <summary>Newest first.</summary>
    public IReadOnlyList<PreferencesCopy> All() => All(_folder);

    /// <summary>Makes a copy of everything committed so far and keeps it if it can be read and the caller agrees. One is made at a time.</summary>
    public Task Make(Predicate<IReadOnlyDictionary<string, object>> isGood)
    {
        var moment = Clock.UtcNow;
        if (_making.IsCompleted) _making = Task.Run(() => Make(moment, isGood));
        return _making;
    }

    /// <summary>Waits for the copy that is being made.</summary>
    internal void Finish() => _making.Wait();

    void Make(DateTime moment, Predicate<IReadOnlyDictionary<string, object>> isGood)
    {
        try
        {
            Directory.CreateDirectory(_folder);
            foreach (var left in Directory.GetFiles(_folder, "*" + Unproved)) File.Delete(left);
            var number = All().Select(copy => copy.Number).FirstOrDefault() + 1;
            var file = Path.Combine(_folder, string.Create(CultureInfo.InvariantCulture, $"{number:D6}-{moment.ToString(Pattern, CultureInfo.InvariantCulture)}{Ending}"));
            _writer.Copy(file + Unproved).Wait();
            if (!isGood(PreferencesFile.ReadCopy(file + Unproved))) throw new InvalidDataException("Not all of it can be read.");
            File.Move(file + Unproved, file);
            Tidy();
        }
        catch (Exception error)
        {
            Log.Error($"[Preferences] no copy could be made: {error.GetBaseException().Message}");
        }
    }

    void Tidy()
    {
        var all = All();
        var kept = all.Take(Newest).Append(all.FirstOrDefault(copy => copy.Moment.Date != all[0].Moment.Date));
        foreach (var copy in all.Except(kept)) File.Delete(copy!.File);
    }

    static List<PreferencesCopy> All(string folder) =>
        Directory.Exists(folder) ? [.. Directory.GetFiles(folder, "*" + Ending).Select(Find).OfType<PreferencesCopy>().OrderByDescending(copy => copy.Number)] : [];

    static PreferencesCopy? Find(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file).Split('-', 2);
        return name.Length == 2 && int.TryParse(name[0], out var number)
            && DateTime.TryParseExact(name[1], Pattern, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var moment)
            ? new(file, number, moment) : null;
    }
}
