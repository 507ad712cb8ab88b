/*
 * Checks how swipes, drags, scrolling, typing and clicks are told apart and which object gets
 * them. Game.Drag plays a whole gesture, while Push and the input queue deliver single events for
 * tests that look or change something between press and release. Most tests show a small layout,
 * let it settle for a few steps where positions matter, and then compare positions or counters. In
 * a list, a NormalizedPosition.Y of 1 is the top and 0 the bottom.
 */
using System.Numerics;
using Mirel.Engine;
using R3;
using Tarvo.Core;
using Tarvo.Core.Component;
using Tarvo.Kit;

namespace Tarvo.Client.Tests.Controls;

public sealed class GestureTests : GameTest
{
    /// <summary>
    /// A way of 160 in half a second counts and 140 does not, so the least length lies between
    /// them. A way of 400 over three seconds is long enough but too slow. Negative ways go left.
    /// </summary>
    [Theory]
    [InlineData(-160, .5, 1, 0)]
    [InlineData(160, .5, 0, 1)]
    [InlineData(-140, .5, 0, 0)]
    [InlineData(-400, 3, 0, 0)] // too slow
    public void A_swipe_is_quick_and_long_and_counts_once(float way, double seconds, int left, int right)
    {
        var swipe = Show(new Swipe());
        var (lefts, rights) = (0, 0);
        swipe.LeftSwipeObservable.Subscribe(_ => lefts++);
        swipe.RightSwipeObservable.Subscribe(_ => rights++);
        // The duration is turned into the number of frames over which the drag is spread.
        Game.Drag(new(900, 500), new(900 + way, 500), (int)(seconds / Game.FrameTime));
        Assert.Equal((left, right), (lefts, rights));
    }

    /// <summary>
    /// The image gives the object a surface that the pointer can hit.
    /// </summary>
    Drag Draggable(float size = 200)
    {
        var drag = new Drag();
        drag.With(new Image()).Sized(size, size);
        return Show(drag);
    }

    [Fact]
    public void A_dragged_object_follows_by_steps_and_jumps_back()
    {
        var drag = Draggable();
        // isCenterFocus is off, so the object keeps its distance to the finger instead of jumping
        // under it.
        drag.SetMove(isMove: true, isReset: true, isCenterFocus: false);
        var start = drag.Place.Position;
        var ended = 0;
        drag.OnEndDragCallback = _ => ended++;
        var middle = new Vector2(960, 540);
        Push(WindowEventKind.PointerDown, middle + new Vector2(30, 0));
        Push(WindowEventKind.PointerMoved, middle + new Vector2(80, 0));
        Push(WindowEventKind.PointerMoved, middle + new Vector2(60, 10));
        // The finger went down at 30 and is now at (60, 10), so the object has moved by (30, 10),
        // the whole way since the press.
        Assert.Equal(new Vector3(30, 10, 0), drag.Place.Position - start);
        // Only the last step, from 80 to 60, and not the whole way.
        Assert.Equal(20, drag.DiffX);
        Push(WindowEventKind.PointerUp, middle);
        // The release sends the object back to its start, wherever the finger is lifted.
        Assert.Equal((start, 1, false), (drag.Place.Position, ended, drag.Dragging));
    }

    [Fact]
    public void A_large_picture_keeps_covering_the_screen()
    {
        var drag = Draggable(2400);
        drag.SetMove(isMove: true, isCenterFocus: false);
        // The limits apply to the object's centre. The drag of 1700 would take it from 960 to
        // 2660; at 1200 the left edge of the 2400 wide picture just touches 0, so no gap opens.
        drag.SetDragBorder(new(-1200, -1200, 0), new(1200, 1200, 0));
        Game.Drag(new(100, 500), new(1800, 500));
        Assert.Equal(1200, drag.Place.Position.X);
    }

    [Fact]
    public void An_object_that_is_dragged_out_of_the_window_stays_at_its_edge()
    {
        var drag = Draggable();
        drag.SetMove(isMove: true);
        Game.Drag(new(960, 540), new(2500, 540));
        // The pointer ends at 2500, but the object stops at 1920, the right edge of the screen.
        Assert.Equal(new Vector3(1920, 540, 0), drag.Place.Position);
    }

