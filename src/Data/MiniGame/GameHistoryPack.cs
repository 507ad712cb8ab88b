using System.Security.Cryptography;
using System.Text.Json;

namespace Tarvo.Data.MiniGame;

/// <summary>The history of a run, as it is sent.</summary>
public sealed class GameHistoryPack
{
    /// <summary>Far more than the fastest player can fill.</summary>
    const int MostBytes = 4 << 20;

    public IReadOnlyList<GameHistory> Histories { get; init; } = [];

    public string Encipher(SharedSettings.MiniGameSettings texts, long playerID, uint startSeed) =>
        Histories.Count == 0
            ? ""
            : CryptoLib.EncryptoWithZip(
                RecordJson.Write(this),
                texts.HistoryKeyBase(playerID, startSeed),
                texts.HistoryKeyStart,
                texts.HistoryVectorStart
            );

    /// <returns>Null if the text isn't a history of this player's run.</returns>
    public static GameHistoryPack? Decipher(string text, SharedSettings.MiniGameSettings texts, long playerID, uint startSeed)
    {
        try
        {
            var key = texts.HistoryKeyBase(playerID, startSeed);
            return RecordJson.Read<GameHistoryPack>(
                CryptoLib.DecryptHistory(text, key, texts.HistoryKeyStart, texts.HistoryVectorStart, MostBytes)
            );
        }
        catch (Exception error) when (error is FormatException or CryptographicException or InvalidDataException or JsonException)
        {
            return null;
        }
    }
}
