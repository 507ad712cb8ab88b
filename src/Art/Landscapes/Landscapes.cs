namespace Tarvo.Art;

/// <summary>What lies behind the stickers. Nothing here can be touched, so nothing has a rim, a line or a hard shadow.</summary>
public static class Landscapes
{
    /// <summary>Sky from top to horizon, hills from far to near, what grows there, what stands there.</summary>
    record Light(SKColor[] Sky, SKColor Far, SKColor Near, SKColor Leaf, SKColor Wall, SKColor Roof, bool Dark = false);

    static Light Of(Land l) =>
        l switch
        {
            Land.Dusk => new(
                [new(0xFF5A4CA8), new(0xFFE886A6), new(0xFFFFD9A0)],
                new(0xFFC986B4),
                new(0xFF5C4A94),
                new(0xFF6A509A),
                new(0xFFFFE3CC),
                new(0xFFB25486)
            ),
            Land.Night => new(
                [new(0xFF1B1840), new(0xFF3B337C), new(0xFF8C66B4)],
                new(0xFF6A58AC),
                new(0xFF2B285E),
                new(0xFF3A3A78),
                new(0xFF9C8CD6),
                new(0xFF4D3F92),
                true
            ),
            Land.Snow => new(
                [new(0xFF86B6EA), new(0xFFC8E2FA), new(0xFFFFF4F0)],
                new(0xFFC6D8F2),
                new(0xFFF4F8FF),
                new(0xFF6F9CB8),
                new(0xFFE9ECFA),
                new(0xFF6E86C8)
            ),
            Land.Ember => new(
                [new(0xFF46224E), new(0xFFB84A5A), new(0xFFFFB86A)],
                new(0xFF9C4C66),
                new(0xFF4A2B52),
                new(0xFF6E3658),
                new(0xFF8E5A78),
                new(0xFF5A2C50),
                true
            ),
            Land.Shore => new(
                [new(0xFF52B4F0), new(0xFFA8E2F8), new(0xFFFFF6DA)],
                new(0xFF6CC8D8),
                new(0xFFF6E2B0),
                new(0xFF5CBE92),
                new(0xFFFFF8EA),
                new(0xFF4E9CD8)
            ),
            _ => new(
                [new(0xFF6ABCFA), new(0xFFB4E2FF), new(0xFFFFF6DC)],
                new(0xFFA4DCCE),
                new(0xFF6CC47E),
                new(0xFF4CAE7A),
                new(0xFFFFF6EA),
                new(0xFFEE8684)
            ),
        };

    /// <summary>A landscape that fills r. The castle stands at a share of the width; the foreground below <paramref name="ground"/> stays calm for figures.</summary>
    /// <param name="parts">What to paint of it: a picture whose parts move is painted in layers, which fit each other.</param>
    public static void Draw(
        SKCanvas c,
        SKRect r,
        Land land,
        int seed = 1,
        float castle = .72f,
        float ground = .74f,
        float size = 1,
        LandParts parts = LandParts.All
    )
    {
        var (l, lot) = (Of(land), new Random(seed));
        float X(float t) => r.Left + r.Width * t;
        float Y(float t) => r.Top + r.Height * t;
        var k = r.Height / 1080;
        c.Save();
        c.ClipRect(r);
        if (parts.HasFlag(LandParts.Sky))
            c.DrawRect(r, Ink.Down(new(r.Left, r.Top, r.Right, Y(.62f)), l.Sky));
        for (var i = 0; l.Dark && i < 70; i++)
        {
            var (s, x, y) = (lot.NextSingle(), lot.NextSingle(), lot.NextSingle());
            if (parts.HasFlag(LandParts.Sky))
                c.DrawPath(
                    Shape.Svg(Sign.Of(Element.White)).At(X(x), Y(y * .5f), (.12f + s * s * .6f) * k),
                    Ink.Fill(Paper.Fade(.35f + s * .6f))
                );
        }
        if (parts.HasFlag(LandParts.Sky))
        {
            var sun = new SKPoint(X(castle >= .5f ? .13f : .87f), Y(.2f));
            var shine = l.Dark ? l.Sky[2].Light(.4f) : Paper;
            c.DrawRect(r, Ink.Glow(sun, 520 * k, shine.Fade(.6f), shine.Fade(.22f), shine.Fade(.06f), shine.Fade(0)));
            c.DrawCircle(sun, 62 * k, Ink.Fill(Paper));
        }
        for (var i = 0; i < 6; i++)
        {
            var (x, y, w) = (X((i + lot.NextSingle() * .8f) / 6), Y(.1f + lot.NextSingle() * .3f), (150 + lot.Next(170)) * k);
            if (parts.HasFlag(LandParts.Clouds))
                Cloud(c, x, y, w, l);
        }
        if (parts.HasFlag(LandParts.Ground))
            Ground(c, r, land, l, lot, castle, ground, size);
        c.Restore();
    }

