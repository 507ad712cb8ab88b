/*
 * Turns a figure's cutout into one bitmap per layer and joins those bitmaps into a finished
 * picture of any stance. The constructor does the costly cutting once, at a fixed scale; Compose
 * then only places bitmaps, with Turn giving each its angle and Face swapping in the print of
 * another mood. LiveFigure keeps the results and builds a new instance when it needs another
 * scale.
 */
namespace Tarvo.Art;

/// <summary>The parts of a live figure, cut out once at one size, and put together for any stance.</summary>
sealed class FigureParts
{
    const float Rim = 9;
    static readonly SKSamplingOptions _smooth = new(SKFilterMode.Linear);

    /// <summary>
    /// Index is the layer's place in the cutout: Compose files its matrices under it, and Face
    /// finds the same layer in another mood by it. Paper is null for a layer that is only print.
    /// </summary>
    sealed record Part(int Index, Hinge? Hinge, SKRect PaperBox, SKImage? Paper, SKRect PrintBox, SKImage Print, bool Expressive);

    readonly Func<Mood, Cutout> _cut;
    readonly Mood _mood;
    readonly Part[] _parts;
    readonly Dictionary<(int Part, Mood Mood), SKImage> _faces = [];

    public FigureParts(Func<Mood, Cutout> cut, Mood mood, float scale)
    {
        (_cut, _mood, Scale) = (cut, mood, scale);
        // Scale must be set by now, because Cut makes its pictures with it.
        _parts = [.. cut(mood).Layers().Select(Cut)];
    }

    /// <summary>Pixels per unit.</summary>
    public float Scale { get; }

    Part Cut((Hinge? Hinge, Cutout Shapes, bool Expressive) layer, int index)
    {
        var shapes = layer.Shapes;
        SKRect paper = shapes.Bounds.Grow(Rim + 2),
            print = shapes.Bounds.Grow(3);
        var cutout = shapes.IsPrintOnly ? null : Picture(paper, c => shapes.DrawPaper(c, Rim));
        return new(index, layer.Hinge, paper, cutout, print, Picture(print, shapes.DrawPrint), layer.Expressive);
    }

    SKImage Picture(SKRect box, Action<SKCanvas> draw)
    {
        var size = new SKSizeI((int)MathF.Ceiling(box.Width * Scale), (int)MathF.Ceiling(box.Height * Scale));
        using var surface = SKSurface.Create(FigureFrame.Info(size));
        // The size was rounded up to whole pixels, so the drawing is stretched to fill it: a box
        // 50.5 units wide at scale 1.5 gets 76 pixels, not 75.75. Compose lays the picture back
        // into the same box, which undoes the stretch.
        surface.Canvas.Scale(size.Width / box.Width, size.Height / box.Height);
        surface.Canvas.Translate(-box.Left, -box.Top);
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>The figure in one stance as one picture: the white paper of all parts first, then their prints.</summary>
    public FigureFrame Compose(in Stance stance, bool flip)
    {
        // The last matrix acts first: the body is stretched along its own axes, then leans, then
        // is mirrored, so that a flipped figure leans the other way. Shift and Lift are left to
        // the caller.
        var body = SKMatrix
            .CreateScale(flip ? -Scale : Scale, Scale)
            .PreConcat(SKMatrix.CreateRotationDegrees(stance.Lean))
            .PreConcat(SKMatrix.CreateScale(stance.Wide, stance.Tall));
        var turns = new SKMatrix[_parts.Length];
        var box = SKRect.Empty;
        foreach (var p in _parts)
        {
            turns[p.Index] = body.PreConcat(Turn(p.Hinge, stance));
            var covered = turns[p.Index].MapRect(p.PaperBox);
            box = box.IsEmpty ? covered : SKRect.Union(box, covered);
        }
        var area = SKRectI.Ceiling(box.Grow(10 * MathF.Min(1, Scale) + 2), true);
        using var surface = SKSurface.Create(FigureFrame.Info(area.Size));
        var canvas = surface.Canvas;
        // All papers share one layer, so the shadow follows their joint outline instead of falling
        // from each part onto the next.
        using (var shadow = new SKPaint { ImageFilter = Ink.DropShadow(2.5f + 4 * Scale, 3 + 3 * Scale) })
            canvas.SaveLayer(shadow);
        foreach (var p in _parts)
            if (p.Paper is not null)
                Put(p.Paper, p.PaperBox, turns[p.Index]);
        canvas.Restore();
        foreach (var p in _parts)
            Put(p.Expressive ? Face(p, stance.Mood) : p.Print, p.PrintBox, turns[p.Index]);
        return new(surface.Snapshot(), area.Location);

        void Put(SKImage image, SKRect at, SKMatrix turn)
        {
            canvas.SetMatrix(SKMatrix.CreateTranslation(-area.Left, -area.Top).PreConcat(turn));
            canvas.DrawImage(image, at, _smooth);
        }
    }

    SKImage Face(Part part, Mood mood)
    {
        if (mood == _mood)
            return part.Print;
        // Another mood means cutting the whole figure again for one layer, so each mood must give
        // the same layers in the same order.
        if (!_faces.TryGetValue((part.Index, mood), out var face))
            _faces[(part.Index, mood)] = face = Picture(part.PrintBox, _cut(mood).Layers().ElementAt(part.Index).Shapes.DrawPrint);
        return face;
    }

    static SKMatrix Turn(Hinge? hinge, in Stance s)
    {
        if (hinge is null)
            return SKMatrix.Identity;
        // A weapon's angle is measured against the body, so the arm's is taken off: with Right -40
        // and Weapon 22 it turns by 62 on an arm that has turned by -40. The last case is the lid,
        // which rises by Flap and never sinks below its rest.
        var turn = hinge.Limb switch
        {
            Limb.Head => Round(s.Nod),
            Limb.Hair or Limb.Cape or Limb.Tail or Limb.Spark => Round(s.Sway),
            Limb.LeftArm => Round(s.Left),
            Limb.RightArm => Round(s.Right),
            Limb.Weapon => Round(s.Weapon - s.Right),
            Limb.Carried => Round(-s.Left),
            Limb.LeftLeg => Round(s.Step),
            Limb.RightLeg => Round(-s.Step),
            Limb.LeftWing => Round(s.Flap),
            Limb.RightWing => Round(-s.Flap),
            _ => SKMatrix.CreateTranslation(0, -Math.Max(0, s.Flap)),
        };
        // The limb turns about its own joint first and its carrier moves the result, so joints are
        // given as they lie in the figure at rest.
        return hinge.Carrier is null ? turn : Turn(hinge.Carrier, s).PreConcat(turn);

        SKMatrix Round(float degrees) => SKMatrix.CreateRotationDegrees(degrees, hinge.At.X, hinge.At.Y);
    }
}
