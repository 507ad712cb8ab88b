using Tarvo.Presenter.EventMap;

namespace Tarvo.Presenter;

/// <summary>The upper left corner of every contest's screen: its logo, and the button that explains it.</summary>
public sealed class ContestSignsPresenter : BasePresenter
{
    public ContestSignsPresenter() => this.Put(Logo.Spot(16, 0, 480, 220), TipsButton.Spot(496, 24, 64, 64)).OnScreen(32, 116, 560, 220);

    public LogoPresenter Logo { get; } = new();
    public EventTipsButtonPresenter TipsButton { get; } = new();
}
