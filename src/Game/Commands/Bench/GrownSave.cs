/*
 * Fills the sections of DataManager.Save with made-up values by reflection, and gives their
 * serialized texts for comparison. Fill walks the stored members of an object and Make creates a
 * value for each, calling Fill again for nested objects. DataManager.Save has to exist before. The
 * values depend on the seed and on the order of the members.
 */
using System.Collections;
using System.Reflection;

namespace Brindlemoor.Game;

/// <summary>A save as after months: something in every field of every section.</summary>
static class GrownSave
{
    /// <summary>No repair step of the past is due.</summary>
    const int NewestVersion = 100;

    /// <summary>
    /// Reads the public fields anew at each call; those that are null or no section drop out.
    /// </summary>
    public static IReadOnlyList<BaseDataSave> Sections =>
        [.. typeof(DatasaveManager).GetFields().Select(f => f.GetValue(DataManager.Save)).OfType<BaseDataSave>()];

    /// <summary>
    /// The version is set after the filling and before Save, so that it is stored with the section.
    /// </summary>
    public static void Fill(int seed, int items = 3)
    {
        var random = new Random(seed);
        foreach (var section in Sections)
        {
            Fill(section, random, items);
            section.version = NewestVersion;
            section.Save();
        }
        // What leads into the tables must lead somewhere.
        DataManager.Save.MapNormal.Id = 1;
        // These ids replace the random ones and so have to come after the loop. Collect below is
        // there only because the loop has filled it.
        DataManager.Save.MapUniverse.Id = 100;
        DataManager.Save.RemoteEvent.Data.Type = RemoteEventType.Autumn;
        DataManager.Save.RemoteBattlePass.Data.Id = 7;
        DataManager.Save.RemotePuzzleEvent.Data.Id = DataManager.Save.RemotePuzzleEvent.Collect!.Id = 5;
        DataManager.Save.RemoteDailyRewardEvent.Data.Id = 0;
    }

    /// <summary>
    /// A stored class that contains itself would never end here, since nothing limits the depth.
    /// </summary>
    static void Fill(object target, Random random, int items)
    {
        foreach (var (name, field) in StoredClass.Of(target.GetType()).Members)
            if (name is not ("key" or "version" or "Content")) field.SetValue(target, Make(field.FieldType, random, items));
    }

    /// <summary>
    /// Simple types are answered first, as a string has no empty constructor for CreateInstance to
    /// call. Numbers start above zero, except for doubles, so that a lost field differs from its
    /// default.
    /// </summary>
    static object? Make(Type type, Random random, int items)
    {
        if (type == typeof(string)) return $"text {random.Next(1000)} ❄";
        if (type == typeof(bool)) return random.Next(2) == 1;
        if (type == typeof(int)) return random.Next(1, 9);
        if (type == typeof(long)) return random.NextInt64(1, 1L << 50);
        if (type == typeof(double)) return random.NextDouble() * 1e6;
        // Eighths, from 0.125 to 12.375, are exact in binary and come back from text unchanged.
        if (type == typeof(float)) return random.Next(1, 100) / 8f;
        if (type == typeof(DateTime)) return new DateTime(2030, 5, 8, 0, 0, 0, DateTimeKind.Utc).AddSeconds(random.Next(1000000));
        if (type.IsEnum) return Enum.GetValues(type).GetValue(random.Next(Enum.GetValues(type).Length));
        if (type == typeof(BaseLootData)) return new MaterialData { Type = MaterialType.Gem, Value = random.Next(1, 9) };
        var made = Activator.CreateInstance(type, true)!;
        var parts = type.GetGenericArguments();
        // A key made twice overwrites its entry, so a map can end with fewer than the asked items:
        // one with bool keys holds two at most.
        for (var i = 0; i < items && made is IDictionary map; i++) map[Make(parts[0], random, items)!] = Make(parts[1], random, items);
        for (var i = 0; i < items && made is IList list; i++) list.Add(Make(parts[0], random, items));
        if (made is not IEnumerable) Fill(made, random, items);
        return made;
    }

    /// <summary>What is stored of each section now.</summary>
    public static Dictionary<string, string> Texts() => Sections.ToDictionary(s => s.Key, s => new JsonSerializer().Serialize(s));
}
