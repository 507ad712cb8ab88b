namespace Tarvo.Model.Shop;

/// <summary>Receives the answers of an <see cref="IStore"/>.</summary>
public interface IStoreListener
{
    enum InitializationFailure
    {
        PurchasingUnavailable,
        NoProductsAvailable,
        AppNotKnown,
    }

    /// <param name="hasProducts">False if the store answers but has no products.</param>
    void OnInitialized(bool hasProducts);

    void OnInitializeFailed(InitializationFailure reason);

    /// <summary>Called when the store needs the player to log in first.</summary>
    void OnServiceDisconnected();

    /// <summary>Called for a paid purchase, recent or old. The store keeps it until it is confirmed.</summary>
    void ProcessPurchase(StoreProduct product);

    /// <summary>Called for an order that will be paid later.</summary>
    void OnDeferredForStore(StoreProduct product);

    void OnPurchaseFailed(StoreProduct product, IAPEnum.PURCHASE_RESULT reason);
}
