using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>The pictures that badges show by name.</summary>
static class BadgePictures
{
    static readonly (string Name, string Text)[] _rows =
    [
        ("pop_gacha_baloon_home", "10回 無料！"),
        ("icon_free_pop_gacha", "10回 無料！"),
        ("icon_challenge_pop_event", "チャレンジ"),
    ];

    static readonly SpriteRow _sprites = new(_rows.Length, 184, 60, static (c, r, i) =>
    {
        var plate = r.Grow(-8);
        c.Sticker(Shape.Round(plate, plate.Height / 2), Ink.Down(plate, Palette.Coral.Light(.1f), Palette.CoralDeep), 4, 2);
        c.Text(_rows[i].Text, r.MidX, r.MidY, 25, SkiaSharp.SKColors.White, SkiaSharp.SKTextAlign.Center, max: plate.Width - 24);
    });

    public static readonly IReadOnlyList<BadgeView.SpriteSet> All =
    [
        .. _rows.Select(static (row, i) => new BadgeView.SpriteSet(row.Name, _sprites[i])),
    ];
}
