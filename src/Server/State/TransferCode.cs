using System.Security.Cryptography;
using System.Text;

namespace Tarvo.Server.State;

/// <summary>
/// The code that moves an account to another device: the player's public number and a secret. The server stores only a digest.
/// </summary>
static class TransferCode
{
    const int SecretLength = 12;

    /// <summary>Without letters that look like digits.</summary>
    const string Letters = "ABCDEFGHJKMNPQRSTVWXYZ23456789";

    /// <summary>Gives the player a new code. The old one becomes invalid.</summary>
    public static string Renew(PlayerState player)
    {
        var secret = RandomNumberGenerator.GetString(Letters, SecretLength);
        player.Get<AccountSection>().TransferCode = CryptoLib.Sha256(secret);
        return $"{DisplayIDs.Of(player.ID)}-{secret[..4]}-{secret[4..8]}-{secret[8..]}";
    }

    /// <summary>The player whose code this is, however it was typed; null if there is none.</summary>
    public static PlayerState? Read(PlayerStore players, string words)
    {
        // Some characters can't be normalised at all; letters and digits of any width can.
        var letters = string.Concat(words.Where(char.IsLetterOrDigit));
        var typed = string.Concat(letters.Normalize(NormalizationForm.FormKC).ToUpperInvariant().Where(char.IsAsciiLetterOrDigit));
        // Players who copy a photo may take digits of the number for letters, which the secret never has.
        typed = typed.Replace('O', '0').Replace('I', '1').Replace('L', '1');
        if (typed.Length <= SecretLength || !long.TryParse(typed[..^SecretLength], out var number))
            return null;
        var player = players.Find(DisplayIDs.PlayerOf(number));
        var digest = player?.Peek<AccountSection>().TransferCode ?? "";
        var isRight = CryptographicOperations.FixedTimeEquals(
            Encoding.ASCII.GetBytes(digest),
            Encoding.ASCII.GetBytes(CryptoLib.Sha256(typed[^SecretLength..]))
        );
        return isRight ? player : null;
    }
}
