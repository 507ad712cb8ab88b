/*
 * Draws a speech balloon with two recovery times, to the next point and to full, and shows it for
 * two seconds per call. SetTimes may be called at any moment, as it only changes the labels. The
 * object's active state doubles as the mark that a showing is in progress.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A balloon below the stamina, which shows for a moment how long it takes to recover.</summary>
public sealed class StaminaBalloon : Component
{
    /// <summary>Milliseconds.</summary>
    const int BALLOON_DISPLAY_TIME = 2000;

    readonly Label _toNextText = Ui.Text(Type.Small, "", TextAlign.MiddleRight);
    readonly Label _toFullText = Ui.Text(Type.Small, "", TextAlign.MiddleRight);

    public StaminaBalloon()
    {
        var caption = Type.Small with { Color = Palette.Quiet };
        // The tail takes the top 18 of the height of 124, so the rows start at 28, inside the
        // bubble's body.
        var bubble = new Sticker("stamina-balloon", Draw).Put(
            Ui.Text(caption, "次の1まで", TextAlign.MiddleLeft).Spot(28, 28, 190, 40),
            _toNextText.Spot(190, 28, 222, 40),
            Ui.Text(caption, "全回復まで", TextAlign.MiddleLeft).Spot(28, 72, 190, 40),
            _toFullText.Spot(160, 72, 252, 40)
        );
        bubble.Place.Stretch();
        this.Put(bubble).Named("Balloon").Hidden();
        (Place.AnchorMin, Place.AnchorMax, Place.Pivot) = (new(.5f, 0), new(.5f, 0), new(.5f, 1));
        // Hangs by its top centre, 6 below the middle of the parent's lower edge.
        Place.At(0, -6).Sized(440, 124);
    }

    public void SetTimes(string toNext, string toFull) => (_toNextText.Text, _toFullText.Text) = (toNext, toFull);

    /// <summary>Further calls while it is shown don't make it stay longer.</summary>
    public async Task Show()
    {
        // Without this check, a second call would restart the growing, and the first one's delay
        // would still hide the balloon.
        if (Object.ActiveSelf)
            return;
        Object.Active = true;
        _ = Tweens.To(static () => .8f, v => Place.LocalScale = new(v, v, 1), 1, .15f).Ease(Ease.OutBack).Unscaled().With(this);
        // Tied to Gone, so that the wait doesn't outlive the component.
        await Wait.Delay(BALLOON_DISPLAY_TIME, token: Gone);
        Object.Active = false;
    }

    static void Draw(SKCanvas c, SKRect r)
    {
        const float tip = 18;
        var bubble = new SKRect(r.Left, r.Top + tip, r.Right, r.Bottom);
        // The tail's base lies 4 inside the bubble, so the two shapes overlap and join into one
        // outline.
        var tail = Shape.Make(b =>
            b.AddPoly([new(r.MidX - 16, bubble.Top + 4), new(r.MidX, r.Top), new(r.MidX + 16, bubble.Top + 4)], true)
        );
        c.Sticker(Shape.Round(bubble, 26).Plus(tail), Ink.Fill(Palette.Paper), 5, 4);
    }
}
