using System.Text.RegularExpressions;
using Mirel.MVRP;
using Tarvo.Shared;
using static Tarvo.Data.Enum.Share.IAPEnum;

namespace Tarvo.Model.Shop;

/// <summary>
/// Talks to the store for as long as the program runs. It checks no receipts: it passes each purchase to its owner, and confirms it to the
/// store only once the game's server has accepted it.
/// </summary>
public sealed partial class IAPManager : IStoreListener
{
    public const int PURCHASE_STATE_DEFERRED = 4;
    const string Unconfirmed = "ストアでの購入を確認できませんでした";
    const string StillOnItsWay = "前に注文した分が、まだ届いていません";

    /// <summary>Products that the player has ordered since the shop opened. Any other purchase that arrives is a leftover.</summary>
    readonly HashSet<string> _ordered = [];

    /// <summary>Products that the store has reported as not paid yet, until their goods arrive.</summary>
    readonly HashSet<string> _deferred = [];

    IReadOnlyList<PaymentStoreMaster> _storeMasters = [];
    Action<IAP_STATUS, IReadOnlyList<string>?>? _onInitialized;
    Action<StoreProduct, bool>? _onPurchase;
    Action<StoreProduct>? _onConsumeAsync;
    Action? _onCancel;
    Action<string>? _onFailed;
    IDisposable? _tapGuard;

    public IAP_STATUS IAPStatus { get; private set; }
    public bool Initialized { get; private set; }
    public bool Purchasing => _ordered.Count > 0;

    /// <summary>Whether the last purchase that the store has delivered is a leftover.</summary>
    public bool NotUserOperation { get; private set; }

    /// <summary>Whether the player is waiting for goods that weren't paid for at once.</summary>
    public bool DeferredPurchaseNow => _deferred.Count > 0;

    /// <summary>The ids of the products whose purchase isn't confirmed to the store yet.</summary>
    public IReadOnlyCollection<string> NotCompleteProducts =>
        [.. _storeMasters.Select(static row => row.ProductId).Where(static id => Store.Find(id) is { HasReceipt: true })];

    /// <summary>The ids of the products that the store has kept since an earlier purchase.</summary>
    public static IReadOnlyCollection<string> KeptProducts => Store.KeptProducts;

    static IStore Store => ScreenCatalog.Current.Get<IStore>();

    /// <summary>The handlers stay when the shop closes.</summary>
    /// <param name="onPurchase">Gets each purchase, paid or not, and whether the player has ordered it since the shop opened.</param>
    /// <param name="onFailed">Shows the player why the purchase has failed.</param>
    public void SetActions(
        Action<IAP_STATUS, IReadOnlyList<string>?> onInitialized,
        Action<StoreProduct, bool> onPurchase,
        Action<StoreProduct> onConsumeAsync,
        Action onCancel,
        Action<string> onFailed
    ) =>
        (_onInitialized, _onPurchase, _onConsumeAsync, _onCancel, _onFailed) = (
            onInitialized,
            onPurchase,
            onConsumeAsync,
            onCancel,
            onFailed
        );

    public void Initialize(IReadOnlyList<PaymentStoreMaster>? paymentStoreMasters)
    {
        if (IAPStatus == IAP_STATUS.INITIALIZING)
        {
            HideTapGuard();
            return;
        }
        IAPStatus = IAP_STATUS.INITIALIZING;
        if (paymentStoreMasters is not { Count: > 0 })
        {
            Log.Warning("paymentStoreMasters is empty.");
            EndInitializing(IAP_STATUS.INITIALIZE_FAILED);
            return;
        }
        _storeMasters = paymentStoreMasters;
        Store.Initialize([.. _storeMasters.Select(static row => row.ProductId)], this);
    }

    /// <summary>Whether an earlier purchase of the product is still on its way. If so, the player is told.</summary>
    public bool IsOnItsWay(string productId)
    {
        var isOnItsWay = NotCompleteProducts.Contains(productId);
        if (isOnItsWay)
            Fail(ReasonOf(PURCHASE_RESULT.EXISTING_PURCHASE_PENDING), StillOnItsWay);
        return isOnItsWay;
    }

    public void Purchase(string productId)
    {
        if (!Store.IsReachable)
            Fail("network error", "ネットワークにつながっていません");
        else if (Store.Find(productId) is not { Valid: true } product)
            Fail("not valid product", ReasonOf(PURCHASE_RESULT.PRODUCT_UNAVAILABLE));
        else
        {
            _ordered.Add(productId);
            Store.InitiatePurchase(product);
        }
    }

    /// <summary>Called when the game's server has accepted the purchase.</summary>
    public void ProcessAfterValidation(StoreProduct product)
    {
        Store.ConfirmPendingPurchase(product);
        _onConsumeAsync?.Invoke(product);
        _deferred.Remove(product.Id);
    }

    public void SetDeferredPurchaseNow(StoreProduct product) => _deferred.Add(product.Id);

    /// <summary>Called when the shop closes.</summary>
    public void ResetPurchasing() => _ordered.Clear();

