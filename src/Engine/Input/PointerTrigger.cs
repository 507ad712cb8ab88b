using R3;

namespace Mirel.Engine;

/// <summary>The pointer events of an object as streams.</summary>
public class PointerTrigger : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick
{
    readonly Signal<PointerEvent> _enter = new(),
        _exit = new(),
        _down = new(),
        _up = new(),
        _end = new(),
        _click = new();

    public Observable<PointerEvent> Entered => _enter;
    public Observable<PointerEvent> Left => _exit;
    public Observable<PointerEvent> WentDown => _down;

    /// <summary>The player released the pointer. An interrupted press only sends <see cref="PressEnded"/>.</summary>
    public Observable<PointerEvent> WentUp => _up;
    public Observable<PointerEvent> PressEnded => _end;
    public Observable<PointerEvent> Clicked => _click;

    /// <summary>Returns the object's trigger, and adds one if it has none.</summary>
    public static PointerTrigger Of(SceneObject thing) => thing.Get<PointerTrigger>() ?? thing.Add<PointerTrigger>();

    public void OnPointerEnter(PointerEvent e) => _enter.Send(e);

    public void OnPointerExit(PointerEvent e) => _exit.Send(e);

    public void OnPointerDown(PointerEvent e) => _down.Send(e);

    public void OnPointerUp(PointerEvent e)
    {
        if (!e.IsCutOff)
            _up.Send(e);
        _end.Send(e);
    }

    public void OnPointerClick(PointerEvent e) => _click.Send(e);
}
