/*
 * Checks how a figure's motions are looked up by name and what they look like when drawn. The
 * drawing tests render into a small bitmap and count or inspect its pixels, so they need no stored
 * pictures to compare with.
 */
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Shared;

public class FigureArtTests
{
    [Theory]
    [InlineData("attack", true)]
    [InlineData("attack_R", true)]
    [InlineData("wait_guardian_critical", true)]
    [InlineData("face_panic", true)]
    [InlineData("", false)]
    [InlineData("atack", false)]
    [InlineData("attack_guardain", false)]
    [InlineData("wait_trans_", false)]
    public void A_figure_finds_only_motions_that_it_has(string name, bool known) =>
        Assert.Equal(known ? name : null, new FigureArt(new LiveFigure(Cast.Haruno)).Find(name)?.Name);

    [Fact]
    public void A_motion_of_the_second_form_shows_the_second_form()
    {
        using var art = new FigureArt(new LiveFigure(Cast.Haruno, 80));
        // The second form is told by its size: it must cover over 1.2 times as many pixels as the
        // first.
        Assert.True(Covered("wait_guardian") > Covered("wait") * 1.2);

        int Covered(string motion)
        {
            using var bitmap = new SKBitmap(200, 200);
            using var canvas = new SKCanvas(bitmap);
            canvas.Translate(100, 180);
            art.Draw(canvas, art.Find(motion)!, 0, null);
            return bitmap.Pixels.Count(p => p.Alpha > 128);
        }
    }

    /// <summary>
    /// A boss in a hail of blows takes up a tenth of the screen. A flash of that size, nine times a second, can cause a seizure.
    /// </summary>
    [Fact]
    public void A_figure_that_is_struck_again_and_again_flashes_at_most_three_times_a_second()
    {
        using var game = new HeadlessGame(200, 200);
        using var art = new FigureArt(new LiveFigure(Cast.Haruno, 80));
        var damage = art.Find("damage")!;
        // The motion starts again every fourth frame, at times of 0, 1, 2, 3, 0 frames and so on,
        // which makes eight blows in 30 frames. Each change from not white to white is one flash;
        // the `false` put in front lets a white first frame count too.
        var frames = Enumerable.Range(0, 30).Select(frame => IsWhite(frame % 4 * game.FrameTime)).Prepend(false).ToArray();
        Assert.InRange(frames.Zip(frames.Skip(1)).Count(pair => pair is (false, true)), 1, 3);

        bool IsWhite(double time)
        {
            game.Step();
            using var bitmap = new SKBitmap(200, 200);
            using var canvas = new SKCanvas(bitmap);
            canvas.Translate(100, 180);
            art.Draw(canvas, damage, (float)time, null);
            // White means that even the darkest channel of each opaque pixel is above 160.
            return bitmap.Pixels.Where(p => p.Alpha == 255).All(p => Math.Min(p.Red, Math.Min(p.Green, p.Blue)) > 160);
        }
    }
}
