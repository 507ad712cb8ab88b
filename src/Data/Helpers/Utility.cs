namespace Tarvo.Data;

public static class Utility
{
    static readonly TimeSpan _nightEnd = new(6, 59, 59);

    /// <summary>Formats large quantities in 万 and 億, rounded down.</summary>
    public static string QuantityTextFormatter(decimal quantity) =>
        quantity switch
        {
            >= 100_000_000 => $"{decimal.Truncate(quantity / 100_000_000):N0}億",
            >= 1_000_000 => $"{decimal.Truncate(quantity / 10_000):N0}万",
            _ => $"{quantity:N0}",
        };

    /// <summary>Whether a notification at this time of day would wake the player.</summary>
    public static bool CheckNightTime(TimeSpan targetTime) => targetTime >= TimeSpan.Zero && targetTime <= _nightEnd;
}
