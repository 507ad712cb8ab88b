/*
 * Lays out the sheet on which the player decides how a trial payment ends: paid, paid later,
 * failed or cancelled. The constructor builds the fixed parts, and Show fills in the product's
 * name and price. Each button is offered as an observable, which the presenter turns into the
 * dialog's answer.
 */
using Tarvo.Art;
using Tarvo.Model.Shop;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class StoreSheetView : DialogView
{
    readonly Label _nameText = Ui.Text(Type.Question, "", TextAlign.MiddleLeft);
    readonly Label _priceText = Ui.Text(Type.GreatNumber);
    readonly CustomButton _deferButton = Ui.Secondary("あとで支払う", Sign.Clock, 26);
    readonly CustomButton _declineButton = Ui.Secondary("支払いに失敗する", Sign.Close, 26);
    readonly CustomButton _cancelButton = Ui.Quiet("キャンセル");
    readonly CustomButton _buyButton = Ui.Gold("支払う");

    /// <summary>
    /// The caption takes its number of seconds from LocalStore.DeferredSeconds, so the text stays
    /// right when the delay of the store is changed.
    /// </summary>
    public StoreSheetView() =>
        Body(
            Ui.Dialog(
                "お試しストア",
                1040,
                Ui.Card().Holding(Ui.Row(_nameText.Grow(), _priceText)),
                Ui.Text(Type.Question, "このストアでは、お金はいっさいかかりません。"),
                Ui.Text(Type.Caption, $"ほかの結果も試せます。あと払いは{LocalStore.DeferredSeconds}秒ほどで完了します。"),
                Ui.Row(_deferButton.Wide(340).High(68), _declineButton.Wide(340).High(68)).Gap(24),
                Ui.Buttons(_cancelButton, _buyButton)
            )
        );

    public Observable<Unit> BuyObservable => _buyButton.Clicked;
    public Observable<Unit> DeferObservable => _deferButton.Clicked;
    public Observable<Unit> DeclineObservable => _declineButton.Clicked;
    public Observable<Unit> CancelObservable => _cancelButton.Clicked;

    /// <summary>
    /// Both labels are empty until this is called.
    /// </summary>
    public void Show(string name, string price) => (_nameText.Text, _priceText.Text) = (name, price);
}
