namespace Tarvo.Data;

/// <summary>Computes the game day, which begins at four in the morning.</summary>
public static class GameDay
{
    /// <param name="time">In the time of <see cref="ServerTime"/>. An unset date gives the earliest day.</param>
    public static DateOnly Of(DateTime time) =>
        DateOnly.FromDateTime(
            time < DateTime.MinValue.AddHours(DefineValue.RESET_DAY_HOUR) ? time : time.AddHours(-DefineValue.RESET_DAY_HOUR)
        );
}
