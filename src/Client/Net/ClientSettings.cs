namespace Tarvo.Model;

/// <summary>What the client is told from outside: its own settings, those it shares with the server, and the server of this run.</summary>
public sealed class ClientSettings
{
    const string FileName = "clientsettings.json";

    readonly Lazy<SharedSettings> _shared = new(() => SharedSettings.Load());
    readonly Lazy<OwnSettings> _own = new(OwnSettings.Load);

    /// <summary>The server that this run was started with. It outweighs the one remembered from the last run.</summary>
    public string ServerAddress { get; set; } = "";

    /// <summary>Ends when the server of this run answers: one on this machine takes a moment.</summary>
    public Task ServerStart { get; set; } = Task.CompletedTask;

    /// <summary>The server of this run didn't start because the game is open in another window.</summary>
    public bool IsRunningAlready { get; set; }

    /// <summary>Somebody has played on this computer with another server, or with this one under another address.</summary>
    public bool HasPlayedElsewhere { get; set; }

    /// <summary>What a server that is still at work tells those who wait for it.</summary>
    public string ServerNews { get; set; } = "";

    /// <summary>How far that work is, 0 to 1.</summary>
    public float ServerProgress { get; set; }

    /// <summary>For a whole call, from the first byte sent to the last received.</summary>
    public TimeSpan CallTimeout { get; set; } = TimeSpan.FromSeconds(AppLoader.API_TIME_OUT_SECOND);

    public SharedSettings Shared => _shared.Value;
    public OwnSettings Own => _own.Value;

    /// <summary>Where the client asks while no access point told it better.</summary>
    public string DefaultApiHost => ServerAddress.Length > 0 ? ServerAddress : Shared.DefaultApiHost;
    public string DefaultAssetHost => ServerAddress.Length > 0 ? ServerAddress : Own.DefaultAssetHost;

    public string StoreUrl => OnServerUnlessWhole(Own.StoreUrl);
    public string SupportFormUrl => OnServerUnlessWhole(Own.SupportFormUrl);

    /// <summary>A path alone lies on the server of this run, whose port isn't known before.</summary>
    string OnServerUnlessWhole(string address) => address.StartsWith('/') ? DefaultApiHost + address : address;

    /// <summary>
    /// The folder of the device's files for a server; none is the one on this machine. Each server gets a login id of its own, because
    /// whoever has seen the id can use it.
    /// </summary>
    public static string DeviceFolderFor(Uri? server) =>
        server is null ? "client" : $"client-{CryptoLib.Sha256(server.GetLeftPart(UriPartial.Path).TrimEnd('/'))[..16]}";

    public sealed class OwnSettings
    {
        public string DefaultAssetHost { get; set; } = "";

        /// <summary>The chat, until a login names another.</summary>
        public string ChatHost { get; set; } = "";
        public string SupportFormUrl { get; set; } = "";

        /// <summary>What this game is called at the support.</summary>
        public string SupportTitleCode { get; set; } = "";

        /// <summary>Where a newer version of this program is to be had.</summary>
        public string StoreUrl { get; set; } = "";

        /// <summary>What this program is called at the service that counts where players come from.</summary>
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
            SettingsFile.Need(Enum.GetNames<Mirel.Engine.DrawingMode>().Contains(settings.Drawing), FileName, "Drawing");
            return settings;
        }
    }

    public sealed class DownloadSettings
    {
        /// <summary>Bundles that are fetched side by side.</summary>
        public int MaxAtOnce { get; set; } = 8;

        /// <summary>Seconds for each file of master or tutorial data.</summary>
        public int FileTimeout { get; set; } = 60;
    }

    /// <summary>The texts around an installation's random value, from which the key of its saved data is made.</summary>
    public sealed class SaveSettings
    {
        /// <summary>The preference that holds the random value.</summary>
        public string RandomKey { get; set; } = "";
        public string TextA { get; set; } = "";
        public string TextC { get; set; } = "";
    }
}
