/*
 * Plays a short generated film in a headless game and checks the picture it shows against the
 * clock. File builds the film in memory, the constructor puts image and player into the active
 * scene and starts it, and Stripes reads back how many of its frames have been added up. xUnit
 * makes a new instance for each test case, so clock, image and _ends start afresh.
 */
using R3;
using SkiaSharp;

namespace Mirel.Engine.Tests;

public sealed class VideoPlayerTests : IDisposable
{
    static readonly SKColor[] _colors = [SKColors.Red, SKColors.Lime, SKColors.Blue];

    readonly HeadlessGame _game = new(64, 64) { AwaitsAnswers = true };
    readonly RawImage _image = new();
    readonly VideoPlayer _player;
    int _ends;

    public VideoPlayerTests()
    {
        _player = new VideoPlayer { Clip = VideoClip.FromFile("colours", File()), Target = _image };
        _player.Ended.Subscribe(_ => _ends++);
        _game.Stage.Scenes.Active.Place(_image.With(_player).Object);
        _player.Play();
    }

    public void Dispose() => _game.Dispose();

    /// <summary>Each frame lasts a second and adds a stripe to the one before, so that it is stored as a difference.</summary>
    static byte[] File(int width = 48, int height = 16)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Clear(SKColors.Black);
        var frames = _colors
            .Select(
                (color, index) =>
                {
                    // Stripes drawn earlier stay on the surface, and a snapshot keeps its pixels
                    // when drawing goes on. So frame 2 of 3 shows red and lime.
                    surface.Canvas.DrawRect(index * 16, 0, 16, 16, new SKPaint { Color = color });
                    return surface.Snapshot();
                }
            )
            .ToList();
        using var pictures = SKWebpEncoder.EncodeAnimated(
            [.. frames.Select(frame => new SKWebpEncoderFrame(frame, TimeSpan.FromSeconds(1)))],
            new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 50)
        )!;
        // The header is 8 bytes: the four letters and the length of the WebP data that follows.
        return [.. "FILM"u8, .. BitConverter.GetBytes((int)pictures.Size), .. pictures.AsSpan()];
    }

    SKColor[] Stripes()
    {
        using var pixels = SKBitmap.FromImage(_image.Texture!.Image);
        // Samples the middle of each stripe, at x = 8, 24 and 40. Black means not yet drawn; exact
        // comparison works because the film is lossless.
        return [.. _colors.Select((_, index) => pixels.GetPixel(index * 16 + 8, 8)).Where(color => color != SKColors.Black)];
    }

    [Theory]
    [InlineData(.5, false, 1, 0)]
    [InlineData(2.5, false, 3, 0)]
    [InlineData(7, false, 3, 1)]
    [InlineData(3.5, true, 1, 1)]
    public void A_film_follows_the_clock_and_reports_its_end(double seconds, bool loops, int stripes, int ends)
    {
        _player.Loop = loops;
        _game.Run(seconds);
        Assert.Equal(_colors[..stripes], Stripes());
        Assert.Equal(ends, _ends);
    }

    [Fact]
    public void A_film_runs_on_while_it_is_invisible()
    {
        _game.Run(.5);
        _player.Target = null;
        _game.Run(2);
        Assert.Null(_image.Texture);
        _player.Target = _image;
        // The film now stands past 2.5 seconds, in its third frame. That one is stored as a
        // difference, so the frames passed unseen must still count.
        _game.Step(3);
        Assert.Equal(_colors, Stripes());
    }

    [Fact]
    public void A_large_film_doesnt_burden_the_garbage_collector()
    {
        (_player.Clip, _player.Loop) = (VideoClip.FromFile("large", File(1600, 900)), true);
        // A decoded frame takes 1600 * 900 * 4 bytes, about 5.8 MB. Managed arrays of that size go
        // to the large object heap, which is collected only with generation 2, and 50 seconds show
        // about 50 frames.
        _player.Play();
        var before = GC.CollectionCount(2);
        _game.Run(50);
        Assert.Equal(before, GC.CollectionCount(2));
    }

    [Fact]
    public void An_incomplete_film_is_refused()
    {
        // In turn: nothing at all, a film cut off after 40 bytes, one without its header, and a
        // header whose length of 4 is right but whose data is no picture.
        byte[][] files =
        [
            [],
            File()[..40],
            File()[8..],
            [.. "FILM"u8, 4, 0, 0, 0, 1, 2, 3, 4],
        ];
        Assert.All(files, file => Assert.Throws<InvalidDataException>(() => VideoClip.FromFile("broken", file)));
    }
}
