/*
 * Changes, tests and converts colours, giving back new values rather than altering the one passed
 * in. Setting hue, saturation or value goes through ToHsv, replaces one part, and returns through
 * FromHsv.
 */
using System.Numerics;

namespace Brindlemoor.Foundation;

public static class ColorExtensions
{
    public static Color SetR(this Color self, float value) => self with { R = value };
    public static Color SetG(this Color self, float value) => self with { G = value };
    public static Color SetB(this Color self, float value) => self with { B = value };
    public static Color SetA(this Color self, float value) => self with { A = value };

    // "hdr" lets channels pass 1.
    public static Color SetHue(this Color self, float hue, bool hdr = false) => FromHsv(ToHsv(self) with { X = hue }, hdr);
    /// <summary>
    /// A grey has hue 0, so giving it saturation turns it red.
    /// </summary>
    public static Color SetSaturation(this Color self, float saturation, bool hdr = false) => FromHsv(ToHsv(self) with { Y = saturation }, hdr);
    public static Color SetValue(this Color self, float value, bool hdr = false) => FromHsv(ToHsv(self) with { Z = value }, hdr);

    /// <summary>
    /// Text that can't be read gives the default colour instead of an exception.
    /// </summary>
    public static Color FromHex(string text) => Color.TryHex(text, out var color) ? color : default;
    /// <summary>"#RRGGBB".</summary>
    public static string ToHex(this Color self) => self.ToString()[..7];
    public static string ToString(Color self) => $"{self.R},{self.G},{self.B},{self.A}";

    /// <summary>From -1, black, over 0, unchanged, to 1, white.</summary>
    public static Color ChangeBrightness(this Color self, float correctionFactor)
    {
        // Moves a channel by a share of its way to 0 or 1: 0.4 becomes 0.2 at -0.5 and 0.7 at 0.5.
        float Change(float c) => correctionFactor < 0 ? c * (1 + correctionFactor) : c + (1 - c) * correctionFactor;
        return new Color(Change(self.R), Change(self.G), Change(self.B), self.A);
    }

    public static bool IsApproximatelyBlack(this Color self) => self is { R: <= MathConstants.Epsilon, G: <= MathConstants.Epsilon, B: <= MathConstants.Epsilon };
    public static bool IsApproximatelyWhite(this Color self) => self is { R: >= 1, G: >= 1, B: >= 1 };
    public static Color Opaque(this Color self) => self.WithAlpha(1);
    public static Color Invert(this Color self) => new(1 - self.R, 1 - self.G, 1 - self.B, self.A);
    public static Color Random() => new(Rand.Value, Rand.Value, Rand.Value);

    /// <summary>Hue, saturation and value, each a share.</summary>
    static Vector3 ToHsv(Color c)
    {
        var (max, min) = (Math.Max(c.R, Math.Max(c.G, c.B)), Math.Min(c.R, Math.Min(c.G, c.B)));
        var reach = max - min;
        // Greys leave here, before the divisions by reach.
        if (reach == 0) return new Vector3(0, 0, max);
        // Counts in sixths of the circle, starting at 0, 2 or 4 for red, green or blue as the
        // greatest channel.
        var hue = max == c.R ? (c.G - c.B) / reach : max == c.G ? 2 + (c.B - c.R) / reach : 4 + (c.R - c.G) / reach;
        // Reds leaning to blue come out negative, and Frac wraps them: -0.5 sixths becomes about
        // 0.917.
        return new Vector3((hue / 6).Frac(), reach / max, max);
    }

    static Color FromHsv(Vector3 hsv, bool hdr)
    {
        // The three channels share one curve, shifted by thirds. For pure green, hue 1/3, the
        // places are 2, 0 and 4, which give 0, 1 and 0.
        float Channel(float shift)
        {
            var place = (hsv.X + shift).Frac() * 6;
            var value = hsv.Z * (1 - hsv.Y * (1 - (MathF.Abs(place - 3) - 1).Clamp01()));
            return hdr ? value : value.Clamp01();
        }
        return new Color(Channel(0), Channel(2 / 3f), Channel(1 / 3f));
    }
}
