/*
 * Links boss quest stages with their group, their quests and their rewards. From a stage's code,
 * indexes lead to the stage itself, its contents and its rewards. The opposite way, from a quest
 * to its stage, scans the content rows and then uses the stage index. Lookups that return null
 * also log an error, whereas a group without stages just gives an empty list.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The stages that divide a group of boss quests, with their quests and treasure boxes.</summary>
public sealed class QuestStageMasterModel : MasterModel
{
    readonly MasterTable<QuestStageMaster> _questStageMasters;
    /// <summary>
    /// Each content row ties one quest to one stage. The table is kept beside its index because the
    /// search by quest needs all rows.
    /// </summary>
    readonly MasterTable<QuestStageContentMaster> _questStageContentMasters;

    readonly MasterIndex<string, QuestStageMaster> _questStageMasterDic;
    readonly MasterIndex<string, IReadOnlyList<QuestStageContentMaster>> _questStageContentMasterDic;
    readonly MasterIndex<string, IReadOnlyList<QuestStageRewardMaster>> _questStageCodeToQuestStageRewardMastersDic;

    public QuestStageMasterModel()
    {
        _questStageMasters = Table<QuestStageMaster>();
        _questStageMasterDic = _questStageMasters.ByKey(row => row.Code);
        _questStageContentMasters = Table<QuestStageContentMaster>();
        _questStageContentMasterDic = _questStageContentMasters.ByParent(row => row.QuestStageCode);
        _questStageCodeToQuestStageRewardMastersDic = Table<QuestStageRewardMaster>().ByParent(row => row.QuestStageCode);
    }

    public QuestStageMaster? GetQuestStageMaster(string? code) =>
        _questStageMasterDic.Get(
            code,
            Miss.Error("QuestStageMasterModel.GetQuestStageMaster: code=", " のクエストステージマスターが見つかりません")
        );

    /// <summary>In table order, not in the order of the stages.</summary>
    public IReadOnlyList<QuestStageMaster> GetQuestStageMastersByQuestGroupCode(string? groupCode) =>
        [.. _questStageMasters.Rows.Where(stage => stage.QuestGroupCode == (groupCode ?? ""))];

    /// <summary>
    /// A stage without contents gives null and an error in the log, not an empty list.
    /// </summary>
    public IReadOnlyList<QuestStageContentMaster>? GetQuestStageContentMasters(string? questStageCode) =>
        _questStageContentMasterDic.Get(
            questStageCode,
            Miss.Error(
                "QuestStageMasterModel.GetQuestStageContentMasters: questStageCode=",
                " のクエストステージコンテンツマスターが見つかりません"
            )
        );

    public IReadOnlyList<QuestStageRewardMaster>? GetQuestStageRewardMasters(string? questStageCode) =>
        _questStageCodeToQuestStageRewardMastersDic.Get(
            questStageCode,
            Miss.Error(
                "QuestStageMasterModel.GetQuestStageRewardMasters: questStageCode=",
                " のクエストステージ報酬マスターが見つかりません"
            )
        );

    /// <summary>
    /// Goes from the quest to its content row and from there to the stage. If several stages
    /// contain the quest, the first content row in the table decides.
    /// </summary>
    public QuestStageMaster? GetQuestStageMasterByQuestCode(string? questCode)
    {
        // Both steps can fail, each with its own message: a missing content row is logged below,
        // while a content row that names an unknown stage is logged by GetQuestStageMaster.
        if (_questStageContentMasters.Rows.FirstOrDefault(row => row.QuestCode == (questCode ?? "")) is { } content)
            return GetQuestStageMaster(content.QuestStageCode);
        Log.Error(
            $"QuestStageMasterModel.GetQuestStageMasterByQuestCode: questCode={questCode} のクエストステージコンテンツマスターが見つかりません"
        );
        return null;
    }
}
