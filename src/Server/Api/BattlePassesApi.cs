namespace Tarvo.Server.Api;

/// <summary>Battle passes.</summary>
sealed class BattlePassesApi : IApi
{
    public void Map(ApiRoutes routes) => routes.Get("battle_passes", call => call.RewardAnswer("u.battle_passes u.battle_pass_top"));
}
