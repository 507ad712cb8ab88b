/*
 * Plays a payment store without charging anything. Initialize builds the product table from the
 * shop model and then delivers each saved order, while InitiatePurchase leads to Sell, which shows
 * the payment sheet, saves an order and delivers it. Both paths end in Deliver, which waits for a
 * deferred payment and then hands the product with its receipt to the listener. An order stays
 * saved until ConfirmPendingPurchase removes it. Initialize has to come before a purchase, because
 * it sets the listener and the products.
 */
using System.Text.Json;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Presenter.Shop;
using Tarvo.Shared;
using Order = Tarvo.Model.Shop.LocalStoreSaveModel.Order;
using PURCHASE_RESULT = Tarvo.Data.Enum.Share.IAPEnum.PURCHASE_RESULT;

namespace Tarvo.Model.Shop;

/// <summary>A store that takes no money. It sells what the server lists, and lets the player choose how the payment turns out.</summary>
public sealed class LocalStore : IStore
{
    /// <summary>The time until a deferred payment is made.</summary>
    public const int DeferredSeconds = 30;

    [Inject]
    readonly PaymentShopDialogModel _shop;

    [Inject]
    readonly LocalStoreSaveModel _saved;

    [Inject]
    readonly SceneSetting _sceneSetting;

    [Inject]
    readonly GachaResultSceneModel _gachaResult;

    /// <summary>
    /// Transaction ids of the deferred orders that a Deliver call is already waiting for. Without
    /// it, each further Initialize would start another wait for the same order and report it twice.
    /// </summary>
    readonly HashSet<string> _awaited = [];
    Dictionary<string, StoreProduct> _products = [];
    bool _isLoaded;
    IStoreListener? _listener;

    public bool IsReachable => true;

    /// <summary>
    /// Leaves out deferred orders with a running wait, since that wait delivers them and not the
    /// next initialisation. After a restart _awaited is empty, so they count again.
    /// </summary>
    public IReadOnlyCollection<string> KeptProducts =>
        [.. Orders.Where(order => order.PaidAt is null || !_awaited.Contains(order.TransactionId)).Select(static order => order.ProductId)];

    IReadOnlyList<Order> Orders
    {
        get
        {
            // Loaded at the first use and not in Initialize, because KeptProducts may be read
            // earlier.
            if (!_isLoaded)
                _saved.Load();
            _isLoaded = true;
            return _saved.Orders;
        }
    }

    /// <summary>
    /// Whether a late payment has to wait: its message would cover something that goes on meanwhile, or the login would end its session.
    /// After a draw, players can order gems for the next one, and wait for them there.
    /// </summary>
    bool IsBusy =>
        _sceneSetting.CurrentSceneCode
            is SceneCodes.Title
                or SceneCodes.Download
                or SceneCodes.LoginBonus
                or SceneCodes.Scenario
                or SceneCodes.Battle
                or SceneCodes.AllOutBattle
                or SceneCodes.DirectionBattle
                or SceneCodes.MiniGame
        || _sceneSetting.CurrentSceneCode == SceneCodes.GachaResult && _gachaResult.State != GachaResultSceneModel.StateEnum.ShowButtons;

    IStoreListener Listener => _listener ?? throw new InvalidOperationException("The store hasn't been initialised.");

    public void Initialize(IReadOnlyList<string> productIds, IStoreListener listener)
    {
        _listener = listener;
        // Distinct keeps ToDictionary from throwing on a repeated id, and OfType drops the ids for
        // which the shop model has no product.
        _products = productIds.Distinct().Select(Describe).OfType<StoreProduct>().ToDictionary(static product => product.Id);
        if (_products.Count == 0)
        {
            listener.OnInitializeFailed(IStoreListener.InitializationFailure.NoProductsAvailable);
            return;
        }
        listener.OnInitialized(hasProducts: true);
        // Loops over a copy, because a paid order is reported at once, and the listener may
        // confirm it and so change the saved list during the loop.
        foreach (var order in Orders.ToArray())
            Deliver(order).Forget();
    }

