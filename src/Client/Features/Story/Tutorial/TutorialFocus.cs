using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.View;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.Shared;

/// <summary>Points at one part of the screen: lifts it above the shade, and shows a finger on it, stars around it, or both.</summary>
public sealed class TutorialFocus : Component
{
    /// <param name="Spot">Where the fingertip is, as shares of the target's width and height.</param>
    /// <param name="Rotate">Degrees counterclockwise. At 0, the finger points up.</param>
    /// <param name="Light">The brightness of the background between the stars, up to 1.</param>
    sealed record FocusEffectOffset(
        string TargetState,
        FOCUS_EFFECT_TYPE FocusType,
        Vector2 Spot = default,
        float Rotate = 0,
        FINGER_ANIMATION_TYPE FingerAnimationType = FINGER_ANIMATION_TYPE.FLOW,
        float Light = 0
    );

    const float MaskScale = 1.2f;

    static readonly Vector2 _top = new(.62f, .86f);
    static readonly FocusEffectOffset[] _focusEffectOffsetList =
    [
        new("PARTY_EDIT_TALK_1", FOCUS_EFFECT_TYPE.PARTICLE, Light: .3f),
        new("AUTO_SET_BUTTON", FOCUS_EFFECT_TYPE.FINGER, new(.86f, .4f), 60),
        new("ATTRIBUTE_BUTTON", FOCUS_EFFECT_TYPE.FINGER, new(.86f, .3f), 60),
        new("EXECUTE_BUTTON", FOCUS_EFFECT_TYPE.FINGER, new(.88f, .4f), 60),
        new("PARTY_EDIT_TALK_2", FOCUS_EFFECT_TYPE.FINGER, _top, 160),
        new("PARTY_EDIT_TALK_2", FOCUS_EFFECT_TYPE.PARTICLE),
        new("BATTLE_SEAL", FOCUS_EFFECT_TYPE.PARTICLE, Light: .3f),
        new("BATTLE_SPECIAL_GAUGE", FOCUS_EFFECT_TYPE.PARTICLE, Light: .3f),
        new("BATTLE_SPECIAL_ABILITY", FOCUS_EFFECT_TYPE.FINGER, new(.6f, .5f), 70, FINGER_ANIMATION_TYPE.SPECIAL_ABILITY),
        new("PICTORIAL_BOOK", FOCUS_EFFECT_TYPE.PARTICLE, Light: 1),
        new("TALK_1", FOCUS_EFFECT_TYPE.FINGER, _top, 160),
        new("TALK_2", FOCUS_EFFECT_TYPE.FINGER, new(.1f, .45f), -70),
        new("TALK_2", FOCUS_EFFECT_TYPE.PARTICLE),
        new("TALK_3", FOCUS_EFFECT_TYPE.PARTICLE),
    ];

    readonly SceneObject _fingerObject = new("Finger") { Active = false };
    readonly SceneObject _turn = new("Turn");
    readonly Animator _fingerAnimator = new(FingerMotions()) { Unscaled = true };
    readonly FocusSparkles _particleObject = new FocusSparkles().Hidden();
    readonly CustomButton _cover = Ui.Touchable(new Image { Color = SKColors.Transparent }, CustomButton.SE_TYPE.DECIDE)
        .Named("Cover")
        .Hidden();

    /// <summary>A light behind targets that the player should only look at: many are thin or let the shade through.</summary>
    readonly Sticker _light = new Sticker("focus light", static (c, r) => c.DrawPath(Shape.Round(r, 26), Ink.Fill(Palette.Paper)), 2)
        .With(new Canvas { OverridesSorting = true, SortingOrder = Layers.TutorialLight })
        .Hidden();
    readonly Sticker _maskImage = new Sticker((EffectDetailKind.CIRCLE, "focus mask"), static (canvas, box) =>
        DrawMask(canvas, box, EffectDetailKind.CIRCLE)
    ).Hidden();
    TutorialObject? _focusObject;
    FocusEffectOffset[] _effects = [];

    public TutorialFocus()
    {
        var path = new SceneObject("Path").Put(_turn.Put(new SceneObject("Poke").Put(Hand())));
        path.Add(new CanvasGroup());
        _fingerObject.Put(path).Add(_fingerAnimator);
        SceneSkeleton.Front("Focus", Layers.TutorialPointer).Put(_light, _cover, _maskImage, _particleObject, _fingerObject).With(this);
    }

    /// <summary>A glove whose fingertip is the object's position.</summary>
    static Sticker Hand()
    {
        var glove = Shape.Svg(
            "M0 0C8 0 14 6 14 14V52C22 44 37 48 38 58C47 52 60 57 60 67C70 63 80 69 80 80V104C80 126 68 140 60 146H4"
                + "C-8 136-30 108-40 92C-47 80-32 68-22 80L-14 90V14C-14 6-8 0 0 0Z"
        );
        var hand = new Sticker("pointing hand", (c, r) =>
        {
            c.Translate(r.MidX, r.Top);
            c.Sticker(glove.Plus(Shape.Round(new(-4, 140, 68, 168), 10)), Ink.Fill(Palette.Paper));
            c.DrawPath(glove, Ink.Line(Palette.Plum, 4));
            c.DrawPath(Shape.Svg("M14 52V76M38 58V80M60 67V84"), Ink.Line(Palette.Plum, 4));
            c.DrawPath(Shape.Round(new(-4, 140, 68, 168), 10), Ink.Fill(Palette.Coral));
        });
        hand.Place.Pivot = new(.5f, 1);
        return hand.Sized(160, 170);
    }

