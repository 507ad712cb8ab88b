namespace Tarvo.Data;

/// <summary>
/// What client and server must agree on before they speak; see <see cref="SettingsFile"/>.
/// </summary>
public sealed class SharedSettings
{
    public CipherSettings Cipher { get; set; } = new();
    public MiniGameSettings MiniGame { get; set; } = new();

    /// <summary>Where a client asks first, before an access point told it better.</summary>
    public string DefaultApiHost { get; set; } = "";

    public sealed class CipherSettings
    {
        /// <summary>Key text of master files and enciphered answers: four letters and "@".</summary>
        public string Key { get; set; } = "";
    }

    /// <summary>The texts behind the signature of a mini-game result and the cipher of its history.</summary>
    public sealed class MiniGameSettings
    {
        public string SignatureTextA { get; set; } = "";
        public string SignatureTextB { get; set; } = "";
        public string HistoryTextA { get; set; } = "";
        public string HistoryTextB { get; set; } = "";

        /// <summary>Two characters: before the player's id and before the seed.</summary>
        public string HistorySeparators { get; set; } = "";
        public int HistoryKeyStart { get; set; }
        public int HistoryVectorStart { get; set; }

        /// <summary>Shows that a result comes from a client that knows the texts. It stands in the header "X-Requested-With".</summary>
        /// <param name="body">The request's body as it is sent.</param>
        public string Signature(string body, uint startSeed, long playerID) =>
            CryptoLib.Sha256($"{body}{startSeed}/{SignatureTextA}@{playerID}@{SignatureTextB}");

        /// <summary>The text that the history's key is made from.</summary>
        public string HistoryKeyBase(long playerID, uint startSeed) =>
            $"{HistoryTextA}{HistorySeparators[0]}{playerID}{HistorySeparators[1]}{startSeed}{HistoryTextB}";
    }

    public static SharedSettings Load(string file = "appsettings.json")
    {
        var settings = SettingsFile.Read(file, SharedSettingsJson.Default.SharedSettings);
        settings.Check(file);
        return settings;
    }

    void Check(string file)
    {
        Need(Cipher.Key.Length == 5 && Cipher.Key[..4].All(char.IsAsciiLetter) && Cipher.Key[4] == '@', "Cipher:Key");
        Need(MiniGame.SignatureTextA.Length == 4, "MiniGame:SignatureTextA");
        Need(MiniGame.SignatureTextB.Length == 20, "MiniGame:SignatureTextB");
        Need(MiniGame.HistoryTextA.Length == 4, "MiniGame:HistoryTextA");
        Need(MiniGame.HistoryTextB.Length == 41, "MiniGame:HistoryTextB");
        Need(MiniGame.HistorySeparators.Length == 2, "MiniGame:HistorySeparators");
        Need(MiniGame.HistoryKeyStart is >= 0 and <= 32, "MiniGame:HistoryKeyStart");
        Need(MiniGame.HistoryVectorStart is >= 0 and <= 48, "MiniGame:HistoryVectorStart");

        void Need(bool isRight, string name) => SettingsFile.Need(isRight, file, name);
    }
}
