/*
 * Checks that what is marked with PaintedAside appears only once its picture is finished, and that
 * waiting for it spoils nothing else on the screen. A step advances the game, then Stage.Redraw
 * brings a bitmap up to date that is kept from frame to frame. Its first call says isBlank, since
 * the bitmap holds no earlier frame. Where needed, the bitmap is compared with game.Picture(), or
 * its pixels with a single colour.
 */
using System.Numerics;
using SkiaSharp;

namespace Mirel.Engine.Tests;

public sealed class PaintedAsideTests
{
    [Fact]
    public void A_sheet_appears_only_when_it_is_finished_and_grows_as_one_picture()
    {
        using var game = new HeadlessGame(192, 108) { AwaitsAnswers = true };
        var (sheet, sign) = (new Image { Color = SKColors.Red }, new Image { Color = SKColors.Lime });
        sheet.Place.Sized(800, 800);
        sign.Place.At(200, 100).Sized(200, 200);
        // The sign is a child of the sheet, so both belong to the same picture and must appear
        // together.
        game.Stage.Scenes.Active.Place(new Canvas().Put(sheet.With(new PaintedAside()).Put(sign)));
        using var kept = new SKBitmap(192, 108);
        using var window = new SKCanvas(kept);

        Show(.5f, isBlank: true);
        // The sheet is not finished in the first frame, and no half of it may show.
        Assert.All(kept.Pixels, pixel => Assert.Equal(SKColors.Black, pixel));
        foreach (var size in new[] { .5f, .7f, .9f })
        {
            Show(size);
            // While the sheet grows, up to 400 of the 20,736 pixels may differ from the complete
            // picture, about 2 %.
            Assert.InRange(Differences(), 0, 400);
        }
        // A changed child makes the finished picture outdated. The next frame must show the new
        // colour and match exactly.
        sign.Color = SKColors.Blue;
        Show(1);
        Assert.Equal(0, Differences());

        void Show(float size, bool isBlank = false)
        {
            sheet.Place.LocalScale = new Vector3(size, size, 1);
            game.Step();
            game.Stage.Redraw(window, 192, 108, isBlank);
        }

        int Differences()
        {
            using var whole = game.Picture();
            return whole.Pixels.Zip(kept.Pixels).Count(pair => pair.First != pair.Second);
        }
    }

    [Fact]
    public void Objects_under_a_full_sheet_stay_visible_until_the_sheet_is_finished()
    {
        using var game = new HeadlessGame(192, 108) { AwaitsAnswers = true };
        var (ground, sheet) = (new Image { Color = SKColors.Red }, new Image { Color = SKColors.Lime });
        ground.Place.Stretch();
        sheet.Place.Stretch();
        game.Stage.Scenes.Active.Place(new Canvas().Put(ground));
        game.Stage.Scenes.Active.Place(new Canvas { SortingOrder = 1 }.Put(sheet.With(new PaintedAside())));
        using var kept = new SKBitmap(192, 108);
        using var window = new SKCanvas(kept);
        // Each colour is what one frame must show, and red also marks the first. If the unfinished
        // sheet already counted as covering the ground, the red would be missing there.
        foreach (var color in new[] { SKColors.Red, SKColors.Lime })
        {
            game.Step();
            game.Stage.Redraw(window, 192, 108, isBlank: color == SKColors.Red);
            Assert.All(kept.Pixels, pixel => Assert.Equal(color, pixel));
        }
    }

    [Fact]
    public void While_the_last_frame_is_held_the_next_one_is_prepared_and_nothing_in_it_moves()
    {
        using var game = new HeadlessGame(192, 108) { AwaitsAnswers = true };
        using var kept = new SKBitmap(192, 108);
        using var window = new SKCanvas(kept);
        game.Stage.HoldPicture(60);
        // Before the first Redraw there is no picture to hold, so the task is complete at once.
        Assert.True(game.Stage.Rehearse().IsCompleted, "Nobody looks on yet.");
        game.Stage.Redraw(window, 192, 108, isBlank: true);

        var isPainted = false;
        var sheet = new Image(new Sprite(new Texture(8, 8, Paint)));
        sheet.Place.Stretch();
        game.Stage.Scenes.Active.Place(new Canvas().Put(sheet));
        // Would take the scale from 1 to 2. It must still be 1 when the rehearsal is done, however
        // many frames that took.
        Tweens.To(() => sheet.Place.LocalScale.X, x => sheet.Place.LocalScale = new(x), 2, .5f);
        var ready = game.Stage.Rehearse();
        game.Until(() => ready.IsCompleted);
        // The texture's picture has to be made during the rehearsal, not when the frame is finally
        // shown.
        Assert.True(isPainted);
        Assert.Equal(1, sheet.Place.LocalScale.X);

        // Longer than the tween, so the scale has reached its end value.
        game.Run(1);
        Assert.Equal(2, sheet.Place.LocalScale.X);
        game.Stage.Redraw(window, 192, 108, isBlank: false);
        Assert.All(kept.Pixels, pixel => Assert.Equal(SKColors.Lime, pixel));

        SKImage Paint()
        {
            using var surface = SKSurface.Create(new SKImageInfo(8, 8));
            surface.Canvas.Clear(SKColors.Lime);
            isPainted = true;
            return surface.Snapshot();
        }
    }
}
