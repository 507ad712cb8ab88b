/*
 * Carries what the dialog of a unit's lines shows, and the callbacks for its buttons, from the
 * opener to the presenter. SetData has to run before the dialog is shown, because the presenter
 * builds its list from these properties only once. OnNextClose lets the opener close the dialog.
 */
using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>A unit's lines for the levels of its bond, and its bond quest.</summary>
public sealed class BondSerifListViewDialogModel : DialogModel
{
    readonly Signal _closeSubject = new();

    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.BondSerifList;

    public QuestMaster? BondQuestMaster { get; private set; }
    public IReadOnlyDictionary<int, BondDialogMaster> BondDialogMasterDic { get; private set; } = new Dictionary<int, BondDialogMaster>();
    public int CurrentBondLevel { get; private set; }
    public Action? OnClickBondQuestButton { get; private set; }

    /// <summary>Called with the bond level of the line.</summary>
    public Action<int>? OnClickSerifReplayButton { get; private set; }
    public Observable<Unit> CloseObservable => _closeSubject;

    public void SetData(
        QuestMaster? bondQuestMaster,
        UnitDTO SelectedBondUnit,
        Action? onClickBondQuestButton,
        Action<int>? onClickSerifReplayButton
    )
    {
        // May be null for a unit without a quest; the presenter then shows an empty title.
        BondQuestMaster = bondQuestMaster;
        (BondDialogMasterDic, CurrentBondLevel) = (SelectedBondUnit.BondDialogMasterDic, SelectedBondUnit.BondLevel);
        (OnClickBondQuestButton, OnClickSerifReplayButton) = (onClickBondQuestButton, onClickSerifReplayButton);
    }

    public void OnNextClose() => _closeSubject.Send();
}
