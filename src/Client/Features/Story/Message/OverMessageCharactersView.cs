namespace Tarvo.View.Scenario;

/// <summary>What of the figures is drawn over the text box, clear of the stage's colours and films.</summary>
public sealed class OverMessageCharactersView : BaseView
{
    public OverMessageCharactersView() => Place.Stretch();

    public void OnChangeUIOnState(bool isOn) => Object.Active = isOn;
}
