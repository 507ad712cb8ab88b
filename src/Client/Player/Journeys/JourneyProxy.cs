/*
 * Sends the player's journey requests over HTTP and turns the answers into DTOs. Calls that act on
 * one journey put its id in the URL and again in the body, while listing and resetting need no id.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for journeys. They return null if the server refuses.</summary>
public sealed class JourneyProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/journeys";

    public Task<JourneyDTOs?> GetJourneys() => GetJson<JourneyDTOs>(Path).OrNothing(Failed("GetJourneys"));

    public Task<IReadOnlyList<JourneyDTO>?> StartJourney(long id, IReadOnlyList<long> unitIds) =>
        Post("StartJourney", id, "start", new() { ["journey_id"] = id, ["unit_ids"] = unitIds });

    public Task<JourneyCompleteDTO?> CompleteJourney(long id) =>
        PostJson<JourneyCompleteDTO>($"{Path}/{id}/complete", new() { ["journey_id"] = id }).OrNothing(Failed("CompleteJourney"));

    public Task<IReadOnlyList<JourneyDTO>?> CancelJourney(long id) => Post("CancelJourney", id, "cancel", new() { ["journey_id"] = id });

    public Task<JourneyDTOs?> ResetJourney() => PostJson<JourneyDTOs>(Path + "/reset").OrNothing(Failed("ResetJourney"));

    public Task<IReadOnlyList<JourneyDTO>?> AutoSetParty(long id) =>
        Post("AutoSetParty", id, "auto_set_parties", new() { ["journey_id"] = id });

    /// <summary>
    /// Starting, cancelling and setting parties share this path: name goes only into the error
    /// text, call ends the URL, so id 7 with "start" posts to journeys/7/start. A null answer
    /// passes through as null.
    /// </summary>
    async Task<IReadOnlyList<JourneyDTO>?> Post(string name, long id, string call, Param param) =>
        (await PostJson<JourneyDTOs>($"{Path}/{id}/{call}", param).OrNothing(Failed(name)))?.Journeys;

    static string Failed(string name) => $"<color=yellow>{name}で通信エラーが発生しました</color>";
}
