/*
 * Extra transition animation that does nothing by default; its tasks are already complete, so a
 * subclass overrides only what it needs.
 */
using Mirel.Engine;

namespace Mirel.MVRP;

/// <summary>An extra animation while screens change.</summary>
public class TransitionAnimator : Component
{
    public virtual Task Init() => Task.CompletedTask;

    public virtual void SetDataObject(object? objectData) { }

    public virtual Task StartAnimation() => Task.CompletedTask;
}
