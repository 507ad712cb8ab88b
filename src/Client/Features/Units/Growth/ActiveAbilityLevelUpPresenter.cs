/*
 * Describes the skill menu's current state as a GrowthStep: the level and abilities as they are
 * now and, if a next level exists, its label and costs too.
 */
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.UnitList;

namespace Tarvo.Presenter;

/// <summary>All skills of the unit rise together.</summary>
public sealed class ActiveAbilityLevelUpPresenter : GrowthMenuPresenter
{
    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.ActiveAbilityLevelUp;

    protected override GrowthStep Read(UnitDTO unit)
    {
        var level = unit.GetCurrentNormalAbilityLevel;
        var step = new GrowthStep { Now = $"Lv.{level}", Abilities = Abilities(unit.ActiveAbilityCodes) };
        // Without a row for the next level the step keeps no Next, label or costs. With rows for
        // levels 1 to 3, level 2 offers Lv.3, but level 3 finds no row 4 and returns the bare
        // step.
        return unit.UnitNormalAbilityMasters.All(row => row.AbilityLevel != level + 1)
            ? step
            : step with
            {
                Next = $"Lv.{level + 1}",
                ActionLabel = "スキルを みがく",
                Costs = Sum(unit.CurrentNormalAbilityRequiredItemMasters),
            };
    }
}
