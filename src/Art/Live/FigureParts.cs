namespace Tarvo.Art;

/// <summary>The parts of a live figure, cut out once at one size, and combined for any stance.</summary>
sealed class FigureParts : IDisposable
{
    const float Rim = 9;

    /// <summary>Shadows are soft, so this fraction of the resolution is enough, without smoothing.</summary>
    const float ShadowScale = .6f;

    /// <summary>Each part casts its own shadow, and these often overlap, so they are lighter.</summary>
    static readonly SKColor _shadow = Shadow.WithAlpha(0x50);
    static readonly SKSamplingOptions _smooth = new(SKFilterMode.Linear);

    /// <summary>A picture of a part, and the transform from its pixels to those of the whole figure.</summary>
    public readonly record struct Layer(SKImage Image, SKMatrix Place, bool IsSmooth);

    sealed record Piece(SKRect Box, SKImage Image);

    sealed record Part(int Index, Hinge? Hinge, SKRect Reach, Piece? Shade, Piece? Paper, Piece Print, bool Expressive);

    readonly Func<Mood, Cutout> _cut;
    readonly Mood _mood;
    readonly Part[] _parts;
    readonly SKMatrix[] _turns;

    /// <summary>The parts from back to front, for each combination of raised arms.</summary>
    readonly Part[][] _orders;
    readonly Dictionary<(int Part, Mood Mood), Piece> _faces = [];
    int _holders = 1;

    /// <summary>The shadow's offset and softness, in units.</summary>
    readonly float _fall,
        _softness;

    public FigureParts(Func<Mood, Cutout> cut, Mood mood, float scale)
    {
        (_cut, _mood, Scale) = (cut, mood, scale);
        (_fall, _softness) = (4 + 2.5f / scale, 3 + 3 / scale);
        var layers = cut(mood).Layers().ToArray();
        // The thread pool helps to cut, but this thread doesn't wait for it to start: the pool is busy while the world is painted. It
        // starts at the far end, since a single worker would otherwise always wait for the part that is being cut here.
        var parts = layers.Select((layer, i) => new Lazy<Part>(() => Cut(layer, i))).ToArray();
        foreach (var part in parts.Reverse())
            Task.Run(() => part.Value);
        (_parts, _turns) = ([.. parts.Select(static part => part.Value)], new SKMatrix[layers.Length]);
        _orders = [_parts, Order(Limb.LeftArm), Order(Limb.RightArm), Order(Limb.LeftArm, Limb.RightArm)];
    }

    /// <summary>Returns the parts with these arms, and everything that they hold, behind the head.</summary>
    Part[] Order(params Limb[] raised)
    {
        var head = Array.FindIndex(_parts, part => part.Hinge?.Limb is Limb.Head);
        return
        [
            .. _parts.OrderBy(part =>
                part.Index < head ? 0
                : HangsOn(part.Hinge) ? 1
                : 2
            ),
        ];

        bool HangsOn(Hinge? hinge) => hinge is not null && (raised.Contains(hinge.Limb) || HangsOn(hinge.Carrier));
    }

    Part[] OrderIn(in Stance s) => _orders[(Stance.IsRaised(s.Left) ? 1 : 0) + (Stance.IsRaised(s.Right) ? 2 : 0)];

    /// <summary>Pixels per unit.</summary>
    public float Scale { get; }

    Part Cut((Hinge? Hinge, Cutout Shapes, bool Expressive) layer, int index)
    {
        var shapes = layer.Shapes;
        var print = Paint(shapes.Bounds.Grow(3), Scale, shapes.DrawPrint);
        if (shapes.IsPrintOnly)
            return new(index, layer.Hinge, print.Box, null, null, print, layer.Expressive);
        var paper = Paint(shapes.Bounds.Grow(Rim + 2), Scale, c => shapes.DrawPaper(c, Rim));
        var shade = Paint(paper.Box.Grow(2 * _softness), Scale * ShadowScale, c =>
        {
            using var blur = SKImageFilter.CreateDropShadowOnly(0, 0, _softness, _softness, _shadow);
            using var paint = new SKPaint { ImageFilter = blur };
            c.DrawImage(paper.Image, paper.Box, _smooth, paint);
        });
        return new(index, layer.Hinge, shade.Box, shade, paper, print, layer.Expressive);
    }

    static Piece Paint(SKRect box, float scale, Action<SKCanvas> draw)
    {
        var (width, height) = ((int)MathF.Ceiling(box.Width * scale), (int)MathF.Ceiling(box.Height * scale));
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Scale(width / box.Width, height / box.Height);
        surface.Canvas.Translate(-box.Left, -box.Top);
        draw(surface.Canvas);
        return new(box, surface.Snapshot());
    }

