using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A choice: a word on a small card, with a coloured edge and a check mark when chosen. Radio buttons have a dot.</summary>
sealed class ChipFace : ToggleFace
{
    readonly Label _label = new("", Type.Small with { Folds = true });
    readonly bool _hasCheck;
    bool _isRadio;

    public ChipFace(Toggle toggle, string text, bool hasCheck)
        : base(toggle)
    {
        _hasCheck = hasCheck;
        toggle.Object.Add(this);
        (_label.Text, IsRadio) = (text, false);
        this.Put(_label);
    }

    public string Text
    {
        get => _label.Text;
        set => _label.Text = value;
    }

    /// <summary>Whether it is a radio button: only one of the group can be on, and a tap can't switch it off.</summary>
    public bool IsRadio
    {
        get => _isRadio;
        set
        {
            Change(ref _isRadio, value);
            if (value)
                Alpha = 1;
            _label.Place.Stretch(value ? 52 : 14, 0, 14, 2);
            _label.Align = value ? TextAlign.MiddleLeft : TextAlign.Centered;
        }
    }

    /// <summary>Room before the word, for a sign.</summary>
    public float Indent
    {
        set => _label.Place.Stretch(value, 0, 14, 2);
    }

    protected override bool FadesWhenLocked => !_isRadio;

    protected override void ShowValue(bool isOn, bool isFirst) => _label.Color = isOn ? Palette.CoralDeep : Palette.Plum;

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        var (isOn, isRadio, hasCheck) = (IsOn, _isRadio, _hasCheck);
        PictureCache.Draw(
            canvas,
            box,
            (isOn, isRadio, hasCheck, "chip"),
            12,
            (c, r) =>
            {
                var shape = Shape.Round(r, 18);
                c.Sticker(shape, Ink.Fill(isOn ? Palette.Coral.Light(.86f) : SKColors.White), 3, 2);
                c.DrawPath(shape, Ink.Line(isOn ? Palette.Coral : Palette.Crease, isOn ? 5 : 3));
                if (isRadio)
                    c.DrawPath(Shape.Circle(r.Left + 32, r.MidY, 11), Ink.Line(isOn ? Palette.Coral : Palette.Haze, 4));
                if (isOn && isRadio)
                    c.DrawPath(Shape.Circle(r.Left + 32, r.MidY, 5), Ink.Fill(Palette.Coral));
                else if (isOn && hasCheck)
                    DrawCheck(c, r.Left + 8, r.Top + 8, Math.Min(12, r.Height * .2f));
            },
            Color,
            alpha
        );
    }

    /// <summary>For players who can't see red, to whom the chosen word looks paler, as if it were off.</summary>
    static void DrawCheck(SKCanvas canvas, float x, float y, float radius)
    {
        canvas.Sticker(Shape.Circle(x, y, radius), Ink.Fill(Palette.Coral), 3, 1);
        Sign.Draw(canvas, Sign.Check, x, y, radius * 1.5f, SKColors.White);
    }
}
