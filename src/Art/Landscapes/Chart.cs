namespace Tarvo.Art;

/// <summary>Paints the map of a land: its terrain, a road, and the landmarks of the places on the road.</summary>
sealed class Chart(Easel e, Land land, SKPoint[] bends)
{
    const float SightSize = .5f;

    readonly Terrain _terrain = land.Setting.Terrain;
    readonly List<(SKPoint At, Action Paint)> _standing = [];
    readonly List<SKPoint> _sights = [];
    SKPoint[] _steps = [];

    public void Paint(IEnumerable<(Land Land, SKPoint At)> places, IEnumerable<SKRect> clearings)
    {
        using var road = Road();
        using var walk = new SKPathMeasure(road);
        _steps = [.. Enumerable.Range(0, (int)(walk.Length / 26) + 1).Select(i => walk.GetPosition(i * 26))];
        var stops = places.ToArray();
        PlaceSights(stops);
        PlaceGrowth([.. clearings, .. stops.Select(static stop => AroundStop(stop.At))]);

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
                !_sights.Contains(at) ? 0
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
        e.Strew(16, top + 80, e.Ground, 1, 1.8f, () => e.Oval(0, 0, e.Any(90, 170), e.Any(22, 36), White.Fade(.1f)));
    }

    void Islands(SKColor sand, IEnumerable<SKPoint> stops)
    {
        SKPoint[] islands = [.. _sights, .. stops.Select(static stop => stop + new SKPoint(0, 30))];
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
    void PlaceSights((Land Land, SKPoint At)[] places)
    {
        var named = places.SelectMany(static place => place.Land.Named.Select(word => (Word: word, place.At)));
        var own = land.Things.Select(word => (Word: word, At: bends[^1]));
        foreach (var (word, near) in named.Concat(own).Where(static s => Landmarks.All.ContainsKey(s.Word)).DistinctBy(static s => s.Word))
        {
            var at = Enumerable
                .Range(0, 96)
                .Select(i =>
                    near
                    + new SKPoint(
                        MathF.Cos(i * MathF.Tau / 24) * (150 + i / 24 * 60),
                        70 + MathF.Sin(i * MathF.Tau / 24) * (150 + i / 24 * 60)
                    )
                )
                .Where(p => p.X > 170 && p.X < e.Width - 150 && p.Y > 300 && p.Y < e.Ground - 90)
                .DefaultIfEmpty(near)
                .MaxBy(p => Math.Min(Room(p - new SKPoint(0, 70)), 150) - SKPoint.Distance(p, near) * .12f);
            if (Room(at - new SKPoint(0, 70)) < 96)
                continue;
            _sights.Add(at);
            _standing.Add((at, () => e.At(at.X, at.Y, SightSize, () => Landmarks.All[word].Paint(e))));
        }
    }

    /// <summary>The area of a stop, with the figure on it and its stars below.</summary>
    static SKRect AroundStop(SKPoint at) => new(at.X - 80, at.Y - 150, at.X + 80, at.Y + 100);

    void PlaceGrowth(SKRect[] clearings)
    {
        var top = land.Setting.Cover is Cover.None ? e.Horizon + 30 : 60;
        for (var i = 0; i < e.Width / 6; i++)
        {
            var at = new SKPoint(e.Any(0, e.Width), e.Any(top, e.Ground + 60));
            var size = e.Any(.8f, 1.1f) * (.7f + .5f * at.Y / e.Ground);
            var outline = new SKRect(at.X - 45 * size, at.Y - 100 * size, at.X + 45 * size, at.Y);
            if (clearings.Any(outline.IntersectsWith))
                continue;
            if (Room(at - new SKPoint(0, 40)) > 104 && _standing.All(other => SKPoint.Distance(other.At, at) > _terrain.Spacing))
                _standing.Add((at, () => e.At(at.X, at.Y, size, () => _terrain.Growth(e))));
        }
    }

    /// <summary>Returns the distance to the road or to the nearest landmark, whichever is less.</summary>
    float Room(SKPoint at) =>
        _steps
            .Select(step => SKPoint.Distance(step, at))
            .Concat(_sights.Select(s => SKPoint.Distance(s - new SKPoint(0, 70), at) - 50))
            .Min();
}
