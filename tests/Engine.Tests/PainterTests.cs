using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine.Tests;

public sealed class PainterTests : StageTest
{
    sealed class Patch(SKColor color) : Renderer
    {
        protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
        {
            using var paint = new SKPaint { Color = color.WithAlpha((byte)(255 * alpha)) };
            canvas.DrawRect(box, paint);
        }
    }

    static Patch Make(SKColor color, float x, float y, float size)
    {
        var patch = new Patch(color);
        patch.Place.At(x, y).Sized(size, size);
        return patch;
    }

    [Fact]
    public void Later_siblings_are_in_front_and_overlays_over_the_world()
    {
        Place(new Camera());
        var world = Place(Make(SKColors.Blue, 0, 0, 4));
        var canvas = Place(new Canvas());
        var (back, front) = (Make(SKColors.Red, 0, 0, 200), Make(SKColors.Lime, 50, 0, 200));
        canvas.Put(back, front);
        Step();
        using (var picture = Picture())
        {
            Assert.Equal(SKColors.Lime, picture.GetPixel(96, 54));
            Assert.Equal(SKColors.Red, picture.GetPixel(88, 54));
            Assert.Equal(SKColors.Blue, picture.GetPixel(96, 36));
            Assert.Equal(SKColors.Black, picture.GetPixel(10, 10));
        }
        back.Object.SetLast();
        canvas.Add<CanvasGroup>().Alpha = 0.5f;
        using (var picture = Picture())
            Assert.InRange(picture.GetPixel(88, 54).Red, 126, 129);
        canvas.Get<Canvas>()!.Enabled = false;
        using (var picture = Picture())
            Assert.Equal(SKColors.Blue, picture.GetPixel(88, 54));
        Assert.Equal(new Vector3(0, 0, 0), world.Place.Position);
    }

    [Fact]
    public void A_box_cuts_what_is_below_it_and_a_quiet_stage_needs_no_drawing()
    {
        var canvas = Place(new Canvas());
        var box = new ClipBox();
        box.Place.Sized(100, 100);
        box.Object.Put(Make(SKColors.Red, 50, 0, 300));
        canvas.Put(box);
        Step();
        using var picture = Picture();
        Assert.Equal(SKColors.Red, picture.GetPixel(100, 54));
        Assert.Equal(SKColors.Black, picture.GetPixel(102, 54));
        Assert.False(Stage.NeedsDraw);
        Step(3);
        Assert.False(Stage.NeedsDraw);
        box.Place.At(1, 0);
        Assert.True(Stage.NeedsDraw);
    }
}
