/*
 * Stacks a tap guard, a white sheet and a progress text on one front layer, and lets callers slip
 * further parts in beneath them. WhiteOut and FadeIn are a pair: the first leaves the sheet opaque
 * and blocking taps, and only the second releases them.
 */
using SkiaSharp;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The tutorial's layer between a screen and its dialogs: a tap guard, the white between scenes, and a progress text.</summary>
public sealed class TutorialCoverView : BaseView
{
    readonly SceneObject _underDialogTapGuard = SceneSkeleton.TapGuard();
    readonly CanvasGroup _whiteOut = new CanvasGroup { Alpha = 0, BlocksHits = false }.With(new Image { Color = SKColors.White });
    readonly Label _progressText = Ui.Text(Type.OnPicture);

    public TutorialCoverView()
    {
        _whiteOut.Place.Stretch();
        _progressText.OnScreen(460, 1000, 1000, 48, LayoutAlign.LowerCenter);
        SceneSkeleton.Front("Cover", Layers.TutorialCover).Put(_underDialogTapGuard, _whiteOut, _progressText).With(this);
    }

    public bool IsGuarded
    {
        set => _underDialogTapGuard.Active = value;
    }

    public void SetProgressText(string text) => _progressText.Text = text;

    public T PutUnderWhite<T>(T part)
        where T : Component
    {
        this.Put(part);
        // As first child, the part is drawn behind the guard and the white, so a white-out covers
        // it too.
        part.Object.SetFirst();
        return part;
    }

    public Task WhiteOut(float seconds, CancellationToken token)
    {
        // Taps are blocked from the start of the fade, and in FadeIn until its end, so none gets
        // through a half-white screen.
        _whiteOut.BlocksHits = true;
        return _whiteOut.FadeTo(1, seconds).Unscaled().ToTask(token);
    }

    public async Task FadeIn(float seconds, CancellationToken token)
    {
        await _whiteOut.FadeTo(0, seconds).Unscaled().ToTask(token);
        _whiteOut.BlocksHits = false;
    }
}
