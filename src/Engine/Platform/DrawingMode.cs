namespace Mirel.Engine;

/// <summary>How a window is drawn.</summary>
public enum DrawingMode
{
    /// <summary>With OpenGL where a graphics card does the work, else in software.</summary>
    Auto,

    /// <summary>With OpenGL, whoever does the work. Without it the window doesn't open.</summary>
    OpenGL,
    Software,
}
