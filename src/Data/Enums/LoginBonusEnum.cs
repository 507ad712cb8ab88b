namespace Tarvo.Data.Enum;

/// <summary>Who gets a login bonus.</summary>
public static class LoginBonusEnum
{
    public enum CONDITION
    {
        NONE = 0,
        NEW_USER = 10,
    }
}
