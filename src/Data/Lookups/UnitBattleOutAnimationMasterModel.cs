/*
 * Groups the battle-out animation rows by UnitCode in an index that the constructor derives and
 * the lookup reads.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The animations of units that leave the battle.</summary>
public sealed class UnitBattleOutAnimationMasterModel : MasterModel
{
    readonly MasterIndex<string, IReadOnlyList<UnitBattleOutAnimationMaster>> _unitBattleOutAnimationMastersDict;

    public UnitBattleOutAnimationMasterModel()
    {
        _unitBattleOutAnimationMastersDict = Table<UnitBattleOutAnimationMaster>().ByParent(r => r.UnitCode);
    }

    /// <summary>
    /// The result is nullable, so callers must check it before they iterate. The Miss.Error texts
    /// name this method and must follow a rename.
    /// </summary>
    public IReadOnlyList<UnitBattleOutAnimationMaster>? GetUnitBattleOutAnimationMasters(string? unitCode) =>
        _unitBattleOutAnimationMastersDict.Get(
            unitCode,
            Miss.Error(
                "UnitBattleOutAnimationMasterModel.GetUnitBattleOutAnimationMasters: unitCode=",
                " のユニットバトルアウトアニメーションマスターが見つかりません"
            )
        );
}
