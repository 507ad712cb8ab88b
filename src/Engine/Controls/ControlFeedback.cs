namespace Mirel.Engine;

/// <summary>Shows a control's state on another component.</summary>
public abstract class ControlFeedback
{
    public abstract void Show(ControlState state);
}
