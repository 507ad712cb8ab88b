/*
 * Lays out the confirmation of an exchange: the offer's entry, the points before and after, the
 * deadline and the buttons. Initialize fills in the numbers, while the entry is added separately
 * through one of the two Create methods, since items and units have different presenters. Clicks
 * are only passed on as streams, which the presenter turns into answers.
 */
using Tarvo.Art;
using Tarvo.Presenter.Gacha;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class PointExchangeConfirmDialogView : DialogView
{
    readonly VerticalGroup _itemParent = Ui.Column();
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _decideButton = Ui.Gold("交換する");
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _emergencyButton = Ui.Quiet("交換について", size: 26);
    readonly Label _endTimeText = Ui.Text(Type.Small with { Color = Palette.CoralDeep }, "", TextAlign.MiddleLeft);
    readonly Label _currentPointText = Ui.Text(Type.Number with { Size = 44 });
    readonly Label _afterConsumptionPointText = Ui.Text(Type.Number with { Size = 44, Color = Palette.CoralDeep });

    public PointExchangeConfirmDialogView() =>
        Body(
            Ui.Dialog(
                "交換の確認",
                1224,
                _itemParent.FillAcross(),
                Ui.Card().Holding(Ui.Field("交換ポイント", Ui.BeforeAfter(_currentPointText, _afterConsumptionPointText))),
                Ui.Row(_endTimeText, Ui.Spacer(), _emergencyButton.Sized(264, 64)).FillAcross(),
                _closeButton,
                Ui.Buttons(_cancelButton, _decideButton)
            )
        );

    public Observable<Unit> OnClickCloseButton => _closeButton.Clicked;
    public Observable<Unit> OnClickDecideButton => _decideButton.Clicked;
    public Observable<Unit> OnClickCancelButton => _cancelButton.Clicked;
    public Observable<Unit> OnClickEmergencyButton => _emergencyButton.Clicked;

    public Observable<Unit> ExchangeButtonNotInteractableObservable => _decideButton.OnPointerClickWhenNotInteractableObservable();

    /// <summary>
    /// With 500 points and a price of 300, the labels show 500 and 200.
    /// </summary>
    public void Initialize(DateTime? endTime, int inventoryPoint, int consumedPoint)
    {
        (_currentPointText.Text, _afterConsumptionPointText.Text) = ($"{inventoryPoint}", $"{inventoryPoint - consumedPoint}");
        // Having exactly the price is enough: 300 points can pay 300 and leave 0.
        _decideButton.Interactable = inventoryPoint >= consumedPoint;
        // Without a deadline the label is hidden, and ExchangeTerm.Text gives it an empty text.
        _endTimeText.Object.Active = endTime is not null;
        _endTimeText.Text = ExchangeTerm.Text(endTime);
    }

    public ExchangeItemListItemPresenter CreateItemListItem() => Create<ExchangeItemListItemPresenter>();

    public ExchangeCharacterListItemPresenter CreateUnitListItem() => Create<ExchangeCharacterListItemPresenter>();

    /// <summary>
    /// Makes the entry from a template of T and puts it into the column at the top of the dialog.
    /// Get looks for the same T that the template is made of, so a result is expected.
    /// </summary>
    T Create<T>()
        where T : Component, new() => vInstantiate(ObjectTemplate.Of<T>(), _itemParent).Get<T>()!.FillAcross();
}