    /// <summary>A single cloud of a landscape; x is its middle, y its lower edge.</summary>
    public static void Cloud(SKCanvas c, float x, float y, float width, Land land) => Cloud(c, x, y, width, Of(land));

    static void Cloud(SKCanvas c, float x, float y, float width, Light l) =>
        Cloud(c, x, y, width, l.Sky[2].Light(.6f), l.Dark ? .22f : .9f);

    static void Ground(SKCanvas c, SKRect r, Land land, Light l, Random lot, float castle, float ground, float size)
    {
        float X(float t) => r.Left + r.Width * t;
        float Y(float t) => r.Top + r.Height * t;
        var k = r.Height / 1080;
        for (var i = 0; i < 4; i++)
        {
            var (t, color, turn, top) = (i / 3f, l.Far.To(l.Near, i / 3f), lot.NextSingle() * 6, .5f + (ground - .5f) * i / 3);
            float Ridge(float x) =>
                Y(top) - (MathF.Sin(turn + x * (5 + i)) * 34 + MathF.Sin(turn * 2 + x * 13) * 13) * k * (i == 3 ? .45f : 1.2f - t * .4f);
            var hill = Shape.Make(b =>
                b.AddPoly(
                    [
                        new(r.Left, r.Bottom + 9),
                        .. Enumerable.Range(0, 121).Select(x => new SKPoint(X(x / 120f), Ridge(x / 120f))),
                        new(r.Right, r.Bottom + 9),
                    ],
                    true
                )
            );
            if (i == 1)
                Castle(c, X(castle), Ridge(castle) + 14 * k, k * 1.15f * size, l);
            c.DrawPath(hill, Ink.Down(new(0, Y(top - .05f), 0, Y(top + .3f)), color.Light(l.Dark ? .12f : .28f), color));
            float Mid(float y) => X(castle) + MathF.Sin((y - Y(.5f)) / k * .011f) * (y - Y(.5f)) * -.62f;
            float Half(float y) => Math.Max(5 * k, (y - Y(.5f)) * .17f);
            if (i > 0) // the road to the castle, narrower with every hill
            {
                var ys = Enumerable.Range(0, 61).Select(n => Y(.46f + n * .01f)).ToArray();
                var road = Shape.Make(b =>
                    b.AddPoly(
                        [
                            .. ys.Select(y => new SKPoint(Mid(y) - Half(y), y)),
                            .. ys.Reverse().Select(y => new SKPoint(Mid(y) + Half(y), y)),
                        ],
                        true
                    )
                );
                c.Save();
                c.ClipPath(hill, antialias: true);
                c.DrawPath(road, Ink.Fill(color.To(l.Wall.To(l.Roof, .12f), .7f).Fade(.8f)));
                c.Restore();
            }
            if (i is 1 or 2)
                foreach (
                    var x in Enumerable
                        .Range(0, 13)
                        .Select(_ => lot.NextSingle())
                        .Where(x => MathF.Abs(X(x) - Mid(Ridge(x) + 20 * k)) > (i == 1 ? 170 : 110) * k)
                        .OrderBy(Ridge)
                )
                    Tree(
                        c,
                        X(x),
                        Ridge(x) + (12 + 26 * t) * k,
                        (46 + 34 * t + lot.Next(26)) * k,
                        l.Leaf.To(l.Far, .55f - t * .6f),
                        lot.Next(3) == 0 || land == Land.Snow
                    );
        }
        for (var i = 0; i < 26; i++) // grass and flowers
        {
            float x = X(lot.NextSingle()),
                y = Y(ground + .05f + (1 - ground) * lot.NextSingle()),
                s = (7 + (y - Y(ground)) / k * .03f) * k;
            if (i % 3 == 0 && !l.Dark)
                c.DrawPath(Shape.Star(x, y - s, s), Ink.Fill(i % 2 == 0 ? Paper : Gold.Light(.3f)));
            else
                c.DrawPath(Shape.Svg("M-2 0C-3-1-4-2-5-2L-2-1L-1-4L1-1L4-3L2 0Z").At(x, y, s / 2), Ink.Fill(l.Leaf.Fade(.55f)));
        }
    }

