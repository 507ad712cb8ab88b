namespace Tarvo.Data.Master;

/// <summary>One step of a quest group's star box; the first step is 1.</summary>
public sealed class QuestGroupAchievementMaster : Record
{
    public string Code { get; init; } = "";
    public string QuestGroupCode { get; init; } = "";
    public int Progress { get; init; }

    /// <summary>The stars that a box takes. They are spread evenly over the boxes, and the last one wants all of them.</summary>
    /// <param name="progress">Which box; the first is 1.</param>
    /// <param name="allStars">What the quests of the group can bring.</param>
    public static int StarsFor(int progress, int boxes, int allStars) => progress == boxes ? allStars : allStars / boxes * progress;
}
