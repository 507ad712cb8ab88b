namespace Tarvo.Art;

/// <summary>A figure in one stance, ready to be laid on a canvas; <paramref name="At"/> is the picture's corner seen from the feet.</summary>
sealed record FigureFrame(SKImage Image, SKPointI At)
{
    public int Bytes => Image.Width * Image.Height * 4;

    /// <summary>Memory in the order that the drawing library copies fastest.</summary>
    public static SKImageInfo Info(SKSizeI size) => new(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
}
