using SkiaSharp;

namespace Mirel.Engine;

// What comes next is made ready before it is seen: on its own, or under a cover that hides it.
partial class Painter
{
    /// <summary>What comes next isn't ready yet.</summary>
    public bool IsRehearsing { get; private set; }

    /// <summary>While one screen makes way for the next, the next is made ready under the cover.</summary>
    /// <returns>Whether it is.</returns>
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

    /// <summary>Makes everything ready that will be seen next, a step in each frame. Parts that still come are waited for.</summary>
    /// <param name="arrivals">Another number when parts have come.</param>
    /// <returns>Whether it is.</returns>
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
