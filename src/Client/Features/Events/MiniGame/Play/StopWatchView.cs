/*
 * Draws the watch, its gauge, the seconds and the texts that float beside it. The presenter sets
 * the start values with Initialize, then updates the gauge per frame and the label per second. The
 * view keeps no time of its own; it only shows what it is given.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.View.MiniGame;

/// <summary>A stopwatch with a radial gauge. Gained and lost time floats up next to it.</summary>
public sealed class StopWatchView : BaseView
{
    const int Size = 190;
    const int LastSeconds = 5;

    /// <summary>
    /// A dark disc over the mint face. Its fill is the time used up, not the time left.
    /// </summary>
    readonly Image _gauge = new(new SpriteRow(1, Size, Size, DrawUsedUp).UpToEnd(0), ImageKind.Filled) { Fill = ImageFill.Clockwise };
    readonly Label _timeText = Ui.Text(Type.Great with { Size = 88 });
    readonly CanvasGroup _addTextRoot = new();

    /// <summary>Next to the field, where the player is looking.</summary>
    readonly CanvasGroup _lastSecondsRoot = new() { BlocksHits = false };

    public StopWatchView() =>
        this.Around(-708, 404, Size, Size)
            .Put(
                new Sticker("stopwatch", DrawCase, 48).Placed(static p => p.Stretch()),
                _gauge.Placed(static p => p.Stretch()),
                _timeText.Placed(static p => p.Stretch()),
                _addTextRoot.Around(190, 0, 0, 0),
                _lastSecondsRoot.Around(1006, -398, 0, 0)
            );

    public void Initialize(float limitTime) => (_timeText.Text, _gauge.FillAmount) = ($"{(int)limitTime}", 0);

    /// <summary>
    /// With 45 of 60 seconds left, a quarter is filled. Gained time can lift sourceTime above the
    /// limit, which would give a negative fill, hence the Max. The limit must be above 0, as it is
    /// the divisor.
    /// </summary>
    public void SetFillAmount(float sourceTime, float limitTime) => _gauge.FillAmount = Math.Max(0, 1 - sourceTime / limitTime);

    public void EndFillAmountTime() => _gauge.FillAmount = 1;

    /// <param name="isUrgent">Whether each second has a sound, except for the last, which has its own fanfare.</param>
    public void SetTimeLabel(float currentTime, bool isUrgent)
    {
        _timeText.Text = $"{(int)currentTime}";
        _timeText.Color = isUrgent ? Palette.Coral : SKColors.White;
        // Removes the previous large number, which CallOut itself leaves in place.
        _lastSecondsRoot.Object.DestroyAllChildren();
        // At less than 1 the label shows 0 and gets neither a pop nor a tick.
        if (!isUrgent || currentTime < 1)
            return;
        _timeText.Pop(1.6f);
        this.PlaySound("time").Forget();
        // With a limit of 5, the numbers 5 to 1 appear large by the field.
        if (currentTime <= LastSeconds)
            CallOut((int)currentTime);
    }

    void CallOut(int second)
    {
        var number = new CanvasGroup { BlocksHits = false }
            .With(Ui.Text(Type.Great with { Size = 230, Color = Palette.Coral }, $"{second}"))
            .Around(0, 0, 220, 280);
        _lastSecondsRoot.Put(number);
        number.Pop(1.7f);
        // The delay of .4 s and the fade of .6 s make 1 s, the interval of the label, whose next
        // update removes the number.
        number.FadeTo(.5f, .6f).Delay(.4f).Unscaled();
    }

    public void ShowAddText(float addTime)
    {
        // A negative number brings its own minus sign, so only the plus is added by hand: 3 gives
        // "+3", -3 gives "-3". Zero counts as a gain.
        var style = MiniGameShareAssets.GetFloatTimeFont(addTime < 0 ? FLOAT_TEXT_FONT_TYPE.SUBTRACT : FLOAT_TEXT_FONT_TYPE.ADD);
        var group = new CanvasGroup { Alpha = 0 }
            .With(Ui.Text(style, $"{(addTime < 0 ? "" : "+")}{addTime}"))
            .Around(0, -25, 180, 90);
        _addTextRoot.Put(group);
        // Fading in and sliding run together for .25 s. After another .25 s the group destroys
        // itself, so texts don't gather under the root.
        new Sequence()
            .Append(group.FadeTo(1, .15f))
            .Join(group.SlideY(25, .25f))
            .Interval(.25f)
            .OnComplete(group.Object.Destroy)
            .With(group);
    }

    static void DrawCase(SKCanvas c, SKRect r)
    {
        var crown = Shape.Round(SKRect.Create(r.MidX - 24, r.Top - 24, 48, 40), 10);
        c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width / 2).Plus(crown), Ink.Down(r, Palette.Gold, Palette.GoldDeep));
        c.DrawCircle(r.MidX, r.MidY, r.Width / 2 - 14, Ink.Down(r, Palette.Mint, Palette.MintDeep));
    }

    /// <summary>
    /// One unit wider in radius than the face in DrawCase, so no mint rim shows round the used
    /// part.
    /// </summary>
    static void DrawUsedUp(SKCanvas c, SKRect r, int index) => c.DrawCircle(r.MidX, r.MidY, r.Width / 2 - 13, Ink.Fill(Palette.Night));
}
