/*
 * Gathers what an event's top screen needs from two parts of the response: the player's state from
 * the user data, and the gachas with their buttons from NotPreservationMaster.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The response for an event's top screen.</summary>
public sealed class EventDTOs : ResponseBaseDTO
{
    /// <summary>
    /// Null, unlike an empty list, can mean that the response had no user data, so callers must
    /// check for it.
    /// </summary>
    public IReadOnlyList<QuestDTO>? Quests => UserDataDTO?.Quests;
    public IReadOnlyList<ContentsPointDTO>? ContentsPoints => UserDataDTO?.ContentsPoints;
    public IReadOnlyList<ContentsPointRewardDTO>? ContentsPointRewards => UserDataDTO?.ContentsPointRewards;
    public IReadOnlyList<GachaMaster>? GachaMasters => NotPreservationMaster?.GachaMasters;
    public IReadOnlyList<GachaButtonMaster>? GachaButtonMasters => NotPreservationMaster?.GachaButtonMasters;
    public IReadOnlyList<QuestRevisedStatusDTO> QuestRevisedStatuses => UserDataDTO?.QuestRevisedStatuses ?? [];
    public int MissionRewardReceivableCount => UserDataDTO?.EventTop.MissionRewardReceivableCount ?? 0;
}
