namespace Tarvo.Data;

/// <summary>The game's day turns at four in the morning.</summary>
public static class GameDay
{
    /// <param name="time">By the game's clock, as <see cref="ServerTime"/> has it. A date that was never set is the first day of all.</param>
    public static DateOnly Of(DateTime time) =>
        DateOnly.FromDateTime(
            time < DateTime.MinValue.AddHours(DefineValue.RESET_DAY_HOUR) ? time : time.AddHours(-DefineValue.RESET_DAY_HOUR)
        );
}
