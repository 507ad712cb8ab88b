namespace Mirel.Engine;

public enum AssetStatus
{
    /// <summary>Still under way.</summary>
    None,
    Succeeded,
    Failed,
}
