namespace Tarvo.Data.Shared;

/// <summary>Where something can be had.</summary>
public enum PLACE_KIND
{
    QUEST = 0,
    STAR = 1,
    SHOP = 2,
    GACHA = 3,
    EXBossQuest = 4,
}
