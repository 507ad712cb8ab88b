/*
 * Turns the state of the unit's equipment into a GrowthStep. Read has three outcomes: no
 * equipment, equipment at its highest level, and equipment that can be made or improved, which
 * alone gets a target, an action and a cost.
 */
using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.UnitList;
using Tarvo.Shared;

namespace Tarvo.Presenter;

/// <summary>Makes the equipment that only this unit can use, then improves it.</summary>
public sealed class EquipmentsPresenter : GrowthMenuPresenter
{
    [Inject]
    readonly EquipmentMasterModel _equipmentMasterModel;

    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.EquipmentLevelUp;

    protected override GrowthStep Read(UnitDTO unit)
    {
        if (unit.CurrentEquipment is not { } equipment)
            return new() { Now = "なし" };
        // Level 0 stands for equipment that is not made yet, so making it is simply the step from
        // 0 to 1 with other words.
        var isMade = equipment.Level > 0;
        var step = new GrowthStep
        {
            Now = isMade ? $"Lv.{equipment.Level}" : "未作成",
            Description = $"{equipment.EquipmentMaster.Name}\n{equipment.EquipmentMaster.Description}",
        };
        // At the highest level the step keeps its name and description but offers nothing to do.
        if (equipment.Level >= equipment.EquipmentStatusMasters.Max(static row => row.Level))
            return step;
        // Materials belong to the level that is left, not the one reached: going from 2 to 3 uses
        // the row of level 2. Without such a row, Sum gets null.
        var now = equipment.EquipmentStatusMasters.FirstOrDefault(row => row.Level == equipment.Level);
        return step with
        {
            Next = $"Lv.{equipment.Level + 1}",
            ActionLabel = isMade ? "強化" : "作成",
            Shortage = isMade ? GrowthTexts.Shortage : "作成素材が不足しています",
            Costs = Sum(now is null ? null : _equipmentMasterModel.GetEquipmentRequiredItemMasterByEquipmentStatusCode(now.Code)?.Values),
            Preview = Preview(),
        };
    }
}
