/*
 * Gives story triggers and auto-play modes explicit numbers. No trigger has 0, so an unset
 * CONDITION_KIND matches none of its members.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>When stories play, and how.</summary>
public static class StoryEnum
{
    public enum CONDITION_KIND
    {
        BeforeBattle = 1,
        AfterBattle = 2,
        StoryQuest = 3,
        Home = 10,
        Button = 11,
        Unit = 20,
        EXBossQuest = 30,
        MapEvent = 40,
    }

    public enum AutoToggleEnum
    {
        AUTO = 0,
        SELECT = 1,
        OFF = 2,
    }
}
