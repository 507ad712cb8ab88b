/*
 * Finds what lies under a screen point by rebuilding the sorted item list and walking the tree of
 * each canvas item. The inverse of the item's view carries the point into the tree's space.
 * Parents are added before children and back items before front ones, so the final reversal puts
 * the frontmost first.
 */
using System.Numerics;

namespace Mirel.Engine;

// Hit tests.
partial class Painter
{
    /// <summary>Finds all objects under a point of the screen that take hits, frontmost first.</summary>
    public void Hits(Vector2 point, List<SceneObject> into)
    {
        into.Clear();
        Collect();
        foreach (ref readonly var item in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_items))
            if (item.Canvas is not null && Matrix3x2.Invert(item.View, out var back) && CanvasGroup.HitsAt(item.Object.Parent))
                HitTree(item.Object, Vector2.Transform(point, back), into, true);
        into.Reverse();
    }

    static void HitTree(SceneObject at, Vector2 point, List<SceneObject> into, bool top)
    {
        // An overriding nested canvas has its own item, so entering it from its parent would
        // report its objects twice.
        if (!at.ActiveInTree || (!top && at.Canvas is { } nested && (nested.OverridesSorting || !nested.Enabled)))
            return;
        if (at.Group is { Enabled: true, BlocksHits: false })
            return;
        if (at.Renderer is { IsLive: true, TakesHits: true } renderer && at.Place.CanBeHit)
            if (renderer.IsHit(at.Place.ToLocal(point)) && renderer.HitFilter?.Invoke(point) != false)
                into.Add(at);
        // Clipping spares the object itself, which is already tested, and cuts off only its
        // descendants.
        if (at.ChildList.Count == 0 || (at.Clip is { Enabled: true } clip && !clip.Place.Box.Contains(at.Place.ToLocal(point))))
            return;
        for (var i = 0; i < at.ChildList.Count; i++)
            HitTree(at.ChildList[i], point, into, false);
    }
}
