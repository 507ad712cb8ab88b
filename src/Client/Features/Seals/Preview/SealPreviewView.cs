/*
 * Builds the scene of the preview and keeps its state: the seal under a root that turns, a light,
 * and controls that fade as one. Initialize loads the seal and puts the root, the toggles and the
 * help text into their first state. RotateTarget then uses _gyroControl to choose between light
 * and seal, and _isBack to choose the limits. For the help text, the view only reports that time
 * is up or that something was turned; the presenter combines the two and calls the fades.
 */
using System.Numerics;
using Mirel.MVRP.View;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A seal that the player can turn and see from behind, with everything else hidden if they like.</summary>
public sealed partial class SealPreviewView : BaseView
{
    /// <summary>
    /// The front is seen at 180 degrees about y and the back at 0. RotLimitYList depends on this:
    /// 120 to 240 is 60 degrees to either side of the front, and outside 60 to 300 is the same
    /// around the back.
    /// </summary>
    static readonly Vector3 FRONT_SIDE_EULER_ANGLES = new(0, 180, 0);
    static readonly Vector3 BACK_SIDE_EULER_ANGLES = Vector3.Zero;

    readonly SceneObject _sealRoot = new("SealRoot");
    readonly Sticker _light = new("light", DrawLight, 0);
    readonly Gyro _gyro = new();
    readonly CustomToggle _sideToggle = Ui.Chip("裏を見る");
    readonly CustomToggle _switchControlToggle = Ui.Chip("傾ける");
    readonly CanvasGroup _switchControlLook = new();
    readonly CustomButton _finishButton = Ui.Quiet("戻る");
    readonly CustomButton _uiInactiveButton = Ui.Quiet("隠す");
    readonly CustomButton _uiActiveButton = new();
    readonly CanvasGroup _helpTextGroup = new();
    readonly Label _helpText = Ui.Text(Type.OnPicture with { Size = 30 });
    readonly SceneObject _controls = new("Controls");
    readonly ReactiveProperty<bool> _isOperated = new(false);
    readonly ReactiveProperty<bool> _isActiveHelpTextTimeLimit = new(false);
    /// <summary>
    /// Null until the seal has loaded. SideChange does nothing until then.
    /// </summary>
    SceneObject? _seal;
    Tween? _helpTextFade;
    bool _gyroControl,
        _gyroSupport,
        _isBack;
    /// <summary>
    /// Seconds counted towards HelpTextActiveLimitTime. The count rests while the time limit's flag
    /// is true.
    /// </summary>
    float _activeTime;

    public SealPreviewView()
    {
        Place.Stretch();
        _sealRoot.Place.At(0, 30);
        _light.Place.Sized(1300, 1300).At(0, 30);
        _switchControlToggle.With(_switchControlLook);

        // The image can't be seen but gives the button its area. The button is put beside
        // _controls, not into it, or it would fade out with the controls that it has to bring
        // back.
        _uiActiveButton.With(new Image { Color = SKColors.Transparent }).Placed(p => p.Stretch()).Hidden();
        _controls.Place.Stretch();
        _controls.Add(new CanvasGroup());
        // Moving and scaling are turned off in both directions, which leaves only the fade.
        Controls = Object.Add(
            new ViewComponent(
                new ComponentChild(_controls)
                {
                    InMove = ComponentChild.MoveTo.None,
                    InScale = ComponentChild.ScaleTo.None,
                    OutMove = ComponentChild.MoveTo.None,
                    OutScale = ComponentChild.ScaleTo.None,
                    Duration = .2f,
                }
            )
        );
        _helpText.With(_helpTextGroup).OnScreen(460, 72, 1000, 60, LayoutAlign.UpperCenter);
        this.With(_gyro)
            .Put(
                Ui.Desk(),
                _light,
                _sealRoot,
                _controls.Put(
                    _helpText,
                    _uiInactiveButton.OnScreen(1648, 40, 220, 72, LayoutAlign.UpperRight),
                    _sideToggle.OnScreen(52, 936, 280, 84, LayoutAlign.LowerLeft),
                    _switchControlToggle.OnScreen(356, 936, 280, 84, LayoutAlign.LowerLeft),
                    _finishButton.OnScreen(1528, 920, 340, 112, LayoutAlign.LowerRight)
                ),
                _uiActiveButton
            );
    }

    static void DrawLight(SKCanvas c, SKRect r) =>
        c.DrawOval(
            r.MidX,
            r.MidY,
            r.Width / 2,
            r.Height / 2,
            Ink.Glow(new(r.MidX, r.MidY), r.Width / 2, SKColors.White.Fade(.6f), Palette.Haze.Fade(.35f), Palette.Haze.Fade(0))
        );

    /// <summary>Everything but the seal. It can fade out and in.</summary>
    public ViewComponent Controls { get; }

    /// <summary>The help texts. The last one is for devices without a tilt sensor.</summary>
    public string GyroOperationHelpText { get; init; } = "パソコンを傾けると光が動きます";
    public string SwipeOperationHelpText { get; init; } = "ドラッグするとシールが回ります";
    public string NotGyroSupportText { get; init; } = "このパソコンは傾きを読み取れません";
    public float HelpTextActiveLimitTime { get; init; } = 3;
    public float HelpTextFadeTime { get; init; } = .3f;

