namespace Tarvo.Model;

/// <summary>The ranking loaded last. Callers read it right after their own load.</summary>
public sealed class ContentsRankingModel : BaseModel
{
    /// <summary>The player's own row.</summary>
    public RankingDTO? MyRankingDTO { get; private set; }
    public IReadOnlyList<RankingDTO> RankingDTOs { get; private set; } = [];

    /// <summary>The tower whose ranking was requested last.</summary>
    public string ReferenceCode { get; private set; } = "";

    /// <summary>Only updated by loads around a border.</summary>
    public int RankingPlayerCount { get; private set; }

    /// <summary>The player's result for the mini game's whole season.</summary>
    public DairyRankingDTO? OverallRank { get; private set; }

    /// <summary>The player's result for each day.</summary>
    public IReadOnlyList<DairyRankingDTO> DailyRank { get; private set; } = [];

    public Task GetRankingDTOs(string rankingCode, string dateCode) =>
        Load(new ContentsRankingProxy(this).GetContentsRankingList(rankingCode, dateCode));

    public Task GetCollectionRankingDTOs() => Load(new ContentsRankingProxy(this).GetCollectionRankingList());

    public Task GetTotalPower() => Load(new ContentsRankingProxy(this).GetTotalPower());

    public Task GetTowerProcessRankingDTOs(string towerCode)
    {
        ReferenceCode = towerCode;
        return Load(new ContentsRankingProxy(this).GetTowerProcessRankingList(towerCode));
    }

    public async Task GetRankingBorderDTOs(string rankingCode, int border, int range) =>
        RankingPlayerCount = (
            await Load(new ContentsRankingProxy(this).GetContentsRankingBorderList(rankingCode, border, range))
        ).BottomRank;

    public async Task GetMiniGameRankingCalendarDTOs()
    {
        var answer = await new MiniGameProxy(this).GetMiniGameOverallRanking();
        (OverallRank, DailyRank) = (answer.Total, answer.Daily);
    }

    async Task<RankingDTOs> Load(Task<RankingDTOs> call)
    {
        var answer = await call;
        (MyRankingDTO, RankingDTOs) = (answer.CurrentPlayerRanking, answer.Rankings);
        return answer;
    }
}
