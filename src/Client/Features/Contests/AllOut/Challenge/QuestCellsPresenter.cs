/*
 * Builds the list of difficulty cells and merges their taps into one stream for the screen.
 * Initialize must run before anyone subscribes, because it replaces OnClickCellObservable, which
 * is an empty stream until then.
 */
using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>Lists the difficulties, the easiest first.</summary>
public sealed class QuestCellsPresenter : BasePresenter
{
    [Inject]
    readonly AllOutBattleModels _models;

    readonly QuestCellsView _view = new();

    public QuestCellsPresenter() => _view.Object.Add(this);

    public Observable<AllOutBattleQuestMaster> OnClickCellObservable { get; private set; } = Observable.Empty<AllOutBattleQuestMaster>();

    public void Initialize(bool isOpen)
    {
        // Drop a selection left over from before. The cells ignore the empty code.
        _models.SceneModel.SetCurrentSelectAllOutBattleQuestMasterCode("");
        List<Observable<AllOutBattleQuestMaster>> taps = [];
        foreach (var quest in _models.SceneModel.QuestMasters)
        {
            var cell = _view.CreateQuestCellItem().Get<QuestCellItemPresenter>()!;
            cell.Initialize(quest, isOpen);
            taps.Add(cell.OnClickObservable);
        }

        OnClickCellObservable = taps.Merge();
        // Select the first row only now, when the cells exist and are subscribed, so that they
        // react. A closed battle or an empty list leaves nothing selected.
        if (isOpen && _models.SceneModel.AllOutBattleQuestMasters is [var first, ..])
            _models.SceneModel.SetCurrentSelectAllOutBattleQuestMasterCode(first.Code);
    }
}