    /// <summary>"Flow" taps; "SpecialAbility" presses, drags upwards and releases.</summary>
    static AnimatorGraph FingerMotions()
    {
        const string poke = "Path/Turn/Poke";
        var (back, up) = (new Vector2(0, -30), new Vector2(0, 190));
        var flow = new Clip("Flow", .9f, loops: true)
            .Position(poke, new(0, back), new(.4f, default), new(.9f, back))
            .Position("Path", new Frame<Vector2>(0, default))
            .Alpha("Path", (0, 1));
        var pull = new Clip("SpecialAbility", 1.8f, loops: true)
            .Position(poke, new(0, back), new(.3f, default), new(1.3f, default), new(1.6f, back))
            .Position("Path", new(0, default), new(.45f, default), new(1.15f, up), new(1.8f, up))
            .Alpha("Path", (0, 0), (.15f, 1), (1.5f, 1), (1.75f, 0));
        return AnimatorGraph.Of(new AnimatorState("Flow", flow), new AnimatorState("SpecialAbility", pull));
    }

    /// <param name="stateName">Selects the effects. An unknown name only lifts the target above the shade.</param>
    public void Focus(TutorialObject target, string stateName)
    {
        OutFocus();
        _focusObject = target;
        target.Lift();
        // Keep the target's particles moving while a battle is paused.
        foreach (var particles in target.Object.GetAllInChildren<ParticleSystem>(inactive: true))
            particles.Unscaled = true;
        SetFocusEffect(stateName, target.Area);
        var middle = target.Area.Center / Stage.Current.Screen.Size * 1000;
        Log.Info($"The guide points at {target.Name}: {(int)middle.X} {1000 - (int)middle.Y} thousandths from the upper left.");
    }

    void SetFocusEffect(string stateName, Box area)
    {
        _effects = Array.FindAll(_focusEffectOffsetList, effect => effect.TargetState == stateName);
        Follow(area);
        if (Array.Find(_effects, static effect => effect.FocusType == FOCUS_EFFECT_TYPE.FINGER) is { } finger)
            _fingerAnimator.Play(finger.FingerAnimationType.GetValue<string>("FINGER_ANIMATION_NAME")!, 0);
    }

    /// <summary>Draws a ring or a frame around the target, until the focus ends. Any other shape keeps the one that was drawn last.</summary>
    public void SetMask(TutorialObject target, EffectDetailKind shape)
    {
        if (shape is EffectDetailKind.CIRCLE or EffectDetailKind.SQUARE)
            _maskImage.Show((shape, "focus mask"), (canvas, box) => DrawMask(canvas, box, shape));
        _maskImage.Object.Active = true;
        _maskImage.Place.Position = new(target.Area.Center, 0);
        SetMaskSize(target);
    }

    void SetMaskSize(TutorialObject target) => _maskImage.Place.Size = target.Area.Size * MaskScale;

    static void DrawMask(SKCanvas canvas, SKRect box, EffectDetailKind shape)
    {
        var outline =
            shape == EffectDetailKind.CIRCLE ? Shape.Oval(box.MidX, box.MidY, box.Width / 2, box.Height / 2) : Shape.Round(box, 32);
        canvas.DrawPath(outline, Ink.Line(SKColors.White, 14));
        canvas.DrawPath(outline, Ink.Line(Palette.Gold, 7));
    }

    /// <summary>Completes with a tap on the target, which the target itself doesn't get.</summary>
    public Task WaitTapOnCover(CancellationToken token)
    {
        _cover.Object.Active = true;
        return _cover.Clicked.FirstAsync(token);
    }

    /// <summary>Completes when the target's own button is clicked or its toggle is switched on.</summary>
    public Task WaitUse(CancellationToken token) =>
        _focusObject!.Object.GetInChildren<Control>() switch
        {
            Toggle toggle => toggle.IsOn ? WaitTapOnCover(token) : toggle.Changed.FirstAsync(static isOn => isOn, token),
            Button button => button.Clicked.FirstAsync(token),
            _ => WaitTapOnCover(token),
        };

    public void OutFocus()
    {
        _focusObject?.PutBack();
        _focusObject = null;
        _fingerObject.Active =
            _particleObject.Object.Active =
            _light.Object.Active =
            _maskImage.Object.Active =
            _cover.Object.Active =
                false;
    }

    /// <summary>The target may still be sliding in, and the window may change its size.</summary>
    protected override void OnFrame()
    {
        if (_focusObject is { IsGone: false } target)
            Follow(target.Area);
    }

    void Follow(Box area)
    {
        (_cover.Place.Size, _cover.Place.Position) = (area.Size, new(area.Center, 0));
        foreach (var effect in _effects)
        {
            if (effect.FocusType == FOCUS_EFFECT_TYPE.PARTICLE)
            {
                _particleObject.Surround(area);
                (_light.Object.Active, _light.Alpha) = (effect.Light > 0, effect.Light);
                (_light.Place.Size, _light.Place.Position) = (_particleObject.Place.Size, new(area.Center, 0));
                continue;
            }
            _fingerObject.Active = true;
            _fingerObject.Place.Position = new(area.Min + area.Size * effect.Spot, 0);
            _turn.Place.LocalRotation = new(0, 0, effect.Rotate);
        }
    }

    protected override void OnDestroyed() => _focusObject?.PutBack();
}
