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

    /// <summary>Above 0 it has no length of its own along its row or column, but this share of what the others leave.</summary>
    public float Grow { get; set; }

    /// <summary>As wide as its column, or as high as its row.</summary>
    public bool Fills { get; set; }

    /// <summary>It keeps its width even where its group is short of room.</summary>
    public bool Rigid { get; set; }

    /// <summary>The group passes over it.</summary>
    public bool Ignored { get; set; }
}
