using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>A tab of the pause dialog, and the page that is shown while it is selected.</summary>
public sealed record TogglePack(CustomToggle Toggle, BasePauseWindowView WindowView)
{
    public void Initialize() => Toggle.ValueObservable.Subscribe(WindowView.UpdateToggle);
}
