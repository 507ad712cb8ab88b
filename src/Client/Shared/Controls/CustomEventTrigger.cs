namespace Tarvo.Shared;

/// <summary>Reports what the pointer does on its object.</summary>
public sealed class CustomEventTrigger : PointerTrigger
{
    public Observable<PointerEvent> OnClickObservable => Clicked;
}
