/*
 * Offers the attainment steps whole or by unit, with the index derived from the same table object
 * that supplies Masters.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The attainment steps of each unit.</summary>
public sealed class UnitAttainmentStatusMasterModel : MasterModel
{
    readonly MasterTable<UnitAttainmentStatusMaster> _masters;
    readonly MasterIndex<string, IReadOnlyList<UnitAttainmentStatusMaster>> _unitAttainmentMasterDictionary;

    public UnitAttainmentStatusMasterModel()
    {
        _masters = Table<UnitAttainmentStatusMaster>();
        _unitAttainmentMasterDictionary = _masters.ByParent(r => r.UnitCode);
    }

    public IReadOnlyList<UnitAttainmentStatusMaster> Masters => _masters.Rows;

    /// <summary>
    /// Hands the index a Miss.Error whose texts name this method and the missing unit code. The
    /// result can be null, so callers must check it.
    /// </summary>
    public IReadOnlyList<UnitAttainmentStatusMaster>? GetMastersByUnitCode(string? unitCode) =>
        _unitAttainmentMasterDictionary.Get(
            unitCode,
            Miss.Error("UnitAttainmentStatusMasterModel.GetMastersByUnitCode: unitCode=", " のユニット達成状況マスターが見つかりません")
        );
}
