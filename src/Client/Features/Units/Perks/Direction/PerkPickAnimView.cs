/*
 * Builds the layers of one rarity's animation and describes their motion as a clip. The
 * constructor gathers rays, unit picture, star, word, sparks and flash under one root, which Show
 * and Hide switch on and off. The clip from Pick finds the layers by name, so a layer can only be
 * renamed in both places at once. Setup changes the picture, and the presenter starts the clip
 * through Animator and State.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.PerkGrant;

/// <summary>A star falls, bursts into rays, and the unit's picture rushes in. The rarer the perk, the longer and brighter.</summary>
public sealed class PerkPickAnimView : BaseView
{
    /// <summary>
    /// Names the clip and the animator state alike, and PerkPickAnimPresenter plays it by this
    /// name.
    /// </summary>
    public const string State = "PerkPick";
    /// <summary>
    /// Second at which the star arrives. The burst, the flash and the unit's entry are timed from
    /// it.
    /// </summary>
    const float Impact = .55f;
    /// <summary>
    /// From this rarity on, the longer word and the "rainbow" sound are used.
    /// </summary>
    const int RainbowFrom = 3;

    readonly Image _unitImage = new Image { TakesHits = false }
        .Sized(1920, 640)
        .With(new SpansWindow())
        .Named("Unit");
    readonly SceneObject _animRootObj;
    readonly int _rarity;

    public PerkPickAnimView(int rarity)
    {
        _rarity = rarity;
        var foil = PerkLooks.Foil(rarity);
        var star = new Sticker((rarity, "perk star"), (c, r) =>
            c.Sticker(Shape.Star(r.MidX, r.MidY, r.Width / 2), Ink.Across(r, foil), 10)
        );
        // The amount grows with the rarity: 20 at rarity 0, 80 at rarity 3.
        var sparks = PerkLooks.Sparks(20 + 20 * rarity, new(900, 300), [.. foil, SKColors.White], speed: 700, size: 56);
        // The clip activates the sparks at the impact, and this makes them start then without
        // another call.
        sparks.PlaysOnEnable = true;
        // Rarity 0 takes the colours of its rays from the foil, because rarity - 1 would ask
        // LightOfSeal for -1.
        _animRootObj = Ui.Layer(
            "Root",
            NewItemLooks.Rays(2200, rarity == 0 ? foil : NewItemLooks.LightOfSeal(rarity - 1)),
            _unitImage,
            star.Sized(240, 240).Named("Star"),
            Ui.Letters(rarity >= RainbowFrom ? "大いなる天啓！！" : "天啓！", 132, 5, foil)
                .Named("Word")
                .Placed(static p => p.At(380, -330)),
            sparks.Named("Sparks"),
            new Image { TakesHits = false }
                .Placed(static p => p.Stretch())
                .Named("Flash")
        );
        // The clip lasts 1.9 seconds at rarity 0 and 2.5 at rarity 3.
        Animator = _animRootObj.Add(new Animator(AnimatorGraph.Of(new("Idle"), new(State, Pick(1.9f + .2f * rarity), "Idle"))));
        Place.Stretch();
        this.Put(_animRootObj);
        Hide();
    }

    public Animator Animator { get; }

    public Task Setup(string unitSpecialCutinName) => SetImage(_unitImage, unitSpecialCutinName);

    public void Show() => _animRootObj.Active = true;

    public void Hide() => _animRootObj.Active = false;

    public void PlayDirectionStartSE() => this.PlaySound(_rarity >= RainbowFrom ? "rainbow" : "magic").Forget();

    /// <summary>
    /// Times are in seconds, counted from the start, the impact or the end. At a length of 1.9, the
    /// unit rushes in from .55 to .85, stands until 1.7 and has left at 1.9. The word settles at
    /// 1.1 and starts to shrink at length - .2, so a length of 1.3 or less would put its keys out
    /// of order.
    /// </summary>
    static Clip Pick(float length) =>
        new Clip(State, length)
            .Position("Star", new Frame<Vector2>(0, new(620, 720), Ease.InQuad), new(Impact, Vector2.Zero))
            .Rotation("Star", (0, -300), (Impact, 0))
            .Scale("Star", (0, .4f), (Impact, 1), (Impact + .15f, 3))
            .Alpha("Star", (Impact, 1), (Impact + .15f, 0))
            .Alpha("Flash", (Impact - .03f, 0), (Impact, .8f), (Impact + .25f, 0))
            .Active("Sparks", (0, false), (Impact, true))
            .Alpha("Rays", (Impact, 0), (Impact + .15f, 1), (length - .2f, 1), (length, 0))
            .Rotation("Rays", (0, 0), (length, 30))
            .Position(
                "Unit",
                new Frame<Vector2>(Impact, new(-1920, 0), Ease.OutCubic),
                new(Impact + .3f, Vector2.Zero),
                new(length - .2f, Vector2.Zero, Ease.InQuad),
                new(length, new(1920, 0))
            )
            .Alpha("Unit", (Impact, 0), (Impact + .1f, 1), (length - .1f, 1), (length, 0))
            .Scale("Word", (Impact + .25f, 0), (Impact + .45f, 1.2f), (Impact + .55f, 1), (length - .2f, 1), (length, 0));
}
