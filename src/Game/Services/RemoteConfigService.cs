using Brindlemoor.Platform;

namespace Brindlemoor.Game;

/// <summary>Values that a server can change.</summary>
public interface IRemoteConfigService : IService
{
    event Action? OnFetchSuccess;
    event Action? OnFetchError;
    ConfigValue GetValue(string configKey);
    /// <summary>Asks the server. Each call ends in exactly one of the two events, on the game's thread.</summary>
    void Fetch();
}

/// <summary>
/// The values that a server can change: as fetched in this run, else as fetched last, else as in "content/settings/remote-config.json",
/// which also says of which kind each is. A value of another kind is refused.
/// </summary>
public sealed class RemoteConfigService : Service, IRemoteConfigService
{
    readonly Dictionary<string, (ValueType Kind, ConfigValue Value)> _defaults = [];
    readonly Dictionary<string, ConfigValue> _values = [];

    internal static string DefaultsFile => ContentFolder.Path("settings/remote-config.json");

    public event Action? OnFetchSuccess;
    public event Action? OnFetchError;

    public override int Priority => 1;
    internal IConfigProvider Provider { get; init; } = new LocalConfigProvider();

    public override Task OnInitialize(IArchitecture architecture)
    {
        Load(File.ReadAllText(DefaultsFile));
        Fetch();
        return Task.CompletedTask;
    }

    /// <summary>Takes the defaults and what the last successful fetch left in the preferences.</summary>
    internal void Load(string defaults)
    {
        foreach (var (key, value) in LocalConfigProvider.Read(defaults))
        {
            _defaults[key] = (ConfigValue.KindOf(value), ConfigValue.Of(value));
            _values[key] = ConfigValue.Of(value);
            if (Preferences.Shared.Has(key)) Take(key, Cached(key));
        }
    }

    public ConfigValue GetValue(string configKey) => _values.GetValueOrDefault(configKey);

    public async void Fetch()
    {
        var succeeded = false;
        try
        {
            var fetched = await Provider.Fetch();
            foreach (var (key, value) in fetched) Take(key, ConfigValue.Of(value));
            foreach (var key in _defaults.Keys) Cache(key);
            succeeded = true;
        }
        catch (Exception error)
        {
            Log.Warning($"[RemoteConfigService] Fetch: {error.Message}");
        }
        (succeeded ? OnFetchSuccess : OnFetchError)?.Invoke();
    }

    void Take(string key, ConfigValue value)
    {
        if (!_defaults.TryGetValue(key, out var known) || value.Is(known.Kind)) _values[key] = value;
        else Log.Error($"[RemoteConfigService] {key} stays as it was: \"{value.Text}\" is not of kind {known.Kind}.");
    }

    // Numbers are stored as such, so that other programs find them where they expect them.
    ConfigValue Cached(string key) => new(_defaults[key].Kind switch
    {
        ValueType.Int => Preferences.Shared.GetInt(key, _values[key].Int).ToString(),
        ValueType.Float => Preferences.Shared.GetFloat(key, _values[key].Float).ToString(),
        ValueType.Boolean => Preferences.Shared.GetInt(key) == 1 ? "true" : "false",
        _ => Preferences.Shared.GetText(key, _values[key].Text),
    });

    void Cache(string key)
    {
        var (value, known) = (_values[key], _defaults[key]);
        // Only the server's own word is kept, or the defaults of a newer game would never reach who has played before.
        if (value == known.Value)
        {
            Preferences.Shared.Delete(key);
            return;
        }
        switch (known.Kind)
        {
            case ValueType.Int: Preferences.Shared.SetInt(key, value.Int); break;
            case ValueType.Float: Preferences.Shared.SetFloat(key, value.Float); break;
            case ValueType.Boolean: Preferences.Shared.SetInt(key, value.Boolean ? 1 : 0); break;
            default: Preferences.Shared.SetText(key, value.String); break;
        }
    }
}
