using Mirel.MVRP;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>Comes before everything that is done with a pass: it may have ended while the player looked at it.</summary>
public sealed class BattlePassTerm
{
    [Inject]
    readonly BattlePassModel _battlePassModel;

    [Inject]
    readonly BattlePassMasterModel _masterModel;

    /// <param name="leaving">Closes the caller's dialog when the player is led home.</param>
    /// <returns>Whether it still is the running pass of its kind. If not, the player is told so and led home.</returns>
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
