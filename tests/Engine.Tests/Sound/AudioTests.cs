/*
 * Checks playing, mixing, fading and loading of sounds by listening to the numbers instead of a
 * device. Level writes a WAV file of constant loudness and loads it, the test plays it on a
 * channel of the shared Audio, and Hear mixes the next stretch of samples. Because the level is
 * constant, one sample tells which sounds are playing and how loud. Time passes for the sounds by
 * as much as is mixed, or, as one test shows, by the frames of the game.
 */
using System.Numerics;

namespace Brindlemoor.Engine.Tests.Sound;

[Collection("Game")]
public sealed class AudioTests : IDisposable
{
    const int Rate = 44100;
    readonly TempFolder _folder = new();
    /// <summary>
    /// Fields are set from top to bottom, so the game exists before Audio.Shared is asked for.
    /// </summary>
    readonly GameLoop _game = new();
    readonly Audio _audio = Audio.Shared;

    public void Dispose()
    {
        _game.Dispose();
        _folder.Dispose();
    }

    /// <summary>A sound of one level, as a WAV file has it.</summary>
    AudioClip Level(float level, double seconds, int rate = Rate, int channels = 1, string name = "level")
    {
        var file = _folder.File(name + ".wav");
        using (var writer = new BinaryWriter(File.Create(file)))
        {
            // Counts values, not moments: 0.1 seconds in stereo at 44100 are 8820.
            var samples = (int)Math.Round(seconds * rate) * channels;
            writer.Write("RIFF"u8);
            writer.Write(40 + samples * 2);
            writer.Write("WAVEodd "u8);
            // A part of odd length that nobody knows, as recorders leave them.
            writer.Write(3);
            // The part says it has three bytes, but RIFF parts are padded to even length, so a
            // fourth follows. A reader that forgets the padding misses "fmt ".
            writer.Write("\0\0\0\0"u8);
            writer.Write("fmt "u8);
            writer.Write(16);
            // 1 stands for plain uncompressed samples.
            writer.Write((short)1);
            writer.Write((short)channels);
            writer.Write(rate);
            writer.Write(rate * channels * 2);
            writer.Write((short)(channels * 2));
            writer.Write((short)16);
            writer.Write("data"u8);
            writer.Write(samples * 2);
            // The right side is half as loud.
            for (var i = 0; i < samples; i++) writer.Write((short)(level * 32768 / (channels == 2 && i % 2 == 1 ? 2 : 1)));
        }
        return AudioClip.Load(file);
    }

    /// <summary>
    /// Each call goes on where the last one ended, so the calls of a test add up to its time.
    /// </summary>
    Vector2[] Hear(double seconds)
    {
        var samples = new Vector2[(int)Math.Round(seconds * Rate)];
        _audio.Mix(samples);
        return samples;
    }

    /// <summary>
    /// One channel is heard equally on both sides. At half the rate the file has 2205 samples,
    /// which must fill 4410 of the mix.
    /// </summary>
    [Theory]
    [InlineData(Rate, 1, 0.25f)]
    [InlineData(Rate, 2, 0.125f)]
    [InlineData(Rate / 2, 1, 0.25f)]
    public void A_sound_lasts_as_long_as_it_is_at_any_rate(int rate, int channels, float right)
    {
        var clip = Level(0.25f, 0.1, rate, channels);
        Assert.Equal(0.1f, clip.Seconds, 4);
        _audio.Effects.PlayOnce(clip);
        var heard = Hear(0.2);
        Assert.Equal(new Vector2(0.25f, right), heard[100]);
        // Counts the loud samples: 4410 of the 8820 mixed make 0.1 seconds.
        Assert.Equal(0.1, heard.Count(s => s.X > 0.2f) / (double)Rate, 3);
        Assert.False(_audio.Effects.IsPlaying);
    }

    [Fact]
    public void Short_sounds_overlap_but_one_alone_does_not_pile_up()
    {
        var (a, b) = (Level(0.1f, 1, name: "a"), Level(0.1f, 1, name: "b"));
        _audio.Effects.PlayOnce(a);
        _audio.Effects.PlayOnce(b);
        _audio.Effects.PlayOnce(b);
        // a and b give 0.2. The second b, started in the same instant, adds nothing, or it would
        // be 0.3.
        Assert.Equal(0.2f, Hear(0.05)[^1].X, 3);
        for (var i = 0; i < 10; i++)
        {
            _audio.Effects.PlayOnce(a);
            Hear(0.05);
        }
        // Nothing has ended by now, since the clips last a second and 0.55 have passed. Of the
        // 0.5, b makes 0.1, which leaves four a's out of eleven started.
        Assert.Equal(0.5f, Hear(0.01)[^1].X, 3);
    }

