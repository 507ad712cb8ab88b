using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The parties of a ranked player.</summary>
public sealed class ContentsRankingPartyDialogData(IReadOnlyList<RankingPartyDTO> rankingPartyDTOs) : DialogData
{
    public IReadOnlyList<RankingPartyDTO> RankingPartyDTOs { get; } = rankingPartyDTOs;
}
