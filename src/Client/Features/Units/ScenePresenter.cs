using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Interface;
using R3;
using Tarvo.Data.Enum.Scene;
using Tarvo.Model;
using Tarvo.Model.UnitList;
using Tarvo.Shared;
using Tarvo.View.UnitList;

namespace Tarvo.Presenter.UnitList;

/// <summary>The unit screen. Whatever has grown on it is sent before the player is somewhere else.</summary>
public sealed class ScenePresenter : BasePresenter, IViewComponentPrevHideTransition
{
    /// <summary>After these the game starts anew, and the server would refuse anything.</summary>
    static readonly ServerConfigModel.RESPONSE_STATUS_KIND[] _irreversibleError =
    [
        ServerConfigModel.RESPONSE_STATUS_KIND.UPDATE_MASTER_VERSION,
        ServerConfigModel.RESPONSE_STATUS_KIND.DATE_CHANGED_ERROR,
    ];

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly ServerConfigModel _serverConfigModel;

    readonly UnitListMainView _view = new();
    long _shownUnit;
    bool _isQuit;

    public ScenePresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _sharedSceneModel.ShowHeader(true);
        _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.UnitList);
        _unitListModel.Initialize(SceneCodes.UnitList, _sceneModel.FirstSelectUnit);
        _sceneModel.Initialize();
        _view.Menu.Initialize();
        _view.Info.MenuButtonObservable.Subscribe(_ => _view.Menu.Toggle());
        _view.Menu.IsOpenObservable.Subscribe(_view.Info.SetMenuOpen).AddTo(this);
        _sceneModel.NowEnhancingObservable.Subscribe(_view.TapGuard.SetActiveTapGuard).AddTo(this);
        _sceneModel.SelectedUnitObservable.Subscribe(unit => OnChangeUnit(unit?.Id ?? 0)).AddTo(this);
    }

    void OnChangeUnit(long id)
    {
        if (id == 0 || id == _shownUnit)
            return;
        if (_shownUnit != 0)
            _sceneModel.CallEnhancementAPI(false, false).Forget();
        _shownUnit = id;
    }

    public async Task PrevHideTransition()
    {
        if (_isQuit || _irreversibleError.Contains(_serverConfigModel.ResponseStatusKind))
            return;
        try
        {
            await _sceneModel.CallEnhancementAPI(false, GetLoadingSceneCode() == nameof(SceneCodes.Title));
        }
        catch (ConnectionErrorException)
        {
            // The player was told, and the unit is as the server knows it: no reason to stay.
        }
    }

    protected override void OnDisabled()
    {
        _unitListModel.EndScene();
        _sceneModel.Dispose();
    }

    protected override void OnAppQuit()
    {
        _isQuit = true;
        _sceneModel.CallEnhancementAPI(false, true).Forget();
    }
}
