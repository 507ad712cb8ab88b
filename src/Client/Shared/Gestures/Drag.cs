using System.Numerics;

namespace Tarvo.Core;

/// <summary>Lets the player drag an object, within optional limits, and reports the drag.</summary>
public class Drag : Mirel.Engine.Component
{
    readonly ReactiveProperty<bool> _dragging = new();
    readonly CompositeDisposable _disposable = [];
    Camera? _camera;
    Place? _moveObject;
    Vector3 _startPos,
        _prevPos,
        _dragPos,
        _dragBorderLeftBottom,
        _dragBorderRightTop;
    bool _isReset,
        _isHasBorder,
        _isCenterFocus = true;

    /// <summary>Whether to check in each frame if the button was released, in case the release event got lost.</summary>
    public bool CheckDragInUpdate { get; set; }

    public bool Dragging
    {
        get => _dragging.Value;
        set => _dragging.Value = value;
    }

    public Observable<bool> OnDraggingObservable => _dragging;

    /// <summary>The pointer's last horizontal step, positive to the left.</summary>
    public float DiffX => _prevPos.X - _dragPos.X;

    public Observable<PointerEvent> OnBeginDragAsObservable => Trigger.Began;
    public Observable<PointerEvent> OnDragAsObservable => Trigger.Moved;
    public Observable<PointerEvent> OnEndDragAsObservable => Trigger.Ended;
    public Observable<PointerEvent> OnPointerDownAsObservable => PointerTrigger.Of(Trigger.Object).WentDown;

    public Action<PointerEvent>? OnBeginDragCallback { private get; set; }

    /// <summary>Gets null if the drag has ended without a release event.</summary>
    public Action<PointerEvent?>? OnEndDragCallback { private get; set; }

    public bool IsMove { get; private set; }

    DragTrigger Trigger => Object.GetInChildren<DragTrigger>(inactive: true) ?? Object.Add<DragTrigger>();

    Place Moved => _moveObject ?? Place;

    public void SetCamera(Camera? camera) => _camera = camera;

    public void SetMove(Place? moveObject = null, bool isMove = false, bool isReset = false, bool isCenterFocus = true)
    {
        (_moveObject, IsMove, _isReset, _isCenterFocus) = (moveObject, isMove, isReset, isCenterFocus);
        _isHasBorder = false;
    }

    public void ResetPosition() => Moved.Position = new(0, 0, Moved.Position.Z);

    /// <summary>Keeps a large object covering the whole screen.</summary>
    /// <param name="borderLeftBottom">From the object's position to its lower left corner, in world units.</param>
    /// <param name="borderRightTop">The same to its upper right corner.</param>
    public void SetDragBorder(Vector3 borderLeftBottom, Vector3 borderRightTop)
    {
        var screen = Stage.Current.Screen;
        _dragBorderLeftBottom = GetWorldPosition(new(screen.Width, screen.Height, 0)) - borderRightTop;
        _dragBorderRightTop = GetWorldPosition(Vector3.Zero) - borderLeftBottom;
        _isHasBorder = true;
    }

    /// <summary>Clamps the pointer to the screen: a mouse may leave the window while it drags, but the object stays visible.</summary>
    public Vector3 GetWorldPosition(Vector3 pointerPos, float z = 0)
    {
        var at = Vector2.Clamp(new(pointerPos.X, pointerPos.Y), Vector2.Zero, Stage.Current.Screen.Size);
        return _camera?.ScreenToWorld(at, z) ?? new(at, z);
    }

    protected override void OnCreated()
    {
        Dragging = false;
        _camera ??= Object.Root.Get<Camera>();
        var trigger = Trigger;
        _disposable.Add(trigger.Began.Subscribe(Begin));
        _disposable.Add(trigger.Moved.Subscribe(Step));
        _disposable.Add(trigger.Ended.Subscribe(End));
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    void Begin(PointerEvent e)
    {
        if (Dragging)
            return;
        _startPos = Moved.LocalPosition;
        _prevPos = _dragPos = new(e.PressPosition, 0);
        Dragging = true;
        OnBeginDragCallback?.Invoke(e);
    }

    void Step(PointerEvent e)
    {
        if (!Dragging)
            return;
        (_prevPos, _dragPos) = (_dragPos, new(e.Position, 0));
        if (!IsMove)
            return;
        var now = Moved.Position;
        MovePositionInBorder(
            _isCenterFocus ? GetWorldPosition(_dragPos, now.Z) : now + GetWorldPosition(_dragPos) - GetWorldPosition(_prevPos)
        );
    }

    void MovePositionInBorder(Vector3 position)
    {
        if (_isHasBorder)
            (position.X, position.Y) = (
                Limit(position.X, _dragBorderLeftBottom.X, _dragBorderRightTop.X),
                Limit(position.Y, _dragBorderLeftBottom.Y, _dragBorderRightTop.Y)
            );
        Moved.Position = position;

        // The limits cross if the object is smaller than the screen. Then the lower one is checked first.
        static float Limit(float at, float low, float high) =>
            at < low ? low
            : at > high ? high
            : at;
    }

    void End(PointerEvent e)
    {
        if (!Dragging)
            return;
        (_prevPos, _dragPos) = (_dragPos, new(e.Position, 0));
        FinalizeDrag(e);
    }

    void FinalizeDrag(PointerEvent? e = null)
    {
        if (_isReset)
            Moved.LocalPosition = _startPos;
        Dragging = false;
        OnEndDragCallback?.Invoke(e);
    }

    protected override void OnFrame()
    {
        var input = Stage.Current.Input;
        if (CheckDragInUpdate && Dragging && !input.IsButtonDown(0) && !input.IsButtonDown(1) && !input.IsButtonDown(2))
            FinalizeDrag();
    }

    /// <summary>A disabled component gets no release event.</summary>
    protected override void OnDisabled()
    {
        if (Dragging)
            FinalizeDrag();
    }
}
