/*
 * Leads from a quest group to its achievements and from an achievement to its rewards, using
 * indexes built in the constructor. A caller takes the Code of an achievement found by group and
 * passes it on to get the rewards.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The star boxes of the quest groups. Many groups have none, so unknown codes aren't logged.</summary>
public sealed class QuestGroupAchievementMasterModel : MasterModel
{
    readonly MasterIndex<string, QuestGroupAchievementMaster> _questGroupAchievementMasterDic;
    readonly MasterIndex<string, IReadOnlyList<QuestGroupAchievementMaster>> _questGroupCodeToQuestGroupAchievementMastersDic;

    /// <summary>
    /// The key is the code of an achievement, not of a quest group; rewards can't be reached from a
    /// group in one step.
    /// </summary>
    readonly MasterIndex<
        string,
        IReadOnlyList<QuestGroupAchievementRewardMaster>
    > _questGroupAchievementCodeToQuestGroupAchievementRewardMastersDic;

    public QuestGroupAchievementMasterModel()
    {
        // One table feeds two indexes, by the achievement's own code and by its quest group.
        var achievements = Table<QuestGroupAchievementMaster>();
        _questGroupAchievementMasterDic = achievements.ByKey(row => row.Code);
        _questGroupCodeToQuestGroupAchievementMastersDic = achievements.ByParent(row => row.QuestGroupCode);
        _questGroupAchievementCodeToQuestGroupAchievementRewardMastersDic = Table<QuestGroupAchievementRewardMaster>()
            .ByParent(row => row.QuestGroupAchievementCode);
    }

    public QuestGroupAchievementMaster? GetQuestGroupAchievementMaster(string? code) => _questGroupAchievementMasterDic.Get(code);

    /// <summary>
    /// A group without achievements gives null, not an empty list, so callers must check before
    /// they loop.
    /// </summary>
    public IReadOnlyList<QuestGroupAchievementMaster>? GetQuestGroupAchievementMastersByQuestGroupCode(string? questGroupCode) =>
        _questGroupCodeToQuestGroupAchievementMastersDic.Get(questGroupCode);

    /// <summary>
    /// Null likewise means that no reward row names this achievement.
    /// </summary>
    public IReadOnlyList<QuestGroupAchievementRewardMaster>? GetQuestGroupAchievementRewardMasters(string? questGroupAchievementCode) =>
        _questGroupAchievementCodeToQuestGroupAchievementRewardMastersDic.Get(questGroupAchievementCode);
}
