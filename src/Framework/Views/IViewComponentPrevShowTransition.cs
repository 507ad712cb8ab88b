namespace Mirel.MVRP.Interface;

/// <summary>A part of a screen that has something to do before it is shown; the change of screens waits for it.</summary>
public interface IViewComponentPrevShowTransition
{
    Task PrevShowTransition();
}
