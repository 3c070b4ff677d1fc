using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>
/// All that is heard. Without a device nothing is, yet everything runs and answers as if: clips end when they would have
/// ended.
/// </summary>
public sealed class Audio : IDisposable
{
    /// <summary>Above this level sounds are pressed together instead of cut off.</summary>
    const float Loud = 0.8f;

    static readonly RunStatic<Audio> Instance = new(() => new Audio(GameLoop.Current));

    readonly Lock _gate = new();
    readonly AudioChannel[] _channels;
    readonly Dictionary<string, AudioClip?> _sounds = [], _music = [];
    AudioDevice? _device;

    Audio(GameLoop game)
    {
        Music = new AudioChannel(_gate) { ResumesWhenEnabled = true };
        Effects = new AudioChannel(_gate);
        Loops = new AudioChannel(_gate);
        _channels = [Music, Effects, Loops];
        game.Animate += PassUnheard;
    }

    public static Audio Shared => Instance.Value;

    public AudioChannel Music { get; }
    /// <summary>Short sounds, many at a time.</summary>
    public AudioChannel Effects { get; }
    /// <summary>A sound that goes on until it is stopped: fire, wind.</summary>
    public AudioChannel Loops { get; }

    /// <summary>Everything is silent and stays where it is, as while the window is minimised.</summary>
    public bool IsPaused { get; set; }

    internal bool IsHeard => _device is not null;

    /// <summary>Begins to be heard. A machine without sound is no fault: the game goes on in silence.</summary>
    public void OpenDevice() => _device ??= AudioDevice.TryOpen(Mix);

    /// <summary>A sound of the studio by name ("Btn_Click"); a missing or broken one is logged once.</summary>
    public AudioClip? FindSound(string name) => Find(_sounds, name, static () => Path.Combine(Sprites.Folder, "sounds"));

    /// <summary>A piece of music by name.</summary>
    public AudioClip? FindMusic(string name) => Find(_music, name, static () => ContentFolder.Path("music"));

    internal static void PauseShared(bool paused)
    {
        if (Instance.IsSet) Instance.Value.IsPaused = paused;
    }

    public void Dispose()
    {
        _device?.Dispose();
        foreach (var channel in _channels) channel.Stop();
    }

    /// <summary>Fills the buffer with the next moment, on whatever thread the device asks.</summary>
    internal void Mix(Span<Vector2> into)
    {
        into.Clear();
        if (IsPaused) return;
        lock (_gate)
            foreach (var channel in _channels) channel.Mix(into);
        foreach (ref var sample in into) sample = new Vector2(Press(sample.X), Press(sample.Y));
    }

    static float Press(float level)
    {
        var over = MathF.Abs(level) - Loud;
        return over <= 0 ? level : MathF.CopySign(Loud + (1 - Loud) * MathF.Tanh(over / (1 - Loud)), level);
    }

    void PassUnheard()
    {
        if (_device is not null || IsPaused) return;
        lock (_gate)
            foreach (var channel in _channels) channel.Skip(Time.RealDelta);
    }

    static AudioClip? Find(Dictionary<string, AudioClip?> known, string name, Func<string> folder)
    {
        if (known.TryGetValue(name, out var clip)) return clip;
        return known[name] = Load(Path.Combine(folder(), name));
    }

    static AudioClip? Load(string path)
    {
        var file = File.Exists(path + ".ogg") ? path + ".ogg" : path + ".wav";
        try
        {
            return AudioClip.Load(file);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"[Audio] \"{Path.GetFileName(path)}\" can't be played: {error.Message}");
            return null;
        }
    }
}
