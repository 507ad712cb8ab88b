namespace Tarvo.Data.Enum;

/// <summary>Which local notices are meant.</summary>
public static class LocalNotificationEnum
{
    public enum Type
    {
        All = 0,
        Stamina = 1,
        Journey = 2,
    }
}
