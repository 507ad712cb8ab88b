using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The limits of a unit's perk level, which follow the level of its special ability.</summary>
public static class PerkLevelLimits
{
    /// <summary>The current limit; 0 for a unit without a special ability.</summary>
    public static int PerkLevelLimit(this ActiveAbilityMasterModel masters, UnitDTO unit) =>
        unit.SpecialActiveAbilities is [var special, ..] ? masters.GetActiveAbilityMaster(special.ActiveAbilityCode)?.Level ?? 0 : 0;

    /// <summary>The limit once the special ability has its highest level.</summary>
    public static int PerkLevelMax(this ActiveAbilityMasterModel masters, UnitDTO unit) =>
        masters.GetMaxLevelActiveAbilityMasters(unit.SpecialActiveAbilities.Take(1).Select(special => special.ActiveAbilityCode))
            is [var highest]
            ? highest.Level
            : 0;
}
