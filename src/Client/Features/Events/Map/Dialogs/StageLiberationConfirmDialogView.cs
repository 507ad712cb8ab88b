/*
 * Builds the confirmation dialog's panel and shows what the purchase would do to the player's
 * gems. The constructor lays out controls without amounts; Initialize then fills in the question
 * and the item's picture once, and UpdateText can be called again whenever the total changes.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.EventMap;

/// <summary>The price of the next stage, and the player's gems before and after.</summary>
public sealed class StageLiberationConfirmDialogView : DialogView
{
    readonly Image _itemImage = new() { TakesHits = false };
    readonly Label _messageText = Ui.Text(Type.Question);
    readonly Label _beforeAmountText = Ui.Text(Type.Number);
    readonly Label _afterAmountText = Ui.Text(Type.Number);
    readonly CustomButton _close = Ui.CloseMark();
    readonly CustomButton _noButton = Ui.Quiet("やめる");
    readonly CustomButton _yesButton = Ui.Gold("解放する");

    public StageLiberationConfirmDialogView()
    {
        var gems = Ui.Row(_itemImage.Wide(84).High(84), Ui.Field("ジェム", Ui.BeforeAfter(_beforeAmountText, _afterAmountText)).Grow());
        var panel = Ui.Dialog(
            "ステージの解放",
            920,
            _messageText,
            Ui.Text(Type.Warning, "いまのステージのマップには戻れません。"),
            Ui.Card().Holding(gems),
            Ui.Buttons(_noButton, _yesButton)
        );
        Body(panel.Put(_close));
    }

    public Observable<Unit> CloseButtonObservable => _close.Clicked;
    public Observable<Unit> NoButtonObservable => _noButton.Clicked;
    public Observable<Unit> YesButtonObservable => _yesButton.Clicked;

    public void Initialize(ItemMaster? gem, int price)
    {
        _messageText.Text = $"ジェムを{price}個使って\n次のステージを解放しますか？";
        // Without an item master the picture stays unset, but the question and the amounts still
        // work.
        if (gem is not null)
            SetImage(_itemImage, gem.AssetName).Forget();
    }

    /// <summary>
    /// The remainder isn't clamped. With a price of 50, a total of 120 shows 120 and 70 in mint, 50
    /// shows 50 and 0 in mint, and 30 shows 30 and -20 in coral.
    /// </summary>
    public void UpdateText(int currentAmount, int requiredQuantity)
    {
        (_beforeAmountText.Text, _afterAmountText.Text) = ($"{currentAmount}", $"{currentAmount - requiredQuantity}");
        _afterAmountText.Color = currentAmount < requiredQuantity ? Palette.CoralDeep : Palette.MintDeep;
    }
}
