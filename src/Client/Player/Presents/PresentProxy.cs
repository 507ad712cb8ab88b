namespace Tarvo.Model;

/// <summary>The server's calls for presents.</summary>
public sealed class PresentProxy(BaseModel caller) : BaseProxy(caller)
{
    public enum SORT_KIND
    {
        [EnumObjectValue("PARAM", "asc")]
        ASC = 0,

        [EnumObjectValue("PARAM", "desc")]
        DESC = 1,
    }

    const string Path = "/api/v2/presents";

    public async Task<PresentBoxDTO?> GetPresents() => (await GetJson<PresentBoxesDTO>(Path).OrThrow()).PresentBoxes;

    /// <returns>Null if another call was running, so that nothing was sent.</returns>
    public Task<PresentReceiveDTO?> Receive(long presentId, string mission_category_code) =>
        Post("/receive", new() { ["present_id"] = presentId, ["mission_category_code"] = mission_category_code });

    /// <returns>Null if another call was running, so that nothing was sent.</returns>
    public Task<PresentReceiveDTO?> ReceiveAll(bool isDescending, string mission_category_code) =>
        Post(
            "/receive_all",
            new()
            {
                ["mission_category_code"] = mission_category_code,
                ["order_type"] = (isDescending ? SORT_KIND.DESC : SORT_KIND.ASC).GetValue<string>("PARAM"),
            }
        );

    async Task<PresentReceiveDTO?> Post(string call, Param param) =>
        Caller.ServerConfig.NowPlayingAppLoaders.Count > 0 ? null : await PostJson<PresentReceiveDTO>(Path + call, param).OrThrow();
}
