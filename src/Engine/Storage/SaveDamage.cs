namespace Mirel.Engine;

/// <summary>What reading something saved came to; the graver, the greater.</summary>
public enum SaveDamage
{
    None,

    /// <summary>The newest version was damaged or missing, and the one before it has taken its place.</summary>
    Restored,

    /// <summary>No version could be used.</summary>
    Lost,
}
