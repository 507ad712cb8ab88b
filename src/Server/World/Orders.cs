using System.Globalization;
using Tarvo.Server.Calls;
using Tarvo.Server.State;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;
using Order = Tarvo.Server.State.PaymentsSection.Order;

namespace Tarvo.Server.World;

/// <summary>
/// Orders of products for money. The player begins an order, the store reports its transaction, and the goods arrive once it is paid. The
/// last two steps may happen much later, and on another computer.
/// </summary>
static class Orders
{
    const int MonthsToPay = 2;

    /// <summary>After this time, the computer with the order may be gone for good.</summary>
    static readonly TimeSpan _wait = TimeSpan.FromDays(1);

    /// <summary>The newest order of the product that the store hasn't reported yet.</summary>
    public static Order? BegunOf(Call call, PaymentMaster payment) =>
        call.State.Get<PaymentsSection>().Orders.FindLast(order => order.Product == payment.Code && order.Transaction == null);

    /// <summary>
    /// Whether the player has ordered as much of the product as the present period allows, and hasn't paid for all of it yet. The store on
    /// another computer doesn't know of these orders, so the player would pay once more, and for nothing.
    /// </summary>
    public static bool IsAwaited(Call call, PaymentMaster payment)
    {
        var (section, period) = (call.State.Get<PaymentsSection>(), PaymentsSection.PeriodOf(payment, call.Moment));
        var unpaid = section.Orders.Count(order =>
            order.Product == payment.Code
            && order is { Transaction: not null, IsPaid: false }
            && PaymentsSection.PeriodOf(payment, order.BegunAt) == period
            && (call.Moment - order.BegunAt).Duration() < _wait
        );
        return unpaid > 0 && payment.BuyLimitCount > 0 && section.Purchases[payment.Code, period] + unpaid >= payment.BuyLimitCount;
    }

    /// <summary>Begins an order, or renews one begun since the last login. Older ones may be paid late, on another computer.</summary>
    public static Order Begin(Call call, PaymentMaster payment)
    {
        var order = BegunOf(call, payment);
        if (order == null || order.BegunAt < call.State.Get<AccountSection>().LastLoginAt)
        {
            DropUnpaid(call);
            order = new Order { Product = payment.Code };
            call.State.Get<PaymentsSection>().Orders.Add(order);
        }
        order.BegunAt = call.Moment;
        return order;
    }

    /// <summary>Drops old orders that the store never reported, except the newest of each product, which may still be paid.</summary>
    static void DropUnpaid(Call call)
    {
        var orders = call.State.Get<PaymentsSection>().Orders;
        var late = orders.FindAll(order => order.Transaction == null && order.BegunAt < call.Moment.AddMonths(-MonthsToPay));
        orders.RemoveAll(order => late.Contains(order) && late.FindLast(other => other.Product == order.Product) != order);
    }

    /// <summary>Records the store's transaction, and adds the price to this month's spending, even if it isn't paid yet.</summary>
    public static void Report(Call call, PaymentMaster payment, Order order, string transaction)
    {
        order.Transaction = transaction;
        call.State.Get<PaymentsSection>().Spent["", call.Moment.GameMonth().Text()] += payment.Price;
    }

    public static void Pay(Call call, PaymentMaster payment, Order order)
    {
        order.IsPaid = true;
        Deliver(call, payment, order.BegunAt);
    }

    /// <param name="begunAt">Decides which goods the player gets, and in which period the purchase counts.</param>
    public static void Deliver(Call call, PaymentMaster payment, DateTimeOffset begunAt)
    {
        Count(call, payment, begunAt);
        foreach (var reward in RewardsOf(call, payment))
            call.Grant(reward.ItemCode, reward.ItemAmount, begunAt);
        var gems = RewardsOf(call, payment)
            .Where(reward => call.World.Get<ItemMaster>(reward.ItemCode).Kind == Kind.PaidGem)
            .Sum(reward => reward.ItemAmount);
        if (gems > 0)
            call.State.Get<PaymentsSection>()
                .BoughtGems.Add(
                    new PaidGemDetailDTO
                    {
                        UnitPrice = ((decimal)payment.Price / gems).ToString("0.##", CultureInfo.InvariantCulture),
                        Quantity = gems,
                    }
                );
    }

    /// <summary>Counts the purchase in the period in which it was begun.</summary>
    static void Count(Call call, PaymentMaster payment, DateTimeOffset begunAt)
    {
        var section = call.State.Get<PaymentsSection>();
        var record = section.Payments.Find(record => record.PaymentCode == payment.Code);
        if (record == null)
            section.Payments.Add(record = new PaymentDTO { PaymentCode = payment.Code });
        section.Purchases[payment.Code, PaymentsSection.PeriodOf(payment, begunAt)]++;
        record.TotalBuyCount++;
        record.LastBoughtAtText = begunAt.Text();
        call.User.First("payments", Counted(call, record));
    }

    /// <summary>The record, with the count for the present period.</summary>
    public static PaymentDTO Counted(Call call, PaymentDTO payment)
    {
        var period = call.World.Find<PaymentMaster>(payment.PaymentCode) is { } row ? PaymentsSection.PeriodOf(row, call.Moment) : "";
        payment.BuyCount = call.State.Get<PaymentsSection>().Purchases[payment.PaymentCode, period];
        return payment;
    }

    public static IReadOnlyList<PaymentProductRewardItemMaster> RewardsOf(Call call, PaymentMaster payment) =>
        call.World.Of<PaymentStoreMaster>(row => row.PaymentCode, payment.Code) is [var store, ..]
            ? call.World.Of<PaymentProductRewardItemMaster>(row => row.PaymentProductCode, store.PaymentProductCode)
            : [];
}
