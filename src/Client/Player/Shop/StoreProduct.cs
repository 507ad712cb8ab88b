namespace Tarvo.Model;

/// <summary>A product in the store, with its purchase that hasn't been confirmed yet, if any.</summary>
public sealed record StoreProduct(string Id, string LocalizedTitle, decimal LocalizedPrice, string IsoCurrencyCode)
{
    public string LocalizedDescription { get; init; } = "";
    public string LocalizedPriceString { get; init; } = "";
    public bool Enabled { get; init; } = true;
    public bool AvailableToPurchase { get; init; } = true;
    public string TransactionId { get; init; } = "";

    /// <summary>Proves the purchase to the game server. It is sent only there, and never logged.</summary>
    public string Receipt { get; init; } = "";

    public bool HasReceipt => Receipt.Length > 0;
    public bool Valid => Enabled && AvailableToPurchase;

    /// <summary>For logs: contains only whether there is a receipt.</summary>
    public string GetProperties() =>
        string.Join(
            '\n',
            $"id: {Id} ({Id})",
            "type: Consumable",
            $"enabled: {Enabled}",
            $"available: {AvailableToPurchase}",
            $"localizedTitle: {LocalizedTitle}",
            $"localizedDescription: {LocalizedDescription}",
            $"isoCurrencyCode: {IsoCurrencyCode}",
            $"localizedPrice: {LocalizedPrice}",
            $"localizedPriceString: {LocalizedPriceString}",
            $"transactionID: {TransactionId}",
            $"receipt: {HasReceipt}"
        );

    public override string ToString() => Id;
}
