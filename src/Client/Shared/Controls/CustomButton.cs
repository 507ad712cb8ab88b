using SkiaSharp;
using Tarvo.Data.Container;

namespace Tarvo.Shared;

/// <summary>The button of nearly every screen: it plays sounds, can be held, and reports presses while it is locked.</summary>
public class CustomButton : Button
{
    /// <summary>The same values as <see cref="SystemSEData.Kind"/>. FREE is the button's own clip.</summary>
    public enum SE_TYPE
    {
        NONE = 0,
        DECIDE = 1,
        CLOSE = 2,
        CANCEL = 3,
        SELECT = 4,
        LOCK = 5,
        FREE = 6,
        SELECT_CHARA = 7,
    }

    readonly ReactiveProperty<bool> _hold = new();
    readonly Signal _onPointerClickWhenNotInteractable = new();
    CancellationTokenSource? _holdWait;
    bool _disable;

    public SE_TYPE SeTypeValue { get; set; }

    /// <summary>For presses while the button is locked, and for clicks while <see cref="Disable"/> is set.</summary>
    public SE_TYPE NotInteractableSETypeValue { get; set; } = SE_TYPE.CANCEL;

    /// <summary>Plays the sounds; by default the nearest source above the button.</summary>
    public AudioSource? Audio { get; set; }

    /// <summary>The available sounds; by default those that all controls share.</summary>
    public SystemSEData? SEData { get; set; }
    public AudioClip? FreeSEClip { get; set; }

    /// <summary>The label that changes its colour while the button is locked.</summary>
    public Label? ColorChangeText { get; set; }
    public SKColor TextDefaultColor { get; set; } = SKColors.White;
    public SKColor TextDisableColor { get; set; } = new(200, 200, 200, 128);
    public bool ActiveDisableImageColor { get; set; }
    public SKColor DisableImageColor { get; set; } = new(200, 200, 200, 128);

    /// <summary>Whether the button looks and sounds locked, but can still be clicked to explain why it doesn't work.</summary>
    public bool Disable
    {
        get => _disable;
        set
        {
            if (_disable == value)
                return;
            _disable = value;
            Feedback?.Show(State);
        }
    }

    public bool SEMute { get; set; }

    /// <summary>Whether a new sound stops the one that is still playing.</summary>
    public bool PreventOverlap { get; set; }

    /// <summary>Replaces the next sound, once.</summary>
    public SE_TYPE? NextSeTypeValue { get; set; }

    /// <summary>Milliseconds of real time until a press counts as holding.</summary>
    public int HoldStartWaitMilliSec { get; set; } = 650;

    public bool Hold
    {
        get => _hold.Value;
        set => _hold.Value = value;
    }

    public Observable<bool> HoldObservable => _hold;

    public Observable<Unit> OnPointerClickWhenNotInteractableObservable() => _onPointerClickWhenNotInteractable;

    /// <summary>Sends <see cref="Disable"/> with each click.</summary>
    public Observable<bool> OnClickAsObservableWithDisableFlag() => Clicked.Select(_ => Disable);

    /// <summary>Replaces the button's next sound with a clip.</summary>
    public void SetNextSe(AudioClip audioClip) => (NextSeTypeValue, FreeSEClip) = (SE_TYPE.FREE, audioClip);

    public static AudioSource? GetAudioSource(SceneObject? parent) => parent?.GetInParents<AudioSource>();

    protected override void OnStarted()
    {
        Audio ??= GetAudioSource(Object.Parent);
        Clicked.Subscribe(_ => PlayClickSE()).AddTo(this);
    }

    void PlayClickSE()
    {
        if (SeTypeValue == SE_TYPE.NONE)
            return;
        if (Audio is null)
            Log.Error(SystemSound.NoSource);
        PlaySEInternal(SeTypeValue);
    }

    void PlaySEInternal(SE_TYPE type)
    {
        if (type == SE_TYPE.NONE || SEMute || Audio is null)
            return;
        var played = NextSeTypeValue ?? (Disable ? NotInteractableSETypeValue : type);
        NextSeTypeValue = null;
        if (PreventOverlap)
            Audio.Stop();
        if ((played == SE_TYPE.FREE ? FreeSEClip : (SEData ?? SystemSounds.Data).GetSeData((SystemSEData.Kind)played)) is { } clip)
            Audio.PlayOneShot(clip);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        WaitForHold(Tasks.Renew(ref _holdWait, Gone).Token).Forget();
        if (Interactable)
            return;
        _onPointerClickWhenNotInteractable.Send();
        PlaySEInternal(NotInteractableSETypeValue);
    }

    async Task WaitForHold(CancellationToken token)
    {
        await Wait.Delay(HoldStartWaitMilliSec, unscaled: true, token: token);
        _hold.Value = true;
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        EndHold();
    }

    void EndHold()
    {
        _holdWait?.Cancel();
        _hold.Value = false;
    }

    /// <summary>A button that disappears while it is pressed gets no release.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        EndHold();
    }

    protected override void OnStateChanged(ControlState state)
    {
        if (!Object.ActiveInTree || state is not (ControlState.Disabled or ControlState.Normal))
            return;
        var locked = !Interactable;
        if (ColorChangeText is not null)
            ColorChangeText.Color = locked ? TextDisableColor : TextDefaultColor;
        if (ActiveDisableImageColor && Get<Image>() is { } image)
            image.Color = locked ? DisableImageColor : SKColors.White;
    }
}
