using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The rewards that the dialog lists: those for points, those for ranks, or both.</summary>
public sealed class ContentsRewardDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<ContentsRewardDialogPresenter>();

    public ContentsPointMaster? ContentsPointMaster { get; private set; }
    public ContentsRankingMaster? ContentsRankingMaster { get; private set; }

    /// <summary>The player's rank; 0 for none.</summary>
    public int CurrentRanking { get; private set; }

    public void SetContentsPointMaster(ContentsPointMaster? master) => ContentsPointMaster = master;

    public void SetContentsRankingMaster(ContentsRankingMaster? master, int currentRanking) =>
        (ContentsRankingMaster, CurrentRanking) = (master, currentRanking);
}
