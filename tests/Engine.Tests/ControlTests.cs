using System.Numerics;
using R3;

namespace Mirel.Engine.Tests;

public sealed class ControlTests : StageTest
{
    readonly Canvas _canvas = new();
    readonly List<string> _told = [];

    public ControlTests() => Place(_canvas);

    T Make<T>(T part, float x = 0, float y = 0, float width = 200, float height = 100)
        where T : Component
    {
        part.Object.Add(new Image());
        part.Place.At(x, y).Sized(width, height);
        _canvas.Put(part);
        Step();
        return part;
    }

    void Send(WindowEventKind kind, float x, float y)
    {
        Stage.Input.Push(new WindowEvent(kind, x + 960, 540 - y));
        Step();
    }

    void Tap(float x, float y)
    {
        Send(WindowEventKind.PointerDown, x, y);
        Send(WindowEventKind.PointerUp, x, y);
        Step();
    }

    void Press(Key key)
    {
        Stage.Input.Push(new WindowEvent(WindowEventKind.KeyDown, Key: key));
        Stage.Input.Push(new WindowEvent(WindowEventKind.KeyUp, Key: key));
        Step();
    }

    [Fact]
    public void A_button_shows_its_state_and_a_locked_group_locks_it()
    {
        var button = Make(new Button());
        button.StateObservable.Subscribe(s => _told.Add(s.ToString()));
        button.Clicked.Subscribe(_ => _told.Add("click"));
        Tap(0, 0);
        var group = _canvas.Object.Add<CanvasGroup>();
        group.Interactable = false;
        Tap(0, 0);
        button.Click();
        group.Interactable = true;
        Assert.Equal(["Normal", "Pressed", "Highlighted", "click", "Disabled", "Highlighted"], _told);
    }

    [Fact]
    public void One_toggle_of_a_group_is_on()
    {
        var group = _canvas.Object.Add<ToggleGroup>();
        var (a, b) = (Make(new Toggle(), -300), Make(new Toggle(), 300));
        a.Group = b.Group = group;
        a.ValueObservable.Subscribe(v => _told.Add("a" + v));
        b.Changed.Subscribe(v => _told.Add("b" + v));
        Tap(-300, 0);
        Tap(-300, 0);
        Tap(300, 0);
        Assert.Equal(["aFalse", "aTrue", "aFalse", "bTrue"], _told);
        a.SetWithoutNotify(true);
        Assert.False(b.IsOn);
        Assert.Equal(4, _told.Count);
    }

    [Fact]
    public void A_slider_follows_the_pointer_in_whole_steps_and_stays_within_its_bounds()
    {
        var slider = Make(new Slider { Max = 10, WholeNumbers = true });
        slider.Changed.Subscribe(v => _told.Add(v.ToString()));
        Send(WindowEventKind.PointerDown, -40, 0);
        Send(WindowEventKind.PointerMoved, 900, 0);
        Send(WindowEventKind.PointerUp, 900, 0);
        slider.SetWithoutNotify(-5);
        Assert.Equal(["3", "10"], _told);
        Assert.Equal(0, slider.Value);
    }

    ScrollView MakeScroll(float contentHeight)
    {
        var (scroll, content) = (new ScrollView(), new SceneObject("Content"));
        content.Place.Pin(0, 1).Sized(200, contentHeight);
        scroll.Put(content);
        scroll.Content = content;
        return Make(scroll);
    }

    [Fact]
    public void A_list_scrolls_on_when_it_is_flicked_and_springs_back_at_its_end()
    {
        var scroll = MakeScroll(1000);
        Assert.Equal(new Vector2(0, 1), scroll.NormalizedPosition);
        Send(WindowEventKind.PointerDown, 0, -40);
        for (var i = 1; i <= 4; i++)
            Send(WindowEventKind.PointerMoved, 0, -40 + i * 20);
        Send(WindowEventKind.PointerUp, 0, 40);
        var released = scroll.NormalizedPosition.Y;
        Assert.InRange(released, 0.88f, 0.92f);
        Step(10);
        Assert.True(scroll.NormalizedPosition.Y < released - 0.02f);
        scroll.StopMovement();
        scroll.NormalizedPosition = new(0, 1);
        Send(WindowEventKind.PointerDown, 0, 40);
        Send(WindowEventKind.PointerMoved, 0, -40);
        Assert.True(scroll.NormalizedPosition.Y > 1);
        Send(WindowEventKind.PointerUp, 0, -40);
        Step(60);
        Assert.Equal(1, scroll.NormalizedPosition.Y, 4);
        Picture().Dispose();
        Step(2);
        Assert.False(Stage.NeedsDraw);
    }

