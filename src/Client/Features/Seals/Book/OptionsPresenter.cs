using Mirel.Engine;
using R3;
using Tarvo.Model.SealPictorialBook;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>The bar below the album: what is to be seen, in which order, and from which side.</summary>
public sealed class OptionsPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    readonly FilterSortPresenter _filterSortPresenter = new();
    readonly CustomToggle _reverseToggle = Ui.Chip("うらを見る");

    public OptionsPresenter() =>
        new SceneObject("Options")
            .Put(_reverseToggle.Spot(0, 0, 230, 64), _filterSortPresenter.Spot(256, 0, FilterSortView.Width, FilterSortView.Height))
            .Add(this);

    protected override void OnCreated() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        _filterSortPresenter.SetCanSwipe = _sceneModel.SetCanSwipe;
        _sceneModel
            .CurrentSealCategoryObservable.Subscribe(category =>
            {
                _filterSortPresenter.SetTabCategory((int)category);
                _filterSortPresenter.Initialize();
                _filterSortPresenter.SetSortBtnActive(!SceneModel.IsExtraCategory(category));
            })
            .AddTo(this);
        _filterSortPresenter
            .ChangeFilterCommand.Merge(_filterSortPresenter.ChangeSearchWordCommand)
            .Subscribe(_ => _sceneModel.SetFilteredMasters())
            .AddTo(this);
        _filterSortPresenter.ChangeOrderCommand.Subscribe(_ => _sceneModel.SetSortedMasters(_sceneModel.FilteredSeals)).AddTo(this);
        _reverseToggle.Changed.Subscribe(isBack => _sceneModel.IsBackSide = isBack).AddTo(this);
    }
}
