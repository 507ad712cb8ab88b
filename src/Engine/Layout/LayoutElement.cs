namespace Mirel.Engine;

/// <summary>Overrules what an object's other parts say of its size in a group.</summary>
public sealed class LayoutElement : Component
{
    /// <summary>Below 0: as the other parts say.</summary>
    public float PreferredWidth { get; set; } = -1;
    public float PreferredHeight { get; set; } = -1;

    /// <summary>The share of the room to spare that it takes.</summary>
    public float FlexibleWidth { get; set; }
    public float FlexibleHeight { get; set; }

    /// <summary>The group passes over it.</summary>
    public bool Ignored { get; set; }
}
