using System.Security.Cryptography;
using System.Text;

namespace Tarvo.Model;

/// <summary>Encrypts saved data, with a key derived from a random value that each installation creates for itself.</summary>
public static class SaveCipher
{
    public static string Encrypt(string text, string random, ClientSettings.SaveSettings settings)
    {
        using var aes = CreateAes(random, settings);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.Unicode.GetBytes(text), aes.IV));
    }

    /// <exception cref="FormatException">The text isn't Base64.</exception>
    /// <exception cref="CryptographicException">The text was encrypted by another installation, or is damaged.</exception>
    public static string Decrypt(string text, string random, ClientSettings.SaveSettings settings)
    {
        using var aes = CreateAes(random, settings);
        return Encoding.Unicode.GetString(aes.DecryptCbc(Convert.FromBase64String(text), aes.IV));
    }

    /// <summary>Returns eight random characters.</summary>
    public static string NewRandom() => Convert.ToBase64String(BitConverter.GetBytes(RandomNumberGenerator.GetInt32(100000000, 999999999)));

    static Aes CreateAes(string random, ClientSettings.SaveSettings settings)
    {
        var (vector, key) = Devide2Part(CryptoLib.Sha256(settings.TextA + random + settings.TextC));
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        aes.IV = Encoding.UTF8.GetBytes(vector[..16]);
        return aes;
    }

    /// <summary>Splits the characters in two halves, taking them alternately from both ends.</summary>
    internal static (string First, string Second) Devide2Part(string text)
    {
        var (first, second) = (new StringBuilder(), new StringBuilder());
        for (var k = 0; k < text.Length / 2; k++)
        {
            var (near, far) = (text[k], text[^(k + 1)]);
            first.Append(k % 2 == 0 ? near : far);
            second.Append(k % 2 == 0 ? far : near);
        }
        return (first.ToString(), second.ToString());
    }
}
