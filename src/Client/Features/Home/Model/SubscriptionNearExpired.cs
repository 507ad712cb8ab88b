/*
 * Compares the server's subscriptions with a stored list of ends that were already told, and puts
 * those that are due in one pop-up. Each check reads the list, lets IsDue drop outdated entries
 * from it and writes it back. Entries are only removed here, never added.
 */
using System.Globalization;
using Tarvo.Model.Master;

namespace Tarvo.Model.Home;

/// <summary>Warns about subscriptions that end soon or have ended. An end is only reported once, until the next renewal.</summary>
public sealed class SubscriptionNearExpired(SubscriptionMasterModel subscriptionMasterModel)
{
    public HomePopupDTO? CheckHaveNearExpiredSubscriptions(IReadOnlyList<SubscriptionDTO>? subscriptions)
    {
        if (subscriptions is not { Count: > 0 })
            return null;
        var told = ReadTold();
        // ToArray runs IsDue now, once for each subscription. IsDue removes entries from told,
        // which must happen before told is saved below.
        var due = subscriptions.Where(subscription => IsDue(subscription, told)).ToArray();
        foreach (var subscription in due)
            subscriptionMasterModel.SetSubscriptionMaster(subscription);
        Storage.Preferences.SetString(
            PreferenceKey.EXPIRED_SUBSCRIPTIONS,
            string.Join(',', told.Select(static entry => $"{entry.Key}|{entry.Value}"))
        );
        Storage.Preferences.Flush();
        return due.Length > 0 ? HomePopupDTO.ForSubscriptionNearExpired(due) : null;
    }

    /// <summary>
    /// Stays silent while enough days remain, or once the subscription has run out and the stored
    /// end equals its own. After a renewal the ends differ, so the old entry goes and the new end
    /// is reported.
    /// </summary>
    static bool IsDue(SubscriptionDTO subscription, Dictionary<string, string> told)
    {
        var remain = subscription.RemainDays;
        if (remain >= DefineValue.SUBSCRIPTION_EXPIRED_NOTICE_REMAIN_DAY)
            return false;
        if (!told.TryGetValue(subscription.SubscriptionCode, out var end))
            return true;
        if (remain < DefineValue.SUBSCRIPTION_EXPIRED_REMAIN_DAY && subscription.ExpiredAt is { } expiredAt && expiredAt == ReadDate(end))
            return false;
        told.Remove(subscription.SubscriptionCode);
        return true;
    }

    /// <summary>If a code is there twice, its last entry counts.</summary>
    static Dictionary<string, string> ReadTold()
    {
        var told = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (
            var entry in Storage
                .Preferences.GetString(PreferenceKey.EXPIRED_SUBSCRIPTIONS)
                .Split(',', StringSplitOptions.RemoveEmptyEntries)
        )
        {
            // The entry "a|x" gives the code a the end x, the same form in which the check saves
            // it.
            var parts = entry.Split('|');
            told[parts[0]] = parts[^1];
        }
        return told;
    }

    /// <summary>Returns null for an invalid date, so that the end is reported again.</summary>
    static DateTime? ReadDate(string text) =>
        text.Length == 0 ? DateTime.MinValue
        : DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var date) ? date.DateTime
        : null;
}
