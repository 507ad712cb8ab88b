using SkiaSharp;
using Tarvo.Model;
using Tarvo.View.Title;

namespace Tarvo.Client.Tests.Boot;

public sealed class FirstPictureTests
{
    /// <summary>
    /// The window shows a first picture before the title screen exists. The change from one to the other must be invisible.
    /// </summary>
    [Fact]
    public void The_title_screen_starts_under_the_sky_that_is_already_there()
    {
        using var game = new TestGame("");
        game.Get<ClientSettings>().ServerStart = new TaskCompletionSource().Task;
        for (var title = Tarvo.Shared.ClientStart.Open(); !title.IsCompleted; )
            game.Stage.Step(TimeSpan.Zero);
        using var titles = game.Picture();
        using var first = new SKBitmap(titles.Width, titles.Height);
        using (var canvas = new SKCanvas(first))
            SplashScreenView.DrawFirst(canvas, first.Width, first.Height);

        // Edges may be antialiased slightly differently, which is invisible from further away.
        var apart = Smaller(titles).Zip(Smaller(first)).Count(pair => Math.Abs(pair.First.Green - pair.Second.Green) > 24);
        Assert.InRange(apart, 0, 5);
        Assert.Contains(first.Pixels, pixel => pixel.Green > 200);
    }

    static SKColor[] Smaller(SKBitmap picture)
    {
        using var small = picture.Resize(
            new SKSizeI(picture.Width / 4, picture.Height / 4),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
        );
        return small.Pixels;
    }
}
