/*
 * Lays out the floor rewards with a hint and a close button, and merges that button with the one
 * outside the dialog into a single close signal.
 */
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Floors with their rewards.</summary>
public sealed class TowerMissionRewardDialogView : DialogView
{
    readonly Label _hint = Ui.Text(Type.Caption, "その階をクリアすると受け取れます。");
    readonly RewardRowListView _list = new("この塔の階層報酬は、すべて手に入れました。");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _outOfDialogCloseButton = new OutsideButton();

    public TowerMissionRewardDialogView()
    {
        this.Put(_outOfDialogCloseButton);
        Body(Ui.Dialog("階層報酬", RewardRowListView.DialogWidth, _hint, _list, Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> OutOfDialogCloseButtonObservable => _outOfDialogCloseButton.Clicked.Merge(_closeButton.Clicked);

    public void Show(IReadOnlyList<RewardRow> rows)
    {
        // The hint speaks of rewards to come, so it goes when there are no rows.
        _hint.Object.Active = rows.Count > 0;
        _list.Show(rows);
    }
}
