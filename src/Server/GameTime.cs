using System.Globalization;

namespace Tarvo.Server;

/// <summary>The game's calendar, in Japan time. A day begins at four in the morning.</summary>
public static class GameTime
{
    public const int ResetHour = DefineValue.RESET_DAY_HOUR;

    public static readonly TimeSpan Offset = TimeSpan.FromHours(9);

    public static DateTimeOffset Now(this TimeProvider clock) => clock.GetUtcNow().ToOffset(Offset);

    public static DateOnly GameDay(this DateTimeOffset time) => Data.GameDay.Of(time.ToOffset(Offset).DateTime);

    /// <summary>The Monday on which the time's game week begins.</summary>
    public static DateOnly GameWeek(this DateTimeOffset time) => time.GameDay().Week();

    /// <summary>The Monday of a game day's week.</summary>
    public static DateOnly Week(this DateOnly day) => day.AddDays(-(((int)day.DayOfWeek + 6) % 7));

    /// <summary>The first day of the time's game month.</summary>
    public static DateOnly GameMonth(this DateTimeOffset time) => new(time.GameDay().Year, time.GameDay().Month, 1);

    /// <summary>The instant at which a game day begins.</summary>
    public static DateTimeOffset Begin(this DateOnly day) => new(day, new TimeOnly(ResetHour, 0), Offset);

    /// <summary>The last second of a game day.</summary>
    public static DateTimeOffset LastSecond(this DateOnly day) => day.AddDays(1).Begin().AddSeconds(-1);

    /// <summary>The format of all dates. Clients read only the clock time, not the offset.</summary>
    public static string Text(this DateTimeOffset time) =>
        time.ToOffset(Offset).ToString("yyyy-MM-ddTHH:mm:sszzz", CultureInfo.InvariantCulture);

    /// <summary>The name of a game day, or of the week or month that begins with it.</summary>
    public static string Text(this DateOnly day) => day.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    public static DateOnly Day(string name) => DateOnly.ParseExact(name, "yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>Whether the time is between two date texts; an empty text is an open end.</summary>
    public static bool IsWithin(this DateTimeOffset time, string begin, string end) =>
        (begin.Length == 0 || Read(begin) <= time) && (end.Length == 0 || time < Read(end));

    public static DateTimeOffset Read(string text) =>
        DateTimeOffset.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);
}
