using Mirel.Engine;
using R3;

namespace Tarvo.Shared;

/// <summary>Reports taps on its object.</summary>
public sealed class CustomEventTrigger : Component, IPointerClick
{
    readonly Signal<PointerEvent> _onClickSubject = new();

    public Observable<PointerEvent> OnClickObservable => _onClickSubject;

    public void OnPointerClick(PointerEvent e) => _onClickSubject.Send(e);
}
