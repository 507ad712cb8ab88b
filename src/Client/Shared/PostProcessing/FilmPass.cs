using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>Recolours the picture as it is drawn, which saves a second pass over the screen.</summary>
public sealed class FilmPass(Volume[] volumes) : CustomPostProcessingPass<Film>(volumes)
{
    Film _shown = Film.Off;

    /// <summary>Null while the picture keeps its colours.</summary>
    public SKPaint? Prepare()
    {
        if (!IsActive())
            return null;
        BeforeRender();
        return Material;
    }

    protected override void BeforeRender()
    {
        if (Component == _shown)
            return;
        _shown = Component;
        Span<float> matrix = stackalloc float[20];
        Component.Fill(matrix);
        var old = Material.ColorFilter;
        Material.ColorFilter = SKColorFilter.CreateColorMatrix(matrix);
        old?.Dispose();
    }
}
