using System.Globalization;

namespace Brindlemoor.Game;

/// <summary>What keeps the village from being lost: whole copies, the way back to them, and moments that follow a clock put right.</summary>
partial class DatasaveManager
{
    /// <summary>The first copy of a run is made when the village stands, the others again and again.</summary>
    const double FirstCopySeconds = 10, CopySeconds = 600;
    const string SeenEntry = "Seen", LeapEntry = "Leap", Replaced = "replaced";
    const int MostReplaced = 5;
    /// <summary>Where the player is stands here too: in another village all else would be worth nothing.</summary>
    const string VillageEntry = "Village";

    /// <summary>The number of the main village on the road, for screens that know no more of it.</summary>
    public int Village => MapNormal.Id;

    double _copyAt = Engine.Time.RealNow + FirstCopySeconds;

    /// <summary>When sections were last written.</summary>
    static DateTime LastSeen => MomentOf(Preferences.Shared.GetText(SeenEntry));

    static DateTime MomentOf(string text) => DateTime.TryParseExact(text, "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var moment) ? moment : default;

    /// <summary>
    /// After damage the whole game goes back to the newest copy in which everything can be read, as goods and their price belong
    /// together. Only settings, and what has no copy, begin anew by themselves.
    /// </summary>
    Found[] Recover(Found[] found)
    {
        var store = Preferences.Shared;
        var isStoreDamaged = store.Has(Preferences.DamagedEntry);
        var told = new Recovery { File = isStoreDamaged ? store.GetText(Preferences.DamagedEntry) : KeepAside(), LastSaved = LastSeen };
        store.Delete(Preferences.DamagedEntry);
        foreach (var (i, one) in found.Index())
            if (one.Fault is { } fault) Log.Error($"[DatasaveManager] Load: {Catalogue[i].Key} can't be read: {fault.Message}");
        told.IsSettings = !isStoreDamaged && !found.Index().Any(one => one.Item.Fault is not null && !typeof(ISettings).IsAssignableFrom(Catalogue[one.Index].Type));
        if (!told.IsSettings && GoBack(out told.BackTo) is { } earlier) found = earlier;
        var map = Array.FindIndex(Catalogue, row => row.Type == typeof(MapNormalSave));
        if (found[map].Section is null && store.Has(VillageEntry))
            found[map] = found[map] with { Section = new MapNormalSave { Id = store.GetInt(VillageEntry), Checkin = true, TimeCheckin = DateTimeManager.NowUtc } };
        Log.Error($"[DatasaveManager] Load: the damaged save was kept as \"{told.File}\". {(told.BackTo == default ? "What can't be read begins anew." : $"The game went back to {told.BackTo:u}.")}");
        told.Tell();
        return found;
    }

    /// <summary>Takes everything from the newest copy that can be read whole; none if there is no such copy.</summary>
    Found[]? GoBack(out DateTime moment)
    {
        foreach (var copy in Preferences.Shared.Copies.All())
        {
            if (copy.Read() is not { } entries) continue;
            var earlier = Read(Service.Encoder, entry => entries.GetValueOrDefault(entry) as string);
            if (earlier.Any(one => one.Fault is not null)) continue;
            Preferences.Shared.Replace(entries);
            moment = copy.Moment;
            return earlier;
        }
        moment = default;
        return null;
    }

    /// <summary>Keeps a save in which something can't be read, for whoever can mend it.</summary>
    static string KeepAside() => KeepAs("unreadable");

    /// <summary>Keeps the game that another one is to replace. If that can't be done, it mustn't be replaced.</summary>
    public bool KeepReplaced()
    {
        CommitNow();
        Preferences.Shared.Commit();
        return KeepLatest();
    }

    static bool KeepLatest()
    {
        if (KeepAs(Replaced).Length == 0) return false;
        foreach (var old in Directory.GetFiles(App.DataFolder, Replaced + "-*.db").Order(StringComparer.Ordinal).SkipLast(MostReplaced)) File.Delete(old);
        return true;
    }

    static string KeepAs(string name)
    {
        var file = Path.Combine(App.DataFolder, $"{name}-{DateTimeManager.NowUtc:yyyyMMdd-HHmmss}.db");
        File.Delete(file);
        return Preferences.Shared.CopyTo(file) ? file : "";
    }

    /// <summary>Puts a whole state of the game by, now and then, without holding anybody up.</summary>
    void CopyNowAndThen()
    {
        if (Engine.Time.RealNow < _copyAt || GameLoop.Current.IsQuitting) return;
        _copyAt = Engine.Time.RealNow + CopySeconds;
        Copy();
    }

    /// <summary>
    /// Puts the game as it is by. The copy is made and read through on other threads. Apart from the question that is asked in
    /// every frame, as a method makes room for its closures before its first line.
    /// </summary>
    internal Task Copy()
    {
        var encoder = Service.Encoder;
        return Preferences.Shared.Copies.Make(entries => Array.TrueForAll(Read(encoder, entry => entries.GetValueOrDefault(entry) as string, 1), one => one.Fault is null));
    }

    /// <summary>
    /// The longest time between two runs. Who comes back into it was never away: the clock leapt over it, and what was noted
    /// before that is right.
    /// </summary>
    static (DateTime From, DateTime To) Leap
    {
        get => Preferences.Shared.GetText(LeapEntry).Split(' ') is [var from, var to] ? (MomentOf(from), MomentOf(to)) : default;
        set => Preferences.Shared.SetText(LeapEntry, $"{value.From:O} {value.To:O}");
    }

    /// <summary>
    /// The clock ran ahead and was put right: whatever waited for a moment waits as long as before, and no longer.
    /// </summary>
    void FollowClock()
    {
        var (seen, now, leap) = (LastSeen, DateTimeManager.NowUtc, Leap);
        var ahead = seen - now;
        if (ahead <= TimeSpan.Zero)
        {
            if (seen != default && now - seen > leap.To - leap.From) Leap = (seen, now);
            return;
        }
        Log.Warning($"[DatasaveManager] the clock was put back by {ahead}, and everything that waits follows it");
        var moments = new StoredMoments(ahead, leap.From <= now && now < leap.To ? leap.To : default);
        foreach (var section in _data.Values)
        {
            moments.PutBack(section);
            section.Dirty();
        }
    }
}
