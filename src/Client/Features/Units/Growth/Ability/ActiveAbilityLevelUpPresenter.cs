using Tarvo.Model.UnitList;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Raises all of the unit's skills together.</summary>
public sealed class ActiveAbilityLevelUpPresenter : GrowthMenuPresenter<ActiveAbilityLevelUpView>
{
    Action<string>? _openDialogCallback;

    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.ActiveAbilityLevelUp;
    protected override bool ConfirmsCurrency => true;

    /// <param name="callback">Called with the group of the ability whose levels the player wants to see.</param>
    public void SetOpenDialogCallback(Action<string> callback) => _openDialogCallback = callback;

    protected override bool Draw(UnitDTO unit)
    {
        _view.Abilities.Show(unit.ActiveAbilityCodes, _openDialogCallback);
        var hasNext = unit.UnitNormalAbilityMasters.Any(row => row.AbilityLevel == unit.GetCurrentNormalAbilityLevel + 1);
        return DrawCosts(hasNext ? unit.CurrentNormalAbilityRequiredItemMasters : null, _view.RequiredItemObjects);
    }
}
