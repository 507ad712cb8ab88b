using Tarvo.Data.Json;

namespace Tarvo.Model.Shop;

/// <summary>The purchases of the <see cref="LocalStore"/> that aren't confirmed yet.</summary>
public sealed class LocalStoreSaveModel : SavableModel<LocalStoreSaveModel.Document>
{
    /// <param name="PaidAt">When a deferred purchase will be paid; null once it is.</param>
    public sealed record Order(string ProductId, string TransactionId, DateTime? PaidAt);

    public sealed class Document : Record
    {
        public List<Order> Orders { get; set; } = [];
    }

    public IReadOnlyList<Order> Orders => Stored.Orders;

    public void Keep(Order order) => Change(stored => stored.Orders.ReplaceOrAdd(order, static known => known.TransactionId));

    public void Remove(string transactionId) => Change(stored => stored.Orders.RemoveAll(order => order.TransactionId == transactionId));
}