    public Observable<bool> SideChangeToggleObservable => _sideToggle.Changed;
    public Observable<bool> SwitchControlToggleObservable => _switchControlToggle.Changed;
    public Observable<Unit> FinishButtonObservable => _finishButton.Clicked;
    public Observable<Unit> UIInactiveButtonObservable => _uiInactiveButton.Clicked;
    public Observable<Unit> UIActiveButtonObservable => _uiActiveButton.Clicked;
    public Observable<Vector3> GyroObservable => _gyro.GyroObservable;
    public Observable<bool> IsActiveHelpTextTimeLimitObservable => _isActiveHelpTextTimeLimit;
    public Observable<bool> IsOperatedObservable => _isOperated;

    /// <summary>Whether the player has turned the seal or the light.</summary>
    public bool IsOperated
    {
        get => _isOperated.Value;
        set => _isOperated.Value = value;
    }

    public async Task Initialize(SealMaster master, bool gyroControl, bool gyroSupport)
    {
        // If there is no template, only the seal is missing: the toggles and the help text below
        // are still set up.
        if (await LoadPrefabAsset(master.ThreeDName, Gone) is { } template && !IsGone)
        {
            // The root shows the seal's front while it is turned by 180 degrees, so the seal is in it the other way round.
            var turned = new SceneObject("Turned");
            // For the front, the root's 180 and this 180 add up to a full turn. For the back the
            // root is at 0, so this half turn remains and shows the other side.
            turned.Place.LocalRotation = FRONT_SIDE_EULER_ANGLES;
            turned.Place.LocalScale = new(1.4f, 1.4f, 1);
            _sealRoot.Put(turned);
            _seal = vInstantiate(template, turned);
        }
        _sealRoot.Place.LocalRotation = FRONT_SIDE_EULER_ANGLES;
        (_isBack, _gyroSupport) = (false, gyroSupport);
        // Set without a notification, as a change would reach the presenter like a click and write
        // the setting again.
        _switchControlToggle.SetWithoutNotify(gyroControl);
        _switchControlToggle.SwitchGameObject(gyroControl);
        _switchControlToggle.Disable = !gyroSupport;

        _switchControlLook.Alpha = gyroSupport ? 1 : .5f;
        Take(gyroControl);
    }

    // --- controls

    public void ChangeControl(bool gyroControl)
    {
        Take(gyroControl);
        _sideToggle.IsOn = false;
        // Called directly, not left to the toggle's event, so that a seal dragged askew while the
        // toggle was off returns to the front as well. If the event has already started a turn,
        // SideChange kills it and starts anew.
        SideChange(false);
    }

    /// <summary>
    /// Setting both flags to false also brings the help text back, because the presenter shows it
    /// until both are true again.
    /// </summary>
    void Take(bool gyroControl)
    {
        _gyroControl = gyroControl;
        _helpText.Text = gyroControl ? GyroOperationHelpText : SwipeOperationHelpText;
        (_isActiveHelpTextTimeLimit.Value, IsOperated) = (false, false);
    }

    public void ShowNotGyroSupport()
    {
        _switchControlToggle.SetWithoutNotify(false);
        ResetHelpTextActiveTimer();
        _helpText.Text = NotGyroSupportText;
        // Starts the time limit again for this message. IsOperated stays as it is: if the player
        // has already turned something, the message goes when the time is up, otherwise it also
        // waits for the first turn.
        _isActiveHelpTextTimeLimit.Value = false;
    }

    /// <summary>Toggles the cover that brings hidden controls back on a tap anywhere.</summary>
    public void ChangeUIActiveButtonActive() => _uiActiveButton.Object.Active = !_uiActiveButton.Object.ActiveSelf;

    // --- help

    public void ResetHelpTextActiveTimer() => _activeTime = 0;

    public void ShowHelpText() => FadeHelpText(1);

    public void HideHelpText() => FadeHelpText(0);

    void FadeHelpText(float alpha)
    {
        // Two fades at once would both write the same alpha, for example when the text is shown
        // again while it is still fading out.
        _helpTextFade?.Kill();
        _helpTextFade = _helpTextGroup.FadeTo(alpha, HelpTextFadeTime);
    }

    protected override void OnFrame()
    {
        // The time is added only while the flag is false. With a limit of 3 and frames of .5
        // seconds, the sixth frame reaches 3 and sets the flag.
        if (_isActiveHelpTextTimeLimit.Value || (_activeTime += Time.Delta) < HelpTextActiveLimitTime)
            return;
        // Take clears only the flag, so the count must already be at 0 for the next text to get
        // its full time.
        _activeTime = 0;
        _isActiveHelpTextTimeLimit.Value = true;
    }

    protected override void OnDestroyed()
    {
        // Both tweens write to objects of this view, so they must not outlive it.
        _helpTextFade?.Kill();
        _turning?.Kill();
        base.OnDestroyed();
    }
}
