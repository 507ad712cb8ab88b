using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The exclusive equipment of an owned unit.</summary>
public sealed class EquipmentDTO : Record
{
    public EquipmentDTO() { }

    public EquipmentDTO(EquipmentMaster master, IReadOnlyList<EquipmentStatusMaster> statusMasters)
    {
        UnitCode = master.UnitCode;
        EquipmentCode = master.Code;
        SetMaster(master, statusMasters);
    }

    public long Id { get; set; }
    public string UnitCode { get; set; } = "";
    public int Level { get; set; }
    public string EquipmentCode { get; set; } = "";

    public EquipmentMaster EquipmentMaster { get; private set; } = null!;

    /// <summary>Sorted by level, so that the index is the level.</summary>
    public IReadOnlyList<EquipmentStatusMaster> EquipmentStatusMasters { get; private set; } = [];

    /// <summary>Null if the level has no row.</summary>
    public EquipmentStatusMaster? NowStatusMaster => EquipmentStatusMasters.FirstOrDefault(master => master.Level == Level);

    public static EquipmentDTO ForDummy(EquipmentMaster master, IReadOnlyList<EquipmentStatusMaster> statusMasters, int level) =>
        new(master, statusMasters) { Level = level };

    public void SetMaster(EquipmentMaster master, IReadOnlyList<EquipmentStatusMaster> statusMasters)
    {
        EquipmentMaster = master;
        EquipmentStatusMasters = statusMasters;
    }

    /// <summary>Returns the stat at a level. A negative target means the equipment's own level.</summary>
    public decimal GetStatus(StatusType.TYPE type, int targetLevel) =>
        System.Enum.IsDefined(type) ? EquipmentStatusMasters[targetLevel < 0 ? Level : targetLevel].GetStatus(type) : 0;

    public int GetDisplayStatus(StatusType.TYPE type, int targetLevel) => (int)GetStatus(type, targetLevel);
}
