/*
 * Keeps subscriptions as a count of letters still owed, and pays them out one per game day. Extend
 * raises the count in LettersLeft, and Deliver lowers it, sending items and noting in Letters how
 * many went out on which day. Both change the PaymentsSection of the player's state. Expiry and
 * remaining days follow from the count through EndOf, which is right only once Deliver has run for
 * today.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Subscriptions: a present each day until they run out.</summary>
static class Subscriptions
{
    public static void Extend(Call call, string code, int times)
    {
        // Pays what is due under the old count before it grows. With 3 letters left and the last
        // one 5 days ago, this sends 3; after adding 30 it would send 5.
        Deliver(call);
        var (row, section) = (call.World.Find<SubscriptionMaster>(code)!, call.State.Get<PaymentsSection>());
        var subscription = section.Subscriptions.Find(subscription => subscription.SubscriptionCode == code);
        if (subscription == null)
            section.Subscriptions.Add(subscription = new SubscriptionDTO { SubscriptionCode = code });
        var left = section.LettersLeft.GetValueOrDefault(code);
        // Drops the days of a used-up subscription. Otherwise Deliver would take the gap since
        // then for missed days.
        if (left == 0)
            section.Letters.Remove(code);
        section.LettersLeft[code] = left + row.AddCount * times;
        subscription.BuyCount += times;
        // Sends today's letter from the new count, because EndOf counts from tomorrow: 30 new days
        // leave 29 here, and the end is 30 days after today began.
        Deliver(call);
        subscription.ExpiredAtText = EndOf(call, code).Text();
        call.Reward.Changed("subscriptions", Described(call, subscription));
        call.Touch("subscriptions");
    }

    /// <summary>Whether the item is a subscription that has no room for all of its days.</summary>
    public static bool IsFull(Call call, ItemMaster item) =>
        item.Kind == ItemMaster.ITEM_KIND.Subscription
        && call.World.Find<SubscriptionMaster>(item.KindCode) is { MaxCount: > 0 } row
        && All(call).Any(held => held.SubscriptionCode == row.Code && held.RemainDays + row.AddCount > row.MaxCount);

    /// <summary>Sends today's letter, and those missed since the last one.</summary>
    public static void Deliver(Call call)
    {
        var section = call.State.Get<PaymentsSection>();
        foreach (var subscription in section.Subscriptions)
        {
            var (code, today) = (subscription.SubscriptionCode, call.Moment.GameDay());
            var left = section.LettersLeft.GetValueOrDefault(code);
            // A second call on the same day sends nothing.
            if (left == 0 || section.Letters[code, call.Today] > 0)
                continue;
            // With no earlier day on record, yesterday stands in, so exactly one letter is due. If
            // the last was on the 10th and today is the 13th, 3 are due, but never more than are
            // left.
            var earlier = section.Letters.GetValueOrDefault(code, []).Keys.Select(GameTime.Day).Where(day => day < today);
            var due = Math.Min(left, today.DayNumber - earlier.DefaultIfEmpty(today.AddDays(-1)).Max().DayNumber);
            section.Letters[code, call.Today] = due;
            section.LettersLeft[code] = left - due;
            subscription.LastReceivedAtText = call.Moment.Text();
            for (var letter = 0; letter < due; letter++)
                foreach (var reward in call.World.Of<SubscriptionRewardItemMaster>(row => row.SubscriptionCode, code))
                    call.Send(reward.ItemCode, reward.ItemAmount, "定期便の1日分です。");
        }
    }

    public static IEnumerable<SubscriptionDTO> All(Call call) =>
        call.State.Get<PaymentsSection>().Subscriptions.Select(subscription => Described(call, subscription));

    /// <summary>Returns a copy with the remaining time, which the state doesn't contain.</summary>
    static SubscriptionDTO Described(Call call, SubscriptionDTO subscription)
    {
        var copy = ServerJson.Copy(subscription);
        var (known, end) = (GameTime.Read(subscription.ExpiredAtText), EndOf(call, subscription.SubscriptionCode));
        // While letters wait undelivered, EndOf moves on with each day, so the stored expiry caps
        // it.
        copy.ExactRemainDays = (float)((known < end ? known : end) - call.Moment).TotalDays;
        return copy;
    }

    /// <summary>When all remaining letters will have arrived, assuming that today's has.</summary>
    static DateTimeOffset EndOf(Call call, string code) =>
        call.Moment.GameDay().AddDays(1 + call.State.Get<PaymentsSection>().LettersLeft.GetValueOrDefault(code)).Begin();
}
