namespace Tarvo.View.Scenario;

/// <summary>The figures' emotion icons, in front of the text box and free of the stage's colour and film effects.</summary>
public sealed class OverMessageCharactersView : BaseView
{
    public OverMessageCharactersView() => Place.Stretch();

    public void OnChangeUIOnState(bool isOn) => Object.Active = isOn;
}
