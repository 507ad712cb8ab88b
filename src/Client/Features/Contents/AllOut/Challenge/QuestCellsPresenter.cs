/*
 * Creates a cell for each difficulty and merges their taps into one stream. Initialize also sets
 * the scene model's selected difficulty: cleared first, then the first one if the battle is open.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data.Master;
using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>The difficulties below each other, the easiest first.</summary>
public sealed class QuestCellsPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    readonly QuestCellsView _view = new();

    public QuestCellsPresenter() => _view.Object.Add(this);

    /// <summary>
    /// Empty until Initialize replaces it, so subscribe after that call. An earlier subscription
    /// would stay with the empty stream.
    /// </summary>
    public Observable<AllOutBattleQuestMaster> OnClickCellObservable { get; private set; } = Observable.Empty<AllOutBattleQuestMaster>();

    public void Initialize(bool isOpen)
    {
        _sceneModel.SetCurrentSelectAllOutBattleQuestMasterCode("");
        List<Observable<AllOutBattleQuestMaster>> taps = [];
        foreach (var quest in _sceneModel.QuestMasters)
        {
            var cell = _view.CreateQuestCellItem().Get<QuestCellItemPresenter>()!;
            cell.Initialize(quest, isOpen);
            taps.Add(cell.OnClickObservable);
        }

        OnClickCellObservable = taps.Merge();
        // The pattern also covers an empty list, where the selection stays cleared.
        if (isOpen && _sceneModel.AllOutBattleQuestMasters is [var first, ..])
            _sceneModel.SetCurrentSelectAllOutBattleQuestMasterCode(first.Code);
    }
}
