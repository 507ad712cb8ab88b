namespace Tarvo.Data.Enum.Shared;

/// <summary>The position of a banner.</summary>
public static class BannerEnum
{
    public enum POSITION
    {
        left = 0,
        right = 1,
    }
}
