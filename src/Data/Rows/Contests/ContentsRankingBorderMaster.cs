namespace Tarvo.Data.Master;

/// <summary>A range of ranks with the same reward.</summary>
public sealed class ContentsRankingBorderMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string ContentsRankingCode { get; init; } = "";
    public int RankMin { get; init; }
    public int RankMax { get; init; } // 0: no upper bound

    public bool IsRankInBorder(int ranking) => ranking >= RankMin && (RankMax == 0 || ranking <= RankMax);
}
