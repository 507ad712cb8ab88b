/*
 * Draws one numbered cover with a lock and plays the clip that takes it off. Initialize sets the
 * resting state; PlayAnimation starts the clip and waits for its end, and on the way the clip
 * calls PlayPeel and PlayUpdate by name. Whoever wants the signal of a run must subscribe to
 * OnPlayUpdateObservable before starting it.
 */
using System.Numerics;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The cover over a part of the unit's picture. A limit break shakes it loose and peels it off.</summary>
public sealed class LimitBreakAreaView : BaseView
{
    const string Mask = "Mask";

    /// <summary>
    /// Shakes until .4, then turns, moves and, from .55 to .8, fades. The update is sent at .82,
    /// when the cover is fully transparent but the clip, which ends at .85, is still running.
    /// </summary>
    static readonly Clip _unlock = new Clip("Unlock", .85f)
        .Rotation(Mask, (0, 0), (.08f, 3), (.16f, -3), (.24f, 4), (.32f, -4), (.4f, 0), (.8f, -32))
        .Position(Mask, new(0, Vector2.Zero), new(.4f, Vector2.Zero, Ease.InQuad), new(.8f, new(60, 150)))
        .Alpha(Mask, (.55f, 1), (.8f, 0))
        .Event(.4f, nameof(PlayPeel))
        .Event(.82f, nameof(PlayUpdate));

    readonly Sticker _maskObject = new(
        "awakening-cover",
        static (c, r) =>
        {
            c.DrawRect(r, Ink.Down(r, Palette.Dusk.Fade(.93f), Palette.Night.Fade(.96f)));
            c.DrawPath(Shape.Round(r.Grow(-12), 16), Ink.Stitch(Palette.Haze, 3));
        },
        0
    );
    readonly ParticleSystem _burst = Sparkles.Burst(Sign.Star, 22, 420);
    readonly ClipPlayer _animation = new(_unlock);
    readonly Signal _playUpdate = new();

    /// <param name="number">The number of the limit break that removes it.</param>
    public LimitBreakAreaView(int number)
    {
        var sign = Ui.Column(Ui.Glyph(Sign.Lock, 52, Palette.Haze.Light(.3f)), Ui.Text(Type.OnPicture, $"覚醒{number}")).Gap(12);
        sign.Place.Stretch();
        _maskObject.Place.Stretch();
        this.With(_animation).Put(_maskObject.With(new CanvasGroup()).Put(sign).Named(Mask), _burst);
    }

    public Observable<Unit> OnPlayUpdateObservable => _playUpdate;

    public void Initialize(bool isLock)
    {
        // A finished run leaves the cover turned, moved and transparent. Sampling time 0 undoes
        // that; otherwise a cover locked again would be active yet invisible.
        if (isLock)
            _unlock.Sample(Object, 0);
        _maskObject.Object.Active = isLock;
    }

    /// <summary>Completes when the cover is off.</summary>
    public Task PlayAnimation()
    {
        _animation.Play();
        return Wait.While(() => _animation.IsPlaying, Gone);
    }

    // --- called by the clip

    public void PlayPeel()
    {
        _burst.Play();
        this.PlaySound("peel").Forget();
        this.PlaySound("unlock").Forget();
    }

    public void PlayUpdate() => _playUpdate.Send();
}
