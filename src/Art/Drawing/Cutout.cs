namespace Tarvo.Art;

/// <summary>
/// Flat shapes, back to front, that are cut out as one sticker: a soft shadow, a white rim, then the shapes, each shaded at its lower right
/// and outlined in a darker tone of its colour. Figures, creatures and items are all cutouts.
/// </summary>
public sealed class Cutout
{
    readonly record struct Part(SKPath Path, SKColor Color, float Line, bool Solid, Hinge? Hinge, bool Expressive, SKPath? Within = null);

    const float Outline = 3;

    readonly List<Part> _parts = [];
    SKMatrix _at = SKMatrix.Identity;
    Hinge? _hinge;
    bool _expressive;

    public Cutout Add(SKPath shape, SKColor color) => Put(shape, color, 0, true);

    public Cutout Add(string svg, SKColor color) => Add(Shape.Svg(svg), color);

    /// <summary>A shape and its mirror image.</summary>
    public Cutout Pair(string svg, SKColor color) => Add(Shape.Both(Shape.Svg(svg)), color);

    /// <summary>Adds something printed on the shapes, without shading or a rim.</summary>
    public Cutout Mark(SKPath shape, SKColor color) => Put(shape, color, 0, false);

    public Cutout Mark(string svg, SKColor color) => Mark(Shape.Svg(svg), color);

    public Cutout Line(string svg, SKColor color, float width) => Put(Shape.Svg(svg), color, width, false);

    /// <summary>A solid stroke of even width: handles, legs, tails, ribbons.</summary>
    public Cutout Rod(string svg, SKColor color, float width) => Add(Shape.Stroke(svg, width), color);

    public Cutout Ball(float x, float y, float r, SKColor color) => Add(Shape.Circle(x, y, r), color);

    public Cutout Oval(float x, float y, float rx, float ry, SKColor color) => Add(Shape.Oval(x, y, rx, ry), color);

    /// <summary>Printed dots of one size, at x, y, x, y …</summary>
    public Cutout Dots(float r, SKColor color, params float[] places)
    {
        for (var i = 0; i < places.Length; i += 2)
            Mark(Shape.Circle(places[i], places[i + 1], r), color);
        return this;
    }

    /// <summary>Adds a pattern to the last filled shape, clipped to it. With a width, the pattern consists of lines.</summary>
    public Cutout Inlay(SKPath pattern, SKColor color, float width = 0)
    {
        var ground = _parts.FindLast(p => p.Line == 0 && p.Within is null).Path;
        _parts.Add(new(pattern.Moved(_at), color, width, false, _hinge, _expressive, ground));
        return this;
    }

    public Cutout Inlay(string svg, SKColor color, float width = 0) => Inlay(Shape.Svg(svg), color, width);

    /// <summary>Adds what <paramref name="draw"/> adds, and its mirror image.</summary>
    public Cutout Mirrored(Action draw) => Joint(0, 0, 0, draw, -1).Joint(0, 0, 0, draw);

    /// <summary>Adds what <paramref name="draw"/> adds several times round a point: petals, rays.</summary>
    public Cutout Around(float x, float y, int count, Action draw, float first = 0)
    {
        for (var i = 0; i < count; i++)
            Joint(x, y, first + i * 360f / count, draw);
        return this;
    }

    Cutout Put(SKPath p, SKColor c, float line, bool solid)
    {
        _parts.Add(new(p.Moved(_at), c, line, solid, _hinge, _expressive));
        return this;
    }

    /// <summary>Adds what <paramref name="draw"/> adds, at a joint: moved, turned clockwise and scaled.</summary>
    public Cutout Joint(float x, float y, float degrees, Action draw, float sx = 1, float sy = 1)
    {
        var outer = _at;
        _at = _at.PreConcat(SKMatrix.CreateTranslation(x, y))
            .PreConcat(SKMatrix.CreateRotationDegrees(degrees))
            .PreConcat(SKMatrix.CreateScale(sx, sy));
        draw();
        _at = outer;
        return this;
    }

    /// <summary>Marks what <paramref name="draw"/> adds as a limb that a live figure turns about (x, y). Limbs can be nested.</summary>
    public Cutout AsLimb(Limb limb, float x, float y, Action draw)
    {
        var outer = _hinge;
        _hinge = new(limb, _at.MapPoint(x, y), outer);
        draw();
        _hinge = outer;
        return this;
    }

    /// <summary>A shape and its mirror image, as two limbs with a joint each: wings, claws, arms.</summary>
    public Cutout Wings(float x, float y, string svg, SKColor color) =>
        AsLimb(Limb.RightWing, x, y, () => Add(svg, color))
            .AsLimb(Limb.LeftWing, -x, y, () => Add(Shape.Svg(svg).Moved(SKMatrix.CreateScale(-1, 1)), color));

