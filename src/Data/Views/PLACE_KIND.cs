namespace Tarvo.Data.Shared;

/// <summary>The places where an item can be obtained.</summary>
public enum PLACE_KIND
{
    QUEST = 0,
    STAR = 1,
    SHOP = 2,
    GACHA = 3,
    EXBossQuest = 4,
}
