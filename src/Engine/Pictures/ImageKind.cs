namespace Mirel.Engine;

/// <summary>How an image shows its sprite.</summary>
public enum ImageKind
{
    Plain,

    /// <summary>The sprite's border keeps its width.</summary>
    Sliced,

    /// <summary>Only a part shows, as in a gauge.</summary>
    Filled,
}
