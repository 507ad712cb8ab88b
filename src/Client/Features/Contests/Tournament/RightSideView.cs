/*
 * Lays out the bonus view above two buttons of equal height in one panel at the upper right.
 * Initialize locks or unlocks both buttons together, and each has one stream for normal taps and
 * one for taps while locked. The presenter fills StatusBonus itself and subscribes to the streams.
 */
using Tarvo.Art;
using Tarvo.Shared;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.View.Tournament;

/// <summary>The event's bonus, with buttons for the shop and the missions, which are locked after the event.</summary>
public sealed class RightSideView : BaseView
{
    readonly CustomButton _buffButton = Ui.Gold("強化ショップ", Sign.Bag, 26);
    readonly CustomButton _missionButton = Ui.Secondary("ミッション", Sign.Task, 26);

    public RightSideView()
    {
        var buttons = Ui.Row(_buffButton.Grow().High(76), _missionButton.Grow().High(76)).Gap(24).FillAcross();
        this.Put(
                Ui.Panel("イベント強化")
                    .Holding(Ui.Column(StatusBonus, buttons).Gap(24), new Padding(40, 40, 60, 44))
                    .Placed(static p => p.Stretch())
            )
            .OnScreen(1228, 164, 660, 340, LayoutAlign.UpperRight);
    }

    /// <summary>
    /// The initializer runs before the constructor's body, which already places this view in the
    /// panel.
    /// </summary>
    public DialogStatusBonusView StatusBonus { get; } = new();

    public Observable<Unit> OnClickBuffButtonAsObservable => _buffButton.Clicked;
    public Observable<Unit> OnClickMissionButtonAsObservable => _missionButton.Clicked;

    public Observable<Unit> OnClickLockBuffButtonAsObservable => _buffButton.OnPointerClickWhenNotInteractableObservable();
    public Observable<Unit> OnClickLockMissionButtonAsObservable => _missionButton.OnPointerClickWhenNotInteractableObservable();

    public void Initialize(bool isOpen)
    {
        // Locking takes the opposite of isOpen. A locked button stays visible, so its taps can
        // still be explained to the player.
        _buffButton.Lock(!isOpen);
        _missionButton.Lock(!isOpen);
    }
}
