/*
 * Places the presenters that make up the seal screen on a layout 1920 wide. They share their state
 * through injected models, so this view only positions them. MenuButtons is exposed because
 * ScenePresenter initializes it later, once the scene is active.
 */
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>The player's seals on the left; the selected one and its improvements on the right.</summary>
public sealed class SealReinforceMainView : BaseView
{
    const float Top = 136;
    const float Height = 916;
    /// <summary>
    /// The list ends at 24 + 968 = 992 and the panel starts at 1920 - 24 - 868 = 1028.
    /// </summary>
    const float ListWidth = 968;
    const float InfoWidth = 868;
    const float Margin = 32;

    public SealReinforceMainView()
    {
        Place.Stretch();
        this.Put(
            MenuButtons.OnScreen(752, 34, SealMenuButtonsView.Width, SealMenuButtonsView.Height, LayoutAlign.UpperRight),
            new SealReinforceSealListPresenter().OnScreen(24, Top, ListWidth, Height, LayoutAlign.MiddleCenter),
            Ui.Panel(null, new SealReinforcePresenter().Spot(Margin, Margin, SealReinforceView.Width, SealReinforceView.Height))
                .OnScreen(1920 - 24 - InfoWidth, Top, InfoWidth, Height, LayoutAlign.MiddleCenter),
            new SealReinforceHeaderPresenter().OnScreen(
                1920 - 32 - SealReinforceHeaderView.Width,
                34,
                SealReinforceHeaderView.Width,
                60,
                LayoutAlign.UpperRight
            )
        );
    }

    public SealMenuButtonsPresenter MenuButtons { get; } = new();
}
