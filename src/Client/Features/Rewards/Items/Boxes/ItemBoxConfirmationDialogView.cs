/*
 * Lays out the question before boxes are opened: a message, the contents, the cost in boxes and a
 * checkbox to stop asking. Initialize fills it in one go, and the presenter reads the checkbox
 * when the player decides.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemBoxConfirmationDialogView : DialogView
{
    const float RowGap = 24;

    readonly Label _message = Ui.Text(Type.Body);
    readonly ItemBoxCostView _cost = new();
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(RowGap);
    readonly CustomToggle _noShowToggle = Ui.Check("次からたずねない");
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("開ける");

    public ItemBoxConfirmationDialogView()
    {
        this.DarkenBelow();
        Body(
            Ui.Dialog(
                "確認",
                960,
                _message.FillAcross(),
                _infiniteScroll,
                _cost.Wide(560),
                _noShowToggle,
                Ui.Buttons(_cancelButton, _decideButton)
            )
        );
    }

    public bool IsNoShow => _noShowToggle.IsOn;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;

    /// <param name="isRandom">Whether each box contains only one of the contents, at random.</param>
    public void Initialize(ItemDTO box, int count, bool isRandom, IReadOnlyList<ItemBoxRewardItemViewData> contents)
    {
        // A random box warns that each box gives just one of the contents, while otherwise the
        // text speaks of an exchange.
        _message.Text = isRandom
            ? $"{box.ItemMaster.Name}を{count}個開けます\n1個ごとに、以下のどれかが運しだいで出ます"
            : $"{box.ItemMaster.Name}を以下アイテムに交換します\nよろしいでしょうか？";
        _cost.Initialize(box);
        // The second number is what is spent. The cost view works out the rest itself.
        _cost.SetCounts(box.Quantity, count);
        // One or two contents get full rows. From three on, the height stays at 2.6 rows, so that
        // a cut-off row shows that the list scrolls.
        _infiniteScroll.Room(800, Math.Min(contents.Count, 2.6f) * (ItemBoxMiniItemView.Height + RowGap) + 24);
        _infiniteScroll.Fill(ObjectTemplate.Of<ItemBoxMiniItemPresenter>());
        _infiniteScroll.UpdateItemData(contents);
    }
}
