using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Motion = Mirel.Engine.Motion;

namespace Tarvo.Shared;

/// <summary>A painted person or creature, as the stage's characters want it.</summary>
sealed class FigureArt(LiveFigure figure) : ICharacterArt
{
    const string Right = "_R";

    // The motions are the same for all figures.
    static readonly Dictionary<string, (Motion Motion, string Painted)> _known = new(StringComparer.Ordinal);
    static readonly Motion[] _named = [.. Art.Motions.All.Select(m => Know(m.Name).Motion)];

    public IReadOnlyList<Motion> Motions => _named;

    /// <summary>Figures stand frontally, so the variants that look to the right are the motions themselves.</summary>
    public Motion? Find(string name) => name.Length == 0 ? null : Know(name).Motion;

    static (Motion Motion, string Painted) Know(string name)
    {
        if (_known.TryGetValue(name, out var known))
            return known;
        var isNamed = Art.Motions.All.Any(m => m.Name == name);
        var painted = !isNamed && name.EndsWith(Right, StringComparison.Ordinal) ? name[..^Right.Length] : name;
        var motion = Art.Motions.Find(painted);
        return _known[name] = (
            new Motion(name, motion.Length, motion.Loops) { Words = [.. motion.Cues.Select(c => new MotionWord(c.Time, c.Text))] },
            painted
        );
    }

    public void Draw(SKCanvas canvas, Motion motion, float time, SKPaint? paint) =>
        figure.Draw(canvas, Know(motion.Name).Painted, time, paint);

    public SKRect Bounds => new(-figure.Height, -figure.Height * 1.6f, figure.Height, figure.Height * .4f);

    public SKRect Reach(Motion motion, float time) =>
        figure.Reach(Know(motion.Name).Painted, time) is { IsEmpty: false } reach ? reach : Bounds;

    public int Look(Motion motion, float time) => figure.Look(Know(motion.Name).Painted, time);

    public void Dispose() => figure.Dispose();
}
