using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Tarvo.Data;

/// <summary>
/// Encrypts and decrypts what client and server exchange: compressed text, AES-256-CBC, Base64. Key and initialisation vector are parts of
/// a hash of a shared key text, which always comes from the settings and is never built in.
/// </summary>
public static class CryptoLib
{
    const int DigestKeyLength = 32;
    const int DigestVectorLength = 16;

    /// <summary>For master files and encrypted responses. Compresses with zlib, and hashes the key text with the version.</summary>
    public static string Encrypt(string text, string keyText, long version)
    {
        using var aes = MakeKey(keyText, version);
        return Pack(text, aes, target => new ZLibStream(target, CompressionLevel.Fastest, leaveOpen: true));
    }

    /// <summary>Returns the plain UTF-8 bytes. Throws if the text, the key or the version is wrong.</summary>
    public static byte[] DecryptoWithUnzip(string text, string keyText, long version)
    {
        using var aes = MakeKey(keyText, version);
        return Unpack(text, aes, source => new ZLibStream(source, CompressionMode.Decompress), int.MaxValue);
    }

    /// <summary>
    /// For game histories. Compresses with gzip. The positions of key and vector in the hash of the base text are secret.
    /// </summary>
    public static string EncryptoWithZip(string text, string keyBase, int keyStart, int vectorStart)
    {
        using var aes = CreateAes(Sha256(keyBase), keyStart, vectorStart);
        return Pack(text, aes, target => new GZipStream(target, CompressionLevel.Optimal, leaveOpen: true));
    }

    /// <summary>Decrypts a history. It comes from outside, so its decompressed size is limited.</summary>
    public static byte[] DecryptHistory(string text, string keyBase, int keyStart, int vectorStart, int limit)
    {
        using var aes = CreateAes(Sha256(keyBase), keyStart, vectorStart);
        return Unpack(text, aes, source => new GZipStream(source, CompressionMode.Decompress), limit);
    }

    /// <summary>Returns the SHA-256 hash of the UTF-8 bytes as 64 lower-case hexadecimal digits.</summary>
    public static string Sha256(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    static Aes MakeKey(string keyText, long keyPostfix) => CreateAes(Sha256(keyText + keyPostfix), 0, DigestKeyLength);

    static Aes CreateAes(string digest, int keyStart, int vectorStart)
    {
        var aes = Aes.Create();
        aes.Mode = CipherMode.CBC;
        aes.Padding = PaddingMode.PKCS7;
        aes.Key = Encoding.ASCII.GetBytes(digest.Substring(keyStart, DigestKeyLength));
        aes.IV = Encoding.ASCII.GetBytes(digest.Substring(vectorStart, DigestVectorLength));
        return aes;
    }

    static string Pack(string text, Aes aes, Func<Stream, Stream> compress)
    {
        var packed = new MemoryStream();
        using (var compressor = compress(packed))
            compressor.Write(Encoding.UTF8.GetBytes(text));
        return Convert.ToBase64String(aes.EncryptCbc(packed.GetBuffer().AsSpan(0, (int)packed.Length), aes.IV));
    }

    static byte[] Unpack(string text, Aes aes, Func<Stream, Stream> decompress, int limit)
    {
        var packed = aes.DecryptCbc(Convert.FromBase64String(text), aes.IV);
        using var plain = decompress(new MemoryStream(packed));
        var result = new MemoryStream();
        var buffer = new byte[16384];
        for (int count; (count = plain.Read(buffer)) > 0; )
        {
            if (result.Length + count > limit)
                throw new InvalidDataException("The unpacked text is longer than allowed.");
            result.Write(buffer, 0, count);
        }

        return result.ToArray();
    }
}
