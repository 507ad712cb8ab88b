using System.Numerics;

namespace Tarvo.Kit;

/// <summary>
/// Animations with which components appear and move. All run in real time, so that a paused battle doesn't hold up a dialog.
/// </summary>
public static class Motion
{
    /// <summary>Makes a component appear as if pressed on: for dialogs and others in the middle of the screen.</summary>
    public static Tween PressOn(this Component part, float delay = 0)
    {
        FadeFrom(part, 0, 1, .12f, delay);
        return Scale(part, .25f, delay, static t => t < .7f ? .8f + .24f * Ease.OutQuad.At(t / .7f) : 1.04f - .04f * ((t - .7f) / .3f));
    }

    /// <summary>Slides a component in from an offset of (dx, dy). Start the components of one screen .04 seconds apart.</summary>
    public static Tween SlideIn(this Component part, float dx, float dy, float delay = 0)
    {
        var rest = part.Place.AnchoredPosition;
        FadeFrom(part, 0, 1, .2f, delay);
        return part.SlideTo(rest, .2f).From(rest + new Vector2(dx, dy)).Delay(delay).Unscaled();
    }

    /// <summary>Drops a component, which is squashed as it lands and springs back: for rewards.</summary>
    public static Tween Fall(this Component part, float delay = 0)
    {
        FadeFrom(part, 0, 1, .08f, delay);
        return Run(part, .3f, delay, t =>
        {
            var fall = Math.Min(1, t / .5f);
            var flat = t <= .5f ? 0 : MathF.Sin((t - .5f) / .5f * MathF.PI);
            var size = 1.4f - .4f * Ease.InQuad.At(fall);
            part.Place.LocalScale = new Vector3(size * (1 + .08f * flat), size * (1 - .08f * flat), 1);
            part.Place.LocalRotation = new Vector3(0, 0, 8 * (1 - fall));
        });
    }

    /// <summary>Enlarges a component for a moment, to draw attention to a change.</summary>
    public static void Pop(this Component part, float size = 1.25f) => part.ScaleTo(1, .18f).From(new Vector3(size, size, 1)).Unscaled();

    /// <summary>Makes a figure breathe, from its feet upwards, for as long as it exists.</summary>
    public static T Breathing<T>(this T part)
        where T : Component
    {
        var offset = part.Object.Id % 7 / 7f;
        part.With(
            new Idle(time => part.Place.LocalScale = new Vector3(1, 1 + .01f * (1 - MathF.Cos((time / 1.6f + offset) * MathF.Tau)), 1))
        );
        return part;
    }

    /// <summary>Bobs a component by 8 units, as a sign that the player can go on.</summary>
    public static T Bobbing<T>(this T part)
        where T : Component
    {
        Vector2? rest = null;
        part.With(
            new Idle(time =>
            {
                rest ??= part.Place.AnchoredPosition;
                part.Place.AnchoredPosition = rest.Value + new Vector2(0, 4 - 4 * MathF.Cos(time / 1.2f * MathF.Tau));
            })
        );
        return part;
    }

    /// <summary>Rotates a component for as long as it exists: for rays and haloes.</summary>
    public static T Turning<T>(this T part, float degreesASecond)
        where T : Component => part.With(new Idle(time => part.Place.LocalRotation = new Vector3(0, 0, -time * degreesASecond % 360)));

    /// <summary>Swings a component about its pivot, out of phase with its neighbours.</summary>
    public static T Swaying<T>(this T part, float degrees, float seconds)
        where T : Component =>
        part.With(new Idle(time => part.Place.LocalRotation = new Vector3(0, 0, degrees * Wave(part, time / seconds))));

    /// <summary>Makes a component flash up and vanish, over and over.</summary>
    public static T Twinkling<T>(this T part, float seconds)
        where T : Component => part.With(new Idle(time => part.Place.LocalScale = new Vector3(Math.Max(0, Wave(part, time / seconds)))));

    static float Wave(Component part, float rounds) => MathF.Sin((rounds + part.Object.Id % 11 / 11f) * MathF.Tau);

    static Tween Scale(Component part, float seconds, float delay, Func<float, float> size) =>
        Run(part, seconds, delay, t => part.Place.LocalScale = new Vector3(size(t), size(t), 1));

    static void FadeFrom(Component part, float from, float to, float seconds, float delay)
    {
        var group = part.Get<CanvasGroup>() ?? part.Object.Add(new CanvasGroup());
        group.FadeTo(to, seconds).From(from).Delay(delay).Unscaled();
    }

    static Tween Run(Component part, float seconds, float delay, Action<float> show)
    {
        show(0);
        return Tweens.To(static () => 0f, show, 1, seconds).Ease(Ease.Linear).Delay(delay).Unscaled().With(part);
    }

    /// <summary>Moves a component in each frame.</summary>
    sealed class Idle(Action<float> move) : Component
    {
        protected override void OnFrame() => move((float)(Time.UnscaledNow % 3600));
    }
}
