namespace Tarvo.Data.Master;

/// <summary>A step of a quest group's star box, starting at 1.</summary>
public sealed class QuestGroupAchievementMaster : Record
{
    public string Code { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
    public int Progress { get; init; }

    /// <summary>Returns the stars that a step requires. The steps are evenly spaced, and the last one requires all stars.</summary>
    /// <param name="progress">The step, starting at 1.</param>
    /// <param name="allStars">The number of stars that the group's quests have.</param>
    public static int StarsFor(int progress, int boxes, int allStars) => progress == boxes ? allStars : allStars / boxes * progress;
}
