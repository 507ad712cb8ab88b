/*
 * Checks where groups put their children and how large they make them. Each test puts a group on a
 * canvas of 1920 by 1080, lets a frame pass and compares sizes or corners. World coordinates have
 * their origin at the lower left with y upwards, so the top edge is at 1080.
 */
using System.Numerics;

namespace Mirel.Engine.Tests;

public sealed class LayoutTests : StageTest
{
    static SceneObject Make(float width, float height)
    {
        var thing = new SceneObject();
        thing.Place.Sized(width, height);
        return thing;
    }

    /// <summary>
    /// The upper left corner in the world, whatever the pivot of the object.
    /// </summary>
    static Vector2 Corner(SceneObject thing) => thing.Place.ToWorld(new(thing.Place.Box.Min.X, thing.Place.Box.Max.Y));

    readonly Canvas _canvas = new();

    public LayoutTests() => Place(_canvas);

    [Theory]
    [InlineData(LayoutAlign.UpperLeft, false, 10, 1070)]
    [InlineData(LayoutAlign.MiddleCenter, false, 905, 565)]
    [InlineData(LayoutAlign.LowerRight, false, 1800, 60)]
    [InlineData(LayoutAlign.UpperLeft, true, 70, 1070)]
    public void A_row_is_placed_by_its_alignment(LayoutAlign align, bool reverse, float x, float y)
    {
        var row = new HorizontalGroup
        {
            Padding = 10,
            Spacing = 20,
            Align = align,
            Reverse = reverse,
        };
        row.Place.Stretch();
        var (first, hidden, second) = (Make(50, 50), Make(500, 500), Make(40, 20));
        // An inactive child takes neither room nor spacing; its 500 would upset each of the
        // results.
        hidden.Active = false;
        row.Put(first, hidden, second);
        _canvas.Put(row);
        Step();
        Assert.Equal(new Vector2(x, y), Corner(first));
    }

    [Fact]
    public void Spare_room_goes_to_children_that_can_use_it_and_comes_back()
    {
        var row = new HorizontalGroup { Spacing = 10 };
        row.Place.Sized(310, 100);
        var (rigid, soft) = (Make(100, 30), Make(50, 30));
        soft.Add(new LayoutElement { FlexibleWidth = 1 });
        row.Put(rigid, soft);
        _canvas.Put(row);
        Step();
        // The children ask for 100 + 10 + 50 = 160, and the 150 left over go to the flexible one.
        Assert.Equal((100, 200), (rigid.Place.Size.X, soft.Place.Size.X));
        row.Place.Sized(210, 100);
        Step();
        // Only 50 are left over now. They are added to the 50 it asked for, not to the 200 it was
        // given before.
        Assert.Equal((100, 100), (rigid.Place.Size.X, soft.Place.Size.X));
    }

    [Fact]
    public void Nested_groups_fit_their_content_within_one_frame()
    {
        var (column, row) = (new VerticalGroup { Spacing = 5 }, new HorizontalGroup { Padding = 3 });
        column.With(new FitToContent());
        row.Put(Make(100, 40), Make(20, 60));
        column.Put(row, Make(10, 10));
        _canvas.Put(column);
        Step();
        // The row is 3 + 100 + 20 + 3 = 126 wide and 60 + 6 = 66 high, and the column 66 + 5 + 10
        // = 81 high. The inner group has to be measured before the outer one.
        Assert.Equal(new Vector2(126, 81), column.Place.Size);
        row.Put(Make(7, 7));
        Step();
        Assert.Equal(new Vector2(133, 81), column.Place.Size);
    }

    [Fact]
    public void A_grid_breaks_into_rows()
    {
        var grid = new GridGroup { CellSize = new(100, 50), Spacing = new(10, 10) };
        // Three cells and two gaps fill 320 exactly, so the fourth child starts the second row, at
        // 1080 - 50 - 10 = 1020. The height becomes 2 * 50 + 10 = 110.
        grid.Place.Sized(320, 0).Pin(0, 1);
        grid.With(new FitToContent { Width = false });
        for (var i = 0; i < 4; i++)
            grid.Put(Make(1, 1));
        _canvas.Put(grid);
        Step();
        Assert.Equal(110, grid.Place.Size.Y);
        Assert.Equal(new Vector2(0, 1020), Corner(grid.Object.Children[3]));
        Assert.Equal(new Vector2(220, 1080), Corner(grid.Object.Children[2]));
    }

    [Fact]
    public void A_settled_layout_needs_no_redraw()
    {
        var row = new HorizontalGroup { ExpandWidth = true };
        row.Place.Stretch();
        // Widths that floating point can't hold exactly: rounding must not pass for a change in
        // each frame.
        row.Put(Make(33.3f, 1), Make(33.4f, 1), Make(1, 1));
        _canvas.Put(row);
        Step();
        // Drawing settles the request for a redraw, so a later one could only come from the two
        // steps after it.
        Picture().Dispose();
        Step(2);
        Assert.False(Stage.NeedsDraw);
    }
}
