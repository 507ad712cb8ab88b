namespace Mirel.MVRP.Interface;

/// <summary>For components that have something to do before their screen is hidden. The change of screens waits for them.</summary>
public interface IViewComponentPrevHideTransition
{
    Task PrevHideTransition();
}
