using SkiaSharp;
using Tarvo.Art;
using Motion = Mirel.Engine.Motion;

namespace Tarvo.Shared;

/// <summary>Adapts a painted person or creature to the stage's characters.</summary>
public sealed class FigureArt(LiveFigure figure) : ICharacterArt
{
    const string Right = "_R";

    /// <summary>The shortest time between two white flashes, in seconds: more than three a second can trigger seizures.</summary>
    const double BetweenFlashes = .4;

    static readonly string[] _forms = [.. Enum.GetValues<UnitEnum.VARIATION>().Select(UnitEnum.GetAssetSuffix)];

    // All figures have the same motions. They face the player, so their motions to the right are the same ones.
    static readonly Dictionary<string, (Motion Motion, string Painted, bool InSecondForm)> _known = (
        from motion in Art.Motions.All.OrderByDescending(m => m.Name.EndsWith(Right, StringComparison.Ordinal))
        from form in _forms
        from side in (string[])["", Right]
        select (Motion: Staged(motion.Name + form + side, motion), Painted: motion.Name, InSecondForm: form.Length > 0)
    )
        .DistinctBy(known => known.Motion.Name)
        .ToDictionary(known => known.Motion.Name, StringComparer.Ordinal);

    static readonly Motion[] _named = [.. Art.Motions.All.Select(m => _known[m.Name].Motion)];

    double _flashedAt = double.NegativeInfinity;

    /// <summary>The motion's time at the last flash; null once that is over.</summary>
    float? _flash;
    bool _isFlashShown;

    public IReadOnlyList<Motion> Motions => _named;

    /// <summary>Finds a motion, with or without the suffix of a form or of the right side. Returns null for any other name.</summary>
    public Motion? Find(string name) => _known.TryGetValue(name, out var known) ? known.Motion : null;

    static Motion Staged(string name, Art.Motion motion) =>
        new(name, motion.Length, motion.Loops) { Rest = motion.Rest, Words = [.. motion.Cues.Select(c => new MotionWord(c.Time, c.Text))] };

    /// <summary>Prepares the figure's parts in the background, for the size at which it will be shown.</summary>
    /// <param name="zoom">Pixels per unit of the figure.</param>
    public Task Prepare(float zoom) => Tasks.OnPool(() => figure.Prepare(zoom, again: true));

    LiveFigure Who(Motion motion) => _known[motion.Name].InSecondForm ? figure.SecondForm : figure;

    static string Painted(Motion motion) => _known[motion.Name].Painted;

    public void Draw(SKCanvas canvas, Motion motion, float time, SKPaint? paint)
    {
        figure.IsHurried = Stage.IsRunning && Stage.Current.IsHurried;
        var (who, m) = (Who(motion), canvas.TotalMatrix);
        var zoom = MathF.Sqrt(m.ScaleX * m.ScaleX + m.SkewY * m.SkewY);
        if (!who.IsReadyFor(zoom) && PaintedAside.TryPrepare(who, () => who.Prepare(zoom, again: true)))
            return;
        who.Draw(canvas, Painted(motion), time, paint, ShowsFlash(who, Painted(motion), time));
    }

    bool ShowsFlash(LiveFigure who, string motion, float time)
    {
        var isNew = !(time >= _flash);
        _flash = who.Flashes(motion, time) ? time : null;
        if (_flash is null || !isNew)
            return _isFlashShown;
        _isFlashShown = Time.UnscaledNow - _flashedAt >= BetweenFlashes;
        if (_isFlashShown)
            _flashedAt = Time.UnscaledNow;
        return _isFlashShown;
    }

    public SKRect Bounds => new(-figure.Height, -figure.Height * 1.6f, figure.Height, figure.Height * .4f);

    public SKRect Reach(Motion motion, float time) => Who(motion).Reach(Painted(motion), time) is { IsEmpty: false } reach ? reach : Bounds;

    public int Look(Motion motion, float time) => Who(motion).Look(Painted(motion), time);

    public void Dispose() => figure.Dispose();
}
