using SkiaSharp;

namespace Mirel.Engine;

/// <summary>A command that a motion sends at this time, such as "PlayEffect" or "PlaySe,name".</summary>
public readonly record struct MotionWord(float Time, string Text);

public sealed record Motion(string Name, float Length, bool Loops = false)
{
    public IReadOnlyList<MotionWord> Words { get; init; } = [];

    /// <summary>Seconds of rest before a looping motion starts again, in addition to its length.</summary>
    public float Rest { get; init; }
}

/// <summary>A character's artwork: knows its motions, and draws them at any time. The origin is at the feet, with y down.</summary>
public interface ICharacterArt : IDisposable
{
    IReadOnlyList<Motion> Motions { get; }

    /// <summary>Null if the figure lacks the motion.</summary>
    Motion? Find(string name);

    /// <summary>Draws in UI units, with the feet at the origin.</summary>
    void Draw(SKCanvas canvas, Motion motion, float time, SKPaint? paint);

    /// <summary>The area that the figure may cover around the origin, y down.</summary>
    SKRect Bounds { get; }

    /// <summary>The area that this moment covers, if the art knows it more exactly.</summary>
    SKRect Reach(Motion motion, float time) => Bounds;

    /// <summary>Equal for moments that look the same, so that a resting figure isn't redrawn.</summary>
    int Look(Motion motion, float time) => time.GetHashCode();
}
