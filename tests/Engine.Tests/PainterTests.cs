/*
 * Checks what the stage draws and how little it redraws. Several tests keep a bitmap that
 * Stage.Redraw updates only where something changed, and compare it with Picture(), which shows
 * the whole stage. Step comes before each Redraw, whose result lists the areas it has drawn;
 * isBlank tells it that the bitmap holds no earlier frame. The last test works on Bands directly,
 * without a stage.
 */
using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine.Tests;

public sealed class PainterTests : StageTest
{
    sealed class Patch(SKColor color) : Renderer
    {
        SKColor _color = color;

        /// <summary>
        /// Goes through Change rather than a plain assignment, as the redraw tests rely on a new
        /// colour being noticed.
        /// </summary>
        public void Show(SKColor color) => Change(ref _color, color);

        protected override void OnDraw(SKCanvas canvas, SKRect box, float alpha)
        {
            // WithAlpha replaces the colour's own alpha, so only the alpha passed in counts: 0.5
            // gives 127.
            using var paint = new SKPaint { Color = _color.WithAlpha((byte)(255 * alpha)) };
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
            // Ten canvas units make one pixel, and the centre is at (96, 54). Red covers columns
            // 86 to 105 and lime 91 to 110, so column 88 shows red alone. Row 36 is above both and
            // shows the world behind.
            Assert.Equal(SKColors.Lime, picture.GetPixel(96, 54));
            Assert.Equal(SKColors.Red, picture.GetPixel(88, 54));
            Assert.Equal(SKColors.Blue, picture.GetPixel(96, 36));
            Assert.Equal(SKColors.Black, picture.GetPixel(10, 10));
        }
        back.Object.SetLast();
        canvas.Add<CanvasGroup>().Alpha = 0.5f;
        using (var picture = Picture())
            Assert.InRange(picture.GetPixel(88, 54).Red, 126, 129);
        // Switching off the canvas hides everything in it, but not the world.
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
        // The box is 10 pixels wide and covers columns 91 to 100. The patch in it would reach
        // column 115, so black at 102 shows the cut.
        Assert.Equal(SKColors.Red, picture.GetPixel(100, 54));
        Assert.Equal(SKColors.Black, picture.GetPixel(102, 54));
        Assert.False(Stage.NeedsDraw);
        Step(3);
        Assert.False(Stage.NeedsDraw);
        // The move must be noticed at once, without a step in between.
        box.Place.At(1, 0);
        Assert.True(Stage.NeedsDraw);
    }

    [Fact]
    public void Towards_a_soft_edge_only_what_is_in_the_box_fades()
    {
        var box = new ClipBox { FadeRight = 400 };
        box.Place.Sized(1000, 1000);
        box.Object.Put(Make(SKColors.Red, 0, 0, 2000));
        Place(new Canvas()).Put(Make(SKColors.Blue, 0, 0, 2000), box);
        Step();
        using var picture = Picture();
        // The box spans columns 46 to 145, and its fade of 400 units takes the last 40 of them.
        // Column 47 is still full red, 126 is halfway with about 128, and 147 is outside, where
        // the blue behind the box is untouched.
        Assert.Equal(SKColors.Red, picture.GetPixel(47, 54));
        Assert.InRange(picture.GetPixel(126, 54).Red, 120, 136);
        Assert.Equal(SKColors.Blue, picture.GetPixel(147, 54));
    }

    [Fact]
    public void A_partial_redraw_looks_like_a_full_one()
    {
        // The fixed seed gives the same changes in each run, so a failing round can be repeated.
        // An added or moved call to lot changes all that follow.
        var lot = new Random(5);
        var canvas = Place(new Canvas());
        var box = new ClipBox { FadeLeft = 200 };
        box.Place.Sized(900, 500);
        canvas.Put(box);
        var patches = Enumerable.Range(0, 14).Select(_ => Make(Color(), X(), X(), 60 + lot.Next(300))).ToArray();
        // Patches with an even index lie on the canvas and the others in the box, where they are
        // also cut and faded. Each has its own group, so that its alpha can change alone.
        for (var i = 0; i < patches.Length; i++)
            (i % 2 == 0 ? canvas : box.Object).Put(patches[i].With(new CanvasGroup()));

        using var kept = new SKBitmap(192, 108);
        using var window = new SKCanvas(kept);
        var drawn = new List<int>();
        for (var round = 0; round < 80; round++)
        {
            var one = patches[lot.Next(patches.Length)];
            switch (lot.Next(6))
            {
                case 0:
                    one.Place.At(X(), X());
                    break;
                case 1:
                    one.Object.Active = !one.Object.ActiveSelf;
                    break;
                case 2:
                    one.Object.SetLast();
                    break;
                case 3:
                    one.Get<CanvasGroup>()!.Alpha = lot.NextSingle();
                    break;
                case 4:
                    one.Show(Color());
                    break;
                default:
                    // Moves the box by at most 62.5 units from the centre, along with all the
                    // patches in it.
                    box.Place.At(X() / 8, 0);
                    break;
            }
            Step();
            drawn.Add(Stage.Redraw(window, 192, 108, isBlank: round == 0).Sum(area => area.Width * area.Height));
            using var whole = Picture();
            // Compared after each round, so a leftover shows up right after the change that caused
            // it.
            Assert.Equal(whole.Bytes, kept.Bytes);
        }
        // Half the picture is 10,368 pixels. The average includes the first round, which has to
        // fill the blank bitmap.
        Assert.True(drawn.Average() < 192 * 108 / 2, "Too much is drawn.");
        // Nothing has changed since the last round, so there is nothing to draw.
        Assert.Empty(Stage.Redraw(window, 192, 108, isBlank: false));

        // Sets the top byte to 255, which makes the random colour opaque.
        SKColor Color() => new((uint)lot.Next() | 0xFF000000);
        float X() => lot.Next(-500, 500);
    }

