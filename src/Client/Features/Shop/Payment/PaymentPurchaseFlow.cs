using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shop;
using Tarvo.Shared;
using Tarvo.View.Shop;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;
using Status = Tarvo.Data.Enum.Share.IAPEnum.APP_PURCHASE_STATUS;

namespace Tarvo.Presenter.Shop;

/// <summary>
/// Handles a purchase from the tap on a product to the delivery of its goods. It lives as long as the program, since the store also
/// delivers while the shop is closed.
/// </summary>
public sealed class PaymentPurchaseFlow : ILeftPurchases
{
    const string SuccessMessage = "購入が完了しました";

    [Inject]
    readonly PaymentShopDialogModel _model;

    [Inject]
    readonly IAPManager _iapManager;

    [Inject]
    readonly BattlePassTerm _battlePassTerm;

    [Inject]
    readonly GrowthLimits _growthLimits;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly RewardModel _rewardModel;

    [Inject]
    readonly PresentBoxModel _presentBoxModel;

    [Inject]
    readonly BattlePassModel _battlePassModel;

    [Inject]
    readonly AttributionManager _attributionManager;

    [Inject]
    readonly CrashReportManager _crashReportManager;

    /// <summary>Purchases to send to the server, one at a time: a late answer would undo what the next one has granted.</summary>
    readonly List<StoreProduct> _underWay = [];

    /// <summary>Products that the store has delivered without a request, and that the server has refused.</summary>
    readonly HashSet<string> _refused = [];

    /// <summary>Whether the home screen was the last to initialise the store, not the shop.</summary>
    bool _isAskedByHome;

    /// <summary>Sends each transaction whose goods have arrived.</summary>
    readonly Signal<string> _arrived = new();

    readonly Signal _closeCommand = new();
    readonly Signal<IReadOnlyList<string>> _sellable = new();

    /// <summary>Sent when the shop's dialog has to close, if it is open.</summary>
    public Observable<Unit> CloseObservable => _closeCommand;

    /// <summary>Sends the codes of the products that the store can sell, after each initialisation.</summary>
    public Observable<IReadOnlyList<string>> SellableObservable => _sellable;

    /// <summary>Tells the store what is on sale. It answers with the products that it can sell, and with undelivered purchases.</summary>
    public void InitializeIAP() => AskStore(isHome: false);

    void AskStore(bool isHome)
    {
        _isAskedByHome = isHome;
        _iapManager.SetActions(
            (status, paymentCodes) =>
            {
                if (status == IAPEnum.IAP_STATUS.INITIALIZE_FAILED)
                    Log.Warning("IAP initialize failed");
                _sellable.Send(paymentCodes ?? []);
            },
            (product, isAsked) => OnPurchasing(product, isAsked).Forget(),
            OnConsumeAsync,
            static () => Tell("購入キャンセル", "購入をキャンセルしました。"),
            static reason => Tell("購入失敗", reason)
        );
        _iapManager.Initialize(_model.StoreMasters(IAPManager.KeptProducts));
    }

    /// <summary>Fetches leftover purchases. Leaves refused ones to the shop, so that the player isn't told about them each time.</summary>
    public async Task Fetch()
    {
        if (IAPManager.KeptProducts.Any(product => !_refused.Contains(product)) && await _model.GetPayments())
            AskStore(isHome: true);
    }

    /// <param name="gone">Cancelled when the shop closes.</param>
    public async Task OnClickItem(PaymentDTO dto, CancellationToken gone)
    {
        if (_model.IsBattlePass && !_battlePassTerm.Check(_model.BattlePassCode, CloseShop))
            return;
        if (SaleTerm.IsOver(dto.PaymentMaster.EndAt))
        {
            await ActiveScene.Ask(ShopMessages.Expired);
            _model.UpdateShop();
            return;
        }
        if (_model.IsLimitPrice(dto))
        {
            Tell(
                "購入上限",
                "今月の購入額が年齢による上限をこえるため、\nこの商品は購入できません。\n購入額は、毎月1日の朝4時から数え直します。"
            );
            return;
        }
        var warning = ShopMessages.WarningOf(_growthLimits, dto.PaymentProductRewardItemMasters, next: "内容を見る");
        if (warning != null && !await ActiveScene.Ask(warning))
            return;
        var data = new PaymentBuyConfirmationDialogData { TargetPaymentDTO = dto, BattlePassCode = _model.BattlePassCode };
        if ((await ActiveScene.ShowDialog(data, ObjectTemplate.Of<PaymentBuyConfirmationDialogPresenter>())).IsAdmit())
            await Purchase(dto, gone);
    }

