using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>Makes controls grow slightly while the mouse is over them.</summary>
static class Hover
{
    const float MostShare = .05f;
    const float MostUnits = 10;

    /// <summary>Returns 1 unless the mouse is over the control. Large controls grow by at most <see cref="MostUnits"/>.</summary>
    public static float ScaleOf(Control control) =>
        control.State != ControlState.Highlighted || control is CustomButton { Disable: true } or CustomToggle { Disable: true }
            ? 1
            : Risen(control);

    /// <summary>Returns the scale of a component while the mouse is over it.</summary>
    public static float Risen(Component part) => 1 + Math.Min(MostShare, MostUnits / Math.Max(part.Place.Size.X, part.Place.Size.Y));
}
