using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>Draws one effect as the volumes blend it now. While the blend is inactive it does nothing.</summary>
public abstract class CustomPostProcessingPass<T>(Volume[] volumes) : IDisposable
    where T : class, IVolumeComponent<T>
{
    /// <summary>What the effect is drawn with.</summary>
    protected SKPaint Material { get; } = new();

    /// <summary>The blend that <see cref="IsActive"/> found last.</summary>
    protected T Component { get; private set; } = T.Off;

    /// <summary>Blends the volumes anew, the later ones over the earlier.</summary>
    public bool IsActive()
    {
        Component = T.Off;
        foreach (var volume in volumes)
            if (volume.Weight > 0 && T.Of(volume) is { } part)
                Component = Component.To(part, Math.Min(1, volume.Weight));
        return Component.IsActive();
    }

    /// <param name="screen">In pixels, y down.</param>
    public void Execute(SKCanvas canvas, SKRect screen)
    {
        if (!IsActive())
            return;
        BeforeRender();
        Render(canvas, screen);
    }

    /// <summary>Hands the blend to the material.</summary>
    protected abstract void BeforeRender();

    protected virtual void Render(SKCanvas canvas, SKRect screen) => canvas.DrawRect(screen, Material);

    public void Dispose() => Material.Dispose();
}
