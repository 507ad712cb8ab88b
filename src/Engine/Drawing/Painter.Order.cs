/*
 * Turns the scene trees into one flat list, sorted from back to front. Collect walks the loaded
 * scenes and then the kept one, passing the camera in force down each branch, and adds items for
 * renderers, sorting groups and canvases. A group or canvas item stands for its whole subtree,
 * except for nested canvases that override sorting, which Nested lists separately. Gather makes a
 * similar list for the inside of one object.
 */
using System.Numerics;

namespace Mirel.Engine;

// The order in which things are drawn.
partial class Painter
{
    struct Item
    {
        public SceneObject Object;
        public Canvas? Canvas;
        /// <summary>
        /// World to screen units; the identity for overlay canvases, whose world units already are
        /// screen units.
        /// </summary>
        public Matrix3x2 View;
        public bool Overlay;
        public int Depth,
            Layer,
            Order,
            Index;
        public float Z;
    }

    void Collect()
    {
        _items.Clear();
        foreach (var scene in stage.Scenes.Loaded)
            Collect(scene);
        Collect(stage.Scenes.Kept);
        _items.Sort(static (a, b) => Compare(a, b));
    }

    void Collect(Scene scene)
    {
        for (var i = 0; i < scene.Roots.Count; i++)
            Collect(scene.Roots[i], Camera.Main, _items);
    }

    /// <summary>
    /// The first difference decides: overlays come last, then lower depth, layer and order go
    /// first. Z runs the other way, so an item at Z 90 is drawn before one at Z 0, which then
    /// covers it. List.Sort isn't stable, so the unique Index settles ties in tree order.
    /// </summary>
    static int Compare(in Item a, in Item b)
    {
        var c = a.Overlay.CompareTo(b.Overlay);
        if (c == 0)
            c = a.Depth.CompareTo(b.Depth);
        if (c == 0)
            c = a.Layer.CompareTo(b.Layer);
        if (c == 0)
            c = a.Order.CompareTo(b.Order);
        if (c == 0)
            c = b.Z.CompareTo(a.Z);
        return c == 0 ? a.Index.CompareTo(b.Index) : c;
    }

    void Collect(SceneObject at, Camera? camera, List<Item> into)
    {
        if (!at.ActiveInTree)
            return;
        // A live camera takes over for its own object and everything below it.
        if (at.Get<Camera>() is { IsLive: true } own)
            camera = own;
        if (at.Canvas is { } canvas)
        {
            if (canvas.Enabled)
                Collect(canvas, camera, into);
            // Returns even for a disabled canvas, which thereby hides its whole subtree.
            return;
        }
        if (at.Sorting is { IsLive: true } group)
        {
            Add(into, at, null, camera, group.SortingLayer, group.SortingOrder);
            return;
        }
        if (at.Renderer is { IsLive: true } renderer)
            Add(into, at, null, camera, renderer.SortingLayer, renderer.SortingOrder);
        for (var i = 0; i < at.ChildList.Count; i++)
            Collect(at.ChildList[i], camera, into);
    }

    void Collect(Canvas canvas, Camera? camera, List<Item> into)
    {
        Add(into, canvas.Object, canvas, canvas.Camera ?? camera, canvas.SortingLayer, canvas.SortingOrder);
        Nested(canvas.Object, canvas.Mode == CanvasMode.Overlay, into, into.Count - 1);
    }

    /// <summary>Adds nested canvases with a sorting order of their own as separate items.</summary>
    static void Nested(SceneObject at, bool overlay, List<Item> into, int root)
    {
        for (var i = 0; i < at.ChildList.Count; i++)
        {
            var child = at.ChildList[i];
            if (!child.ActiveInTree)
                continue;
            if (child.Canvas is { } canvas)
            {
                if (!canvas.Enabled)
                    continue;
                if (canvas.OverridesSorting)
                {
                    // Item is a struct, so this is a copy: View, Overlay, Depth and Z stay those
                    // of the root canvas, and the root's own entry is untouched.
                    var item = into[root];
                    (item.Object, item.Canvas, item.Index) = (child, canvas, into.Count);
                    (item.Layer, item.Order) = (canvas.SortingLayer, canvas.SortingOrder);
                    into.Add(item);
                }
            }
            // Goes on below an overriding canvas too, since deeper ones need items of their own.
            Nested(child, overlay, into, root);
        }
    }

    void Add(List<Item> into, SceneObject at, Canvas? canvas, Camera? camera, int layer, int order)
    {
        var overlay = canvas?.Mode == CanvasMode.Overlay;
        // Without a camera there is no view, so only overlay canvases are kept.
        if (!overlay && camera is null)
            return;
        into.Add(
            new()
            {
                Object = at,
                Canvas = canvas,
                View = overlay ? Matrix3x2.Identity : camera!.View,
                Overlay = overlay,
                Depth = overlay ? 0 : camera!.Depth,
                Layer = layer,
                Order = order,
                Z = at.Place.Position.Z,
                Index = into.Count,
            }
        );
    }

    /// <summary>
    /// Leaves View, Overlay and Depth at their defaults, so Compare sorts these items by layer,
    /// order, Z and index alone. With top set, a sorting group is opened instead of being listed as
    /// a single item.
    /// </summary>
    static void Gather(SceneObject at, List<Item> into, bool top)
    {
        if (!at.ActiveInTree)
            return;
        var (layer, order, whole) = (0, 0, false);
        if (at.Canvas is { } canvas)
        {
            if (!canvas.Enabled)
                return;
            (layer, order, whole) = (canvas.SortingLayer, canvas.SortingOrder, true);
        }
        else if (!top && at.Sorting is { IsLive: true } group)
            (layer, order, whole) = (group.SortingLayer, group.SortingOrder, true);
        else if (at.Renderer is { IsLive: true } renderer)
            (layer, order) = (renderer.SortingLayer, renderer.SortingOrder);
        if (whole || at.Renderer is { IsLive: true })
            into.Add(
                new()
                {
                    Object = at,
                    Canvas = at.Canvas,
                    Layer = layer,
                    Order = order,
                    Z = at.Place.Position.Z,
                    Index = into.Count,
                }
            );
        // The item covers its subtree; a plain renderer's children are listed separately.
        if (whole)
            return;
        for (var i = 0; i < at.ChildList.Count; i++)
            Gather(at.ChildList[i], into, false);
    }
}
