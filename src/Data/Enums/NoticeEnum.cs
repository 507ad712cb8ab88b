namespace Tarvo.Data.Enum;

/// <summary>What a local notice tells.</summary>
public static class NoticeEnum
{
    public enum Type
    {
        Stamina = 0,
        Journey = 1,
    }
}
