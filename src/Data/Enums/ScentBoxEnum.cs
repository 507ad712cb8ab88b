namespace Tarvo.Data.Enum.MainQuest;

/// <summary>Treasure boxes on the quest map.</summary>
public static class ScentBoxEnum
{
    public enum BoxStatus
    {
        Lock = 0,
        UnLock = 1,
        Open = 2,
    }
}
