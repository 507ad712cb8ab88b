/*
 * Builds the whole play screen in its constructor, around the stop watch, field and hand that it
 * is given. From then on MainUIPresenter calls the update methods with values from the model and
 * listens to the pause and reroll buttons. The view decides nothing about the run, but the Disable
 * flag of the reroll button is where the cooldown can be read: it is set here and sent along with
 * each press.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.View.MiniGame;

/// <summary>Time and score above the field, the hand and its reroll button close together below, and the rules at the sides.</summary>
public sealed class MainUIView : BaseView
{
    readonly CustomButton _pauseButton = Ui.IconButton(Sign.Pause, Act.Quiet, 88).Named("Pause");
    readonly CustomButton _rerollButton = Ui.Gold("引き直す", Sign.Again, 34);
    /// <summary>
    /// The filled kind lets the cover shrink with FillAmount. It takes no hits, so a press during
    /// the cooldown still reaches the button and can be answered with the failure sound.
    /// </summary>
    readonly Image _rerollCover = new(new SpriteRow(1, 320, 200, DrawCover).UpToEnd(0), ImageKind.Filled)
    {
        Fill = ImageFill.FromRight,
        TakesHits = false,
    };
    readonly Label _scoreText = Ui.Text(Type.Great with { Size = 96 }, "0");
    readonly Label _shieldText = Ui.Text(Type.Great);
    readonly Label _scoreUpText = Ui.Text(Type.Great with { Size = 46 });
    readonly Sticker _scoreUpImage = new("score-up-plate", DrawPlate, 0);
    readonly Sticker _handBackground = new("hand-frame", DrawFrame, 0);
    readonly CanvasGroup _scoreUpEffect = new() { BlocksHits = false };
    readonly CanvasGroup _shield = new();
    readonly ComboView _combo = new();
    readonly ParticleSystem _sparks = new() { Unscaled = true };

    public MainUIView(SceneObject stopWatch, SceneObject field, SceneObject hand)
    {
        Place.Stretch();
        // Muted because MainUIPresenter picks the sound itself, depending on whether the button is
        // cooling down.
        _rerollButton.SEMute = true;
        _shield.Put(
            Ui.Glyph(Sign.Shield, 110, Element.Blue.Hue()).Around(-50, 0, 110, 110),
            _shieldText.Around(60, 0, 110, 70),
            Ui.Text(Type.OnPicture, "シールド").Around(0, -84, 200, 36)
        );
        _scoreUpEffect.Put(
            _sparks.Around(0, -170, 10, 10),
            _scoreUpImage.Around(560, 440, 400, 96),
            _scoreUpText.Around(560, 440, 360, 80)
        );
        // Positions count from the centre of a 1920 by 1080 area. The pause button at (872, 452)
        // with a size of 88 therefore ends at 916 and 496, which is 44 from the right and top
        // edges. The hand's frame comes before the hand so that it lies behind the cards.
        this.Put(
            new CanvasGroup()
                .Around(0, 0, 1920, 1080)
                .Put(
                    Ui.Panel("強いほうを貼ろう", MiniGameLooks.Chart().Around(0, -14, 340, 296)).Around(-708, 30, 440, 420),
                    Ui.Panel("ヘッドの力").Holding(MiniGameLooks.HeadLegend()).Around(708, 30, 440, 420),
                    _scoreUpEffect.Hidden(),
                    _handBackground.Around(0, -350, 930, 370),
                    field,
                    _combo.Around(-336, 10, 0, 0),
                    Ui.Text(Type.OnPicture, "スコア").Around(0, 504, 200, 36),
                    _scoreText.Around(0, 440, 600, 110),
                    stopWatch,
                    hand,
                    _shield.Around(-708, -350, 240, 120),
                    _rerollButton.Around(708, -366, 320, 200).Put(_rerollCover.Placed(static p => p.Stretch()).Hidden()),
                    _pauseButton.Around(872, 452, 88, 88)
                )
        );
    }

    public Observable<Unit> PauseButtonObservable => _pauseButton.Clicked;

    /// <summary>Sent on each press, with whether the button was cooling down. Like the hand, it doesn't wait for the release.</summary>
    public Observable<bool> RerollButtonObservable => PointerTrigger.Of(_rerollButton).WentDown.Select(_ => _rerollButton.Disable);

    /// <summary>
    /// Sets the flag and the cover together, so that the button looks covered exactly while it
    /// reports itself as disabled.
    /// </summary>
    public void SetActiveRerollButton(bool active)
    {
        _rerollButton.Disable = !active;
        _rerollCover.Object.Active = !active;
    }

    /// <summary>
    /// 1 covers the whole button and 0 uncovers it.
    /// </summary>
    public void UpdateRerollCoverFillAmount(float fillAmount) => _rerollCover.FillAmount = fillAmount;

    /// <summary>
    /// The plate, its text and the sparks share one group, so they appear and vanish together.
    /// </summary>
    public void SetActiveScoreUpEffect(bool active) => _scoreUpEffect.Object.Active = active;

    public void UpdateScore(long score)
    {
        _scoreText.Text = $"{score:N0}";
        _scoreText.Pop(1.15f);
    }

    public void UpdateCombo(int combo) => _combo.UpdateCombo(combo);

    public void UpdateScoreUpText(int scoreUpEffectMagnification)
    {
        _scoreUpText.Text = $"スコア×{scoreUpEffectMagnification}";
        _scoreUpText.Pop(1.8f);
    }

    public void UpdateShieldCount(int count)
    {
        _shieldText.Text = $"{count}";
        // Without shields the display is dimmed, not hidden, so its place on the screen stays
        // recognisable.
        _shield.Alpha = count > 0 ? 1 : .45f;
        _shield.Pop();
    }

    public void UpdateScoreUpEffectView(SCORE_COLOR_TYPE colorType)
    {
        // The plate and the sparks share this colour, while the hand's frame gets its own for the
        // same type.
        var hue = MiniGameShareAssets.GetScoreEffectColor(colorType);
        (_handBackground.Color, _scoreUpImage.Color) = (MiniGameShareAssets.GetHandBackgroundEffectColor(colorType), hue);
        // The whole style is replaced on each change. The rate grows with the number of the colour
        // type: 2 gives 32, and 0 gives no sparks at all.
        _sparks.Style = new()
        {
            Burst = 0,
            Rate = 16 * (int)colorType,
            Loops = true,
            Life = 1.1f,
            Speed = 420,
            Spread = 30,
            Gravity = 0,
            Size = 34,
            Area = new(860, 20),
            Colors = [hue, hue.Light(.6f)],
            Shape = Shape.Star(0, 0, .5f),
        };
    }

    /// <summary>
    /// Partly transparent, so the button still shows through while it cools down.
    /// </summary>
    static void DrawCover(SKCanvas c, SKRect r, int index) => c.DrawPath(Shape.Round(r, 36), Ink.Fill(Palette.Night.Fade(.7f)));

    // These two are white, to be tinted.
    static void DrawPlate(SKCanvas c, SKRect r) => c.DrawPath(Shape.Round(r, 44), Ink.Fill(SKColors.White));

    /// <summary>Faint inside, so that cards stand out even if the frame has their colour.</summary>
    static void DrawFrame(SKCanvas c, SKRect r)
    {
        c.DrawPath(Shape.Round(r, 44), Ink.Fill(SKColors.White.Fade(.25f)));
        c.DrawPath(Shape.Round(r.Grow(-5), 40), Ink.Line(SKColors.White, 10));
    }
}
