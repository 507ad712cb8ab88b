namespace Tarvo.Data.Master;

/// <summary>An item that a quest may drop.</summary>
public sealed class QuestDropItemMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
    public bool IsHidden { get; init; } // not shown in the drop list
    public bool IsPickUp { get; init; }
}
