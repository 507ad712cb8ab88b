/*
 * Paints a signpost with its title and lays a lock over it, and holds the places for a badge and
 * the player's figure. The presenter sets the title and the lock through Initialize and subscribes
 * to two separate clicks, one for the sign and one for the lock. The animator breaks the lock,
 * after which SetLockIcon hides it and frees the sign.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.MainQuest;

/// <summary>A signpost on a map, which usually leads elsewhere.</summary>
public sealed class MapContentView : BaseView
{
    const float Width = 250;
    const float Height = 132;

    readonly Sticker _sign;
    readonly CustomButton _button;
    readonly CustomButton _lockButton;
    readonly Label _titleText = Ui.Text(Type.Small);
    readonly SceneObject _sdParent = new("SDParent");
    readonly SceneObject _badgeParent = new("Badge");

    public MapContentView()
    {
        _sign = new Sticker("map-sign", static (c, r) =>
        {
            c.Sticker(Shape.Oval(r.MidX, r.Bottom - 10, 64, 20), Ink.Fill(Palette.Crease), 4, 2);
            c.Sticker(Shape.Round(new(r.MidX - 11, r.Top + 40, r.MidX + 11, r.Bottom - 10), 6), Ink.Fill(Palette.GoldDeep.Deep(.3f)), 5, 3);
            // The board takes the upper 76 of 132 units; the rest shows the post and its shadow.
            // The cover below repeats this 76 and the corner radius of 18, so change them
            // together.
            var board = new SKRect(r.Left, r.Top, r.Right, r.Top + 76);
            c.Sticker(Shape.Round(board, 18), Ink.Down(board, Palette.Gold.Light(.7f), Palette.Gold.Light(.25f)), 6);
        }).Sized(Width, Height);
        _button = Ui.Touchable(_sign.Put(_titleText.Spot(16, 12, Width - 32, 52)), CustomButton.SE_TYPE.DECIDE);
        var cover = new Sticker("map-sign-lock", static (c, r) =>
        {
            c.DrawPath(Shape.Round(new(r.Left, r.Top, r.Right, r.Top + 76), 18), Ink.Fill(Palette.Haze.Fade(.55f)));
            c.Sticker(Shape.Circle(r.MidX, r.Top + 90, 26), Ink.Fill(Palette.Plum), 5, 2);
            Sign.Draw(c, Sign.Lock, r.MidX, r.Top + 90, 30, SKColors.White);
        }).Sized(Width, Height);
        _lockButton = Ui.Touchable(cover, CustomButton.SE_TYPE.LOCK);
        // Both parents have no size and serve as anchor points. The figure's lies at (0, 62), from
        // 132 / 2 - 4, and the badge's at (137, 84), from 125 + 12 and 66 + 18.
        _sdParent.Place.At(0, Height / 2 - 4).Sized(0, 0);
        _badgeParent.Place.At(Width / 2 + 12, Height / 2 + 18).Sized(0, 0);
        // The clip moves the child named "Lock", so this name must match the object that holds the
        // cover in the next statement.
        LockAnimator = LockBreak.Of(Object, "Lock");
        this.Put(_sign, new SceneObject("Lock").Put(cover), _badgeParent, _sdParent).Sized(Width, Height);
    }

    public AnimatorPresenter LockAnimator { get; }
    public Observable<Unit> OnClickButtonAsObservable => _button.Clicked;
    public Observable<Unit> OnClickLockButtonAsObservable => _lockButton.Clicked;

    public void Initialize(string mapDisplayName, bool isLock)
    {
        _titleText.Text = mapDisplayName;
        SetLockIcon(isLock);
    }

    /// <summary>For a sign that leads nowhere: only its lock takes clicks.</summary>
    public void SetLandmark() => _sign.TakesHits = false;

    /// <summary>
    /// Switches the two buttons in opposite directions, so that a tap reaches either the lock's
    /// explanation or the sign's action.
    /// </summary>
    public void SetLockIcon(bool isLock)
    {
        _lockButton.Object.Active = isLock;
        _button.Interactable = !isLock;
    }

    public BadgePresenter SetBadge(ObjectTemplate badgePrefab) => badgePrefab.Copy<BadgePresenter>(_badgeParent);

    public void SetSDObject(SceneObject sdObject) => MapIconView.MoveFigure(sdObject, _sdParent);

    /// <summary>Hides the badge outside the period of the signpost.</summary>
    public void TimeOutHideObject() => _badgeParent.Active = false;
}
