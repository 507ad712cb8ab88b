/*
 * Shows two buttons side by side, offers their clicks as streams, and locks the one whose screen
 * is already open.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The ways to growing seals and units.</summary>
public sealed class SealMenuButtonsView : BaseView
{
    readonly CustomButton _reinforceButton = Ui.Secondary("シール強化", Sign.Seal);
    readonly CustomButton _pictorialButton = Ui.Secondary("ユニット", Sign.Unit);

    public SealMenuButtonsView()
    {
        this.With(new HorizontalGroup { Spacing = 24, Align = LayoutAlign.MiddleCenter }).Put(_reinforceButton, _pictorialButton);
        Place.Sized(624, 84);
    }

    public Observable<Unit> PictorialButtonObservable => _pictorialButton.Clicked;
    public Observable<Unit> ReinforceButtonObservable => _reinforceButton.Clicked;
    public bool IsShow { get; set; }

    /// <summary>
    /// On the home screen both buttons work. Elsewhere the scene code is compared with the enum
    /// member's name, so "SealList" locks only the reinforce button.
    /// </summary>
    public void Initialize(string sceneCode, bool isHome)
    {
        _reinforceButton.Interactable = isHome || sceneCode != nameof(SceneCodes.SealList);
        _pictorialButton.Interactable = isHome || sceneCode != nameof(SceneCodes.SealPictorialBook);
    }

    /// <summary>
    /// The flag starts as false, so the first call makes it true.
    /// </summary>
    public void UpdateButtons() => IsShow = !IsShow;
}
