using static Tarvo.Art.Props;

namespace Tarvo.Art;

/// <summary>Paints the map of a land: its terrain, a road, and the landmarks of the places on the road.</summary>
sealed class Chart(Easel e, Land land, SKPoint[] bends)
{
    const float SightSize = .5f;

    /// <summary>The number of steps between two lights along the road.</summary>
    const int KerbStep = 3;

    /// <summary>The lights along the road, by the land's trimming.</summary>
    static readonly Dictionary<string, Action<Easel>> _kerbs = new()
    {
        ["lanterns"] = static e => e.At(0, 0, .8f, () => Lamp(e)),
        ["candles"] = static e => Candle(e, e.Any(24, 52)),
    };

    readonly Terrain _terrain = land.Setting.Terrain;
    readonly List<(SKPoint At, Action Paint)> _standing = [];

    /// <summary>The landmarks, with the area that each covers.</summary>
    readonly List<(SKPoint At, SKRect Outline, bool Floats)> _sights = [];

    SKPoint[] _steps = [];

    public void Paint(IEnumerable<(Land Land, SKPoint At)> places, IEnumerable<SKRect> clearings)
    {
        using var road = Road();
        using var walk = new SKPathMeasure(road);
        _steps = [.. Enumerable.Range(0, (int)(walk.Length / 26) + 1).Select(i => walk.GetPosition(i * 26))];
        var stops = places.ToArray();
        SKRect[] signs = [.. clearings];
        PlaceSights(stops, signs);
        SKRect[] taken = [.. signs, .. stops.Select(static stop => AroundStop(stop.At))];
        PlaceKerbs(taken);
        PlaceGrowth(taken);
        if (_terrain.Litter is { } litter)
            PlaceLitter(litter, taken);

        Country();
        // The road must be clearly visible at night too.
        e.Shelter = e.Light.IsSketch ? 1 : .5f;
        if (_terrain.Islands is { } sand)
            Islands(sand, stops.Length > 0 ? stops.Select(static stop => stop.At) : bends.Skip(1));
        e.At(0, 8, 1, () => e.Line(road, Night.Fade(.18f), 58));
        e.Line(road, _terrain.Road.To(GoldDeep, .2f).Deep(.12f), 58);
        e.Line(road, _terrain.Road, 46);
        if (_terrain.Islands is not null)
            Planks();
        foreach (var (at, paint) in _standing.OrderBy(static thing => thing.At.Y))
        {
            e.Shelter =
                !_sights.Exists(sight => sight.At == at) ? 0
                : e.Light.IsSketch ? 1
                : .7f;
            paint();
        }
        Trim(Depth.Air);
        Trim(Depth.Weather);
    }

    void Trim(Depth depth)
    {
        foreach (var trimming in Trimmings.Of(land, depth))
            trimming.Paint(e);
    }

    SKPath Road() =>
        Shape.Make(b =>
        {
            SKPoint At(int i) => bends[Math.Clamp(i, 0, bends.Length - 1)];
            static SKPoint Sixth(SKPoint p) => new(p.X / 6, p.Y / 6);
            b.MoveTo(bends[0]);
            for (var i = 0; i + 1 < bends.Length; i++)
                b.CubicTo(At(i) + Sixth(At(i + 1) - At(i - 1)), At(i + 1) - Sixth(At(i + 2) - At(i)), At(i + 1));
        });

    /// <summary>A strip of the land's sky, and the country below it.</summary>
    void Country()
    {
        if (land.Setting.Cover is Cover.None)
        {
            Skies.Paint(e, true);
            Trim(Depth.Sky);
        }
        var top = land.Setting.Cover is Cover.None ? e.Horizon : -2;
        if (_terrain.Islands is null)
            e.Fill(e.Below(e.Rolling(top - 22, 16, 130), top + 2), _terrain.Far);
        e.Wash(top, e.Ground + 2, _terrain.Far, _terrain.Near);
        _terrain.Paving?.Invoke(e);
        e.Strew(16, top + 80, e.Ground, 1, 1.8f, () => e.Oval(0, 0, e.Any(90, 170), e.Any(22, 36), White.Fade(.1f)));
    }

