/*
 * Paints difficulty plates, boss tabs and reward medals for quests. The classes are independent,
 * but each keeps SpriteRows that make a sprite on its first request and return the same one
 * afterwards, so the getters only check the index. The checks differ: for plates and tabs a
 * negative index logs an error and gives null while one past the end throws, and for medals it is
 * the other way round.
 */
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>The plates of the all-out battle's difficulties, which count from 1. The last one burns.</summary>
public sealed class AllOutBattleShareAssets
{
    public const int Width = 540;
    public const int Height = 172;

    /// <summary>
    /// Also serves as a mark: Draw compares its hue with this one to choose the colour of the small
    /// stars, so no entry of _hues may equal it.
    /// </summary>
    static readonly SKColor _gray = Palette.Quiet.Deep(.45f);
    /// <summary>
    /// Its length sets how many plates both rows have and which of them burns.
    /// </summary>
    static readonly SKColor[] _hues = [Palette.MintDeep, Element.Blue.Hue(), Palette.GoldDeep, Palette.Wine];

    readonly SpriteRow _difficultySprites = new(_hues.Length, Width, Height, static (c, r, i) => Draw(c, r, i, _hues[i]));
    readonly SpriteRow _difficultyGraySprites = new(_hues.Length, Width, Height, static (c, r, i) => Draw(c, r, i, _gray));

    public IReadOnlyList<Sprite> DifficultySprites => _difficultySprites;

    /// <summary>
    /// Difficulty 1 is index 0 and 4 is index 3. Difficulty 0 gives null, and 5 throws.
    /// </summary>
    public Sprite? GetDifficultySprite(int difficulty) => From(_difficultySprites, difficulty - 1);

    public Sprite? GetDifficultyGraySprite(int difficulty) => From(_difficultyGraySprites, difficulty - 1);

    static Sprite? From(SpriteRow row, int index)
    {
        if (index >= 0)
            return row[index];
        Log.Error($"<color=\"yellow\">Argument Out Of Range: {index} has no element of _difficultySprites.</color>");
        return null;
    }

    static void Draw(SKCanvas c, SKRect r, int index, SKColor hue)
    {
        var plate = Shape.Round(r.Grow(-14), 30);
        c.Sticker(plate, Ink.Across(r, hue.Deep(.2f), hue, hue.Light(.2f)), 6, 3);
        c.Save();
        // The large star and the flames reach past the plate, so they are cut to its shape.
        // Restore must come before the small stars, which are drawn without the cut.
        c.ClipPath(plate, antialias: true);
        c.DrawPath(Shape.Star(r.Right - 80, r.MidY, 130 + 20 * index, 8 + 3 * index, .66f), Ink.Fill(hue.Light(.5f).Fade(.35f)));
        // The condition on index lets the loop run for the last plate only. Its twelve flames
        // stand 46 apart, from x = 20 to x = 526 of 540, and take turns in three sizes: .8, 1.05
        // and 1.3.
        for (var i = 0; index == _hues.Length - 1 && i < 12; i++)
            c.DrawPath(
                Shape.Svg("M-26 0Q-30-30-4-58Q0-34 14-42Q34-16 26 0Z").At(r.Left + 20 + i * 46, r.Bottom - 8, .8f + i % 3 * .25f),
                Ink.Fill(hue.Deep(.45f).Fade(.7f))
            );
        c.Restore();
        // One star for difficulty 1 and four for 4, set from right to left: on a plate 540 wide
        // their middles are at 486, 448, 410 and 372.
        for (var i = 0; i <= index; i++)
            c.Sticker(Shape.Star(r.Right - 54 - i * 38, r.Bottom - 48, 17), Ink.Fill(hue == _gray ? hue.Light(.5f) : Palette.Gold), 3, 1);
    }
}

/// <summary>Tabs of the strongest bosses.</summary>
public sealed class ExBossShareAssets
{
    readonly SpriteRow _exBossTabSprites = new(10, 200, 72, static (c, r, i) => c.Plate(r, $"第{i + 1}部", Hue(i), Hue(i).Deep(.15f)));

    public Sprite? GetExBossTabSprite(int index)
    {
        if (index >= 0)
            return _exBossTabSprites[index];
        Log.Error($"<color=\"yellow\">Argument Out Of Range: {index} has no element of _exBossTabSprites.</color>");
        return null;
    }

    /// <summary>
    /// Ten tabs share six hues, so they repeat: index 6 gives element 1 again, like index 0.
    /// </summary>
    static SKColor Hue(int index) => ((Element)(1 + index % 6)).Hue();
}

/// <summary>What the quests of the elements give.</summary>
public sealed class ElementQuestListShareAssets
{
    readonly SpriteRow _levelQuestSprites = Row(Sign.Sort);
    readonly SpriteRow _stickerQuestSprites = Row(Sign.Seal);
    readonly SpriteRow _skillQuestSprites = Row(Sign.Bolt);
    readonly SpriteRow _boostQuestSprites = Row(Sign.Fast);

    public Sprite? GetLevelQuestIcon(int index) => _levelQuestSprites.UpToEnd(index);

    public Sprite? GetStickerQuestIcon(int index) => _stickerQuestSprites.UpToEnd(index);

    public Sprite? GetSkillQuestIcon(int index) => _skillQuestSprites.UpToEnd(index);

    public Sprite? GetBoostQuest(int index) => _boostQuestSprites.UpToEnd(index);

    static SpriteRow Row(string sign) => new(7, 96, 96, (c, r, i) => c.Medal(r, ((Element)(1 + i)).Hue(), sign));
}
