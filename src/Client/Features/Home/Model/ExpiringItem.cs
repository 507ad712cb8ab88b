/*
 * Picks the items with a quantity above zero whose end lies between now and DaysAhead days from
 * now, both included, and puts them together in one pop-up.
 */
namespace Tarvo.Model.Home;

/// <summary>Warns about items that expire soon.</summary>
public sealed class ExpiringItem
{
    const int DaysAhead = DefineValue.ITEM_EXPIRED_NOTICE_REMAIN_DAY;

    public HomePopupDTO? CheckHaveExpiringItems(IReadOnlyList<ItemDTO>? items)
    {
        var now = ServerTime.Now;
        var due = items
            ?.Where(item => item.Quantity > 0 && item.ItemMaster?.ExpiredAt is { } end && end >= now && end <= now.AddDays(DaysAhead))
            .ToArray();
        return due is { Length: > 0 } ? HomePopupDTO.ForItemNearExpired(due) : null;
    }
}
