namespace Tarvo.Model.Shop;

/// <summary>
/// Where money would be paid. A store keeps each purchase, over a restart too, and delivers it after every initialisation until it is
/// confirmed. It answers on the main thread.
/// </summary>
public interface IStore
{
    bool IsReachable { get; }

    /// <summary>The ids of the products that wait for the next initialisation to be delivered. It may be asked before the first one.</summary>
    IReadOnlyCollection<string> KeptProducts { get; }

    void Initialize(IReadOnlyList<string> productIds, IStoreListener listener);

    /// <summary>One of the products of the last initialisation, as it stands now.</summary>
    StoreProduct? Find(string productId);

    void InitiatePurchase(StoreProduct product);

    /// <summary>The goods have reached the player: the store may forget the purchase.</summary>
    void ConfirmPendingPurchase(StoreProduct product);
}
