namespace Tarvo.Data.Master;

/// <summary>One step of a quest group's star box; the first step is 1.</summary>
public sealed class QuestGroupAchievementMaster : Record
{
    public string Code { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
    public int Progress { get; init; }
}
