namespace Tarvo.Data.Enum.Shared;

/// <summary>Where a banner stands.</summary>
public static class BannerEnum
{
    public enum POSITION
    {
        left = 0,
        right = 1,
    }
}
