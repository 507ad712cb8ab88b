using Mirel.MVRP;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The period in which scores count. It may end while the player is on a screen.</summary>
public sealed class MiniGameTerm
{
    public const string CONFIRM_TERM_END = "CONFIRM_TERM_END";
    public const string CONFIRM_TERM_END_FINISH_API = "CONFIRM_TERM_END_FINISH_API";

    [Inject]
    readonly MiniGameTop.SceneModel _topModel;

    [Inject]
    readonly MiniGameMasterModel _masterModel;

    /// <param name="key">The message that announces the end.</param>
    /// <param name="leaving">Closes the caller's dialog before the player is taken home.</param>
    /// <returns>Whether the period is still running. If not, the player gets a message and is taken home.</returns>
    public bool Check(string key = CONFIRM_TERM_END, Action? leaving = null)
    {
        if (_topModel.MiniGameMaster?.IsChallenge(ServerTime.Now) == true)
            return true;
        TellEnd(key, leaving).Forget();
        return false;
    }

    async Task TellEnd(string key, Action? leaving)
    {
        var name = (_topModel.MiniGameMaster ?? _masterModel.GetAvailableMaster(ServerTime.Now))?.Name ?? "このコンテンツ";
        var loss = key == CONFIRM_TERM_END_FINISH_API ? "\n今回のスコアは記録されません。" : "";
        await ActiveScene.Ask(
            new()
            {
                DataUniqueName = key,
                TitleText = "確認",
                MessageText = $"{name}の\n開催期間が終了しました。{loss}",
                Buttons = ButtonMode.OK,
            }
        );
        leaving?.Invoke();
        ActiveScene.LoadScene(SceneCodes.Home);
    }
}
