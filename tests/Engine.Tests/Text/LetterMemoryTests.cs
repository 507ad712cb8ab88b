using SkiaSharp;

namespace Mirel.Engine.Tests;

public sealed class LetterMemoryTests
{
    /// <summary>The drawing library keeps much more for each size than it counts, so there must be few sizes.</summary>
    [Fact]
    public void Growing_text_doesnt_leave_every_size_in_memory()
    {
        var face = Fonts.Bold;
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        using var paint = new SKPaint();
        for (var i = 0; i < 1000; i++)
        {
            using var pen = FontFace.Pen(face.Typeface, 10 + i * .05f);
            surface.Canvas.DrawText("星", 0, 90, SKTextAlign.Left, pen, paint);
        }
        Assert.InRange(SKGraphics.GetFontCacheCountUsed(), 1, 400);
    }
}
