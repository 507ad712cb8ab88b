namespace Tarvo.Data.Enum.Scene;

/// <summary>Why the bond level dialog opens again.</summary>
public static class UnitImpressionLevelUpDialogEnum
{
    public enum REOPEN_STATUS
    {
        NONE = 0,
        WITH_LEVELUP = 1,
        WITH_REPLAY_OR_QUEST = 2,
        REVERSE_LOOKUP = 3,
    }
}
