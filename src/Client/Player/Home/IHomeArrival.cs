namespace Tarvo.Model;

/// <summary>Tells the home screen that the player comes from the title, so that it shows what is due once after each login.</summary>
public interface IHomeArrival
{
    void SetIsTransitionFromTitle(bool isTitle);
}
