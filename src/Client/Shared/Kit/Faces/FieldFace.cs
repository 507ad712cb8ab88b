/*
 * Shows a text field's content and state. The constructor hands the labels to the field and stacks
 * text, caret, selection and underline in _window, beside the count. OnAfterFrame then reads the
 * field's text length, caret and ranges on each frame and moves these parts, while OnDraw paints
 * only the frame around them.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>Draws a text field's frame, text, caret and character count. A long text scrolls with the caret.</summary>
sealed class FieldFace : Graphic
{
    const float Margin = 26;
    const float CaretWidth = 4;
    const float CaretHeight = 38;

    readonly TextField _field;
    readonly SceneObject _window = new("Text");
    readonly Label _shown = new("", Type.Heading with { Align = TextAlign.MiddleLeft, Shrink = false, Markup = false });
    readonly Label _count = new("", Type.Note with { Align = TextAlign.MiddleRight });
    readonly Image _caret = new() { Color = Palette.Coral, TakesHits = false };
    readonly Image _selection = new() { Color = Palette.Coral.Light(.6f), TakesHits = false };
    readonly Image _underline = new() { Color = Palette.Coral, TakesHits = false };
    /// <summary>
    /// No text has a length of -1, so the first frame writes the count even for an empty field.
    /// </summary>
    int _written = -1;

    public FieldFace(TextField field, string placeholder)
    {
        _field = field;
        field.Object.Add(this);
        field.Shown = _shown;
        field.Placeholder = new Label(placeholder, Type.Heading with { Align = TextAlign.MiddleLeft, Color = Palette.Haze });
        _shown.Place.Stretch();
        field.Placeholder.Place.Stretch();
        _caret.Place.Pin(0, .5f).Sized(CaretWidth, CaretHeight);
        _selection.Place.Pin(0, .5f);
        _underline.Place.Pin(0, .5f);
        _window.Add(new ClipBox());
        this.Put(_window.Put(_selection, field.Placeholder, _shown, _underline, _caret), _count);
        _count.Place.Stretch(Margin, 0, Margin, 0);
        _window.Place.Stretch(Margin, 4, Margin, 4);
        // The edge colour depends on focus and state, so a state change needs a repaint.
        field.StateObservable.Subscribe(_ => Repaint());
    }

    protected override void OnAfterFrame()
    {
        var length = _field.Text.Length;
        if (length != _written)
        {
            _written = length;
            _count.Text = _field.Limit > 0 ? $"{length} / {_field.Limit}" : "";
            // Keeps the text clear of the count by narrowing the window by the count's width plus
            // 20. Without a limit, there is no count and no room is kept.
            var room = _field.Limit > 0 ? _count.PreferredWidth + 20 : 0;
            _window.Place.Stretch(Margin, 4, Margin + room, 4);
        }
        var focused = _field.IsFocused;
        // Blinks: visible for the first 0.6 of each unscaled second, and only with focus.
        _caret.Object.Active = focused && Time.UnscaledNow % 1 < .6;
        var (caret, width) = (_field.CaretX, _window.Place.Size.X);
        // An input method puts the caret before the word that it converts, so also keep the word's end in view.
        var shift = focused ? Math.Max(0, Math.Min(caret, _field.ComposedX.To + CaretWidth + 8 - width)) : 0;
        // If the converted word ends at 500 in a window 400 wide, the text moves left by 500 + 4 +
        // 8 - 400 = 112, but never by more than the caret's own position. Without focus, the text
        // shows its beginning.
        _shown.Place.Stretch(-shift, 0, 0, 0);
        _caret.Place.At(caret + 2 - shift, 0);
        // Selection, underline and caret are the label's siblings and don't move with it, so each
        // subtracts the shift itself.
        var (from, to) = _field.SelectedX;
        _selection.Place.At(from - shift, 0).Sized(to - from, CaretHeight);
        (from, to) = _field.ComposedX;
        _underline.Place.At(from - shift, -CaretHeight / 2).Sized(to - from, 3);
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        // Focus comes before the mouse, so a focused field stays coral while highlighted. The
        // colour is also the cache key, giving each edge its own picture.
        var edge =
            _field.IsFocused ? Palette.Coral
            : _field.State == ControlState.Highlighted ? Palette.Dusk
            : Palette.Haze;
        PictureCache.Draw(
            canvas,
            box,
            (edge, "field"),
            6,
            (c, r) =>
            {
                c.DrawPath(Shape.Round(r, 20), Ink.Fill(SKColors.White));
                c.DrawPath(Shape.Round(r, 20), Ink.Line(edge, 4));
            },
            Color,
            alpha
        );
    }
}
