/*
 * Lays out the dialog with a tower's floor rewards. Its close button and the area around it are
 * merged into one observable, so a subscriber closes the dialog in the same way for both.
 */
using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Floors with their rewards.</summary>
public sealed class TowerMissionRewardDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly CustomButton _outOfDialogCloseButton = new OutsideButton();

    public TowerMissionRewardDialogView()
    {
        this.Put(_outOfDialogCloseButton);
        Body(
            Ui.Dialog(
                "階層報酬",
                RewardRowListView.DialogWidth,
                Ui.Text(Type.Caption, "その階を クリアすると うけとれます。"),
                List,
                Ui.Buttons(_closeButton)
            )
        );
    }

    /// <summary>
    /// Property initializers run before the constructor's body, which already puts this list into
    /// the dialog.
    /// </summary>
    public RewardRowListView List { get; } = new("この塔の報酬は、ぜんぶ 手に入れました。");

    public Observable<Unit> OutOfDialogCloseButtonObservable => _outOfDialogCloseButton.Clicked.Merge(_closeButton.Clicked);
}
