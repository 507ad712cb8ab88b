namespace Mirel.MVRP.Interface;

/// <summary>A part of a screen that has something to do once it is hidden; the change of screens waits for it.</summary>
public interface IViewComponentAfterHideTransition
{
    Task AfterHideTransition();
}
