/*
 * Gives gacha screens flat access to the nested sections of a response. Each property reads
 * through to UserDataDTO, RewardDTO or NotPreservationMaster at every call and stores nothing
 * itself. A missing section gives null instead of an empty list, so callers must check before they
 * enumerate.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The open gachas, or the draw history.</summary>
public sealed class GachaDTOs : ResponseBaseDTO
{
    public IReadOnlyList<GachaDTO>? Gacha => UserDataDTO?.Gachas;
    public IReadOnlyList<GachaCeilingDTO>? GachaCeilings => UserDataDTO?.GachaCeilings;
    public IReadOnlyList<GachaCeilingItemDTO>? GachaCeilingItems => UserDataDTO?.GachaCeilingItems;
    public IReadOnlyList<GachaLogDTO>? GachaLogs => UserDataDTO?.GachaLogs;
    public IReadOnlyList<ItemDTO>? Items => UserDataDTO?.Items;
    /// <summary>
    /// Comes from the reward section, whereas Items comes from the player's data; the two share a
    /// type but must not be mixed up.
    /// </summary>
    public IReadOnlyList<ItemDTO>? RewardItems => RewardDTO?.Items;
    /// <summary>
    /// Has the same type as GachaCeilings but is read from the reward section, not from the
    /// player's data.
    /// </summary>
    public IReadOnlyList<GachaCeilingDTO>? RewardCeilings => RewardDTO?.GachaCeilings;
    public IReadOnlyList<GachaMaster>? GachaMasters => NotPreservationMaster?.GachaMasters;
    public IReadOnlyList<GachaCeilingMaster>? GachaCeilingMasters => NotPreservationMaster?.GachaCeilingMasters;
    public IReadOnlyList<GachaCeilingItemMaster>? GachaCeilingItemMasters => NotPreservationMaster?.GachaCeilingItemMasters;
    public IReadOnlyList<GachaCeilingItemRewardMaster>? GachaCeilingItemRewardMasters =>
        NotPreservationMaster?.GachaCeilingItemRewardMasters;
    public IReadOnlyList<GachaButtonMaster>? GachaButtonMasters => NotPreservationMaster?.GachaButtonMasters;
    public IReadOnlyList<GachaPickMaster>? GachaPickMasters => NotPreservationMaster?.GachaPickMasters;
    public IReadOnlyList<GachaItemMaster>? GachaItemMasters => NotPreservationMaster?.GachaItemMasters;
    public IReadOnlyList<GachaStepMaster>? GachaStepMasters => NotPreservationMaster?.GachaStepMasters;
    public IReadOnlyList<GachaTabMaster>? GachaTabMasters => NotPreservationMaster?.GachaTabMasters;
    public IReadOnlyList<GachaTransitionMaster>? GachaTransitionMasters => NotPreservationMaster?.GachaTransitionMasters;
}
