using SkiaSharp;

namespace Mirel.Engine;

// Prepares the next screen before it is visible: while the last picture is held, or under a cover that hides it.
partial class Painter
{
    /// <summary>Whether the next screen isn't ready yet.</summary>
    public bool IsRehearsing { get; private set; }

    /// <summary>Prepares the next screen under the cover of a transition.</summary>
    /// <returns>Whether it is ready.</returns>
    bool RehearseHidden()
    {
        if (!_isLastDone)
            return false;
        if (_changes.Newcomers == _rehearsed.Newcomers)
            return true;
        if (Time.Frame - _rehearsed.Frame < FramesBetweenRehearsals)
            return false;
        Rehearse(_hidden, isLast: true);
        _rehearsed = (_isLastDone ? -1 : _changes.Newcomers, Time.Frame);
        return false;
    }

    /// <summary>Prepares the next picture, one step per frame, and waits for components that still arrive.</summary>
    /// <param name="arrivals">Keeps the progress between calls. Start with 0.</param>
    /// <returns>Whether it is ready.</returns>
    public bool Rehearse(ref int arrivals)
    {
        if (!_isLastDone)
            return false;
        var now = stage.Lifecycle.Arrivals;
        if (arrivals == Ready)
            return true;
        Aim();
        Collect();
        Rehearse(_items.Count, isLast: arrivals == now);
        arrivals = _isLastDone ? now : Ready;
        return false;
    }

    void Rehearse(int count, bool isLast)
    {
        var screen = SKRectI.Create(stage.Screen.PixelWidth, stage.Screen.PixelHeight);
        (_visible, _showsFaded) = (screen, true);
        try
        {
            _isLastDone = !PaintedAside.TryRehearse(screen, canvas => DrawItems(canvas, 0, count), () => _isLastDone = true, isLast);
        }
        finally
        {
            _showsFaded = false;
        }
    }

    float Shown(float alpha) => alpha <= 0 && _showsFaded ? 1 : alpha;
}
