using Tarvo.Server.Api;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Subscriptions: a present each day until they run out.</summary>
static class Subscriptions
{
    public static void Extend(Call call, string code, int times)
    {
        var (row, owned) = (call.World.Find<SubscriptionMaster>(code)!, call.State.Get<PaymentsSection>().Subscriptions);
        var subscription = owned.Find(subscription => subscription.SubscriptionCode == code);
        if (subscription == null)
            owned.Add(subscription = new SubscriptionDTO { SubscriptionCode = code });
        var from = IsRunning(subscription, call.Now) ? GameTime.Read(subscription.ExpiredAtText) : call.Now.GameDay().Begin();
        var end = from.AddDays((double)row.AddCount * times);
        var limit = call.Now.GameDay().Begin().AddDays(row.MaxCount);
        subscription.ExpiredAtText = (row.MaxCount > 0 && end > limit ? limit : end).Text();
        subscription.BuyCount += times;
        Deliver(call);
        call.Reward.Changed("subscriptions", Described(call, subscription));
        call.Touch("subscriptions");
    }

    /// <summary>Whether the item is a subscription that can't be made longer by all of its days.</summary>
    public static bool IsFull(Call call, ItemMaster item) =>
        item.Kind == ItemMaster.ITEM_KIND.Subscription
        && call.World.Find<SubscriptionMaster>(item.KindCode) is { MaxCount: > 0 } row
        && All(call).Any(held => held.SubscriptionCode == row.Code && held.RemainDays + row.AddCount > row.MaxCount);

    /// <summary>Sends what the day brings, once a day.</summary>
    public static void Deliver(Call call)
    {
        foreach (var subscription in call.State.Get<PaymentsSection>().Subscriptions)
        {
            var last = subscription.LastReceivedAtText;
            if (!IsRunning(subscription, call.Now) || last.Length > 0 && !call.IsNewDay(GameTime.Read(last).GameDay()))
                continue;
            subscription.LastReceivedAtText = call.Now.Text();
            foreach (var reward in call.World.Of<SubscriptionRewardItemMaster>(row => row.SubscriptionCode, subscription.SubscriptionCode))
                call.State.Send(reward.ItemCode, reward.ItemAmount, "定期便の本日分です。", call.Now.AddDays(30));
        }
    }

    public static IEnumerable<SubscriptionDTO> All(Call call) =>
        call.State.Get<PaymentsSection>().Subscriptions.Select(subscription => Described(call, subscription));

    /// <summary>A copy that tells the time left, which the state doesn't keep.</summary>
    static SubscriptionDTO Described(Call call, SubscriptionDTO subscription)
    {
        var copy = ServerJson.Copy(subscription);
        copy.ExactRemainDays = (float)(GameTime.Read(subscription.ExpiredAtText) - call.Now).TotalDays;
        return copy;
    }

    static bool IsRunning(SubscriptionDTO subscription, DateTimeOffset now) =>
        subscription.ExpiredAtText.Length > 0 && now < GameTime.Read(subscription.ExpiredAtText);
}
