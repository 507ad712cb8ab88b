/*
 * Finds the level rows of a piece of equipment through an index on EquipmentCode, and a single
 * level by searching the list found there.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The levels of each piece of equipment as lists.</summary>
public sealed class EquipmentStatusMasterModel : MasterModel
{
    readonly MasterTable<EquipmentStatusMaster> _masters;
    readonly MasterIndex<string, IReadOnlyList<EquipmentStatusMaster>> _masterDic;

    public EquipmentStatusMasterModel()
    {
        _masters = Table<EquipmentStatusMaster>();
        _masterDic = _masters.ByParent(r => r.EquipmentCode);
    }

    public IReadOnlyList<EquipmentStatusMaster> Masters => _masters.Rows;

    public IReadOnlyList<EquipmentStatusMaster>? GetStatusMastersByCode(string? equipmentCode) =>
        _masterDic.Get(
            equipmentCode,
            Miss.Error("EquipmentStatusMasterModel.GetStatusMastersByCode: equipmentCode=", " の装備ステータスマスターが見つかりません")
        );

    /// <summary>
    /// An unknown code gives null and is logged by GetStatusMastersByCode, while a known code
    /// without a row for this level gives null with no log.
    /// </summary>
    public EquipmentStatusMaster? GetStatusMasterByLevel(string? equipmentCode, int level) =>
        GetStatusMastersByCode(equipmentCode)?.FirstOrDefault(r => r.Level == level);
}
