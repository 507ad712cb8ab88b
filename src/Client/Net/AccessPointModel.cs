using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>
/// The server addresses and the current versions. New versions are detected against a reference copy, which only changes when the player
/// goes on with them.
/// </summary>
public sealed class AccessPointModel : SavableModel<AccessPointModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("accessPoint")]
        public AccessPointDTO? AccessPoint { get; set; }
    }

    [Inject]
    readonly ClientSettings _settings;

    [Inject]
    readonly CrashReportManager _crashReports;
    AccessPointDTO? _versionCheckerAccessPoint;
    AccessPointDTO? _versionCheckerAccessPointCache;

    public AccessPointDTO? AccessPoint => Stored.AccessPoint;

    /// <summary>Empty while there is no access point.</summary>
    public AccessPointDTO.ReleaseVersionDTO ReleaseVersion => AccessPoint?.ReleaseVersion ?? new();

    public string ApiHost => AccessPoint is { ApiHost.Length: > 0 } point ? point.ApiHost : _settings.DefaultApiHost;

    /// <summary>Serves the master and tutorial files.</summary>
    public string MasterHost => AccessPoint is { AssetHost.Length: > 0 } point ? point.AssetHost : _settings.DefaultAssetHost;
    public string AssetHost => $"{MasterHost}/AssetBundle{AccessPoint?.AssetFolderName}";

    /// <summary>Serves the web pages.</summary>
    public string CmsHost => AccessPoint is { CmsHost.Length: > 0 } point ? point.CmsHost : _settings.DefaultApiHost;

    public bool IsChangedAssetVersion { get; set; }
    public bool IsChangedMasterVersion { get; set; }
    public bool IsChangedReleaseVersion { get; set; }

    /// <summary>Whether the next response skips the check for new master data.</summary>
    public bool IsNotNextApiCheckMasterVersion { get; set; }

    protected override void Initialize()
    {
        base.Initialize();
        _versionCheckerAccessPoint = null;
    }

    protected override void AfterLoad()
    {
        // The saved addresses may belong to another server, or be outdated.
        if (AccessPoint is { } point && _settings.ServerAddress.Length > 0)
            point.ApiHost = point.AssetHost = point.CmsHost = _settings.ServerAddress;
        _versionCheckerAccessPoint = AccessPoint.DeepCopy();
    }

    /// <summary>
    /// Whether the address is on one of the access point's hosts, and stays there whatever is appended to it. Only such addresses may get
    /// the player's tokens.
    /// </summary>
    public bool IsOwnAddress(string url) =>
        Mirel.Engine.Device.IsWebAddress(url)
        && Uri.TryCreate(url, UriKind.Absolute, out var address)
        && url.AsSpan(address.Scheme.Length + "://".Length).ContainsAny('/', '?')
        && Array.Exists([ApiHost, CmsHost, MasterHost], host =>
            Uri.TryCreate(host, UriKind.Absolute, out var own)
            && Uri.Compare(own, address, UriComponents.SchemeAndServer, UriFormat.Unescaped, StringComparison.OrdinalIgnoreCase) == 0
        );

    /// <param name="updateVersionChecker">Whether the player goes on with these versions: later ones are then compared with them.</param>
    public void SetAccessPoint(AccessPointDTO accessPointDTO, bool updateVersionChecker)
    {
        var (old, now) = (_versionCheckerAccessPoint?.ReleaseVersion, accessPointDTO.ReleaseVersion);
        IsChangedAssetVersion = old is null || old.Asset != now.Asset || old.IsForceUpdate;
        // Only the download resets this: at a repeated login, the reference copy is already new, but the tables are still old.
        IsChangedMasterVersion |= old?.Master != now.Master;
        IsChangedReleaseVersion = old?.Version != now.Version;
        Stored.AccessPoint = accessPointDTO;
        if (updateVersionChecker)
        {
            _versionCheckerAccessPointCache = _versionCheckerAccessPoint;
            _versionCheckerAccessPoint = accessPointDTO.DeepCopy();
        }
        Report(accessPointDTO);
    }

    /// <summary>Whether the version in a response differs from the reference copy's.</summary>
    public bool CheckMasterVersion(long masterVersion) =>
        _versionCheckerAccessPoint is not null
        && (IsChangedMasterVersion = masterVersion != _versionCheckerAccessPoint.ReleaseVersion.Version);

    /// <summary>Called when the player has cancelled the download: the next login compares with the former versions again.</summary>
    public void RestoreVersionCheckerAccessPoint() => _versionCheckerAccessPoint = _versionCheckerAccessPointCache;

    public void SaveAccessPoint() => Save();

    public void CacheClear() => Clear();

    public void ResetChangedVersionForAsset() => IsChangedAssetVersion = false;

    public void ResetChangedVersionForMaster() => IsChangedMasterVersion = false;

    public void ResetChangedVersionForRelease() => IsChangedReleaseVersion = false;

    void Report(AccessPointDTO point)
    {
        _crashReports.SetKey("AccessPoint.status", point.Status.ToString());
        _crashReports.SetKey("AccessPoint.api_host", point.ApiHost);
        _crashReports.SetKey("AccessPoint.asset_host", point.AssetHost);
        _crashReports.SetKey("AccessPoint.cms_host", point.CmsHost);
        _crashReports.SetKey("AccessPoint.domain_environment", point.DomainEnvironment);
        _crashReports.SetKey("AccessPoint.apl_id", point.AplID);
        _crashReports.SetKey("AccessPoint.release_version.asset", point.ReleaseVersion.Asset.ToString());
        _crashReports.SetKey("AccessPoint.release_version.master", point.ReleaseVersion.Master.ToString());
        _crashReports.SetKey("AccessPoint.release_version.version", point.ReleaseVersion.Version.ToString());
    }
}
