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

    readonly HashSet<string> _notCompleteProducts = [];
    IReadOnlyList<PaymentStoreMaster> _storeMasters = [];
    Action<IAP_STATUS, IReadOnlyList<string>?>? _onInitialized;
    Action<StoreProduct>? _onPurchase;
    Action<StoreProduct>? _onConsumeAsync;
    Action? _onCancel;
    Action<string>? _onFailed;
    IDisposable? _tapGuard;

    public IAP_STATUS IAPStatus { get; private set; }
    public bool Initialized { get; private set; }
    public bool Purchasing { get; private set; }

    /// <summary>Whether the store's last delivery wasn't requested now: it is left over from an earlier run, or was paid late.</summary>
    public bool NotUserOperation { get; private set; }
    public bool DeferredPurchaseNow { get; private set; }

    /// <summary>The ids of the products whose purchase isn't confirmed to the store yet.</summary>
    public IReadOnlyCollection<string> NotCompleteProducts => _notCompleteProducts;

    /// <summary>The ids of the products that the store has kept since an earlier purchase.</summary>
    public static IReadOnlyCollection<string> KeptProducts => Store.KeptProducts;

    static IStore Store => ScreenCatalog.Current.Get<IStore>();

    /// <summary>The handlers stay when the shop closes.</summary>
    /// <param name="onFailed">Shows the player why the purchase has failed.</param>
    public void SetActions(
        Action<IAP_STATUS, IReadOnlyList<string>?> onInitialized,
        Action<StoreProduct> onPurchase,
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

    public void Purchase(string productId)
    {
        if (!Store.IsReachable)
            Fail("network error", "ネットワークにつながっていません");
        else if (Store.Find(productId) is not { Valid: true } product)
            Fail("not valid product", ReasonOf(PURCHASE_RESULT.PRODUCT_UNAVAILABLE));
        else
        {
            // Reset the flag, since the store's last delivery may be a leftover purchase that is still waiting.
            (Purchasing, NotUserOperation) = (true, false);
            Store.InitiatePurchase(product);
        }
    }

    /// <summary>Called when the game's server has accepted the purchase.</summary>
    public void ProcessAfterValidation(StoreProduct product)
    {
        Store.ConfirmPendingPurchase(product);
        _onConsumeAsync?.Invoke(product);
        _notCompleteProducts.Remove(product.Id);
        DeferredPurchaseNow = Purchasing = NotUserOperation = false;
    }

    public void SetDeferredPurchaseNow(bool isOn) => DeferredPurchaseNow = isOn;

    public void ResetPurchasing() => Purchasing = false;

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
            _notCompleteProducts.Add(product.Id);
            DeferredPurchaseNow = true;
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
        _notCompleteProducts.Add(product.Id);
        if (!Purchasing)
        {
            Log.Info("NotUserOperation");
            Purchasing = NotUserOperation = true;
        }
        if (Initialized)
            ProcessValidation(product);
        else
            EndPurchase();
    }

    public void OnDeferredForStore(StoreProduct product)
    {
        Log.Info("Purchase.Deferred " + product.GetProperties());
        _notCompleteProducts.Add(product.Id);
        _onPurchase?.Invoke(product);
    }

    public void OnPurchaseFailed(StoreProduct product, PURCHASE_RESULT reason)
    {
        if (reason != PURCHASE_RESULT.USER_CANCELED)
        {
            Fail(
                ReasonOf(reason),
                reason == PURCHASE_RESULT.EXISTING_PURCHASE_PENDING ? "前に注文した分が、まだ届いていません" : ReasonOf(reason)
            );
            return;
        }
        Log.Info(ReasonOf(reason));
        _onCancel?.Invoke();
        EndPurchase();
    }

    void ProcessValidation(StoreProduct product)
    {
        var fault =
            _storeMasters.All(row => row.ProductId != product.Id) ? "商品マスタに存在しない"
            : !product.HasReceipt ? "レシートがない"
            : null;
        if (fault is not null)
        {
            Fail(fault, "ストアでの購入を確認できませんでした");
            return;
        }
        _onPurchase?.Invoke(product);
        if (GetPurchaseState(product.Receipt) == PURCHASE_STATE_DEFERRED)
            HideTapGuard();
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
        EndPurchase();
        _onFailed?.Invoke(reason);
    }

    void EndPurchase()
    {
        Purchasing = NotUserOperation = false;
        HideTapGuard();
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
