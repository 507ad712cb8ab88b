using System.Numerics;

namespace Tarvo.View.Scenario;

/// <summary>Effects that several layers of the story share.</summary>
static class StoryEffects
{
    /// <summary>Effects are drawn for the small figures of a battle.</summary>
    const float EffectScale = 2.2f;

    /// <summary>Adds an ability's effect, and a view that receives its animation events.</summary>
    public static (SceneObject Effect, EmptyBattleEffectView? Ear) Play(ObjectTemplate template, SceneObject under, Vector2 at)
    {
        var effect = template.Copy(under);
        (effect.Place.AnchoredPosition, effect.Place.LocalScale) = (at, new Vector3(EffectScale));
        return (effect, effect.Find("anim")?.Add(new EmptyBattleEffectView()));
    }

    /// <summary>Shakes a layer with decreasing strength, until it is back in its place.</summary>
    public static Tween Shake(Component layer, float seconds, float strength, float vibratoPerSecond)
    {
        var place = layer.Place;
        var swings = MathF.Max(1, MathF.Floor(seconds * vibratoPerSecond));
        return Tweens
            .To(
                static () => 0f,
                t =>
                {
                    var (y, x) = (MathF.Sin(t * swings * 5.1f), MathF.Sin(t * swings * MathF.Tau));
                    place.AnchoredPosition = new Vector2(x, y) * strength * (1 - t);
                },
                1,
                seconds
            )
            .Ease(Ease.Linear)
            .With(layer);
    }
}
