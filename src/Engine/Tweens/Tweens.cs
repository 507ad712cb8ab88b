/*
 * Builds tweens from a getter, a setter, an end and a way to blend two values. The To overloads
 * choose the blend for each type, and the extension methods wrap one property of a group or
 * component in such a pair and bind the tween to its owner using With. The getter is read when the
 * tween begins, not when it is built, unless From has set a start.
 */
using System.Numerics;

namespace Mirel.Engine;

/// <summary>The tweens that screens use.</summary>
public static class Tweens
{
    public static ValueTween<float> To(Func<float> get, Action<float> set, float end, float seconds) =>
        new(get, set, end, seconds, static (a, b, t) => a + (b - a) * t);

    /// <summary>
    /// Rounds halves to the even number: 0 to 5 at t = 0.5 gives 2.5, so 2. The sum is a float, so
    /// values beyond 16,777,216 can be inexact.
    /// </summary>
    public static ValueTween<int> To(Func<int> get, Action<int> set, int end, float seconds) =>
        new(get, set, end, seconds, static (a, b, t) => (int)MathF.Round(a + (b - a) * t));

    public static ValueTween<Vector2> To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        new(get, set, end, seconds, Vector2.Lerp);

    public static ValueTween<Vector3> To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        new(get, set, end, seconds, Vector3.Lerp);

    public static ValueTween<float> FadeTo(this CanvasGroup group, float alpha, float seconds) =>
        To(() => group.Alpha, v => group.Alpha = v, alpha, seconds).With(group);

    /// <summary>Moves the anchored position of the rectangle.</summary>
    public static ValueTween<Vector2> SlideTo(this Component part, Vector2 position, float seconds) =>
        To(() => part.Place.AnchoredPosition, v => part.Place.AnchoredPosition = v, position, seconds).With(part);

    /// <summary>
    /// The setter reads the position anew at each step and replaces only X, so SlideY can run at
    /// the same time.
    /// </summary>
    public static ValueTween<float> SlideX(this Component part, float x, float seconds) =>
        To(() => part.Place.AnchoredPosition.X, v => part.Place.AnchoredPosition = part.Place.AnchoredPosition with { X = v }, x, seconds)
            .With(part);

    public static ValueTween<float> SlideY(this Component part, float y, float seconds) =>
        To(() => part.Place.AnchoredPosition.Y, v => part.Place.AnchoredPosition = part.Place.AnchoredPosition with { Y = v }, y, seconds)
            .With(part);

    public static ValueTween<Vector3> MoveTo(this Component part, Vector3 position, float seconds) =>
        To(() => part.Place.Position, v => part.Place.Position = v, position, seconds).With(part);

    public static ValueTween<Vector3> ScaleTo(this Component part, float scale, float seconds) =>
        To(() => part.Place.LocalScale, v => part.Place.LocalScale = v, new Vector3(scale), seconds).With(part);

    /// <summary>Rotates about z, the shorter way round.</summary>
    public static ValueTween<float> TurnTo(this Component part, float degrees, float seconds)
    {
        void Set(float v) => part.Place.LocalRotation = part.Place.LocalRotation with { Z = v };
        return new ValueTween<float>(() => part.Place.LocalRotation.Z, Set, degrees, seconds, Short).With(part);
    }

    /// <summary>
    /// Wraps the difference into -180 up to but not including 180; adding 540 keeps the second
    /// remainder positive. From 350 to 10: -340 + 540 = 200, less 180 is 20, so it ends at 370, not
    /// 10. An exact half turn goes backwards.
    /// </summary>
    static float Short(float from, float to, float t) => from + (((to - from) % 360 + 540) % 360 - 180) * t;
}
