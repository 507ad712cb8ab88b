namespace Mirel.Engine;

/// <summary>The damage found when reading saved data, from none to the worst.</summary>
public enum SaveDamage
{
    None,

    /// <summary>The newest version was damaged or missing, and has been replaced by the one before.</summary>
    Restored,

    /// <summary>No version could be used.</summary>
    Lost,
}
