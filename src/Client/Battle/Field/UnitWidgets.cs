using System.Numerics;
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;
using static Tarvo.View.Battle.UnitView.InstanceEffect;

namespace Tarvo.View.Battle;

/// <summary>What goes along with every fighter. Its middle is that of the figure.</summary>
static class UnitWidgets
{
    public static IReadOnlyList<UnitView.InstanceEffect> Effects { get; } =
    [
        new(EFFECT_TYPE.POISON, Burst("Poison", Bubbles)),
        new(EFFECT_TYPE.REDUCTION_SMALL, Burst("ReductionSmall", Shields(5, 22))),
        new(EFFECT_TYPE.REDUCTION_LARGE, Burst("ReductionLarge", Shields(11, 34))),
        new(EFFECT_TYPE.FORM_CHANGE, Burst("FormChange", Change)),
    ];

    public static SceneObject Shadow(float size) =>
        new Sticker("battle shadow", static (c, r) => c.DrawOval(r, Ink.Fill(Palette.Night.Fade(.16f))), 0)
            .Sized(124 * size, 26 * size)
            .Named("Shadow");

    /// <returns>Nothing when the template holds no figure.</returns>
    public static ChipController? Figure(ObjectTemplate template, SceneObject parent, float size, bool facesLeft, string startMotion = "")
    {
        var figure = template.Copy(parent);
        (figure.Place.AnchoredPosition, figure.Place.LocalScale) = (Vector2.Zero, new Vector3(size, size, 1));
        if (figure.GetInChildren<Character>(inactive: true) is { } character)
            character.Flipped = facesLeft;
        var controller = figure.Add(new ChipController());
        if (startMotion.Length > 0)
            controller.firstAnimName = startMotion;
        controller.Initialize();
        return controller.IsReady() ? controller : null;
    }

    static ParticleStyle Bubbles =>
        new()
        {
            Burst = 0,
            Rate = 7,
            Loops = true,
            Life = 1,
            Speed = 70,
            Spread = 50,
            Gravity = 20,
            Size = 16,
            Area = new Vector2(90, 70),
            Colors = [Element.Purple.Hue(), Element.Purple.Hue().Light(.3f)],
        };

    static ParticleStyle Change =>
        new()
        {
            Burst = 26,
            Duration = .1f,
            Life = .8f,
            Speed = 360,
            Gravity = -200,
            Size = 1.1f,
            Colors = [Palette.Gold, Palette.Coral, SKColors.White],
            Shape = Shape.Svg(Sign.Star),
        };

    static ParticleStyle Shields(int count, float size) =>
        new()
        {
            Burst = count,
            Duration = .1f,
            Life = .6f,
            Speed = 200,
            Gravity = -120,
            Spin = 0,
            Size = size / 28,
            Colors = [Element.Blue.Hue(), Element.Blue.Hue().Light(.35f)],
            Shape = Shape.Svg(Sign.Shield),
        };

    static ObjectTemplate Burst(string name, ParticleStyle style) => new(name, () => new ParticleSystem(style) { TakesHits = false });

    /// <param name="height">From the feet to the top of the head.</param>
    public static ObjectTemplate Template(float height) => new("MoveAlong", () => Make(height));

    static SceneObject Make(float height)
    {
        var half = height / 2;
        var gauge = new UnitHPGaugePresenter(new UnitHPGaugeView(92, 11));
        gauge.Place.At(0, -half - 20);
        var effects = new AbilityAnimationPresenter(AbilityAnimationPresenter.KIND.UNIT);
        effects.Place.LocalScale = new Vector3(Math.Clamp(height / 155, 1, 1.7f));
        var ace = new AceEffectView();
        ace.Place.At(0, half * .8f);

        // Over everybody who stands further in front.
        var front = new Canvas { OverridesSorting = true, SortingOrder = Layers.Screen + 1 }.Named("Front");
        var numbers = new DamageNumParentPresenter();
        numbers.Place.At(0, half * .75f);
        var balloon = new SpeechBalloonPresenter();
        // Hats and horns stand out over the figure's height.
        balloon.Place.At(0, half * 1.5f);
        var buffs = new StartBuffPositionPresenter();
        buffs.Place.At(0, half * .5f);
        var seals = new SealUseAnimationAreaPresenter();
        front.Put(seals, buffs, numbers, balloon);

        return new SceneObject("MoveAlong").Put(
            ace,
            new Canvas { Mode = CanvasMode.World }
                .Named("Canvas")
                .Put(gauge),
            effects,
            front
        );
    }
}
