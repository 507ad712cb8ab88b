namespace Mirel.MVRP.Interface;

/// <summary>For components that have something to do before their screen is shown. The change of screens waits for them.</summary>
public interface IViewComponentPrevShowTransition
{
    Task PrevShowTransition();
}
