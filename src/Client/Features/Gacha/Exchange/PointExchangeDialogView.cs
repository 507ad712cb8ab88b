/*
 * Lays out the exchange dialog: a scrolling column of offers, the deadline, and buttons for
 * information and for closing. The presenter calls Initialize for the deadline and then one of the
 * two Add methods for each offer. Clicks are passed on as streams, and the entries are followed by
 * the presenter, not here.
 */
using Tarvo.Art;
using Tarvo.Presenter.Gacha;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class PointExchangeDialogView : DialogView
{
    readonly VerticalGroup _scrollContent = Ui.Column().Gap(16);
    readonly CustomButton _informationButton = Ui.Quiet("交換について", size: 26);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly Label _endTimeText = Ui.Text(Type.Small with { Color = Palette.CoralDeep }, "", TextAlign.MiddleLeft);

    public PointExchangeDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        (_scrollContent.Align, _scrollContent.Padding) = (LayoutAlign.UpperCenter, new Padding(0, 0, 10, 16));
        var scroll = Ui.Scroll(_scrollContent);
        scroll.Place.Stretch(56, 188, 76, 142);
        Body(
            Ui.Dialog("ポイント交換", 1224, 920, Ui.Buttons(_closeButton))
                .Put(scroll, _endTimeText.Spot(64, 66, 760, 56), _informationButton.Spot(896, 62, 264, 64))
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> InformationButtonObservable => _informationButton.Clicked;

    public void Initialize(DateTime? endTime)
    {
        // Without a deadline the label is hidden, not just left empty.
        _endTimeText.Object.Active = endTime is not null;
        _endTimeText.Text = ExchangeTerm.Text(endTime);
    }

    public ExchangeCharacterListItemPresenter AddScrollCharacter() => Add<ExchangeCharacterListItemPresenter>();

    public ExchangeItemListItemPresenter AddScrollItem() => Add<ExchangeItemListItemPresenter>();

    /// <summary>
    /// Makes the entry from a template of T inside the scrolled column, and returns its presenter
    /// so that the caller can fill it and listen to its button.
    /// </summary>
    T Add<T>()
        where T : Component, new() => vInstantiate(ObjectTemplate.Of<T>(), _scrollContent.Object).Get<T>()!;
}