    void Islands(SKColor sand, IEnumerable<SKPoint> stops)
    {
        SKPoint[] islands =
        [
            .. _sights.Where(static sight => !sight.Floats).Select(static sight => sight.At),
            .. stops.Select(static stop => stop + new SKPoint(0, 30)),
        ];
        foreach (var (color, by, down) in new[] { (White.Fade(.4f), 22f, 12f), (sand.To(GoldDeep, .3f), 0, 10), (sand, 0, 0) })
        foreach (var at in islands)
            e.Oval(at.X, at.Y + down, 116 + by, 56 + by * .7f, color);
    }

    void Planks()
    {
        foreach (var (from, to) in _steps.Zip(_steps.Skip(1)))
            e.At(from.X, from.Y, 1, float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X)), () =>
                e.Line(0, -22, 0, 22, _terrain.Road.Deep(.2f), 3)
            );
    }

    /// <summary>Places each landmark once, where there is the most room near its stop.</summary>
    void PlaceSights((Land Land, SKPoint At)[] places, SKRect[] signs)
    {
        var named = places.SelectMany(static place => place.Land.Named.Select(word => (Word: word, place.At)));
        var own = land.Things.Select(word => (Word: word, At: bends[^1]));
        foreach (var (word, near) in named.Concat(own).Where(static s => Landmarks.All.ContainsKey(s.Word)).DistinctBy(static s => s.Word))
        {
            SKRect[] taken =
            [
                .. signs,
                .. places.Select(static place => Stop(place.At)),
                // The player's figure begins on the first one.
                .. places.Take(1).Select(static place => FigureOn(place.At)),
                .. _steps.Select(static step => SKRect.Create(step.X - 13, step.Y - 29, 26, 58)),
                .. _sights.Select(static sight => sight.Outline),
            ];
            var outline = OutlineOf(word);
            var best = Enumerable
                .Range(0, 252)
                .Select(i =>
                    near
                    + new SKPoint(
                        MathF.Cos(i * MathF.Tau / 36) * (150 + i / 36 * 40),
                        70 + MathF.Sin(i * MathF.Tau / 36) * (150 + i / 36 * 40)
                    )
                )
                .Where(p => p.X > 170 && p.X < e.Width - 150 && p.Y > 300 && p.Y < e.Ground - 60)
                .Select(p => (At: p, Room: Room(p - new SKPoint(0, 70))))
                .Where(static p => p.Room >= 96)
                .OrderByDescending(p => Math.Min(p.Room, 150) - SKPoint.Distance(p.At, near) * .12f - Covered(Moved(outline, p.At), taken))
                .Select(static p => (SKPoint?)p.At)
                .FirstOrDefault();
            if (best is not { } at)
                continue;
            _sights.Add((at, Moved(outline, at), word is "boat" or "breaker"));
            _standing.Add((at, () => e.At(at.X, at.Y, SightSize, () => Landmarks.All[word].Paint(e))));
        }
    }

    /// <summary>Returns the area that a landmark covers, measured from its foot.</summary>
    static SKRect OutlineOf(string word)
    {
        using var recorder = new SKPictureRecorder();
        // By day, since the rays of lamps may fall on anything.
        using var e = new Easel(recorder.BeginRecording(new(-999, -999, 999, 999), useRTree: true), Lights.All["day"], 0, 0);
        e.At(0, 0, SightSize, () => Landmarks.All[word].Paint(e));
        using var picture = recorder.EndRecording();
        return picture.CullRect;
    }

    static SKRect Moved(SKRect area, SKPoint by) => SKRect.Create(area.Location + by, area.Size);

    /// <summary>Returns a penalty for what a landmark would hide, or be hidden by.</summary>
    static float Covered(SKRect outline, SKRect[] taken) =>
        taken.Select(other => SKRect.Intersect(outline, other)).Sum(static both => both.Width * both.Height) * .05f;

    /// <summary>The area of a stop, with its stars, and the call above it when it is the next.</summary>
    static SKRect Stop(SKPoint at) => new(at.X - 76, at.Y - 84, at.X + 76, at.Y + 112);

    /// <summary>The area of the player's figure when it stands on a stop.</summary>
    static SKRect FigureOn(SKPoint at) => new(at.X - 80, at.Y - 215, at.X + 80, at.Y);

    /// <summary>The area of a stop, with the figure on it and its stars below.</summary>
    static SKRect AroundStop(SKPoint at) => new(at.X - 80, at.Y - 150, at.X + 80, at.Y + 100);

    void PlaceKerbs(SKRect[] taken)
    {
        if (land.Things.Select(_kerbs.GetValueOrDefault).FirstOrDefault(static kerb => kerb is not null) is not { } kerb)
            return;
        for (var i = KerbStep; i + 1 < _steps.Length; i += KerbStep)
        {
            // Put them on the far side, so that they don't hide the road.
            var way = _steps[i + 1] - _steps[i - 1];
            var at = _steps[i] + new SKPoint(way.Y * 46 / way.Length, -MathF.Abs(way.X) * 46 / way.Length);
            var outline = new SKRect(at.X - 18, at.Y - 80, at.X + 18, at.Y);
            if (!taken.Any(outline.IntersectsWith) && !_sights.Exists(sight => outline.IntersectsWith(sight.Outline)))
                _standing.Add((at, () => e.At(at.X, at.Y, 1, () => kerb(e))));
        }
    }

    void PlaceGrowth(SKRect[] clearings)
    {
        var top = land.Setting.Cover is Cover.None ? e.Horizon + 30 : 60;
        for (var i = 0; i < e.Width / 6; i++)
        {
            var at = new SKPoint(e.Any(0, e.Width), e.Any(top, e.Ground + 60));
            if (_terrain.IsInRows)
                at = InRow(at);
            var size = e.Any(.8f, 1.1f) * (.7f + .5f * at.Y / e.Ground);
            var outline = new SKRect(at.X - 45 * size, at.Y - 100 * size, at.X + 45 * size, at.Y);
            if (clearings.Any(outline.IntersectsWith) || _sights.Exists(sight => outline.IntersectsWith(sight.Outline)))
                continue;
            if (Room(at - new SKPoint(0, 40)) > 104 && _standing.All(other => SKPoint.Distance(other.At, at) > _terrain.Spacing))
                _standing.Add((at, () => e.At(at.X, at.Y, size, () => _terrain.Growth(e))));
        }
    }

    void PlaceLitter(Action<Easel> litter, SKRect[] taken)
    {
        for (var i = 0; i < e.Width / 16; i++)
        {
            var (at, size) = (new SKPoint(e.Any(0, e.Width), e.Any(e.Horizon + 60, e.Ground)), e.Any(.45f, .7f));
            var outline = new SKRect(at.X - 40, at.Y - 50, at.X + 40, at.Y + 30);
            if (!taken.Any(outline.IntersectsWith) && Room(at) > 56 && _standing.All(other => SKPoint.Distance(other.At, at) > 96))
                _standing.Add((at, () => e.At(at.X, at.Y, size, () => litter(e))));
        }
    }

    /// <summary>Moves a point to the nearest place in staggered rows.</summary>
    SKPoint InRow(SKPoint at)
    {
        // Slightly more than the minimum distance, since rounding errors would otherwise leave gaps.
        var step = _terrain.Spacing + 4;
        var row = MathF.Round(at.Y / step);
        return new((MathF.Round(at.X / step) + row % 2 / 2) * step, row * step);
    }

    /// <summary>Returns the distance to the road or to the nearest landmark, whichever is less.</summary>
    float Room(SKPoint at) =>
        _steps
            .Select(step => SKPoint.Distance(step, at))
            .Concat(_sights.Select(s => SKPoint.Distance(s.At - new SKPoint(0, 70), at) - 50))
            .Min();
}
