namespace Mirel.Engine;

/// <summary>Keeps width and height in a fixed proportion.</summary>
public sealed class FitAspect : LayoutPart
{
    /// <summary>Width over height.</summary>
    public float Ratio { get; set; } = 1;

    /// <summary>Derives the width from the height, instead of the height from the width.</summary>
    public bool HeightControls { get; set; }

    internal override bool FromLeaves => false;

    internal override void Arrange()
    {
        var size = Place.Size;
        Place.SetSizeByLayout(
            HeightControls
                ? Place.SizeDelta with
                {
                    X = Place.SizeDelta.X + size.Y * Ratio - size.X,
                }
                : Place.SizeDelta with
                {
                    Y = Place.SizeDelta.Y + size.X / Ratio - size.Y,
                }
        );
    }
}
