using System.Numerics;

namespace Mirel.Engine;

/// <summary>Finds the components that each pointer event is for, and calls them.</summary>
sealed class Pointer(Stage stage, RepeatedPress repeated)
{
    /// <summary>A press becomes a drag after this many units.</summary>
    const float DragStart = 10;

    /// <summary>How far an unsteady hand may slip while it clicks a button.</summary>
    const float Slip = 24;

    /// <summary>A press that slips and lasts longer than this, in seconds, is a hold or a slow drag, not a click.</summary>
    const double LongestClick = .6;

    /// <summary>A list that scrolls faster than this, in units per second, is visibly moving.</summary>
    const float Rolling = 120;

    readonly WornButton _button = new();
    readonly PointerEvent _event = new();
    readonly List<SceneObject> _hits = [],
        _pressedHits = [];
    readonly List<SceneObject> _hovered = [],
        _chain = [];
    SceneObject? _click,
        _dragger;
    Vector3 _clickPlace;
    bool _isDown,
        _isPull,
        _moved,
        _isAway;
    double _pressedAt;

    /// <param name="isTouch">Whether it is a finger. One that stops a scrolling list doesn't press the item under it.</param>
    public void Down(Vector2 at, bool isTouch)
    {
        var hit = HitTest(at);
        _pressedHits.Clear();
        _pressedHits.AddRange(_hits);
        (_isDown, _pressedAt) = (true, Time.UnscaledNow);
        (_moved, _isAway) = (_moved || _isAway, false);
        (_event.PressPosition, _event.IsDragging, _event.Dragged) = (at, false, null);
        stage.Input.Selected = hit;
        var rolled = StopScrolling(hit);
        var stopsList = isTouch && rolled is not null;
        _click = stopsList ? null : FindHandler<IPointerClick>(hit);
        _clickPlace = _click?.Place.Position ?? default;
        _dragger = stopsList ? rolled : FindHandler<IDrag>(hit) ?? FindHandler<IBeginDrag>(hit);
        _event.Pressed = stopsList ? null : FindHandler<IPointerDown>(hit) ?? _click;
        _button.Press(at, isTouch);
        repeated.Press(at, isInVain: _click is null);
        Dispatch<IPointerDown>(_event.Pressed, static (h, e) => h.OnPointerDown(e));
    }

    /// <summary>Stops scrolling lists under the pointer, even if something inside them takes the press or the drag.</summary>
    /// <returns>The list that was visibly moving.</returns>
    static SceneObject? StopScrolling(SceneObject? hit)
    {
        SceneObject? rolled = null;
        for (var list = FindHandler<ScrollView>(hit); list is not null; list = FindHandler<ScrollView>(list.Parent))
        {
            var view = list.Get<ScrollView>()!;
            if (view.Velocity.Length() > Rolling)
                rolled ??= list;
            view.StopMovement();
        }
        return rolled;
    }

    /// <summary>The pointer has left: it hovers over nothing until it comes back.</summary>
    public void Leave() => _isAway = _moved = true;

    public void Move(Vector2 at)
    {
        // Some systems also move the mouse to where a finger was lifted.
        if (at == _event.Position || (_isAway && Vector2.Distance(at, _event.Position) < DragStart))
            return;
        _isAway = false;
        _event.Delta = at - _event.Position;
        _event.Position = at;
        _moved = true;
        if (!_isDown || _dragger is null)
            return;
        var way = Vector2.Distance(at, _event.PressPosition);
        if (!_event.IsDragging)
        {
            if (way < DragStart)
                return;
            _event.IsDragging = true;
            _event.Dragged = _dragger;
            // Another object takes the drag. The press ends here, and is no click if the pointer moves on.
            _isPull = _event.Pressed != _dragger;
            if (_isPull)
                EndPress();
            do
            {
                _dragger = _event.Dragged;
                Dispatch<IBeginDrag>(_dragger, static (h, e) => h.OnBeginDrag(e));
            } while (_event.Dragged != _dragger);
        }
        if (_isPull && way >= Slip)
            _click = null;
        Dispatch<IDrag>(_dragger, static (h, e) => h.OnDrag(e));
    }

