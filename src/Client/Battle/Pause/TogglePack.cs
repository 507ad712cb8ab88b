using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>A tab of the pause, and the window that is shown while it is on.</summary>
public sealed record TogglePack(CustomToggle Toggle, BasePauseWindowView WindowView)
{
    public void Initialize() => Toggle.ValueObservable.Subscribe(WindowView.UpdateToggle);
}
