using System.Globalization;

namespace Brindlemoor.Art;

/// <summary>Writing music as text: tunes as "D5:1 F#5:1.5 -:2 | ...", where a length stays until the next is given, and chords as "D | A/C# | Bm7".</summary>
static class Score
{
    static readonly Dictionary<string, int[]> Kinds = new() { [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["m7"] = [0, 3, 7, 10], ["add9"] = [0, 4, 7, 14], ["sus4"] = [0, 5, 7] };

    static int Tone(string name) => "C D EF G A B".IndexOf(name[0]) + (name.Length > 1 ? name[1] switch { '#' => 1, 'b' => -1, _ => 0 } : 0);
    static string[] Bars(string text) => text.Split('|', StringSplitOptions.TrimEntries);

    public static IEnumerable<Note> Tune(string text, double bar, int shift = 0, double force = 1)
    {
        double at = 0, beats = 1;
        foreach (string part in Bars(text))
        {
            double start = at;
            foreach (string token in part.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                string[] p = token.Split(':');
                if (p.Length > 1) beats = double.Parse(p[1], CultureInfo.InvariantCulture);
                if (p[0] != "-") yield return new(at, beats, 12 * (p[0][^1] - '0' + 1) + Tone(p[0]) + shift, force * (at == start ? 1.08 : 0.95));
                at += beats;
            }
            if (Math.Abs(at - start - bar) > 0.001) throw new FormatException($"A bar of {bar} beats lasts {at - start}: {part}");
        }
    }

    /// <summary>The tones of each bar's chord from low to high, the bass first.</summary>
    static List<int[]> Chords(string text, int octave) => [.. Bars(text).Select(c =>
    {
        string[] p = c.Split('/');
        int cut = p[0].Length > 1 && p[0][1] is '#' or 'b' ? 2 : 1;
        int root = Tone(p[0][..cut]), low = 12 * (octave + 1);
        int[] tones = Kinds[p[0][cut..]];
        // close to the middle, so that neighbouring chords don't jump
        int lift = root > 7 ? -12 : 0;
        return (int[])[low + Tone(p[^1]) + (Tone(p[^1]) > 7 ? -12 : 0), .. tones.Select(t => low + root + lift + t), .. tones.Select(t => low + root + lift + t + 12)];
    })];

    /// <summary>Chords taken apart: each step plays one of their tones (1 is the root, 0 the bass, -1 a rest).</summary>
    public static IEnumerable<Note> Broken(string chords, double bar, int octave, double step, params int[] steps) =>
        Chords(chords, octave)
            .SelectMany((c, n) => steps.Select((s, i) => (s, i)).Where(x => x.s >= 0)
                .Select(x => new Note(n * bar + x.i * step, step * 1.6, c[Math.Min(x.s, c.Length - 1)], x.i == 0 ? 1 : 0.78 + 0.1 * (x.i % 2))));

    public static IEnumerable<Note> Held(string chords, double bar, int octave) =>
        Chords(chords, octave).SelectMany((c, n) => c[1..((c.Length - 1) / 2 + 1)].Select(p => new Note(n * bar, bar, p)));

    /// <summary>The bass of each chord at these beats.</summary>
    public static IEnumerable<Note> Low(string chords, double bar, params double[] at) =>
        Chords(chords, 2).SelectMany((c, n) => at.Select((b, i) => new Note(n * bar + b, (i + 1 < at.Length ? at[i + 1] : bar) - b, i % 2 == 0 ? c[0] : c[0] + 7, i == 0 ? 1 : 0.8)));

    /// <summary>Something without a pitch: a sign for each step of a bar, x loud, o soft.</summary>
    public static IEnumerable<Note> Beat(int bars, double bar, string steps) =>
        from n in Enumerable.Range(0, bars) from i in Enumerable.Range(0, steps.Length) where steps[i] != '.' select new Note(n * bar + i * bar / steps.Length, 1, 60, steps[i] == 'x' ? 1 : 0.55);
}
