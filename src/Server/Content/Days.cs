namespace Tarvo.Server.Content;

/// <summary>
/// When something is on. Time is divided into rounds of four weeks, and days are counted from the first Monday of a round: (17, 31) begins
/// on the third Thursday and ends three days into the next round. So everything is on as announced, ends, and comes again. A round of one
/// week is for weekly things. The world of a week has only one period of each thing, so a period must be over by the Monday of the
/// week in which the next one begins: (0, 7, 1) is always on, while (-1, 6, 1) would be closed on Sundays. Something that is always on
/// suits limits that start again, but nothing that players are told to hurry for.
/// </summary>
public readonly record struct Days(double From, double To, int Weeks = 4)
{
    /// <summary>A Monday on which a round began.</summary>
    static readonly DateTimeOffset _first = new DateOnly(2024, 1, 1).Begin();

    public static implicit operator Days((double From, double To) days) => new(days.From, days.To);

    /// <summary>The last time that it began, or begins within the week.</summary>
    public DateTimeOffset Begin(DateTimeOffset week)
    {
        var round = 7 * Weeks;
        var from = From - (week - _first).TotalDays % round;
        return week.AddDays(from < 7 ? from : from - round);
    }

    public DateTimeOffset End(DateTimeOffset week) => Begin(week).AddDays(To - From);

    /// <summary>The first end after a time.</summary>
    public DateTimeOffset NextEnd(DateTimeOffset time)
    {
        var round = 7 * Weeks;
        return _first.AddDays(To + round * (1 + Math.Floor(((time - _first).TotalDays - To) / round)));
    }

    public bool IsOn(DateTimeOffset time) => NextEnd(time).AddDays(From - To) <= time;
}
