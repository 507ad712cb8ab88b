using Tarvo.Model.Master;
using Tarvo.Model.UnitList;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Makes the equipment that only this unit can use, then improves it.</summary>
public sealed class EquipmentsPresenter : GrowthMenuPresenter<EquipmentsView>
{
    [Inject]
    readonly EquipmentMasterModel _equipmentMasterModel;

    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.EquipmentLevelUp;
    protected override string Shortage =>
        _sceneModel.SelectedUnit?.CurrentEquipment?.Level < 1 ? "作成素材が不足しています" : base.Shortage;

    protected override bool Draw(UnitDTO unit)
    {
        // The unit has no equipment: the tabs are about to switch to another menu.
        if (unit.CurrentEquipment is not { } equipment)
            return false;
        _view.EquipmentIcon.Initialize(equipment.EquipmentMaster.AssetName);
        _view.UpdateContent(equipment, isReinforce: equipment.Level > 0);
        _view.Status.Initialize();
        var rows = equipment.EquipmentStatusMasters;
        var costs = rows.Any(row => row.Level > equipment.Level)
            ? _equipmentMasterModel.GetEquipmentRequiredItemMasterByEquipmentStatusCode(
                rows.First(row => row.Level == equipment.Level).Code
            )
            : null;
        return DrawCosts(costs?.Values, _view.RawMaterialIcons);
    }
}
