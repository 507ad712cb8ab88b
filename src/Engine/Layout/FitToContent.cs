namespace Mirel.Engine;

/// <summary>Resizes its object to the size that the object's other components prefer.</summary>
public sealed class FitToContent : LayoutPart
{
    public bool Width { get; set; } = true;
    public bool Height { get; set; } = true;

    internal override bool FromLeaves => true;

    internal override void Arrange()
    {
        for (var axis = 0; axis < 2; axis++)
            if (axis == 0 ? Width : Height)
            {
                var span = Sizes.Of(Place.Size - Place.SizeDelta, axis);
                Place.SetSizeByLayout(Place.SizeDelta.With(axis, Sizes.Preferred(Object, axis) - span));
            }
    }
}