    [Fact]
    public void A_flick_within_one_long_frame_scrolls_a_list_too()
    {
        var scroll = MakeScroll(4000);
        foreach (
            var (kind, y) in new[]
            {
                (WindowEventKind.PointerDown, -40f),
                (WindowEventKind.PointerMoved, 40),
                (WindowEventKind.PointerUp, 40),
            }
        )
            Stage.Input.Push(new WindowEvent(kind, 960, 540 - y));
        Step(seconds: .2);
        var released = scroll.NormalizedPosition.Y;
        Assert.True(released < 1);
        Step(10);
        Assert.True(scroll.NormalizedPosition.Y < released);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_scrolling_list_stops_when_one_of_its_items_is_pressed_which_is_clicked(bool canBeDragged)
    {
        var scroll = MakeScroll(4000);
        var item = new Button();
        item.Object.Add(new Image());
        item.Place.Stretch();
        scroll.Content!.Put(item);
        item.Clicked.Subscribe(_ => _told.Add("click"));
        Send(WindowEventKind.PointerDown, 0, -40);
        for (var i = 1; i <= 4; i++)
            Send(WindowEventKind.PointerMoved, 0, -40 + i * 20);
        Send(WindowEventKind.PointerUp, 0, 40);
        Assert.NotEqual(Vector2.Zero, scroll.Velocity);
        if (canBeDragged)
            item.Object.Add<DragTrigger>();
        Step();
        Send(WindowEventKind.PointerDown, 0, 0);
        var halted = scroll.NormalizedPosition;
        Step(10);
        Assert.Equal(halted, scroll.NormalizedPosition);
        Send(WindowEventKind.PointerUp, 0, 0);
        Assert.Equal(["click"], _told);
    }

    [Fact]
    public void A_finger_that_stops_a_scrolling_list_clicks_nothing_in_it_until_it_rests()
    {
        var scroll = MakeScroll(4000);
        var item = new Button();
        item.Object.Add(new Image());
        item.Place.Stretch();
        scroll.Content!.Put(item);
        item.Clicked.Subscribe(_ => _told.Add("click"));
        Touch(WindowEventKind.PointerDown, -40);
        for (var i = 1; i <= 4; i++)
            Touch(WindowEventKind.PointerMoved, -40 + i * 20);
        Touch(WindowEventKind.PointerUp, 40);
        Touch(WindowEventKind.PointerDown, 0);
        Assert.Equal(Vector2.Zero, scroll.Velocity);
        Touch(WindowEventKind.PointerUp, 0);
        Assert.Empty(_told);
        Touch(WindowEventKind.PointerDown, 0);
        Touch(WindowEventKind.PointerUp, 0);
        Touch(WindowEventKind.PointerMoved, .5f);
        Assert.Equal(ControlState.Normal, item.State);
        Touch(WindowEventKind.PointerDown, 0);
        Touch(WindowEventKind.PointerLost, 0);
        Assert.Equal(["click"], _told);
        Assert.Equal(ControlState.Normal, item.State);

        void Touch(WindowEventKind kind, float y)
        {
            Stage.Input.Push(new WindowEvent(kind, 960, 540 - y, IsTouch: true));
            Step();
        }
    }

    [Theory]
    [InlineData(30, 1, false)]
    [InlineData(20, 1, true)]
    [InlineData(20, 40, false)]
    public void A_list_follows_a_pointer_that_drags_or_holds_an_item_and_stops_under_one_that_slips_during_a_click(
        float way,
        int frames,
        bool isClick
    )
    {
        var scroll = MakeScroll(4000);
        var item = new Button();
        item.Object.Add(new Image());
        item.Place.Stretch();
        var list = scroll.Content!.Put(item).Place;
        item.Clicked.Subscribe(_ => _told.Add("click"));
        Send(WindowEventKind.PointerDown, 0, 0);
        Send(WindowEventKind.PointerMoved, 0, way / 2);
        Send(WindowEventKind.PointerMoved, 0, way);
        Assert.Equal(way, list.AnchoredPosition.Y, 3);
        Step(frames);
        Send(WindowEventKind.PointerUp, 0, way);
        Step(30);
        Assert.Equal(isClick, _told.Contains("click"));
        Assert.Equal(way < 24, list.AnchoredPosition.Y == way);
    }

    [Fact]
    public void A_click_that_slips_over_an_items_rim_counts_although_the_list_follows_it()
    {
        var item = new Button();
        item.Object.Add(new Image());
        item.Place.Pin(0, 1).Sized(100, 400);
        MakeScroll(4000).Content!.Put(item);
        item.Clicked.Subscribe(_ => _told.Add("click"));
        Send(WindowEventKind.PointerDown, -5, 0);
        Send(WindowEventKind.PointerMoved, 7, 16);
        Send(WindowEventKind.PointerUp, 7, 16);
        Assert.Equal(["click"], _told);
    }

    [Fact]
    public void A_row_stays_on_its_line_when_the_window_is_resized_while_it_is_dragged()
    {
        var scroll = MakeScroll(50);
        (scroll.Horizontal, scroll.Vertical) = (true, false);
        var row = scroll.Content!.Place;
        row.Pin(0, 0.5f).Sized(1000, 50);
        Send(WindowEventKind.PointerDown, 40, 0);
        Send(WindowEventKind.PointerMoved, 20, 0);
        scroll.Place.Sized(200, 300);
        Send(WindowEventKind.PointerMoved, 0, 0);
        Send(WindowEventKind.PointerUp, 0, 0);
        Step(10);
        Assert.True(row.AnchoredPosition.X < -20);
        Assert.Equal(0, row.AnchoredPosition.Y, 3);
    }

    [Fact]
    public void Content_that_fits_stays_where_it_is()
    {
        var scroll = MakeScroll(50);
        scroll.NormalizedPosition = new(0.5f, 0.2f);
        Stage.Input.Push(new WindowEvent(WindowEventKind.Wheel, 960, 540, Wheel: -3));
        Step(2);
        Assert.Equal(new Vector2(0, 1), scroll.NormalizedPosition);
    }

    [Fact]
    public void A_text_field_filters_and_limits_its_text_and_reports_the_end()
    {
        var field = Make(
            new TextField
            {
                Limit = 4,
                Filters = { TextFilters.Plain },
                Shown = new Label(),
            }
        );
        field.EndEdit.Subscribe(t => _told.Add("end " + t));
        field.Cancelled.Subscribe(_ => _told.Add("cancelled"));
        field.KeyboardClosed.Subscribe(_ => _told.Add("closed"));
        Tap(0, 0);
        Assert.True(Device.Current is HeadlessDevice { TextInputActive: true });
        Stage.Input.Push(new WindowEvent(WindowEventKind.TextEditing, Text: "ねる"));
        Step();
        Assert.Equal(("", "ねる"), (field.Text, field.Shown!.Text));
        Stage.Input.Push(new WindowEvent(WindowEventKind.Text, Text: "ネ ル\u3000フ😀ィだよ"));
        Step();
        Assert.Equal("ネルフィ", field.Text);
        Press(Key.Left);
        Press(Key.Backspace);
        Press(Key.Enter);
        Tap(0, 0);
        Press(Key.Backspace);
        Press(Key.Escape);
        Assert.Equal("ネルィ", field.Text);
        Tap(0, 0);
        Tap(-900, 500);
        Assert.Equal(["end ネルィ", "closed", "cancelled", "closed", "end ネルィ", "closed"], _told);
        Assert.False(Stage.Input.BackPressed);
    }

    [Fact]
    public void Wide_digits_and_letters_in_two_parts_are_normalised()
    {
        var (year, name) = (
            Make(new TextField { Filters = { TextFilters.Digits } }),
            Make(new TextField { Filters = { TextFilters.Plain } })
        );
        year.OnText("２００0年");
        name.OnText("か\u3099く");
        Assert.Equal(("2000", "がく"), (year.Text, name.Text));
    }

    [Theory]
    [InlineData("tap elsewhere")]
    [InlineData("another field")]
    [InlineData("closed")]
    [InlineData("another window")]
    public void A_composition_stays_however_the_field_is_left(string way)
    {
        var (field, next) = (Make(new TextField { Shown = new Label() }), Make(new TextField { Shown = new Label() }));
        field.Focus();
        field.OnText("おやすみ");
        Stage.Input.Push(new WindowEvent(WindowEventKind.TextEditing, Text: "なさい"));
        Step();
        if (way == "tap elsewhere")
            Tap(-900, 500);
        else if (way == "another field")
            next.Focus();
        else if (way == "closed")
            field.Object.Active = false;
        else
            Stage.Input.Push(new WindowEvent(WindowEventKind.FocusLost));
        // The input method notices, but still sends its word.
        Stage.Input.Push(new WindowEvent(WindowEventKind.Text, Text: "なさい"));
        Step();
        Assert.Equal(("おやすみなさい", "", way == "another window"), (field.Text, next.Text, field.IsFocused));
        Assert.Equal(Stage.Input.TextTarget is not null, Device.Current is HeadlessDevice { TextInputActive: true });
    }

    [Fact]
    public void Candidates_dont_cover_the_field_even_when_it_moves()
    {
        var field = Make(new TextField());
        field.Focus();
        Stage.Input.Push(new WindowEvent(WindowEventKind.Resized, 960, 540));
        field.Place.At(100, -200);
        Step();
        Assert.Equal((480, 345, 50), Assert.IsType<HeadlessDevice>(Device.Current).Caret);
    }

    /// <param name="keys">"^" holds Control for the next letter, "+" holds Shift for the next key; lower-case letters are typed.</param>
    [Theory]
    [InlineData("^Ax", "x")]
    [InlineData("^A<x", "xabcd")]
    [InlineData("+<+<x", "abx")]
    [InlineData("+H<>x", "axbcd")]
    [InlineData("<+<^C>^V", "abccd")]
    [InlineData("<+<+<^XE^V", "adbc")]
    [InlineData("^AB^V", "zz")]
    [InlineData("^A ", "abcd")]
    [InlineData("^A", "abcd")]
    public void The_selection_is_replaced_copied_and_cut(string keys, string text)
    {
        var field = Make(
            new TextField
            {
                Limit = 5,
                Filters = { TextFilters.Plain },
                Shown = new Label(),
                Text = "abcd",
            }
        );
        Device.Current.Clipboard = "zz";
        field.Focus();
        var (control, shift) = (false, false);
        foreach (var key in keys)
        {
            if (key is '^' or '+')
            {
                (control, shift) = (key == '^', key == '+');
                continue;
            }
            if (char.IsLower(key) || key == ' ')
                field.OnText(key.ToString());
            else
                field.OnKey(_keys[key], control, shift);
            (control, shift) = (false, false);
        }
        Assert.Equal(text, field.Text);
    }

    static readonly Dictionary<char, Key> _keys = new()
    {
        ['A'] = Key.A,
        ['C'] = Key.C,
        ['X'] = Key.X,
        ['V'] = Key.V,
        ['B'] = Key.Backspace,
        ['H'] = Key.Home,
        ['E'] = Key.End,
        ['<'] = Key.Left,
        ['>'] = Key.Right,
    };

    [Fact]
    public void Escape_goes_back_at_once_if_nothing_was_written()
    {
        var field = Make(new TextField { Shown = new Label(), Text = "a" });
        field.Focus();
        field.OnText("b");
        Press(Key.Escape);
        Assert.Equal(("a", false, false), (field.Text, field.IsFocused, Stage.Input.BackPressed));
        field.Focus();
        Press(Key.Escape);
        Assert.Equal((false, true), (field.IsFocused, Stage.Input.BackPressed));
    }
}
