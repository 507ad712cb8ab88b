namespace Tarvo.Data.DTO;

/// <summary>The player's progress on one quest.</summary>
public sealed class QuestDTO : Record
{
    public long ID { get; set; }
    public long PlayerID { get; set; }
    public string QuestCode { get; set; } = "";
    public int DailyClearCount { get; set; }
    public int DailySkipCount { get; set; }
    public int TotalClearCount { get; set; }

    [JsonPropertyName("completed_mission_codes")]
    public IReadOnlyList<string> CompleteMissionCodes { get; set; } = [];
    public IReadOnlyList<string> DroppedSealCodes { get; set; } = [];
}
