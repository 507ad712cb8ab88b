using Mirel.MVRP;
using Mirel.MVRP.Interface;
using Tarvo.Model;
using Tarvo.Model.UnitList;
using Tarvo.View.UnitList;

namespace Tarvo.Presenter.UnitList;

/// <summary>The unit screen. Sends the units' enhancements before the player leaves it.</summary>
public sealed class ScenePresenter : BasePresenter, IViewComponentPrevHideTransition
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    readonly SerialDisposable _tapGuard = new();
    bool _isQuit;

    public ScenePresenter() => new UnitListMainView().Object.Add(this);

    protected override void OnCreated()
    {
        _sharedSceneModel.ShowHeader(true);
        _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.UnitList);
        _unitListModel.Initialize(SceneCodes.UnitList, _sceneModel.FirstSelectUnit);
        _sceneModel.Initialize();
        _sceneModel.NowEnhancingObservable.Merge(_sceneModel.SetTapGuardObservable).Subscribe(SetTapGuard).AddTo(this);
    }

    /// <summary>Sets the guard that all steps and animations of the screen share. It blocks the back key too.</summary>
    void SetTapGuard(bool isActive) => _tapGuard.Disposable = isActive ? HoldScreen() : null;

    /// <summary>
    /// Sends the enhancements. If the server refuses them, the player leaves all the same: they have seen the message, and the unit is back
    /// in the server's state. They are sent even if another call has already reported that the date has changed.
    /// </summary>
    public Task PrevHideTransition() =>
        _isQuit
            ? Task.CompletedTask
            : _sceneModel.TrySendEnhancement(totalPowerSyncFlag: GetLoadingSceneCode() == nameof(SceneCodes.Title));

    protected override void OnEnabled() => Stage.Current.Quitting += SendAtTheEnd;

    protected override void OnDisabled()
    {
        Stage.Current.Quitting -= SendAtTheEnd;
        _unitListModel.EndScene();
        _sceneModel.Dispose();
    }

    /// <summary>The program waits for these tasks before it ends.</summary>
    void SendAtTheEnd(List<Task> tasks)
    {
        _isQuit = true;
        tasks.Add(_sceneModel.TrySendEnhancement(totalPowerSyncFlag: true));
    }
}
