/*
 * Looks up a unit's equipment, its status at each level and the items that a status requires. The
 * tables form a chain that the caller follows: unit code to equipment, equipment code to statuses
 * by level, and the code of a status to its required items. A miss at any step is reported as an
 * error and gives null.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The exclusive equipment of the units.</summary>
public sealed class EquipmentMasterModel : MasterModel
{
    readonly MasterTable<EquipmentMaster> _masters;
    /// <summary>
    /// Keyed by UnitCode, so the equipment's own code finds nothing here.
    /// </summary>
    readonly MasterIndex<string, EquipmentMaster> _equipmentMasterDic;
    /// <summary>
    /// The inner key is the level, so one level can be picked without a search.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyDictionary<int, EquipmentStatusMaster>> _equipmentStatusMasterDic;
    /// <summary>
    /// The outer key is the status code, which stands for one equipment at one level; the inner key
    /// is the Code of the required item row.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyDictionary<string, EquipmentRequiredItemMaster>> _equipmentRequiredItemMasterDic;

    public EquipmentMasterModel()
    {
        _masters = Table<EquipmentMaster>();
        _equipmentMasterDic = _masters.ByKey(r => r.UnitCode);
        _equipmentStatusMasterDic = Table<EquipmentStatusMaster>().ByParent(r => r.EquipmentCode, r => r.Level);
        _equipmentRequiredItemMasterDic = Table<EquipmentRequiredItemMaster>().ByParent(r => r.EquipmentStatusCode, r => r.Code);
    }

    public IReadOnlyList<EquipmentMaster> Masters => _masters.Rows;

    public EquipmentMaster? GetEquipmentMasterByUnitCode(string? unitCode) =>
        _equipmentMasterDic.Get(
            unitCode,
            Miss.Error("EquipmentMasterModel.GetEquipmentMasterByUnitCode: unitCode=", " の装備マスターが見つかりません")
        );

    public IReadOnlyDictionary<int, EquipmentStatusMaster>? GetEquipmentStatusMastersByEquipmentCode(string? equipmentCode) =>
        _equipmentStatusMasterDic.Get(
            equipmentCode,
            Miss.Error(
                "EquipmentMasterModel.GetEquipmentStatusMastersByEquipmentCode: equipmentCode=",
                " の装備ステータスマスターが見つかりません"
            )
        );

    public IReadOnlyDictionary<string, EquipmentRequiredItemMaster>? GetEquipmentRequiredItemMasterByEquipmentStatusCode(
        string? equipmentStatusCode
    ) =>
        _equipmentRequiredItemMasterDic.Get(
            equipmentStatusCode,
            Miss.Error(
                "EquipmentMasterModel.GetEquipmentRequiredItemMasterByEquipmentStatusCode: equipmentStatusCode=",
                " の装備必要アイテムマスターが見つかりません"
            )
        );
}
