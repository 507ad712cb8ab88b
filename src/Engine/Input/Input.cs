using System.Numerics;

namespace Mirel.Engine;

/// <summary>Turns window events into pointer, touch and key state, once per frame before anything else runs.</summary>
public sealed class Input
{
    readonly Stage _stage;
    readonly List<WindowEvent> _queue = [];
    readonly List<Touch> _touches = [];
    readonly HashSet<Key> _down = [],
        _wentDown = [];
    readonly bool[] _buttons = new bool[3],
        _pressed = new bool[3];
    readonly RepeatedPress _repeated = new();
    readonly Pointer _pointer;
    int _touchUsers;
    ITextTarget? _text;

    // The text that a field has taken from the input method, which may still send it again, even to the next field.
    string _taken = "";

    internal Input(Stage stage)
    {
        _stage = stage;
        _pointer = new Pointer(stage, _repeated);
    }

    /// <summary>Queues an event of the window for the next frame.</summary>
    public void Push(WindowEvent e) => _queue.Add(e);

    /// <summary>The pointer in screen units.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Empty unless <see cref="UseTouches"/> has switched the list on.</summary>
    public IReadOnlyList<Touch> Touches => _touchUsers > 0 ? _touches : [];

    /// <summary>Switches the touch list on until the result is disposed. Calls may overlap.</summary>
    public IDisposable UseTouches()
    {
        _touchUsers++;
        return R3.Disposable.Create(() => _touchUsers--);
    }

    /// <summary>0 left, 1 right, 2 middle.</summary>
    public bool IsButtonDown(int button) => _buttons[button];

    public bool ButtonWentDown(int button) => _pressed[button];

    public bool WentDown(Key key) => _wentDown.Contains(key);

    /// <summary>Whether Escape was pressed in this frame and no text field used it.</summary>
    public bool BackPressed { get; private set; }

    /// <summary>The object pressed last.</summary>
    public SceneObject? Selected { get; set; }

    public ITextTarget? TextTarget => _text;

    /// <summary>Gives the keyboard to a text field; null takes it away.</summary>
    public void Focus(ITextTarget? target)
    {
        if (_text == target)
            return;
        var old = _text;
        _text = target;
        if (old is null)
            return;
        // First, since OnFocusLost may give the keyboard to the next field.
        Device.Current.StopTextInput();
        _taken = old.TakeComposed();
        old.OnFocusLost();
    }

    /// <summary>
    /// Called when something has opened or closed. The rest of a double click, or of impatient clicks, was meant for what was there before,
    /// and is ignored.
    /// </summary>
    public void RenewFront() => _repeated.RenewFront();

    /// <summary>
    /// Called when the clicked object has gone and its neighbour has taken its place. Further clicks count for the neighbour, except for
    /// the second half of a quick double click.
    /// </summary>
    public void CloseUp() => _repeated.CloseUp();

    internal bool IsRepeated(Vector2 at) => _repeated.Is(at);

    /// <summary>All UI objects under a point, frontmost first.</summary>
    public List<SceneObject> Under(Vector2 point)
    {
        var hits = new List<SceneObject>();
        _stage.Painter.Hits(point, hits);
        return hits;
    }

    internal void Step()
    {
        _wentDown.Clear();
        Array.Clear(_pressed);
        BackPressed = false;
        _repeated.BeginFrame();
        _touches.RemoveAll(static t => t.Phase == TouchPhase.Ended);
        for (var i = 0; i < _touches.Count; i++)
            _touches[i] = _touches[i] with { Phase = _buttons[0] ? TouchPhase.Moved : TouchPhase.Ended };
        for (var i = 0; i < _queue.Count; i++)
        {
            try
            {
                Take(_queue[i]);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
        _queue.Clear();
        _pointer.Step(Position);
    }

    void Take(WindowEvent e)
    {
        switch (e.Kind)
        {
            case WindowEventKind.PointerMoved:
                Move(e);
                break;
            case WindowEventKind.PointerDown:
                // A second finger, or the mouse, is pressed before the first is released: only the later press continues.
                if (e.Button == 0 && _buttons[0])
                    Release(isCutOff: true);
                Move(e);
                if (e.Button is < 0 or > 2)
                    break;
                _buttons[e.Button] = _pressed[e.Button] = true;
                if (e.Button != 0)
                    break;
                if (IsRepeated(Position))
                {
                    _repeated.Repeat();
                    break;
                }
                _touches.Clear();
                _touches.Add(new(0, Position, TouchPhase.Began));
                _pointer.Down(Position, e.IsTouch);
                // A tap elsewhere ends the edit.
                if (_text is Component field && !IsWithin(Selected, field.Object))
                    Focus(null);
                break;
            case WindowEventKind.PointerUp:
                Move(e);
                if (e.Button is < 0 or > 2)
                    break;
                _buttons[e.Button] = false;
                if (e.Button != 0)
                    break;
                Release();
                if (e.IsTouch)
                    _pointer.Leave();
                break;
            case WindowEventKind.PointerLost:
                _buttons[0] = false;
                Release(isCutOff: true);
                _pointer.Leave();
                break;
            case WindowEventKind.Wheel:
                Move(e);
                _pointer.Wheel(Position, e.Wheel, e.WheelAside);
                break;
            case WindowEventKind.KeyDown:
                _taken = "";
                Press(e);
                break;
            case WindowEventKind.KeyUp:
                _down.Remove(e.Key);
                break;
            case WindowEventKind.Text:
                if (e.Text != _taken)
                    _text?.OnText(e.Text);
                _taken = "";
                break;
            case WindowEventKind.TextEditing:
                if (e.Text.Length > 0)
                    _taken = "";
                _text?.OnComposing(e.Text, e.Button);
                break;
            case WindowEventKind.FocusLost:
                _down.Clear();
                _taken = _text?.TakeComposed() ?? "";
                if (_buttons[0])
                    Release(isCutOff: true);
                Array.Clear(_buttons);
                break;
            case WindowEventKind.Resized:
                _stage.Screen.Resize((int)e.X, (int)e.Y);
                break;
        }
    }

    static bool IsWithin(SceneObject? thing, SceneObject outer)
    {
        while (thing is not null && thing != outer)
            thing = thing.Parent;
        return thing is not null;
    }

    void Move(WindowEvent e)
    {
        Position = _stage.Screen.FromPixels(e.X, e.Y);
        if (_touches.Count > 0)
            _touches[0] = _touches[0] with { Position = Position };
        _pointer.Move(Position);
    }

    void Release(bool isCutOff = false)
    {
        // A tap within a single frame still begins in this one, and ends in the next.
        if (_touches is [{ Phase: not TouchPhase.Began } touch])
            _touches[0] = touch with { Phase = TouchPhase.Ended };
        _pointer.Up(Position, isCutOff);
    }

    void Press(WindowEvent e)
    {
        if (_text is { } text)
        {
            BackPressed |= !text.OnKey(e.Key, _down.Contains(Key.Control), _down.Contains(Key.Shift));
            _down.Add(e.Key);
            return;
        }
        if (e.Repeat || !_down.Add(e.Key))
            return;
        _wentDown.Add(e.Key);
        BackPressed |= e.Key == Key.Escape;
    }
}
