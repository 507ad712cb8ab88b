/*
 * Checks textures and the canvas extensions that draw them, without a stage. Most tests build a
 * small texture, draw it through Drawn on a fresh surface and compare single pixels at places
 * where a wrong result would have another colour. The others look at decoding, finalizing, the
 * paths of radial fills and the memory that drawing allocates.
 */
using SkiaSharp;

namespace Mirel.Engine.Tests;

public class PictureTests
{
    /// <summary>A green square of 8 pixels with a red edge of 2.</summary>
    static Texture Framed()
    {
        using var surface = SKSurface.Create(new SKImageInfo(8, 8));
        surface.Canvas.Clear(SKColors.Red);
        using var green = new SKPaint { Color = SKColors.Lime };
        surface.Canvas.DrawRect(2, 2, 4, 4, green);
        return new Texture(surface.Snapshot(), "framed");
    }

    /// <summary>
    /// Runs the drawing on a new surface and returns the colours in the order of the places.
    /// PeekPixels reads the surface's own memory, so the colours are copied into an array before
    /// both are disposed.
    /// </summary>
    static SKColor[] Drawn(Action<SKCanvas> draw, params (int X, int Y)[] places)
    {
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        draw(surface.Canvas);
        using var pixels = surface.PeekPixels();
        return [.. places.Select(p => pixels.GetPixelColor(p.X, p.Y))];
    }

    [Fact]
    public void Broken_pictures_are_refused()
    {
        using var texture = Framed();
        var png = texture.Image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        using var whole = Texture.Decode(png);
        Assert.Equal(8, whole.Width);
        // Half a PNG still begins with a valid header, so the decoder has to notice that the data
        // ends early instead of returning a partly filled picture.
        Assert.Throws<InvalidDataException>(() => Texture.Decode(png.AsSpan(0, png.Length / 2)));
        Assert.Throws<InvalidDataException>(() => Texture.Decode("<html>"u8));
        Assert.Throws<InvalidDataException>(() => Texture.Decode([]));
    }

    /// <summary>An exception on the finalizer thread would end the process.</summary>
    [Fact]
    public async Task A_picture_that_didnt_fit_into_memory_does_no_harm_when_it_is_collected()
    {
        // The runtime finalizes an object even if its constructor threw, so a finalizer has to
        // cope with fields that were never set.
        Assert.Throws<NullReferenceException>(static () => new Texture(null!));
        GC.Collect();
        // The wait runs on a worker thread so that the limit of 30 seconds can end the test if a
        // finalizer hangs.
        await Task.Run(GC.WaitForPendingFinalizers).WaitAsync(TimeSpan.FromSeconds(30));
    }

    [Fact]
    public void Sliced_edges_keep_their_width()
    {
        using var texture = Framed();
        var sprite = new Sprite(texture) { Border = new(2) };
        // Stretched as a whole, 8 pixels on 100 would make the red edge 25 wide, and (4, 4) and
        // (95, 50) would be red. Sliced, only the middle grows, so both are green.
        var colors = Drawn(c => c.DrawSliced(sprite, new SKRect(0, 0, 100, 100)), (0, 50), (50, 98), (4, 4), (95, 50));
        Assert.Equal([SKColors.Red, SKColors.Red, SKColors.Lime, SKColors.Lime], colors);

        var fine = new Sprite(texture) { Border = new(2), PixelsPerUnit = 20 };
        // A lower PixelsPerUnit widens the edge: x = 7 is still red, and green begins before 14.
        Assert.Equal([SKColors.Red, SKColors.Lime], Drawn(c => c.DrawSliced(fine, new SKRect(0, 0, 100, 100)), (7, 50), (14, 50)));
    }

    [Fact]
    public void Tint_multiplies_and_grey_out_takes_the_colour()
    {
        using var white = Texture.Solid(SKColors.White);
        var sprite = new Sprite(white);
        var box = new SKRect(0, 0, 100, 100);
        var tinted = Drawn(c => c.DrawSprite(sprite, box, new SKColor(255, 128, 0)), (50, 50))[0];
        // White times the tint is the tint itself, so the channels come out unchanged.
        Assert.Equal((255, 128, 0), (tinted.Red, tinted.Green, tinted.Blue));

        using var red = Texture.Solid(SKColors.Red);
        var gray = Drawn(c => c.DrawSprite(new Sprite(red), box, gray: GrayOut.On), (50, 50))[0];
        // Equal channels mean grey; the range excludes both black and a red channel that was
        // simply copied to the others.
        Assert.True(gray.Red == gray.Green && gray.Green == gray.Blue && gray.Red is > 20 and < 120);
    }

    [Fact]
    public void A_radial_fill_starts_at_the_top()
    {
        using var quarter = PictureDrawing.Sector(new SKRect(0, 0, 100, 100), ImageFill.Clockwise, .25f);
        // Here y points down, so the first clockwise quarter is the upper right one, with (75, 25)
        // inside.
        Assert.True(quarter.Contains(75, 25) && !quarter.Contains(25, 25) && !quarter.Contains(75, 75));
        using var back = PictureDrawing.Sector(new SKRect(0, 0, 100, 100), ImageFill.CounterClockwise, .25f);
        Assert.True(back.Contains(25, 25) && !back.Contains(75, 25));
        using var none = PictureDrawing.Sector(new SKRect(0, 0, 100, 100), ImageFill.Clockwise, 0);
        // The point lies on the line where the fill starts, which an amount of 0 must not include.
        Assert.False(none.Contains(50, 25));
    }

    [Fact]
    public void Drawing_pictures_allocates_nothing()
    {
        using var texture = Framed();
        var sprite = new Sprite(texture) { Border = new(2) };
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        var canvas = surface.Canvas;
        // Three rounds come first so that what is created once, on first use, isn't counted.
        for (var i = 0; i < 3; i++)
            Draw();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Draw();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Draw()
        {
            canvas.DrawSprite(sprite, new SKRect(0, 0, 50, 50), SKColors.Gold, .5f, GrayOut.On);
            canvas.DrawSliced(sprite, new SKRect(0, 0, 50, 50), SKColors.Gold);
            canvas.DrawPlain(new SKRect(0, 0, 50, 50), SKColors.Gold);
        }
    }
}
