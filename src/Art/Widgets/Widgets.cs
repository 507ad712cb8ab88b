namespace Tarvo.Art;

/// <summary>The parts of screens. Positions are those of the printed shape, without the white rim around it.</summary>
public static class Widgets
{
    public const SKTextAlign Center = SKTextAlign.Center,
        Right = SKTextAlign.Right;

    public static SKRect Box(float x, float y, float w, float h) => SKRect.Create(x, y, w, h);

    public static SKRect Grow(this SKRect r, float by) => SKRect.Inflate(r, by, by);

    /// <summary>Draws the common look of everything that can be tapped or owned: white rim, soft shadow.</summary>
    public static void Sticker(this SKCanvas c, SKPath shape, SKPaint fill, float rim = 7, float far = 5)
    {
        using var paper = Ink.Line(White, rim * 2);
        using var round = shape.GetRoundRect();
        if (far > 0 && round is not null)
            c.RoundShadow(round, rim, far);
        else if (far > 0)
            paper.ImageFilter = Ink.DropShadow(far, Softness(far));
        c.DrawPath(shape, paper);
        c.DrawPath(shape, fill);
    }

    /// <summary>A small sign needs a small shadow, which would otherwise be cut off at the edge of its picture.</summary>
    static float Softness(float far) => far < 2 ? far : 5;

