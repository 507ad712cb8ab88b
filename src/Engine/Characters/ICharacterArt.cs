using SkiaSharp;

namespace Mirel.Engine;

/// <summary>A word that a motion says at a moment: "PlayEffect", "PlaySe,name".</summary>
public readonly record struct MotionWord(float Time, string Text);

/// <summary>One motion of a character.</summary>
public sealed record Motion(string Name, float Length, bool Loops = false)
{
    public IReadOnlyList<MotionWord> Words { get; init; } = [];

    /// <summary>Seconds that a figure takes before it begins anew, where it is to do this for ever. They come after the motion's length.</summary>
    public float Rest { get; init; }
}

/// <summary>The pictures behind a character: knows its motions and draws any moment of them around the feet, y down.</summary>
public interface ICharacterArt : IDisposable
{
    IReadOnlyList<Motion> Motions { get; }

    /// <summary>Null when the figure doesn't know it.</summary>
    Motion? Find(string name);

    /// <summary>In units of the interface; the figure stands on the origin.</summary>
    void Draw(SKCanvas canvas, Motion motion, float time, SKPaint? paint);

    /// <summary>The room that the figure needs around the origin, y down.</summary>
    SKRect Bounds { get; }

    /// <summary>The room that one moment's picture takes, where that is known more closely.</summary>
    SKRect Reach(Motion motion, float time) => Bounds;

    /// <summary>Equal for moments that look the same, so that a figure at rest isn't drawn more often than it moves.</summary>
    int Look(Motion motion, float time) => time.GetHashCode();
}