    /// <summary>Returns the area that the figure covers in a stance, in units from its feet.</summary>
    public SKRect Reach(in Stance stance)
    {
        var body = SKMatrix.CreateRotationDegrees(stance.Lean).PreConcat(SKMatrix.CreateScale(stance.Wide, stance.Tall));
        var box = SKRect.Empty;
        foreach (var part in _parts)
        {
            _turns[part.Index] = body.PreConcat(Turn(part.Hinge, stance));
            var covered = _turns[part.Index].MapRect(part.Reach);
            box = box.IsEmpty ? covered : SKRect.Union(box, covered);
        }
        return box with { Bottom = box.Bottom + _fall };
    }

    /// <summary>Draws the parts, in units from the feet: all shadows, then the white paper, then the prints.</summary>
    /// <param name="paint">Applied to the figure as a whole.</param>
    public void Draw(SKCanvas canvas, in Stance stance, SKPaint? paint)
    {
        var (reach, parts) = (Reach(stance), OrderIn(stance));
        var saved = paint is null ? canvas.Save() : canvas.SaveLayer(reach, paint);
        canvas.Translate(0, _fall);
        foreach (var part in parts)
            Lay(canvas, part.Shade, part, SKSamplingOptions.Default);
        canvas.Translate(0, -_fall);
        foreach (var part in parts)
            Lay(canvas, part.Paper, part, _smooth);
        foreach (var part in parts)
            Lay(canvas, part.Expressive ? Face(part, stance.Mood) : part.Print, part, _smooth);
        canvas.RestoreToCount(saved);
    }

    /// <summary>
    /// Returns the pictures that <see cref="Draw"/> draws for a stance, in the same order, for callers that draw pixel by pixel.
    /// </summary>
    public List<Layer> Layers(in Stance stance, SKMatrix view)
    {
        _ = Reach(stance);
        var parts = OrderIn(stance);
        var layers = new List<Layer>(parts.Length * 3);
        var fallen = view.PreConcat(SKMatrix.CreateTranslation(0, _fall));
        foreach (var part in parts)
            Add(part.Shade, part, fallen, isSmooth: false);
        foreach (var part in parts)
            Add(part.Paper, part, view, isSmooth: true);
        foreach (var part in parts)
            Add(part.Expressive ? Face(part, stance.Mood) : part.Print, part, view, isSmooth: true);
        return layers;

        void Add(Piece? piece, Part of, SKMatrix view, bool isSmooth)
        {
            if (piece is null)
                return;
            var (box, image) = (piece.Box, piece.Image);
            var unfold = SKMatrix.CreateScaleTranslation(box.Width / image.Width, box.Height / image.Height, box.Left, box.Top);
            layers.Add(new(image, view.PreConcat(_turns[of.Index]).PreConcat(unfold), isSmooth));
        }
    }

    void Lay(SKCanvas canvas, Piece? piece, Part of, SKSamplingOptions sampling)
    {
        if (piece is null)
            return;
        canvas.Save();
        canvas.Concat(in _turns[of.Index]);
        canvas.DrawImage(piece.Image, piece.Box, sampling);
        canvas.Restore();
    }

    Piece Face(Part part, Mood mood)
    {
        if (mood == _mood)
            return part.Print;
        if (!_faces.TryGetValue((part.Index, mood), out var face))
            _faces[(part.Index, mood)] = face = Paint(part.Print.Box, Scale, _cut(mood).Layers().ElementAt(part.Index).Shapes.DrawPrint);
        return face;
    }

    /// <summary>Adds a holder. The pictures are released once every holder has called <see cref="Dispose"/>.</summary>
    public void Hold() => Interlocked.Increment(ref _holders);

    public void Dispose()
    {
        if (Interlocked.Decrement(ref _holders) > 0)
            return;
        foreach (var piece in _parts.SelectMany(part => new[] { part.Shade, part.Paper, part.Print }).Concat(_faces.Values))
            piece?.Image.Dispose();
    }

    static SKMatrix Turn(Hinge? hinge, in Stance s)
    {
        if (hinge is null)
            return SKMatrix.Identity;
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
        return hinge.Carrier is null ? turn : Turn(hinge.Carrier, s).PreConcat(turn);

        SKMatrix Round(float degrees) => SKMatrix.CreateRotationDegrees(degrees, hinge.At.X, hinge.At.Y);
    }
}
