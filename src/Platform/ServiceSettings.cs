using System.Text.Json;
using Brindlemoor.Engine;

namespace Brindlemoor.Platform;

/// <summary>
/// What a service has to be told: addresses, keys, identifiers. They stand in "content/settings" in a file named after the
/// class; what the file leaves out keeps the value of the class.
/// </summary>
public abstract class ServiceSettingsSingleton<T> where T : ServiceSettingsSingleton<T>, new()
{
    static readonly RunStatic<T> Loaded = new(Load);

    public static T Instance
    {
        get => Loaded.Value;
        set => Loaded.Value = value;
    }

    static T Load()
    {
        var file = Path.Combine(AppContext.BaseDirectory, "content", "settings", typeof(T).Name + ".json");
        try
        {
            return File.Exists(file) ? JsonSerializer.Deserialize<T>(File.ReadAllText(file), new JsonSerializerOptions { RespectNullableAnnotations = true }) ?? new T() : new T();
        }
        catch (JsonException error)
        {
            // People write these files by hand, and the place is all that they need.
            throw new InvalidDataException($"{typeof(T).Name}.json: there is a mistake in line {error.LineNumber + 1}.");
        }
    }
}
