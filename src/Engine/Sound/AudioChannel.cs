using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>One playing of a clip: where it stands, how loud it is and whether it fades.</summary>
sealed class Voice(AudioClip clip, bool isLoop, float fadeIn, float strength) : IDisposable
{
    /// <summary>The shortest fade: a sound that is cut off clicks.</summary>
    const float Shortest = 0.005f;

    readonly double _step = clip.Rate / (double)AudioChannel.Rate;
    // Opened by whoever starts it: the loudspeaker can't wait for that.
    readonly AudioSource _source = clip.Open();
    Vector2 _from, _to;
    double _between = 1;
    float _loudness = fadeIn > 0 ? 0 : 1, _change = fadeIn > 0 ? 1 / fadeIn / AudioChannel.Rate : 0;

    public AudioClip Clip => clip;
    public double Seconds { get; private set; }
    public bool IsOver { get; private set; }
    public bool IsFadingOut => _change < 0;

    public void FadeOut(float seconds) => _change = -1 / Math.Max(seconds, Shortest) / AudioChannel.Rate;

    /// <summary>Adds its next samples to those of the others.</summary>
    public void Mix(Span<Vector2> into)
    {
        for (var i = 0; i < into.Length && !IsOver; i++)
        {
            for (; _between >= 1; _between--)
            {
                _from = _to;
                if (!Read()) IsOver = true;
            }
            into[i] += Vector2.Lerp(_from, _to, (float)_between) * (_loudness * strength);
            _between += _step;
            Fade(1);
        }
        Seconds += into.Length / (double)AudioChannel.Rate;
    }

    /// <summary>Lets time pass unheard.</summary>
    public void Skip(double seconds)
    {
        Seconds += seconds;
        if (!isLoop && Seconds >= clip.Seconds) IsOver = true;
        Fade((float)(seconds * AudioChannel.Rate));
    }

    public void End() => IsOver = true;

    public void Dispose() => _source.Dispose();

    bool Read()
    {
        if (_source.Next(out _to)) return true;
        if (!isLoop) return false;
        _source.Rewind();
        return _source.Next(out _to);
    }

    void Fade(float samples)
    {
        if (_change == 0) return;
        _loudness = Math.Clamp(_loudness + _change * samples, 0, 1);
        if (_loudness >= 1) _change = 0;
        if (_loudness <= 0 && _change < 0) IsOver = true;
    }
}

/// <summary>
/// Sounds that share a volume and a switch: one clip of its own, and any number of short ones over it. Who plays music on it
/// changes to another piece by playing that.
/// </summary>
public sealed class AudioChannel
{
    internal const int Rate = 44100;
    /// <summary>How often one sound is heard at the same time, and the least time between two of them.</summary>
    const int MostOfOne = 4, MostOfAll = 32;
    const double Apart = 0.03;

    readonly Lock _gate;
    readonly List<Voice> _voices = [];
    Vector2[] _mix = [];
    Voice? _main;
    float _volume = 1, _heard = 1;
    bool _enabled = true;

    internal AudioChannel(Lock gate) => _gate = gate;

    /// <summary>Begins its clip anew when it is switched on again, as music does.</summary>
    public bool ResumesWhenEnabled { get; init; }

    /// <summary>What was last played by <see cref="Play"/>.</summary>
    public AudioClip? Clip { get; private set; }

    public float Volume
    {
        get => _volume;
        set => _volume = Math.Clamp(value, 0, 1);
    }

    /// <summary>When off, everything on it ends and nothing new begins.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            if (!value) Stop();
            else if (ResumesWhenEnabled && Clip is { } clip) Play(clip);
        }
    }

    public bool IsPlaying
    {
        get
        {
            lock (_gate) return _voices.Exists(static v => !v.IsOver && !v.IsFadingOut);
        }
    }

    /// <summary>Plays a clip again and again, or once, in place of the one before; both are heard while they fade.</summary>
    public void Play(AudioClip? clip, bool loop = true, float fade = 0, float strength = 1)
    {
        Clip = clip;
        var voice = clip is null || !_enabled ? null : new Voice(clip, loop, fade, strength);
        lock (_gate)
        {
            _main?.FadeOut(fade);
            _main = voice;
            if (voice is not null) _voices.Add(voice);
        }
    }

    /// <summary>
    /// Plays a short sound over the others. The same one is heard a few times at once at most: a newer one ends the oldest.
    /// </summary>
    public void PlayOnce(AudioClip? clip, float strength = 1)
    {
        if (clip is null || !_enabled) return;
        lock (_gate)
        {
            int same = 0, all = 0;
            Voice? oldestSame = null, oldest = null;
            foreach (var voice in _voices)
            {
                if (voice == _main || voice.IsFadingOut) continue;
                all++;
                oldest ??= voice;
                if (!ReferenceEquals(voice.Clip, clip)) continue;
                // Together they would only be louder.
                if (voice.Seconds < Apart) return;
                same++;
                oldestSame ??= voice;
            }
            if (same >= MostOfOne) oldestSame!.FadeOut(0);
            else if (all >= MostOfAll) oldest!.FadeOut(0);
            _voices.Add(new Voice(clip, false, 0, strength));
        }
    }

    /// <summary>Ends everything on the channel. It remembers its clip.</summary>
    public void Stop(float fade = 0)
    {
        lock (_gate)
        {
            foreach (var voice in _voices) voice.FadeOut(fade);
            _main = null;
        }
    }

    /// <summary>Adds what is heard of the channel; called under the gate.</summary>
    internal void Mix(Span<Vector2> into)
    {
        if (_voices.Count == 0)
        {
            _heard = _volume;
            return;
        }
        if (_mix.Length < into.Length) _mix = new Vector2[into.Length];
        var own = _mix.AsSpan(0, into.Length);
        own.Clear();
        foreach (var voice in _voices) Mix(voice, own);
        // The volume glides, or moving it would crackle.
        var step = (_volume - _heard) / own.Length;
        for (var i = 0; i < own.Length; i++) into[i] += own[i] * (_heard += step);
        _heard = _volume;
        Forget();
    }

    static void Mix(Voice voice, Span<Vector2> into)
    {
        try
        {
            voice.Mix(into);
        }
        catch (Exception error)
        {
            // A file can be damaged anywhere.
            Log.Exception(error, $"[AudioChannel] \"{voice.Clip.Name}\" breaks off");
            voice.End();
        }
    }

    internal void Skip(double seconds)
    {
        if (_voices.Count == 0) return;
        foreach (var voice in _voices) voice.Skip(seconds);
        Forget();
    }

    void Forget()
    {
        for (var i = _voices.Count - 1; i >= 0; i--)
        {
            if (!_voices[i].IsOver) continue;
            _voices[i].Dispose();
            _voices.RemoveAt(i);
        }
    }
}
