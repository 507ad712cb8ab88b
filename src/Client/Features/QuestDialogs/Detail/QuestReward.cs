namespace Tarvo.Model.Shared;

/// <summary>Something that a quest can bring, and why it is worth a mark.</summary>
/// <param name="Amount">0 where it varies.</param>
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
