namespace Tarvo.Model;

/// <summary>The server's calls for battle passes.</summary>
public sealed class BattlePassProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/battle_passes";

    /// <param name="missionCategoryKind">Selects the normal pass or an event's.</param>
    public Task<BattlePassTopDataDTO> GetBattlePassTopData(int missionCategoryKind) =>
        GetJson<BattlePassTopDataDTO>(Path, new() { ["mission_category_kind"] = missionCategoryKind }).OrThrow();

    public Task<BattlePassDTOs> ReceiveRewards(string battlePassCode) =>
        PostJson<BattlePassDTOs>(Path + "/receive_rewards", new() { ["battle_pass_code"] = battlePassCode }).OrThrow();

    /// <param name="level">The level to reach.</param>
    public Task<BattlePassDTOs> PurchaseLevel(string battlePassCode, int level) =>
        PostJson<BattlePassDTOs>(Path + "/purchase_level", new() { ["battle_pass_code"] = battlePassCode, ["will_level"] = level })
            .OrThrow();
}
