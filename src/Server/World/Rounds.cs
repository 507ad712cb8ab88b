using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>
/// Fairs, passes and their missions come round under the same names. Only a later time begins them anew: a clock that is set back
/// takes nothing away and gives nothing twice.
/// </summary>
static class Rounds
{
    /// <summary>Notes the day of a login, and closes the week that the player was last in if it is over.</summary>
    /// <returns>Whether the player has never been here on this day or a later one.</returns>
    public static bool BeginDay(this Call call, Almanac almanac)
    {
        var rounds = call.State.Get<RoundsSection>();
        var lastLogin = call.State.Get<AccountSection>().LastLoginAt;
        if (lastLogin != default && rounds.LatestDay < lastLogin.GameDay())
            rounds.LatestDay = lastLogin.GameDay();
        if (rounds.LatestDay >= call.Now.GameDay())
            return false;
        if (rounds.LatestDay != default && rounds.LatestDay < call.Now.GameWeek())
            call.CloseWeek(almanac.At(rounds.LatestDay.Begin()));
        rounds.LatestDay = call.Now.GameDay();
        return true;
    }

    /// <summary>Whether the player has been in a later day already. The state then belongs to that day, and nothing is settled.</summary>
    public static bool IsSetBack(this Call call) => call.Now.GameDay() < call.State.Get<RoundsSection>().LatestDay;

    /// <summary>Whether something has begun again since the player last met it. True once for each time.</summary>
    public static bool BeginsAnew(this Call call, string code, string beginningAt)
    {
        var began = call.State.Get<RoundsSection>().Began;
        if (began.TryAdd(code, beginningAt) || !IsLater(beginningAt, began[code]))
            return false;
        began[code] = beginningAt;
        return true;
    }

    /// <summary>Whether a period with this end is over; one without an end never is.</summary>
    public static bool HasEnded(this Call call, string endAt) => !call.Now.IsWithin("", endAt);

    /// <summary>Compares two dates as rows hold them; an empty one is before all others.</summary>
    public static bool IsLater(string date, string than) =>
        date.Length > 0 && (than.Length == 0 || GameTime.Read(date) > GameTime.Read(than));
}
