using System.Collections.Concurrent;
using System.Text.Json;

namespace Brindlemoor.Engine;

/// <summary>All kinds of figures by path ("Worker/0"), from the file that lies beside the pictures.</summary>
public static class Rigs
{
    [OutlivesRuns("What stands in a file doesn't change; only the rigs made of it belong to a run, as they hold its pictures.")]
    static readonly ConcurrentDictionary<string, Lazy<Dictionary<string, RigData>>> Files = new();
    static readonly RunStatic<Dictionary<string, Rig>> Made = new(() => []);

    public static IReadOnlyCollection<string> Paths => File.Keys;
    public static bool Has(string path) => Made.Value.TryGetValue(path, out var rig) ? !rig.IsEmpty : File.ContainsKey(path);

    /// <summary>The rig of that path. A missing one is logged once, and an empty one stands in for it.</summary>
    public static Rig Find(string path)
    {
        if (Made.Value.TryGetValue(path, out var known)) return known;
        if (File.TryGetValue(path, out var data)) return Add(data);
        Log.Error($"[Rigs] There is no figure \"{path}\".");
        return Made.Value[path] = Rig.Empty;
    }

    /// <summary>Adds a rig that isn't in the file, or puts it in another's place.</summary>
    public static Rig Add(RigData data)
    {
        var rig = new Rig(data, Sprites.Find);
        foreach (string path in data.Also.Prepend(data.Name)) Made.Value[path] = rig;
        return rig;
    }

    /// <summary>Begins to read the file on another thread.</summary>
    public static void Preload()
    {
        var file = FileOf(Sprites.Folder);
        Task.Run(() => file.Value);
    }

    static Dictionary<string, RigData> File => FileOf(Sprites.Folder).Value;

    static Lazy<Dictionary<string, RigData>> FileOf(string folder) =>
        Files.GetOrAdd(folder, static f => new Lazy<Dictionary<string, RigData>>(() => Read(Path.Combine(f, "rigs.json"))));

    static Dictionary<string, RigData> Read(string file)
    {
        try
        {
            using var text = System.IO.File.OpenRead(file);
            var rigs = JsonSerializer.Deserialize(text, ArtFiles.Default.ListRigData)!;
            var moves = rigs.ToDictionary(rig => rig.Name, rig => rig.Animations);
            return rigs.Select(rig => rig.MovesLike is { } other
                ? rig with { Animations = [.. rig.Animations, .. moves[other].Where(theirs => !rig.Animations.Exists(own => own.Name == theirs.Name))] } : rig)
                .SelectMany(rig => rig.Also.Prepend(rig.Name), (rig, path) => (path, rig)).ToDictionary();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException or ArgumentException or KeyNotFoundException)
        {
            Log.Error($"[Rigs] {file} can't be read: {error.Message}");
            return [];
        }
    }
}
