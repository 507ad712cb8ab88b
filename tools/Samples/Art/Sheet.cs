using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>A sample that shows many pictures in a grid.</summary>
static class Sheet
{
    public static void Add<T>(string name, IReadOnlyList<T> all, int columns, Action<SKCanvas, SKRect, T> draw) =>
        Add(name, () => all, columns, draw);

    /// <summary>For pictures that are expensive to list: the list is made only when the sheet is shown.</summary>
    public static void Add<T>(string name, Func<IReadOnlyList<T>> list, int columns, Action<SKCanvas, SKRect, T> draw) =>
        Samples.Add(name, () =>
        {
            var all = list();
            var sheet = new Sticker(
                name,
                (c, r) =>
                {
                    c.DrawRect(r, Ink.Fill(Palette.Haze.Light(.55f)));
                    var (wide, high) = (r.Width / columns, r.Height / ((all.Count + columns - 1) / columns));
                    foreach (var (i, one) in all.Index())
                        draw(c, SKRect.Create(r.Left + i % columns * wide, r.Top + i / columns * high, wide, high), one);
                },
                0
            ).Named("Sheet");
            sheet.Place.Stretch();
            return Ui.Layer(name, sheet);
        });
}
