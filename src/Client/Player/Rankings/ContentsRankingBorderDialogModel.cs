using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The top of a ranking, and the rows around its borders. The caller loads the top, then shows the dialog right away.</summary>
public sealed class ContentsRankingBorderDialogModel : DialogModel
{
    /// <summary>The number of rows to load from the top.</summary>
    public const int DefaultRankingRange = 100;

    /// <summary>The number of rows to load on each side of a border.</summary>
    public const int RankingRange = 50;

    [Inject]
    readonly ContentsRankingModel _contentsRankingModel;

    Dictionary<string, IReadOnlyList<RankingDTO>> _rankingDTOsDic = [];

    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.ContentsRankingBorder;

    public ContentsRankingMaster.KIND Kind { get; private set; }
    public string RankingCode { get; private set; } = "";

    /// <summary>Shown before the title until the dialog is closed.</summary>
    public string PrefixDialogTitle { get; private set; } = "";

    public IReadOnlyList<RankingDTO> DefaultRankingDTOs { get; private set; } = [];

    /// <summary>The rows around each border that has been viewed since the top was loaded, by border code.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<RankingDTO>> RankingDTOsDic => _rankingDTOsDic;

    public RankingDTO? MyRankingDTO => _contentsRankingModel.MyRankingDTO;
    public string ReferenceCode => _contentsRankingModel.ReferenceCode;
    public int RankingPlayerCount => _contentsRankingModel.RankingPlayerCount;

    /// <param name="borderMaster">Null for the top, which has to be loaded first each time the dialog opens.</param>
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
        // Keep this dictionary, so that a late response isn't added to the one of the next opening.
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