    async Task Purchase(PaymentDTO dto, CancellationToken gone)
    {
        var productId = dto.PaymentStoreMaster?.ProductId ?? "";
        // The store checks this too, but only after the server's answer. If the goods arrive before that, it sells the product again.
        if (_iapManager.IsOnItsWay(productId))
            return;
        // Not the tap guard: a late payment that arrives meanwhile hides it, and the player could then order and pay twice.
        using var hold = ScreenHolds.Current.Loading(gone);
        if (await _model.Prepare(dto.PaymentCode) is not { } answer || !PurchaseStatusProcess(answer.PurchaseStatus, answer.Message ?? ""))
            return;
        _iapManager.ShowTapGuard(true);
        _iapManager.Purchase(productId);
    }

    /// <summary>Whatever goes wrong here, the store keeps the purchase and delivers it again.</summary>
    async Task OnPurchasing(StoreProduct product, bool isAsked)
    {
        if (_underWay.Contains(product))
            return;
        _underWay.Add(product);
        try
        {
            await Wait.Until(() => _underWay[0] == product);
            // Without a connection, the request would fail only after the next login, and end that game too.
            if (_model.ServerConfig.ResponseStatusKind == ServerConfigModel.RESPONSE_STATUS_KIND.NETWORK_ERROR)
                Log.Info("The purchase waits for the next login.");
            else if (_model.FindByProductId(product.Id) is not { } dto)
                Log.Warning($"No list has the product {product.Id}; its purchase stays with the store.");
            else if (await _model.Purchase(product, dto.PaymentCode) is { } answer)
                PurchaseStatusProcess(
                    answer.PurchaseStatus,
                    answer.Message,
                    new(product, dto, answer, isAsked, _iapManager.DeferredPurchaseNow)
                );
        }
        finally
        {
            _underWay.Remove(product);
            _iapManager.HideTapGuard();
        }
    }

    /// <summary>A purchase from the store, with the server's answer.</summary>
    /// <param name="IsAsked">Whether the player has just bought it. Otherwise it is a leftover purchase.</param>
    /// <param name="IsDeferred">Whether a payment was still due, so that the message has to name the goods that have arrived.</param>
    public sealed record Delivery(StoreProduct Product, PaymentDTO Payment, PaymentPurchaseDTO Answer, bool IsAsked, bool IsDeferred);

    /// <param name="delivery">Null before the store has been asked.</param>
    /// <returns>Whether the purchase goes on.</returns>
    public bool PurchaseStatusProcess(Status status, string message, Delivery? delivery = null)
    {
        var error =
            $"{message}\n status: {(int)status}\nこのエラーが繰り返し表示される場合は\nアプリ内メニューのお問い合わせボタンよりお問い合わせください。";
        switch (status)
        {
            case Status.START:
                return true;
            case Status.COMPLETE when delivery is not null:
                var success = SuccessMessageOf(delivery);
                Complete(delivery);
                Tell("購入完了", success, _model.UpdateShop);
                return true;
            case Status.ALREADY_COMPLETED when delivery is not null:
                // The first answer was lost, so the player doesn't have the goods and amounts yet.
                Complete(delivery);
                Tell(
                    "確認",
                    $"{delivery.Payment.PaymentMaster.Name}の購入はすでに完了しています\n status: {(int)status}",
                    _model.UpdateShop
                );
                break;
            case Status.CANCELED:
                break;
            case Status.PENDING_DEFERRED_PURCHASE or Status.ALREADY_DEFERRED_PURCHASE:
                if (delivery is null)
                    Tell("エラー", error);
                else
                    TellOfWait(delivery);
                break;
            // The store delivers these again on every visit. That mustn't close the shop or end the game each time.
            case not Status.NONE when delivery is { IsAsked: false } && System.Enum.IsDefined(status):
                // The buyer has the goods, so the store can forget the purchase.
                if (status == Status.ALREADY_SUCCEED_RECEIPT_ERROR)
                    _iapManager.ProcessAfterValidation(delivery.Product);
                else
                    _refused.Add(delivery.Product.Id);
                // Otherwise, another player's pending payment would greet this player at each start.
                if (!_isAskedByHome || status != Status.DEFERRED_OTHER_PLAYER_RECEIPT)
                    Tell("エラー", error);
                break;
            case Status.DEFERRED_OTHER_PLAYER_RECEIPT
            or Status.RECEIPT_FAILED
            or Status.MASTER_CHECK_ERROR
            or Status.ADD_PAYMENT_ERROR
            or Status.ACKNOWLEDGEMENT_FAILED
            or Status.PAYMENT_RECORD_UPDATE_FAILED:
                Tell("エラー", error, ReturnTitle);
                break;
            case not (Status.NONE or Status.COMPLETE or Status.ALREADY_COMPLETED) when System.Enum.IsDefined(status):
                Tell("エラー", error, CloseShop);
                break;
            default:
                Tell("エラー", $"購入失敗\n status: {(int)status}");
                break;
        }
        return false;
    }

