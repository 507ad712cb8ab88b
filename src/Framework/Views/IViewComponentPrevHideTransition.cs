namespace Mirel.MVRP.Interface;

/// <summary>A part of a screen that has something to do before it is hidden; the change of screens waits for it.</summary>
public interface IViewComponentPrevHideTransition
{
    Task PrevHideTransition();
}
