namespace Tarvo.Art;

/// <summary>Paints the layers of a place over each other.</summary>
sealed class Painting(Easel e, Land land, int seed)
{
    readonly Setting _setting = land.Setting;

    public void Paint(LandParts parts)
    {
        if (parts.HasFlag(LandParts.Sky))
        {
            Layer("sky", easel => Skies.Paint(easel, _setting.Cover is not Cover.Canopy));
            Trim(Depth.Sky);
        }
        if (parts.HasFlag(LandParts.Clouds) && _setting.Cover is not Cover.Canopy)
            Layer("clouds", Skies.Clouds);
        if (parts.HasFlag(LandParts.Ground))
            Ground();
    }

    void Ground()
    {
        var isIndoors = _setting.Cover is Cover.Roof;
        Trim(Depth.Distance);
        if (isIndoors)
            Trim(Depth.Weather);
        e.Shelter = isIndoors && e.Light.IsDark ? .4f : 0;
        Layer("back", _setting.Back);
        Trim(Depth.Water);
        Layer("floor", _setting.Floor);
        Trim(Depth.Floor);
        Layer("landmarks", _ => Stand());
        Trim(Depth.Air);
        Layer("front", _setting.Front);
        if (!isIndoors)
            Trim(Depth.Weather);
    }

    /// <summary>Paints the landmarks: the first at the focus, the second on the other side, and further ones in between.</summary>
    void Stand()
    {
        // The place is about them, so they keep more of their colours than the rest; in a sketch, all of them.
        var (focus, shelter) = (e.Focus / e.Width, e.Shelter);
        e.Shelter = e.Light.IsSketch ? 1 : .55f;
        float[] places = Math.Abs(focus - .5f) < .14f ? [focus, .16f, .84f, .33f] : [focus, 1 - focus, .5f, focus < .5f ? .92f : .08f];
        foreach (var (word, place) in land.Things.Where(Landmarks.All.ContainsKey).Zip(places))
        {
            var (paint, isDistant) = Landmarks.All[word];
            var perch = isDistant ? _setting.Perch : 1.04f;
            // Things that are higher up have less sky above them, so they must be smaller.
            e.At(e.Width * place, e.Ground * perch, e.Size * Math.Min(1, perch * 1.08f), () =>
            {
                if (!isDistant)
                    e.Glow(0, -170, 330, e.Light.Sky[2].Light(.4f).Fade(e.Light.IsDark ? .45f : .8f));
                paint(e);
            });
        }
        e.Shelter = shelter;
    }

    void Trim(Depth depth)
    {
        foreach (var (word, paint) in Trimmings.Of(land, depth))
            Layer(word, paint);
    }

    void Layer(string name, Action<Easel> paint)
    {
        e.Begin(seed, name);
        paint(e);
    }
}
