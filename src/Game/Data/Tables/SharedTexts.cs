namespace Brindlemoor.Game;

/// <summary>
/// Most small texts in the tables repeat: names of goods and stats, short numbers. Those seen lately are handed out again in place
/// of a new one. Threads may overwrite each other's entries; that only costs a text.
/// </summary>
static class SharedTexts
{
    const int Longest = 24;
    static readonly string?[] Lately = new string?[16384];

    public static string Get(ReadOnlySpan<char> text)
    {
        if (text.Length is 0 or > Longest) return text.ToString();
        ref var place = ref Lately[Hash(text) % (uint)Lately.Length];
        return place is { } known && text.SequenceEqual(known) ? known : place = text.ToString();
    }

    /// <summary>The parts of a text between separators.</summary>
    public static string[] Split(string text, char separator)
    {
        var parts = new string[text.AsSpan().Count(separator) + 1];
        var rest = text.AsSpan();
        for (var i = 0; i < parts.Length - 1; i++)
        {
            var end = rest.IndexOf(separator);
            parts[i] = Get(rest[..end]);
            rest = rest[(end + 1)..];
        }
        parts[^1] = Get(rest);
        return parts;
    }

    static uint Hash(ReadOnlySpan<char> text)
    {
        var hash = 2166136261u;
        foreach (var letter in text) hash = (hash ^ letter) * 16777619u;
        return hash ^ hash >> 15;
    }
}
