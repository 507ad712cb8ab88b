using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>Draws one effect with the current blend of the volumes. Does nothing while that is inactive.</summary>
public abstract class CustomPostProcessingPass<T>(Volume[] volumes) : IDisposable
    where T : class, IVolumeComponent<T>
{
    protected SKPaint Material { get; } = new();

    /// <summary>The blend from the last call of <see cref="IsActive"/>.</summary>
    protected T Component { get; private set; } = T.Off;

    /// <summary>Blends the volumes again, later ones over earlier ones, and returns whether the result is visible.</summary>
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

    /// <summary>Called before rendering, to apply the blend to the material.</summary>
    protected abstract void BeforeRender();

    protected virtual void Render(SKCanvas canvas, SKRect screen) => canvas.DrawRect(screen, Material);

    public void Dispose() => Material.Dispose();
}
