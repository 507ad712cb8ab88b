/*
 * Groups the result animation rows by UnitCode in an index that the constructor derives and the
 * lookup reads.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The animations of units on the result screen.</summary>
public sealed class UnitBattleResultAnimationMasterModel : MasterModel
{
    readonly MasterIndex<string, IReadOnlyList<UnitBattleResultAnimationMaster>> _unitBattleResultAnimationMastersDict;

    public UnitBattleResultAnimationMasterModel()
    {
        _unitBattleResultAnimationMastersDict = Table<UnitBattleResultAnimationMaster>().ByParent(r => r.UnitCode);
    }

    /// <summary>
    /// One unit can have several rows, hence a list, and the result can be null. The Miss.Error
    /// texts name this method and must follow a rename.
    /// </summary>
    public IReadOnlyList<UnitBattleResultAnimationMaster>? GetUnitBattleResultAnimationMasters(string? unitCode) =>
        _unitBattleResultAnimationMastersDict.Get(
            unitCode,
            Miss.Error(
                "UnitBattleResultAnimationMasterModel.GetUnitBattleResultAnimationMasters: unitCode=",
                " のユニットバトルリザルトアニメーションマスターが見つかりません"
            )
        );
}
