namespace Tarvo.Model;

/// <summary>The server's call that opens a treasure box of a quest group.</summary>
public sealed class QuestGroupAchievementProxy(BaseModel caller) : BaseProxy(caller)
{
    public Task<ReceiveQuestGroupAchievementDTOs> GetScentBox(string questGroupCode) =>
        PostJson<ReceiveQuestGroupAchievementDTOs>("/api/v2/quests/receive_saint_box", new() { ["quest_group_code"] = questGroupCode })
            .OrThrow();
}
