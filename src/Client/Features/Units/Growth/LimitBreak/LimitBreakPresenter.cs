using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Model.UnitList;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Awakens the unit's special ability.</summary>
public sealed class LimitBreakPresenter : GrowthMenuPresenter<LimitBreakView>
{
    Action<IReadOnlyList<RewardItem2DTO>>? _afterReinforceAction;

    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.ActiveAbilityLevelUp;
    protected override bool IsSpecial => true;

    /// <param name="action">Takes what an awakening has brought besides; so far none brings anything.</param>
    public void SetAfterReinforceAction(Action<IReadOnlyList<RewardItem2DTO>> action) => _afterReinforceAction = action;

    protected override bool Draw(UnitDTO unit)
    {
        _view.Initialize(unit, Math.Max(0, unit.UnitSpecialAbilityMasters.Count - 1));
        _view.Abilities.Show(unit.SpecialAbilityCodes);
        var hasNext = unit.UnitSpecialAbilityMasters.Any(row => row.AbilityLevel == unit.GetCurrentLimitBreakLevel() + 1);
        var now = unit.UnitSpecialAbilityMasters.FirstOrDefault(row => row.AbilityLevel == unit.GetCurrentLimitBreakLevel());
        return DrawCosts(
            hasNext && now is not null ? unit.UnitSpecialAbilityRequiredItemMastersDic.GetValueOrDefault(now.Code) : null,
            [_view.RequiredItemView]
        );
    }

    protected override async Task PlayGrowth()
    {
        await _view.PlayAnimation();
        await _view.PlayUnlockPanel(_sceneModel.SelectedUnit!.GetCurrentLimitBreakLevel() - 1);
        _afterReinforceAction?.Invoke([]);
    }
}