    /// <summary>Marks what <paramref name="draw"/> adds as changing with the mood.</summary>
    public Cutout Expression(Action draw)
    {
        _expressive = true;
        draw();
        _expressive = false;
        return this;
    }

    /// <summary>Splits the cutout into runs of shapes that move together, back to front.</summary>
    internal IEnumerable<(Hinge? Hinge, Cutout Shapes, bool Expressive)> Layers()
    {
        for (int i = 0, n; i < _parts.Count; i = n)
        {
            var layer = new Cutout();
            for (n = i; n < _parts.Count && _parts[n].Hinge == _parts[i].Hinge; n++)
                layer._parts.Add(_parts[n]);
            yield return (_parts[i].Hinge, layer, layer._parts.Exists(p => p.Expressive));
        }
    }

    /// <summary>Whether the cutout is only printed, without paper of its own.</summary>
    internal bool IsPrintOnly => !_parts.Exists(p => p.Solid);

    /// <summary>The area that the shapes cover, without the rim.</summary>
    public SKRect Bounds =>
        _parts
            .Where(p => p.Within is null)
            .Aggregate(SKRect.Empty, (all, p) => SKRect.Union(all.IsEmpty ? p.Path.Bounds : all, p.Path.Bounds.Grow(p.Line / 2)));

    /// <summary>Draws the cutout with its origin at (x, y). A rim of 0 omits rim and shadow, for pictures inside frames.</summary>
    public void Draw(SKCanvas c, float x, float y, float scale = 1, bool flip = false, float rim = 9)
    {
        c.Save();
        c.Translate(x, y);
        c.Scale(flip ? -scale : scale, scale);
        if (rim > 0)
        {
            using var shadow = new SKPaint { ImageFilter = Ink.DropShadow(4 + 2.5f / scale, 3 + 3 / scale) };
            c.SaveLayer(Bounds.Grow(rim + 20 + 14 / scale), shadow);
            DrawPaper(c, rim);
            c.Restore();
        }
        DrawPrint(c);
        c.Restore();
    }

    /// <summary>Draws the cutout in the middle of <paramref name="room"/>, as large as fits.</summary>
    public void DrawInside(SKCanvas c, SKRect room, float rim = 9)
    {
        var box = Bounds.Grow(rim);
        var scale = Math.Min(room.Width / box.Width, room.Height / box.Height);
        Draw(c, room.MidX - box.MidX * scale, room.MidY - box.MidY * scale, scale, rim: rim);
    }

    /// <summary>Like <see cref="DrawInside"/>, but without a shadow, which is much faster.</summary>
    internal void PrintInside(SKCanvas c, SKRect room, float rim)
    {
        var box = Bounds.Grow(rim);
        c.Save();
        c.Translate(room.MidX, room.MidY);
        c.Scale(Math.Min(room.Width / box.Width, room.Height / box.Height));
        c.Translate(-box.MidX, -box.MidY);
        DrawPaper(c, rim);
        DrawPrint(c);
        c.Restore();
    }

    /// <summary>Draws only the white paper, which extends beyond the shapes by the rim.</summary>
    internal void DrawPaper(SKCanvas c, float rim)
    {
        using var pen = Ink.Line(White, rim * 2 + 1.5f);
        pen.Style = SKPaintStyle.StrokeAndFill;
        foreach (var part in _parts)
            if (part.Solid)
                c.DrawPath(part.Path, pen);
    }

    /// <summary>Draws only the shapes.</summary>
    internal void DrawPrint(SKCanvas c)
    {
        (SKPath Path, SKColor Color)? outline = null;
        foreach (var (path, color, line, solid, _, _, within) in _parts)
        {
            if (within is not null)
            {
                c.Save();
                c.ClipPath(within, antialias: true);
                c.DrawPath(path, line > 0 ? Ink.Line(color, line) : Ink.Fill(color));
                if (outline is { } edge && edge.Path == within)
                    c.DrawPath(within, Ink.Line(edge.Color, Outline));
                c.Restore();
                continue;
            }
            if (!solid)
            {
                c.DrawPath(path, line > 0 ? Ink.Line(color, line) : Ink.Fill(color));
                continue;
            }
            var far = Math.Clamp(Math.Min(path.Bounds.Width, path.Bounds.Height) * .09f, 1.5f, 8);
            c.DrawPath(path, Ink.Fill(color.Deep(.2f)));
            c.Save();
            c.ClipPath(path, antialias: true);
            c.Translate(-far, -far);
            c.DrawPath(path, Ink.Fill(color));
            c.Restore();
            outline = (path, color.Deep(.62f));
            c.DrawPath(path, Ink.Line(outline.Value.Color, Outline));
        }
    }
}
