using R3;

namespace Mirel.Engine;

/// <summary>An object's drags as streams. Not part of <see cref="PointerTrigger"/>, since listening to drags captures them.</summary>
public sealed class DragTrigger : Component, IBeginDrag, IDrag, IEndDrag
{
    readonly Signal<PointerEvent> _begin = new(),
        _drag = new(),
        _end = new();

    public Observable<PointerEvent> Began => _begin;
    public Observable<PointerEvent> Moved => _drag;
    public Observable<PointerEvent> Ended => _end;

    public static DragTrigger Of(SceneObject thing) => thing.Get<DragTrigger>() ?? thing.Add<DragTrigger>();

    public void OnBeginDrag(PointerEvent e) => _begin.Send(e);

    public void OnDrag(PointerEvent e) => _drag.Send(e);

    public void OnEndDrag(PointerEvent e) => _end.Send(e);
}
