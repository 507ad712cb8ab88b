namespace Tarvo.Data.Enum;

/// <summary>Kinds of local notifications.</summary>
public static class LocalNotificationEnum
{
    public enum Type
    {
        All = 0,
        Stamina = 1,
        Journey = 2,
    }
}
