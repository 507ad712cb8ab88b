namespace Mirel.Engine;

/// <summary>A window event as a plain value, so that tests can send the same events as a real window.</summary>
/// <param name="Kind">Decides which of the other values count.</param>
/// <param name="X">Pointer position in physical window pixels; for <see cref="WindowEventKind.Resized"/> the new width.</param>
/// <param name="Y">Pointer position, growing downwards; for <see cref="WindowEventKind.Resized"/> the new height.</param>
/// <param name="Button">0 left, 1 right, 2 middle. For <see cref="WindowEventKind.TextEditing"/> the caret within the composition.</param>
/// <param name="Wheel">Notches turned, positive away from the player.</param>
/// <param name="WheelAside">Notches turned to the right.</param>
/// <param name="Key">The key that went down or up.</param>
/// <param name="Text">The entered text, or what the input method is composing; empty once it has ended.</param>
/// <param name="Repeat">Whether a held key repeats. Text fields want that, shortcuts don't.</param>
/// <param name="IsTouch">Whether the pointer is a finger or a pen on the screen, which has no position once it is lifted.</param>
public readonly record struct WindowEvent(
    WindowEventKind Kind,
    float X = 0,
    float Y = 0,
    int Button = 0,
    float Wheel = 0,
    float WheelAside = 0,
    Key Key = Key.None,
    string Text = "",
    bool Repeat = false,
    bool IsTouch = false
);
