using System.Diagnostics.CodeAnalysis;

namespace Brindlemoor.Game;

/// <summary>Small questions about texts.</summary>
public static class StringExtension
{
    const char ByteOrderMark = '\uFEFF';

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);
    public static bool IsNotNullEmpty([NotNullWhen(true)] this string? text) => !string.IsNullOrEmpty(text);

    /// <summary>A text that came from a file or a server, without the mark that may stand before it.</summary>
    public static string RemoveZeroWidthSpace(this string input) => input.StartsWith(ByteOrderMark) ? input[1..] : input;

    /// <summary>Nothing else parts its lines.</summary>
    public static string BreakAtCommas(this string text) => text.Replace(' ', '\u00A0').Replace(",\u00A0", ", ");

    /// <summary>No word stands alone in the last line.</summary>
    public static string KeepLastWordsTogether(this string text) => text.LastIndexOf(' ') is > 0 and var last ? text[..last] + '\u00A0' + text[(last + 1)..] : text;
}
