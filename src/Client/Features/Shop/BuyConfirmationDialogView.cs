/*
 * Shows the goods and their contents, a stepper for the quantity, the amount owned and the
 * currency before and after the purchase. Initialize sets what stays fixed while the dialog is
 * open, namely the currency and the range of the stepper. UpdateContent redraws whatever depends
 * on the quantity or the balance. It combines its arguments with TurnsIntoOther and _hasChoice to
 * select the notice, so both should be set before it runs.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Presenter.Shop;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

/// <summary>The goods, their quantity, and the player's currency before and after.</summary>
public sealed class BuyConfirmationDialogView : DialogView
{
    const int MostShown = CurrencyHeaderPresenter.MostShown;

    readonly Label _ownedText = Ui.Text(Type.Number);
    readonly Label _currencyText = Ui.Text(Type.Caption, "", TextAlign.MiddleLeft);
    readonly Label _beforeCountText = Ui.Text(Type.Number);
    readonly Label _afterCountText = Ui.Text(Type.Number);
    readonly Label _attentionLabel = Ui.Text(Type.Small with { Wrap = true }).Wide(320);
    readonly Image _currencyImage = new() { TakesHits = false };
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Gold("購入する");
    /// <summary>
    /// Hidden when there is no single item to count, as for a pack.
    /// </summary>
    readonly Card _ownedParent;
    /// <summary>
    /// Hidden for free goods.
    /// </summary>
    readonly Card _currencyParent;
    /// <summary>
    /// True only if the shop allows several at once and the limit is above 1; otherwise asking for
    /// a quantity would make no sense.
    /// </summary>
    bool _hasChoice;

    public BuyConfirmationDialogView()
    {
        // The card only displays the goods here, so it mustn't react like the one in the shop.
        ShopItem.View.RefuseTaps();
        var padding = new Padding(24, 24, 10, 10);
        _ownedParent = Ui.Card().Holding(Ui.Field("所持数", _ownedText), padding);
        _currencyParent = Ui.Card()
            .Holding(
                Ui.Row(_currencyImage.Wide(52).High(52), _currencyText.Grow(), Ui.BeforeAfter(_beforeCountText, _afterCountText)),
                padding
            );
        Body(
            Ui.Dialog(
                "購入の確認",
                1240,
                Contents.Beside(ShopItem),
                Ui.Row(Stepper.Grow(), _attentionLabel).Gap(32).Padded(24, 0).FillAcross(),
                Ui.Row(_ownedParent.Wide(GoodsCardView.Width).High(72), _currencyParent.Grow()).Gap(40).Padded(24, 0).FillAcross(),
                Ui.Buttons(_cancelButton, _decideButton)
            )
        );
    }

    public ShopItemPresenter ShopItem { get; } = new();
    public ShopMiniItemList Contents { get; } = new();
    public QuantityStepper Stepper { get; } = Ui.Stepper();
    public Observable<int> CountObservable => Stepper.Changed;
    public Observable<Unit> CancelObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideObservable => _decideButton.Clicked;

    /// <summary>Whether the player already has this unit or seal, and so gets a material for it.</summary>
    public bool TurnsIntoOther { private get; set; }

    /// <param name="currency">Null for free goods.</param>
    public void Initialize(ItemMaster? currency, int maxBuyCount, bool isBulkPurchasable)
    {
        (Stepper.Object.Active, _hasChoice) = (isBulkPurchasable, isBulkPurchasable && maxBuyCount > 1);
        Stepper.Offer(maxBuyCount);
        _currencyParent.Object.Active = currency is not null;
        // Free goods have no name or picture to set, and their card has just been hidden.
        if (currency is null)
            return;
        _currencyText.Text = currency.Name;
        SetImage(_currencyImage, currency.AlphaAssetName).Forget();
    }

    /// <param name="itemNum">Null for a pack.</param>
    public void UpdateCurrentItemNum(int? itemNum) =>
        (_ownedText.Text, _ownedParent.Object.Active) = ($"{itemNum:N0}", itemNum is not null);

    /// <summary>
    /// The limits affect only the displayed numbers. Whether the player can pay arrives separately
    /// in canBuy, worked out from the full amounts.
    /// </summary>
    public void UpdateContent(bool canBuy, int before, long after)
    {
        _beforeCountText.Text = $"{Math.Min(before, MostShown):N0}";
        // Limited on both sides, since the remainder is negative when the player can't pay: 500
        // owned at a price of 600 shows -100.
        _afterCountText.Text = $"{Math.Clamp(after, -MostShown, MostShown):N0}";
        _afterCountText.Color = canBuy ? Palette.GoldDeep : Palette.CoralDeep;
        // The first matching case wins. A player who already owns the unit but can't pay for it
        // reads only about the shortage, because nothing can be exchanged before it is bought.
        _attentionLabel.Text =
            !canBuy ? "足りないので、\nまだ購入できません。"
            : TurnsIntoOther ? "もう持っているので、\n別のものに変わります。"
            : _hasChoice ? "購入する数を\n選んでください。"
            : "";
        // An empty notice is hidden.
        _attentionLabel.Object.Active = _attentionLabel.Text.Length > 0;
        // Quiet only for the hint about the quantity; a shortage and an exchange are both
        // warnings.
        _attentionLabel.Color = canBuy && !TurnsIntoOther ? Palette.Quiet : Palette.CoralDeep;
        // Leave it enabled, since it leads to more gems.
        _decideButton.Get<ButtonFace>()!.Act = canBuy ? Act.Gold : Act.Secondary;
    }
}
