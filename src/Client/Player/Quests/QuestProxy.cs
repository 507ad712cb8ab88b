/*
 * Turns quest actions into requests under one base path and returns the decoded answers without
 * storing anything, which is left to the calling model. Most calls end in OrThrow, so their
 * callers can use the answer without a null check.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for quests.</summary>
public sealed class QuestProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/quests";

    public async Task<IReadOnlyList<QuestDTO>> GetQuests() => (await GetJson<QuestDTOs>(Path).OrThrow()).Quests;

    /// <param name="missionCategoryCode">The missions whose unclaimed rewards the response counts.</param>
    public Task<BattleFinishDTO> QuestSkip(int count, string questCode, string missionCategoryCode) =>
        PostJson<BattleFinishDTO>(
                Path + "/quest_skip",
                new()
                {
                    ["quest_code"] = questCode,
                    ["count"] = count,
                    ["mission_category_code"] = missionCategoryCode,
                }
            )
            .OrThrow();

    /// <summary>
    /// Ends in OrNothing, unlike the other calls: the result can be null, which
    /// QuestModel.ReleaseQuest turns into false before it touches any quests, items or gems.
    /// </summary>
    public Task<QuestReleaseDTO?> ReleaseQuest(string questCode, bool cancelAutoHideLoadingFlag) =>
        PostJson<QuestReleaseDTO>(Path + "/release", new() { ["quest_code"] = questCode }, cancelAutoHideLoadingFlag).OrNothing();

    public Task<QuestClearPartyDTOs> ClearParties(string questCode) =>
        GetJson<QuestClearPartyDTOs>(Path + "/clear_parties", new() { ["quest_code"] = questCode }).OrThrow();
}
