namespace Brindlemoor.Art;

public enum Wave { Sine, Triangle, Square, Noise }

/// <summary>One voice: it glides from one pitch to the other and dies away. Cut is where its brightness ends, in Hz.</summary>
public sealed record Voice(Wave Wave, double From, double To, double Seconds, double Gain = 0.5, double Start = 0, double Cut = 12000, double Attack = 0.003);

/// <summary>Short sounds as rows of voices, made when the game starts; 44.1 kHz, one channel, peak at -3 dB.</summary>
public static class Sounds
{
    const int Rate = 44100;
    static Voice[] Notes(Wave w, double each, double ring, params double[] hz) => [.. hz.Select((f, i) => new Voice(w, f, f, ring, 0.4, i * each, 6000))];

    public static readonly (string Name, Voice[] Voices)[] All =
    [
        ("Tap", [new(Wave.Sine, 900, 500, 0.05), new(Wave.Noise, 0, 0, 0.015, 0.2, Cut: 5000)]),
        ("Coin", [new(Wave.Triangle, 1319, 1319, 0.09, 0.4), new(Wave.Triangle, 1976, 1976, 0.32, 0.5, 0.07)]),
        ("Chop", [new(Wave.Noise, 0, 0, 0.05, 0.8, Cut: 2600), new(Wave.Sine, 260, 110, 0.09, 0.7)]),
        ("Hammer", [new(Wave.Triangle, 2100, 2060, 0.22, 0.3), new(Wave.Triangle, 3170, 3150, 0.14, 0.2), new(Wave.Noise, 0, 0, 0.02, 0.6, Cut: 7000)]),
        ("Hit", [new(Wave.Noise, 0, 0, 0.12, 0.7, Cut: 1800), new(Wave.Sine, 170, 55, 0.18, 0.9)]),
        ("Arrow", [new(Wave.Noise, 0, 0, 0.18, 0.5, Cut: 4200, Attack: 0.06), new(Wave.Sine, 420, 900, 0.12, 0.1)]),
        ("Heal", Notes(Wave.Sine, 0.07, 0.45, 784, 988, 1175, 1568)),
        ("LevelUp", Notes(Wave.Triangle, 0.1, 0.5, 523, 659, 784, 1047)),
        ("Error", [new(Wave.Square, 196, 185, 0.11, 0.25, 0, 1400), new(Wave.Square, 165, 147, 0.18, 0.25, 0.12, 1400)]),
    ];

    public static float[] Render(Voice[] voices)
    {
        var s = new double[(int)(Rate * (voices.Max(v => v.Start + v.Seconds) + 0.01))];
        var noise = new Random(5);
        foreach (var v in voices)
        {
            double phase = 0, low = 0, k = 1 - Math.Exp(-Math.Tau * v.Cut / Rate);
            int from = (int)(v.Start * Rate), n = (int)(v.Seconds * Rate);
            for (int i = 0; i < n; i++)
            {
                double t = (double)i / n, hz = v.From * Math.Pow(v.To / Math.Max(1, v.From), t);
                phase = (phase + (v.Wave == Wave.Noise ? 0 : hz) / Rate) % 1;
                double x = v.Wave switch { Wave.Sine => Math.Sin(Math.Tau * phase), Wave.Triangle => 1 - 4 * Math.Abs(phase - 0.5), Wave.Square => phase < 0.5 ? 1 : -1, _ => noise.NextDouble() * 2 - 1 };
                low += (x - low) * k;
                s[from + i] += low * v.Gain * Math.Min(1, i / (v.Attack * Rate)) * Math.Exp(-5 * t) * (1 - t);
            }
        }
        double peak = s.Max(Math.Abs);
        return [.. s.Select(x => (float)(x / peak * 0.7))];
    }

    public static void Wav(string path, float[] s)
    {
        using var w = new BinaryWriter(File.Create(path));
        w.Write("RIFF"u8); w.Write(36 + s.Length * 2); w.Write("WAVEfmt "u8); w.Write(16);
        w.Write((short)1); w.Write((short)1); w.Write(Rate); w.Write(Rate * 2); w.Write((short)2); w.Write((short)16);
        w.Write("data"u8); w.Write(s.Length * 2);
        foreach (float x in s) w.Write((short)(x * 32767));
    }
}
