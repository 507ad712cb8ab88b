/*
 * Waits for the scene model's flag to turn true, plays the view's animation for the selected unit,
 * and sets the flag back to false. While the clip runs, its two events switch the figure's motion
 * through the scene model.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Plays the animation of a new star when the scene model requests it, and always reports its end.</summary>
public sealed class AttainmentUpAnimationPresenter : UnitScreenPresenter
{
    readonly AttainmentUpAnimationView _view = new();

    public AttainmentUpAnimationPresenter() => this.Put(_view).Place.Stretch();

    protected override void Initialize()
    {
        // The false that Play sends at its end is filtered out here, so it doesn't start another
        // run.
        _sceneModel
            .OnPlayingAttainmentUpAnimationObservable.Where(static isPlaying => isPlaying)
            .Subscribe(_ => Play().Forget())
            .AddTo(this);
        _view.OnPlayWinMotionObservable.Subscribe(_ => _sceneModel.SetInAnimationSdMotion(SDMotionEnum.GetWinName));
        _view.OnPlayNormalMotionObservable.Subscribe(_ => _sceneModel.SetInAnimationSdMotion(SDMotionEnum.GetWaitName));
    }

    async Task Play()
    {
        try
        {
            var unit = _sceneModel.SelectedUnit!;
            await _view.Initialize(unit.AttainmentCount, unit.UnitMaster.SpecialCutinName);
            // This object may have gone while the picture was loading, so check before the view is
            // activated.
            Gone.ThrowIfCancellationRequested();
            _view.PlayAnimation();
            await Wait.While(() => _view.IsPlaying, Gone);
            _view.StopAnimation();
        }
        finally
        {
            // AttainmentUpPresenter waits for this flag to fall. In a finally block it does so
            // even when loading fails or the wait is cancelled.
            _sceneModel.SetPlayingAttainmentUpAnimation(false);
        }
    }
}
