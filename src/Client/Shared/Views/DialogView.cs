using System.Numerics;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>
/// The base of every dialog's view. It fills the screen, and its body comes and goes; a dialog only says what its body is.
/// </summary>
public abstract class DialogView : BaseView
{
    public enum ANIMATION_TYPE
    {
        /// <summary>Grows in the middle.</summary>
        Center,

        /// <summary>Slides in from the right edge.</summary>
        Right,
    }

    protected const float AnimationDuration = 0.15f;

    protected readonly CanvasGroup viewBaseCanvasGroup = new();
    ANIMATION_TYPE _animationType;
    SceneObject? _dialogBody;
    readonly List<Tween> _showing = [];

    CanvasGroup? _dusk;
    Tween? _covering;
    bool _isCovered;

    /// <summary>How much of the dialog is seen: as it comes and goes, and as others lie over it.</summary>
    float _shown = 1,
        _uncovered = 1;

    protected DialogView()
    {
        this.With(viewBaseCanvasGroup);
        Place.Stretch();
    }

    /// <summary>The panel, which moves and scales.</summary>
    protected SceneObject DialogBody => _dialogBody ?? throw new InvalidOperationException($"{GetType().Name} has no body.");

    /// <summary>What the back key does in a dialog where it isn't to press the cancel button.</summary>
    internal Action? CloseRequested { get; set; }

    /// <summary>The back key does nothing while this dialog is on top, and isn't heard either.</summary>
    internal bool RefusesBackKey { get; set; }

    /// <summary>Ends a dialog that has no cancel button, for the caller that waits for it.</summary>
    internal Action? CloseWithoutButton { get; set; }

    /// <summary>Has the keyboard as soon as the dialog is open, where writing is what it is for.</summary>
    protected TextField? FirstField { get; init; }

    /// <summary>False for one that stands beside the dialog before it, which stays in use.</summary>
    internal virtual bool CoversOthers => true;

    /// <summary>Says what the dialog looks like.</summary>
    protected void Body(SceneObject dialogBody, ANIMATION_TYPE animationType = ANIMATION_TYPE.Center)
    {
        (_dialogBody, _animationType) = (dialogBody, animationType);
        dialogBody.Add(new PaintedAside());
        if (animationType != ANIMATION_TYPE.Right)
        {
            Object.Put(dialogBody);
            return;
        }
        // In a wide window it still stands at what it belongs to, not far away at the edge. The rim lies outside its box and needs room.
        dialogBody.Place.Pin(1, .5f);
        var side = new SceneObject("Side").Put(dialogBody);
        side.Place.Sized(Screen.ReferenceWidth - 40, 0);
        Object.Put(side);
    }

    protected override void OnEnabled()
    {
        InitAnimation();
        ShowAnimation();
    }

    /// <summary>Back to where the dialog comes from.</summary>
    protected void InitAnimation()
    {
        Shown = 0;
        viewBaseCanvasGroup.Interactable = false;
        var body = DialogBody.Place;
        if (_animationType == ANIMATION_TYPE.Right)
            body.AnchoredPosition = new Vector2(body.SizeDelta.X, 0);
        else
            (body.AnchoredPosition, body.LocalScale) = (new Vector2(0, -100), new Vector3(.5f));
    }

    public void ShowAnimation() => ShowAnimationAsync().Forget();

    public async Task ShowAnimationAsync()
    {
        var body = DialogBody.Place;
        StopShowing();
        _showing.Add(FadeTo(1).Ease(Ease.OutCubic));
        _showing.Add(
            Tweens.To(() => body.AnchoredPosition, v => body.AnchoredPosition = v, Vector2.Zero, AnimationDuration).Ease(Ease.OutCubic)
        );
        if (_animationType == ANIMATION_TYPE.Center)
            _showing.Add(Tweens.To(() => body.LocalScale, v => body.LocalScale = v, Vector3.One, AnimationDuration).Ease(Ease.OutCubic));
        var showing = _showing.ToArray();
        await Task.WhenAll(showing.Select(t => t.Unscaled().With(this).ToTask()).ToArray());
        if (!_showing.SequenceEqual(showing))
            return;
        viewBaseCanvasGroup.Interactable = true;
        FirstField?.Focus();
    }

    /// <summary>A dialog that is closed while it opens doesn't come back to life.</summary>
    void StopShowing()
    {
        foreach (var tween in _showing)
            tween.Kill();
        _showing.Clear();
    }

    public async Task HideAnimation()
    {
        StopShowing();
        viewBaseCanvasGroup.Interactable = false;
        await FadeTo(0).Unscaled().With(this);
    }

    float Shown
    {
        get => _shown;
        set
        {
            _shown = value;
            viewBaseCanvasGroup.Alpha = _shown * _uncovered;
        }
    }

    ValueTween<float> FadeTo(float value) => Tweens.To(() => Shown, v => Shown = v, value, AnimationDuration);

    /// <summary>
    /// Another dialog lies over this one, or no longer. A sheet steps back until it is on top again; a dialog that fills the screen would
    /// leave a hole, so it darkens instead.
    /// </summary>
    internal void Cover(bool isCovered)
    {
        if (_isCovered == isCovered)
            return;
        _isCovered = isCovered;
        _covering?.Kill();
        var (room, body) = (Place.Size, DialogBody.Place.Size);
        if (_dusk is null && isCovered && body.X > room.X * .98f && body.Y > room.Y * .98f)
            this.Put(
                _dusk = new CanvasGroup { Alpha = 0 }
                    .With(Ui.Shade())
                    .Placed(static p => p.Stretch())
                    .Named("Dusk")
            );
        _covering = _dusk is { } dusk
            ? dusk.FadeTo(isCovered ? 1 : 0, AnimationDuration).Unscaled()
            : Tweens.To(() => _uncovered, SetUncovered, isCovered ? 0 : 1, AnimationDuration).Unscaled().With(this);
        if (_dusk is not null)
            _dusk.BlocksHits = isCovered;
        else
            viewBaseCanvasGroup.BlocksHits = !isCovered;

        void SetUncovered(float value)
        {
            _uncovered = value;
            Shown = _shown;
        }
    }

    /// <summary>
    /// The back key was pressed while this dialog is on top. It presses the dialog's own cancel or close button, so it does no more and no
    /// less than that button, and nothing while the button is locked. The action, which removes the dialog, is for those that nobody waits for.
    /// </summary>
    public virtual async Task OnBackKey(Action action)
    {
        if (CloseRequested is { } requested)
            requested();
        else if (CancelButton() is { } button)
            PressQuietly(button);
        else if (CloseWithoutButton is { } close)
            close();
        else
        {
            await HideAnimation();
            action();
        }
    }

    /// <summary>The frontmost button that says so; else the frontmost that has the closing sound, such as the area beside the dialog.</summary>
    CustomButton? CancelButton()
    {
        var buttons = Object
            .GetAllInChildren<CustomButton>()
            .AsEnumerable()
            .Reverse()
            .OrderBy(static button => !button.IsInteractable)
            .ToList();
        return buttons.Find(static button => Ui.CancelWords.Contains(button.Get<ButtonFace>()?.Label.Text))
            ?? buttons.Find(static button => button.SeTypeValue == CustomButton.SE_TYPE.CLOSE);
    }

    /// <summary>The back key has a sound of its own.</summary>
    protected static void PressQuietly(CustomButton button)
    {
        var wasMute = button.SEMute;
        button.SEMute = true;
        button.Click();
        button.SEMute = wasMute;
    }
}
