namespace Tarvo.Data.Enum;

/// <summary>The players who get a login bonus.</summary>
public static class LoginBonusEnum
{
    public enum CONDITION
    {
        NONE = 0,
        NEW_USER = 10,
    }
}
