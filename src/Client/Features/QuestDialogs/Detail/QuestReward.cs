namespace Tarvo.Model.Shared;

/// <summary>A possible reward of a quest, with the reasons for its badges.</summary>
/// <param name="Amount">0 if it varies.</param>
/// <param name="IsOnce">Only for the first victory.</param>
/// <param name="MissionIndex">The star that brings it; -1 for none.</param>
public sealed record QuestReward(
    ItemMaster Item,
    int Amount,
    bool IsOnce = false,
    bool IsPickUp = false,
    bool IsEventEffect = false,
    bool IsEventExtend = false,
    int MissionIndex = -1
);
