namespace Mirel.Engine;

public enum AssetStatus
{
    /// <summary>Still in progress.</summary>
    None,
    Succeeded,
    Failed,
}
