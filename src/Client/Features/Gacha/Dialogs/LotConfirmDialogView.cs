using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

/// <summary>The price of a draw and what the player has, above the question.</summary>
public sealed class LotConfirmDialogView : DialogView
{
    readonly Label _itemName = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Image _itemIcon = new Image { TakesHits = false }.Sized(140, 140);
    readonly Label _useItemAmount = Ui.Text(Type.Number);
    readonly Label _inventoryItemAmount = Ui.Text(Type.Number);
    readonly Label _messageText = Ui.Text(Type.Body);
    readonly CustomButton _closeButton = new OutsideButton();
    readonly CustomButton _decideButton = Ui.Gold("引く", Sign.Packet);
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly Card _cost;

    public LotConfirmDialogView()
    {
        var amounts = Ui.Column(_itemName.FillAcross(), Ui.Field("所持数", _inventoryItemAmount), Ui.Field("消費数", _useItemAmount))
            .Gap(8);
        _cost = Ui.Card().Holding(Ui.Row(_itemIcon, amounts.Grow()).Gap(28));
        this.Put(_closeButton);
        Body(Ui.Dialog("ガチャを引く", 960, _cost, _messageText.FillAcross(), Ui.Buttons(_cancelButton, _decideButton)));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;

    public void SetItem(ItemMaster item)
    {
        _itemName.Text = item.Name;
        SetImage(_itemIcon, item.AssetName).Forget();
    }

    public void UpdateItemAmount(int held, int used, string message)
    {
        (_inventoryItemAmount.Text, _useItemAmount.Text, _messageText.Text) = ($"{held:N0}", $"{used:N0}", message.TrimEnd());
        _inventoryItemAmount.Color = held < used ? Palette.CoralDeep : Palette.Plum;
        _cost.Object.Active = used > 0;
    }
}
