/*
 * Shows a row of reward slots above either a hint or a received mark, with a button to close. The
 * presenter calls CreateIcon once per reward and fills the icon it gets back, then calls
 * SetClearImage.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The rewards in a stage's box, side by side.</summary>
public sealed class TreasureBoxRewardDialogView : DialogView
{
    readonly HorizontalGroup _icons = Ui.Row().Gap(20);
    readonly Label _hint = Ui.Text(Type.Caption, "この難易度のクエストをすべてクリアすると開きます");
    readonly HorizontalGroup _clearImage = Ui.Row(
            Ui.Glyph(Sign.Check, 36, Palette.MintDeep),
            Ui.Text(Type.Heading with { Color = Palette.MintDeep }, "受け取り済み")
        )
        .Gap(12);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public TreasureBoxRewardDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        Body(Ui.Dialog("宝箱の中身", 1000, Ui.Card().Holding(_icons), _hint, _clearImage, Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> OnClickCloseButtonObservable => _closeButton.Clicked;

    /// <summary>
    /// Exactly one of the two is visible: the mark once the rewards are taken, the hint before
    /// that.
    /// </summary>
    public void SetClearImage(bool isClear) => (_clearImage.Object.Active, _hint.Object.Active) = (isClear, !isClear);

    /// <summary>
    /// The icon is copied into the slot before the label is added, so the name stands below it.
    /// Names wrap within the slot's 200 width.
    /// </summary>
    public RewardIconPresenter CreateIcon(string name)
    {
        var slot = Ui.Column().Gap(10).Wide(200);
        _icons.Put(slot);
        var icon = ObjectTemplate.Of<RewardIconPresenter>().Copy<RewardIconPresenter>(slot.Object);
        slot.Put(Ui.Text(Type.Note with { Wrap = true, Align = TextAlign.TopCenter }, name).Wide(200).High(60));
        return icon;
    }
}
