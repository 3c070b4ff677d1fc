using System.Globalization;

namespace Brindlemoor.Engine;

/// <summary>
/// Finds where a line may end: after spaces and hyphens, between Chinese and Japanese characters, between Thai words.
/// Korean breaks at its spaces.
/// </summary>
static class LineBreaks
{
    enum Kind : byte { Letter, Digit, Space, Gap, Glue, Opening, Closing, Hyphen, Ideograph, Mark }

    /// <summary>Tells for each character whether a line may end before it.</summary>
    public static void Find(string text, Span<bool> mayBreak)
    {
        var before = Kind.Glue;
        var thai = false;
        for (var i = 0; i < text.Length; i++)
        {
            var kind = Of(text[i]);
            mayBreak[i] = i > 0 && MayBreak(before, kind);
            thai |= IsThai(text[i]);
            if (kind != Kind.Mark) before = kind == Kind.Hyphen && !(i > 0 && char.IsLetter(text[i - 1])) ? Kind.Letter : kind;
        }
        if (!thai) return;
        for (var i = 1; i < text.Length; i++)
            if (IsThai(text[i - 1]) && IsThai(text[i]) && Of(text[i]) == Kind.Letter && ThaiWords.EndBefore(text, i)) mayBreak[i] = true;
    }

    /// <summary>A word that is too long for its line may end before this character, as nothing is torn from its letter.</summary>
    public static bool MayTear(string text, int at) => at >= text.Length || !char.IsLowSurrogate(text[at]) && Of(text[at]) is not (Kind.Mark or Kind.Closing);

    static bool MayBreak(Kind before, Kind next)
    {
        if (next is Kind.Mark or Kind.Glue or Kind.Space or Kind.Gap) return false;
        if (before is Kind.Space or Kind.Gap) return true;
        if (before is Kind.Glue or Kind.Opening || next == Kind.Closing) return false;
        if (before == Kind.Hyphen) return next is Kind.Letter or Kind.Ideograph;
        return before == Kind.Ideograph || next == Kind.Ideograph;
    }

    static bool IsThai(char c) => c is >= '\u0E00' and <= '\u0E7F';

    // What can't begin a line in Chinese and Japanese, beside all closing marks.
    const string Clinging = "ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶー々ゝゞヽヾ・、。，．：；！？～%％℃°¢ๆฯ";

    static Kind Of(char c)
    {
        if (c is >= 'a' and <= 'z' or >= 'A' and <= 'Z') return Kind.Letter;
        if (c is >= '0' and <= '9') return Kind.Digit;
        if (c is ' ' or '\t' or '\u3000') return Kind.Space;
        if (c == '\u200B') return Kind.Gap;
        if (c is '\u00A0' or '\u202F' or '\u2060' or '\uFEFF') return Kind.Glue;
        if (c is '-' or '\u2010' or '–' or '—') return Kind.Hyphen;
        if (c == '\u200D' || char.IsLowSurrogate(c)) return Kind.Mark;
        if (Clinging.Contains(c)) return Kind.Closing;
        if (c is >= '\u2E80' and <= '\u2FDF' or >= '\u3040' and <= '\u30FF' or >= '\u3100' and <= '\u312F' or >= '\u3400' and <= '\u9FFF' or >= '\uF900' and <= '\uFAFF'
            || c is >= '\uD840' and <= '\uD88F') return Kind.Ideograph;
        return char.GetUnicodeCategory(c) switch
        {
            UnicodeCategory.OpenPunctuation or UnicodeCategory.InitialQuotePunctuation => Kind.Opening,
            UnicodeCategory.ClosePunctuation or UnicodeCategory.FinalQuotePunctuation => Kind.Closing,
            UnicodeCategory.OtherPunctuation when c is '.' or ',' or '!' or '?' or ':' or ';' or '…' or '،' or '؟' => Kind.Closing,
            UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.SpacingCombiningMark => Kind.Mark,
            _ => Kind.Letter,
        };
    }
}

/// <summary>
/// Thai writes its words without spaces. Weights of the letters around a place, learned from real texts, tell whether a
/// word ends there.
/// </summary>
static class ThaiWords
{
    // Where the letters of a group lie, from the place that is asked about.
    static readonly (string Name, int From, int Length)[] Groups =
    [
        ("UW1", -3, 1), ("UW2", -2, 1), ("UW3", -1, 1), ("UW4", 0, 1), ("UW5", 1, 1), ("UW6", 2, 1),
        ("BW1", -2, 2), ("BW2", -1, 2), ("BW3", 0, 2), ("TW1", -3, 3), ("TW2", -2, 3), ("TW3", -1, 3), ("TW4", 0, 3),
    ];

    [OutlivesRuns("The list of words is a file that doesn't change.")]
    static readonly Lazy<(Dictionary<string, int>[] Weights, int Sum)> Model = new(Load);

    public static bool EndBefore(string text, int at)
    {
        var (weights, sum) = Model.Value;
        var score = 0;
        for (var i = 0; i < Groups.Length; i++)
        {
            var from = at + Groups[i].From;
            if (from < 0 || from + Groups[i].Length > text.Length) continue;
            if (weights[i].GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text.AsSpan(from, Groups[i].Length), out var weight)) score += weight;
        }
        return score * 2 > sum;
    }

    static (Dictionary<string, int>[], int) Load()
    {
        var weights = new Dictionary<string, int>[Groups.Length];
        for (var i = 0; i < weights.Length; i++) weights[i] = [];
        using var file = new StreamReader(typeof(ThaiWords).Assembly.GetManifestResourceStream("thai-words.csv")!);
        var rows = new CsvReader(file.ReadToEnd());
        rows.Read();
        while (rows.Read()) weights[Array.FindIndex(Groups, g => g.Name == rows[0])][rows[1]] = int.Parse(rows[2], CultureInfo.InvariantCulture);
        return (weights, weights.Sum(group => group.Values.Sum()));
    }
}
