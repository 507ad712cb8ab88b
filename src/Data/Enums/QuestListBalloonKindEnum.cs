/*
 * Numbers the balloon kinds, with None = 0 as the default; the numbers differ from
 * QuestEnum.CATEGORY, where Event, for example, is also 2 but Tower is 4.
 */
namespace Tarvo.Data.Enum.Scene;

/// <summary>Balloons over the buttons of the quest list.</summary>
public static class QuestListBalloonKindEnum
{
    public enum KIND
    {
        None = 0,
        Main = 1,
        Event = 2,
        PickUpMap = 3,
        PickUpMap2 = 4,
        Element = 5,
        DamageRanking = 6,
        Tower = 7,
        Recollection = 8,
        RegularEvent = 9,
        Category = 10,
        EXBossQuest = 11,
    }
}
