namespace Tarvo.Model;

/// <summary>The server's calls for events.</summary>
public sealed class EventProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/events";

    /// <param name="mission_category_code">The missions whose unclaimed rewards the response counts.</param>
    public Task<EventDTOs> GetEventTopData(string eventCode, string mission_category_code, bool cancelAutoHideLoadingFlag) =>
        GetJson<EventDTOs>(
                Path + "/top_data",
                new() { ["event_code"] = eventCode, ["mission_category_code"] = mission_category_code },
                cancelAutoHideLoadingFlag
            )
            .OrThrow();

    /// <summary>Opens the next quest group of an adventure.</summary>
    /// <returns>Null if the server refused. The player has been told why.</returns>
    public Task<AdventureReleaseQuestDTO?> LiberationNextQuest(string currentQuestGroupCode) =>
        PostJson<AdventureReleaseQuestDTO>(Path + "/liberation_next_quest", new() { ["quest_group_code"] = currentQuestGroupCode })
            .OrNothing("Connection Error !");
}
