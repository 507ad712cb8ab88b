namespace Tarvo.Data.Enum;

/// <summary>Boxes that stars open.</summary>
public static class ScentBoxEnum
{
    public enum BoxStatus
    {
        Lock = 0,

        /// <summary>Ready to be opened.</summary>
        UnLock = 1,
        Open = 2,
    }
}
