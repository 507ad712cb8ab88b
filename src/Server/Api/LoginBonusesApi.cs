using Tarvo.Server.State;
using Tarvo.Server.World;
using Condition = Tarvo.Data.Enum.LoginBonusEnum.CONDITION;

namespace Tarvo.Server.Api;

/// <summary>Presents for coming back. They go to the present box, because a client shows them and takes over nothing.</summary>
sealed class LoginBonusesApi : IApi
{
    /// <summary>How long a player counts as new; a bonus begun by then may be finished.</summary>
    const int NewPlayerDays = 14;

    public void Map(ApiRoutes routes) => routes.Post("login_bonuses/receive", Receive);

    static object Receive(Call call)
    {
        var section = call.State.Get<LoginBonusesSection>();
        if (!call.IsNewDay(section.Day))
            return new LoginBonusesDTO();
        section.Day = call.Now.GameDay();
        return new LoginBonusesDTO
        {
            LoginBonuses =
            [
                .. call
                    .World.Rows<LoginBonusMaster>()
                    .Where(bonus => call.Now.IsWithin(bonus.BeginningAtText, bonus.EndAtText) && IsFor(call, section, bonus))
                    .OrderBy(bonus => bonus.Priority)
                    .Select(bonus => Next(call, section, bonus))
                    .OfType<LoginBonusDTO>(),
            ],
        };
    }

    /// <summary>The next day of the bonus. After the last one it begins again if it repeats.</summary>
    static LoginBonusDTO? Next(Call call, LoginBonusesSection section, LoginBonusMaster bonus)
    {
        var days = call.World.Of<LoginBonusScheduleMaster>(row => row.LoginBonusCode, bonus.Code).OrderBy(row => row.Day).ToList();
        if (call.BeginsAnew(bonus.Code, bonus.BeginningAtText))
            section.Received.Remove(bonus.Code);
        var last = section.Received.GetValueOrDefault(bonus.Code);
        var today = days.Find(day => day.Day > last) ?? (bonus.Repeat.Length > 0 ? days.FirstOrDefault() : null);
        if (today == null)
            return null;
        section.Received[bonus.Code] = today.Day;
        foreach (var reward in call.World.Of<LoginBonusRewardItemMaster>(row => row.LoginBonusScheduleCode, today.Code))
            call.State.Send(reward.ItemCode, reward.ItemAmount, $"{bonus.Name} {today.Day}日目の贈りものです。", call.Now.AddDays(30));
        return new LoginBonusDTO
        {
            LoginBonusCode = bonus.Code,
            PreviousReceiveDay = today.Day,
            ExpiredAtText = bonus.HasEndAt ? bonus.EndAtText : call.Now.GameDay().AddDays(days.Count - today.Day + 1).Begin().Text(),
        };
    }

    static bool IsFor(Call call, LoginBonusesSection section, LoginBonusMaster bonus) =>
        call.World.Find<LoginBonusConditionMaster>(bonus.ConditionCode)?.Kind != Condition.NEW_USER
        || section.Received.ContainsKey(bonus.Code)
        || call.State.Get<AccountSection>().CreatedAt.AddDays(NewPlayerDays) > call.Now;
}
