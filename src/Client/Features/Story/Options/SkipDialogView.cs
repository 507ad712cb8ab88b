/*
 * Fades the question in and out over the shaded story while its frame slides between the centre
 * and a point 100 units off it. Show and Hide share Move, which can interrupt an earlier movement,
 * and their tasks wait for both the slide and the fade. The buttons only report clicks.
 */
using System.Numerics;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Scenario;

/// <summary>Asks whether to skip the story. Part of the story's screen, so that the story stays visible behind it.</summary>
public sealed class SkipDialogView : BaseView
{
    const float Below = -100;
    const float SlideTime = .25f;
    const float FadeTime = .5f;

    readonly Label _text = Ui.Text(Type.Question, "このストーリーをスキップしますか？");
    readonly CanvasGroup _canvasGroup = new();
    readonly Panel _frame;
    readonly CustomButton _cancelButton = Ui.Quiet("続きを読む");
    readonly CustomButton _decideButton = Ui.Primary("スキップする");
    readonly CustomButton _closeButton = Ui.IconButton(Sign.Close, Act.Quiet, 72);
    readonly List<Tween> _moving = [];

    public SkipDialogView()
    {
        Place.Stretch();
        _frame = Ui.Dialog("スキップ", 960, 440, _text.Sized(800, 140), Ui.Buttons(_cancelButton, _decideButton));
        (_cancelButton.SeTypeValue, _closeButton.SeTypeValue) = (CustomButton.SE_TYPE.CANCEL, CustomButton.SE_TYPE.CLOSE);
        _closeButton.Place.Pin(1, 1).At(18, 18);
        _frame.Put(_closeButton);
        var shade = Ui.Shade();
        shade.Place.Stretch();
        this.With(_canvasGroup).Put(shade, _frame);
        (_canvasGroup.Alpha, _canvasGroup.Interactable, _canvasGroup.BlocksHits) = (0, false, false);
    }

    public Observable<Unit> OnClickDecideButton => _decideButton.Clicked;
    public Observable<Unit> OnClickCancelButton => _cancelButton.Clicked;
    public Observable<Unit> OnClickCloseButton => _closeButton.Clicked;

    public Task Show()
    {
        // Each opening starts from the offset position, even if the frame was still sliding out.
        _frame.Place.AnchoredPosition = new Vector2(0, Below);
        return Move(true);
    }

    public Task Hide() => Move(false);

    /// <summary>
    /// Switches input over at once, before the movement, so that a dialog fading out takes no
    /// second click.
    /// </summary>
    Task Move(bool isShown)
    {
        (_canvasGroup.Interactable, _canvasGroup.BlocksHits) = (isShown, isShown);
        // Otherwise a Hide within half a second of Show would have two tweens pulling the same
        // alpha in opposite directions.
        foreach (var old in _moving)
            old.Kill();
        _moving.Clear();
        _moving.Add(_frame.SlideTo(new Vector2(0, isShown ? 0 : Below), SlideTime).Ease(isShown ? Ease.OutCubic : Ease.InCubic));
        _moving.Add(_canvasGroup.FadeTo(isShown ? 1 : 0, FadeTime));
        return Task.WhenAll(_moving.Select(tween => tween.ToTask(Gone)).ToArray()).OrCancelled();
    }
}
