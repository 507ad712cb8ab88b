/*
 * Tells where an item can be obtained, with one row per item that holds a separate list for each
 * type of source. The four lookups find the row in the same way and differ only in the list they
 * return and in the log message.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>
/// The places where items can be obtained. Unlike other tables, an empty one is valid: then nothing can be obtained anywhere.
/// </summary>
public sealed class ReverseLookupMasterModel : MasterModel
{
    /// <summary>
    /// Keyed by ItemCode, so all sources of an item are together in a single row.
    /// </summary>
    readonly MasterIndex<string, ReverseLookupMaster> _reverseLookupMasterDic;

    /// <summary>
    /// With an empty table, every lookup ends as a miss: it returns null and reports an error, even
    /// though the table itself was accepted.
    /// </summary>
    public ReverseLookupMasterModel() => _reverseLookupMasterDic = Table<ReverseLookupMaster>(takesEmpty: true).ByKey(row => row.ItemCode);

    /// <summary>
    /// Null means that the item has no row at all; ?. then skips reading the list.
    /// </summary>
    public IReadOnlyList<ReverseLookupQuestInfoMaster>? GetQuestInfoMastersByItemCode(string? itemCode) =>
        _reverseLookupMasterDic
            .Get(
                itemCode,
                Miss.Error("ReverseLookupMasterModel.GetQuestInfoMastersByItemCode: itemCode=", " のクエスト情報マスターが見つかりません")
            )
            ?.QuestInfos;

    public IReadOnlyList<ReverseLookupQuestGroupAchievementInfoMaster>? GetQuestGroupAchievementInfoMastersByItemCode(string? itemCode) =>
        _reverseLookupMasterDic
            .Get(
                itemCode,
                Miss.Error(
                    "ReverseLookupMasterModel.GetQuestGroupAchievementInfoMastersByItemCode: itemCode=",
                    " のクエストグループ達成情報マスターが見つかりません"
                )
            )
            ?.QuestGroupAchievementInfos;

    public IReadOnlyList<ReverseLookupQuestStageRewardInfoMaster>? GetQuestStageRewardInfoMastersByItemCode(string? itemCode) =>
        _reverseLookupMasterDic
            .Get(
                itemCode,
                Miss.Error(
                    "ReverseLookupMasterModel.GetQuestStageRewardInfoMastersByItemCode: itemCode=",
                    " のクエストステージ報酬情報マスターが見つかりません"
                )
            )
            ?.QuestStageRewardInfos;

    /// <summary>
    /// Reads SealGachaInfos from the item's row.
    /// </summary>
    public IReadOnlyList<ReverseLookupGachaInfoMaster>? GetGachaInfoMastersByItemCode(string? itemCode) =>
        _reverseLookupMasterDic
            .Get(
                itemCode,
                Miss.Error(
                    "ReverseLookupMasterModel.GetGachaInfoMastersByItemCode: itemCode=",
                    " のReverseLookupGachaInfoMasterが見つかりません"
                )
            )
            ?.SealGachaInfos;
}
