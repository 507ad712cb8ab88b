/*
 * Lays a repeated tile of random grey dots over the picture, at an offset that depends only on the
 * number of the current jump. Redraws between two jumps therefore leave the grain in place.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Shared;

/// <summary>Draws film grain over the picture, which jumps from place to place.</summary>
public sealed class NoisePass(Volume[] volumes) : CustomPostProcessingPass<Noise>(volumes)
{
    const int TileSize = 256;
    const float JumpsASecond = 18;
    /// <summary>
    /// Shared by all passes and built on the first draw, so a pass disposes only its shifted copy.
    /// </summary>
    static SKShader? _grains;
    int _jump;

    /// <summary>Moves the grain. Returns true if the picture has to be drawn again.</summary>
    public bool Jump()
    {
        var jump = (int)(Time.UnscaledNow * JumpsASecond);
        // The number is compared first, so the volumes are blended at most once per jump here.
        if (jump == _jump || !IsActive())
            return false;
        _jump = jump;
        return true;
    }

    protected override void BeforeRender()
    {
        var random = new Random(_jump);
        using var grains = (_grains ??= Grains()).WithLocalMatrix(
            SKMatrix.CreateScaleTranslation(2, 2, random.Next(TileSize), random.Next(TileSize))
        );
        (Material.Shader, Material.BlendMode) = (grains, SKBlendMode.SrcATop);
        // A scale of 0.6 gives 0.3, and anything from 1 up gives 0.5.
        Material.Color = SKColors.White.Fade(Math.Min(1, Component.NoiseScale) * .5f);
    }

    static SKShader Grains()
    {
        var random = new Random(1);
        using var picture = new SKBitmap(TileSize, TileSize);
        for (var y = 0; y < TileSize; y++)
        for (var x = 0; x < TileSize; x++)
        {
            var light = (byte)(random.Next(2) * 255);
            picture.SetPixel(x, y, new SKColor(light, light, light, (byte)random.Next(160)));
        }
        return SKShader.CreateBitmap(picture, SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
    }
}
