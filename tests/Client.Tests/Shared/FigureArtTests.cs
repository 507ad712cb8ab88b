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
    public void A_figure_answers_only_to_motions_that_it_has(string name, bool known) =>
        Assert.Equal(known ? name : null, new FigureArt(new LiveFigure(Cast.Haruno)).Find(name)?.Name);

    [Fact]
    public void A_motion_of_the_second_form_shows_the_second_form()
    {
        using var art = new FigureArt(new LiveFigure(Cast.Haruno, 80));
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
}
