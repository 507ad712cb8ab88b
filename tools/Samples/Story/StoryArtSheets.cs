/*
 * Draws one sheet with a row of frames for each film and, along the bottom edge, one picture for
 * each still. DrawFilms does all the work as the sticker's paint callback, and it paints the films
 * and stills anew at each call.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>Five moments of each film side by side, and the stills below them.</summary>
sealed class StoryArtSheets : ISampleSource
{
    const int Moments = 5;

    public void AddSamples() => Samples.Add("films", static () =>
        {
            var sheet = new Sticker("films", DrawFilms, 0);
            sheet.Place.Stretch();
            return sheet;
        });

    static void DrawFilms(SKCanvas canvas, SKRect box)
    {
        var width = box.Width / Moments;
        foreach (var (row, kind) in Enum.GetValues<FilmKind>().Index())
        {
            var frames = Reel.Paint(kind, SampleCast.AllHeroes[0]);
            for (var i = 0; i < Moments; i++)
            {
                var cell = SKRect.Create(box.Left + i * width, box.Top + row * width * .6f, width, width * Reel.Height / Reel.Width);
                // Picks the middle frame of each of five equal parts. With 50 frames that gives 5,
                // 15, 25, 35 and 45, so the index never reaches the length.
                canvas.DrawImage(frames[frames.Length * (2 * i + 1) / (2 * Moments)], cell, new SKSamplingOptions(SKFilterMode.Linear));
            }
            // The frames hold native memory and are released once their row is drawn.
            Array.ForEach(frames, frame => frame.Dispose());
        }
        foreach (var (column, kind) in Enum.GetValues<StillKind>().Index())
        {
            // Last throws if no monster's label contains the wanted word.
            using var still = Stills.Paint(
                kind,
                SampleCast.AllMonsters.Last(monster => monster.Label.Contains(column == 1 ? "パラリ" : "ヨハク"))
            );
            canvas.DrawImage(
                still,
                SKRect.Create(box.Left + column * 640, box.Bottom - 360, 640, 360),
                new SKSamplingOptions(SKFilterMode.Linear)
            );
        }
    }
}
