/*
 * Checks how Fingers reduces several touches to the events of a single pointer, where null means
 * that a touch causes none. A resting finger gives way to a new one, while a dragging finger keeps
 * the pointer until it is lifted or the focus is lost.
 */
using System.Numerics;

namespace Mirel.Engine.Tests;

public sealed class FingersTests
{
    [Fact]
    public void A_finger_taps_while_another_rests_and_one_that_drags_is_not_disturbed()
    {
        var fingers = new Fingers();
        var (rim, button) = (new Vector2(5, 500), new Vector2(800, 400));
        fingers.Down(1, rim);
        Assert.Equal(new WindowEvent(WindowEventKind.PointerDown, 800, 400, IsTouch: true), fingers.Down(2, button));
        // Finger 2 has the pointer now, so finger 1 moves and later lifts unnoticed.
        Assert.Null(fingers.Move(1, rim + Vector2.One));
        Assert.Equal(new WindowEvent(WindowEventKind.PointerUp, 800, 400, IsTouch: true), fingers.Up(2, button));
        Assert.Null(fingers.Up(1, rim));

        fingers.Down(3, button);
        // Moving by 100 makes finger 3 a drag, which finger 4 can't take over.
        fingers.Move(3, button + new Vector2(100, 0));
        Assert.Null(fingers.Down(4, rim));
        Assert.Null(fingers.Up(4, rim));
        Assert.NotNull(fingers.Up(3, button));
    }

    [Fact]
    public void A_finger_whose_release_was_lost_doesnt_block_others()
    {
        var fingers = new Fingers();
        fingers.Down(1, Vector2.Zero);
        fingers.Move(1, new(100, 0));
        // Without this, finger 1 would still count as dragging and finger 2 would get null.
        fingers.LoseFocus();
        Assert.NotNull(fingers.Down(2, Vector2.Zero));
    }
}
