/*
 * Describes the next star of a unit as a GrowthStep: the present and next counts, the benefits,
 * the cost and the preview. Read looks for the row one star above the unit's and, if there is one,
 * has Describe compare the two. A button in the menu's extra area opens the list of all stars for
 * the selected unit.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.UnitList;

namespace Tarvo.Presenter;

/// <summary>Another star for the unit, for pieces of it.</summary>
public sealed class AttainmentUpPresenter : GrowthMenuPresenter
{
    static readonly ObjectTemplate _detailDialog = ObjectTemplate.Of<UnitAttainmentDialogPresenter>();

    public AttainmentUpPresenter()
    {
        var detailButton = Ui.Quiet("スターの 一覧", Sign.Star, 26);
        detailButton.Clicked.Subscribe(_ => OnClickDetail());
        var extra = new HorizontalGroup { Align = LayoutAlign.LowerCenter, Padding = new Padding(0, 0, 0, 24) };
        _view.SetExtra(extra.Put(detailButton.Sized(340, 68)));
    }

    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.AttainmentUp;

    protected override GrowthStep Read(UnitDTO unit)
    {
        var now = $"スター {unit.AttainmentCount}";
        // With 3 stars this looks for key 4. No such row means that no star is left, so the step
        // holds only the present count, without a target, action or cost.
        if (unit.AttainmentStatusMasterDic.GetValueOrDefault(unit.AttainmentCount + 1) is not { } next)
            return new() { Now = now };
        return new()
        {
            Now = now,
            Next = $"スター {next.AttainmentCount}",
            Description = Describe(unit, next),
            ActionLabel = "スターを ふやす",
            Costs = Sum(unit.CurrentAttainmentRequiredItemMasters),
            Preview = Preview(),
        };
    }

    /// <summary>
    /// Rewards are found by the code of the next row, not the present one. A star without rewards
    /// gives an empty list, and OfType drops rewards whose item has no master.
    /// </summary>
    string Describe(UnitDTO unit, UnitAttainmentStatusMaster next) =>
        AttainmentDescriptionMessages.CreateDescriptionText(
            unit.CurrentAttainmentStatusMaster,
            next,
            (unit.AttainmentRewardItemMasterDic.GetValueOrDefault(next.Code) ?? [])
                .Select(reward => _itemMasterModel.GetMasterByCode(reward.ItemCode))
                .OfType<ItemMaster>(),
            isDetail: false
        );

    void OnClickDetail()
    {
        if (_sceneModel.SelectedUnit is not { } unit)
            return;
        // The code must be set before the dialog is shown, because the presenter reads it when it
        // initializes.
        var data = new UnitAttainmentDialogData();
        data.SetUnitCode(unit.UnitCode);
        ShowDialog(data, _detailDialog);
    }
}
