namespace Tarvo.Server.State;

/// <summary>The quests of fairs at other times than those that the <see cref="QuestsSection"/> tells of.</summary>
public sealed class FairsSection
{
    public ByTime<Fair> Times { get; set; } = [];

    public sealed class Fair
    {
        public List<QuestDTO> Quests { get; set; } = [];
        public List<QuestGroupAchievementDTO> GroupAchievements { get; set; } = [];
        public List<QuestRevisedStatusDTO> RevisedStatuses { get; set; } = [];
    }
}
