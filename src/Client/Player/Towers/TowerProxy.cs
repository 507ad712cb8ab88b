/*
 * Wraps the tower endpoints under one shared path in typed requests, which TowerModel creates a
 * proxy for on each call.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for towers.</summary>
public sealed class TowerProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/towers";

    public Task<RankingDTOs> Ranking(string tower_code) =>
        GetJson<RankingDTOs>(Path + "/ranking", new() { ["tower_code"] = tower_code }).OrThrow();

    public Task<QuestClearPartyDTOs> ClearParties(string towerCode, int level) =>
        GetJson<QuestClearPartyDTOs>(Path + "/clear_parties", new() { ["tower_code"] = towerCode, ["level"] = level }).OrThrow();

    /// <summary>
    /// A POST, since it changes the player's data: the answer carries the items and towers to
    /// merge.
    /// </summary>
    public Task<RecoverDTOs> Recover(string towerCode) =>
        PostJson<RecoverDTOs>(Path + "/recover", new() { ["tower_code"] = towerCode }).OrThrow();
}
