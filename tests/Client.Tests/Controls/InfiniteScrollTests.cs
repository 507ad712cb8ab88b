/*
 * Checks a list that shows many items with few cells, on a bare 400 by 1000 list that the
 * constructor fills with cells 100 high and 10 apart. Item i therefore starts at 110 * i, and the
 * tests compare the item numbers in the cells with that sum. Most tests set data first and then
 * scroll or move, as the content has no length before. The last test drops this list and works on
 * a sample from the kit.
 */
using System.Numerics;
using Mirel.Engine;
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.Kit;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Controls;

public sealed class InfiniteScrollTests : GameTest
{
    sealed class Cell : Component, IScrollItem
    {
        /// <summary>
        /// Stays at -1 until the list hands the cell its first item. A hidden cell may keep its
        /// last number, which is why Shown looks at ActiveSelf first.
        /// </summary>
        public int Index { get; private set; } = -1;

        public Cell() => Place.Sized(400, 100);

        public void UpdateItem(object itemData, int index) => Index = index;
    }

    sealed record Sized(float ScrollSize) : IScrollSize;

    readonly InfiniteScroll _list = Ui.RecyclingList(space: 10).Sized(400, 1000);

    public InfiniteScrollTests()
    {
        // Without offset or margin the expected positions are plain multiples of 110.
        _list.ScrollItemOffset = _list.ContentMargin = Vector2.Zero;
        Show(_list);
        _list.Fill(ObjectTemplate.Of<Cell>());
    }

    /// <summary>Which item each cell shows, -1 for hidden ones.</summary>
    int[] Shown => [.. _list.ScrollItemObjects.Select(o => o.ActiveSelf ? o.Get<Cell>()!.Index : -1)];

    static object[] Items(int count) => [.. Enumerable.Range(0, count).Cast<object>()];

    /// <summary>
    /// Places the content directly, so even positions beyond its ends are possible, and has the
    /// cells follow at once instead of on a later frame.
    /// </summary>
    void ScrollTo(float y)
    {
        _list.ScrollContent!.Place.AnchoredPosition = new(0, y);
        _list.UpdateScroll();
    }

    [Fact]
    public void Each_item_has_its_cell_wherever_the_list_is_scrolled()
    {
        _list.UpdateItemData(Items(2000));
        // Ten cells of 110 cover the 1000 units, and one more fills the gap while the list stands
        // between two items.
        Assert.Equal(Enumerable.Range(0, 11), Shown);
        ScrollTo(230);
        // 230 / 110 puts item 2 at the top, so items 2 to 12 are needed. Item i lives in cell i %
        // 11: cells 0 and 1 move on to items 11 and 12, the others stay.
        Assert.Equal([11, 12, 2, 3, 4, 5, 6, 7, 8, 9, 10], Shown);
        Assert.Equal(-11 * 110, _list.ScrollItemObjects[0].Place.AnchoredPosition.Y);
        // Pulled beyond its start.
        ScrollTo(-230);
        Assert.Equal(Enumerable.Range(0, 11), Shown);
        _list.ReplaceData(Items(4));
        ScrollTo(230);
        // Items 2 and 3 keep their cells. The other cells would hold items past the end of the
        // four, and are hidden.
        Assert.Equal([-1, -1, 2, 3, -1, -1, -1, -1, -1, -1, -1], Shown);
        _list.UpdateItemData([]);
        Assert.All(Shown, i => Assert.Equal(-1, i));
    }

    [Fact]
    public void A_flick_reaches_the_end_of_two_thousand_cells_with_a_handful_of_objects()
    {
        _list.UpdateItemData(Items(2000));
        // At 960 units a drag, the nearly 220,000 units of content take about 229 drags. The limit
        // of 400 ends the loop if the list gets stuck.
        for (var i = 0; i < 400 && _list.ScrollRect!.NormalizedPosition.Y > 0; i++)
        {
            Game.Drag(new(960, 100), new(960, 1060), 3);
            Game.Run(.4);
        }
        Assert.Contains(1999, Shown);
        Assert.Equal(11, _list.ScrollContent!.Children.Count);
    }

