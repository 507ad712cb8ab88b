namespace Mirel.Engine;

/// <summary>A component with a preferred size: a text, a picture, a group.</summary>
public interface ISizeSource
{
    /// <summary>Axis 0 is the width, 1 the height. The height may depend on the current width.</summary>
    float PreferredSize(int axis);

    /// <summary>Whether it accepts less width than it prefers, like a text that wraps or shrinks.</summary>
    bool YieldsWidth => false;
}
