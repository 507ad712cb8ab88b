namespace Tarvo.Model;

/// <summary>The home screen greets a player who comes from the title with what is due once after each login.</summary>
public interface IHomeArrival
{
    void SetIsTransitionFromTitle(bool isTitle);
}
