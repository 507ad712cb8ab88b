namespace Mirel.Engine;

/// <summary>Overrides the size that an object's other components prefer in a group.</summary>
public sealed class LayoutElement : Component
{
    /// <summary>Negative to use what the other components prefer.</summary>
    public float PreferredWidth { get; set; } = -1;
    public float PreferredHeight { get; set; } = -1;

    /// <summary>Its share when the group distributes spare room.</summary>
    public float FlexibleWidth { get; set; }
    public float FlexibleHeight { get; set; }

    /// <summary>If positive, it has no preferred length along its row or column, but takes this share of what the others leave.</summary>
    public float Grow { get; set; }

    /// <summary>As wide as its column, or as high as its row.</summary>
    public bool Fills { get; set; }

    /// <summary>Keeps its width even if the group lacks room.</summary>
    public bool Rigid { get; set; }

    /// <summary>Whether the group skips it.</summary>
    public bool Ignored { get; set; }
}
