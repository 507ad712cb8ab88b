namespace Tarvo.Art;

/// <summary>Puts the layers of one place over each other.</summary>
sealed class Painting(Easel e, Land land, int seed)
{
    readonly Setting _setting = land.Setting;
    readonly string[] _things = land.Things;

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

    /// <summary>The first landmark has the focus, the second the other side, and further ones what lies between.</summary>
    void Stand()
    {
        var focus = e.Focus / e.Width;
        float[] places = Math.Abs(focus - .5f) < .14f ? [focus, .16f, .84f, .33f] : [focus, 1 - focus, .5f, focus < .5f ? .92f : .08f];
        foreach (var (word, place) in _things.Where(Landmarks.All.ContainsKey).Zip(places))
        {
            var (paint, isDistant) = Landmarks.All[word];
            var perch = isDistant && place == focus ? _setting.Perch : 1.04f;
            // What stands higher up has less sky above it.
            e.At(e.Width * place, e.Ground * perch, e.Size * Math.Min(1, perch * 1.08f), () => paint(e));
        }
    }

    void Trim(Depth depth)
    {
        foreach (var word in _things)
            if (Trimmings.All.TryGetValue(word, out var trimming) && trimming.Depth == depth)
                Layer(word, trimming.Paint);
    }

    void Layer(string name, Action<Easel> paint)
    {
        e.Begin(seed, name);
        paint(e);
    }
}
