namespace Tarvo.Data.Master;

/// <summary>An item that starting a quest costs. Stamina is an item too.</summary>
public sealed class QuestRequiredItemMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}
