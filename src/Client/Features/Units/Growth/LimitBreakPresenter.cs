/*
 * Turns the unit's level into the step that its menu shows: the count so far, the abilities and,
 * if one can follow, the next count with its costs.
 */
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.UnitList;

namespace Tarvo.Presenter;

/// <summary>Awakens the unit's special ability.</summary>
public sealed class LimitBreakPresenter : GrowthMenuPresenter
{
    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.ActiveAbilityLevelUp;
    protected override bool IsSpecial => true;

    protected override GrowthStep Read(UnitDTO unit)
    {
        // With five ability rows and level 3, this gives 2 of 4, and the next step reads 3/4.
        var (awakened, all) = (Math.Max(0, unit.GetCurrentLimitBreakLevel() - 1), unit.UnitSpecialAbilityMasters.Count - 1);
        var step = new GrowthStep { Now = $"覚醒 {awakened}/{all}", Abilities = Abilities(unit.SpecialAbilityCodes) };
        // Leaving Next empty makes the step count as the maximum. Level 0 needs its own test,
        // because Math.Max gives it the same count as level 1.
        return awakened >= all || unit.GetCurrentLimitBreakLevel() == 0
            ? step
            : step with
            {
                Next = $"覚醒 {awakened + 1}/{all}",
                ActionLabel = "覚醒する",
                Costs = Sum(unit.CurrentSpecialAbilityRequiredItemMasters),
            };
    }
}
