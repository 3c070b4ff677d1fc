using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Brindlemoor.Engine;

/// <summary>Gives samples to the machine's loudspeaker whenever it asks for more.</summary>
sealed unsafe class AudioDevice : IDisposable
{
    public delegate void Mixer(Span<Vector2> into);

    readonly Mixer _mixer;
    readonly GCHandle _self;
    readonly SDL_AudioStream* _stream;
    Vector2[] _buffer = new Vector2[2048];
    bool _failed;

    AudioDevice(Mixer mixer)
    {
        _mixer = mixer;
        _self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = AudioChannel.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(_self));
    }

    /// <summary>None when the machine has no sound.</summary>
    public static AudioDevice? TryOpen(Mixer mixer)
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            Log.Info($"[AudioDevice] The game is silent: {SDL_GetError()}.");
            return null;
        }
        var device = new AudioDevice(mixer);
        if (device._stream != null && SDL_ResumeAudioStreamDevice(device._stream)) return device;
        Log.Info($"[AudioDevice] The game is silent: {SDL_GetError()}.");
        // The system's sound stays open: it tells when a loudspeaker is plugged in.
        device.Close();
        // Those that are there already were of no use.
        SDL_PumpEvents();
        SDL_FlushEvent((uint)SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED);
        return null;
    }

    public void Dispose()
    {
        Close();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    void Close()
    {
        // Waits until the last call has returned.
        if (_stream != null) SDL_DestroyAudioStream(_stream);
        _self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint self, SDL_AudioStream* stream, int bytes, int total) => ((AudioDevice)GCHandle.FromIntPtr(self).Target!).Feed(stream, bytes);

    void Feed(SDL_AudioStream* stream, int bytes)
    {
        if (bytes <= 0) return;
        var count = (bytes + sizeof(Vector2) - 1) / sizeof(Vector2);
        if (_buffer.Length < count) _buffer = new Vector2[count];
        var samples = _buffer.AsSpan(0, count);
        try
        {
            if (_failed) samples.Clear();
            else _mixer(samples);
        }
        catch (Exception error)
        {
            // Nothing may escape into the system's thread, and a broken sound would break again at once.
            _failed = true;
            samples.Clear();
            Log.Exception(error, "[AudioDevice] the game is silent from now on");
        }
        fixed (Vector2* start = samples) SDL_PutAudioStreamData(stream, (nint)start, count * sizeof(Vector2));
    }
}
