using System.Text;

namespace Tarvo.Model;

/// <summary>The server's calls for the mini game.</summary>
public sealed class MiniGameProxy(BaseModel caller) : BaseProxy(caller)
{
    const string Path = "/api/v2/mini_game_threes/";

    public Task<MiniGameDTO?> GetMiniGame() => GetJson<MiniGameDTO>(Path).OrNothing(Failed("GetMiniGame"));

    public Task<MiniGameStartDTO?> StartMiniGame(bool cancelAutoHideLoadingFlag) =>
        PostJson<MiniGameStartDTO>(Path + "start", cancelAutoHideLoadingFlag: cancelAutoHideLoadingFlag).OrNothing(Failed("StartMiniGame"));

    /// <summary>Sends a result, with a signature that proves to the server that it comes from this client.</summary>
    /// <param name="randomSeed">The random generator's state after the last number.</param>
    /// <param name="startRandomSeed">Its state before the first number.</param>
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
