using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class LotConfirmDialogView : DialogView
{
    readonly Label _itemName = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Image _itemIcon = new() { TakesHits = false };
    readonly Label _useItemAmount = Ui.Text(Type.Number with { Size = 34 }, "", TextAlign.MiddleRight);
    readonly Label _inventoryItemAmount = Ui.Text(Type.Number with { Size = 34 }, "", TextAlign.MiddleRight);
    readonly Label _messageText = Ui.Text(Type.Body);
    readonly CustomButton _closeButton = Ui.IconButton(Sign.Close, Act.Quiet, 72);
    readonly CustomButton _decideButton = Ui.Gold("ひく", Sign.Star);
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");

    public LotConfirmDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _closeButton.Place.Pin(1, 1).At(-28, -28);
        var card = Ui.Card(
            _itemIcon.Spot(28, 30, 140, 140),
            _itemName.Spot(196, 18, 520, 52),
            Name("もっている", 72),
            _inventoryItemAmount.Spot(420, 72, 296, 52),
            Name("つかう", 126),
            _useItemAmount.Spot(420, 126, 296, 52)
        );
        Body(
            Ui.Dialog("ガチャを ひく", 1040, 720, Ui.Buttons(_cancelButton, _decideButton))
                .Put(card.Spot(140, 76, 760, 200), _messageText.Spot(80, 296, 880, 220), _closeButton)
        );
    }

    static SceneObject Name(string name, float y) =>
        Ui.Text(Type.Small with { Color = Palette.Quiet }, name, TextAlign.MiddleLeft).Spot(196, y, 220, 52);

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
    }
}
