namespace Tarvo.Shared;

/// <summary>Reports what the pointer does on its object.</summary>
public sealed class CustomEventTrigger : Component, IPointerClick, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    readonly Signal<PointerEvent> _onClickSubject = new();
    readonly Signal<PointerEvent> _onDownSubject = new();
    readonly Signal<PointerEvent> _onUpSubject = new();
    readonly Signal<PointerEvent> _onEnterSubject = new();
    readonly Signal<PointerEvent> _onExitSubject = new();

    public Observable<PointerEvent> OnClickObservable => _onClickSubject;
    public Observable<PointerEvent> OnDownObservable => _onDownSubject;
    public Observable<PointerEvent> OnUpObservable => _onUpSubject;
    public Observable<PointerEvent> OnEnterObservable => _onEnterSubject;
    public Observable<PointerEvent> OnExitObservable => _onExitSubject;

    public void OnPointerClick(PointerEvent e) => _onClickSubject.Send(e);

    public void OnPointerDown(PointerEvent e) => _onDownSubject.Send(e);

    public void OnPointerUp(PointerEvent e) => _onUpSubject.Send(e);

    public void OnPointerEnter(PointerEvent e) => _onEnterSubject.Send(e);

    public void OnPointerExit(PointerEvent e) => _onExitSubject.Send(e);
}
