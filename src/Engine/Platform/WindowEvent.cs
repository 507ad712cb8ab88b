namespace Mirel.Engine;

/// <summary>Something that happened to the window, as a plain value: a test feeds the same values that a real window sends.</summary>
/// <param name="Kind">What happened; it decides which of the other values count.</param>
/// <param name="X">Pointer position in physical window pixels; for <see cref="WindowEventKind.Resized"/> the new width.</param>
/// <param name="Y">Pointer position, growing downwards; for <see cref="WindowEventKind.Resized"/> the new height.</param>
/// <param name="Button">0 left, 1 right, 2 middle. For <see cref="WindowEventKind.TextEditing"/> the caret within the composition.</param>
/// <param name="Wheel">Notches turned, positive away from the player.</param>
/// <param name="WheelAside">Notches turned to the right.</param>
/// <param name="Key">The key that went down or up.</param>
/// <param name="Text">Text that was entered, or the composition that the input method shows so far (empty: it ended).</param>
/// <param name="Repeat">The key is held and repeats; a text field wants these, a shortcut doesn't.</param>
/// <param name="IsTouch">The pointer is a finger or a pen on the screen, which is nowhere once it is lifted.</param>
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
