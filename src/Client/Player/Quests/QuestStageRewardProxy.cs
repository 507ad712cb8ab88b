namespace Tarvo.Model;

/// <summary>The server's call that opens the treasure box of a quest stage.</summary>
public sealed class QuestStageRewardProxy(BaseModel caller) : BaseProxy(caller)
{
    public Task<ReceiveQuestStageRewardDTOs> GetStageReward(string questStageCode) =>
        PostJson<ReceiveQuestStageRewardDTOs>("/api/v2/quests/receive_stage_reward", new() { ["quest_stage_code"] = questStageCode })
            .OrThrow();
}
