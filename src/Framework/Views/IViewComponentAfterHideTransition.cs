namespace Mirel.MVRP.Interface;

/// <summary>For components that have something to do after their screen is hidden. The change of screens waits for them.</summary>
public interface IViewComponentAfterHideTransition
{
    Task AfterHideTransition();
}