    /// <summary>Closes the message when the goods arrive, so that a player who has left it open doesn't read it afterwards.</summary>
    void TellOfWait(Delivery delivery)
    {
        _iapManager.SetDeferredPurchaseNow(delivery.Product);
        var news = delivery.IsAsked ? "注文を受けつけました。" : "まだ支払いが済んでいない購入があります。";
        var message = ShopMessages.Notice("支払い待ち", $"{news}\n支払いが済むと商品が届きます。");
        message.CloseByOutSide = _arrived.Where(id => id == delivery.Product.TransactionId).Select(static _ => Unit.Default);
        ActiveScene.Ask(message).Forget();
    }

    void Complete(Delivery delivery)
    {
        var product = delivery.Product;
        _arrived.Send(product.TransactionId);
        UpdatePlayerData(delivery.Answer);
        _iapManager.ProcessAfterValidation(product);
        var price = (int)product.LocalizedPrice;
        _attributionManager.Purchase(product.Id, price, product.IsoCurrencyCode);
        _crashReportManager.SendPurchaseLog(product.IsoCurrencyCode, product.Id, price);
    }

    void UpdatePlayerData(PaymentPurchaseDTO answer)
    {
        _rewardModel.Receive(RewardResponseBaseDTO.ForDummyAsRewardResponsesBaseDTO(answer.UserDataDTO, answer.RewardDTO));
        if (answer.UserDataDTO?.PresentBoxes is { } presents)
            _presentBoxModel.UpdateData(presents);
        if (answer.Subscriptions.Count > 0)
            _model.PlayerData.UpdateSubscription(answer.Subscriptions);
        _battlePassModel.SetBattlePasses(answer.BattlePasses, acceptEmpty: false);
    }

    string SuccessMessageOf(Delivery delivery) =>
        !delivery.IsAsked ? $"{delivery.Payment.PaymentMaster.Name}の購入が完了しました"
        : delivery.IsDeferred ? $"{delivery.Payment.PaymentMaster.Name}を購入しました"
        : _model.IsBattlePass ? $"{SuccessMessage}\n有料コースの報酬が受け取れるようになりました。"
        : delivery.Payment.PaymentProductRewardItemMasters.Any(row => IsOtherItem(_itemMasterModel.GetMasterByCode(row.ItemCode)?.Kind))
            ? $"{SuccessMessage}\nジェムのほかの品物も受け取りました。"
        : SuccessMessage;

    static bool IsOtherItem(Kind? kind) => kind is not (Kind.FreeGem or Kind.PaidGem or Kind.Subscription);

    void OnConsumeAsync(StoreProduct product)
    {
        if (_model.FindByProductId(product.Id) is { } dto)
            _model.ConsumeAsync(product, dto.PaymentCode).Forget();
    }

    void CloseShop() => _closeCommand.Send();

    static void ReturnTitle() => ActiveScene.LoadScene(SceneCodes.Title);

    static void Tell(string title, string message, Action? then = null)
    {
        Show().Forget();

        async Task Show()
        {
            await ActiveScene.Ask(ShopMessages.Notice(title, message));
            then?.Invoke();
        }
    }
}
