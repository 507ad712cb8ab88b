using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tarvo.Data;

/// <summary>
/// What client and server must agree on before they speak. The values live in appsettings.json beside the program; an
/// environment variable such as "Cipher__Key" overrides one. Nothing has a default in code, so no key is ever built in.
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

        /// <summary>The text that the history's key is made from.</summary>
        public string HistoryKeyBase(long playerID, uint startSeed) =>
            $"{HistoryTextA}{HistorySeparators[0]}{playerID}{HistorySeparators[1]}{startSeed}{HistoryTextB}";
    }

    public static SharedSettings Load(string? file = null)
    {
        file ??= Path.Combine(AppContext.BaseDirectory, "appsettings.json");
        var document = JsonNode.Parse(File.ReadAllText(file)) as JsonObject ?? [];
        foreach (DictionaryEntry variable in Environment.GetEnvironmentVariables())
            Override(document, ((string)variable.Key).Split("__"), (string?)variable.Value);
        var options = new JsonSerializerOptions { NumberHandling = JsonNumberHandling.AllowReadingFromString };
        var settings = document.Deserialize<SharedSettings>(options) ?? new SharedSettings();
        settings.Check(file);
        return settings;
    }

    /// <summary>Only settings that the file knows can be overridden; the environment is full of other things.</summary>
    static void Override(JsonObject document, string[] path, string? value)
    {
        foreach (var name in path[..^1])
        {
            if (document[name] is not JsonObject inner)
                return;
            document = inner;
        }

        if (document[path[^1]] is JsonValue)
            document[path[^1]] = value;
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

        void Need(bool isRight, string name)
        {
            if (!isRight)
                throw new InvalidDataException($"{file}: the setting {name} is missing or has the wrong form.");
        }
    }
}
