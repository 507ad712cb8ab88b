namespace Tarvo.Art;

/// <summary>What lies behind the stickers. Nothing here can be touched, so nothing has a rim, a line or a hard shadow.</summary>
public static class Landscapes
{
    /// <summary>A place that fills r. Below <paramref name="ground"/>, a share of the height, it stays calm for figures.</summary>
    /// <param name="focus">The share of the width at which its first landmark stands.</param>
    /// <param name="parts">What to paint of it: a picture whose parts move is painted in layers, which fit each other.</param>
    public static void Draw(
        SKCanvas c,
        SKRect r,
        Land land,
        int seed = 1,
        float focus = .72f,
        float ground = .74f,
        float size = 1,
        LandParts parts = LandParts.All
    )
    {
        if (r.Width < 1 || r.Height < 1)
            return;
        var (width, line) = (r.Width / r.Height * Easel.Height, ground * Easel.Height);
        using var e = new Easel(c, land.Light, width, line)
        {
            Horizon = line * land.Setting.Horizon,
            Focus = width * focus,
            Size = MathF.Sqrt(size) * line / 560,
        };
        c.Save();
        c.ClipRect(r);
        c.Translate(r.Left, r.Top);
        c.Scale(r.Height / Easel.Height);
        new Painting(e, land, seed).Paint(parts);
        c.Restore();
    }

    /// <summary>A cloud by itself, for skies in which they move.</summary>
    public static void Cloud(SKCanvas c, SKRect r, Land land) => Cloud(c, r.MidX, r.Bottom, r.Width, land);

    /// <summary>A single cloud of a landscape; x is its middle, y its lower edge.</summary>
    public static void Cloud(SKCanvas c, float x, float y, float width, Land land)
    {
        using var e = new Easel(c, land.Light, width, y);
        e.At(x, y, width / 200, () => Skies.Cloud(e));
    }

    /// <summary>A country seen from above, with a road through its bends.</summary>
    /// <param name="sights">Places on the road; the landmark of each stands beside it.</param>
    /// <param name="clearings">Where signs will lie over the map: nothing grows there.</param>
    public static void Map(
        SKCanvas c,
        SKRect r,
        Land land,
        int seed,
        SKPoint[] bends,
        IEnumerable<(Land Land, SKPoint At)>? sights = null,
        IEnumerable<SKRect>? clearings = null
    )
    {
        using var e = new Easel(c, land.Light, r.Right, r.Bottom) { Horizon = 190 };
        e.Begin(seed, "map");
        new Chart(e, land, bends).Paint(sights ?? [], clearings ?? []);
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