    [Fact]
    public void Names_take_letters_but_no_spaces_or_characters_of_two_units()
    {
        var field = Show(Ui.Field("名前", 5));
        var closed = 0;
        field.TouchScreenKeyboardActiveStateObservable.Subscribe(_ => closed++);
        Game.Tap(field.Object);
        Game.Type("ホ シ\u3000\t🌟1漢字長い");
        Game.Press(Key.Enter);
        // The spaces, the tab and the star, which takes two UTF-16 units, are dropped and must not
        // count towards the limit of 5. Of the remaining ホシ1漢字長い the first five characters stay.
        Assert.Equal("ホシ1漢字", field.Text);
        Assert.True(Game.Sees("5 / 5"));
        Assert.Equal(1, closed);
    }

    /// <summary>
    /// The row must pass movement on to the list around it whether or not it was told which list
    /// that is.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_drag_across_a_row_of_cards_or_the_wheel_over_it_moves_the_list_around_it(bool isTold)
    {
        var row = Ui.Row();
        for (var i = 0; i < 10; i++)
            row.Put(Ui.Card().Sized(300, 200));
        var inner = Ui.ScrollOver(row.Fit(), horizontal: true).Sized(800, 220);
        var outer = Show(Ui.Scroll(inner, Ui.Card().Sized(800, 3000)).Sized(800, 800));
        if (isTold)
            inner.SetParentScrollRect(outer);
        Game.Step(2);
        var at = inner.Place.ToWorld(Vector2.Zero);
        // Mostly upright, so the outer list takes it and the row must not move sideways at all,
        // despite the 20.
        Game.Drag(at, at + new Vector2(20, 300));
        Assert.True(outer.NormalizedPosition.Y < 1);
        Assert.Equal(0, inner.NormalizedPosition.X);
        // Ends the run-out of the first drag and returns to the top, so that the row is again
        // where `at` was measured.
        outer.StopMovement();
        outer.NormalizedPosition = new(0, 1);
        Game.Drag(at, at - new Vector2(300, 20));
        var dragged = inner.NormalizedPosition.X;
        Assert.True(dragged > 0);
        Assert.Equal(1, outer.NormalizedPosition.Y);
        inner.StopMovement();
        // Window events count their height from the top of the screen, world positions from the
        // bottom, hence the subtraction.
        var wheel = new WindowEvent(WindowEventKind.Wheel, at.X, Game.Stage.Screen.PixelHeight - at.Y);
        // Two fingers on a touchpad never move quite straight.
        Game.Stage.Input.Push(wheel with { Wheel = -.1f, WheelAside = 1 });
        Game.Step();
        var rolled = inner.NormalizedPosition.X;
        Assert.True(rolled > dragged);
        Assert.Equal(1, outer.NormalizedPosition.Y);
        Game.Stage.Input.Push(wheel with { Wheel = -1 });
        Game.Step();
        Assert.True(outer.NormalizedPosition.Y < 1);
        Assert.Equal(rolled, inner.NormalizedPosition.X);
    }

    [Fact]
    public void A_list_follows_a_drag_even_after_the_row_where_it_began_has_left()
    {
        // The single card is narrower than the row, so the row has nothing to scroll itself.
        var inner = Ui.ScrollOver(Ui.Row(Ui.Card().Sized(300, 200)).Fit(), horizontal: true).Sized(800, 220);
        var outer = Show(Ui.Scroll(inner, Ui.Card().Sized(800, 3000)).Sized(800, 800));
        // Without inertia the list stops where the finger does, so the way can be compared with
        // 500.
        outer.Inertia = false;
        Game.Step(2);
        // Switches the row off in the middle of the drag. The list can move by about 2420, so .9
        // is passed after some 240 of the 500 units, and the rest must arrive without the row.
        outer.Moved.Subscribe(at => inner.Object.Active = at.Y > .9f);
        var at = inner.Place.ToWorld(Vector2.Zero);
        Game.Drag(at, at + new Vector2(0, 500));
        Assert.Equal(500, outer.Content!.Place.AnchoredPosition.Y, 1f);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(-30, 0)] // A player who slides off has thought better of it.
    public void A_click_on_the_rim_counts_even_though_the_button_shrinks(float slide, int clicks)
    {
        var clicked = 0;
        var row = Ui.Touchable(Ui.Card()).Sized(1000, 100);
        row.Clicked.Subscribe(_ => clicked++);
        Show(row);
        // Five units inside the left edge, a spot that the shrinking button may leave uncovered
        // before the release. A slide of -30 ends 25 units outside the edge and is no click.
        var rim = row.Place.ToWorld(new(row.Place.Box.Min.X + 5, 0));
        Push(WindowEventKind.PointerMoved, rim);
        Push(WindowEventKind.PointerDown, rim);
        Push(WindowEventKind.PointerUp, rim + new Vector2(slide, 0));
        Assert.Equal(clicks, clicked);
    }

