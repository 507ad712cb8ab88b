namespace Mirel.MVRP.Interface;

/// <summary>A part of a screen that has something to do once it is shown; the change of screens waits for it.</summary>
public interface IViewComponentAfterShowTransition
{
    Task AfterShowTransition();
}