    /// <summary>Blocks all taps from one answer to the next, except in dialogs that open meanwhile.</summary>
    public void ShowTapGuard(bool showLoading) => _tapGuard ??= showLoading ? ScreenHolds.Current.Loading() : ScreenHolds.Current.Screen();

    public void HideTapGuard()
    {
        _tapGuard?.Dispose();
        _tapGuard = null;
    }

    /// <returns>-1 if the receipt contains no state.</returns>
    public static int GetPurchaseState(string receipt) =>
        PurchaseState().Match(receipt.Replace("\\", "", StringComparison.Ordinal)) is { Success: true } match ? match.Value[^1] - '0' : -1;

    // --- the store's answers

    public void OnInitialized(bool hasProducts)
    {
        Initialized = hasProducts;
        var paymentCodes = new List<string>();
        foreach (var master in hasProducts ? _storeMasters : [])
        {
            if (Store.Find(master.ProductId) is not { AvailableToPurchase: true } product)
                continue;
            paymentCodes.Add(master.PaymentCode);
            if (GetPurchaseState(product.Receipt) != PURCHASE_STATE_DEFERRED)
                continue;
            Log.Info("pending");
            SetDeferredPurchaseNow(product);
        }
        EndInitializing(hasProducts ? IAP_STATUS.AVAILABLE : IAP_STATUS.UNAVAILABLE, paymentCodes);
    }

    public void OnInitializeFailed(IStoreListener.InitializationFailure reason)
    {
        Log.Warning(
            reason switch
            {
                IStoreListener.InitializationFailure.PurchasingUnavailable => "デバイス設定でアプリ内購入が無効です",
                IStoreListener.InitializationFailure.NoProductsAvailable => "購入できるプロダクトがありません",
                _ => "ストアが、このアプリケーションは [不明] と報告します",
            }
        );
        EndInitializing(IAP_STATUS.INITIALIZE_FAILED);
    }

    public void OnServiceDisconnected()
    {
        Log.Warning("Requires login to the store account");
        EndInitializing(IAP_STATUS.REQUIRES_LOGIN_STORE_ACCOUNT);
    }

    public void ProcessPurchase(StoreProduct product)
    {
        ShowTapGuard(true);
        // If this delivery fails, the next one of the same purchase counts as a leftover.
        NotUserOperation = !_ordered.Remove(product.Id);
        if (NotUserOperation)
            Log.Info("NotUserOperation");
        if (!Initialized)
            HideTapGuard();
        else if (_storeMasters.All(row => row.ProductId != product.Id))
            Fail("商品マスタに存在しない", Unconfirmed);
        else if (!product.HasReceipt)
            Fail("レシートがない", Unconfirmed);
        else
            _onPurchase?.Invoke(product, !NotUserOperation);
    }

    public void OnDeferredForStore(StoreProduct product)
    {
        Log.Info("Purchase.Deferred " + product.GetProperties());
        SetDeferredPurchaseNow(product);
        _onPurchase?.Invoke(product, _ordered.Contains(product.Id));
    }

    public void OnPurchaseFailed(StoreProduct product, PURCHASE_RESULT reason)
    {
        _ordered.Remove(product.Id);
        if (reason == PURCHASE_RESULT.USER_CANCELED)
        {
            Log.Info(ReasonOf(reason));
            HideTapGuard();
            _onCancel?.Invoke();
        }
        else
            Fail(ReasonOf(reason), reason == PURCHASE_RESULT.EXISTING_PURCHASE_PENDING ? StillOnItsWay : ReasonOf(reason));
    }

    void EndInitializing(IAP_STATUS status, IReadOnlyList<string>? paymentCodes = null)
    {
        IAPStatus = status;
        HideTapGuard();
        _onInitialized?.Invoke(status, paymentCodes);
    }

    void Fail(string logLine, string reason)
    {
        Log.Warning(logLine);
        HideTapGuard();
        _onFailed?.Invoke(reason);
    }

    static string ReasonOf(PURCHASE_RESULT reason) =>
        reason switch
        {
            PURCHASE_RESULT.PURCHASING_UNAVAILABLE => "システムの購入機能が利用できません",
            PURCHASE_RESULT.EXISTING_PURCHASE_PENDING => "新たに購入をリクエストしましたが、すでに購入処理中でした",
            PURCHASE_RESULT.PRODUCT_UNAVAILABLE => "ストアで購入できる商品ではありません",
            PURCHASE_RESULT.SIGNATURE_INVALID => "課金レシートのシグネチャ検証に失敗しました",
            PURCHASE_RESULT.USER_CANCELED => "ユーザは購入の続行よりキャンセルを選びました",
            PURCHASE_RESULT.PAYMENT_DECLINED => "支払いに問題がありました",
            PURCHASE_RESULT.DUPLICATE_TRANSACTION => "重複トランザクションエラー",
            _ => "認識不能な購入エラー",
        };

    [GeneratedRegex("\"purchaseState\":[0-4]")]
    private static partial Regex PurchaseState();
}
