/*
 * Connects the controls below the album with the scene model. After creation it waits until the
 * model is initialized, then creates the filter bar and subscribes to both sides: category changes
 * set up the bar, and the player's choices go back to the model.
 */
using Tarvo.Model.SealPictorialBook;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>The bar below the album, with its filters, its order and the visible side of the seals.</summary>
public sealed class OptionsPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    readonly OptionsView _view = new();
    /// <summary>
    /// Null until the wait in Initialize has ended.
    /// </summary>
    FilterSortPresenter _filterSortPresenter = null!;

    public OptionsPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        _filterSortPresenter = _view.CreateFilterSort();
        _filterSortPresenter.SetCanSwipe = _sceneModel.SetCanSwipe;
        _sceneModel
            .CurrentSealCategoryObservable.Subscribe(category =>
            {
                // The bar is told its category before it is initialized, so that it sets itself up
                // for the new tab.
                _filterSortPresenter.SetTabCategory((int)category);
                _filterSortPresenter.Initialize();
                _filterSortPresenter.SetSortBtnActive(!SceneModel.IsExtraCategory(category));
            })
            .AddTo(this);
        // A new filter or search word can bring seals back, so the selection starts again from the
        // whole album.
        _filterSortPresenter
            .ChangeFilterCommand.Merge(_filterSortPresenter.ChangeSearchWordCommand)
            .Subscribe(_ => _sceneModel.SetFilteredMasters())
            .AddTo(this);
        // A new order changes no membership, so the seals already filtered are only sorted again.
        _filterSortPresenter.ChangeOrderCommand.Subscribe(_ => _sceneModel.SetSortedMasters(_sceneModel.FilteredSeals)).AddTo(this);
        _view.ReverseToggleChangeValueObservable.Subscribe(isBack => _sceneModel.IsBackSide = isBack).AddTo(this);
    }
}
