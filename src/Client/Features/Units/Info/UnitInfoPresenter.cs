using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.UnitList;
using Tarvo.Shared;
using Tarvo.View.UnitList;

namespace Tarvo.Presenter.UnitList;

/// <summary>Shows the selected unit and what each growth step has brought it.</summary>
public sealed class UnitInfoPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly DetailDialogModel _detailDialogModel;

    readonly UnitInfoView _view = new();

    public UnitInfoPresenter() => _view.Object.Add(this);

    public Observable<Unit> MenuButtonObservable => _view.MenuButtonObservable;

    public void SetMenuOpen(bool isOpen) => _view.SetMenuOpen(isOpen);

    protected override void OnCreated() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        _sceneModel.SelectedUnitObservable.Subscribe(Show).AddTo(this);
        _sceneModel.OnEnhancementDiffObservable.Subscribe(texts => ShowDifferences(texts).Forget()).AddTo(this);
        _view.DetailButtonObservable.Subscribe(_ => OpenDetail());
        _view.FavoriteObservable.Subscribe(_ => _sceneModel.UpdateFavorite().Forget());
    }

    void Show(UnitDTO? unit)
    {
        if (unit is not null)
            _view.Show(unit);
    }

    async Task ShowDifferences(IReadOnlyList<string> texts)
    {
        await Wait.While(() => _sceneModel.NowEnhancing, Gone);
        _view.ShowDifferences(texts);
    }

    void OpenDetail()
    {
        _detailDialogModel.DialogPrefab = SharedDialogs.UnitDetail;
        _detailDialogModel.Unit = _sceneModel.SelectedUnit;
        ShowModelDialog(_detailDialogModel);
    }
}
