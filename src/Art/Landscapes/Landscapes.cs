namespace Tarvo.Art;

/// <summary>The backgrounds behind the stickers. Nothing here can be tapped, so nothing has a rim, an outline or a hard shadow.</summary>
public static class Landscapes
{
    /// <summary>
    /// Draws a place that fills r. The area below <paramref name="ground"/>, a fraction of the height, stays plain for figures.
    /// </summary>
    /// <param name="focus">The position of the first landmark, as a fraction of the width.</param>
    /// <param name="parts">The layers to paint. They fit together, so a picture with moving parts can be painted in layers.</param>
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

    /// <summary>Draws a single cloud, for skies with moving clouds.</summary>
    public static void Cloud(SKCanvas c, SKRect r, Land land) => Cloud(c, r.MidX, r.Bottom, r.Width, land);

    /// <summary>Draws a single cloud; x is its middle, y its lower edge.</summary>
    public static void Cloud(SKCanvas c, float x, float y, float width, Land land)
    {
        using var e = new Easel(c, land.Light, width, y);
        e.At(x, y, width / 200, () => Skies.Cloud(e));
    }

    /// <summary>Draws the map of a land, with a road through the bends.</summary>
    /// <param name="sights">Places on the road, each with its landmark beside it.</param>
    /// <param name="clearings">Areas for signs over the map, where nothing grows.</param>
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

    /// <summary>Draws the desk behind the menus: a cutting mat in night indigo, with almost invisible stars.</summary>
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
