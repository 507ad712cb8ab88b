/*
 * Looks up rankings, the borders that divide their ranks and the reward items of a border. A
 * caller goes down step by step: ranking code to borders, then border code to reward items. Misses
 * are reported and give null, except in GetContentsRankingMastersByKind, which filters the rows
 * and gives an empty list. The indexes are built once in the constructor.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Rankings, the ranks that share a reward, and the rewards.</summary>
public sealed class ContentsRankingMasterModel : MasterModel
{
    readonly MasterTable<ContentsRankingMaster> _contentsRankingMasters;

    readonly MasterIndex<string, ContentsRankingMaster> _contentsRankingMasterDic;
    /// <summary>
    /// Groups by the string KindCode, which is a different column from the number Kind that
    /// GetContentsRankingMastersByKind compares.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<ContentsRankingMaster>> _kindCodeToContentsRankingMasterDic;
    readonly MasterIndex<string, ContentsRankingBorderMaster> _contentsRankingBorderMasterDic;
    readonly MasterIndex<string, IReadOnlyList<ContentsRankingBorderMaster>> _contentsRankingCodeToBorderMasterDic;
    /// <summary>
    /// Keyed by the border, not by the ranking, so the rewards of a whole ranking have to be
    /// collected border by border.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<ContentsRankingRewardItemMaster>> _contentsRankingBorderCodeToRewardItemMasterDic;

    public ContentsRankingMasterModel()
    {
        _contentsRankingMasters = Table<ContentsRankingMaster>();
        _contentsRankingMasterDic = _contentsRankingMasters.ByKey(row => row.Code);
        _kindCodeToContentsRankingMasterDic = _contentsRankingMasters.ByParent(row => row.KindCode);
        // Both border indexes come from this one table: by its own code for a single border, and
        // by ranking for the list.
        var borders = Table<ContentsRankingBorderMaster>();
        _contentsRankingBorderMasterDic = borders.ByKey(row => row.Code);
        _contentsRankingCodeToBorderMasterDic = borders.ByParent(row => row.ContentsRankingCode);
        _contentsRankingBorderCodeToRewardItemMasterDic = Table<ContentsRankingRewardItemMaster>().ByParent(row => row.RankingBorderCode);
    }

    public ContentsRankingMaster? GetContentsRankingMaster(string? code) =>
        _contentsRankingMasterDic.Get(
            code,
            Miss.Error("ContentsRankingMasterModel.GetContentsRankingMaster: code=", " のコンテンツランキングマスターが見つかりません")
        );

    public IReadOnlyList<ContentsRankingMaster>? GetContentsRankingMasterByKindCode(string? kindCode) =>
        _kindCodeToContentsRankingMasterDic.Get(
            kindCode,
            Miss.Error(
                "ContentsRankingMasterModel.GetContentsRankingMasterByKindCode: kindCode=",
                " のコンテンツランキングマスターが見つかりません"
            )
        );

    public ContentsRankingBorderMaster? GetContentsRankingBorderMasterByCode(string? code) =>
        _contentsRankingBorderMasterDic.Get(
            code,
            Miss.Error(
                "ContentsRankingMasterModel.GetContentsRankingBorderMasterByCode: code=",
                " のコンテンツランキングボーダーマスターが見つかりません"
            )
        );

    /// <summary>
    /// A ranking without borders is reported as a warning, while the other lookups report an error.
    /// The result is null all the same.
    /// </summary>
    public IReadOnlyList<ContentsRankingBorderMaster>? GetContentsRankingBorderMastersByContentsRankingCode(string? code) =>
        _contentsRankingCodeToBorderMasterDic.Get(
            code,
            Miss.Warning(
                "ContentsRankingMasterModel.GetContentsRankingBorderMastersByContentsRankingCode: code=",
                " のコンテンツランキングボーダーマスターが見つかりません"
            )
        );

    public IReadOnlyList<ContentsRankingRewardItemMaster>? GetContentsRankingRewardItemMastersByContentsRankingBorderCode(string? code) =>
        _contentsRankingBorderCodeToRewardItemMasterDic.Get(
            code,
            Miss.Error(
                "ContentsRankingMasterModel.GetContentsRankingRewardItemMastersByContentsRankingBorderCode: code=",
                " のコンテンツランキング報酬アイテムマスターが見つかりません"
            )
        );

    /// <summary>
    /// Searches the table on each call and reports nothing when no row matches.
    /// </summary>
    public IReadOnlyList<ContentsRankingMaster> GetContentsRankingMastersByKind(int kind) =>
        [.. _contentsRankingMasters.Rows.Where(row => row.Kind == kind)];
}
