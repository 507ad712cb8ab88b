/*
 * Gives every child the same cell size and places it by its index, filling one row before the
 * next. Arrange and PreferredSize both take the column count from InRow, so the measured size
 * matches the layout. Without a fixed count, it depends on the current width.
 */
using System.Numerics;

namespace Mirel.Engine;

/// <summary>Arranges its children in cells of equal size, row by row.</summary>
public sealed class GridGroup : LayoutGroup
{
    Vector2 _cell = new(100),
        _spacing;
    int _columns;

    public Vector2 CellSize
    {
        get => _cell;
        set => Set(ref _cell, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>0 for as many as fit.</summary>
    public int Columns
    {
        get => _columns;
        set => Set(ref _columns, value);
    }

    int InRow()
    {
        if (_columns > 0)
            return _columns;
        // A row of n cells has n - 1 gaps, so one gap is added before dividing: a width of 320
        // with cells of 100 and gaps of 10 gives 330 / 110 = 3 columns. The tiny surplus keeps a
        // rounding error from losing a column.
        var room = Place.Size.X - Padding.Sum(0) + _spacing.X;
        return Math.Max(1, (int)MathF.Floor((room + 0.001f) / Math.Max(1, _cell.X + _spacing.X)));
    }

    public override float PreferredSize(int axis)
    {
        var (count, columns) = (Counted().Count, InRow());
        // Rows round up: 7 children in 3 columns give (7 + 2) / 3 = 3.
        var cells = axis == 0 ? Math.Min(count, columns) : (count + columns - 1) / columns;
        var (cell, gap) = (Sizes.Of(_cell, axis), Sizes.Of(_spacing, axis));
        return Padding.Sum(axis) + cells * cell + Math.Max(0, cells - 1) * gap;
    }

    internal override void Arrange()
    {
        var columns = InRow();
        var children = Counted();
        var spare = new Vector2(Place.Size.X - PreferredSize(0), Place.Size.Y - PreferredSize(1)) * Align.Share();
        for (var i = 0; i < children.Count; i++)
        {
            var at = spare + new Vector2(Padding.Left, Padding.Top) + new Vector2(i % columns, i / columns) * (_cell + _spacing);
            Put(children[i], 0, at.X, _cell.X, true);
            Put(children[i], 1, at.Y, _cell.Y, true);
        }
    }
}
