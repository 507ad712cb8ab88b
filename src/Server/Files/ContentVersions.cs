namespace Tarvo.Server.Files;

/// <summary>Numbers and hashes that tell a client whether what it downloaded is still current.</summary>
public sealed class ContentVersions
{
    public long Master { get; set; } = 1;
    public long Asset { get; set; } = 1;
    public string MasterHash { get; set; } = "m1";
    public string AssetHash { get; set; } = "a1";
    public int MasterSplitCount { get; set; } = 1;
}