    /// <summary>Computes only the corners of the shadow, so that a whole panel's costs no more than a button's.</summary>
    static void RoundShadow(this SKCanvas c, SKRoundRect shape, float rim, float far)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Softness(far));
        using var shadow = new SKPaint { Color = Shadow.Fade(.36f), MaskFilter = blur };
        c.Save();
        c.ClipRoundRect(shape, SKClipOperation.Difference);
        shape.Inflate(rim, rim);
        shape.Offset(0, far);
        c.DrawRoundRect(shape, shadow);
        c.Restore();
    }

    static (SKColor Top, SKColor Deep, SKColor Text) Inks(Act act) =>
        act switch
        {
            Act.Primary => (Coral, CoralDeep, White),
            Act.Gold => (Gold, GoldDeep, White),
            Act.Danger => (Wine, WineDeep, White),
            Act.Quiet => (Paper, Crease, Plum),
            Act.Off => (new(0xFFC9C3D8), new(0xFFB2ABC6), Paper),
            _ => (Dusk, Night, White),
        };

    public static void Button(
        this SKCanvas c,
        SKRect r,
        string label,
        Act act = Act.Secondary,
        string? sign = null,
        float size = 0,
        bool pressed = false,
        Good? pay = null
    )
    {
        var (top, deep, text) = Inks(act);
        if (pressed)
        {
            r.Offset(0, 4);
            top = deep.To(top, .35f);
        }
        var shape = Shape.Round(r, Math.Min(r.Height / 2.6f, 36));
        c.Sticker(shape, Ink.Down(r, top, deep), 6, pressed ? 1 : 5);
        c.Save();
        c.ClipPath(shape, antialias: true);
        if (!pressed)
            c.DrawRect(
                r.Left,
                r.Bottom - r.Height * .08f,
                r.Width,
                20,
                Ink.Fill(deep.Deep(.3f).Fade(act is Act.Quiet or Act.Off ? .18f : .6f))
            );
        c.Restore();
        if (act is not (Act.Off or Act.Quiet)) // the glint of fresh print, for buttons that can be tapped
        {
            float round = Math.Min(r.Height / 2.6f, 36),
                at = Math.Min(10, r.Height * .12f);
            var arc = Box(r.Left + at, r.Top + at, (round - at) * 2, (round - at) * 2);
            c.DrawPath(
                Shape.Make(b =>
                {
                    b.AddArc(arc, 186, 62);
                    b.AddArc(arc, 270, 2);
                }),
                Ink.Line(White.Fade(.6f), at * .5f)
            );
        }
        size = size > 0 ? size : Math.Clamp(r.Height * .38f, 24, 60);
        var (mark, gap, y) = (sign is null && pay is null ? 0 : size * 1.1f, pay is null ? 1.25f : 1.6f, r.MidY - r.Height * .02f);
        var wide = Math.Min(Print.Width(label, size), r.Width - mark - r.Height * .5f);
        var x = r.MidX - (wide + (label == "" ? 0 : mark * gap)) / 2;
        if (sign is not null)
            Sign.Draw(c, sign, label == "" ? r.MidX : x + mark / 2, y, mark, text);
        if (pay is { } coin)
            Items.Of(coin).Draw(c, x + mark / 2, y, mark / 72, rim: 7);
        c.Text(
            label,
            x + mark * gap,
            y,
            size,
            text,
            rim: act is Act.Quiet or Act.Off ? null : deep.Deep(act is Act.Gold ? .35f : .15f),
            max: wide
        );
    }

    /// <summary>A sheet of paper; its title is a label stuck over the upper edge.</summary>
    public static void Panel(this SKCanvas c, SKRect r, string? title = null)
    {
        c.Sticker(Shape.Round(r, 36), Ink.Down(r, Paper, Paper.To(Crease, .6f)), 9, 8);
        c.DrawPath(Shape.Round(r.Grow(-14), 24), Ink.Stitch(Crease.Deep(.05f), 3));
        if (title is null)
            return;
        var w = Math.Max(360, Print.Width(title, 38) + 120);
        var t = Box(r.MidX - w / 2, r.Top - 38, w, 76);
        c.Sticker(Shape.Round(t, 26), Ink.Down(t, Dusk, Night));
        c.Text(title, t.MidX, t.MidY, 38, White, Center);
    }

    public static void Mark(this SKCanvas c, Element e, float x, float y, float radius)
    {
        c.Sticker(
            Shape.Circle(x, y, radius),
            Ink.Down(Box(x, y - radius, 1, radius * 2), e.Hue().Light(.15f), e.Hue().Deep(.08f)),
            radius * .22f,
            0
        );
        Sign.Draw(c, Sign.Of(e), x, y, radius * 1.3f, e is Element.White ? Quiet : White);
    }

    /// <summary>A picture behind a cut-out: a landscape, a banner, a portrait.</summary>
    public static void Window(this SKCanvas c, SKRect r, Action picture, float round = 26)
    {
        var shape = Shape.Round(r, round);
        c.Sticker(shape, Ink.Fill(Night), 7);
        c.Save();
        c.ClipPath(shape, antialias: true);
        picture();
        c.Restore();
    }

    /// <summary>A cell that can be chosen; the chosen one has a coral edge.</summary>
    public static void Card(this SKCanvas c, SKRect r, bool chosen = false, SKColor? tint = null)
    {
        var shape = Shape.Round(r, 22);
        c.Sticker(shape, Ink.Down(r, White, tint ?? (chosen ? Coral.Light(.72f) : Paper)), 5, 3);
        if (chosen)
            c.DrawPath(Shape.Round(r.Grow(-1), 21), Ink.Line(Coral, 6));
    }

    public static void Stars(this SKCanvas c, float x, float y, int count, int of, float size)
    {
        for (var i = 0; i < of; i++)
        {
            var star = Shape.Star(x + (i - (of - 1) / 2f) * size * 1.12f, y, size * .56f);
            c.Sticker(star, Ink.Fill(i < count ? Gold : Haze), size * .1f, size > 40 ? 3 : 0);
        }
    }

    /// <summary>A speech balloon made of paper, with a tail that points down at (x, y).</summary>
    public static void Balloon(this SKCanvas c, float x, float y, string text, float size = 30, float lean = 0)
    {
        float w = Print.Width(text, size) + size * 2,
            h = size * 2.3f;
        var r = Box(x - w / 2 + lean, y - h - 22, w, h);
        c.Sticker(
            Shape
                .Round(r, h / 2.2f)
                .Plus(Shape.Make(b => b.AddPoly([new(x - 16, r.Bottom - 4), new(x, y), new(x + 16, r.Bottom - 4)], true))),
            Ink.Fill(Paper),
            5,
            4
        );
        c.Text(text, r.MidX, r.MidY, size, Plum, Center);
    }

    /// <summary>The player's amount of a currency, with a plus that leads to the shop.</summary>
    public static void Chip(this SKCanvas c, SKRect r, Good good, string amount, bool plus = true)
    {
        c.Sticker(Shape.Round(r, r.Height / 2), Ink.Down(r, Dusk.Deep(.4f), Night), 5, 4);
        Items.Of(good).Draw(c, r.Left + r.Height * .56f, r.MidY, r.Height / 128, rim: 0);
        c.Text(
            amount,
            r.Right - r.Height * (plus ? 1 : .45f),
            r.MidY,
            r.Height * .46f,
            White,
            Right,
            max: r.Width - r.Height * (plus ? 2.1f : 1.5f)
        );
        if (!plus)
            return;
        c.DrawCircle(r.Right - r.Height / 2, r.MidY, r.Height * .34f, Ink.Fill(Gold));
        Sign.Draw(c, Sign.Plus, r.Right - r.Height / 2, r.MidY, r.Height * .42f, White);
    }

    /// <summary>
    /// The frame of everything that can be owned: a foil edge for the rarity, and the picture on a background in the element's colour.
    /// </summary>
    public static void Frame(this SKCanvas c, SKRect r, Rarity rarity, SKColor ground, Action picture, bool chosen = false)
    {
        var (outer, inner) = (Shape.Round(r, r.Width * .16f), Shape.Round(r.Grow(-r.Width * .045f), r.Width * .12f));
        c.Sticker(outer, Ink.Across(r, rarity.Foil()), r.Width * .035f, 1.5f);
        c.DrawPath(inner, Ink.Down(r, ground.Light(.55f), ground));
        c.Save();
        c.ClipPath(inner, antialias: true);
        picture();
        c.Restore();
        if (chosen)
            c.DrawPath(outer, Ink.Line(Coral, r.Width * .05f));
    }
}
