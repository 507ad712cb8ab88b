namespace Tarvo.Model.Home;

/// <summary>Warns about battle passes in their last days, with a pop-up for each.</summary>
public sealed class ExpiringBattlePass
{
    const int DaysAhead = DefineValue.BATTLE_PASS_EXPIRED_NOTICE_REMAIN_DAY;

    public IReadOnlyList<HomePopupDTO> CheckHaveExpiringBattlePass(IReadOnlyList<BattlePassMaster>? battlePassMasters)
    {
        var now = ServerTime.Now;
        return
        [
            .. (battlePassMasters ?? [])
                .Where(pass => now <= pass.EndAtDateTime && GameDay.Of(pass.EndAtDateTime.AddDays(-DaysAhead)) <= GameDay.Of(now))
                .Select(HomePopupDTO.ForBattlePassNearExpired),
        ];
    }
}
