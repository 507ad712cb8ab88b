using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>What growing costs: units and seals pay at the row of each value that they leave behind.</summary>
public static class GrowthCosts
{
    /// <summary>The rows to pay at on the way to the target.</summary>
    public static IEnumerable<TRow> Between<TRow>(this IEnumerable<TRow> rows, Func<TRow, int> value, int now, int target) =>
        rows.Where(row => value(row) >= now && value(row) < target);

    /// <summary>By item code, in the order in which the items come up.</summary>
    public static Dictionary<string, int> Sum(this IEnumerable<ItemAmountMaster> costs)
    {
        Dictionary<string, int> sums = [];
        foreach (var cost in costs)
            sums[cost.ItemCode] = sums.GetValueOrDefault(cost.ItemCode) + cost.ItemAmount;
        return sums;
    }
}
