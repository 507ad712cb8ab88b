/*
 * Draws a CustomButton and lays out its sign and label. The button reports its states through
 * Feedback to ShowState, which restyles the text, sinks the content and starts the bounce. Swing
 * scales the content directly and stores the factor with which OnDraw scales the background.
 * OnFrame catches locks that come without a state change and moves the glint of primary buttons.
 * Colours follow Look, not _act, and _dressed holds the look that was last applied, so that a
 * difference between the two calls for Dress.
 */
using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>Draws a button in each of its states and animates it: it grows under the mouse, sinks when pressed, and bounces back.</summary>
public sealed class ButtonFace : Graphic
{
    const float PressDepth = 4;
    /// <summary>
    /// In every 4 seconds of unscaled time, the glint takes the first 0.55 to cross the button.
    /// </summary>
    const float GlintEvery = 4;
    const float GlintTime = .55f;

    readonly CustomButton _button;
    readonly HorizontalGroup _content = new() { Align = LayoutAlign.MiddleCenter };
    readonly Label _label;
    readonly Sticker? _mark;
    readonly string? _sign;
    readonly float _size;
    Act _act,
        _dressed;
    ControlState _state;
    /// <summary>
    /// _swing is the scale last applied, hover growth included. _glint goes from 0 to 1 as the band
    /// crosses, and -1 hides it.
    /// </summary>
    float _swing = 1,
        _glint = -1;
    ValueTween<float>? _release;

    internal ButtonFace(CustomButton button, Act act, string label, string? sign, Good? price, float size)
    {
        (_button, _act, _sign, _size) = (button, act, sign, size);
        button.Object.Add(this);
        _label = new Label(label, Type.Heading with { Folds = true }).Named("Label");
        // A sign takes precedence over a price. Its sticker starts with an empty drawing, because
        // its colour depends on the look, and Dress supplies the real one.
        if (sign is not null)
            _mark = new Sticker("", static (_, _) => { });
        else if (price is { } good)
            _mark = new Sticker((good, "price"), (c, r) => Items.Of(good).Draw(c, r.MidX, r.MidY, r.Width / 72, rim: 7));
        if (_mark is not null)
            _content.Put(_mark.Named("Sign"));
        _content.Put(_label.Hidden(label == ""));
        _content.Place.Stretch();
        Object.Put(_content.Named("Content"));
        button.Feedback = new Feedback(this);
        button.ColorChangeText = _label;
        // Fit needs the label and the mark, so it comes after both. The direct call sets the first
        // font size and, through Dress, the first colours.
        Place.Resized += Fit;
        Fit();
    }

