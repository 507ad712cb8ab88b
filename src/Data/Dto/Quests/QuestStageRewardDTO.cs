namespace Tarvo.Data.DTO;

/// <summary>A stage reward that the player has claimed.</summary>
public sealed class QuestStageRewardDTO : Record
{
    public long Id { get; set; }
    public string QuestStageCode { get; set; } = "";
    public string QuestStageRewardCode { get; set; } = "";
}
