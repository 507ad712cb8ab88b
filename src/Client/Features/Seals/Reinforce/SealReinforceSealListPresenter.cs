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
        sealListPresenter.EndInitializeObservable.Where(static isEnd => isEnd).Subscribe(_ => BringIn().Forget()).WhileEnabled(this);
        Observable
            .Merge(
                filterSortPresenter.ChangeFilterCommand,
                filterSortPresenter.ChangeOrderCommand,
                filterSortPresenter.ChangeSearchWordCommand
            )
            .Subscribe(_ => _sealListModel.UpdateFilteredSeals(isFilterChange: true))
            .WhileEnabled(this);
    }

    /// <summary>The seals come in as waves from the upper left corner.</summary>
    async Task BringIn()
    {
        MarkSelected();
        var columns = sealListPresenter.HorizontalCount;
        var coming = new List<ListItemAnimationPresenter>();
        foreach (var (row, line) in sealListPresenter.Rows.Select(static (row, i) => (row, i)))
        foreach (var frame in row.Object.GetAllInChildren<SealListItemFrame_SingleSelectPresenter>())
        {
            var view = new ListItemAnimationView { Type = ListItemAnimationView.AnimationType.FadeIn };
            frame.Object.Add(new CanvasGroup());
            frame.Object.Add(view);
            coming.Add(new ListItemAnimationPresenter(view) { ListAnimationIndex = coming.Count % columns + line });
        }
        await Wait.Delay(100, token: Gone);
        coming.ForEach(static cell => cell.StartAnimation());
    }

    void MarkSelected()
    {
        foreach (var row in sealListPresenter.Rows)
        foreach (var frame in row.Object.GetAllInChildren<SealListItemFrame_SingleSelectPresenter>(inactive: true))
            frame.SubscribeSelectedSeal(_sceneModel.SelectedSealObservable, _sceneModel.SelectedSeal);
    }
}
