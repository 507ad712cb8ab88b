namespace Tarvo.Kit;

/// <summary>
/// The window's pixels per unit. Keeps the old value while the window is being resized, so that pictures aren't drawn again for every size
/// in between.
/// </summary>
static class Sharpness
{
    const double Rest = 0.25;

    static float _current,
        _wanted;
    static Stage? _stage;
    static double _since;

    public static float Current
    {
        get
        {
            var stage = Stage.Current;
            var now = stage.Screen.PixelsPerUnit;
            if (_stage != stage)
                (_stage, _current, _wanted) = (stage, now, now);
            else if (now != _wanted)
                Follow(stage, now);
            return _current;
        }
    }

    static void Follow(Stage stage, float now)
    {
        var isWaiting = _wanted != _current;
        (_wanted, _since) = (now, Time.UnscaledNow);
        if (isWaiting || now == _current)
            return;
        stage.Each(Phase.Frame, () =>
        {
            if (_stage != stage || _wanted == _current)
                return false;
            if (Time.UnscaledNow - _since < Rest)
                return true;
            _current = _wanted;
            stage.Invalidate();
            return false;
        });
    }
}
