namespace Tarvo.Data.Enum;

/// <summary>The reason for a local notification.</summary>
public static class NoticeEnum
{
    public enum Type
    {
        Stamina = 0,
        Journey = 1,
    }
}
