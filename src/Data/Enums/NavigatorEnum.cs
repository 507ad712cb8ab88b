namespace Tarvo.Data.Enum.Shared;

/// <summary>Features that a navigator introduces.</summary>
public static class NavigatorEnum
{
    public enum FUNCTION_KIND
    {
        ELEMENT_QUEST_LIST = 1,
        ALL_OUT_BATTLE_LIST = 2,
        MINI_GAME = 3,
    }
}