    /// <summary>
    /// The table holds products without a purchase. The transaction id and receipt are added from
    /// the saved order at each call, so the result follows the order as it is saved, paid and
    /// confirmed.
    /// </summary>
    public StoreProduct? Find(string productId) =>
        _products.GetValueOrDefault(productId) is not { } product ? null
        : OrderOf(productId) is not { } order ? product
        : product with { TransactionId = order.TransactionId, Receipt = ReceiptOf(order) };

    public void InitiatePurchase(StoreProduct product) => Sell(product).Forget();

    public void ConfirmPendingPurchase(StoreProduct product) => _saved.Remove(product.TransactionId);

    async Task Sell(StoreProduct product)
    {
        // A product can have only one open order, because OrderOf looks orders up by product id
        // alone.
        if (OrderOf(product.Id) is not null)
        {
            Listener.OnPurchaseFailed(product, PURCHASE_RESULT.EXISTING_PURCHASE_PENDING);
            return;
        }
        var sheet = new DialogData { TitleText = product.LocalizedTitle, MessageText = product.LocalizedPriceString };
        var choice = await ActiveScene.ShowDialog(sheet, ObjectTemplate.Of<StoreSheetPresenter>());
        if (choice is not (StoreSheetPresenter.Buy or StoreSheetPresenter.Defer))
        {
            Listener.OnPurchaseFailed(
                product,
                choice == StoreSheetPresenter.Decline ? PURCHASE_RESULT.PAYMENT_DECLINED : PURCHASE_RESULT.USER_CANCELED
            );
            return;
        }
        var isDeferred = choice == StoreSheetPresenter.Defer;
        // An order deferred at 12:00:00 gets a PaidAt of 12:00:30; one paid at once gets null,
        // which Deliver takes as ready to report.
        var order = new Order(product.Id, Guid.NewGuid().ToString(), isDeferred ? ServerTime.Now.AddSeconds(DeferredSeconds) : null);
        // Save the order before reporting it, so that it survives a restart.
        _saved.Keep(order);
        if (isDeferred)
            Listener.OnDeferredForStore(Find(product.Id)!);
        await Deliver(order);
    }

    async Task Deliver(Order order)
    {
        if (order.PaidAt is { } paidAt)
        {
            if (!_awaited.Add(order.TransactionId))
                return;
            // The payment can arrive later than PaidAt, since the scene must also be ready and not
            // busy. The order is then saved as paid before it is reported, so that the receipt
            // made by Find carries state 0 and no longer the deferred state.
            await Wait.Until(() => ServerTime.Now >= paidAt && ActiveScene.IsReady && !IsBusy);
            _saved.Keep(order with { PaidAt = null });
        }
        // An order whose product isn't in the table of the last Initialize is not reported, but it
        // stays saved for a later one.
        if (Find(order.ProductId) is { HasReceipt: true } product)
            Listener.ProcessPurchase(product);
    }

    Order? OrderOf(string productId) => Orders.FirstOrDefault(order => order.ProductId == productId);

    StoreProduct? Describe(string productId) =>
        _shop.FindByProductId(productId) is { PaymentMaster: var master } dto
            ? new(productId, master.Name, master.Price, "JPY")
            {
                LocalizedDescription = dto.PaymentProductMaster?.Description ?? "",
                LocalizedPriceString = $"{dto.PaymentStoreMaster?.CurrencyUnits}{master.Price:N0}",
            }
            : null;

    static string ReceiptOf(Order order) =>
        JsonSerializer.Serialize(
            new
            {
                orderId = order.TransactionId,
                productId = order.ProductId,
                purchaseState = order.PaidAt is null ? 0 : IAPManager.PURCHASE_STATE_DEFERRED,
            }
        );
}
