namespace Mirel.Engine;

/// <summary>The base of all groups that arrange their children.</summary>
public abstract class LayoutGroup : LayoutPart, ISizeSource
{
    readonly List<SceneObject> _children = [];
    Padding _padding;
    LayoutAlign _align;
    bool _reverse;

    public Padding Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    public LayoutAlign Align
    {
        get => _align;
        set => Set(ref _align, value);
    }

    /// <summary>Whether the last child comes first.</summary>
    public bool Reverse
    {
        get => _reverse;
        set => Set(ref _reverse, value);
    }

    internal override bool FromLeaves => false;

    public abstract float PreferredSize(int axis);

    /// <summary>The children to arrange, in layout order.</summary>
    private protected List<SceneObject> Counted()
    {
        _children.Clear();
        foreach (var child in Object.ChildList)
            if (child.ActiveSelf && child.Get<LayoutElement>() is not { Ignored: true })
                _children.Add(child);
        if (_reverse)
            _children.Reverse();
        return _children;
    }

    /// <summary>Positions a child at a distance from the left or top edge, and resizes it if asked to.</summary>
    private protected static void Put(SceneObject child, int axis, float from, float size, bool resize)
    {
        var place = child.Place;
        var edge = axis == 0 ? 0 : 1;
        place.AnchorMin = place.AnchorMin.With(axis, edge);
        place.AnchorMax = place.AnchorMax.With(axis, edge);
        if (resize)
            place.SetSizeByLayout(place.SizeDelta.With(axis, size));
        var pivot = Sizes.Of(place.Pivot, axis);
        place.AnchoredPosition = place.AnchoredPosition.With(axis, axis == 0 ? from + size * pivot : -from - size * (1 - pivot));
    }
}
