namespace Mirel.MVRP.Interface;

/// <summary>For components that have something to do after their screen is shown. The change of screens waits for them.</summary>
public interface IViewComponentAfterShowTransition
{
    Task AfterShowTransition();
}
