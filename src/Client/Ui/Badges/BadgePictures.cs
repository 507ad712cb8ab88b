using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>The pictures that badges show by name.</summary>
static class BadgePictures
{
    /// <summary>A gacha's banner only has room for a short picture, further out on its corner.</summary>
    static readonly (string Name, string Text, float Width, float Out)[] _rows =
    [
        ("pop_gacha_baloon_home", "10回無料！", 184, 0),
        ("icon_free_pop_gacha", "無料！", 112, 9),
        ("icon_challenge_pop_event", "うら通り", 164, 0),
    ];

    static readonly SpriteRow _sprites = new(_rows.Length, 184, 60, static (c, r, i) =>
    {
        r.Left = r.Right - _rows[i].Width;
        var plate = r.Grow(-8);
        c.Sticker(Shape.Round(plate, plate.Height / 2), Ink.Down(plate, Palette.Coral.Light(.1f), Palette.CoralDeep), 4, 2);
        c.Text(_rows[i].Text, r.MidX, r.MidY, 25, SkiaSharp.SKColors.White, SkiaSharp.SKTextAlign.Center, max: plate.Width - 24);
    });

    public static readonly IReadOnlyList<BadgeView.SpriteSet> All =
    [
        .. _rows.Select(static (row, i) => new BadgeView.SpriteSet(row.Name, _sprites[i], new(row.Out))),
    ];
}
