/*
 * Stacks a lock cover over the replay button, both stretched to the same 240 by 72. SetLockIcon
 * switches between them, and each has its own click stream, so the presenter can answer a locked
 * tap differently.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Plays an event's prologue again. While it is locked, it is visible but disabled, and a tap shows why.</summary>
public sealed class SharePrologueRereadButtonView : BaseView
{
    readonly CustomButton _reReadButton = Ui.Quiet("プロローグ", Sign.Book);
    readonly CustomButton _lockButton;

    public SharePrologueRereadButtonView()
    {
        // The sizes follow the height: at 72 the lock is 36 high and its centre lies 32.4 from the
        // right edge.
        var cover = new Sticker("reread-lock", static (c, r) =>
        {
            c.DrawPath(Shape.Round(r, r.Height / 2.6f), Ink.Fill(Palette.Night.Fade(.45f)));
            Sign.Draw(c, Sign.Lock, r.Right - r.Height * .45f, r.MidY, r.Height * .5f, SKColors.White);
        });
        _lockButton = Ui.Touchable(cover, CustomButton.SE_TYPE.LOCK);
        _reReadButton.Place.Stretch();
        _lockButton.Place.Stretch();
        // The cover is put after the button so that it lies on top, and it starts hidden.
        this.Put(_reReadButton, _lockButton.Hidden()).Sized(240, 72);
    }

    public Observable<Unit> OnClickButtonAsObservable => _reReadButton.Clicked;
    public Observable<Unit> OnClickLockButtonAsObservable => _lockButton.Clicked;

    public void Initialize(bool isActive) => _reReadButton.Object.Active = isActive;

    public void SetLockIcon(bool isLock)
    {
        // Both change together, so either the cover takes the tap or the button does.
        _lockButton.Object.Active = isLock;
        _reReadButton.Enabled = !isLock;
    }
}
