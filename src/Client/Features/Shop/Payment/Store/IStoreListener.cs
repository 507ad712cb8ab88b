namespace Tarvo.Model.Shop;

/// <summary>Hears the answers of an <see cref="IStore"/>.</summary>
public interface IStoreListener
{
    enum InitializationFailure
    {
        PurchasingUnavailable,
        NoProductsAvailable,
        AppNotKnown,
    }

    /// <param name="hasProducts">False for a store that answers but has no list.</param>
    void OnInitialized(bool hasProducts);

    void OnInitializeFailed(InitializationFailure reason);

    /// <summary>The store wants the player to log in before it answers.</summary>
    void OnServiceDisconnected();

    /// <summary>It is paid, just now or long ago. The store keeps it until it is confirmed.</summary>
    void ProcessPurchase(StoreProduct product);

    /// <summary>It is ordered and will be paid later.</summary>
    void OnDeferredForStore(StoreProduct product);

    void OnPurchaseFailed(StoreProduct product, IAPEnum.PURCHASE_RESULT reason);
}