    public Act Act
    {
        get => _act;
        set
        {
            if (_act == value)
                return;
            // While the button is locked, Look remains Act.Off, so a new act becomes visible only
            // once it is unlocked.
            _act = value;
            Dress();
            Repaint();
        }
    }

    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            _label.Object.Active = value.Length > 0;
        }
    }

    public Label Label => _label;

    /// <summary>Shows only the button's own lock. A dialog locks all its buttons while it opens and closes, and they would flash.</summary>
    Act Look => !_button.Interactable || _button.Disable ? Act.Off : _act;

    /// <summary>
    /// A locked button doesn't count as pressed, even if its control state says so, and therefore
    /// doesn't sink.
    /// </summary>
    bool IsPressed => _state == ControlState.Pressed && Look != Act.Off;

    /// <summary>Fits text, sign and margins to the button's height.</summary>
    void Fit()
    {
        var height = Place.Size.Y;
        // Without a given size, the text follows the height: 100 gives 38, 40 gives 15.2 and is
        // raised to 20, and 200 gives 76 and is cut to 60.
        var size = _size > 0 ? _size : Math.Clamp(height * .38f, 20, 60);
        _content.Padding = new Padding(height * .25f, height * .25f, 0, height * .04f);
        _content.Spacing = size * (_sign is null ? .5f : .26f);
        _mark?.Place.Sized(size * 1.1f, size * 1.1f);
        _label.FontSize = size;
        Dress();
    }

    void Dress()
    {
        var look = _dressed = Look;
        var (color, rim) = Inks(look);
        // Fit sets the font size before it calls Dress, because the swell depends on it and starts
        // at 34.
        var size = _label.FontSize;
        _label.Style = _label.Style with { RimColor = rim, Color = color, Swell = size >= 34 ? .02f : 0 };
        (_button.TextDefaultColor, _button.TextDisableColor) = (color, Inks(Act.Off).Text);
        _label.Color = color;
        // The drawing captures the colour, so the colour is part of the key along with the sign.
        if (_sign is not null)
            _mark!.Show((_sign, color), (c, r) => Sign.Draw(c, _sign, r.MidX, r.MidY, r.Width, color));
    }

    static (SKColor Text, SKColorF? Rim) Inks(Act act) =>
        act switch
        {
            Act.Quiet => (Palette.Plum, null),
            Act.Off => (Palette.Plum.Fade(.8f), null),
            Act.Gold => (SKColors.White, Palette.GoldDeep.Deep(.35f)),
            Act.Primary => (SKColors.White, Palette.CoralDeep.Deep(.15f)),
            Act.Danger => (SKColors.White, Palette.WineDeep.Deep(.15f)),
            _ => (SKColors.White, Palette.Night),
        };

    /// <summary>
    /// On release, the tween runs from 0 to 1, so Swing receives the curve's own value: 1 at the
    /// start, 1.04 halfway and 1 again at the end.
    /// </summary>
    void ShowState(ControlState state)
    {
        // Read this before _state changes, because IsPressed is worked out from it.
        var wasPressed = IsPressed;
        _state = state;
        if (_dressed != Look)
            Dress();
        if (IsPressed == wasPressed)
        {
            // Without a press or release, the mouse may still have entered or left, so apply the
            // hover scale again.
            Swing(1);
            return;
        }
        Repaint();
        _content.Place.AnchoredPosition = new Vector2(0, IsPressed ? -PressDepth : 0);
        if (IsPressed)
        {
            // A bounce that is still running would overwrite the scale of the new press.
            _release?.Kill();
            Swing(1);
        }
        else if (_button.IsLive && Stage.IsRunning)
            _release = Tweens.To(() => 0f, Swing, 1, .15f).Curve(static t => 1 + .04f * MathF.Sin(t * MathF.PI)).Unscaled().With(Object);
    }

    void Swing(float scale)
    {
        // Multiplies the bounce by the hover growth: a 300 by 100 button under the mouse rests at
        // 1 + 10 / 300, about 1.033.
        _swing = scale * Hover.ScaleOf(_button);
        _content.Place.LocalScale = new Vector3(_swing, _swing, 1);
        Repaint();
    }

    protected override void OnFrame()
    {
        // A button can be locked without a change of its state.
        if (_dressed != Look)
        {
            Dress();
            Repaint();
        }
        if (_act != Act.Primary)
            return;
        // At 8.11 seconds, the remainder 0.11 / 0.55 gives 0.2, a fifth of the way. From 1
        // upwards, the glint rests until the next round.
        var time = (float)(Time.UnscaledNow % GlintEvery) / GlintTime;
        Change(ref _glint, time < 1 && Look == Act.Primary && !IsPressed ? time : -1);
    }

    protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
    {
        if (_swing != 1)
        {
            canvas.Save();
            canvas.Scale(_swing, _swing, box.MidX, box.MidY);
        }
        var (look, pressed) = (Look, IsPressed);
        // The cached picture depends only on look and press. Hover light and glint are drawn over
        // it, so the moving glint needs no new picture for each step.
        PictureCache.Draw(canvas, box, (look, pressed), 28, (c, r) => c.Button(r, "", look, pressed: pressed), Color, alpha);
        if (_state == ControlState.Highlighted && look != Act.Off)
            DrawLight(canvas, box, alpha);
        if (_glint >= 0)
            DrawGlint(canvas, box, alpha);
        if (_swing != 1)
            canvas.Restore();
    }

    /// <summary>
    /// A height of 52 gives a radius of 20, and from 93.6 upwards it stays at 36.
    /// </summary>
    static float Radius(SKRect box) => Math.Min(box.Height / 2.6f, 36);

    static void DrawLight(SKCanvas canvas, SKRect box, float alpha)
    {
        using var light = Ink.Fill(SKColors.White.Fade(.16f * alpha));
        canvas.DrawRoundRect(box, Radius(box), Radius(box), light);
    }

    void DrawGlint(SKCanvas canvas, SKRect box, float alpha)
    {
        var saved = canvas.Save();
        using var edge = new SKRoundRect(box, Radius(box));
        canvas.ClipRoundRect(edge, antialias: true);
        var (wide, lean) = (box.Height * .5f, box.Height * .35f);
        // Starts and ends outside the box. For 200 by 100, x runs from 85 left of the box's left
        // edge to 285 right of it, and the band reaches 65 beyond x.
        var x = box.Left - wide - lean + (box.Width + wide * 2 + lean * 2) * _glint;
        using var band = Shape.Make(b =>
            b.AddPoly(
                [new(x, box.Bottom), new(x + lean, box.Top), new(x + lean + wide * .6f, box.Top), new(x + wide * .6f, box.Bottom)],
                true
            )
        );
        using var light = Ink.Fill(SKColors.White.Fade(.3f * alpha));
        canvas.DrawPath(band, light);
        canvas.RestoreToCount(saved);
    }

    sealed class Feedback(ButtonFace face) : ControlFeedback
    {
        public override void Show(ControlState state) => face.ShowState(state);
    }
}
