using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter.Gacha;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class PointExchangeConfirmDialogView : DialogView
{
    readonly SceneObject _itemParent = new("Item");
    readonly CustomButton _closeButton = Ui.IconButton(Sign.Close, Act.Quiet, 72);
    readonly CustomButton _decideButton = Ui.Gold("交換する");
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _emergencyButton = Ui.Quiet("交換について", size: 26);
    readonly Label _endTimeText = Ui.Text(Type.Small with { Color = Palette.CoralDeep });
    readonly Label _currentPointText = Ui.Text(Type.Number with { Size = 44 }, "", TextAlign.MiddleRight);
    readonly Label _afterConsumptionPointText = Ui.Text(
        Type.Number with
        {
            Size = 44,
            Color = Palette.CoralDeep,
        },
        "",
        TextAlign.MiddleLeft
    );

    public PointExchangeConfirmDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _closeButton.Place.Pin(1, 1).At(-28, -28);
        _itemParent.Place.Pin(.5f, 1).At(0, -150).Sized(1092, 156);
        Body(
            Ui.Dialog("交換の確認", 1224, 700, Ui.Buttons(_cancelButton, _decideButton))
                .Put(
                    _emergencyButton.Spot(64, 62, 264, 64),
                    Ui.Text(Type.Heading, "交換ポイント", TextAlign.MiddleLeft).Spot(300, 350, 220, 64),
                    _currentPointText.Spot(500, 350, 160, 64),
                    Ui.Glyph(Sign.Next, 44, Palette.Quiet).Spot(684, 360, 44, 44),
                    _afterConsumptionPointText.Spot(752, 350, 200, 64),
                    _endTimeText.Spot(212, 438, 800, 48),
                    _itemParent,
                    _closeButton
                )
        );
    }

    public Observable<Unit> OnClickCloseButton => _closeButton.Clicked;
    public Observable<Unit> OnClickDecideButton => _decideButton.Clicked;
    public Observable<Unit> OnClickCancelButton => _cancelButton.Clicked;
    public Observable<Unit> OnClickEmergencyButton => _emergencyButton.Clicked;

    public void Initialize(DateTime? endTime, int inventoryPoint, int consumedPoint)
    {
        (_currentPointText.Text, _afterConsumptionPointText.Text) = ($"{inventoryPoint}", $"{inventoryPoint - consumedPoint}");
        _endTimeText.Object.Active = endTime is not null;
        _endTimeText.Text = ExchangeTerm.Text(endTime);
    }

    public ExchangeItemListItemPresenter CreateItemListItem() => Create<ExchangeItemListItemPresenter>();

    public ExchangeCharacterListItemPresenter CreateUnitListItem() => Create<ExchangeCharacterListItemPresenter>();

    T Create<T>()
        where T : Component, new() => vInstantiate(ObjectTemplate.Of<T>(), _itemParent).Get<T>()!;
}
