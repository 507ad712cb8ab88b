/*
 * Fetches mission records and claims their rewards. Both claims go through Post, which returns
 * null without sending while NowPlayingAppLoaders has entries, so MissionModel.Receive changes
 * nothing on null.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for missions.</summary>
public sealed class MissionProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/missions";

    /// <summary>
    /// The list in the response may be null; MissionModel.GetMissions then keeps the records it
    /// has.
    /// </summary>
    public async Task<IReadOnlyList<MissionDTO>?> GetMissions() => (await GetJson<MissionDTOs>(Path).OrThrow()).Missions;

    public async Task<IReadOnlyList<MissionDTO>?> GetMissionsForCategory(string categoryCode) =>
        (await GetJson<MissionDTOs>(Path, new() { ["category_code"] = categoryCode }).OrThrow()).Missions;

    public Task<MissionCompleteResultDTO?> Complete(string missionCode) => Post("/complete", new() { ["mission_code"] = missionCode });

    public Task<MissionCompleteResultDTO?> CompleteAll(string categoryCode) =>
        Post("/complete_all", new() { ["category_code"] = categoryCode });

    /// <returns>Null if another call is running: a second tap mustn't claim the same reward again.</returns>
    async Task<MissionCompleteResultDTO?> Post(string call, Param param) =>
        Caller.ServerConfig.NowPlayingAppLoaders.Count > 0 ? null : await PostJson<MissionCompleteResultDTO>(Path + call, param).OrThrow();
}
