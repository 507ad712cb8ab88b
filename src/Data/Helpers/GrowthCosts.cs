using Tarvo.Data.Master;

namespace Tarvo.Data;

/// <summary>Computes the costs of growth. Units and seals pay the cost in the row of each value that they leave.</summary>
public static class GrowthCosts
{
    /// <summary>Returns the rows whose costs are due on the way to the target.</summary>
    public static IEnumerable<TRow> Between<TRow>(this IEnumerable<TRow> rows, Func<TRow, int> value, int now, int target) =>
        rows.Where(row => value(row) >= now && value(row) < target);

    /// <summary>Returns the total per item code, in the order of first appearance.</summary>
    public static Dictionary<string, int> Sum(this IEnumerable<ItemAmountMaster> costs)
    {
        Dictionary<string, int> sums = [];
        foreach (var cost in costs)
            sums[cost.ItemCode] = sums.GetValueOrDefault(cost.ItemCode) + cost.ItemAmount;
        return sums;
    }
}
