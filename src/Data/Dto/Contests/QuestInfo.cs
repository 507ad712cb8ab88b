namespace Tarvo.Data.DTO;

/// <summary>One stage of an all-out battle.</summary>
public sealed class QuestInfo : Record
{
    public string AllOutBattleQuestCode { get; init; } = "";
    public long EnemyHP { get; init; }

    /// <summary>The day's best score, which a skip grants again. A stage without one can't be skipped.</summary>
    public long MaxDailyScore { get; init; }
}
