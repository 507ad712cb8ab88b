/*
 * Lays out the purchase confirmation: the product's card beside its contents, then the
 * description, the notes, the legal pages and the buttons. The constructor builds all of it. The
 * presenter then fills ShopItem and Contents directly, and calls SetDescription and
 * SetBattlePassCaution to hide the parts that don't apply. Clicks are passed on as observables,
 * without any decision here.
 */
using Tarvo.Art;
using Tarvo.Presenter.Shop;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class PaymentBuyConfirmationDialogView : DialogView
{
    readonly Label _descriptionText = Ui.Text(Type.Body);
    readonly Label _freebieMessage = Ui.Text(
        Type.Note,
        "※有償ジェムのほかは、すべておまけです。おまけのジェムは無償ジェムとして数えます。"
    );
    readonly CustomButton _battlePassCautionButton = Ui.Secondary("バトルパスの注意事項", Sign.Info, 26);
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Gold("購入する");

    public PaymentBuyConfirmationDialogView()
    {
        // The card only shows the product here, so it takes no taps; the player decides with the
        // buttons below.
        ShopItem.View.RefuseTaps();
        Body(
            Ui.Dialog(
                "購入の確認",
                1240,
                Contents.Beside(ShopItem),
                _descriptionText,
                _freebieMessage,
                _battlePassCautionButton.Wide(420).High(64),
                new LegalNoticesPresenter(),
                Ui.Buttons(_cancelButton, _decideButton)
            )
        );
    }

    /// <summary>
    /// Property initialisers run before the constructor's body, so this and Contents exist when the
    /// layout uses them.
    /// </summary>
    public PaymentShopItemPresenter ShopItem { get; } = new();
    public ShopMiniItemList Contents { get; } = new();
    public Observable<Unit> CancelObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideObservable => _decideButton.Clicked;
    public Observable<Unit> BattlePassCautionObservable => _battlePassCautionButton.Clicked;

    /// <summary>
    /// An empty description hides its label, so no blank text is left in the dialog.
    /// </summary>
    public void SetDescription(string description, bool isActiveFreebieMessage)
    {
        (_descriptionText.Text, _descriptionText.Object.Active) = (description, description.Length > 0);
        _freebieMessage.Object.Active = isActiveFreebieMessage;
    }

    public void SetBattlePassCaution(bool active) => _battlePassCautionButton.Object.Active = active;
}
