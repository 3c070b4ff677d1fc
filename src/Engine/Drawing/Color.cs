using System.Globalization;
using System.Numerics;

namespace Brindlemoor.Engine;

/// <summary>A colour by its shares of red, green, blue and opacity, 0 to 1, not multiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(1, 1, 1, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Hex(string text) =>
        TryHex(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour.");

    public static bool TryHex(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.Length is not (7 or 9) || text[0] != '#') return false;
        if (!uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var n)) return false;
        if (text.Length == 7) n = n << 8 | 0xFF;
        color = new Color((n >> 24) / 255f, (n >> 16 & 255) / 255f, (n >> 8 & 255) / 255f, (n & 255) / 255f);
        return true;
    }

    public Color WithAlpha(float a) => this with { A = a };
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>"#RRGGBBAA".</summary>
    public override string ToString() => $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    /// <summary>Four bytes, red first, colours multiplied with the opacity: what the sheets and the batcher hold.</summary>
    public uint Premultiplied()
    {
        // Each corner on the screen asks for it.
        var bytes = Vector4.Round(Vector4.Clamp(new Vector4(R * A, G * A, B * A, A), Vector4.Zero, Vector4.One) * 255);
        return (uint)((int)bytes.X | (int)bytes.Y << 8 | (int)bytes.Z << 16 | (int)bytes.W << 24);
    }

    static int Byte(float share) => (int)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}
