/*
 * Pins the format of encrypted texts by decoding one with the platform's own SHA-256, AES and
 * zlib, and checks that the library reads its own output. It also checks the size limit on
 * decompressed histories.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Tarvo.Data.Tests;

public class CryptoLibTests
{
    const string Text = "{\"name\":\"ハルカ\"}";

    /// <summary>Decoded step by step, as another program would: digest of key text and version, AES, zlib.</summary>
    [Fact]
    public void Another_program_can_read_the_encrypted_text()
    {
        // The digest covers the key text followed directly by the version number. Its first 32 hex
        // characters, taken as ASCII bytes, form the AES key and the next 16 the initialization
        // vector.
        var digest = Convert.ToHexStringLower(SHA256.HashData("abcd@12"u8));
        using var aes = Aes.Create();
        aes.Key = Encoding.ASCII.GetBytes(digest[..32]);
        var packed = aes.DecryptCbc(
            Convert.FromBase64String(CryptoLib.Encrypt(Text, "abcd@", 12)),
            Encoding.ASCII.GetBytes(digest[32..48])
        );

        Assert.Equal(Text, new StreamReader(new ZLibStream(new MemoryStream(packed), CompressionMode.Decompress)).ReadToEnd());
        Assert.Equal(Text, Encoding.UTF8.GetString(CryptoLib.DecryptoWithUnzip(CryptoLib.Encrypt(Text, "abcd@", 12), "abcd@", 12)));
        // Any exception type will do, since a wrong key can fail at the padding or only in the
        // decompression.
        Assert.ThrowsAny<Exception>(() => CryptoLib.DecryptoWithUnzip(CryptoLib.Encrypt(Text, "abcd@", 12), "abcd@", 13));
    }

    [Fact]
    public void A_history_that_decompresses_beyond_its_limit_is_refused()
    {
        var bomb = CryptoLib.EncryptoWithZip(new string('0', 5_000_000), "base", 7, 21);

        // The limit counts decompressed bytes and is inclusive: exactly 5,000,000 passes, one less
        // throws.
        Assert.Equal(5_000_000, CryptoLib.DecryptHistory(bomb, "base", 7, 21, limit: 5_000_000).Length);
        Assert.Throws<InvalidDataException>(() => CryptoLib.DecryptHistory(bomb, "base", 7, 21, limit: 4_999_999));
    }
}