    /// <param name="isCutOff">Whether the press was interrupted, not released. It then ends without a click or a drop.</param>
    public void Up(Vector2 at, bool isCutOff = false)
    {
        if (!_isDown)
            return;
        _isDown = false;
        var isBounce = _button.IsBounce(at);
        _event.IsCutOff = isCutOff;
        var hit = HitTest(at);
        EndPress();
        var isPull = _event.IsDragging && _isPull;
        var isClick =
            !isCutOff
            && !isBounce
            && _click is not null
            && (!isPull || Time.UnscaledNow < _pressedAt + LongestClick)
            && (FindHandler<IPointerClick>(hit) == _click || HasGivenWay(_click, at, hit));
        if (isPull)
        {
            // A click that slipped has dragged nothing. End the drag first: the click may hide the list, which then gets no more events.
            _event.IsCutOff |= isClick;
            EndDrag(hit);
        }
        if (isClick)
            Dispatch<IPointerClick>(_click, static (h, e) => h.OnPointerClick(e));
        if (_event.IsDragging)
            EndDrag(hit);
        (_event.IsCutOff, _event.Dragged, _click, _dragger) = (false, null, null, null);
    }

    /// <summary>
    /// A button shrinks when it is pressed, so a pointer at its rim is then over what is behind it. That is still a click. It isn't if a
    /// list row has scrolled away, since it may show something else by now, or if a dialog has covered the button meanwhile.
    /// </summary>
    bool HasGivenWay(SceneObject button, Vector2 at, SceneObject? hit) =>
        Vector2.Distance(at, _event.PressPosition) < Slip
        && Vector3.Distance(button.Place.Position, _clickPlace) < Slip
        && CanvasGroup.HitsAt(button)
        && (hit is null || _pressedHits.Contains(hit));

    void EndPress()
    {
        Dispatch<IPointerUp>(_event.Pressed, static (h, e) => h.OnPointerUp(e));
        _event.Pressed = null;
    }

    void EndDrag(SceneObject? hit)
    {
        if (!_event.IsCutOff)
            Dispatch<IDrop>(FindHandler<IDrop>(hit), static (h, e) => h.OnDrop(e));
        Dispatch<IEndDrag>(_dragger, static (h, e) => h.OnEndDrag(e));
        _event.IsDragging = false;
    }

    public void Wheel(Vector2 at, float notches, float aside)
    {
        (_event.Wheel, _event.WheelAside) = (notches, aside);
        Dispatch<IWheel>(FindHandler<IWheel>(HitTest(at)), static (h, e) => h.OnWheel(e));
    }

    /// <summary>Sends enter and exit events for what is under the pointer.</summary>
    public void Step(Vector2 at)
    {
        if (!_moved)
            return;
        _moved = false;
        _chain.Clear();
        for (var o = _isAway ? null : HitTest(at); o is not null; o = o.Parent)
            _chain.Add(o);
        for (var i = 0; i < _hovered.Count; i++)
            if (!_chain.Contains(_hovered[i]))
                Dispatch<IPointerExit>(_hovered[i], static (h, e) => h.OnPointerExit(e));
        for (var i = 0; i < _chain.Count; i++)
            if (!_hovered.Contains(_chain[i]))
                Dispatch<IPointerEnter>(_chain[i], static (h, e) => h.OnPointerEnter(e));
        _hovered.Clear();
        _hovered.AddRange(_chain);
    }

    SceneObject? HitTest(Vector2 at)
    {
        _event.Position = at;
        stage.Painter.Hits(at, _hits);
        return _event.Hit = _hits.Count > 0 ? _hits[0] : null;
    }

    static SceneObject? FindHandler<T>(SceneObject? at)
        where T : class
    {
        for (; at is not null; at = at.Parent)
            foreach (var component in at.ComponentList)
                if (component is T && component.IsLive)
                    return at;
        return null;
    }

    void Dispatch<T>(SceneObject? to, Action<T, PointerEvent> how)
        where T : class
    {
        if (to is null)
            return;
        for (var i = 0; i < to.ComponentList.Count; i++)
        {
            if (to.ComponentList[i] is not T handler || !to.ComponentList[i].IsLive)
                continue;
            try
            {
                how(handler, _event);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }
}
