namespace Tarvo.Data.DTO;

/// <summary>One stage of an all-out battle.</summary>
public sealed class QuestInfo : Record
{
    public string AllOutBattleQuestCode { get; init; } = "";
    public long EnemyHP { get; init; }

    /// <summary>The best score of the day, which a skip grants again; a stage without one cannot be skipped.</summary>
    public long MaxDailyScore { get; init; }
}
