/*
 * Reduces the collection missions to one row per group, with groups in ordinal order of their
 * codes. Missions without a master are dropped first, which the later null-forgiving reads rely
 * on.
 */
using Tarvo.Data.DTO;

namespace Tarvo.Presenter.Shared.CollectionBonus;

static class CollectionMissionRows
{
    /// <summary>Of each group the next mission to do; of a finished group its last.</summary>
    public static IReadOnlyList<MissionDTO> Of(IEnumerable<MissionDTO> missions) =>
        [
            .. missions
                .Where(static mission => mission is { IsCollection: true, MissionMaster: not null })
                .GroupBy(static mission => mission.MissionMaster!.GroupCode)
                .OrderBy(static group => group.Key, StringComparer.Ordinal)
                .Select(static group =>
                {
                    // False sorts before true, so open missions come first. With step 1 completed
                    // and steps 2 and 3 open, the result is 2, 3, 1 and the row shows 2.
                    var steps = group
                        .OrderBy(static mission => mission.Completed)
                        .ThenBy(static mission => mission.Cleared)
                        .ThenBy(static mission => mission.MissionMaster!.SortOrder)
                        .ToArray();
                    // If the first is completed, all are.
                    return steps[0].Completed ? steps[^1] : steps[0];
                }),
        ];
}
