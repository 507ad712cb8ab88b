namespace Tarvo.Model;

/// <summary>The client's own settings, those that it shares with the server, and the state of this run's server.</summary>
public sealed class ClientSettings
{
    const string FileName = "clientsettings.json";

    readonly Lazy<SharedSettings> _shared = new(() => SharedSettings.Load());
    readonly Lazy<OwnSettings> _own = new(OwnSettings.Load);

    /// <summary>The address of the server that this run was started with. It takes precedence over the one saved in the last run.</summary>
    public string ServerAddress { get; set; } = "";

    /// <summary>Completes when this run's server is ready: a local one takes a moment to start.</summary>
    public Task ServerStart { get; set; } = Task.CompletedTask;

    /// <summary>Whether this run's server didn't start because the game is already open in another window.</summary>
    public bool IsRunningAlready { get; set; }

    /// <summary>Whether this computer has been used to play on another server, or on this one under another address.</summary>
    public bool HasPlayedElsewhere { get; set; }

    /// <summary>A status message for players who wait for the server to get ready.</summary>
    public string ServerNews { get; set; } = "";

    /// <summary>The progress of that wait, 0 to 1.</summary>
    public float ServerProgress { get; set; }

    /// <summary>For a whole call, from the first byte sent to the last received.</summary>
    public TimeSpan CallTimeout { get; set; } = TimeSpan.FromSeconds(AppLoader.API_TIME_OUT_SECOND);

    public SharedSettings Shared => _shared.Value;
    public OwnSettings Own => _own.Value;

    /// <summary>The API host while there is no access point.</summary>
    public string DefaultApiHost => ServerAddress.Length > 0 ? ServerAddress : Shared.DefaultApiHost;
    public string DefaultAssetHost => ServerAddress.Length > 0 ? ServerAddress : Own.DefaultAssetHost;

    public string StoreUrl => OnServerUnlessWhole(Own.StoreUrl);
    public string SupportFormUrl => OnServerUnlessWhole(Own.SupportFormUrl);

    /// <summary>Completes a bare path with the address of this run's server, whose port isn't known in advance.</summary>
    string OnServerUnlessWhole(string address) => address.StartsWith('/') ? DefaultApiHost + address : address;

    /// <summary>
    /// The folder that holds the device's files for a server; null means the local one. Each server gets its own login id, because anyone
    /// who has seen an id can use it.
    /// </summary>
    public static string DeviceFolderFor(Uri? server) =>
        server is null ? "client" : $"client-{CryptoLib.Sha256(server.GetLeftPart(UriPartial.Path).TrimEnd('/'))[..16]}";

    public sealed class OwnSettings
    {
        public string DefaultAssetHost { get; set; } = "";

        /// <summary>The chat server, until a login names another.</summary>
        public string ChatHost { get; set; } = "";
        public string SupportFormUrl { get; set; } = "";

        /// <summary>The game's code in the support form.</summary>
        public string SupportTitleCode { get; set; } = "";

        /// <summary>The page with newer versions of the client.</summary>
        public string StoreUrl { get; set; } = "";

        /// <summary>The game's key at the attribution service.</summary>
        public string AttributionKey { get; set; } = "";

        /// <summary>"Auto", "OpenGL" or "Software".</summary>
        public string Drawing { get; set; } = "Auto";
        public SaveSettings Saves { get; set; } = new();
        public DownloadSettings Downloads { get; set; } = new();

        internal static OwnSettings Load()
        {
            var settings = SettingsFile.Read(FileName, OwnSettingsJson.Default.OwnSettings);
            SettingsFile.Need(settings.Saves.RandomKey.Length == 10, FileName, "Saves:RandomKey");
            SettingsFile.Need(settings.Saves.TextA.Length == 5, FileName, "Saves:TextA");
            SettingsFile.Need(settings.Saves.TextC.Length == 5, FileName, "Saves:TextC");
            SettingsFile.Need(
                Enum.GetNames<Mirel.Engine.DrawingMode>().Contains(settings.Drawing, StringComparer.OrdinalIgnoreCase),
                FileName,
                "Drawing"
            );
            return settings;
        }
    }

    public sealed class DownloadSettings
    {
        /// <summary>The maximum number of bundles downloaded in parallel.</summary>
        public int MaxAtOnce { get; set; } = 8;

        /// <summary>The timeout for each file of master or tutorial data, in seconds.</summary>
        public int FileTimeout { get; set; } = 60;
    }

    /// <summary>Fixed texts that are put around an installation's random value to derive the key of its saved data.</summary>
    public sealed class SaveSettings
    {
        /// <summary>The preference that holds the random value.</summary>
        public string RandomKey { get; set; } = "";
        public string TextA { get; set; } = "";
        public string TextC { get; set; } = "";
    }
}
