/*
 * Serves the quest hub's balloons by kind. The constructor sets up one index by Kind, and each
 * lookup filters that kind's rows by IsActive when called, so no filtered result is kept between
 * calls.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The balloons over the buttons of the quest hub.</summary>
public sealed class QuestListBalloonMasterModel : MasterModel
{
    readonly MasterTable<QuestListBalloonMaster> _questListBalloonMasters;
    readonly MasterIndex<QuestListBalloonKindEnum.KIND, IReadOnlyList<QuestListBalloonMaster>> _questListBalloonMasterDic;

    public QuestListBalloonMasterModel()
    {
        _questListBalloonMasters = Table<QuestListBalloonMaster>();
        _questListBalloonMasterDic = _questListBalloonMasters.ByParent(row => row.Kind);
    }

    public IReadOnlyList<QuestListBalloonMaster> QuestListBalloonMasters => _questListBalloonMasters.Rows;

    /// <summary>Returns those that are currently visible.</summary>
    public IReadOnlyList<QuestListBalloonMaster> GetQuestListBalloonMasters(QuestListBalloonKindEnum.KIND kind)
    {
        // A kind without an entry returns an empty list here, before the log line below, which
        // covers only kinds that have rows but no active one. The result is never null.
        if (_questListBalloonMasterDic.Get(kind) is not { } balloons)
            return [];
        List<QuestListBalloonMaster> active = [.. balloons.Where(balloon => balloon.IsActive)];
        if (active.Count == 0)
            Log.Info($"QuestListBalloonMasterModel.GetQuestListBalloonMasters: 期間内の{kind}のQuestListBalloonMasterは存在しません");
        return active;
    }
}
