using Tarvo.Model.Master;

namespace Tarvo.Model;

public static class PerkCandidates
{
    /// <summary>The perks drawn for a level, in order. Omits those missing from the master tables.</summary>
    public static IReadOnlyList<PassiveAbilityMaster> CandidatesOf(this PassiveAbilityMasterModel masters, PerkLevelDTO? level) =>
        [.. (level?.PerkDrawingResults ?? []).Select(drawn => masters.GetMaster(drawn.PassiveAbilityCode)).OfType<PassiveAbilityMaster>()];
}
