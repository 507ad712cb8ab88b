/*
 * Keeps one list of box progress records, looked up by quest group code. Login fills the list, and
 * later server answers are merged into it record by record. Opening a box goes through the proxy,
 * then updates the list and hands the same answer to the reward model.
 */
namespace Tarvo.Model;

/// <summary>The player's progress in opening the treasure boxes of each quest group.</summary>
public sealed class QuestGroupAchievementModel : BaseModel
{
    [Inject]
    readonly RewardModel _rewardModel;

    List<QuestGroupAchievementDTO> _questGroupAchievements = [];

    public IReadOnlyList<QuestGroupAchievementDTO> QuestGroupAchievements => _questGroupAchievements;

    public void SetQuestGroupAchievementsAtLogin(IReadOnlyList<QuestGroupAchievementDTO> questGroupAchievements) =>
        _questGroupAchievements = [.. questGroupAchievements];

    /// <summary>
    /// Null when the list has no record for the group.
    /// </summary>
    public QuestGroupAchievementDTO? GetQuestGroupAchievement(string questGroupCode) =>
        _questGroupAchievements.Find(achievement => achievement.QuestGroupCode == questGroupCode);

    public void UpdateQuestGroupAchievement(QuestGroupAchievementDTO questGroupAchievement)
    {
        _questGroupAchievements.ReplaceOrAdd(questGroupAchievement, known => known.QuestGroupCode);
    }

    public void UpdateQuestGroupAchievements(IReadOnlyList<QuestGroupAchievementDTO> questGroupAchievements)
    {
        foreach (var achievement in questGroupAchievements)
            UpdateQuestGroupAchievement(achievement);
    }

    /// <summary>Opens the next box of a group.</summary>
    public async Task<ReceiveQuestGroupAchievementDTOs> GetScentBox(string questGroupCode)
    {
        var answer = await new QuestGroupAchievementProxy(this).GetScentBox(questGroupCode);
        // Runs after the await, so a call that throws leaves both the list and the rewards as they
        // were.
        UpdateQuestGroupAchievements(answer.QuestGroupAchievements);
        _rewardModel.Receive(answer);
        return answer;
    }
}
