using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>What can be pressed rises a little toward the mouse.</summary>
static class Hover
{
    const float MostShare = .05f;
    const float MostUnits = 10;

    /// <summary>1 unless the mouse is over the control. Large things grow by no more units than small ones.</summary>
    public static float ScaleOf(Control control) =>
        control.State != ControlState.Highlighted || control is CustomButton { Disable: true } or CustomToggle { Disable: true }
            ? 1
            : Risen(control);

    /// <summary>The scale of anything while the mouse is over it.</summary>
    public static float Risen(Component part) => 1 + Math.Min(MostShare, MostUnits / Math.Max(part.Place.Size.X, part.Place.Size.Y));
}
