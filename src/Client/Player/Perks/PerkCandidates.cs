using Tarvo.Model.Master;

namespace Tarvo.Model;

public static class PerkCandidates
{
    /// <summary>The perks that were drawn for a level, in their order; those that the tables don't know are left out.</summary>
    public static IReadOnlyList<PassiveAbilityMaster> CandidatesOf(this PassiveAbilityMasterModel masters, PerkLevelDTO? level) =>
        [.. (level?.PerkDrawingResults ?? []).Select(drawn => masters.GetMaster(drawn.PassiveAbilityCode)).OfType<PassiveAbilityMaster>()];
}
