using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>A unit's perk level goes as high as the level of its special ability.</summary>
public static class PerkLevelLimits
{
    /// <summary>As high as it may be now; 0 for a unit without a special ability.</summary>
    public static int PerkLevelLimit(this ActiveAbilityMasterModel masters, UnitDTO unit) =>
        unit.SpecialActiveAbilities is [var special, ..] ? masters.GetActiveAbilityMaster(special.ActiveAbilityCode)?.Level ?? 0 : 0;

    /// <summary>As high as it will ever be.</summary>
    public static int PerkLevelMax(this ActiveAbilityMasterModel masters, UnitDTO unit) =>
        masters.GetMaxLevelActiveAbilityMasters(unit.SpecialActiveAbilities.Take(1).Select(special => special.ActiveAbilityCode))
            is [var highest]
            ? highest.Level
            : 0;
}
