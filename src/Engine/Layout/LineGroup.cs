/*
 * Lays out children one after another along a main axis, 0 for a row and 1 for a column, and
 * separately from each other across it. Along divides spare or missing room among all children,
 * while Across fits each one to the room by itself. Both get sizes from Sizes, where an inner
 * group answers as a size source, so nested groups are measured recursively, and both place the
 * children through Put.
 */
namespace Mirel.Engine;

/// <summary>Arranges its children in a row or a column.</summary>
public abstract class LineGroup : LayoutGroup, ISizeSource
{
    readonly int _main;
    float _spacing;
    bool _controlWidth = true,
        _controlHeight = true,
        _expandWidth,
        _expandHeight,
        _useScale;

    private protected LineGroup(int main) => _main = main;

    /// <summary>Children overlap if it is negative.</summary>
    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>Whether the group gives the children their preferred size. Otherwise they keep their own.</summary>
    public bool ControlWidth
    {
        get => _controlWidth;
        set => Set(ref _controlWidth, value);
    }

    public bool ControlHeight
    {
        get => _controlHeight;
        set => Set(ref _controlHeight, value);
    }

    /// <summary>Whether the children share all spare room.</summary>
    public bool ExpandWidth
    {
        get => _expandWidth;
        set => Set(ref _expandWidth, value);
    }

    public bool ExpandHeight
    {
        get => _expandHeight;
        set => Set(ref _expandHeight, value);
    }

    /// <summary>Whether a child's scale counts towards its size.</summary>
    public bool UseScale
    {
        get => _useScale;
        set => Set(ref _useScale, value);
    }

    bool Controls(int axis) => axis == 0 ? _controlWidth : _controlHeight;

    bool Expands(int axis) => axis == 0 ? _expandWidth : _expandHeight;

    float Wanted(SceneObject child, int axis) => Controls(axis) ? Sizes.Preferred(child, axis) : Sizes.Of(child.Place.Size, axis);

    float Scale(SceneObject child, int axis) =>
        !_useScale ? 1
        : axis == 0 ? child.Place.LocalScale.X
        : child.Place.LocalScale.Y;

    /// <summary>
    /// Along the main axis the lengths and gaps add up, across it the largest child decides. A
    /// growing child counts with its preferred size here, although Along starts it from zero.
    /// </summary>
    public override float PreferredSize(int axis)
    {
        var (sum, most, count) = (0f, 0f, 0);
        foreach (var child in Counted())
        {
            var size = Wanted(child, axis) * Scale(child, axis);
            (sum, most, count) = (sum + size, Math.Max(most, size), count + 1);
        }
        return Padding.Sum(axis) + (axis == _main ? sum + _spacing * Math.Max(0, count - 1) : most);
    }

    /// <summary>Whether the group accepts less width: it does if one of its children does.</summary>
    bool ISizeSource.YieldsWidth
    {
        get
        {
            // Only a group that sets its children's widths can pass a shortage on to them.
            if (_controlWidth)
                foreach (var child in Counted())
                    if (Sizes.Yields(child, 0))
                        return true;
            return false;
        }
    }

    internal override void Arrange()
    {
        // The width comes first, because a child's preferred height may depend on the width it has
        // just been given.
        for (var axis = 0; axis < 2; axis++)
        {
            var room = Sizes.Of(Place.Size, axis) - Padding.Sum(axis);
            if (axis == _main)
                Along(axis, room);
            else
                Across(axis, room);
        }
    }

