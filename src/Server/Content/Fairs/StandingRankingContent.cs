namespace Tarvo.Server.Content;

/// <summary>Rankings that belong to no contest and never end.</summary>
sealed class StandingRankingContent : IContent
{
    public void Fill(Tables tables)
    {
        ContestRows.AddRanking(tables, "ranking_power", ContentsRankingMaster.KIND.TotalPower, "", null, firstPrize: 500);
        ContestRows.AddRanking(tables, "ranking_collection", ContentsRankingMaster.KIND.CollectionBook, "", null, firstPrize: 500);
    }
}
