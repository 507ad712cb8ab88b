/*
 * Counts owned and total seals whenever the scene model sends a turn, which it also does after
 * each new filter or order. A separate subscription to the category hides the counter for
 * collaboration seals.
 */
using Tarvo.Model.SealPictorialBook;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>Shows how many of the album's seals the player has. Collaboration seals aren't counted.</summary>
public sealed class ObtainingCountPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    readonly ObtainingCountView _view = new();

    public ObtainingCountPresenter() => _view.Object.Add(this);

    public void Initialize()
    {
        _sceneModel.CurrentTurnCountObservable.Subscribe(_ => Count()).AddTo(this);
        _sceneModel.CurrentSealCategoryObservable.Subscribe(category => _view.SetActive(category != SealEnum.CATEGORY.Collab)).AddTo(this);
    }

    void Count()
    {
        // The counter is hidden in this category, so the old figures can stay.
        if (_sceneModel.CurrentCategory == SealEnum.CATEGORY.Collab)
            return;
        var cells = _sceneModel.IsThreeDeadlockSort
            ? _sceneModel.ThreeDeadLockList.SelectMany(static block => block.Lines).SelectMany(static line => line.Values)
            : _sceneModel.FilteredSeals.Select(static pair => new SealCell(null, pair.Key, pair.Value));
        // Gaps in the volume layout have no master and drop out here: 24 cells with 2 gaps and 1
        // collaboration seal give a total of 21.
        var counted = cells.Where(static cell => cell.Master is { IsCollab: false }).ToList();
        _view.SetSealCount(counted.Count(static cell => cell.Seal is not null), counted.Count);
    }
}