    [Fact]
    public void A_row_that_has_scrolled_away_from_under_the_pointer_is_not_clicked()
    {
        var clicked = 0;
        var row = Ui.Touchable(Ui.Card()).Sized(300, 100);
        row.Clicked.Subscribe(_ => clicked++);
        var list = Show(Ui.Scroll(row, Ui.Spacer().Sized(300, 3000)).Sized(300, 800));
        Game.Step(2);
        Press(row.Object);
        var at = Game.Stage.Input.Position;
        // Scrolls the row away while the button is still down. The pointer itself does not move,
        // so the release comes where the press was, but over something else.
        Game.Stage.Input.Push(new(WindowEventKind.Wheel, at.X, Game.Stage.Screen.PixelHeight - at.Y) { Wheel = -1 });
        Game.Step();
        Assert.True(list.NormalizedPosition.Y < 1);
        Push(WindowEventKind.PointerUp, at);
        Assert.Equal(0, clicked);
    }

    [Fact]
    public void A_button_that_no_longer_takes_hits_is_not_clicked()
    {
        var clicked = 0;
        var row = Ui.Touchable(Ui.Card()).Sized(300, 100);
        row.Clicked.Subscribe(_ => clicked++);
        var sheet = new CanvasGroup();
        Show(Ui.Card().Sized(800, 800));
        Show(sheet.Put(row));
        Press(row.Object);
        // Switched off between press and release, so that only the release finds the row out of
        // reach.
        sheet.BlocksHits = false;
        Release(row.Object);
        Assert.Equal(0, clicked);
    }

    [Fact]
    public void The_scroll_bar_of_a_list_follows_the_pointer_wherever_it_is_grabbed()
    {
        var list = Show(Ui.Scroll(Ui.Card().Sized(300, 1000)).Sized(300, 800));
        Game.Step(2);
        var bar = list.Object.GetInChildren<ScrollBar>()!.Place;
        // A point 30% up the bar. With 800 of 1000 units visible, the handle fills about the upper
        // 80%, so this is near its lower end and far from its middle.
        var low = bar.ToWorld(new(bar.Box.Center.X, bar.Box.Min.Y + bar.Box.Height * .3f));
        Push(WindowEventKind.PointerDown, low);
        // Grabbing alone must not move the list, as it would if the handle jumped to centre on the
        // pointer.
        Assert.Equal(1, list.NormalizedPosition.Y);
        Push(WindowEventKind.PointerMoved, low - new Vector2(0, 60));
        // About 160 units of the bar are free, so 60 down should lead to roughly 1 - 60/160 = .63.
        Assert.InRange(list.NormalizedPosition.Y, .5f, .9f);
        Push(WindowEventKind.PointerUp, low - new Vector2(0, 60));
    }

    [Fact]
    public void Markers_are_lit_where_the_content_can_be_scrolled()
    {
        var scroll = Ui.Scroll(Ui.Card().Sized(300, 3000)).Sized(300, 500);
        (scroll.TopImage, scroll.BottomImage, scroll.LeftImage) = (new Image(), new Image(), new Image());
        scroll.Put(scroll.TopImage, scroll.BottomImage, scroll.LeftImage);
        Show(scroll);
        scroll.InitializeForStretch();
        Game.Step(2);
        // Full red marks the end at which the list stands: the top at first, the bottom after the
        // jump to 0. The left marker is hidden, because this list does not scroll sideways.
        Assert.Equal((true, false), (scroll.TopImage.Color.Red == 1, scroll.BottomImage.Color.Red == 1));
        Assert.False(scroll.LeftImage.Object.ActiveSelf);
        scroll.NormalizedPosition = new(0, 0);
        Assert.Equal((false, true), (scroll.TopImage.Color.Red == 1, scroll.BottomImage.Color.Red == 1));
    }
}
