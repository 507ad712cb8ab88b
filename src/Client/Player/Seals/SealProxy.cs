namespace Tarvo.Model;

/// <summary>The server's calls for seals. They return the changed seals, costs and rewards.</summary>
public sealed class SealProxy(BaseModel caller) : BaseProxy(caller)
{
    public Task<SealDTOs> Get(bool cancelAutoHideLoadingFlag) =>
        GetJson<SealDTOs>("/api/v2/seals", cancelAutoHideLoadingFlag: cancelAutoHideLoadingFlag).OrThrow();

    public Task<SealDTOs> LevelUp(string sealCode, int addLevel) =>
        PostJson<SealDTOs>("/api/v2/seals/level_up", new() { ["seal_code"] = sealCode, ["add_level"] = addLevel }).OrThrow();

    public Task<SealDTOs> LimitBreak(string sealCode, int addCount) =>
        PostJson<SealDTOs>("/api/v2/seals/limit_break", new() { ["seal_code"] = sealCode, ["add_count"] = addCount }).OrThrow();

    /// <summary>The server toggles the favourite; no value is sent.</summary>
    public Task<SealDTOs> UpdateFavorite(string sealCode) =>
        PostJson<SealDTOs>("/api/v2/seals/update_favorite", new() { ["seal_code"] = sealCode }).OrThrow();
}
