using Mirel.Engine;
using Tarvo.Data.Master;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>Looks up whom the player meets in a quest.</summary>
public sealed class QuestEnemies
{
    [Inject]
    readonly EnemyGroupMasterModel _enemyGroupMasterModel;

    [Inject]
    readonly EnemyUnitMasterModel _enemyUnitMasterModel;

    /// <summary>Each kind of enemy once, in the order in which they come.</summary>
    public IReadOnlyList<EnemyUnitMaster> Of(QuestMaster? quest) =>
        _enemyUnitMasterModel.GetEnemyUnitMasters(
            _enemyGroupMasterModel.GetMemberUnitCodeAndCountByGroupCodes(quest?.EnemyGroupCodes ?? []).Keys
        );
}