    /// <summary>A cloud by itself, for skies in which they move.</summary>
    public static void Cloud(SKCanvas c, SKRect r, Land land)
    {
        var l = Of(land);
        Cloud(c, r.MidX, r.Bottom, r.Width, l.Sky[2].Light(.6f), l.Dark ? .3f : .92f);
    }

    /// <summary>One outline made of bumps, so that it stays one surface at any opacity.</summary>
    static void Cloud(SKCanvas c, float x, float y, float w, SKColor color, float alpha)
    {
        var shape = Shape.Make(b =>
        {
            b.AddRoundRect(new SKRoundRect(new(x - w * .5f, y - w * .12f, x + w * .5f, y), w * .06f));
            foreach (var (dx, s) in new[] { (-.26f, .11f), (-.05f, .17f), (.2f, .13f) })
                b.AddCircle(x + dx * w, y - s * w, s * w);
        });
        c.DrawPath(shape, Ink.Down(new(0, y - w * .3f, 0, y), color.Fade(alpha), color.Fade(alpha * .35f)));
    }

    static void Tree(SKCanvas c, float x, float y, float s, SKColor leaf, bool fir)
    {
        c.DrawOval(x, y, s * .42f, s * .08f, Ink.Fill(Night.Fade(.14f)));
        c.DrawRoundRect(x - s * .06f, y - s * .4f, s * .12f, s * .4f, s * .03f, s * .03f, Ink.Fill(leaf.Deep(.45f)));
        var crown = Shape
            .Svg(
                fir
                    ? "M0-130L34-78H22L44-30Q0-18-44-30L-22-78H-34Z"
                    : "M0-120C26-120 36-102 34-88C54-82 54-36 26-34Q0-26-26-34C-54-36-54-82-34-88C-36-102-26-120 0-120Z"
            )
            .At(x, y, s / 100);
        c.DrawPath(crown, Ink.Fill(leaf.Deep(.16f)));
        c.Save();
        c.ClipPath(crown, antialias: true);
        c.Translate(-s * .1f, -s * .1f);
        c.DrawPath(crown, Ink.Fill(leaf.Light(.08f)));
        c.Restore();
    }

    static void Castle(SKCanvas c, float x, float y, float k, Light l)
    {
        c.Save();
        c.Translate(x, y);
        c.Scale(k);
        foreach (
            var (dx, w, h) in new[]
            {
                (-22f, 52f, 236f),
                (-86f, 42f, 168f),
                (66f, 46f, 186f),
                (-58f, 40f, 118f),
                (36f, 44f, 128f),
                (-34f, 76f, 132f),
            }
        )
        {
            c.DrawRect(dx, -h, w, h + 50, Ink.Fill(l.Wall));
            c.DrawRect(dx + w * .68f, -h, w * .32f, h + 50, Ink.Fill(l.Roof.Fade(.22f)));
            var roof = Shape
                .Svg("M-8 0Q34-24 50-120Q66-24 108 0Q50 14-8 0Z")
                .Moved(SKMatrix.CreateTranslation(dx, -h).PreConcat(SKMatrix.CreateScale(w / 100, w / 84)));
            c.DrawPath(roof, Ink.Fill(l.Roof));
            c.DrawRoundRect(dx + w / 2 - 5, -h + 24, 10, 18, 5, 5, Ink.Fill(l.Dark ? Gold : l.Roof.Deep(.3f)));
        }
        c.DrawPath(Shape.Svg("M2-300V-330L30-320L4-310V-300Z"), Ink.Fill(Coral));
        c.DrawRoundRect(-10, -42, 28, 50, 14, 14, Ink.Fill(l.Roof.Deep(.35f)));
        c.Restore();
    }