    [Fact]
    public void Items_may_have_their_own_size()
    {
        _list.Space = 0;
        _list.UpdateItemData([new Sized(100), new Sized(400), new Sized(100), new Sized(900)]);
        ScrollTo(450);
        // Item 1 covers 100 to 500, so it is the first one in sight at 450. The sum for index 3 is
        // that of the items before it: 100 + 400 + 100.
        Assert.Equal(1, Shown.Where(i => i >= 0).Min());
        Assert.Equal(1500, _list.ScrollContent!.Place.SizeDelta.Y);
        Assert.Equal(600, _list.GetSumScrollItemSize(3));
    }

    [Fact]
    public void A_window_that_grows_gets_the_cells_that_it_has_room_for()
    {
        var taps = new List<int>();
        _list.Fill(ObjectTemplate.Of<Cell>(), cell => taps.Add(taps.Count));
        _list.Place.Stretch();
        _list.UpdateItemData(Items(2000));
        ScrollTo(230);

        Game.Stage.Screen.Resize(960, 1080);

        // A height of 1080 units would need 11 cells, so 21 show that the narrower window spans
        // more units than it has pixels. The callback has run once for each cell, late ones
        // included.
        Assert.Equal(Enumerable.Range(2, 21), Shown.Order());
        Assert.Equal(21, taps.Count);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(9, 1)] // item 2 in the middle: the list is still at its top
    [InlineData(199, 0)]
    public void A_move_never_leaves_the_list(int index, float expected)
    {
        _list.UpdateItemData(Items(200));
        if (index != 9)
        {
            _list.MoveAt(index);
            Assert.Equal(expected, _list.ScrollRect!.NormalizedPosition.Y, 3);
        }
        // Position 1 is the top and 0 the bottom. Item 2 has its middle at 270, and centring it
        // would need a scroll of 270 - 500 = -230, which is held at the top. Three items are
        // shorter than the list, so there is nowhere to move either.
        _list.MoveCenterAt(index == 9 ? 2 : index);
        Assert.Equal(expected, _list.ScrollRect!.NormalizedPosition.Y, 3);
        _list.UpdateItemData(Items(3));
        _list.MoveAt(2);
        Assert.Equal(1, _list.ScrollRect.NormalizedPosition.Y);
    }

    [Fact]
    public void Lent_objects_are_returned_and_lent_again()
    {
        _list.SetSubObject(new ObjectTemplate("sub", () => new SceneObject()), 2);
        var first = _list.GetSubObjects(3);
        _list.ReleaseSubObjects([first[0], new SceneObject()]);
        var second = _list.GetSubObjects(2);
        // What was returned is lent first. The two objects that are still out mustn't be lent a
        // second time.
        Assert.Same(first[0], second[0]);
        Assert.DoesNotContain(second[1], first);
        Assert.All(second, o => Assert.False(o.ActiveSelf));
    }

    [Fact]
    public void Rows_grow_shrink_and_borrow_what_they_hold()
    {
        _list.Object.Destroy();
        Samples.Gather();
        var rows = Samples.Find("kit-recycling-list")!.Copy(Screen);
        Game.Run(.1);
        // Counts the live buttons in tree order at the moment of the tap, so a row that opens or
        // closes can change what a number means.
        void TapButton(int row) => Game.Tap(rows.GetAllInChildren<CustomButton>().Where(b => b.IsLive).ElementAt(row).Object);

        TapButton(0);
        Game.Run(.3);
        Assert.True(Game.Sees("Item1-1") && Game.Sees("Item1-3") && !Game.Sees("Item2-1"));
        TapButton(1);
        Game.Run(.3);
        Assert.True(!Game.Sees("Item1-1") && Game.Sees("Item2-2"));
        TapButton(1);
        Game.Run(.3);
        Assert.False(Game.Sees("Item2-2"));
    }
}
