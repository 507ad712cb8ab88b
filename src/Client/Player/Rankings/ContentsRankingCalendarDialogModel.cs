using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The player's results in a daily ranking. The caller loads them, then shows the dialog right away.</summary>
public sealed class ContentsRankingCalendarDialogModel : DialogModel
{
    [Inject]
    readonly ContentsRankingModel _contentsRankingModel;

    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.RankingCalendar;

    public ContentsRankingMaster.KIND Kind { get; private set; }
    public string RankingCode { get; private set; } = "";

    /// <summary>Shown before the title until the dialog is closed.</summary>
    public string PrefixDialogTitle { get; private set; } = "";

    public DairyRankingDTO? MyRankingDTO => _contentsRankingModel.OverallRank;
    public IReadOnlyList<DairyRankingDTO> DailyRankingDTOs => _contentsRankingModel.DailyRank;
    public string ReferenceCode => _contentsRankingModel.ReferenceCode;

    public Task GetMiniGameRankingCalendarDTOs(string rankingCode, ContentsRankingMaster.KIND kind)
    {
        (RankingCode, Kind) = (rankingCode, kind);
        return _contentsRankingModel.GetMiniGameRankingCalendarDTOs();
    }

    public void SetPrefixDialogTitle(string text) => PrefixDialogTitle = text;
}
