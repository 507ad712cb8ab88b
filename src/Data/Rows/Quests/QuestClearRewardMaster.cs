namespace Tarvo.Data.Master;

/// <summary>What clearing a quest gives.</summary>
public sealed class QuestClearRewardMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public bool FirstOnlyFlag { get; init; }
    public bool IsHidden { get; init; }
    public bool IsPickUp { get; init; }
}
