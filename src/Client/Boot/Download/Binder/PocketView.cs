using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Download;

/// <summary>A pocket of the binder, with a seal under a clear cover. A tap on the cover takes the seal out.</summary>
public sealed class PocketView : BaseView
{
    public const float Size = 232;
    const float TurnTime = .25f;

    // The seals' templates face the player and have their back behind them.
    static readonly Vector3 FRONT_SIDE_ROTATION = Vector3.Zero;
    static readonly Vector3 BACK_SIDE_ROTATION = new(0, 180, 0);

    readonly CustomButton _coverButton = Ui.Touchable(new Sticker("pocket", static (c, r) =>
        {
            c.DrawPath(Shape.Round(r, 26), Ink.Fill(SKColors.White.Fade(.16f)));
            c.DrawPath(Shape.Round(r.Grow(-3), 24), Ink.Line(SKColors.White.Fade(.7f), 4));
        }));
    Tween? _turn;
    bool _isFrontSide = true;

    public PocketView()
    {
        Place.Sized(Size, Size);
        _coverButton.Place.Stretch();
        this.Put(_coverButton);
    }

    public Observable<Unit> CoverButtonObservable => _coverButton.Clicked;
    public SceneObject? SealObj { get; private set; }

    public void Initialize(SceneObject seal)
    {
        SealObj = seal;
        _isFrontSide = true;
        seal.Place.LocalRotation = FRONT_SIDE_ROTATION;
    }

    public void SetActiveCoverButton(bool isOn) => _coverButton.Object.Active = isOn;

    /// <summary>Turns the seal over. If it is still turning, completes that first.</summary>
    public void ChangeSide()
    {
        if (SealObj is not { IsGone: false } seal)
            return;
        _turn?.Complete();
        _turn = Tweens
            .To(
                () => seal.Place.LocalRotation,
                v => seal.Place.LocalRotation = v,
                _isFrontSide ? BACK_SIDE_ROTATION : FRONT_SIDE_ROTATION,
                TurnTime
            )
            .Unscaled()
            .With(this)
            .OnComplete(() => _isFrontSide = !_isFrontSide);
    }
}
