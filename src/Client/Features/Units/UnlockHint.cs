using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A small green label on something that is locked, which says what unlocks it.</summary>
static class UnlockHint
{
    public static Sticker Saying(string words) =>
        new Sticker("unlock-hint", static (c, r) => c.Sticker(Shape.Round(r, r.Height / 2), Ink.Fill(Palette.MintDeep), 3, 2))
        {
            TakesHits = false,
        }.Put(Ui.Text(Type.Note with { Color = SKColors.White }, words).Placed(static p => p.Stretch(10, 0, 10, 0)));
}
