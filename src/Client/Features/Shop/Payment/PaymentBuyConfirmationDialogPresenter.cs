/*
 * Fills the dialog in which the player confirms a product, and answers DECIDE, CANCEL or CLOSE.
 * Initialize resolves the reward rows to items, separates what a subscription gives at once from
 * what it gives daily, and chooses the notes to show. It orders nothing itself:
 * PaymentPurchaseFlow opens the dialog and goes on to the purchase only if the answer admits it.
 */
using System.Globalization;
using Tarvo.Model.Master;
using Tarvo.View.Shop;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Presenter.Shop;

/// <summary>Shows everything that a product contains, before it is ordered from the store.</summary>
public sealed class PaymentBuyConfirmationDialogPresenter
    : BaseDialogPresenter<PaymentBuyConfirmationDialogView, PaymentBuyConfirmationDialogData>
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly BattlePassMasterModel _battlePassMasterModel;

    protected override void Initialize(PaymentBuyConfirmationDialogData data)
    {
        var dto = data.TargetPaymentDTO ?? throw new ArgumentException("There is no product to confirm.");
        _view.ShopItem.UpdateData(dto);
        var items = Resolve(dto.PaymentProductRewardItemMasters);
        var daily = Resolve(dto.SubscriptionRewardItemMasters);
        if (dto.SubscriptionMaster is { } subscription)
        {
            // The subscription's own item is left out, since the two headings already tell its
            // length and what it brings. An item for a subscription with another code stays in the
            // list.
            items.RemoveAll(row => row.Item.Kind == Kind.Subscription && row.Item.KindCode == subscription.Code);
            _view.Contents.Add($"購入時にもらえるもの（有効期間 {subscription.AddCount}日）", items);
            _view.Contents.Add("期間中、毎日届くもの", daily);
        }
        else
            _view.Contents.Add("もらえるもの", items);
        // Both lists count here, so paid gems that only come daily still bring up the freebie
        // note.
        var all = items.Concat(daily).Select(static row => row.Item).ToList();
        _view.SetDescription(dto.PaymentProductMaster?.Description ?? "", all.Exists(static item => item.Kind == Kind.PaidGem));
        _view.SetBattlePassCaution(data.BattlePassCode is { Length: > 0 });
        // If the product has several tickets, the last one gives its name to the caution.
        var ticketName = all.FindLast(static item => item.Kind == Kind.PaidBattlePassTicket)?.Name ?? "";
        _view.BattlePassCautionObservable.Subscribe(_ => OnClickBattlePassCautionButton(ticketName));
        _view.DecideObservable.Subscribe(_ => OnClickDecideButton(dto));
        AnswerOn(_view.CancelObservable, ButtonMode.CANCEL);
        AnswerOn(_view.Contents.CloseCommand, ButtonMode.CLOSE);
    }

    List<(ItemMaster Item, int Amount)> Resolve(IEnumerable<ItemAmountMaster> rows) => _itemMasterModel.WithAmounts(rows);

    /// <summary>
    /// A sold-out product gets a message and no answer, so the dialog stays open and nothing is
    /// ordered.
    /// </summary>
    void OnClickDecideButton(PaymentDTO dto)
    {
        if (dto.IsSoldOut)
            ShowSimpleMessage("確認", "購入上限に達しているため、\n商品を購入することができません").Forget();
        else
            Answer(ButtonMode.DECIDE);
    }

    void OnClickBattlePassCautionButton(string ticketName)
    {
        // A code without a battle pass opens no caution, as there is no period to show.
        if (_battlePassMasterModel.GetBattlePassMaster(_data.BattlePassCode) is not { } pass)
            return;
        // The invariant culture fixes the calendar and the separators. With a Thai region, for
        // example, the year would otherwise follow the Buddhist calendar.
        var period = string.Create(
            CultureInfo.InvariantCulture,
            $"{pass.BeginningAtDateTime:yyyy/MM/dd HH:mm} ～ {pass.EndAtDateTime:yyyy/MM/dd HH:mm}"
        );
        var message = $"{ticketName}\n有効期間：{period}\nいつ購入しても期間は延びません。\n次のバトルパスには引き継がれません。";
        ShowSimpleDialog(ShopMessages.Notice("注意事項", message, "BATTLE_PASS_CAUTION")).Forget();
    }
}
