/*
 * Carries the choice of missions to the dialog and a close request back to it. Callers use
 * SetBattlePassMission before opening, because the dialog reads the values while it initializes.
 */
using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model.Shared;

/// <summary>Decides which missions the dialog shows. The caller sets it before opening.</summary>
public sealed class MissionDialogModel : DialogModel
{
    readonly Signal _closeCommand = new();

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<MissionListDialogPresenter>();

    public bool IsBattlePassMission { get; private set; }
    public bool IsEventBattlePassMission { get; private set; }

    /// <summary>Null for the normal missions.</summary>
    public string? BattlePassCode { get; private set; }
    public Observable<Unit> CloseCommand => _closeCommand;

    /// <summary>
    /// At most one flag becomes true. A code with isEvent sets the event flag, and a null or empty
    /// code clears both flags and the code, which selects the normal missions.
    /// </summary>
    public void SetBattlePassMission(string? battlePassCode, bool isEvent = false)
    {
        var isPass = !string.IsNullOrEmpty(battlePassCode);
        BattlePassCode = isPass ? battlePassCode : null;
        (IsBattlePassMission, IsEventBattlePassMission) = (isPass && !isEvent, isPass && isEvent);
    }

    public void OnClose() => _closeCommand.Send();
}
