namespace Tarvo.Model.Shop;

/// <summary>
/// A store for real money. It keeps each purchase, even across restarts, and delivers it after every initialisation until it is confirmed.
/// It answers on the main thread.
/// </summary>
public interface IStore
{
    bool IsReachable { get; }

    /// <summary>The ids of the products that will be delivered after the next initialisation. Also valid before the first one.</summary>
    IReadOnlyCollection<string> KeptProducts { get; }

    void Initialize(IReadOnlyList<string> productIds, IStoreListener listener);

    /// <summary>Returns a product of the last initialisation, in its current state.</summary>
    StoreProduct? Find(string productId);

    void InitiatePurchase(StoreProduct product);

    /// <summary>Called when the player has the goods, so that the store can forget the purchase.</summary>
    void ConfirmPendingPurchase(StoreProduct product);
}
