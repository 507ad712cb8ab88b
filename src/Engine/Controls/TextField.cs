using R3;

namespace Mirel.Engine;

/// <summary>One line of text that the player writes, with an input method for Japanese.</summary>
public class TextField : Control, IPointerClick, ITextTarget
{
    readonly Signal<string> _changed = new(),
        _ended = new();
    readonly Signal _cancelled = new(),
        _submitted = new(),
        _closed = new();
    string _text = "",
        _before = "",
        _composing = "";
    int _caret;
    bool _givenUp;

    /// <summary>Shows the text; the caret is drawn behind its last character.</summary>
    public Label? Shown { get; set; }

    /// <summary>Seen while the field is empty.</summary>
    public Label? Placeholder { get; set; }

    /// <summary>Counted as the server counts: in units of UTF-16. 0 has no limit.</summary>
    public int Limit { get; set; }

    /// <summary>Asked one after another for each character.</summary>
    public List<TextFilter> Filters { get; } = [];

    public string Text
    {
        get => _text;
        set => Set(value, true);
    }

    public bool IsFocused => Stage.IsRunning && Stage.Current.Input.TextTarget == this;

    /// <summary>The text now, then each change.</summary>
    public Observable<string> ValueObservable => Observable.Defer(() => _changed.Prepend(_text));

    public Observable<string> Changed => _changed;

    /// <summary>Enter, or a tap elsewhere.</summary>
    public Observable<string> EndEdit => _ended;

    /// <summary>Enter, after <see cref="EndEdit"/>. The Enter that ends a word of the input method doesn't count.</summary>
    public Observable<Unit> Submitted => _submitted;

    /// <summary>Escape only leaves the field; what was typed stays.</summary>
    public bool KeepsDraft { get; set; }

    /// <summary>Escape: the text is what it was before.</summary>
    public Observable<Unit> Cancelled => _cancelled;

    /// <summary>The keyboard is free again, however the edit ended.</summary>
    public Observable<Unit> KeyboardClosed => _closed;

    public void SetWithoutNotify(string text) => Set(text, false);

    void Set(string text, bool notify)
    {
        text ??= "";
        _caret = Math.Min(text.Length, text == _text ? _caret : text.Length);
        var changed = text != _text;
        _text = text;
        ShowText();
        if (changed && notify)
            _changed.Send(text);
    }

    public void Focus()
    {
        if (!IsInteractable || IsFocused)
            return;
        (_before, _caret, _composing) = (_text, _text.Length, "");
        Stage.Current.Input.Focus(this);
        ShowText();
        PlaceCaret();
    }

    public void OnPointerClick(PointerEvent e) => Focus();

    public void OnText(string text)
    {
        _composing = "";
        foreach (var character in text)
            Enter(character);
        ShowText();
        PlaceCaret();
    }

    void Enter(char character)
    {
        foreach (var filter in Filters)
            if ((character = filter(_text, _caret, character)) == '\0')
                return;
        if (Limit > 0 && _text.Length >= Limit)
            return;
        _text = _text.Insert(_caret, character.ToString());
        _caret++;
        _changed.Send(_text);
    }

    public void OnComposing(string text, int caret)
    {
        _composing = text;
        ShowText();
    }

    public void OnKey(Key key, bool control, bool shift)
    {
        // Keys belong to the input method while it composes.
        if (_composing.Length > 0)
            return;
        switch (key)
        {
            case Key.Enter:
                Leave();
                _submitted.Send();
                return;
            case Key.Escape when KeepsDraft:
                Leave();
                return;
            case Key.Escape:
                _givenUp = true;
                Set(_before, true);
                Stage.Current.Input.Focus(null);
                return;
            case Key.Backspace when _caret > 0:
                Erase(_caret - 1);
                break;
            case Key.Delete when _caret < _text.Length:
                Erase(_caret);
                break;
            case Key.Left:
                _caret = Math.Max(0, _caret - 1);
                break;
            case Key.Right:
                _caret = Math.Min(_text.Length, _caret + 1);
                break;
            case Key.Home:
                _caret = 0;
                break;
            case Key.End:
                _caret = _text.Length;
                break;
            case Key.V when control:
                OnText(Device.Current.Clipboard);
                break;
            case Key.C when control:
                Device.Current.Clipboard = _text;
                break;
        }
        ShowText();
    }

    void Erase(int at)
    {
        _text = _text.Remove(at, 1);
        _caret = at;
        _changed.Send(_text);
    }

    /// <summary>Ends the edit and keeps the text.</summary>
    public void Leave()
    {
        if (IsFocused)
            Stage.Current.Input.Focus(null);
    }

    public void OnFocusLost()
    {
        _composing = "";
        ShowText();
        if (_givenUp)
            _cancelled.Send();
        else
            _ended.Send(_text);
        _givenUp = false;
        _closed.Send();
    }

    protected internal override void OnDisabled() => Leave();

    void ShowText()
    {
        if (Shown is not null)
            Shown.Text = _text.Insert(Math.Min(_caret, _text.Length), _composing);
        if (Placeholder is not null)
            Placeholder.Object.Active = _text.Length == 0 && _composing.Length == 0;
        Invalidate();
    }

    /// <summary>Where the caret stands, from the left edge of the shown text.</summary>
    public float CaretX => Shown?.Layout.OffsetOf(Math.Min(_caret + _composing.Length, Shown.Text.Length)) ?? 0;

    void PlaceCaret()
    {
        var screen = Stage.Current.Screen;
        var at = Place.ToWorld(Place.Box.Min) + new System.Numerics.Vector2(CaretX, 0);
        Device.Current.StartTextInput(at.X * screen.PixelsPerUnit, (screen.Height - at.Y) * screen.PixelsPerUnit, Place.Size.Y);
    }
}
