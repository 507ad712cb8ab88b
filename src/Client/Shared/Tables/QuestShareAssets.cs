using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>Badges of the all-out battle's difficulties, which count from 1.</summary>
public sealed class AllOutBattleShareAssets
{
    static readonly string[] _names = ["かんたん", "ふつう", "むずかしい", "激むず", "超激むず", "極", "極+", "絶", "絶+", "神"];
    static readonly SKColor[] _hues = [Palette.Mint, Element.Blue.Hue(), Palette.GoldDeep, Palette.Coral, Palette.Wine];

    readonly SpriteRow _difficultySprites = new(10, 220, 64, static (c, r, i) => Draw(c, r, i, _hues[Math.Min(i, 4)]));
    readonly SpriteRow _difficultyGraySprites = new(10, 220, 64, static (c, r, i) => Draw(c, r, i, Palette.Haze));

    public IReadOnlyList<Sprite> DifficultySprites => _difficultySprites;

    public Sprite? GetDifficultySprite(int difficulty) => From(_difficultySprites, difficulty - 1);

    public Sprite? GetDifficultyGraySprite(int difficulty) => From(_difficultyGraySprites, difficulty - 1);

    static Sprite? From(SpriteRow row, int index)
    {
        if (index >= 0)
            return row[index];
        Log.Error($"<color=\"yellow\">Argument Out Of Range: {index} has no element of _difficultySprites.</color>");
        return null;
    }

    static void Draw(SKCanvas c, SKRect r, int index, SKColor hue) => c.Plate(r, _names[index], hue, hue.Deep(.15f));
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
