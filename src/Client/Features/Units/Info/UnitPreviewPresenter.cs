/*
 * Turns events of the scene model into motions, fades and texts in the preview view. Initialize
 * connects the animation and gain streams, while the unit selection is connected only in
 * AfterShowTransition. The gains of a step wait until the enhancement is no longer running.
 */
using Mirel.MVRP.Interface;
using Tarvo.Model;
using Tarvo.View.UnitList;

namespace Tarvo.Presenter.UnitList;

/// <summary>Shows the selected unit's figure, plays the requested motions, and shows each step's gains after its animation.</summary>
public sealed class UnitPreviewPresenter : UnitScreenPresenter, IViewComponentAfterShowTransition, IViewComponentPrevHideTransition
{
    [Inject]
    readonly SDViewerModel _sdViewerModel;

    readonly UnitPreviewView _view = new();
    /// <summary>
    /// Holds one selection subscription at a time: a further AfterShowTransition replaces the
    /// earlier one, so a unit isn't handled twice.
    /// </summary>
    readonly SerialDisposable _selection = new();
    string _currentUnitCode = "";

    public UnitPreviewPresenter() => _view.Object.Add(this);

    protected override void Initialize()
    {
        _selection.AddTo(this);
        // The first value is dropped, so that only later changes move the figure between its
        // window and the front.
        _sceneModel.OnPlayingAttainmentUpAnimationObservable.Skip(1).Subscribe(_view.SetSDCameraActive).AddTo(this);
        _sceneModel.OnInAnimationSdMotionObservable.Subscribe(OnInAnimationSdMotion).AddTo(this);
        _sceneModel.OnEnhancementDiffCollectionObservable.Subscribe(added => OnEnhancementDiffCollection(added.Value)).AddTo(this);
    }

    /// <summary>Loads the first figure when the screen is ready, so that it doesn't delay the transition.</summary>
    public Task AfterShowTransition()
    {
        _selection.Disposable = SelectedUnits.Subscribe(OnChangeSelectedUnit);
        return Task.CompletedTask;
    }

    public Task PrevHideTransition()
    {
        _view.FadeOutSD();
        return Task.CompletedTask;
    }

    void OnChangeSelectedUnit(UnitDTO unit)
    {
        // Done before the check below, because the grade can change while the unit stays the same.
        // The figure is loaded again only for another unit code.
        _view.SetPedestalSprite(unit);
        if (unit.UnitCode == _currentUnitCode)
            return;
        _currentUnitCode = unit.UnitCode;
        _sdViewerModel.SetSDAssetName(unit.UnitMaster.SDName);
        _view.CreateSD(unit.UnitMaster.SDName).Forget();
    }

    /// <summary>An animation requests the waiting motion when it ends.</summary>
    void OnInAnimationSdMotion(string motionName)
    {
        _view.SetSDMotion(motionName);
        if (motionName == SDMotionEnum.GetWaitName)
            _view.FadeOutLargeSD();
    }

    void OnEnhancementDiffCollection(IReadOnlyList<string> texts)
    {
        // The texts leave the model at once, although showing them may still have to wait, so they
        // aren't left there for a later step.
        CreateEnhancedDiffs(texts).Forget();
        _sceneModel.RemoveEnhancementDiffCollection(texts);
    }

    async Task CreateEnhancedDiffs(IReadOnlyList<string> texts)
    {
        await Wait.While(() => _sceneModel.NowEnhancing, Gone);
        await _view.CreateEnhancedDiffs(texts);
    }
}