    [Fact]
    public void Music_loops_and_crossfades()
    {
        _audio.Music.Play(Level(0.4f, 0.1, name: "old"));
        // Still heard after a second though the clip lasts 0.1, so it loops.
        Assert.Equal(0.4f, Hear(1)[^1].X, 3);
        _audio.Music.Play(Level(0.2f, 0.1, name: "new"), fade: 0.5f);
        // Halfway through the fade both count half: 0.2 of the old and 0.1 of the new.
        Assert.Equal(0.3f, Hear(0.25)[^1].X, 3);
        Assert.Equal(0.2f, Hear(0.5)[^1].X, 3);
        _audio.Music.Stop(0.5f);
        Assert.Equal(0.1f, Hear(0.25)[^1].X, 3);
        Hear(0.5);
        Assert.False(_audio.Music.IsPlaying);
    }

    [Fact]
    public void A_muted_channel_is_silent_and_music_begins_anew_after_it()
    {
        var clip = Level(0.4f, 1);
        foreach (var channel in new[] { _audio.Loops, _audio.Music })
        {
            channel.Play(clip);
            channel.Enabled = false;
            Hear(0.1);
            // A sound started on a muted channel must be neither heard now nor caught up on later.
            channel.PlayOnce(clip);
            Assert.Equal(0, Hear(0.1)[^1].X);
            channel.Enabled = true;
        }
        // Only 0.4 seconds of the one-second clip have passed at most, so Loops is silent because
        // muting ended its sound, not because the clip ran out.
        Assert.Equal((true, false), (_audio.Music.IsPlaying, _audio.Loops.IsPlaying));
    }

    [Fact]
    public void Volume_is_that_of_its_channel_and_loud_sounds_are_not_cut_off()
    {
        _audio.Music.Volume = 0.5f;
        _audio.Music.Play(Level(0.4f, 1, name: "quiet"));
        Hear(0.1);
        Assert.Equal(0.2f, Hear(0.1)[^1].X, 3);
        _audio.Loops.Play(Level(0.9f, 1, name: "loud"));
        // 0.2 and 0.9 add up to 1.1. The mix has to be pressed below 1 rather than cut off there,
        // yet stay at least as loud as the loud clip alone.
        Assert.InRange(Hear(0.1)[^1].X, 0.9f, 0.9999f);
    }

    [Fact]
    public void Without_a_device_clips_end_when_they_would_have()
    {
        _audio.Effects.PlayOnce(Level(0.1f, 0.1));
        _audio.Music.Play(Level(0.1f, 0.1));
        // Nothing is mixed here; the frames alone move the sounds on. After 0.09 seconds the clip
        // still plays, after 0.11 it is over, while music has begun again.
        _game.Frame(0.09);
        Assert.True(_audio.Effects.IsPlaying);
        _game.Frame(0.02);
        Assert.Equal((false, true), (_audio.Effects.IsPlaying, _audio.Music.IsPlaying));
    }

    [Fact]
    public void Packed_music_is_heard_and_loops()
    {
        var clip = AudioClip.Load(Path.Combine(AppContext.BaseDirectory, "Sound", "tone.ogg"));
        Assert.Equal(0.3f, clip.Seconds, 2);
        _audio.Music.Play(clip);
        var heard = Hear(3);
        // 441 waves a second cross zero upwards 441 times.
        var waves = heard.Zip(heard.Skip(1)).Count(pair => pair.First.X < 0 && pair.Second.X >= 0);
        // Three seconds at 441 waves make 1323. The range leaves room for waves lost or gained
        // where the loop joins; played once, the clip would give only about 132.
        Assert.InRange(waves, 1290, 1340);
    }

    [Fact]
    public void Missing_and_broken_files_are_logged_once_and_silent()
    {
        Directory.CreateDirectory(_folder.File("sounds"));
        var whole = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Sound", "tone.ogg"));
        File.WriteAllBytes(_folder.File("sounds/Cut.ogg"), whole[..60]);
        File.WriteAllText(_folder.File("sounds/Text.wav"), "RIFF0000WAVEdata");
        Sprites.Folder = _folder.Path;
        var lines = new List<string>();
        using var _ = Log.Listen(line => lines.Add(line.Text));
        // "Cut" is asked for twice, and its failure must be remembered and not logged again.
        // Whatever FindSound returns for these goes straight to PlayOnce, which must bear it.
        foreach (var name in new[] { "Cut", "Text", "Missing", "Cut" }) _audio.Effects.PlayOnce(_audio.FindSound(name));
        // Takes the first quoted word of each line, so a message has to name the sound in quotes.
        Assert.Equal(["Cut", "Text", "Missing"], lines.Select(l => l.Split('"')[1]));
        Assert.False(_audio.Effects.IsPlaying);
    }
}
