namespace Brindlemoor.Game;

/// <summary>Texts that players read, by their key, and small questions about texts.</summary>
public static class StringExtension
{
    public static bool IsNullOrEmpty(this string? text) => string.IsNullOrEmpty(text);
    public static bool IsNotNullEmpty([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] this string? text) => !string.IsNullOrEmpty(text);
}
