/*
 * Checks how images and labels are sized inside groups, drawn, and hit by a pointer. The layout
 * tests put a group on a canvas in the active scene and call Step before they read the sizes. The
 * drawing test compares bitmaps from Picture, while the pointer test asks an image directly,
 * without a canvas or a step.
 */
using SkiaSharp;

namespace Mirel.Engine.Tests;

public sealed class ImageTests : StageTest
{
    [Fact]
    public void Icons_and_texts_in_a_column_keep_the_size_that_they_need()
    {
        using var texture = Texture.Solid(SKColors.Red);
        var small = new Image(new Sprite(texture) { PixelsPerUnit = .5f });
        var sized = new Image(new Sprite(texture) { PixelsPerUnit = .5f });
        sized.Place.Sized(64, 32);
        var text = new Label("ああああああああああああ", new TextStyle { Size = 20, Wrap = true });
        var column = new VerticalGroup();
        column.Place.Sized(100, 500);
        column.Put(small, sized, text);
        var canvas = new Canvas();
        Place(canvas);
        canvas.Put(column);
        Step();
        // Nothing is squeezed to the column's width of 100: the first image takes the 200 by 200
        // that its sprite asks for at this PixelsPerUnit.
        Assert.Equal((200f, 200f), (small.Place.Size.X, small.Place.Size.Y));
        Assert.Equal((64f, 32f), (sized.Place.Size.X, sized.Place.Size.Y));
        // Twelve letters of 20 units need 240, so a width of 100 holds five in a line and gives
        // three lines.
        Assert.Equal((100f, 3), (text.Place.Size.X, text.LineCount));
        Assert.Equal(text.Layout.Height, text.Place.Size.Y, .1f);
    }

    [Fact]
    public void A_backdrop_that_is_drawn_again_looks_the_same()
    {
        using var ink = new SKPaint { Color = SKColors.Teal, IsAntialias = true };
        using var texture = new Texture(Bands.Paint(new(1200, 700), c => c.DrawCircle(600, 350, 330, ink)));
        var backdrop = new Image(new Sprite(texture)) { Color = new(1, 1, 1, .8f) };
        backdrop.Place.At(3.3f, 7.7f).Sized(1500, 900);
        var canvas = new Canvas();
        Place(canvas);
        canvas.Put(backdrop);
        Step();

        using var first = Picture(1600, 900);
        using (Picture(1600, 900)) { }
        using var third = Picture(1600, 900);
        // Antialiasing and the half-transparent tint may round differently, so each channel may
        // differ by up to 4 of 255.
        AssertSame(first, third);

        // Moved by whole pixels, the cached picture is reused; at another size it isn't.
        backdrop.Place.At(3.3f + 1920 / 1600f * 40, 7.7f);
        using (Picture(1600, 900)) { }
        using var moved = Picture(1600, 900);
        // The canvas is 1920 units wide on 1600 pixels, so the 48 units added are exactly 40
        // pixels, and what was at 800 must turn up at 840.
        Assert.Equal(first.GetPixel(800, 450), moved.GetPixel(840, 450));
        backdrop.Place.Sized(750, 450);
        using var small = Picture(1600, 900);
        // The halved backdrop is 625 pixels wide and begins near x = 530, so 500 shows the
        // background. At the old size the disc would just reach it.
        Assert.Equal(SKColors.Black, small.GetPixel(500, 450));

        static void AssertSame(SKBitmap expected, SKBitmap actual) =>
            Assert.InRange(expected.Bytes.Zip(actual.Bytes, static (a, b) => Math.Abs(a - b)).Max(), 0, 4);
    }

    [Theory]
    [InlineData(1, -40, 20, true)]
    [InlineData(1, 40, 20, false)]
    [InlineData(.4f, 40, 20, true)]
    [InlineData(.4f, -40, -20, false)]
    [InlineData(0, -40, -20, true)]
    [InlineData(0, -60, 20, false)]
    public void A_pointer_meets_the_pixels_that_are_opaque_enough(float threshold, float x, float y, bool isHit)
    {
        using var pixels = new SKBitmap(2, 2, SKColorType.Rgba8888, SKAlphaType.Premul);
        // The upper row is opaque red and half-transparent red, the lower row is clear.
        pixels.Pixels = [SKColors.Red, SKColors.Red.WithAlpha(128), SKColors.Transparent, SKColors.Transparent];
        using var texture = new Texture(SKImage.FromBitmap(pixels));
        var image = new Image(new Sprite(texture)) { AlphaHitThreshold = threshold };
        image.Place.Sized(100, 60);

        // The image spans 50 units to each side and y points up, so (40, 20) meets alpha 128,
        // about .5, which passes .4 but not 1. At threshold 0 even clear pixels count, yet x = -60
        // lies outside.
        Assert.Equal(isHit, image.IsHit(new(x, y)));
    }

    [Fact]
    public void A_wrapped_text_leaves_its_neighbours_in_a_row_their_room()
    {
        var (icon, text) = (new Image(), new Label("ああああああああああああ", new TextStyle { Size = 20, Wrap = true }));
        icon.Place.Sized(60, 60);
        var row = new HorizontalGroup { Spacing = 10 };
        row.Place.Sized(200, 100);
        row.Put(icon, text);
        var canvas = new Canvas();
        Place(canvas);
        canvas.Put(row);
        Step();
        // The icon's 60 and the gap of 10 leave 130 of 200. Six letters of 20 fit into that, so
        // twelve make two lines.
        Assert.Equal((60f, 130f, 2), (icon.Place.Size.X, MathF.Round(text.Place.Size.X), text.LineCount));
    }
}
