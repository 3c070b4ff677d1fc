namespace Brindlemoor.Game;

/// <summary>Reading and writing of entries and cloud copies.</summary>
partial class DatasaveManager
{
    /// <summary>Whoever postpones can't make the player lose more than this.</summary>
    const double LongestPostponed = 2.5;
    /// <summary>Nobody marks the time that is played: it goes along with others so often.</summary>
    const double TimeCounted = 10;

    double _postponedUntil;
    /// <summary>When the first of those who wait asked to be written.</summary>
    double? _waitingSince;

    /// <summary>Takes every section from its entry, or new where there is none.</summary>
    void Load()
    {
        var store = Preferences.Shared;
        var found = Read(Service.Encoder, entry => Service.Saver.Exists(entry) ? Service.Saver.Load(entry) : null);
        if (store.Has(Preferences.DamagedEntry) || found.Any(one => one.Fault is not null)) found = Recover(found);
        // Another version of the game may want it back.
        if (found.Any(one => one.IsLess)) KeepLatest();
        _data.Clear();
        for (var i = 0; i < found.Length; i++)
        {
            Put(Catalogue[i], found[i].Section);
            if (found[i].Fault is not null || found[i].IsLess) _data[Catalogue[i].Key].Dirty();
        }
        UpdateGameMode();
    }

    /// <summary>Opens all entries. That takes most of the time of a load, so all cores help unless the caller wants none.</summary>
    Found[] Read(IEncoder encoder, Func<string, string?> entryOf, int cores = -1)
    {
        var entries = Catalogue.Select(row => entryOf(EntryOf(row.Key))).ToArray();
        var found = new Found[entries.Length];
        Parallel.For(0, entries.Length, new ParallelOptions { MaxDegreeOfParallelism = cores }, i =>
        {
            if (entries[i] is not { } entry) return;
            try
            {
                using var document = JsonSerializer.Parse(encoder.Decode(entry));
                var reader = new JsonObjectReader(leavesOut: true);
                found[i] = new(reader.Read(document.RootElement, Catalogue[i].Type) as BaseDataSave ?? throw new FormatException("The entry is empty."), null, reader.HasLeftOut);
            }
            catch (Exception error)
            {
                found[i] = new(null, error);
            }
        });
        return found;
    }

    /// <summary>Less than was stored when only another version of the game knows all of it.</summary>
    readonly record struct Found(BaseDataSave? Section, Exception? Fault, bool IsLess = false);

    /// <summary>The whole state as one text for the cloud.</summary>
    public string MetaData() => Service.Serializer.Serialize(_data.ToDictionary(s => s.Key, s => (IDataSave)s.Value));

    /// <summary>The same as it was last stored. Other threads open the entries, so that nobody waits for it.</summary>
    public Task<string> StoredMetaData()
    {
        var (encoder, entries) = (Service.Encoder, Preferences.Shared.LateTexts());
        return Task.Run(() =>
        {
            var texts = Catalogue.Where(row => entries.ContainsKey(EntryOf(row.Key)))
                .Select(row => $"\"{row.Key}\":{encoder.Decode(entries[EntryOf(row.Key)]()).RemoveZeroWidthSpace()}");
            return "{" + string.Join(',', texts) + "}";
        });
    }

    /// <summary>
    /// Replaces everything by a cloud copy. A copy that can't be read whole changes nothing and answers false. A restart has
    /// to follow.
    /// </summary>
    public bool Override(string metadata, bool keepProvider)
    {
        BaseDataSave?[] sections;
        try
        {
            sections = ReadCopy(metadata);
        }
        catch (Exception error)
        {
            Log.Exception(error, "[DatasaveManager] Override: the cloud copy can't be read");
            return false;
        }
        var kept = keepProvider ? Login : null;
        _data.Clear();
        for (var i = 0; i < sections.Length; i++) Put(Catalogue[i], sections[i]);
        DataManager.Live.Local.SetGameMode(GameMode.Normal);
        UpdateGameMode();
        Fix();
        Save();
        Login.KeepLogin(kept);
        Cloud.KeepSupport();
        return true;
    }

    static BaseDataSave?[] ReadCopy(string metadata)
    {
        using var document = JsonSerializer.Parse(metadata);
        // One reader for all: what two sections share is written in the first of them only.
        var reader = new JsonObjectReader();
        BaseDataSave?[] sections = [.. Catalogue.Select(row =>
        {
            if (!document.RootElement.TryGetProperty(row.Key, out var entry)) return null;
            if (!entry.TryGetProperty("$type", out var name) || name.GetString() != StoredClass.NameOf(row.Type))
                throw new FormatException($"{row.Key} is no {row.Type.Name}");
            return (BaseDataSave)reader.Read(entry, row.Type)!;
        })];
        return sections.Any(section => section is not null) ? sections : throw new FormatException("There is no section in it");
    }

    void Put((string Key, Type Type, System.Reflection.FieldInfo Field) row, BaseDataSave? section)
    {
        section ??= (BaseDataSave)Activator.CreateInstance(row.Type)!;
        section.Key = row.Key;
        _data[row.Key] = section;
        _goalLists = null;
        row.Field.SetValue(this, section);
    }

    string EntryOf(string key) => $"{Service.Saver.Path}/Save/{key}";

    /// <summary>
    /// Lets writing wait for so many seconds. Who changes the same things many times a second calls it each time, and at the
    /// end with 0; now and then everything is written all the same.
    /// </summary>
    public void Postpone(float seconds) => _postponedUntil = Engine.Time.RealNow + seconds;

    /// <summary>The same for who has filled this frame already with what the player sees of it.</summary>
    public void PostponeToNextFrame() => Postpone(0.02f);

    /// <summary>Before somebody reads the entries and can't do with those of a moment ago.</summary>
    internal void CommitNow()
    {
        Postpone(0);
        SaveDirty();
        Commit();
    }

    /// <summary>
    /// Ends each frame. When one section is to be written, all that have changed go along, in one transaction: whatever is
    /// stored belongs together.
    /// </summary>
    void Commit()
    {
        CopyNowAndThen();
        var now = Engine.Time.RealNow;
        if (!GameLoop.Current.IsQuitting)
        {
            if (!IsAnyDue()) return;
            _waitingSince ??= now;
            if (now < _postponedUntil && now < _waitingSince + LongestPostponed) return;
        }
        _waitingSince = null;
        Preferences.Shared.SetText(SeenEntry, DateTimeManager.NowUtc.ToString("O"));
        Preferences.Shared.SetInt(VillageEntry, MapNormal.Id);
        if (Time.Uncounted >= (GameLoop.Current.IsQuitting ? 1 : TimeCounted)) Time.Dirty();
        foreach (var section in _data.Values)
        {
            try
            {
                section.SaveDirty();
                if (!section.IsDirty) continue;
                Service.Save(section.Key, section);
                section.Written();
            }
            catch (Exception error)
            {
                // The good entry stays, and the section is tried again with the next write of any other.
                section.Failed();
                Log.Exception(error, $"[DatasaveManager] Commit: {section.Key}");
            }
        }
    }

    bool IsAnyDue()
    {
        foreach (var section in _data.Values)
            if (section.IsDue) return true;
        return false;
    }
}
