/*
 * Builds the scene objects that UnitView hangs on a unit: its shadow, its figure with the motion
 * controller, the particle effects, and the group of gauge, numbers and balloon that moves along
 * with it. UnitView.LoadAsset puts the shadow first, then the figure, then a copy of the group
 * below the figure's root, or below the unit itself if there is no figure. The effect templates
 * are made once and shared by all units, which copy them when an effect starts.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;
using static Tarvo.View.Battle.UnitView.InstanceEffect;

namespace Tarvo.View.Battle;

/// <summary>Creates everything that moves along with a unit. Its origin is the middle of the figure.</summary>
static class UnitWidgets
{
    /// <summary>
    /// UnitView asks each entry for the type it wants; only the entry of that type hands out its
    /// template, the others return null.
    /// </summary>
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

    /// <returns>Null if the template contains no figure.</returns>
    public static ChipController? Figure(ObjectTemplate template, SceneObject parent, float size, bool facesLeft, string startMotion = "")
    {
        var figure = template.Copy(parent);
        (figure.Place.AnchoredPosition, figure.Place.LocalScale) = (Vector2.Zero, new Vector3(size, size, 1));
        // Only the character is mirrored; the figure's scale stays positive.
        if (figure.GetInChildren<Character>(inactive: true) is { } character)
            character.Flipped = facesLeft;
        var controller = figure.Add(new ChipController());
        // Has to be set before Initialize. An empty name leaves the controller's own first motion
        // in place.
        if (startMotion.Length > 0)
            controller.firstAnimName = startMotion;
        controller.Initialize();
        return controller.IsReady() ? controller : null;
    }

    /// <summary>
    /// The only style here that loops: it emits steadily without a burst, so it has no end to wait
    /// for, and UnitView removes it by name in DestroyPoison.
    /// </summary>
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

    /// <summary>
    /// The two reductions differ only in count and size: 5 shields of 22 / 28, about .79, against
    /// 11 of 34 / 28, about 1.21.
    /// </summary>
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

    /// <summary>
    /// The lambda builds a new particle system for each copy, so units never share a running one.
    /// </summary>
    static ObjectTemplate Burst(string name, ParticleStyle style) => new(name, () => new ParticleSystem(style) { TakesHits = false });

    /// <param name="height">From the feet to the top of the head.</param>
    /// <param name="isCrowded">Whether the balloon hangs below the face, where it hides no other unit.</param>
    public static ObjectTemplate Template(float height, bool isCrowded) => new("MoveAlong", () => Make(height, isCrowded));

    static SceneObject Make(float height, bool isCrowded)
    {
        // The origin is the middle, so +half is the top of the head and -half the feet. UnitView
        // passes the height divided by Nearness, because it then scales the whole group by
        // Nearness. For a height of 155, half is 77.5 and the gauge sits at -87.5, just below the
        // feet.
        var half = height / 2;
        var gauge = new UnitHPGaugePresenter(new UnitHPGaugeView(isCrowded ? 92 : 120, 11)).Placed(p => p.At(6, -half - 10));
        // Up to a height of 166 the scatter stays at 8; a height of 200 gives 25.
        var effects = new AbilityAnimationPresenter(AbilityAnimationPresenter.KIND.UNIT, scatter: Math.Max(8, (height - 150) * .5f));
        // Grows with the unit, but within limits: a height of 155 gives about .91, anything below
        // 144.5 gives .85, and anything above 212.5 gives 1.25.
        effects.Place.LocalScale = new Vector3(Math.Clamp(height / 170, .85f, 1.25f));
        var front = BattleLayers
            .Of(BattleLayers.Callouts)
            .Named("Front")
            .Put(
                new SealUseAnimationAreaPresenter().Placed(p => p.At(0, -half * .3f).LocalScale = new(isCrowded ? .75f : 1)),
                new StartBuffPositionPresenter(gauge).Placed(p => p.At(0, -half - 46)),
                new DamageNumParentPresenter().Placed(p => p.At(0, half * .9f)),
                // Hats and horns reach above the figure's height.
                new SpeechBalloonPresenter(hangsDown: isCrowded).Placed(p => p.At(0, half * (isCrowded ? -.34f : 1.4f)))
            );
        return new SceneObject("MoveAlong").Put(
            new AceEffectView().Placed(p => p.At(0, half * 1.4f)),
            BattleLayers.Of(BattleLayers.Gauges).Named("Canvas").Put(gauge),
            effects,
            front
        );
    }
}
