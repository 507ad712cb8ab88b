/*
 * Classifies missions by goal, by category and by reset period, and combines reward badges as bit
 * flags. The first three hold one value at a time; only REWARD_BADGE_KIND may hold several.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>Missions, their tabs and their badges.</summary>
public static class MissionEnum
{
    /// <summary>
    /// Related goals share a range, such as 41 to 49 for seal levels and breaks or 61 to 66 for
    /// quests. No member is 0, so a default value names no goal.
    /// </summary>
    public enum KIND
    {
        Immediately = 1,
        UseStamina = 2,
        PlayerLevel = 3,
        CollectionBookLevel = 4,
        UnitLevelUp = 11,
        UnitEvolutionUp = 12,
        UnitAttainmentUp = 13,
        SealLevelUp = 14,
        UnitCount = 21,
        UnitLevel = 22,
        UnitEvolution = 23,
        UnitAttainment = 24,
        Equipment = 31,
        EquipmentLevel = 32,
        SealLevel = 41,
        SealLevelRarity = 42,
        SealLevelKind = 43,
        SealLimitBreak = 44,
        SealLimitBreakRarity = 45,
        SealLimitBreakKind = 46,
        SealExBreak = 47,
        SealExBreakRarity = 48,
        SealExBreakKind = 49,
        BattleCount = 51,
        BattleEnemyCount = 52,
        BattleSpecialCount = 53,
        BattleSealUse = 54,
        QuestCount = 61,
        QuestCategoryCount = 62,
        QuestTypeCount = 63,
        QuestKind = 64,
        QuestCategoryKind = 65,
        QuestTypeKind = 66,
        EventItem = 71,
        EventGacha = 72,
        Story = 81,
        StoryCategory = 82,
        ClearCount = 100,
        TowerBreakThrough = 111,
        AccountLink = 1001,
        Chat = 1002,
        LoginDay = 1003,
        EditProfile = 1004,
    }

    public enum CATEGORY_KIND
    {
        Permanent = 0,
        Beginner = 1,
        Event = 2,
        Campaign = 3,
        Seal = 4,
        Tower = 5,
        EventTower = 6,
        PanelMission = 7,
        BattlePass = 98,
        EventBattlePass = 99,
        Collection = 100,
    }

    public enum RESET_KIND
    {
        Total = 0,
        Daily = 1,
        Weekly = 2,
    }

    /// <summary>
    /// Each badge owns one bit, so Reward | PanelMissionAchieve is 1 + 4 = 5 and HasFlag finds
    /// both. A new badge needs the next free power of two, 32; a value such as 3 would read as
    /// Reward plus CollectionReward.
    /// </summary>
    [Flags]
    public enum REWARD_BADGE_KIND
    {
        None = 0,
        Reward = 1,
        CollectionReward = 2,
        PanelMissionAchieve = 4,
        BattlePassMissionAchieve = 8,
        EventBattlePassMissionAchieve = 16,
    }
}
