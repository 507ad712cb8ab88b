namespace Tarvo.Server.State;

/// <summary>What belongs to those times of fairs that the <see cref="QuestsSection"/> doesn't tell of now.</summary>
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
