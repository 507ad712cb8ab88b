/*
 * Registers the sheets on which heroes and monsters are compared: whole figures, silhouettes,
 * cut-ins, motions and faces. AddSamples takes the cast once and hands each sheet a list, a column
 * count and a way to draw one cell. The helpers below draw a cell inside the rectangle that Sheet
 * gives them, and they restore the canvas because the next cell uses it too.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Kit;

/// <summary>All heroes and monsters of the server's world side by side, as an illustrator checks them.</summary>
sealed class FigureSheets : ISampleSource
{
    static readonly Mood[] _faces = [Mood.Smile, Mood.Joy, Mood.Anger, Mood.Shout, Mood.Panic, Mood.Sad, Mood.Gasp, Mood.Thought, Mood.Shy];

    public void AddSamples()
    {
        var (heroes, monsters) = (SampleCast.AllHeroes, SampleCast.AllMonsters);
        Sheet.Add("heroes", heroes, 10, (c, r, who) => Named(c, r, who.Label, () => who.Figure.Draw(c, r.MidX, r.Bottom - 44, 140)));
        Sheet.Add("hero-silhouettes", heroes, 10, Silhouette);
        Sheet.Add("hero-forms", [.. heroes.Take(18)], 6, (c, r, who) =>
            (who.Figure with { Awakened = true }).Cut().DrawInside(c, r.Grow(-16))
        );
        // The index filter reads the stars from Heroes.All, so SampleCast.AllHeroes must keep the
        // same order.
        Sheet.Add("cut-ins", [.. heroes.Where((_, i) => Heroes.All[i].Stars == 3)], 3, CutIn);
        Sheet.Add("hero-motions", heroes, 5, Moments);
        Sheet.Add("monsters", monsters, 10, (c, r, monster) =>
            Named(c, r, monster.Label, () => monster.Creature.Draw(c, r.MidX, r.Bottom - 48, 134))
        );
        Sheet.Add("faces", [.. Enumerable.Range(0, 4 * _faces.Length)], _faces.Length, (c, r, i) =>
        {
            // Nine moods make nine columns and four rows: cell 12 is row 1 with mood 3, the shout.
            var (row, mood) = (i / _faces.Length, _faces[i % _faces.Length]);
            // The casts need at least 6 heroes and 26 monsters for these fixed picks.
            var cutout = row switch
            {
                0 => (Cast.Haruno with { Feels = mood, Armed = false }).Cut(),
                1 => (heroes[5].Figure with { Feels = mood, Armed = false }).Cut(),
                2 => (Cast.Pukuri with { Feels = mood }).Cut(),
                _ => (monsters[25].Creature with { Feels = mood }).Cut(),
            };
            cutout.DrawInside(c, r.Grow(-6));
        });
    }

    static void Named(SKCanvas c, SKRect r, string name, Action draw)
    {
        draw();
        c.Text(name, r.MidX, r.Bottom - 18, 20, Palette.Plum, SKTextAlign.Center, max: r.Width - 8);
    }

    /// <summary>The moments in which arms are raised highest: no weapon may cover a face.</summary>
    static void Moments(SKCanvas c, SKRect r, ArtSubject who)
    {
        using var figure = new LiveFigure(who.Figure, r.Height * .62f);
        (string, float)[] moments = [("attack", .16f), ("attack", .24f), ("magic", .5f), ("magic", .7f), ("win", .3f)];
        foreach (var (i, (motion, time)) in moments.Index())
        {
            c.Save();
            // Five moments share the cell's width, with their middles at 10, 30, 50, 70 and 90
            // percent.
            c.Translate(r.Left + r.Width * (i + .5f) / moments.Length, r.Bottom - r.Height * .1f);
            figure.Draw(c, motion, time);
            c.Restore();
        }
    }

    static void Silhouette(SKCanvas c, SKRect r, ArtSubject who) => Named(c, r, who.Label, () =>
        {
            // SrcIn keeps the alpha of what was drawn and replaces its colour with black.
            using var black = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColors.Black, SKBlendMode.SrcIn) };
            // The layer gathers the whole figure before the filter is applied at Restore. Named
            // writes the label afterwards, so it keeps its own colour.
            c.SaveLayer(r, black);
            who.Figure.Draw(c, r.MidX, r.Bottom - 60, 96, rim: 0);
            c.Restore();
        });

    static void CutIn(SKCanvas c, SKRect r, ArtSubject who)
    {
        using var picture = ArtWork.Paint(ArtKind.UnitCutIn, who);
        c.DrawImage(picture, r.Grow(-8).AspectFit(picture.Info.Size), new SKSamplingOptions(SKCubicResampler.Mitchell));
    }
}
