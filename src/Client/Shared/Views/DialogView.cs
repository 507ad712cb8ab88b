using System.Numerics;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The base of all dialog views. It fills the screen, and animates the body that the dialog sets.</summary>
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

    /// <summary>The two factors of the dialog's opacity: for opening and closing, and for other dialogs that cover it.</summary>
    float _shown = 1,
        _uncovered = 1;

    protected DialogView()
    {
        this.With(viewBaseCanvasGroup);
        Place.Stretch();
    }

    /// <summary>The panel, which moves and scales.</summary>
    protected SceneObject DialogBody => _dialogBody ?? throw new InvalidOperationException($"{GetType().Name} has no body.");

    /// <summary>Replaces the back key's default action, which is to press the cancel button.</summary>
    internal Action? CloseRequested { get; set; }

    /// <summary>Whether the back key does nothing, and makes no sound, while this dialog is on top.</summary>
    internal bool RefusesBackKey { get; set; }

    /// <summary>Ends a dialog without a cancel button, so that the caller that awaits it can go on.</summary>
    internal Action? CloseWithoutButton { get; set; }

    /// <summary>Gets the focus once the dialog is open, for dialogs that are made for writing.</summary>
    protected TextField? FirstField { get; init; }

    /// <summary>False for a dialog beside the previous one, which remains usable.</summary>
    internal virtual bool CoversOthers => true;

    /// <summary>Sets the dialog's panel, and how it appears.</summary>
    protected void Body(SceneObject dialogBody, ANIMATION_TYPE animationType = ANIMATION_TYPE.Center)
    {
        (_dialogBody, _animationType) = (dialogBody, animationType);
        dialogBody.Add(new PaintedAside());
        if (animationType != ANIMATION_TYPE.Right)
        {
            Object.Put(dialogBody);
            return;
        }
        // In a wide window it stays near the content that it belongs to, not at the edge. The rim is outside its box and needs room.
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

    /// <summary>Moves the body to where its opening animation starts.</summary>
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

    /// <summary>Stops the opening animation, so that a dialog that is closed meanwhile doesn't reappear.</summary>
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
    /// Called when another dialog covers this one, or no longer does. A panel is hidden until it is on top again. A dialog that fills the
    /// screen would leave a hole, so it is darkened instead.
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
    /// Called when the back key is pressed while this dialog is on top. Presses the dialog's own cancel or close button, so nothing happens
    /// while that is locked. The action removes the dialog, and is only for dialogs that no caller awaits.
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

    /// <summary>Returns the frontmost button with a cancel label, or else with the closing sound, such as the area around it all.</summary>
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

    /// <summary>Clicks a button without its sound, since the back key has its own.</summary>
    protected static void PressQuietly(CustomButton button)
    {
        var wasMute = button.SEMute;
        button.SEMute = true;
        button.Click();
        button.SEMute = wasMute;
    }
}
