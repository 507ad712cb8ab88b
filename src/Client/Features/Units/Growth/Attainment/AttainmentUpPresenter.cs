/*
 * Fills the star menu from the unit's master data and hands the growth animation to the whole
 * screen. Draw looks up the step after the current star and shows its rewards and cost. PlayGrowth
 * raises a flag in the scene model and waits until AttainmentUpAnimationPresenter lowers it. The
 * detail button opens a dialog for the selected unit.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.UnitList;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Gives the unit another star, in exchange for memories of it.</summary>
public sealed class AttainmentUpPresenter : GrowthMenuPresenter<AttainmentUpView>
{
    [Inject]
    readonly UnitAttainmentDialogModel _unitAttainmentDialogModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    public AttainmentUpPresenter() => _view.DetailButtonObservable.Subscribe(_ => OnClickDetail());

    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.AttainmentUp;

    protected override bool Draw(UnitDTO unit)
    {
        var now = unit.CurrentAttainmentStatusMaster;
        // Null when the unit has its last star, which leads to no rewards and to null costs below.
        var next = unit.AttainmentStatusMasterDic.GetValueOrDefault(unit.AttainmentCount + 1);
        var rewards = unit.AttainmentRewardItemMasterDic.GetValueOrDefault(next?.Code ?? "") ?? [];
        // The highest key is the maximum star count, so the dictionary must not be empty or Max
        // throws.
        _view.SetStars(unit.AttainmentCount, unit.AttainmentStatusMasterDic.Keys.Max());
        _view.SetReward(now, next, rewards.Select(reward => _itemMasterModel.GetMasterByCode(reward.ItemCode)).OfType<ItemMaster>());
        _view.Status.Initialize();
        // Costs are keyed by the star the unit has now, rewards by the one it would get. Going
        // from 2 to 3 reads the cost under star 2's code and the rewards under star 3's.
        return DrawCosts(next is null ? null : unit.AttainmentRequiredItemMasterDic.GetValueOrDefault(now.Code), [_view.RawMaterialIcon]);
    }

    /// <summary>
    /// The view has a single material slot, so just the last cost is shown.
    /// </summary>
    protected override IEnumerable<Cost> ShownOf(IEnumerable<Cost> materials) => materials.TakeLast(1);

    /// <summary>Lets <see cref="AttainmentUpAnimationPresenter"/> show the star on the whole screen.</summary>
    protected override Task PlayGrowth()
    {
        // Must be set before the wait, which would otherwise find the flag false and end at once.
        _sceneModel.SetPlayingAttainmentUpAnimation(true);
        return Wait.While(() => _sceneModel.PlayingAttainmentUpAnimation, Gone);
    }

    void OnClickDetail()
    {
        if (_sceneModel.SelectedUnit is not { } unit)
            return;
        var data = new UnitAttainmentDialogData();
        data.SetUnitCode(unit.UnitCode);
        ShowDialog(data, _unitAttainmentDialogModel.DialogPrefab!);
    }
}
