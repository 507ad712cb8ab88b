using Tarvo.Model;
using Tarvo.Model.UnitList;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Raises the unit's special ability with limit breaks.</summary>
public sealed class LimitBreakPresenter : GrowthMenuPresenter<LimitBreakView>
{
    Action<string>? _openDialogCallback;
    Action<IReadOnlyList<RewardItem2DTO>>? _afterReinforceAction;
    bool _hasNext;

    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.ActiveAbilityLevelUp;
    protected override bool IsSpecial => true;
    protected override bool ConfirmsCurrency => true;
    protected override string Shortage => _hasNext ? base.Shortage : "すでに完全覚醒しています";

    /// <param name="callback">Called with the group of the ability whose levels the player wants to see.</param>
    public void SetOpenDialogCallback(Action<string> callback) => _openDialogCallback = callback;

    /// <param name="action">Called with the additional rewards of a limit break.</param>
    public void SetAfterReinforceAction(Action<IReadOnlyList<RewardItem2DTO>> action) => _afterReinforceAction = action;

    protected override bool Draw(UnitDTO unit)
    {
        _view.Initialize(unit, Math.Max(0, unit.UnitSpecialAbilityMasters.Count - 1));
        _view.Abilities.Show(unit.SpecialAbilityCodes, _openDialogCallback);
        _hasNext = unit.UnitSpecialAbilityMasters.Any(row => row.AbilityLevel == unit.GetCurrentLimitBreakLevel() + 1);
        var now = unit.UnitSpecialAbilityMasters.FirstOrDefault(row => row.AbilityLevel == unit.GetCurrentLimitBreakLevel());
        return DrawCosts(
            _hasNext && now is not null ? unit.UnitSpecialAbilityRequiredItemMastersDic.GetValueOrDefault(now.Code) : null,
            [_view.RequiredItemView]
        );
    }

    protected override IEnumerable<Cost> ShownOf(IEnumerable<Cost> materials) => materials.TakeLast(1);

    protected override async Task PlayGrowth()
    {
        await _view.PlayAnimation();
        await _view.PlayUnlockPanel(_sceneModel.SelectedUnit!.GetCurrentLimitBreakLevel() - 1);
        _afterReinforceAction?.Invoke(CreateRewardListForDialog());
    }

    /// <summary>No master table defines rewards for a limit break.</summary>
    static List<RewardItem2DTO> CreateRewardListForDialog() => [];
}
