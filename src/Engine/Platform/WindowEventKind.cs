namespace Mirel.Engine;

public enum WindowEventKind
{
    PointerMoved,
    PointerDown,
    PointerUp,

    /// <summary>The system has taken over the touch: the player didn't release it.</summary>
    PointerLost,
    Wheel,
    KeyDown,
    KeyUp,
    Text,
    TextEditing,
    Resized,
    Minimised,
    Restored,
    FocusLost,
    Quit,
}
