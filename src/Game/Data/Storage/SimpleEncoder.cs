using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace Brindlemoor.Game;

/// <summary>
/// Seals texts with a password. The result is Base64 of a salt, an initialisation vector (32 random bytes each) and the
/// UTF-8 text under Rijndael with blocks and key of 256 bits, chained and padded (PKCS#7).
/// </summary>
public sealed class SimpleEncoder(string password) : IEncoder
{
    const int Keysize = 256, DerivationIterations = 1000, Bytes = Keysize / 8;

    // A wrong password can hit a valid padding by chance; then the text is no UTF-8.
    static readonly UTF8Encoding Utf8 = new(false, true);

    public string Encode(string data)
    {
        var head = RandomNumberGenerator.GetBytes(2 * Bytes);
        var body = Run(true, head.AsSpan(0, Bytes), head[Bytes..], Utf8.GetBytes(data));
        return Convert.ToBase64String([.. head, .. body]);
    }

    /// <exception cref="CryptographicException">The text was damaged or sealed with another password.</exception>
    public string Decode(string data)
    {
        try
        {
            var all = Convert.FromBase64String(data);
            if (all.Length < 3 * Bytes) throw new CryptographicException("The entry is cut.");
            return Utf8.GetString(Run(false, all.AsSpan(0, Bytes), all[Bytes..(2 * Bytes)], all[(2 * Bytes)..]));
        }
        catch (Exception error) when (error is FormatException or CryptoException or ArgumentException)
        {
            throw new CryptographicException("The entry is damaged or has another password.", error);
        }
    }

    /// <summary>The costly part, on purpose: it slows down whoever guesses.</summary>
    public static byte[] Key(string password, ReadOnlySpan<byte> salt) =>
        Rfc2898DeriveBytes.Pbkdf2(Utf8.GetBytes(password), salt, DerivationIterations, HashAlgorithmName.SHA1, Bytes);

    byte[] Run(bool seal, ReadOnlySpan<byte> salt, byte[] vector, byte[] text)
    {
        var cipher = new PaddedBufferedBlockCipher(new CbcBlockCipher(new RijndaelEngine(Keysize)), new Pkcs7Padding());
        cipher.Init(seal, new ParametersWithIV(new KeyParameter(Key(password, salt)), vector));
        return cipher.DoFinal(text);
    }
}
