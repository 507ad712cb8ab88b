namespace Tarvo.Core.Component;

/// <summary>A slider that also reports its value when it is pressed and when it is released.</summary>
public class SliderWithEventTrigger : Slider
{
    readonly Signal<float> _onPointerUpChangeValueSubject = new(),
        _onPointerDownChangeValueSubject = new();
    Action? _pointerUpAction,
        _pointerDownAction;

    public Observable<float> OnPointerUpObservable => _onPointerUpChangeValueSubject;

    /// <summary>Sends the value before the press changes it.</summary>
    public Observable<float> OnPointerDownObservable => _onPointerDownChangeValueSubject;

    public void SetPointerAction(Action? pointerUp, Action? pointerDown) =>
        (_pointerUpAction, _pointerDownAction) = (pointerUp, pointerDown);

    public override void OnPointerUp(PointerEvent e)
    {
        _pointerUpAction?.Invoke();
        _onPointerUpChangeValueSubject.Send(Value);
        base.OnPointerUp(e);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        _pointerDownAction?.Invoke();
        _onPointerDownChangeValueSubject.Send(Value);
        base.OnPointerDown(e);
    }
}
