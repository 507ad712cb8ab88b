using Tarvo.Server.Calls;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Condition = Tarvo.Data.Enum.LoginBonusEnum.CONDITION;

namespace Tarvo.Server.Api;

/// <summary>Presents for logging in. They go to the present box, because clients show this answer without updating their data.</summary>
sealed class LoginBonusesApi : IApi
{
    /// <summary>Days for which a player counts as new. A bonus begun by then may be finished.</summary>
    const int NewPlayerDays = 14;

    public void Map(ApiRoutes routes) => routes.Post("login_bonuses/receive", Receive);

    /// <summary>Grants the bonuses of the day. Returns none if the player has them already.</summary>
    public static LoginBonusesDTO Receive(Call call)
    {
        if (call.Tallies[nameof(LoginBonusesDTO), call.Today]++ > 0)
            return new LoginBonusesDTO();
        return new LoginBonusesDTO
        {
            LoginBonuses =
            [
                .. call
                    .World.Rows<LoginBonusMaster>()
                    .Where(bonus => call.Moment.IsWithin(bonus.BeginningAtText, bonus.EndAtText) && IsFor(call, bonus))
                    .OrderBy(bonus => bonus.Priority)
                    .Select(bonus => Next(call, bonus))
                    .OfType<LoginBonusDTO>(),
            ],
        };
    }

    /// <summary>The next day of the bonus. After the last one, it starts again if it repeats.</summary>
    static LoginBonusDTO? Next(Call call, LoginBonusMaster bonus)
    {
        var days = call.World.Of<LoginBonusScheduleMaster>(row => row.LoginBonusCode, bonus.Code).OrderBy(row => row.Day).ToList();
        var counts = call.State.Get<LoginBonusesSection>().Counts;
        var received = counts[bonus.Code, bonus.BeginningAtText];
        if (received >= days.Count && bonus.Repeat.Length == 0)
            return null;
        var today = days[received % days.Count];
        counts[bonus.Code, bonus.BeginningAtText]++;
        foreach (var reward in call.World.Of<LoginBonusRewardItemMaster>(row => row.LoginBonusScheduleCode, today.Code))
            call.Send(reward.ItemCode, reward.ItemAmount, $"{bonus.Name} {today.Day}日目の贈りものです。");
        return new LoginBonusDTO
        {
            LoginBonusCode = bonus.Code,
            PreviousReceiveDay = today.Day,
            ExpiredAtText = bonus.EndAtText,
        };
    }

    static bool IsFor(Call call, LoginBonusMaster bonus) =>
        call.World.Find<LoginBonusConditionMaster>(bonus.ConditionCode)?.Kind != Condition.NEW_USER
        || call.State.Get<LoginBonusesSection>().Counts[bonus.Code, bonus.BeginningAtText] > 0
        || call.State.Get<AccountSection>().CreatedAt.AddDays(NewPlayerDays) > call.Moment;
}
