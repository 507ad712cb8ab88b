using Mirel.MVRP;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>Checks that a battle pass is still running. Call it before each action, since the pass may have ended meanwhile.</summary>
public sealed class BattlePassTerm
{
    [Inject]
    readonly BattlePassModel _battlePassModel;

    [Inject]
    readonly BattlePassMasterModel _masterModel;

    /// <param name="leaving">Called before the player returns home, to close the caller's dialog.</param>
    /// <returns>Whether it is still the current pass of its kind. If not, the player gets a message and returns home.</returns>
    public bool Check(string battlePassCode, Action? leaving = null)
    {
        var master = _masterModel.GetBattlePassMaster(battlePassCode);
        if (_battlePassModel.GetCurrentBattlePassCode(master?.Kind == BattlePassMaster.BattlePassKindEnum.Event) == battlePassCode)
            return true;
        TellEnd(master?.Title ?? "", leaving).Forget();
        return false;
    }

    /// <param name="title">Empty when it isn't known.</param>
    public static SimpleMessageDialogData EndOf(string title) =>
        new()
        {
            DataUniqueName = "CONFIRM_TERM_END",
            TitleText = "確認",
            MessageText = title.Length > 0 ? $"{title}の\n開催期間が終了しました。" : "開催期間が終了しました。",
            Buttons = ButtonMode.OK,
        };

    static async Task TellEnd(string title, Action? leaving)
    {
        await ActiveScene.Ask(EndOf(title));
        leaving?.Invoke();
        ActiveScene.LoadScene(SceneCodes.Home);
    }
}
