/*
 * Lays up to two radial gradients over the whole screen, each only if its size is above 0. The
 * tint is multiplied in first and the light is added after it, so the tint doesn't dim the light.
 */
using System.Numerics;
using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>Tints the picture around one point, and adds light around another.</summary>
public sealed class FlarePass(Volume[] volumes) : CustomPostProcessingPass<Flare>(volumes)
{
    protected override void BeforeRender() => Material.Color = SKColors.White;

    protected override void Render(SKCanvas canvas, SKRect screen)
    {
        // White leaves a multiplied picture as it is and black adds nothing, so both gradients
        // fade out without an edge.
        Shine(Component.ParaPosition, Component.ParaSize, Component.ParaColor, SKColors.White, SKBlendMode.Multiply);
        Shine(Component.FlarePosition, Component.FlareSize, Component.FlareColor, SKColors.Black, SKBlendMode.Plus);

        void Shine(Vector2 at, float size, SKColorF inner, SKColor outer, SKBlendMode mode)
        {
            if (size <= 0)
                return;
            // For a position of (0.5, 0.25) on a screen of 1000 by 800, the centre is (500, 600).
            using var light = SKShader.CreateRadialGradient(
                new SKPoint(screen.Width * at.X, screen.Height * (1 - at.Y)),
                screen.Height * size,
                [(SKColor)inner, outer],
                SKShaderTileMode.Clamp
            );
            (Material.Shader, Material.BlendMode) = (light, mode);
            canvas.DrawRect(screen, Material);
        }
    }
}
