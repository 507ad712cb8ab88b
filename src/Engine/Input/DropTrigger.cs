using R3;

namespace Mirel.Engine;

/// <summary>Drops onto an object, as a stream.</summary>
public sealed class DropTrigger : Component, IDrop
{
    readonly Signal<PointerEvent> _drop = new();

    public Observable<PointerEvent> Dropped => _drop;

    public void OnDrop(PointerEvent e) => _drop.Send(e);
}
