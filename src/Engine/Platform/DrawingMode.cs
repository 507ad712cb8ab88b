namespace Mirel.Engine;

public enum DrawingMode
{
    /// <summary>OpenGL if there is a graphics card, otherwise software.</summary>
    Auto,

    /// <summary>OpenGL even without a graphics card. The window doesn't open without OpenGL.</summary>
    OpenGL,
    Software,
}
