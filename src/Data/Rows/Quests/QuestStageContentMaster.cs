namespace Tarvo.Data.Master;

/// <summary>Assigns a quest to a stage.</summary>
public sealed class QuestStageContentMaster : Record
{
    public int ID { get; init; }
    public string Code { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public string QuestStageCode { get; init; } = "";
}
