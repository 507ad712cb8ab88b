/*
 * Keeps three rows of drawn sprites, each picked by index through a getter. The text and color
 * tables decide how many sprites the status and chance rows have, and in which order, so an index
 * must match its table. Pick guards all three getters against indexes outside the row.
 */
using System.Runtime.CompilerServices;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>Draws a journey's status, the button for it, and the chance of a great success.</summary>
static class JourneyShareAssets
{
    /// <summary>How far the rim and shadow in a button's picture extend beyond the button.</summary>
    public const int ButtonMargin = 16;

    /// <summary>
    /// The position is the index passed to GetStatusSprite, so reordering the entries changes what
    /// callers get.
    /// </summary>
    static readonly (string Text, SKColor Hue)[] _statuses =
    [
        ("募集中", Palette.MintDeep),
        ("おつかい中", Palette.Dusk),
        ("帰ってきた", Palette.CoralDeep),
    ];

    static readonly (string Text, SKColor Hue)[] _chances =
    [
        ("低い", Palette.Quiet),
        ("ふつう", Palette.MintDeep),
        ("高い", Palette.GoldDeep),
        ("確実！", Palette.CoralDeep),
    ];

    /// <summary>
    /// Static fields are set from top to bottom, so the tables must stay above these rows, which
    /// read their lengths.
    /// </summary>
    static readonly SpriteRow _statusSprites = new(_statuses.Length, 220, 64, DrawStatus);
    /// <summary>
    /// With a margin of 16 on each side, a button of 288 by 84 gets a picture of 320 by 116.
    /// </summary>
    static readonly SpriteRow _statusButtonSprites = new(2, 288 + 2 * ButtonMargin, 84 + 2 * ButtonMargin, DrawButton);
    static readonly SpriteRow _greatSuccessabilitySprites = new(_chances.Length, 240, 150, DrawChance);

    public static Sprite? GetStatusSprite(int index) => Pick(_statusSprites, index);

    /// <param name="index">0 while the party is away, 1 when it is back.</param>
    public static Sprite? GetStatusButtonSprite(int index) => Pick(_statusButtonSprites, index);

    public static Sprite? GetGreatSuccessabilityStatusSprite(int index) => Pick(_greatSuccessabilitySprites, index);

    /// <summary>
    /// The compiler fills in table with the calling getter's name, so the log shows which row was
    /// asked. A bad index gives null instead of an exception.
    /// </summary>
    static Sprite? Pick(SpriteRow sprites, int index, [CallerMemberName] string table = "")
    {
        if (index >= 0 && index < sprites.Count)
            return sprites[index];
        Log.Error($"<color=yellow>JourneyShareAssets.{table}: {index} 配列に存在しない値が指定されています</color>");
        return null;
    }

    static void DrawStatus(SKCanvas c, SKRect r, int index) => DrawTag(c, r.Grow(-10), _statuses[index]);

    /// <summary>
    /// Takes the margin off again, so the button keeps its own size and its rim and shadow have
    /// room.
    /// </summary>
    static void DrawButton(SKCanvas c, SKRect r, int index) => c.Button(r.Grow(-ButtonMargin), "", index == 0 ? Act.Secondary : Act.Gold);

    /// <summary>A star for each step above the lowest, over its name.</summary>
    static void DrawChance(SKCanvas c, SKRect r, int level)
    {
        // Three stars stand 72 apart around the middle, at -72, 0 and 72. Level 2 gives two gold
        // stars and a pale one; level 0 leaves all three pale.
        for (var step = 1; step < _chances.Length; step++)
        {
            var star = Shape.Star(r.MidX + (step - 2) * 72, r.Top + 40, 31);
            if (step <= level)
                c.Sticker(star, Ink.Down(star.Bounds, Palette.Gold, Palette.GoldDeep), 4, 2);
            else
                c.DrawPath(star, Ink.Fill(Palette.Crease.Deep(.12f)));
        }
        DrawTag(c, new(r.Left + 14, r.Top + 84, r.Right - 14, r.Bottom - 12), _chances[level]);
    }

    static void DrawTag(SKCanvas c, SKRect r, (string Text, SKColor Hue) look)
    {
        c.Sticker(Shape.Round(r, r.Height / 2), Ink.Down(r, look.Hue.Light(.15f), look.Hue), 4, 2);
        // The text scales with the tag: a status tag 44 high gets letters of about 27. It may take
        // up the width less 28, which keeps it clear of the round ends.
        c.Text(look.Text, r.MidX, r.MidY, r.Height * .62f, SKColors.White, SKTextAlign.Center, max: r.Width - 28);
    }
}
