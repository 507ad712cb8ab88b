/*
 * Plays a full-screen clip of 3.3 seconds in which a new star joins the unit's others. Initialize
 * must finish first, because it loads the picture and builds the stars that the clip finds by
 * name. PlayAnimation then activates the object, which starts the clip, and StopAnimation
 * deactivates it again. On the way the clip calls PlayWinMotion and PlayNormalMotion, which pass
 * the moments on as signals for the figure.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The animation of a new star: the unit's picture sweeps in, its stars line up, and the new one falls into place.</summary>
public sealed class AttainmentUpAnimationView : BaseView
{
    /// <summary>The unit's figure is drawn just in front of this.</summary>
    public const int Order = Layers.Screen + 10;

    /// <summary>Seconds in which the animation fades out, beginning when the figure returns to waiting.</summary>
    public const float FadeOutTime = .2f;
    /// <summary>
    /// The path has to match the names given elsewhere: Stars in the constructor, AnimationStar in
    /// Initialize and Star inside StarView.
    /// </summary>
    const string NewStar = "Stars/AnimationStar/Star";
    /// <summary>
    /// The second at which the new star lands. The rays, the word, the bounce of the row and the
    /// win motion are timed from it, so changing it shifts them together.
    /// </summary>
    const float Lands = 1.35f;
    const float Length = 3.3f;

    /// <summary>
    /// The new star appears from 0.7 s at four times its size, turns upright from -200 degrees, is
    /// squashed to 1.15 by 0.85 on landing at 1.35 s, and has its normal shape at 1.5 s. The
    /// fade-out and the return to waiting both begin at 3.3 - 0.2 = 3.1 s.
    /// </summary>
    static readonly Clip _clip = new Clip("AttainmentUp", Length)
        .Alpha("", (0, 0), (.18f, 1), (Length - FadeOutTime, 1), (Length, 0))
        .Position("CutIn", new(0, new(1920, 190), Ease.OutCubic), new(.4f, new(0, 190)))
        .Scale("Stars", (.3f, 0), (.5f, 1.08f), (.6f, 1), (Lands, 1), (Lands + .06f, 1.1f), (Lands + .25f, 1))
        .Alpha(NewStar, (.7f, 0), (.85f, 1))
        .Scale(
            NewStar,
            new Frame<Vector2>(.7f, new(4)),
            new(1.1f, new(4.4f), Ease.InQuad),
            new(Lands, new(1.15f, .85f)),
            new(Lands + .15f, new(1))
        )
        .Rotation(NewStar, (.7f, -200), (Lands, 0))
        .Alpha("Rays", (Lands - .05f, 0), (Lands + .1f, 1))
        .Scale("Rays", (Lands - .05f, .5f), (Lands + .4f, 3))
        .Rotation("Rays", (Lands, 0), (Length, -30))
        .Alpha("Word", (Lands + .1f, 0), (Lands + .2f, 1))
        .Scale("Word", (Lands + .1f, .5f), (Lands + .28f, 1.12f), (Lands + .4f, 1))
        .Event(Lands, nameof(PlayWinMotion))
        .Event(Length - FadeOutTime, nameof(PlayNormalMotion));

    readonly Image _cutInImage = new() { TakesHits = false };
    readonly HorizontalGroup _starsParent = Ui.Row().Gap(20);
    readonly ParticleSystem _burst = Sparkles.Burst(Sign.Star, 60, 1500, Palette.Gold, SKColors.White, Palette.Coral, Palette.Mint);
    /// <summary>
    /// Playing on enable is what lets PlayAnimation start the clip just by activating the object.
    /// </summary>
    readonly ClipPlayer _animation = new(_clip) { PlaysOnEnable = true };
    readonly Signal _playWinMotion = new();
    readonly Signal _playNormalMotion = new();

    public AttainmentUpAnimationView()
    {
        var (shade, rays, word) = (Ui.Shade(), Sunburst.Of(Palette.Gold), Ui.Letters("スターアップ！", 84, 5, Palette.Gold));
        shade.Place.Stretch();
        shade.Color = Palette.Night.Fade(.94f);
        rays.Place.At(0, -260);
        _burst.Place.At(0, -260);
        word.Place.At(0, -440);
        _starsParent.Place.At(0, -260).Sized(1100, 160);
        // The canvas sorts by its own order, and the CanvasGroup gives the clip's root Alpha track
        // something to fade.
        this.With(new Canvas { OverridesSorting = true, SortingOrder = Order }).With(new CanvasGroup()).With(_animation);
        this.Put(
                shade,
                rays,
                _cutInImage.Sized(1920, 640).With(new SpansWindow()).Named("CutIn"),
                _burst,
                _starsParent.Named("Stars"),
                word.Named("Word")
            )
            .Hidden()
            .Place.Stretch();
    }

    public Observable<Unit> OnPlayWinMotionObservable => _playWinMotion;
    public Observable<Unit> OnPlayNormalMotionObservable => _playNormalMotion;
    public bool IsPlaying => _animation.IsPlaying;

    /// <param name="attainmentCount">Includes the new star.</param>
    public async Task Initialize(int attainmentCount, string cutInPath)
    {
        await SetImage(_cutInImage, cutInPath);
        // Old stars lose their name before they are destroyed, so that one still present can't be
        // taken for the new AnimationStar when the clip looks up its path.
        foreach (var old in _starsParent.Object.Children)
            (old.Name, old.Active) = ("", false);
        _starsParent.Object.DestroyAllChildren();
        // For a count of 3 this makes Star, Star and AnimationStar, so the clip drops the third
        // while the others just grow with the row.
        for (var number = 1; number <= attainmentCount; number++)
            _starsParent.Put(new StarView(150).Named(number == attainmentCount ? "AnimationStar" : "Star"));
    }

    public void PlayAnimation()
    {
        Object.Active = true;
        this.PlaySound("charge").Forget();
    }

    /// <summary>
    /// Also readies the next run, which needs the object to go from inactive to active.
    /// </summary>
    public void StopAnimation() => Object.Active = false;

    // --- called by the clip

    public void PlayWinMotion()
    {
        // The clip calls this at the landing, so burst, sounds and the figure's motion coincide
        // with it.
        _burst.Play();
        this.PlaySound("star").Forget();
        this.PlaySound("rainbow").Forget();
        _playWinMotion.Send();
    }

    public void PlayNormalMotion() => _playNormalMotion.Send();
}
