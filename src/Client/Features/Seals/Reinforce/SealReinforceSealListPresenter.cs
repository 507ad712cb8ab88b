using Mirel.Engine;
using R3;
using Tarvo.Model;
using Tarvo.Model.SealReinforce;
using Tarvo.Presenter.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Brings together the list of seals, the bar above it and the seal that the screen shows.</summary>
public sealed class SealReinforceSealListPresenter(SealListPresenter sealListPresenter, FilterSortPresenter filterSortPresenter)
    : BasePresenter
{
    [Inject]
    readonly SealListModel _sealListModel;

    [Inject]
    readonly SceneModel _sceneModel;

    protected override void OnEnabled() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        filterSortPresenter.Initialize();
        _sealListModel.SelectedSealObservable.Subscribe(_sceneModel.ChangeSeal).WhileEnabled(this);
        sealListPresenter.EndInitializeObservable.Where(static isEnd => isEnd).Subscribe(_ => MarkSelected()).WhileEnabled(this);
        Observable
            .Merge(
                filterSortPresenter.ChangeFilterCommand,
                filterSortPresenter.ChangeOrderCommand,
                filterSortPresenter.ChangeSearchWordCommand
            )
            .Subscribe(_ => _sealListModel.UpdateFilteredSeals(isFilterChange: true))
            .WhileEnabled(this);
    }

    void MarkSelected()
    {
        foreach (var row in sealListPresenter.Rows)
        foreach (var frame in row.Object.GetAllInChildren<SealListItemFrame_SingleSelectPresenter>(inactive: true))
            frame.SubscribeSelectedSeal(_sceneModel.SelectedSealObservable, _sceneModel.SelectedSeal);
    }
}
