using System.Text;

namespace Tarvo.Model;

/// <summary>The server's calls about the mini game.</summary>
public sealed class MiniGameProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/mini_game_threes/";

    public Task<MiniGameDTO?> GetMiniGame() => GetJson<MiniGameDTO>(Path).OrNothing(Failed("GetMiniGame"));

    public Task<MiniGameStartDTO?> StartMiniGame(bool cancelAutoHideLoadingFlag) =>
        PostJson<MiniGameStartDTO>(Path + "start", cancelAutoHideLoadingFlag: cancelAutoHideLoadingFlag).OrNothing(Failed("StartMiniGame"));

    /// <summary>Sends a result with the signature by which the server knows that this client made it.</summary>
    /// <param name="randomSeed">The generator's state after the last draw.</param>
    /// <param name="startRandomSeed">Its state before the first.</param>
    public Task<MiniGameCompleteDTO?> CompleteMiniGame(
        int id,
        long score,
        uint randomSeed,
        int timer,
        string gameHistories,
        uint startRandomSeed
    )
    {
        var param = new Param
        {
            ["id"] = id,
            ["score"] = score,
            ["random_seed"] = randomSeed,
            ["timer"] = timer,
            ["game_histories"] = gameHistories,
        };
        var settings = Caller.Settings.Shared.MiniGame;
        var signature = settings.Signature(Encoding.UTF8.GetString(param.ToBody()), startRandomSeed, Caller.PlayerData.Player.ID);
        return PostRepeatable<MiniGameCompleteDTO>(Path + "complete", param, ("X-Requested-With", signature))
            .OrNothing(Failed("CompleteMiniGame"));
    }

    public Task<OverallRankingDTO> GetMiniGameOverallRanking() => GetJson<OverallRankingDTO>(Path + "ranking_result").OrThrow();

    static string Failed(string call) => "Connection Error! MiniGameProxy." + call;
}
