/*
 * Answers how large an object wants to be, whether it gives way and what share of spare room it
 * takes. An enabled LayoutElement is asked first, and its enabled size sources come next. Axis 0
 * stands for width or X, 1 for height or Y.
 */
using System.Numerics;

namespace Mirel.Engine;

/// <summary>The sizes that objects prefer.</summary>
static class Sizes
{
    public static float Preferred(SceneObject thing, int axis)
    {
        if (thing.Get<LayoutElement>() is { Enabled: true } element)
        {
            var told = axis == 0 ? element.PreferredWidth : element.PreferredHeight;
            // Zero is a valid size here; only a negative one leaves the decision to the
            // components.
            if (told >= 0)
                return told;
        }
        var (known, size) = (false, 0f);
        // The largest preference wins, so an object with a picture of 40 and a text of 60 gets 60.
        foreach (var component in thing.ComponentList)
            if (component is ISizeSource source && component.Enabled)
                (known, size) = (true, Math.Max(size, source.PreferredSize(axis)));
        return known ? size : Of(thing.Place.DesignedSize, axis);
    }

    public static bool Yields(SceneObject thing, int axis)
    {
        // Only width can yield, and a rigid element forbids it whatever the components say.
        if (axis == 0 && thing.Get<LayoutElement>() is not { Enabled: true, Rigid: true })
            foreach (var component in thing.ComponentList)
                if (component is ISizeSource { YieldsWidth: true } && component.Enabled)
                    return true;
        return false;
    }

    public static float Flexible(SceneObject thing, int axis) =>
        thing.Get<LayoutElement>() is { Enabled: true } e ? (axis == 0 ? e.FlexibleWidth : e.FlexibleHeight) : 0;

    public static float Of(Vector2 v, int axis) => axis == 0 ? v.X : v.Y;

    public static Vector2 With(this Vector2 v, int axis, float value) => axis == 0 ? v with { X = value } : v with { Y = value };
}
