namespace Mirel.Engine;

public enum WindowEventKind
{
    PointerMoved,
    PointerDown,
    PointerUp,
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
