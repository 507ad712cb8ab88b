namespace Mirel.MVRP.Interface;

// Parts of a screen that implement one of these take part in the change of screens.

public interface IViewComponentPrevHideTransition
{
    Task PrevHideTransition();
}

public interface IViewComponentAfterHideTransition
{
    Task AfterHideTransition();
}

public interface IViewComponentPrevShowTransition
{
    Task PrevShowTransition();
}

public interface IViewComponentAfterShowTransition
{
    Task AfterShowTransition();
}
