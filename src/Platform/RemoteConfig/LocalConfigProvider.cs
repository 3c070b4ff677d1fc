using System.Text.Json;
using Brindlemoor.Engine;

namespace Brindlemoor.Platform;

/// <summary>A file in the player's data folder plays the server; without the file the server has nothing to say.</summary>
public sealed class LocalConfigProvider : IConfigProvider
{
    public const string FileName = "remote-config.json";

    public async Task<IReadOnlyDictionary<string, JsonElement>> Fetch()
    {
        if (!App.IsOnline) throw new IOException("There is no network.");
        var file = Path.Combine(App.DataFolder, FileName);
        return File.Exists(file) ? Read(await File.ReadAllTextAsync(file)) : new Dictionary<string, JsonElement>();
    }

    /// <summary>Reads a file of values by their key. Values may be whole objects.</summary>
    public static Dictionary<string, JsonElement> Read(string text) =>
        JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text, new JsonSerializerOptions { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true }) ?? [];
}
