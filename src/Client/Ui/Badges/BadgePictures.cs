using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>The pictures that badges show by name.</summary>
static class BadgePictures
{
    /// <summary>On a gacha's banner the picture lies below the name.</summary>
    static readonly (string Name, string Text, float Up)[] _rows =
    [
        ("pop_gacha_baloon_home", "10回 無料！", 0),
        ("icon_free_pop_gacha", "10回 無料！", -46),
        ("icon_challenge_pop_event", "チャレンジ", 0),
    ];

    static readonly SpriteRow _sprites = new(_rows.Length, 184, 60, static (c, r, i) =>
    {
        var plate = r.Grow(-8);
        c.Sticker(Shape.Round(plate, plate.Height / 2), Ink.Down(plate, Palette.Coral.Light(.1f), Palette.CoralDeep), 4, 2);
        c.Text(_rows[i].Text, r.MidX, r.MidY, 25, SkiaSharp.SKColors.White, SkiaSharp.SKTextAlign.Center, max: plate.Width - 24);
    });

    public static readonly IReadOnlyList<BadgeView.SpriteSet> All =
    [
        .. _rows.Select(static (row, i) => new BadgeView.SpriteSet(row.Name, _sprites[i], new(0, row.Up))),
    ];
}
