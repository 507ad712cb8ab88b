/*
 * Sends window events to a stage and checks which objects hear of them, in which order, and which
 * clicks are held back as accidental. A button of 100 by 100 sits in the middle of a canvas of
 * 1920 by 1080, so it reaches from 910 to 1010 across and 960, 540 is its centre. Button and
 * Dragger write what they are told into the shared list _told, which Told returns and empties.
 * Send lets a frame pass after its event; events pushed directly share the next frame. Tests call
 * RenewFront or CloseUp themselves to announce that a click has changed what is on the screen.
 */
using R3;
using SkiaSharp;

namespace Mirel.Engine.Tests;

public sealed class InputTests : StageTest
{
    readonly List<string> _told = [];

    /// <summary>
    /// Draws nothing but can be hit, which makes it a button's surface or an invisible guard.
    /// </summary>
    class Plate : Renderer
    {
        protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha) { }
    }

    sealed class Button(List<string> told, string name) : Plate, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit, IDrop
    {
        public void OnPointerDown(PointerEvent e) => told.Add(name + " down");

        public void OnPointerUp(PointerEvent e) => told.Add(name + " up");

        public void OnPointerClick(PointerEvent e) => told.Add(name + " click");

        public void OnPointerEnter(PointerEvent e) => told.Add(name + " enter");

        public void OnPointerExit(PointerEvent e) => told.Add(name + " exit");

        public void OnDrop(PointerEvent e) => told.Add(name + " drop");
    }

    sealed class Dragger(List<string> told, string name) : Component, IBeginDrag, IDrag, IEndDrag
    {
        public void OnBeginDrag(PointerEvent e) => told.Add(name + " begin");

        /// <summary>
        /// Stays silent, so that the expected texts don't depend on how often a drag is reported.
        /// </summary>
        public void OnDrag(PointerEvent e) { }

        public void OnEndDrag(PointerEvent e) => told.Add(name + " end");
    }

    readonly Canvas _canvas = new();
    readonly Button _button;

    public InputTests()
    {
        Place(_canvas);
        _button = new Button(_told, "button");
        _button.Place.At(0, 0).Sized(100, 100);
        _canvas.Put(_button);
        // Lets the button take its place before the first event arrives.
        Step();
    }

    void Send(WindowEventKind kind, float x, float y)
    {
        Stage.Input.Push(new WindowEvent(kind, x, y));
        Step();
    }

    string Told()
    {
        var all = string.Join(", ", _told);
        // Emptying the list makes each assertion see only what has happened since the one before.
        _told.Clear();
        return all;
    }

    [Fact]
    public void A_press_ends_on_the_object_that_took_it_wherever_it_is_released()
    {
        Send(WindowEventKind.PointerDown, 960, 540);
        Assert.Equal("button down, button enter", Told());
        Send(WindowEventKind.PointerUp, 960, 541);
        Assert.Equal("button up, button click", Told());
        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.PointerUp, 10, 10);
        // No enter this time, because the pointer had not left the button. The release outside
        // still reaches the button, but as an up without a click.
        Assert.Equal("button down, button up, button exit", Told());
    }

    /// <param name="wait">Frames of 20 milliseconds until the first click has an effect; null if it has none.</param>
    /// <param name="pause">Frames from then to the next click.</param>
    [Theory]
    [InlineData(0, 10, 960, false)]
    [InlineData(50, 10, 960, false)]
    [InlineData(0, 30, 960, true)]
    [InlineData(0, 10, 985, false)]
    [InlineData(0, 10, 1009, true)]
    [InlineData(null, 10, 960, true)]
    public void A_second_click_presses_nothing_that_the_first_has_just_opened(int? wait, int pause, float x, bool isPressed)
    {
        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.PointerUp, 960, 540);
        Step(wait ?? 0);
        // Without an effect nothing new has come to the front, and a quick second click is as good
        // as the first.
        if (wait is not null)
            Stage.Input.RenewFront();
        Step(pause);
        // Drops the first click, which would otherwise be found below.
        Told();
        Send(WindowEventKind.PointerDown, x, 540);
        Send(WindowEventKind.PointerUp, x, 540);
        Assert.Equal(isPressed, Told().Contains("click"));
    }

    /// <param name="first">Frames of 20 milliseconds that the first press lasts.</param>
    /// <param name="pause">Frames between the two.</param>
    /// <param name="second">Frames that the second lasts.</param>
    /// <param name="x">Where the first is; the second is at 960.</param>
    /// <param name="clicks">How many count.</param>
    [Theory]
    [InlineData(5, 1, 1, 960, 1)]
    [InlineData(1, 1, 5, 960, 1)]
    [InlineData(3, 3, 3, 960, 2)]
    // A touchpad that is tapped twice.
    [InlineData(8, 0, 8, 960, 2)]
    // Two clicks that a remote desktop has delayed and delivers at once.
    [InlineData(1, 0, 1, 911, 2)]
    public void A_worn_button_that_presses_twice_clicks_once(int first, int pause, int second, float x, int clicks)
    {
        Stage.Input.Push(new WindowEvent(WindowEventKind.PointerDown, x, 540));
        Step(first);
        Stage.Input.Push(new WindowEvent(WindowEventKind.PointerUp, x, 540));
        // With a pause of 0 the release and the next press are handled in the same frame.
        Step(pause);
        Stage.Input.Push(new WindowEvent(WindowEventKind.PointerDown, 960, 540));
        Step(second);
        Send(WindowEventKind.PointerUp, 960, 540);
        Assert.Equal(clicks, _told.Count(static told => told == "button click"));
    }

    [Fact]
    public void A_double_click_doesnt_press_something_that_takes_long_to_draw()
    {
        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.PointerUp, 960, 540);
        Stage.Input.RenewFront();
        Told();
        Stage.Input.Push(new WindowEvent(WindowEventKind.PointerDown, 960, 540));
        Stage.Input.Push(new WindowEvent(WindowEventKind.PointerUp, 960, 540));
        // Press and release were waiting before this long step, so the player can't have seen the
        // new front. The 1.5 seconds must not count as time to look at it, although 600
        // milliseconds are enough elsewhere.
        Step(seconds: 1.5);
        Assert.DoesNotContain("click", Told());
    }

    /// <param name="before">Frames from the click before to the one that has an effect.</param>
    /// <param name="wait">Frames until the effect appears.</param>
    [Theory]
    [InlineData(50, 0, false)]
    [InlineData(22, 0, true)]
    [InlineData(50, 20, true)]
    public void A_slow_double_click_presses_nothing_new_and_steady_clicks_do(int before, int wait, bool isPressed)
    {
        for (var click = 0; click < 2; click++)
        {
            Step(before);
            Send(WindowEventKind.PointerDown, 960, 540);
            Send(WindowEventKind.PointerUp, 960, 540);
        }
        Step(wait);
        Stage.Input.RenewFront();
        Step(20);
        Told();
        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.PointerUp, 960, 540);
        Assert.Equal(isPressed, Told().Contains("click"));
    }

    /// <param name="pauses">Frames of 20 milliseconds before each click. Each one that counts brings up a neighbour.</param>
    [Theory]
    [InlineData(new[] { 50, 6, 30, 6, 30, 6 }, 3)]
    [InlineData(new[] { 50, 8, 10, 12, 8, 10 }, 5)]
    public void Steady_clicks_on_a_list_that_closes_up_all_count_and_a_double_click_counts_once(int[] pauses, int clicks)
    {
        var count = 0;
        foreach (var pause in pauses)
        {
            Step(pause);
            Send(WindowEventKind.PointerDown, 960, 540);
            Send(WindowEventKind.PointerUp, 960, 540);
            // A click that was refused removes nothing from the list, so nothing closes up.
            if (!Told().Contains("click"))
                continue;
            count++;
            Stage.Input.CloseUp();
        }
        Assert.Equal(clicks, count);
    }

    [Fact]
    public void Clicks_in_vain_press_a_new_object_only_once_the_player_can_have_seen_it()
    {
        var guard = new Plate();
        guard.Place.Stretch();
        _canvas.Put(guard);
        for (var click = 0; click < 8; click++)
        {
            Send(WindowEventKind.PointerDown, 960, 540);
            Send(WindowEventKind.PointerUp, 960, 540);
            Step(10);
            // Clicks 0 to 3 hit the guard. It goes away after the fourth, and clicks 4 to 7 reach
            // the button's place in the same rhythm.
            if (click != 3)
                continue;
            guard.Object.Destroy();
            Stage.Input.RenewFront();
        }
        // The last click begins 36 frames, or 720 milliseconds, after the change. That would do
        // for a single click, but not for one in an unbroken series.
        Assert.DoesNotContain("click", Told());
        // The player has stopped, and begins again.
        Step(15);
        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.PointerUp, 960, 540);
        Assert.Contains("click", Told());
    }

    [Fact]
    public void Only_a_drag_of_an_ancestor_ends_the_press_without_a_click()
    {
        _canvas.Object.Add(new Dragger(_told, "list"));
        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.PointerMoved, 980, 540);
        Send(WindowEventKind.PointerUp, 980, 540);
        // Moved by 20, the list is dragged and the button is clicked all the same. Moved by 30,
        // below, the click is gone and a drop takes its place.
        Assert.Equal("button down, button enter, button up, list begin, list end, button click", Told());

        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.PointerMoved, 990, 540);
        Send(WindowEventKind.PointerUp, 990, 540);
        Assert.Equal("button down, button up, list begin, button drop, list end", Told());

        _button.Object.Add(new Dragger(_told, "own"));
        Step();
        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.PointerMoved, 975, 540);
        Send(WindowEventKind.PointerUp, 975, 540);
        // The button's own dragger goes before the list's. Its drag leaves the press alone, so up,
        // click and drop all arrive.
        Assert.Equal("button down, own begin, button up, button click, button drop, own end", Told());
    }

    [Fact]
    public void A_press_that_the_window_loses_ends_without_a_click_or_a_drop()
    {
        // Never appears in the expected texts: WentUp stays silent when a press is lost, while
        // OnPointerUp is still called.
        PointerTrigger.Of(_button.Object).WentUp.Subscribe(_ => _told.Add("button let go"));
        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.FocusLost, 0, 0);
        Assert.Equal("button down, button enter, button up", Told());
        _button.Object.Add(new Dragger(_told, "own"));
        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.PointerMoved, 975, 540);
        Send(WindowEventKind.FocusLost, 0, 0);
        // The press is already over, so this late release adds nothing.
        Send(WindowEventKind.PointerUp, 975, 540);
        Assert.Equal("button down, own begin, button up, own end", Told());
    }

    [Fact]
    public void A_second_press_ends_the_first_without_a_click_or_a_drop()
    {
        _button.Object.Add(new Dragger(_told, "own"));
        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.PointerMoved, 975, 540);
        // Lies outside the button, hence the exit. The release at 960 further down only brings the
        // pointer back over it.
        Send(WindowEventKind.PointerDown, 100, 100);
        Send(WindowEventKind.PointerUp, 100, 100);
        Send(WindowEventKind.PointerUp, 960, 540);
        Assert.Equal("button down, button enter, own begin, button up, own end, button exit, button enter", Told());
    }

    [Fact]
    public void A_transparent_guard_in_front_takes_the_hit_and_a_group_lets_it_through()
    {
        var guard = new Plate();
        guard.Place.Stretch();
        _canvas.Put(guard);
        Send(WindowEventKind.PointerDown, 960, 540);
        Send(WindowEventKind.PointerUp, 960, 540);
        // The guard has no handlers, yet the hit doesn't fall through to the button behind it.
        Assert.Empty(_told);
        guard.Object.Add<CanvasGroup>().BlocksHits = false;
        Step();
        Send(WindowEventKind.PointerDown, 960, 540);
        Assert.Equal("button down", Told());
        // A depth of zero leaves the button's transform without an inverse in three dimensions. It
        // looks the same and must still be hit.
        _button.Place.LocalScale = new(1, 1, 0);
        Send(WindowEventKind.PointerUp, 960, 540);
        Assert.Equal("button up, button click", Told());
    }

    [Fact]
    public void Touches_last_from_began_to_ended_and_are_listed_while_they_have_users()
    {
        using var one = Stage.Input.UseTouches();
        // A second user who leaves must not end the list for the first.
        Stage.Input.UseTouches().Dispose();
        Stage.Input.Push(new WindowEvent(WindowEventKind.PointerDown, 100, 80));
        Step();
        // Window events count y from the top and touches from the bottom: 1080 - 80 = 1000.
        Assert.Equal(new Touch(0, new(100, 1000), TouchPhase.Began), Assert.Single(Stage.Input.Touches));
        Step();
        // The phase is Moved although the finger has stayed where it was; Began lasts a single
        // frame.
        Assert.Equal(TouchPhase.Moved, Stage.Input.Touches[0].Phase);
        Send(WindowEventKind.PointerUp, 100, 80);
        Assert.Equal(TouchPhase.Ended, Stage.Input.Touches[0].Phase);
        Step();
        Assert.Empty(Stage.Input.Touches);
        // Tapped on a touchpad, all within one frame.
        Stage.Input.Push(new WindowEvent(WindowEventKind.PointerDown, 100, 80));
        Send(WindowEventKind.PointerUp, 100, 80);
        // The release is held back for a frame, so that code which looks once per frame sees both
        // phases.
        Assert.Equal(TouchPhase.Began, Stage.Input.Touches[0].Phase);
        Step();
        Assert.Equal(TouchPhase.Ended, Stage.Input.Touches[0].Phase);
        Step();
        Assert.Empty(Stage.Input.Touches);
    }

    [Fact]
    public void Escape_goes_back_for_one_frame()
    {
        Stage.Input.Push(new WindowEvent(WindowEventKind.KeyDown, Key: Key.Escape));
        Step();
        Assert.True(Stage.Input.BackPressed);
        // No release of the key is sent; the frame alone ends it.
        Step();
        Assert.False(Stage.Input.BackPressed);
    }
}