    void Along(int axis, float room)
    {
        var children = Counted();
        var (wanted, flexible, yielding) = (_spacing * Math.Max(0, children.Count - 1), 0f, 0f);
        foreach (var child in children)
        {
            var size = Length(child) * Scale(child, axis);
            wanted += size;
            // The larger of the two shares counts. The loop below must use the same formula, or
            // the slots no longer add up to the room.
            flexible += Math.Max(Growth(child), Share(child, axis));
            if (Yields(child, axis))
                yielding += size;
        }
        var spare = room - wanted;
        // Texts that wrap or shrink give way if room is missing. Less than half a unit is a rounding error.
        var kept = room > 0 && spare < -.5f && yielding > 0 ? Math.Max(0, 1 + spare / yielding) : 1;
        // If 300 is wanted, 200 of it yielding, in a room of 250, kept is 1 - 50 / 200 = .75 and
        // spare becomes 0. It stays negative only if the shortage exceeds all that can yield.
        if (kept < 1)
            spare = Math.Min(0, spare + yielding);
        // Children with a share use up spare room, so alignment moves the line only if none has
        // one or if it overflows. A centered line then sticks out equally at both ends.
        var at = Padding.First(axis) + (flexible > 0 && spare > 0 ? 0 : spare * Sizes.Of(Align.Share(), axis));
        foreach (var child in children)
        {
            var size = Length(child) * (Yields(child, axis) ? kept : 1);
            var share = Math.Max(Growth(child), Share(child, axis));
            // Spare room of 90 with shares 1 and 2 adds 30 and 60.
            var slot = size * Scale(child, axis) + (spare > 0 && flexible > 0 ? spare * share / flexible : 0);
            // The slot includes the scale, so it is divided out again, with a lower bound against
            // division by zero. A child that isn't controlled keeps its size and is aligned within
            // its slot.
            if (Controls(axis))
                size = slot / Math.Max(Scale(child, axis), 1e-4f);
            var rest = slot - size * Scale(child, axis);
            Put(child, axis, at + rest * Sizes.Of(Align.Share(), axis), size, Controls(axis));
            at += slot + _spacing;
        }
    }

    void Across(int axis, float room)
    {
        foreach (var child in Counted())
        {
            var size = Wanted(child, axis);
            // A child with a share or one that spreads is stretched to the room. One that merely
            // yields is only narrowed, and only if it overflows by more than a rounding error.
            if (Controls(axis) && (Share(child, axis) > 0 || Spreads(child, axis)))
                size = room / Math.Max(Scale(child, axis), 1e-4f);
            else if (room > 0 && size * Scale(child, axis) > room + .5f && Yields(child, axis))
                size = room / Math.Max(Scale(child, axis), 1e-4f);
            var spare = room - size * Scale(child, axis);
            Put(child, axis, Padding.First(axis) + spare * Sizes.Of(Align.Share(), axis), size, Controls(axis));
        }
    }

    /// <summary>
    /// Zero for a growing child, so that its length comes from its share alone.
    /// </summary>
    float Length(SceneObject child) => Growth(child) > 0 ? 0 : Wanted(child, _main);

    static float Growth(SceneObject child) => child.Get<LayoutElement>() is { Enabled: true } element ? element.Grow : 0;

    /// <summary>Whether a child takes all room on an axis, because it says so itself or something inside it does.</summary>
    bool Spreads(SceneObject child, int axis)
    {
        var element = child.Get<LayoutElement>() is { Enabled: true } enabled ? enabled : null;
        // The order of these checks matters: growing along the main axis beats a preferred size,
        // which in turn beats filling and anything inside the child.
        if (element is not null && axis == _main && element.Grow > 0)
            return true;
        if (element is not null && (axis == 0 ? element.PreferredWidth : element.PreferredHeight) >= 0)
            return false;
        if (element is { Fills: true } && axis != _main)
            return true;
        // The inner group judges by its own main axis, so a growing child of a row makes that row
        // take the full width of a surrounding column.
        if (child.Get<LineGroup>() is { Enabled: true } inner)
            foreach (var part in inner.Counted())
                if (inner.Spreads(part, axis))
                    return true;
        return false;
    }

    // Children that share spare room also share a lack of it.
    bool Yields(SceneObject child, int axis) => Controls(axis) && (Expands(axis) || Sizes.Yields(child, axis));

    float Share(SceneObject child, int axis) => Math.Max(Sizes.Flexible(child, axis), Expands(axis) ? 1 : 0);
}

public sealed class HorizontalGroup() : LineGroup(0);

public sealed class VerticalGroup() : LineGroup(1);
