/*
 * Places two buttons side by side and passes their clicks on as observables. Initialize decides
 * from the active scene's name which of them can be pressed.
 */
using Mirel.MVRP;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The buttons to the screens where seals and units are improved.</summary>
public sealed class SealMenuButtonsView : BaseView
{
    public const float Width = 536;
    public const float Height = 60;

    readonly CustomButton _reinforceButton = Ui.Secondary("シール強化", Sign.Seal, 26);
    readonly CustomButton _pictorialButton = Ui.Secondary("ユニット強化", Sign.Unit, 26);

    /// <summary>
    /// The second button starts 30 past the end of the first and fills the remaining 536 - 268 =
    /// 268.
    /// </summary>
    public SealMenuButtonsView() =>
        this.Put(_reinforceButton.Spot(0, 0, 238, Height), _pictorialButton.Spot(268, 0, Width - 268, Height)).Sized(Width, Height);

    public Observable<Unit> PictorialButtonObservable => _pictorialButton.Clicked;
    public Observable<Unit> ReinforceButtonObservable => _reinforceButton.Clicked;
    public bool IsShow { get; set; }

    public void Initialize(string sceneCode, bool isHome)
    {
        // isHome keeps the button enabled whatever the scene.
        _reinforceButton.Interactable = isHome || sceneCode != nameof(SceneCodes.SealList);
        _pictorialButton.Interactable = isHome || sceneCode != nameof(SceneCodes.SealPictorialBook);
    }

    public void UpdateButtons() => IsShow = !IsShow;
}
