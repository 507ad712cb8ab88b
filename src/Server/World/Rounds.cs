using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>
/// Days, fairs, passes and their missions come round under the same names. Only a later time begins them anew: a clock that is set back a
/// little takes nothing away and gives nothing twice. An evening under a date that was far off costs nothing either, once it is set right.
/// </summary>
static class Rounds
{
    /// <summary>A date so many days earlier than the latest one is no slip of the clock: one of the two was wrong.</summary>
    const int FewDays = 3;

    /// <summary>After so many days a date is taken for the right one.</summary>
    const int ManyDays = 14;

    /// <summary>Notes the day of a login, and closes the day and the week that the player was last in if they are over.</summary>
    /// <returns>Whether the player has never been here on this day or a later one.</returns>
    public static bool BeginDay(this Call call, Almanac almanac)
    {
        var (player, today) = (call.State, call.Now.GameDay());
        var rounds = player.Get<RoundsSection>();
        if (rounds.Bookmark is { } mark && rounds.LatestDay.DayNumber - mark.LeftFor.DayNumber > ManyDays)
            rounds.Bookmark = null;
        var marks = new[] { rounds.Bookmark, rounds.Bookmark?.Rounds.Bookmark }.OfType<Bookmark>();
        if (marks.FirstOrDefault(mark => IsBackAt(mark.Rounds.LatestDay, rounds.LatestDay, today)) is { } back)
        {
            back.Restore(player);
            rounds = player.Get<RoundsSection>();
        }

        var lastLogin = player.Get<AccountSection>().LastLoginAt;
        if (lastLogin != default && rounds.LatestDay == default)
            rounds.LatestDay = lastLogin.GameDay();
        var last = rounds.LatestDay;
        if (last.DayNumber - today.DayNumber > FewDays)
        {
            // Nothing is settled: either it has been when the player went ahead, or the date is wrong now.
            LeaveBookmark(player, last, today);
            (rounds.LatestDay, rounds.WrongDaysCountAs) = (today, today.AddDays(-1));
            return true;
        }

        if (last >= today)
            return false;
        rounds.LatestDay = today;
        if (last == default)
            return true;
        var isLeap = today.DayNumber - last.DayNumber > FewDays;
        if (isLeap)
            rounds.WrongDaysCountAs = last;
        call.CloseDay(last, almanac.At(last.Begin()));
        if (isLeap)
            LeaveBookmark(player, last, today);
        return true;
    }

    /// <summary>
    /// Whether the date is again what it was on a marked day, after some evenings far ahead of it or behind it. It comes back with a leap; a
    /// player who gets there day by day was never away.
    /// </summary>
    static bool IsBackAt(DateOnly marked, DateOnly latest, DateOnly today) =>
        today.DayNumber >= marked.DayNumber - FewDays
        && (
            marked > latest
                ? today.DayNumber - latest.DayNumber > FewDays
                : latest.DayNumber - today.DayNumber > FewDays && today.DayNumber <= marked.DayNumber + ManyDays
        );

    /// <summary>
    /// Notes where to go on if the date comes back. A mark from before the player fell behind stays. Who looks at one later date after the
    /// other may come back to the first one.
    /// </summary>
    static void LeaveBookmark(PlayerState player, DateOnly latest, DateOnly leftFor)
    {
        var rounds = player.Get<RoundsSection>();
        var before = rounds.Bookmark;
        if (before?.Rounds.LatestDay > latest)
            return;
        rounds.Bookmark = Bookmark.Of(player, latest, leftFor);
        if (before?.LeftFor == latest)
            rounds.Bookmark.Rounds.Bookmark = before.Rounds.Bookmark ?? before;
    }

    /// <summary>Whether the player has been in a later day already. The state then belongs to that day, and nothing is settled.</summary>
    public static bool IsSetBack(this Call call)
    {
        var rounds = call.State.Get<RoundsSection>();
        return call.Now.GameDay() < rounds.LatestDay || rounds.Bookmark?.Rounds.LatestDay > rounds.LatestDay;
    }

    /// <summary>Whether today is later than the day that a section has noted.</summary>
    public static bool IsNewDay(this Call call, DateOnly noted) => call.Noted(noted) < call.Now.GameDay();

    /// <summary>The day that counts for one that a section has noted: also for one under a wrong date.</summary>
    public static DateOnly Noted(this Call call, DateOnly day) => call.State.Get<RoundsSection>().Noted(day);

    /// <summary>Whether something has begun again since the player last met it. True once for each time.</summary>
    public static bool BeginsAnew(this Call call, string code, string beginningAt)
    {
        var began = call.State.Get<RoundsSection>().Began;
        if (began.TryAdd(code, beginningAt) || !call.IsLaterRound(beginningAt, began[code]))
            return false;
        began[code] = beginningAt;
        return true;
    }

    /// <summary>The same for a time, as rows hold it; an empty one stays empty.</summary>
    public static string Noted(this Call call, string time) => call.Noted(time, static day => day.Begin());

    /// <summary>
    /// Whether a period is later than the one that a section has noted, by the begin or the end of both. A note from under a wrong date
    /// stands for all that had begun by then, so that nothing is lost if that date was right after all.
    /// </summary>
    public static bool IsLaterRound(this Call call, string date, string noted) =>
        date.Length > 0
        && date != noted
        && (noted.Length == 0 || GameTime.Read(date) > GameTime.Read(call.Noted(noted, static day => day.AddDays(1).Begin())));

    static string Noted(this Call call, string time, Func<DateOnly, DateTimeOffset> within) =>
        time.Length > 0 && GameTime.Read(time).GameDay() is var day && call.Noted(day) is var counted && counted != day
            ? within(counted).Text()
            : time;

    /// <summary>Whether a period with this end is over; one without an end never is.</summary>
    public static bool HasEnded(this Call call, string endAt) => !call.Now.IsWithin("", endAt);
}
