using System.Numerics;
using R3;

namespace Mirel.Engine;

/// <summary>One line of text that the player writes, with an input method for Japanese.</summary>
public class TextField : Control, IPointerClick, ITextTarget
{
    /// <summary>No line is as long. More of a book on the clipboard would only hold up the game.</summary>
    const int LongestPaste = 10_000;

    readonly Signal<string> _changed = new(),
        _ended = new();
    readonly Signal _cancelled = new(),
        _submitted = new(),
        _closed = new();
    string _text = "",
        _before = "",
        _composing = "";
    int _caret,
        _anchor,
        _composingCaret;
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
        var changed = text != _text;
        _text = text;
        if (changed)
            MoveTo(text.Length);
        ShowText();
        if (changed && notify)
            _changed.Send(text);
    }

    public void Focus()
    {
        if (!IsInteractable || IsFocused)
            return;
        (_before, _composing) = (_text, "");
        MoveTo(_text.Length);
        Stage.Current.Input.Focus(this);
        ShowText();
        PlaceCaret();
    }

    public void OnPointerClick(PointerEvent e)
    {
        MoveTo(_caret);
        Focus();
    }

    public void OnText(string text) => Write(text);

    /// <summary>What is written takes the place of what is selected, unless nothing of it is let in.</summary>
    void Write(string text)
    {
        _composing = "";
        var (before, caret, anchor) = (_text, _caret, _anchor);
        TakeOut(First, Last);
        var isLetIn = false;
        foreach (var character in LineBreaking.Joined(text))
            isLetIn |= Enter(character);
        if (!isLetIn)
            (_text, _caret, _anchor) = (before, caret, anchor);
        ShowText();
    }

    bool Enter(char character)
    {
        foreach (var filter in Filters)
            if ((character = filter(_text, _caret, character)) == '\0')
                return false;
        if (Limit > 0 && _text.Length >= Limit)
            return false;
        _text = _text.Insert(_caret, character.ToString());
        MoveTo(_caret + 1);
        _changed.Send(_text);
        return true;
    }

    public void OnComposing(string text, int caret)
    {
        if (text.Length > 0)
            Erase(First, Last);
        (_composing, _composingCaret) = (text, caret);
        ShowText();
    }

    public string TakeComposed()
    {
        var composed = _composing;
        if (composed.Length > 0)
            Write(composed);
        return composed;
    }

    public bool OnKey(Key key, bool control, bool shift)
    {
        // Keys belong to the input method while it composes.
        if (_composing.Length > 0)
            return true;
        var isSelected = First < Last;
        switch (key)
        {
            case Key.Enter:
                Leave();
                _submitted.Send();
                return true;
            case Key.Escape when KeepsDraft:
                Leave();
                return true;
            case Key.Escape:
                var isChanged = _text != _before;
                _givenUp = true;
                Set(_before, true);
                Stage.Current.Input.Focus(null);
                return isChanged;
            case Key.Backspace or Key.Delete when isSelected:
                Erase(First, Last);
                break;
            case Key.Backspace when _caret > 0:
                Erase(_caret - 1, _caret);
                break;
            case Key.Delete when _caret < _text.Length:
                Erase(_caret, _caret + 1);
                break;
            case Key.Left:
                MoveTo(isSelected && !shift ? First : Math.Max(0, _caret - 1), shift);
                break;
            case Key.Right:
                MoveTo(isSelected && !shift ? Last : Math.Min(_text.Length, _caret + 1), shift);
                break;
            case Key.Home:
                MoveTo(0, shift);
                break;
            case Key.End:
                MoveTo(_text.Length, shift);
                break;
            case Key.A when control:
                MoveTo(0);
                MoveTo(_text.Length, selects: true);
                break;
            case Key.V when control:
                var pasted = Device.Current.Clipboard;
                OnText(pasted[..Math.Min(pasted.Length, LongestPaste)]);
                break;
            case Key.C when control:
                Device.Current.Clipboard = isSelected ? _text[First..Last] : _text;
                break;
            case Key.X when control && isSelected:
                Device.Current.Clipboard = _text[First..Last];
                Erase(First, Last);
                break;
        }
        ShowText();
        return true;
    }

    /// <summary>The selection lies between the caret and where it stood when the selecting began.</summary>
    int First => Math.Min(_caret, _anchor);
    int Last => Math.Max(_caret, _anchor);

    void MoveTo(int caret, bool selects = false)
    {
        _caret = caret;
        if (!selects)
            _anchor = caret;
    }

    void Erase(int from, int to)
    {
        if (from == to)
            return;
        TakeOut(from, to);
        _changed.Send(_text);
    }

    void TakeOut(int from, int to)
    {
        _text = _text.Remove(from, to - from);
        MoveTo(from);
    }

    /// <summary>Ends the edit and keeps the text.</summary>
    public void Leave()
    {
        if (IsFocused)
            Stage.Current.Input.Focus(null);
    }

    public void OnFocusLost()
    {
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
    public float CaretX => OffsetOf(_caret + Math.Min(_composingCaret, _composing.Length));

    /// <summary>From where to where the input method is still composing; an empty range for nothing.</summary>
    public (float From, float To) ComposedX => (OffsetOf(_caret), OffsetOf(_caret + _composing.Length));

    /// <summary>From where to where the text is selected; an empty range for nothing.</summary>
    public (float From, float To) SelectedX => IsFocused ? (OffsetOf(First), OffsetOf(Last)) : default;

    float OffsetOf(int character) => Shown?.Layout.OffsetOf(Math.Min(character, Shown.Text.Length)) ?? 0;

    protected internal override void OnAfterFrame()
    {
        if (IsFocused)
            PlaceCaret();
    }

    /// <summary>The candidates stand where the composition begins, above or below its line.</summary>
    void PlaceCaret()
    {
        var (screen, text) = (Stage.Current.Screen, (Shown ?? (Component)this).Place);
        // A long text has moved to the left.
        var x = Math.Max(Place.ToWorld(Place.Box.Min).X, text.ToWorld(text.Box.Min + new Vector2(OffsetOf(_caret), 0)).X);
        var half = new Vector2(0, (Shown?.Style.Size * 1.3f ?? Place.Size.Y) / 2);
        var (top, bottom) = (Place.ToWorld(Place.Box.Center + half).Y, Place.ToWorld(Place.Box.Center - half).Y);
        Device.Current.StartTextInput(
            x * screen.PixelsPerUnit,
            (screen.Height - top) * screen.PixelsPerUnit,
            (top - bottom) * screen.PixelsPerUnit
        );
    }
}
