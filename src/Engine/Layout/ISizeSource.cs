namespace Mirel.Engine;

/// <summary>A part that knows how large it wants to be: a text, a picture, a group.</summary>
public interface ISizeSource
{
    /// <summary>0 width, 1 height. The height may depend on the width that it has now.</summary>
    float PreferredSize(int axis);

    /// <summary>Whether it can do with less width than it prefers, as a text does that wraps or shrinks.</summary>
    bool YieldsWidth => false;
}
