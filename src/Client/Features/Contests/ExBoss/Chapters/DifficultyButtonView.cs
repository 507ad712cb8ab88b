/*
 * Draws a stage's button and the marks around it. Initialize sets the text, star and arrow, while
 * the lock and complete medals have setters of their own, since they can change later without a
 * new stage. IsLock changes only in SetLockIcon, together with the look of the button. Both medals
 * share one place at its right end.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A stage's button with medals: locked, open or complete, with an arrow in front of the current stage.</summary>
public sealed class DifficultyButtonView : BaseView
{
    readonly CustomButton _button = Ui.Secondary("", size: 30);
    /// <summary>
    /// Draws nothing until Initialize supplies the star for the stage's index.
    /// </summary>
    readonly Sticker _buttonIcon = new("difficulty", static (_, _) => { }) { TakesHits = false };
    /// <summary>
    /// LockBreak.Of is given the same name in the constructor, so the two must change together.
    /// </summary>
    readonly Sticker _lockIcon = Medal(Palette.Plum, Sign.Lock).Named("Lock");
    readonly Sticker _completeObject = Medal(Palette.MintDeep, Sign.Check);
    readonly Sticker _arrowObject = new("difficulty here", static (c, r) =>
        c.Sticker(Shape.Svg("M-12-20L16 0L-12 20Z").At(r.MidX, r.MidY), Ink.Fill(Palette.Coral), 5, 3)
    )
    {
        TakesHits = false,
    };

    public DifficultyButtonView()
    {
        LockAnimator = LockBreak.Of(Object, "Lock");
        _arrowObject.Place.At(-268, 0).Sized(40, 48);
        _buttonIcon.Place.At(-192, 2).Sized(56, 56);
        _lockIcon.Place.At(194, 2);
        _completeObject.Place.At(194, 2);
        this.Put(_button.Placed(static p => p.Stretch()), _arrowObject, _buttonIcon, _lockIcon, _completeObject);
    }

    public AnimatorPresenter LockAnimator { get; }
    public bool IsLock { get; private set; }
    public Observable<Unit> OnClickObservable => _button.Clicked;

    public void Initialize(string text, int count, bool isHere)
    {
        _button.Say(text);
        _buttonIcon.Show((count, "difficulty"), (c, r) =>
        {
            // Later stages get more points: index 0 makes a star of 5, index 2 one of 9.
            c.Sticker(Shape.Star(r.MidX, r.MidY, r.Width / 2, 5 + 2 * count, .72f), Ink.Fill(BossLair.HueOf(count).Deep(.12f)), 3, 2);
            Sign.Draw(c, Sign.Sword, r.MidX, r.MidY, 26, SKColors.White);
        });
        _arrowObject.Object.Active = isHere;
    }

    /// <summary>A locked button still takes taps, so that it can say how to unlock it.</summary>
    public void SetLockIcon(bool isLock)
    {
        IsLock = _button.Disable = _lockIcon.Object.Active = isLock;
        // Restores the full size, so that a reused button doesn't keep a scale left on the icon by
        // an earlier stage.
        _lockIcon.Place.LocalScale = Vector3.One;
    }

    public void SetCompleteIcon(bool isComplete) => _completeObject.Object.Active = isComplete;

    public void PlayLockBreakSE() => this.PlaySound("unlock").Forget();

    /// <summary>
    /// The key includes the colour and the sign because the drawing depends on both.
    /// </summary>
    static Sticker Medal(SKColor hue, string sign) =>
        new Sticker((hue, sign, "difficulty mark"), (c, r) => c.Medal(r, hue, sign)) { TakesHits = false }.Sized(60, 60);
}
