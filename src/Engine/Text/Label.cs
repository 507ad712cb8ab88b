using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine;

/// <summary>
/// Draws a text in its rectangle. All measures can be read at once, before anything is drawn. Setting the same value again costs nothing,
/// and a new colour needs no new layout. By default, taps pass through.
/// </summary>
public sealed class Label : Graphic, ISizeSource
{
    string _text = "";
    TextStyle _style = TextStyle.Default;
    TextLayout? _layout;
    TextLayout? _natural;
    float _layoutWidth;
    float _shown = float.PositiveInfinity;

    public Label()
        : this("", TextStyle.Default) { }

    public Label(string text, TextStyle style)
    {
        TakesHits = false;
        _text = text;
        _style = style;
        Color = style.Color;
    }

    [AllowNull]
    public string Text
    {
        get => _text;
        set
        {
            value ??= "";
            if (value == _text)
                return;
            _text = value;
            Reset();
        }
    }

    /// <summary>Setting a style also sets its colour.</summary>
    public TextStyle Style
    {
        get => _style;
        set
        {
            if (value == _style)
                return;
            _style = value;
            Color = value.Color;
            Reset();
        }
    }

    public float FontSize
    {
        get => _style.Size;
        set
        {
            if (value != _style.Size)
                Restyle(_style with { Size = value });
        }
    }

    public TextAlign Align
    {
        get => _style.Align;
        set
        {
            if (value != _style.Align)
                Restyle(_style with { Align = value });
        }
    }

    public bool Wrap
    {
        get => _style.Wrap;
        set
        {
            if (value != _style.Wrap)
                Restyle(_style with { Wrap = value });
        }
    }

    /// <summary>Turn it off for texts that another player wrote.</summary>
    public bool Markup
    {
        get => _style.Markup;
        set
        {
            if (value != _style.Markup)
                Restyle(_style with { Markup = value });
        }
    }

    public float LineSpacing
    {
        get => _style.LineSpacing;
        set
        {
            if (value != _style.LineSpacing)
                Restyle(_style with { LineSpacing = value });
        }
    }

    /// <summary>
    /// How many characters of <see cref="TextLayout.Text"/> are visible; all by default. For texts that appear letter by letter.
    /// </summary>
    public float Shown
    {
        get => _shown;
        set => Change(ref _shown, value);
    }

    /// <summary>The text as laid out in the rectangle: its lines, their heights and characters.</summary>
    public TextLayout Layout
    {
        get
        {
            var width = YieldsWidth ? Place.Size.X : float.PositiveInfinity;
            if (_layout is null || width != _layoutWidth)
            {
                _layout?.Dispose();
                _layout = new TextLayout(_text, _style, width);
                _layoutWidth = width;
            }
            return _layout;
        }
    }

    public int LineCount => Layout.Lines.Count;

    /// <summary>The width of the text without wrapping or shrinking.</summary>
    public float PreferredWidth =>
        YieldsWidth
            ? (_natural ??= new TextLayout(_text, _style with { Wrap = false, Shrink = false })).Width
                + (_style.Shrink ? _style.RimSize : 0)
            : Layout.Width;

    public float PreferredHeight => Layout.Height;

    /// <summary>A text that wraps or shrinks prefers a width that was set explicitly.</summary>
    float ISizeSource.PreferredSize(int axis) =>
        axis == 1 ? PreferredHeight
        : YieldsWidth && Place.DesignedSize.X > 0 ? Place.DesignedSize.X
        : PreferredWidth;

    bool ISizeSource.YieldsWidth => YieldsWidth;

    bool YieldsWidth => _style.Wrap || _style.Shrink;

    /// <summary>A text may be larger than its rectangle, on either side. Outlines, shadows and slanted letters need more room.</summary>
    protected internal override SKRect Covered(SKRect box) =>
        SKRect.Inflate(box, Math.Max(0, Layout.Width - box.Width) + _style.Size, Math.Max(0, Layout.Height - box.Height) + _style.Size);

    /// <summary>The size that another text would have in this label's style.</summary>
    public Vector2 Measure(string text, float width = float.PositiveInfinity)
    {
        var layout = new TextLayout(text, _style, width);
        return new(layout.Width, layout.Height);
    }

    protected internal override void OnDraw(SKCanvas canvas, SKRect box, float alpha) => Layout.Draw(canvas, box, Color, alpha, _shown);

    protected internal override void OnDestroyed() => Forget();

    void Restyle(TextStyle style)
    {
        _style = style;
        Reset();
    }

    void Reset()
    {
        Forget();
        Repaint();
    }

    void Forget()
    {
        _layout?.Dispose();
        _layout = _natural = null;
    }
}