    /// <summary>
    /// Nothing under an opaque full-screen sheet is drawn, however it changes. It is complete again as soon as the sheet lets something
    /// through.
    /// </summary>
    [Fact]
    public void Objects_under_a_full_sheet_are_not_drawn_and_are_complete_when_visible_again()
    {
        var (sheet, veil) = (new Image { Color = SKColors.Navy }, new CanvasGroup());
        sheet.Place.Stretch();
        var (stays, goes, comes) = (Make(SKColors.Red, 0, 0, 200), Make(SKColors.Lime, 300, 0, 200), Make(SKColors.Blue, -300, 0, 200));
        Place(new Canvas()).Put(stays, goes);
        Place(new Canvas { SortingOrder = 1 }.With(veil)).Put(sheet);
        using var kept = new SKBitmap(192, 108);
        using var window = new SKCanvas(kept);
        Redraw(isBlank: true);
        Assert.All(kept.Pixels, pixel => Assert.Equal(SKColors.Navy, pixel));

        // One patch goes, one comes and one changes colour, all hidden by the sheet. Nothing may
        // be drawn now, but none of it may be forgotten.
        goes.Object.Destroy();
        Place(new Canvas()).Put(comes);
        stays.Show(SKColors.Yellow);
        Assert.Empty(Redraw());

        // At .5 the sheet lets the patches through, at 1 it covers them again and at 0 it is gone.
        // The kept bitmap must match the complete picture each time.
        foreach (var alpha in new[] { .5f, 1, 0 })
        {
            veil.Alpha = alpha;
            Redraw();
            using var whole = Picture();
            Assert.Equal(whole.Pixels, kept.Pixels);
        }
        // The new colour was set while the patch was hidden, so it must have been caught up on
        // since.
        Assert.Equal(SKColors.Yellow, kept.GetPixel(96, 54));

        IReadOnlyList<SKRectI> Redraw(bool isBlank = false)
        {
            Step();
            return Stage.Redraw(window, 192, 108, isBlank);
        }
    }

    [Fact]
    public void Flying_pieces_redraw_only_their_surroundings()
    {
        var pieces = new ParticleSystem(new ParticleStyle { Speed = 100, Life = 9 });
        Place(new Canvas()).Put(pieces);
        using var kept = new SKBitmap(192, 108);
        using var window = new SKCanvas(kept);
        for (var i = 0; i < 5; i++)
        {
            Step();
            var areas = Stage.Redraw(window, 192, 108, isBlank: i == 0);
            // From the second frame on, one area is enough, and it is at most 30 of the 192 pixels
            // wide.
            if (i > 0)
                Assert.InRange(Assert.Single(areas).Width, 2, 30);
        }
        using var whole = Picture();
        Assert.Equal(whole.Pixels, kept.Pixels);
    }

    [Fact]
    public void Bands_drawn_by_all_cores_have_no_seams_and_keep_to_their_areas()
    {
        var info = new SKImageInfo(800, 600);
        // Rows 333 to 349 lie between the areas and must stay empty.
        SKRectI[] areas = [new(0, 0, 500, 333), new(100, 350, 800, 600)];
        using var banded = SKSurface.Create(info);
        Bands.Draw(banded, areas, Draw);
        // An empty list means no area, not the whole surface; another translucent coat would show
        // in the comparison.
        Bands.Draw(banded, [], Draw);
        using var straight = SKSurface.Create(info);
        using var region = new SKRegion();
        region.SetRects(areas);
        // The expected picture is drawn in one go, clipped to the same areas.
        straight.Canvas.ClipRegion(region);
        Draw(straight.Canvas);

        using SKPixmap expected = straight.PeekPixels(),
            actual = banded.PeekPixels();
        Assert.True(expected.GetPixelSpan().SequenceEqual(actual.GetPixelSpan()));

        // Translucent, so that a row drawn twice would show.
        static void Draw(SKCanvas canvas)
        {
            using var paint = new SKPaint { Color = SKColors.Teal.WithAlpha(100) };
            canvas.DrawPaint(paint);
            // SetMatrix replaces the current matrix instead of adding to it, so an offset set on
            // the canvas beforehand is lost here. The bands must still fit together. The rectangle
            // reaches into both areas and across the gap.
            canvas.SetMatrix(SKMatrix.CreateTranslation(300, 200));
            canvas.DrawRect(0, 0, 400, 300, paint);
        }
    }
}
