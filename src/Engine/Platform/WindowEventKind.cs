namespace Mirel.Engine;

public enum WindowEventKind
{
    PointerMoved,
    PointerDown,
    PointerUp,

    /// <summary>The system has taken over the finger that pressed: nobody let go.</summary>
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
