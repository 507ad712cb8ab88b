namespace Tarvo.Art;

/// <summary>
/// A drawing of flat shapes, back to front, that is cut out as one sticker: soft shadow, white rim, then the shapes,
/// each shaded at its lower right and lined in its own darker hue. Figures, creatures and items are all cutouts.
/// </summary>
public sealed class Cutout
{
    readonly record struct Part(SKPath Path, SKColor Color, float Line, bool Solid, Hinge? Hinge, bool Expressive);

    readonly List<Part> _parts = [];
    SKMatrix _at = SKMatrix.Identity;
    Hinge? _hinge;
    bool _expressive;

    public Cutout Add(SKPath shape, SKColor color) => Put(shape, color, 0, true);

    public Cutout Add(string svg, SKColor color) => Add(Shape.Svg(svg), color);

    /// <summary>A shape and its mirror image.</summary>
    public Cutout Pair(string svg, SKColor color) => Add(Shape.Both(Shape.Svg(svg)), color);

    /// <summary>Something printed on the shapes: it has neither shade nor rim.</summary>
    public Cutout Mark(SKPath shape, SKColor color) => Put(shape, color, 0, false);

    public Cutout Mark(string svg, SKColor color) => Mark(Shape.Svg(svg), color);

    public Cutout Line(string svg, SKColor color, float width) => Put(Shape.Svg(svg), color, width, false);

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

    /// <summary>Marks what <paramref name="draw"/> adds as a limb that a live figure turns about (x, y). Limbs may hold limbs.</summary>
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

    /// <summary>Marks what changes with the mood.</summary>
    public Cutout Expression(Action draw)
    {
        _expressive = true;
        draw();
        _expressive = false;
        return this;
    }

    /// <summary>The cutout taken apart: every run of shapes that move together, back to front.</summary>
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

    /// <summary>Whether nothing here is cut out of paper.</summary>
    internal bool IsPrintOnly => !_parts.Exists(p => p.Solid);

    /// <summary>What the shapes cover, rim left out.</summary>
    public SKRect Bounds =>
        _parts.Aggregate(SKRect.Empty, (all, p) => SKRect.Union(all.IsEmpty ? p.Path.Bounds : all, p.Path.Bounds.Grow(p.Line / 2)));

    /// <summary>All solid shapes, grown by the rim and joined; then the small holes again, to be closed: nobody cuts those.</summary>
    IEnumerable<SKPath> Edges(float rim)
    {
        var pen = Ink.Line(White, rim * 2);
        pen.Style = SKPaintStyle.StrokeAndFill;
        using var join = new SKPath.OpBuilder();
        foreach (var p in _parts.Where(p => p.Solid))
            join.Add(pen.GetFillPath(p.Path)!, SKPathOp.Union);
        var all = new SKPath();
        join.Resolve(all);
        yield return all;
        using var walk = new SKPathMeasure(all);
        do
        {
            var hole = walk.GetSegment(0, walk.Length, true)!;
            if (Math.Max(hole.Bounds.Width, hole.Bounds.Height) < 48)
                yield return hole;
        } while (walk.NextContour());
    }

    /// <summary>Draws the cutout with its origin at (x, y); a rim of 0 leaves rim and shadow off, for pictures inside frames.</summary>
    public void Draw(SKCanvas c, float x, float y, float scale = 1, bool flip = false, float rim = 9)
    {
        c.Save();
        c.Translate(x, y);
        c.Scale(flip ? -scale : scale, scale);
        if (rim > 0)
        {
            c.SaveLayer(new SKPaint { ImageFilter = Ink.DropShadow(4 + 2.5f / scale, 3 + 3 / scale) });
            foreach (var edge in Edges(rim))
            {
                c.DrawPath(edge, Ink.Fill(White));
                c.DrawPath(edge, Ink.Line(White, 1.5f));
            }
            c.Restore();
        }
        DrawPrint(c);
        c.Restore();
    }

    /// <summary>The white paper alone, wider than the shapes by the rim. Small holes stay: limbs have none.</summary>
    internal void DrawPaper(SKCanvas c, float rim)
    {
        using var pen = Ink.Line(White, rim * 2 + 1.5f);
        pen.Style = SKPaintStyle.StrokeAndFill;
        foreach (var part in _parts)
            if (part.Solid)
                c.DrawPath(part.Path, pen);
    }

    /// <summary>The shapes alone.</summary>
    internal void DrawPrint(SKCanvas c)
    {
        foreach (var (path, color, line, solid, _, _) in _parts)
        {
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
            c.DrawPath(path, Ink.Line(color.Deep(.5f), 2.6f));
        }
    }
}
