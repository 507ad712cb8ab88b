namespace Tarvo.Shared;

/// <summary>Reports pointer events on its object.</summary>
public sealed class CustomEventTrigger : PointerTrigger
{
    public Observable<PointerEvent> OnClickObservable => Clicked;
}
