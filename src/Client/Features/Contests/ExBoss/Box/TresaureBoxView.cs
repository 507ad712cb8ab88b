/*
 * Draws a stage's chest in each of its states and shows the one that SetBoxData selects. An aura
 * lies over the chest, and a balloon calls the player once the box can be opened and the aura is
 * gone. Two animations run separately: the opening, started by SetBoxData, and the aura's removal,
 * which the presenter runs through AuraAnimator. Both find their targets by the names Boxes and
 * Aura, and their sounds through this class's public methods.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A large chest: dull under its aura while locked, bright when it can be opened, or open.</summary>
public sealed class TresaureBoxView : BaseView
{
    public const string Remove = "Remove";
    const string Opening = "Opening";

    readonly Sticker[] _boxObjects;
    readonly Sticker _auraObject = new Sticker("box aura", DrawAura) { TakesHits = false }
        .Sized(300, 300)
        .Named("Aura");
    readonly Balloon _call = Ui.Balloon("開けられるよ！", 28);
    readonly CustomButton _openButton;
    /// <summary>
    /// The tracks act on the child named Boxes in the constructor, so the two names must match.
    /// PlayOpenSE is called by name at .05 seconds.
    /// </summary>
    readonly ClipPlayer _openAnimation = new(
        new Clip(Opening, .7f)
            .Scale("Boxes", (0, .85f), (.2f, 1.3f), (.45f, .95f), (.7f, 1))
            .Rotation("Boxes", (0, 0), (.15f, -7), (.3f, 6), (.45f, 0))
            .Event(.05f, nameof(PlayOpenSE))
    );

    public TresaureBoxView(int difficulty)
    {
        var hue = BossLair.HueOf(difficulty).Deep(.12f);
        // One sticker per status, in the order of the enum's values, because SetBoxData compares
        // the index with the status number. The values must therefore run 0, 1, 2.
        _boxObjects =
        [
            .. System
                .Enum.GetValues<ScentBoxEnum.BoxStatus>()
                .Select(status =>
                    new Sticker((status, hue, "stage box"), (c, r) => Chest(status, hue).Draw(c, r.MidX, r.MidY + 16, 2.2f, rim: 4))
                    {
                        TakesHits = false,
                    }.Sized(240, 240)
                ),
        ];
        // The stickers take no hits, so this transparent image gives the button its touch area.
        var boxes = new Image { Color = SKColors.Transparent }
            .Sized(240, 220)
            .Put(_boxObjects[0], _boxObjects[1], _boxObjects[2]);
        _openButton = Ui.Touchable(boxes);
        // The button's own sound is off, since a tap sounds different when the box opens and when
        // it only shows its contents.
        _openButton.SEMute = true;
        // The aura shrinks to .9, then grows to 1.8 while it fades out, with the breaking sound at
        // .25 seconds.
        var removal = new Clip(Remove, .8f)
            .Scale("Aura", (0, 1), (.3f, .9f), (.8f, 1.8f))
            .Alpha("Aura", (0, 1), (.3f, 1), (.8f, 0))
            .Event(.25f, nameof(PlayLockBreakSE));
        AuraAnimator = new(Object.Add(new Animator(AnimatorGraph.Of(new("Idle"), new(Remove, removal, "Idle")))));
        _call.Place.At(0, 84);
        this.With(_openAnimation).Put(boxes.Named("Boxes"), _auraObject, _call.Bobbing()).Sized(240, 220);
    }

    public AnimatorPresenter AuraAnimator { get; }
    public ScentBoxEnum.BoxStatus CurrentBoxStatus { get; private set; }
    /// <summary>
    /// The presenter waits on this before it shows the reward, so the dialog does not cover the
    /// opening.
    /// </summary>
    public bool IsOpening => _openAnimation.IsPlaying;
    public Observable<Unit> ButtonObservable => _openButton.Clicked;

    public void SetBoxData(ScentBoxEnum.BoxStatus boxStatus, bool playOpenAnimation)
    {
        if (playOpenAnimation)
            _openAnimation.Play(Opening);
        // Must be set before SetAuraVisible, which reads it to decide on the balloon.
        CurrentBoxStatus = boxStatus;
        foreach (var (index, box) in _boxObjects.Index())
            box.Object.Active = index == (int)boxStatus;
        // A locked box keeps its aura, and any other status drops it. To show the aura vanish from
        // a box just unlocked, the presenter turns it on again after this call.
        SetAuraVisible(boxStatus == ScentBoxEnum.BoxStatus.Lock && _auraObject.Object.Active);
    }

    public void SetAuraVisible(bool isVisible)
    {
        _auraObject.Object.Active = isVisible;
        // While the aura is still there, even an unlocked box does not call the player.
        _call.Object.Active = !isVisible && CurrentBoxStatus == ScentBoxEnum.BoxStatus.UnLock;
    }

    public void PlayTapSE() => this.PlaySound("bag").Forget();

    public void PlayOpenSE() => this.PlaySound("open").Forget();

    public void PlayLockBreakSE() => this.PlaySound("rainbow").Forget();

    static Cutout Chest(ScentBoxEnum.BoxStatus status, SKColor hue)
    {
        var isLocked = status == ScentBoxEnum.BoxStatus.Lock;
        // A locked chest mixes its wood 55 percent toward dusk and has pale metal; the others keep
        // the full hue and gold.
        var (wood, metal) = isLocked ? (hue.To(Palette.Dusk, .55f), Palette.Haze.Light(.5f)) : (hue, Palette.Gold.Light(.35f));
        var chest =
            status == ScentBoxEnum.BoxStatus.Open
                ? new Cutout()
                    .Add("M-40-8L-46-44Q0-62 46-44L40-8Z", wood)
                    .Mark("M-34-8L-38-39Q0-53 38-39L34-8Z", wood.Deep(.5f))
                    .Oval(0, -8, 42, 8, Palette.Night)
                : new Cutout().Add("M-44-6C-44-46 44-46 44-6Z", wood.Light(.18f)).Line("M-26-28V-6M26-28V-6", metal, 7);
        // The lower part is the same for all states and is added after the lid, so it covers the
        // lid's lower edge.
        return chest
            .Add("M-44-6H44V28Q44 34 38 34H-38Q-44 34-44 28Z", wood)
            .Line("M-26-6V30M26-6V30M-42-5H42", metal, 7)
            .Add(Shape.Star(0, 8, 15), metal);
    }

    static void DrawAura(SKCanvas c, SKRect r)
    {
        var (middle, radius, hue) = (new SKPoint(r.MidX, r.MidY), r.Width / 2, Element.Purple.Hue());
        c.DrawCircle(middle, radius, Ink.Glow(middle, radius, hue.Fade(0), hue.Fade(.12f), hue.Fade(.6f)));
        c.DrawCircle(middle, radius, Ink.Line(hue.Light(.6f), 5));
        // A short arc from 200 to 245 degrees, at the upper left, gives the aura a highlight like
        // a bubble's.
        c.DrawArc(r.Grow(-20), 200, 45, false, Ink.Line(SKColors.White.Fade(.7f), 8));
    }
}
