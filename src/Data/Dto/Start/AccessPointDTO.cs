namespace Tarvo.Data.DTO;

/// <summary>The current servers and versions. The last one is kept in the saved data.</summary>
public sealed class AccessPointDTO : Record
{
    public enum PointStatus
    {
        available = 100,

        /// <summary>The program is too old.</summary>
        expired = 500,
        maintenance = 501,
    }

    public PointStatus Status { get; set; }
    public string ApiHost { get; set; } = "";
    public string AssetHost { get; set; } = "";

    /// <summary>The host of the news and help pages.</summary>
    public string CmsHost { get; set; } = "";
    public ReleaseVersionDTO ReleaseVersion { get; set; } = new();

    [JsonPropertyName("quillon_hosts")]
    public QuillonHostDTO QuillonHost { get; set; } = new();
    public string DomainEnvironment { get; set; } = "";

    [JsonPropertyName("gametitle_asset_name")]
    public string GameTitleAssetName { get; set; } = "";

    [JsonPropertyName("apl_id")]
    public string AplID { get; set; } = "";

    /// <summary>Empty if there is no asset version.</summary>
    public string AssetFolderName => ReleaseVersion.Asset < 1 ? "" : $"/{ReleaseVersion.Asset}_{ReleaseVersion.AssetHash}";

    /// <summary>Unknown versions are so low that every real one is newer.</summary>
    public sealed class ReleaseVersionDTO : Record
    {
        const long Unknown = -9999;

        public long Version { get; set; } = Unknown;
        public long Master { get; set; } = Unknown;
        public long Asset { get; set; } = Unknown;
        public long TermsOfService { get; set; } = Unknown;
        public string MasterHash { get; set; } = "";
        public string AssetHash { get; set; } = "";
        public int MasterSplitCount { get; set; }

        /// <summary>Whether the next access point counts as new assets, whatever its version.</summary>
        public bool IsForceUpdate { get; set; } = true;
    }

    /// <summary>The service that links accounts.</summary>
    public sealed class QuillonHostDTO : Record
    {
        [JsonPropertyName("quillon_frontend_host")]
        public string FrontendHost { get; set; } = "";

        [JsonPropertyName("quillon_frontend_callback_host")]
        public string FrontendCallbackHost { get; set; } = "";

        [JsonPropertyName("quillon_cdn_host")]
        public string CdnHost { get; set; } = "";

        [JsonPropertyName("quillon_contact_host")]
        public string ContactHost { get; set; } = "";
    }
}
