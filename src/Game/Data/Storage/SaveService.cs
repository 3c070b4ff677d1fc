namespace Brindlemoor.Game;

/// <summary>Turns objects into stored entries and back.</summary>
public interface ISaveService
{
    ISerializer Serializer { get; set; }
    IEncoder Encoder { get; set; }
    ISaver Saver { get; set; }

    void Save<T>(string identifier, T obj);
    T? Load<T>(string identifier);
    bool Exists(string identifier);
    void Delete(string identifier);
    void DeleteAll();

    void ListenerSaveComplete(Action<string> callback);
    void UnListenerSaveComplete(Action<string> callback);
    void ListenerLoadComplete(Action<string> callback);
    void UnListenerLoadComplete(Action<string> callback);
}

/// <summary>Where texts are kept.</summary>
public interface ISaver
{
    string Path { get; set; }

    /// <summary>Keeps a text that takes time to make; whoever needs it first makes it, on any thread.</summary>
    void Save(string identifier, Func<string> data);
    string Load(string identifier);
    bool Exists(string identifier);
    void Delete(string identifier);
    void DeleteAll();
}

/// <summary>Objects as text.</summary>
public interface ISerializer
{
    string Serialize<T>(T obj);

    /// <summary>The same for later and for any thread: the text of the object as it is now, to be made once.</summary>
    Func<string> Capture<T>(T obj)
    {
        var text = Serialize(obj);
        return () => text;
    }

    T? Deserialize<T>(string data);
}

/// <summary>Text as protected text.</summary>
public interface IEncoder
{
    string Encode(string data);
    string Decode(string data);
}

/// <summary>Keeps each object under "path/Save/identifier". Failures go to the caller, and what was stored before stays.</summary>
public sealed class SaveService(ISaver saver, ISerializer serializer, IEncoder? encoder = null) : ISaveService
{
    Action<string>? _saved, _loaded;

    public ISerializer Serializer { get; set; } = serializer;
    public IEncoder Encoder { get; set; } = encoder ?? new NullEncoder();
    public ISaver Saver { get; set; } = saver;

    public string FilePath(string identifier) => $"{Saver.Path}/Save/{identifier}";

    public void Save<T>(string identifier, T obj)
    {
        // The object may change right after this call; sealing what it is now can wait.
        var text = Serializer.Capture(obj);
        var encoder = Encoder;
        Saver.Save(FilePath(identifier), () => encoder.Encode(text()));
        _saved?.Invoke(identifier);
    }

    public T? Load<T>(string identifier)
    {
        var obj = Serializer.Deserialize<T>(Encoder.Decode(Saver.Load(FilePath(identifier))));
        _loaded?.Invoke(identifier);
        return obj;
    }

    public bool Exists(string identifier) => Saver.Exists(FilePath(identifier));
    public void Delete(string identifier) => Saver.Delete(FilePath(identifier));
    public void DeleteAll() => Saver.DeleteAll();

    public void ListenerSaveComplete(Action<string> callback) => _saved += callback;
    public void UnListenerSaveComplete(Action<string> callback) => _saved -= callback;
    public void ListenerLoadComplete(Action<string> callback) => _loaded += callback;
    public void UnListenerLoadComplete(Action<string> callback) => _loaded -= callback;
}

/// <summary>Leaves texts as they are.</summary>
public sealed class NullEncoder : IEncoder
{
    public string Encode(string data) => data;
    public string Decode(string data) => data;
}

/// <summary>Keeps texts among the preferences, which write them at the end of the frame.</summary>
public sealed class PlayerPrefsSaver(string path) : ISaver
{
    public string Path { get; set; } = path;

    public void Save(string identifier, Func<string> data) => Preferences.Shared.SetText(identifier, data);
    public string Load(string identifier) => Preferences.Shared.GetText(identifier);
    public bool Exists(string identifier) => Preferences.Shared.Has(identifier);
    public void Delete(string identifier) => Preferences.Shared.Delete(identifier);
    public void DeleteAll() => Preferences.Shared.DeleteAll();
}
