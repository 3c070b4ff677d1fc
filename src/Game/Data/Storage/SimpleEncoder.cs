using System.Buffers;
using System.Collections.Concurrent;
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

    /// <summary>Of everything that is sealed here. Each text has a vector of its own, so equal ones still look different.</summary>
    readonly byte[] _salt = RandomNumberGenerator.GetBytes(Bytes);
    /// <summary>By their salts. What was sealed together is opened with one key.</summary>
    readonly ConcurrentDictionary<string, KeyParameter> _keys = new();

    /// <summary>The village is saved while it is played, so nothing is left behind but what is returned.</summary>
    public string Encode(string data)
    {
        var cipher = Cipher();
        var length = Utf8.GetByteCount(data);
        var (text, all) = (ArrayPool<byte>.Shared.Rent(length), ArrayPool<byte>.Shared.Rent(length + 3 * Bytes));
        try
        {
            _salt.CopyTo(all, 0);
            RandomNumberGenerator.Fill(all.AsSpan(Bytes, Bytes));
            Prepare(cipher, true, all);
            Utf8.GetBytes(data, text);
            var end = 2 * Bytes + cipher.ProcessBytes(text, 0, length, all, 2 * Bytes);
            return Convert.ToBase64String(all.AsSpan(0, end + cipher.DoFinal(all, end)));
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(text, true);
            ArrayPool<byte>.Shared.Return(all);
        }
    }

    /// <exception cref="CryptographicException">The text was damaged or sealed with another password.</exception>
    public string Decode(string data)
    {
        try
        {
            var all = Convert.FromBase64String(data);
            if (all.Length < 3 * Bytes) throw new CryptographicException("The entry is cut.");
            var cipher = Cipher();
            Prepare(cipher, false, all);
            return Utf8.GetString(cipher.DoFinal(all, 2 * Bytes, all.Length - 2 * Bytes));
        }
        catch (Exception error) when (error is FormatException or CryptoException or ArgumentException)
        {
            throw new CryptographicException("The entry is damaged or has another password.", error);
        }
    }

    /// <summary>The costly part, on purpose: it slows down whoever guesses.</summary>
    public static byte[] Key(string password, ReadOnlySpan<byte> salt) =>
        Rfc2898DeriveBytes.Pbkdf2(Utf8.GetBytes(password), salt, DerivationIterations, HashAlgorithmName.SHA1, Bytes);

    static PaddedBufferedBlockCipher Cipher() => new(new CbcBlockCipher(new RijndaelEngine(Keysize)), new Pkcs7Padding());

    /// <param name="head">Begins with the salt and the initialisation vector.</param>
    void Prepare(PaddedBufferedBlockCipher cipher, bool seal, byte[] head) =>
        cipher.Init(seal, new ParametersWithIV(_keys.GetOrAdd(Convert.ToHexString(head, 0, Bytes), _ => new KeyParameter(Key(password, head.AsSpan(0, Bytes)))), head, Bytes, Bytes));
}