    /// <summary>A country seen from above, with a road through its stops; the lake lies where the road leaves most room.</summary>
    public static void Map(SKCanvas c, SKRect r, Land land, int seed, SKPoint[] stops)
    {
        var (l, lot) = (Of(land), new Random(seed));
        SKPoint Any() => new(r.Left + lot.NextSingle() * r.Width, r.Top + (.1f + lot.NextSingle() * .9f) * r.Height);
        var road = Shape.Make(b =>
        {
            b.MoveTo(stops[0]);
            for (var i = 0; i + 1 < stops.Length; i++)
            {
                SKPoint p0 = stops[Math.Max(0, i - 1)],
                    p1 = stops[i],
                    p2 = stops[i + 1],
                    p3 = stops[Math.Min(stops.Length - 1, i + 2)];
                b.CubicTo(
                    p1.X + (p2.X - p0.X) / 6,
                    p1.Y + (p2.Y - p0.Y) / 6,
                    p2.X - (p3.X - p1.X) / 6,
                    p2.Y - (p3.Y - p1.Y) / 6,
                    p2.X,
                    p2.Y
                );
            }
        });
        using var walk = new SKPathMeasure(road);
        var steps = Enumerable.Range(0, 90).Select(i => walk.GetPosition(walk.Length * i / 89)).ToArray();
        float Free(SKPoint p) => steps.Min(s => SKPoint.Distance(s, p));

        c.DrawRect(r, Ink.Down(r, l.Far.To(l.Near, .35f).Light(.2f), l.Near));
        for (var i = 0; i < 16; i++) // downs, far to near
        {
            float x = r.Left + lot.NextSingle() * r.Width,
                y = r.Top + r.Height * i / 14,
                w = 240 + lot.Next(260),
                h = 70 + lot.Next(60);
            c.DrawOval(
                x,
                y + h,
                w,
                h,
                Ink.Down(new(0, y, 0, y + h * 1.6f), l.Far.To(l.Near, .3f + i * .03f).Light(.3f).Fade(.75f), l.Near.Fade(0))
            );
        }
        var lake = Enumerable
            .Range(0, 60)
            .Select(_ => Any())
            .Where(p => r.Grow(-200).Contains(p) && p.Y < r.Top + r.Height * .68f)
            .MaxBy(Free);
        var size = Math.Min(190, Free(lake) - 66);
        SKPath Shore(float by) =>
            Shape
                .Oval(lake.X - size * .3f, lake.Y, size * .8f + by, size * .42f + by)
                .Plus(Shape.Oval(lake.X + size * .35f, lake.Y + size * .14f, size * .75f + by, size * .4f + by));
        c.DrawPath(Shore(12), Ink.Fill(l.Wall.Fade(.85f)));
        c.DrawPath(Shore(0), Ink.Down(new(0, lake.Y - size * .5f, 0, lake.Y + size * .6f), l.Sky[0], l.Sky[1]));
        for (var i = 0; i < 3; i++)
            c.DrawLine(lake.X - 50 + i * 34, lake.Y - 22 + i * 24, lake.X - 6 + i * 34, lake.Y - 22 + i * 24, Ink.Line(White.Fade(.7f), 6));

        c.Save();
        c.Translate(0, 7);
        c.DrawPath(road, Ink.Line(l.Leaf.Deep(.2f).Fade(.5f), 58));
        c.Restore();
        c.DrawPath(road, Ink.Line(l.Wall.To(GoldDeep, .16f), 58));
        c.DrawPath(road, Ink.Line(l.Wall, 44));
        var gate = new SKPoint(stops[^1].X + 130, stops[^1].Y - 70);
        c.Save();
        c.ClipRect(new(r.Left, r.Top, r.Right, gate.Y + 4));
        Castle(c, gate.X, gate.Y, .62f, l);
        c.Restore();
        bool Wood(SKPoint p) =>
            MathF.Sin(p.X * .011f + seed) * MathF.Sin(p.Y * .017f) > .1f
            && Free(p) > 96
            && SKPoint.Distance(p, gate) > 130
            && (MathF.Abs(p.X - lake.X) > size * 1.3f || MathF.Abs(p.Y - 30 - lake.Y) > size);
        foreach (var p in Enumerable.Range(0, 260).Select(_ => Any()).Where(Wood).OrderBy(p => p.Y))
            Tree(c, p.X, p.Y, 62 + lot.Next(34), l.Leaf.Light(lot.NextSingle() * .2f), lot.Next(3) == 0);
    }

    /// <summary>The desk on which menus lie: a cutting mat in night indigo, its stars all but invisible.</summary>
    public static void Desk(SKCanvas c, SKRect r, SKColor? hue = null)
    {
        var h = hue ?? Dusk;
        c.DrawRect(r, Ink.Down(r, Night.To(h, .55f), Night.To(h, .2f)));
        for (var i = 0; i < 77; i++)
        {
            float x = r.Left + i % 11 * 192 + (i / 11 % 2 * 96),
                y = r.Top + i / 11 * 180;
            c.DrawPath(i % 2 == 0 ? Shape.Star(x, y, 26) : Shape.Circle(x, y, 6), Ink.Fill(White.Fade(.045f)));
        }
    }
}
