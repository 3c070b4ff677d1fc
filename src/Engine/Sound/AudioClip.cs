/*
 * Turns the bytes of a sound file into a clip that hands out independent sources of sample pairs.
 * Load tells the format by the first bytes. The sources of a WAV clip share one unpacked array,
 * while those of an OGG clip share the packed bytes and decode them with a reader each. As every
 * source has its own position, voices don't disturb one another. A voice opens one, calls Next
 * until it answers false, and then ends or calls Rewind.
 */
using System.Buffers.Binary;
using System.Numerics;
using NVorbis;

namespace Brindlemoor.Engine;

/// <summary>A sound or a piece of music that can be played any number of times at once.</summary>
public sealed class AudioClip
{
    readonly Func<AudioSource> _open;

    AudioClip(string name, int rate, double seconds, Func<AudioSource> open) => (Name, Rate, Seconds, _open) = (name, rate, (float)seconds, open);

    public string Name { get; }
    public float Seconds { get; }
    internal int Rate { get; }

    /// <summary>Reads a WAV file, or an OGG file, which is unpacked while it plays.</summary>
    /// <exception cref="InvalidDataException">It is neither, or damaged.</exception>
    public static AudioClip Load(string file)
    {
        var bytes = File.ReadAllBytes(file);
        var name = Path.GetFileNameWithoutExtension(file);
        return bytes.AsSpan().StartsWith("OggS"u8) ? FromVorbis(name, bytes) : FromWave(name, bytes);
    }

    internal AudioSource Open() => _open();

    static AudioClip FromVorbis(string name, byte[] bytes)
    {
        try
        {
            // This reader only tells rate and length and is gone before anything plays. Damage
            // further in shows later, when a source's Next throws.
            using var reader = new VorbisReader(new MemoryStream(bytes));
            return new AudioClip(name, reader.SampleRate, reader.TotalTime.TotalSeconds, () => new VorbisSource(bytes));
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            throw new InvalidDataException($"It is no sound in Vorbis format: {error.Message}", error);
        }
    }

    static AudioClip FromWave(string name, ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length < 12 || !bytes.StartsWith("RIFF"u8) || !bytes[8..].StartsWith("WAVE"u8)) throw new InvalidDataException("It is neither WAV nor OGG.");
        int channels = 0, rate = 0;
        for (var rest = bytes[12..]; rest.Length >= 8;)
        {
            // A part that claims more than is left is cut to the rest: 1000 claimed with 508 bytes
            // left gives 500. So a file that broke off still plays, and the casts to int can't
            // overflow.
            var length = Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]), (uint)(rest.Length - 8));
            var part = rest.Slice(8, (int)length);
            if (rest.StartsWith("fmt "u8) && part.Length >= 16)
            {
                if (BinaryPrimitives.ReadInt16LittleEndian(part) != 1 || BinaryPrimitives.ReadInt16LittleEndian(part[14..]) != 16)
                    throw new InvalidDataException("Only WAV files with whole numbers of 16 bits can be played.");
                channels = BinaryPrimitives.ReadInt16LittleEndian(part[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(part[4..]);
            }
            else if (rest.StartsWith("data"u8) && channels is 1 or 2 && rate > 0)
            {
                // Reached only once a format part has given channels and rate; sound data ahead of
                // it is passed over like any unknown part.
                var samples = Unpack(part, channels);
                return new AudioClip(name, rate, samples.Length / (double)rate, () => new MemorySource(samples));
            }
            // Parts begin at even places.
            rest = rest[Math.Min(rest.Length, 8 + (int)length + ((int)length & 1))..];
        }
        throw new InvalidDataException("There is no sound in it.");
    }

    static Vector2[] Unpack(ReadOnlySpan<byte> data, int channels)
    {
        // The division drops an unfinished last pair: 10 bytes in stereo make 2 samples.
        var samples = new Vector2[data.Length / (2 * channels)];
        for (var i = 0; i < samples.Length; i++)
        {
            var at = data[(i * 2 * channels)..];
            // With one channel the second offset is 0, so both sides get the same number; with two
            // it is 2. Dividing brings 16384 to 0.5 and -32768 to -1.
            samples[i] = new Vector2(BinaryPrimitives.ReadInt16LittleEndian(at), BinaryPrimitives.ReadInt16LittleEndian(at[(2 * (channels - 1))..])) / 32768f;
        }
        return samples;
    }
}

/// <summary>Gives out a clip's samples, left and right, one after another.</summary>
abstract class AudioSource : IDisposable
{
    /// <summary>False at the end.</summary>
    public abstract bool Next(out Vector2 sample);
    /// <summary>
    /// The following Next gives the first sample again, or false if there is none, by which a
    /// looping voice knows to end.
    /// </summary>
    public abstract void Rewind();
    public virtual void Dispose() { }
}

sealed class MemorySource(Vector2[] samples) : AudioSource
{
    int _next;

    public override bool Next(out Vector2 sample)
    {
        // At the end the position stays, so it answers false with silence until Rewind.
        var more = _next < samples.Length;
        sample = more ? samples[_next++] : default;
        return more;
    }

    public override void Rewind() => _next = 0;
}

sealed class VorbisSource(byte[] bytes) : AudioSource
{
    readonly VorbisReader _reader = new(new MemoryStream(bytes));
    readonly float[] _chunk = new float[4096];
    /// <summary>
    /// Both count single numbers in the chunk, not pairs.
    /// </summary>
    int _next, _length;

    public override bool Next(out Vector2 sample)
    {
        sample = default;
        var channels = _reader.Channels;
        if (_next + channels > _length)
        {
            // Asks for whole groups only, such as 4092 numbers for 6 channels, so none is split
            // between two chunks.
            _length = _reader.ReadSamples(_chunk, 0, _chunk.Length / channels * channels);
            _next = 0;
            if (_length < channels) return false;
        }
        // One channel goes to both sides; of more than two, the first two are heard.
        sample = new Vector2(_chunk[_next], _chunk[_next + (channels > 1 ? 1 : 0)]);
        _next += channels;
        return true;
    }

    public override void Rewind()
    {
        _reader.SeekTo(0);
        // Empties the chunk, or its old rest would be heard before the beginning.
        _next = _length = 0;
    }

    public override void Dispose() => _reader.Dispose();
}
