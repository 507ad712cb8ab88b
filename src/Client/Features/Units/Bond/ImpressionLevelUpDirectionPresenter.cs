/*
 * Runs the bond animation in steps when the scene model asks for it. Both signals lead to Play,
 * which blocks input, shows the line, waits for a tap and then plays the change of hearts, moving
 * the small figure along through SDViewerModel. A real level-up takes the level from the selected
 * unit, while a replay brings its own.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Plays the animation for a new bond level, also when the player replays a line.</summary>
public sealed class ImpressionLevelUpDirectionPresenter : UnitScreenPresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly SDViewerModel _sdViewerModel;

    readonly ImpressionLevelUpDirectionView _view = new();
    readonly AnimatorPresenter _animatorPresenter;
    bool _isShowTapButton;

    public ImpressionLevelUpDirectionPresenter()
    {
        _animatorPresenter = new(_view.Animator);
        this.Put(_view).Place.Stretch();
    }

    protected override void Initialize()
    {
        _sceneModel
            .StartImpressionUpDirectionObservable.Subscribe(_ => Play(_sceneModel.SelectedUnit!.BondLevel, isReplay: false).Forget())
            .AddTo(this);
        _sceneModel.StartImpressionUpDirectionWithLevelObservable.Subscribe(level => Play(level, isReplay: true).Forget()).AddTo(this);
        _view.TapButtonObservable.Subscribe(_ => OnTap());
    }

    /// <summary>
    /// Lowering the flag is all a tap does; WaitTap polls it and then goes on.
    /// </summary>
    void OnTap() => _isShowTapButton = false;

    /// <summary>However it ends, ends the step too, and returns to the bond dialog.</summary>
    async Task Play(int level, bool isReplay)
    {
        try
        {
            _sceneModel.SetTapGuard(true);
            _view.Setup(_sceneModel.SelectedUnit!, level);
            _view.SetImpressionLevel(level);
            _view.Show();
            _sdViewerModel.SetMotionName(SDMotionEnum.GetWaitName);
            _view.PlayDirectionStartSE();
            _animatorPresenter.PlayAnimation(ImpressionLevelUpDirectionView.TapState);
            await Wait.Until(() => _animatorPresenter.EndState, Gone);
            await WaitTap();
            _view.PlayLevelUpSE();
            _animatorPresenter.PlayAnimation(ImpressionLevelUpDirectionView.LevelUpState);
            // LevelUpState runs on into StatusState, so the name is moved on for the wait for
            // EndState below.
            _animatorPresenter.SetStateName(ImpressionLevelUpDirectionView.StatusState);
            await _view.WaitAnimation();
            _sdViewerModel.SetMotionName(SDMotionEnum.GetWinName);
            await Wait.Until(() => _animatorPresenter.EndState, Gone);
        }
        finally
        {
            // Runs also when a wait is cancelled, so that neither the back action nor the
            // enhancement step stays behind. The view is touched only while this object still
            // exists.
            _sharedSceneModel.SetBackButtonAction(null, false);
            _sceneModel.EndEnhancement();
            if (!IsGone)
            {
                _view.Hide();
                _sceneModel.EndImpressionUpDirection(!isReplay).Forget();
            }
        }
    }

    /// <summary>The back key counts as a tap.</summary>
    async Task WaitTap()
    {
        _sharedSceneModel.SetBackButtonAction(OnTap, executeBaseAction: false);
        // The flag is raised before the guard is lifted, so a tap can't come first and be
        // overwritten.
        _view.SetTapButton(_isShowTapButton = true);
        _sceneModel.SetTapGuard(false);
        await Wait.While(() => _isShowTapButton, Gone);
        _sceneModel.SetTapGuard(true);
        _view.SetTapButton(false);
    }
}
