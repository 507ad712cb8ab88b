/*
 * Keeps the reward records of quest stages, where the mere presence of a record for a stage code
 * means that its box was opened. Login fills the list, and opening a box merges the records from
 * the answer before passing it to the reward model.
 */
namespace Tarvo.Model;

/// <summary>The treasure boxes of quest stages that the player has opened.</summary>
public sealed class QuestStageRewardModel : BaseModel
{
    [Inject]
    readonly RewardModel _rewardModel;

    List<QuestStageRewardDTO> _questStageRewards = [];

    public IReadOnlyList<QuestStageRewardDTO> QuestStageRewards => _questStageRewards;

    /// <summary>
    /// Copies the list, so later merges don't change the caller's.
    /// </summary>
    public void SetQuestStageRewardsAtLogin(IReadOnlyList<QuestStageRewardDTO> questStageRewards) =>
        _questStageRewards = [.. questStageRewards];

    /// <summary>
    /// Empty, not null, when the stage has no record.
    /// </summary>
    public IReadOnlyList<QuestStageRewardDTO> GetQuestStageRewards(string questStageCode) =>
        _questStageRewards.FindAll(reward => reward.QuestStageCode == questStageCode);

    public bool AlreadyQuestStageRewardReceived(string questStageCode) =>
        _questStageRewards.Exists(reward => reward.QuestStageCode == questStageCode);

    public void UpdateQuestStageReward(QuestStageRewardDTO questStageReward)
    {
        // Matches by stage code, so receiving a stage again replaces its record.
        _questStageRewards.ReplaceOrAdd(questStageReward, known => known.QuestStageCode);
    }

    /// <summary>Opens the box of a stage.</summary>
    public async Task<ReceiveQuestStageRewardDTOs> GetStageReward(string questStageCode)
    {
        var answer = await new QuestStageRewardProxy(this).GetStageReward(questStageCode);
        foreach (var reward in answer.QuestStageRewards)
            UpdateQuestStageReward(reward);
        _rewardModel.Receive(answer);
        return answer;
    }
}
