using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The top of a ranking and the rows around its borders. The opener loads the top and shows the dialog right away.</summary>
public sealed class ContentsRankingBorderDialogModel : DialogModel
{
    /// <summary>How many rows are asked for from the top.</summary>
    public const int DefaultRankingRange = 100;

    /// <summary>How many rows are asked for on each side of a border.</summary>
    public const int RankingRange = 50;

    [Inject]
    readonly ContentsRankingModel _contentsRankingModel;

    Dictionary<string, IReadOnlyList<RankingDTO>> _rankingDTOsDic = [];

    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.ContentsRankingBorder;

    public ContentsRankingMaster.KIND Kind { get; private set; }
    public string RankingCode { get; private set; } = "";

    /// <summary>Stands before the title until the dialog is closed.</summary>
    public string PrefixDialogTitle { get; private set; } = "";

    public IReadOnlyList<RankingDTO> DefaultRankingDTOs { get; private set; } = [];

    /// <summary>The rows of each border that was looked at since the top was loaded, by its code.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<RankingDTO>> RankingDTOsDic => _rankingDTOsDic;

    public RankingDTO? MyRankingDTO => _contentsRankingModel.MyRankingDTO;
    public string ReferenceCode => _contentsRankingModel.ReferenceCode;
    public int RankingPlayerCount => _contentsRankingModel.RankingPlayerCount;

    /// <param name="borderMaster">Null for the top, with which each opening begins.</param>
    public async Task GetRankingBorderDTOs(
        string rankingCode,
        ContentsRankingMaster.KIND kind,
        ContentsRankingBorderMaster? borderMaster = null
    )
    {
        if (borderMaster is null)
        {
            (Kind, RankingCode, _rankingDTOsDic) = (kind, rankingCode, []);
            await _contentsRankingModel.GetRankingBorderDTOs(rankingCode, 1, DefaultRankingRange);
            DefaultRankingDTOs = _contentsRankingModel.RankingDTOs;
            return;
        }
        // A late answer belongs to the opening that asked for it.
        var known = _rankingDTOsDic;
        if (known.ContainsKey(borderMaster.Code))
            return;
        var last = borderMaster.RankMax;
        await _contentsRankingModel.GetRankingBorderDTOs(
            rankingCode,
            last,
            last < 2 * RankingRange ? 2 * RankingRange - last : RankingRange
        );
        known[borderMaster.Code] = _contentsRankingModel.RankingDTOs;
    }

    public void SetPrefixDialogTitle(string text) => PrefixDialogTitle = text;
}
