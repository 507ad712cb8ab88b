/*
 * Groups the battle-in animation rows by UnitCode in an index that the constructor derives and the
 * lookup reads.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The animations of units that enter the battle.</summary>
public sealed class UnitBattleInAnimationMasterModel : MasterModel
{
    readonly MasterIndex<string, IReadOnlyList<UnitBattleInAnimationMaster>> _unitBattleInAnimationMastersDict;

    public UnitBattleInAnimationMasterModel()
    {
        _unitBattleInAnimationMastersDict = Table<UnitBattleInAnimationMaster>().ByParent(r => r.UnitCode);
    }

    /// <summary>
    /// Returns the whole group of the unit, or null. The Miss.Error passed along names this method,
    /// so keep its text in step when renaming.
    /// </summary>
    public IReadOnlyList<UnitBattleInAnimationMaster>? GetUnitBattleInAnimationMasters(string? unitCode) =>
        _unitBattleInAnimationMastersDict.Get(
            unitCode,
            Miss.Error(
                "UnitBattleInAnimationMasterModel.GetUnitBattleInAnimationMasters: unitCode=",
                " のユニットバトルインアニメーションマスターが見つかりません"
            )
        );
}
