/*
 * Forwards each kind of ranking request to ContentsRankingModel and reads the rows back from
 * there, so a later load through that model also changes what this dialog returns.
 */
using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The ranking that the dialog shows. The caller loads it here, then shows the dialog right away.</summary>
public sealed class ContentsRankingDialogModel : DialogModel
{
    [Inject]
    readonly ContentsRankingModel _contentsRankingModel;

    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.ContentsRanking;

    public ContentsRankingMaster.KIND Kind { get; private set; }

    /// <summary>Shown before the title until the dialog is closed.</summary>
    public string PrefixDialogTitle { get; private set; } = "";

    public RankingDTO? MyRankingDTO => _contentsRankingModel.MyRankingDTO;
    public IReadOnlyList<RankingDTO> RankingDTOs => _contentsRankingModel.RankingDTOs;
    /// <summary>
    /// Only a tower load sets this; after the other loads it still holds the last tower requested,
    /// or is empty if there was none.
    /// </summary>
    public string ReferenceCode => _contentsRankingModel.ReferenceCode;

    public Task GetRankingDTOs(string rankingCode, ContentsRankingMaster.KIND kind, string dateCode)
    {
        // Set before the response arrives, so a failed load leaves the new kind beside the
        // previous rows.
        Kind = kind;
        return _contentsRankingModel.GetRankingDTOs(rankingCode, dateCode);
    }

    public Task GetCollectionRankingDTOs(ContentsRankingMaster.KIND kind)
    {
        Kind = kind;
        return _contentsRankingModel.GetCollectionRankingDTOs();
    }

    public Task GetTotalPower(ContentsRankingMaster.KIND kind)
    {
        Kind = kind;
        return _contentsRankingModel.GetTotalPower();
    }

    /// <summary>
    /// The tower code becomes ReferenceCode before the request is made, so it too changes ahead of
    /// the rows.
    /// </summary>
    public Task GetTowerProcessRankingDTOs(string towerCode, ContentsRankingMaster.KIND kind)
    {
        Kind = kind;
        return _contentsRankingModel.GetTowerProcessRankingDTOs(towerCode);
    }

    public void SetPrefixDialogTitle(string text) => PrefixDialogTitle = text;
}
