namespace Tarvo.Data;

/// <summary>The settings that client and server must share before they can communicate. See <see cref="SettingsFile"/>.</summary>
public sealed class SharedSettings
{
    public CipherSettings Cipher { get; set; } = new();
    public MiniGameSettings MiniGame { get; set; } = new();

    /// <summary>The host that a client contacts first, until an access point names a better one.</summary>
    public string DefaultApiHost { get; set; } = "";

    public sealed class CipherSettings
    {
        /// <summary>The key text of master files and encrypted responses: four letters and "@".</summary>
        public string Key { get; set; } = "";
    }

    /// <summary>The secret texts for signing a mini-game result and for encrypting its history.</summary>
    public sealed class MiniGameSettings
    {
        public string SignatureTextA { get; set; } = "";
        public string SignatureTextB { get; set; } = "";
        public string HistoryTextA { get; set; } = "";
        public string HistoryTextB { get; set; } = "";

        /// <summary>Two characters: one before the player's id, and one before the seed.</summary>
        public string HistorySeparators { get; set; } = "";
        public int HistoryKeyStart { get; set; }
        public int HistoryVectorStart { get; set; }

        /// <summary>
        /// Returns the signature that proves that a result comes from a client with the secret texts. Sent in the header
        /// "X-Requested-With".
        /// </summary>
        /// <param name="body">The request's body exactly as it is sent.</param>
        public string Signature(string body, uint startSeed, long playerID) =>
            CryptoLib.Sha256($"{body}{startSeed}/{SignatureTextA}@{playerID}@{SignatureTextB}");

        /// <summary>Returns the text from which the history's key is derived.</summary>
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
