namespace Tarvo.Model;

/// <summary>The server's calls for rankings.</summary>
public sealed class ContentsRankingProxy(BaseModel caller) : BaseProxy(caller)
{
    /// <param name="dateCode">The day of a daily ranking as "yyyyMMdd", or empty.</param>
    public Task<RankingDTOs> GetContentsRankingList(string rankingCode, string dateCode) =>
        Get("events/ranking_list", new() { ["ranking_code"] = rankingCode, ["date_code"] = dateCode });

    /// <summary>The damage ranking of a quest, with the player's points for it.</summary>
    public Task<RankingDTOs> GetContentsRankingTop(string questCode) => Get("events/ranking_top", new() { ["quest_code"] = questCode });

    public Task<RankingDTOs> GetCollectionRankingList() => Get("collection_book/ranking_top");

    public Task<RankingDTOs> GetTotalPower() => Get("players/power_ranking_top");

    public Task<RankingDTOs> GetTowerProcessRankingList(string towerCode) => Get("towers/ranking", new() { ["tower_code"] = towerCode });

    /// <summary>The rows around a rank.</summary>
    public Task<RankingDTOs> GetContentsRankingBorderList(string rankingCode, int baseRank, int range) =>
        Get(
            "events/border_ranking_list",
            new()
            {
                ["ranking_code"] = rankingCode,
                ["base_rank"] = baseRank,
                ["range"] = range,
            }
        );

    Task<RankingDTOs> Get(string call, Param? param = null) => GetJson<RankingDTOs>("/api/v2/" + call, param).OrThrow();
}
