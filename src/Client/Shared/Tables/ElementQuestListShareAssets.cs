/*
 * Four rows of seven medals: within a row the sign stays the same and the hue follows the element,
 * where index 0 stands for the element with value 1. An index of 7 or more gives null, and a
 * negative one throws.
 */
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>The icons for the rewards of element quests.</summary>
public sealed class ElementQuestListShareAssets
{
    readonly SpriteRow _levelQuestSprites = Row(Sign.Sort);
    readonly SpriteRow _stickerQuestSprites = Row(Sign.Seal);
    readonly SpriteRow _skillQuestSprites = Row(Sign.Star);
    readonly SpriteRow _boostQuestSprites = Row(Sign.Fast);

    public Sprite? GetLevelQuestIcon(int index) => _levelQuestSprites.UpToEnd(index);

    public Sprite? GetStickerQuestIcon(int index) => _stickerQuestSprites.UpToEnd(index);

    public Sprite? GetSkillQuestIcon(int index) => _skillQuestSprites.UpToEnd(index);

    public Sprite? GetBoostQuest(int index) => _boostQuestSprites.UpToEnd(index);

    static SpriteRow Row(string sign) => new(7, 96, 96, (c, r, i) => c.Medal(r, ((Element)(1 + i)).Hue(), sign));
}
