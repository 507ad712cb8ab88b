/*
 * Connects the view of a seal preview with the player's input and settings. Initialize hands the
 * view its seal and the tilt settings; after that, OnFrame passes on drags while tilt control is
 * off, and the view's gyro events pass on tilts. Both go to RotateTarget and mark the view as
 * operated, which helps to decide when the help text fades. SetHidden hides and shows the
 * controls, one change at a time.
 */
using System.Numerics;
using Mirel.MVRP.View;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lets the player turn a seal in space. The caller removes it when the player has finished.</summary>
public sealed class SealPreviewPresenter : BasePresenter
{
    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    readonly SealPreviewView _view = new();
    ViewComponent? _viewComponent;
    Vector2 _lastTouchPos;
    bool _isHideUI,
        _playingAnimation,
        _isTouch;

    public SealPreviewPresenter()
    {
        _view.Object.Add(this);
        SetUp(_view.Controls);
    }

    public Observable<Unit> FinishButtonObservable => _view.FinishButtonObservable;

    /// <summary>Sets the components that are hidden while the player wants to see only the seal.</summary>
    public void SetUp(ViewComponent viewComponent) => _viewComponent = viewComponent;

    public void Initialize(SealMaster master) =>
        _view.Initialize(master, _playerConfigModel.GyroControl, _playerConfigModel.GyroSupport).Forget();

    protected override void OnCreated()
    {
        _view.SideChangeToggleObservable.Subscribe(_view.SideChange);
        _view.SwitchControlToggleObservable.Subscribe(OnClickSwitchControlToggle);
        _view.UIInactiveButtonObservable.Subscribe(_ => OnClickUIInactiveButton());
        _view.UIActiveButtonObservable.Subscribe(_ => OnClickUIActiveButton());
        _view.GyroObservable.Subscribe(OnChangeValueByGyro).AddTo(this);
        // The text goes only when both are true. A player who drags after one second still sees it
        // until the time limit, and one who does nothing sees it until the first drag or tilt.
        _view
            .IsOperatedObservable.CombineLatest(_view.IsActiveHelpTextTimeLimitObservable, static (isOperated, isTimeOver) =>
                !(isOperated && isTimeOver)
            )
            .Subscribe(OnChangeIsActiveHelpText)
            .AddTo(this);
    }

    protected override void OnEnabled() => Stage.Current.Input.UseTouches().WhileEnabled(this);

    // --- turning

    protected override void OnFrame()
    {
        if (!_playerConfigModel.GyroControl)
            SwipeForSmartPhone();
    }

    /// <summary>The mouse counts as a finger.</summary>
    void SwipeForSmartPhone()
    {
        // Only the first finger turns the seal. Without a touch there is nothing to do.
        if (Stage.Current.Input.Touches is not [var touch, ..])
            return;
        if (touch.Phase == TouchPhase.Began)
            BeginTouch(touch.Position);
        else
            FollowingTouch(touch.Position);
    }

    public void BeginTouch(Vector2 touchPos) => (_lastTouchPos, _isTouch) = (touchPos, true);

    public void FollowingTouch(Vector2 touchPos)
    {
        // A finger may be down before a beginning was seen. Its first step would then be measured
        // from (0, 0) and make the seal jump.
        if (!_isTouch)
            return;
        _view.IsOperated = true;
        _view.RotateTarget(touchPos, _lastTouchPos);
        // The next step is measured from here: positions 100, 110 and 125 give steps of 10 and 15,
        // not 10 and 25.
        _lastTouchPos = touchPos;
    }

    void OnChangeValueByGyro(Vector3 angle)
    {
        _view.IsOperated = true;
        _view.RotateTarget(new(angle.X, angle.Y), Vector2.Zero);
    }

    void OnClickSwitchControlToggle(bool gyroControl)
    {
        if (!_playerConfigModel.GyroSupport)
        {
            _view.ShowNotGyroSupport();
            return;
        }
        // ChangeControl clears the time limit's flag but not the seconds counted so far, so
        // without this the new text could run out early.
        _view.ResetHelpTextActiveTimer();
        _playerConfigModel.SetGyroControl(gyroControl);
        _view.ChangeControl(_playerConfigModel.GyroControl);
    }

    void OnChangeIsActiveHelpText(bool isActive)
    {
        if (isActive)
            _view.ShowHelpText();
        else
            _view.HideHelpText();
    }

    // --- hiding everything else

    void OnClickUIInactiveButton() => SetHidden(true).Forget();

    void OnClickUIActiveButton() => SetHidden(false).Forget();

    async Task SetHidden(bool isHidden)
    {
        if (_isHideUI == isHidden || _playingAnimation)
            return;
        (_isHideUI, _playingAnimation) = (isHidden, true);
        // A double click mustn't undo this.
        Stage.Current.Input.RenewFront();
        // If the fade throws, the flag must still be cleared, or SetHidden would ignore all later
        // clicks.
        try
        {
            await (isHidden ? HideComponents() : ShowComponents());
            // This is a toggle, so it must run once for each change. The check of _isHideUI keeps
            // hiding and showing in turn, and waiting for the fade keeps the cover away until the
            // controls are gone.
            _view.ChangeUIActiveButtonActive();
        }
        finally
        {
            _playingAnimation = false;
        }
    }

    public Task HideComponents() => _viewComponent?.HideComponents() ?? Task.CompletedTask;

    public Task ShowComponents() => _viewComponent?.ShowComponents() ?? Task.CompletedTask;
}
