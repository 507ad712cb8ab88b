namespace Tarvo.Data.Master;

/// <summary>A quest against the boss, with its score multiplier.</summary>
public sealed class AllOutBattleQuestMaster : Record
{
    public string Code { get; init; } = "";
    public string AllOutBattleCode { get; init; } = "";
    public string QuestCode { get; init; } = "";
    public int SortOrder { get; init; }
    public int ScoreMultiplier { get; init; }
}
