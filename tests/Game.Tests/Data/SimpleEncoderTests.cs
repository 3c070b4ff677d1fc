/*
 * Seals texts with a password and opens them again, checking the sealed size and what is refused.
 */
using System.Security.Cryptography;

namespace Brindlemoor.Game.Tests;

public sealed class SimpleEncoderTests
{
    static readonly SimpleEncoder Encoder = new("frost-ember");

    /// <summary>
    /// Up to 30 characters fit into 96 bytes; 32 need a further 32 bytes.
    /// </summary>
    [Theory]
    [InlineData(0, 96)]
    [InlineData(30, 96)]
    [InlineData(32, 128)]
    public void Texts_are_padded_to_whole_blocks(int length, int bytes)
    {
        var text = new string('x', length);
        var sealedText = Encoder.Encode(text);

        Assert.Equal(bytes, Convert.FromBase64String(sealedText).Length);
        Assert.Equal(text, Encoder.Decode(sealedText));
        // The same text is sealed differently each time, so sealed texts can't be compared to find
        // out whether something changed.
        Assert.NotEqual(sealedText, Encoder.Encode(text));
    }

    [Fact]
    public void Another_password_opens_nothing() =>
        Assert.Throws<CryptographicException>(() => new SimpleEncoder("amber-frost").Decode(Encoder.Encode("a secret of some length")));

    /// <summary>
    /// The second isn't base 64 and the third is just three bytes, yet both must fail with the
    /// exception of a wrong password, so callers have one to catch.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("no base 64!")]
    [InlineData("AAAA")]
    public void What_is_no_entry_is_refused(string text) => Assert.Throws<CryptographicException>(() => Encoder.Decode(text));
}
