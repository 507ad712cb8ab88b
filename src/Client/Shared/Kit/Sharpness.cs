namespace Tarvo.Kit;

/// <summary>
/// How many pixels of the window a unit has. While a window is being dragged larger, the old value serves on, so that not every picture
/// is drawn anew for every size on the way.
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
