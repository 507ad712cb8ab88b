namespace Mirel.Engine;

/// <summary>Shows and hits what is below it only within its rectangle.</summary>
public sealed class ClipBox : Component
{
    /// <summary>Corners of the cut.</summary>
    public float Radius { get; set; }
}
