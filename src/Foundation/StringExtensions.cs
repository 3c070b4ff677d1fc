/*
 * Turns texts into numbers, vectors, colours, hashes and other texts, and checks their form. The
 * methods are extensions without shared changing state; the lists and patterns they use are fixed.
 * Simple numbers and vectors fall back to a default when they can't be read, while colours,
 * Base64, unzipping and decryption throw on malformed input. Compress and Decompress belong
 * together, as do Encrypt and Decrypt: each pair must agree on its format, so change both sides at
 * once.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.IO.Compression;
using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Brindlemoor.Foundation;

/// <summary>What can be made of a text, and asked about it.</summary>
public static partial class StringExtensions
{
    static readonly string[] TrueValues = ["true", "ok", "yes", "1"];

    /// <summary>
    /// Case doesn't matter, but spaces do: "Yes" is true, " yes" is false.
    /// </summary>
    public static bool ToBoolean(this string self) => TrueValues.Contains(self.ToLowerInvariant());
    /// <summary>
    /// UTF-16 with two bytes for each char, unlike the hashes and Base64 here, which work on UTF-8.
    /// </summary>
    public static byte[] ToByteArray(this string self) => Encoding.Unicode.GetBytes(self);
    public static int ToInt(this string str) => int.TryParse(str, out var value) ? value : 0;
    /// <summary>
    /// The invariant culture keeps the point as decimal sign on every device, which Components
    /// needs, as it splits at commas.
    /// </summary>
    public static float ToFloat(this string self) => float.TryParse(self, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0;

    // Vectors are numbers with commas between them, each perhaps with an f; another count of numbers is no vector.
    public static Vector2 ToVector2(this string self) => Components(self) is [var x, var y] ? new Vector2(x, y) : default;
    public static Vector3 ToVector3(this string self) => Components(self) is [var x, var y, var z] ? new Vector3(x, y, z) : default;
    public static Vector4 ToVector4(this string self) => Components(self) is [var x, var y, var z, var w] ? new Vector4(x, y, z, w) : default;
    /// <summary>
    /// What can't be read becomes the identity, a rotation that turns nothing, and not the default
    /// of all zeros.
    /// </summary>
    public static Quaternion ToQuaternion(this string self) => Components(self) is [var x, var y, var z, var w] ? new Quaternion(x, y, z, w) : Quaternion.Identity;

    /// <summary>Reads "#RRGGBB", "0xRRGGBBAA" and "(r, g, b, a)".</summary>
    public static Color ToColor(this string self)
    {
        if (self.Contains("0x") || self.Contains('#'))
        {
            var digits = self.Replace("0x", "").Replace("#", "");
            // Two hex digits make one channel: "#FF8000" gives 255/255 = 1, 128/255 = about 0.5
            // and 0. Only with eight digits is there an alpha to read; otherwise it is 1.
            float Channel(int at) => Convert.ToByte(digits.Substring(at, 2), 16) / 255f;
            return new Color(Channel(0), Channel(2), Channel(4), digits.Length == 8 ? Channel(6) : 1);
        }
        // The first and last characters are cut off as brackets, unseen. A text without a comma
        // has no parts and ends as the default colour.
        var parts = self.Contains(',') ? self[1..^1].Split(',') : [];
        return parts.Length < 3 ? default : new Color(float.Parse(parts[0]), float.Parse(parts[1]), float.Parse(parts[2]), parts.Length == 4 ? float.Parse(parts[3]) : 0);
    }

    public static string ToMD5(this string self) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(self)));
    public static string ToBase64(this string self) => Convert.ToBase64String(Encoding.UTF8.GetBytes(self));
    public static string FromBase64(this string self) => Encoding.UTF8.GetString(Convert.FromBase64String(self));
    /// <summary>
    /// The key repeats along the text, and a second pass with the same key restores it. The key
    /// needs at least one character, as its length is the divisor.
    /// </summary>
    public static string Xor(this string self, string key) => string.Concat(self.Select((c, i) => (char)(c ^ key[i % key.Length])));
    /// <summary>
    /// Adding before multiplying makes the order of characters count, and overflow simply wraps.
    /// The result is the same in every run, which string.GetHashCode doesn't promise.
    /// </summary>
    public static ulong CalculateHash(this string self) => self.Aggregate(0x2AAAAAAAAAAAAB67ul, (hash, c) => unchecked((hash + c) * 0x2AAAAAAAAAAAAB6Ful));

    /// <summary>
    /// The first letter becomes large as well: "main_menu-item" turns into "Main Menu Item" and
    /// then "MainMenuItem".
    /// </summary>
    public static string ToCamelCase(this string self) =>
        CultureInfo.InvariantCulture.TextInfo.ToTitleCase(self.Replace('-', ' ').Replace('_', ' ')).Replace(" ", "");
    /// <summary>
    /// Each inner capital gets a space, even in a row of them: "maxHP" becomes "Max H P".
    /// </summary>
    public static string ToWords(this string self) => InnerCapital().Replace(self, " $1").Capitalized();
    public static string Capitalized(this string? self) => string.IsNullOrEmpty(self) ? "" : char.ToUpper(self[0]) + self[1..];

    public static string? FromCamelCase(this string? self)
    {
        if (string.IsNullOrEmpty(self)) return self;
        // WordStart parts a run of capitals from the word after it, then WordEnd parts small
        // letters from what follows: "maxHPValue" becomes "maxHP Value", then "max HP Value", and
        // in the end "Max hp value".
        var words = WordEnd().Replace(WordStart().Replace(self, "$1 $2"), "$1 $2");
        return char.ToUpperInvariant(words[0]) + words[1..].ToLowerInvariant();
    }

    /// <summary>
    /// Characters are exchanged by position, so newChars must be at least as long as originalChars.
    /// Of a character listed twice, the first place counts.
    /// </summary>
    public static string ReplaceChars(this string self, string originalChars, string newChars) =>
        string.Concat(self.Select(c => originalChars.IndexOf(c) is >= 0 and var at ? newChars[at] : c));

    public static string Reverse(this string self) => string.Create(self.Length, self, static (span, text) =>
    {
        text.CopyTo(span);
        span.Reverse();
    });

    /// <summary>
    /// Which characters are invalid depends on the platform, so the same text can give different
    /// names.
    /// </summary>
    public static string RemoveInvalidFileCharacters(this string self) => string.Concat(self.Split(Path.GetInvalidFileNameChars())).Trim();

    public static bool IsIndexValid(this string? self, int index) => self is not null && index >= 0 && index < self.Length;
    /// <summary>A letter, then so many letters or digits.</summary>
    public static bool IsValidLatinUsername(this string self, int min = 6, int max = 12) =>
        self.Length > min && self.Length <= max + 1 && char.IsAsciiLetter(self[0]) && self.All(char.IsAsciiLetterOrDigit);
    public static bool IsValidEmail(this string self) => Mail().IsMatch(self);
    /// <summary>
    /// Null and empty give '\0', where LINQ's First would throw.
    /// </summary>
    public static char First(this string? self) => string.IsNullOrEmpty(self) ? '\0' : self[0];
    public static char Last(this string? self) => string.IsNullOrEmpty(self) ? '\0' : self[^1];

    /// <summary>Base64 of the length in four bytes and the text, zipped.</summary>
    public static string Compress(this string self)
    {
        var text = Encoding.UTF8.GetBytes(self);
        var packed = new MemoryStream();
        // Counts the UTF-8 bytes, not the characters, as Decompress compares it with the unzipped
        // bytes.
        packed.Write(BitConverter.GetBytes(text.Length));
        // The zip has to be closed before ToArray, since closing writes its last bytes. It closes
        // the memory stream too, but ToArray still works then.
        using (var zip = new GZipStream(packed, CompressionLevel.Optimal)) zip.Write(text);
        return Convert.ToBase64String(packed.ToArray());
    }

    public static string Decompress(this string self)
    {
        var packed = Convert.FromBase64String(self);
        var length = BinaryPrimitives.ReadInt32LittleEndian(packed);
        // The zipped part begins after the four bytes of the length.
        using var zip = new GZipStream(new MemoryStream(packed, 4, packed.Length - 4), CompressionMode.Decompress);
        // The length is read and not believed: a damaged one must not claim all memory.
        using var text = new MemoryStream();
        zip.CopyTo(text);
        return text.Length == length ? Encoding.UTF8.GetString(text.ToArray()) : throw new InvalidDataException("The text is cut.");
    }

    /// <summary>An old cipher, for texts that have to be read elsewhere; no protection for secrets.</summary>
    public static string Encrypt(this string self, string passphrase)
    {
        using var cipher = Cipher(passphrase);
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(self), PaddingMode.PKCS7)).Replace("+", "KKK").Replace("/", "JJJ");
    }

    public static string Decrypt(this string self, string passphrase)
    {
        using var cipher = Cipher(passphrase);
        return Encoding.UTF8.GetString(cipher.DecryptEcb(Convert.FromBase64String(self.Replace("KKK", "+").Replace("JJJ", "/")), PaddingMode.PKCS7));
    }

    /// <summary>How many letters have to be put in, taken out or changed to make one text of the other.</summary>
    public static int Similarity(this string self, string comparison)
    {
        // One row of the edit distance table, reused for each character of self. At first it says
        // what it costs to make the start of comparison out of nothing: 0, 1, 2 and so on. "cat"
        // against "cart" ends with 1 in the last place.
        var row = Enumerable.Range(0, comparison.Length + 1).ToArray();
        for (var i = 1; i <= self.Length; i++)
        {
            // The value diagonally above, saved before row[0] is overwritten; the inner loop does
            // the same with row[j].
            var corner = row[0];
            row[0] = i;
            for (var j = 1; j <= comparison.Length; j++)
            {
                var changed = corner + (self[i - 1] == comparison[j - 1] ? 0 : 1);
                corner = row[j];
                // Here row[j] is still from the line above, for a letter taken out, and row[j - 1]
                // already from this one, for a letter put in.
                row[j] = Math.Min(changed, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }

    /// <summary>The size of the text as it is drawn.</summary>
    public static Rect GetRect(this string self, float size = 10, bool bold = false)
    {
        // With endless width no line is wrapped for lack of room.
        var drawn = new TextLayout().Measure(self, new TextStyle { Size = size, Bold = bold }, float.PositiveInfinity);
        return new Rect(0, 0, drawn.X, drawn.Y);
    }

    /// <summary>
    /// A part that is no number counts as 0 but still counts: "1f, x" gives two components, 1 and
    /// 0.
    /// </summary>
    static float[] Components(string text) => [.. text.Replace("f", "").Split(',').Select(ToFloat)];

    /// <summary>
    /// MD5 gives 16 bytes, and 8 more make the 24 of a TripleDES key. The same passphrase leads to
    /// the same key, on which Decrypt relies. The caller disposes of the cipher.
    /// </summary>
    static TripleDES Cipher(string passphrase)
    {
        var cipher = TripleDES.Create();
        var key = MD5.HashData(Encoding.UTF8.GetBytes(passphrase));
        // Of the three keys the last is the first again.
        cipher.Key = [.. key, .. key[..8]];
        return cipher;
    }

    [GeneratedRegex(@"(\B[A-Z])")] private static partial Regex InnerCapital();
    [GeneratedRegex(@"(\P{Ll})(\P{Ll}\p{Ll})")] private static partial Regex WordStart();
    [GeneratedRegex(@"(\p{Ll})(\P{Ll})")] private static partial Regex WordEnd();
    [GeneratedRegex(@"[a-zA-Z.-_]+@[a-zA-Z.-_]+")] private static partial Regex Mail();
}
