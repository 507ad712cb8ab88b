using System.Numerics;
using R3;

namespace Mirel.Engine;

/// <summary>A single-line text field, with support for Japanese input methods.</summary>
public class TextField : Control, IPointerClick, ITextTarget
{
    /// <summary>Longer than any valid line. Pasting a whole book would only freeze the game.</summary>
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

    /// <summary>Displays the text.</summary>
    public Label? Shown { get; set; }

    /// <summary>Visible while the field is empty.</summary>
    public Label? Placeholder { get; set; }

    /// <summary>The maximum length in UTF-16 code units, as the server counts. 0 means no limit.</summary>
    public int Limit { get; set; }

    /// <summary>Applied in order to each character entered.</summary>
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

    /// <summary>The player pressed Enter or tapped elsewhere.</summary>
    public Observable<string> EndEdit => _ended;

    /// <summary>The player pressed Enter; follows <see cref="EndEdit"/>. An Enter that confirms a composition doesn't count.</summary>
    public Observable<Unit> Submitted => _submitted;

    /// <summary>Whether Escape keeps what was typed instead of restoring the old text.</summary>
    public bool KeepsDraft { get; set; }

    /// <summary>The player pressed Escape, and the old text is back.</summary>
    public Observable<Unit> Cancelled => _cancelled;

    /// <summary>The field has released the keyboard, however the edit ended.</summary>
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

    /// <summary>Replaces the selection, unless no character of the new text is accepted.</summary>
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

    /// <summary>The selection extends from the caret to where selecting began.</summary>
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

    /// <summary>The caret's distance from the left edge of the displayed text.</summary>
    public float CaretX => OffsetOf(_caret + Math.Min(_composingCaret, _composing.Length));

    /// <summary>The extent of what the input method is still composing; empty if nothing.</summary>
    public (float From, float To) ComposedX => (OffsetOf(_caret), OffsetOf(_caret + _composing.Length));

    /// <summary>The extent of the selection; empty if there is none.</summary>
    public (float From, float To) SelectedX => IsFocused ? (OffsetOf(First), OffsetOf(Last)) : default;

    float OffsetOf(int character) => Shown?.Layout.OffsetOf(Math.Min(character, Shown.Text.Length)) ?? 0;

    protected internal override void OnAfterFrame()
    {
        if (IsFocused)
            PlaceCaret();
    }

    /// <summary>Tells the input method where the composition starts. Its candidates appear above or below that line.</summary>
    void PlaceCaret()
    {
        var (screen, text) = (Stage.Current.Screen, (Shown ?? (Component)this).Place);
        // A long text may start to the left of the field.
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
