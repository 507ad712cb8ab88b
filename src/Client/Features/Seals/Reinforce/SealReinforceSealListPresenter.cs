/*
 * Passes the selection from SealListModel to SceneModel, which the improvement panel follows, and
 * rebuilds the list when the filter, order or search word changes. Each enable waits for
 * SceneModel, initializes the filter bar and then subscribes, with subscriptions that last while
 * this is enabled.
 */
using Tarvo.Model;
using Tarvo.Model.SealReinforce;
using Tarvo.Presenter.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Connects the list of seals, the bar above it, and the seal that the screen shows.</summary>
public sealed class SealReinforceSealListPresenter : BasePresenter
{
    [Inject]
    readonly SealListModel _sealListModel;

    [Inject]
    readonly SceneModel _sceneModel;

    readonly SealListPresenter _sealListPresenter = new();
    readonly FilterSortPresenter _filterSortPresenter = new();

    public SealReinforceSealListPresenter() => new SealReinforceSealListView(_sealListPresenter, _filterSortPresenter).Object.Add(this);

    protected override void OnEnabled() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        _filterSortPresenter.Initialize();
        _sealListModel.SelectedSealObservable.Subscribe(_sceneModel.ChangeSeal).WhileEnabled(this);
        // The mark is set only after the list reports that its setup has ended.
        _sealListPresenter
            .EndInitializeObservable.Where(static isEnd => isEnd)
            .Subscribe(_ => _sealListPresenter.MarkSelected(_sceneModel.SelectedSealObservable, _sceneModel.SelectedSeal))
            .WhileEnabled(this);
        // All three changes need the same rebuild. The flag marks it as the player's doing, and
        // FilteredSealsObservable leaves such rebuilds out.
        Observable
            .Merge(
                _filterSortPresenter.ChangeFilterCommand,
                _filterSortPresenter.ChangeOrderCommand,
                _filterSortPresenter.ChangeSearchWordCommand
            )
            .Subscribe(_ => _sealListModel.UpdateFilteredSeals(isFilterChange: true))
            .WhileEnabled(this);
    }
}
