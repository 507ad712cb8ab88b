namespace Tarvo.Data.Enum.Shared;

/// <summary>Special contents of list views.</summary>
public static class ListViewContentEnum
{
    public enum CONTENT_TYPE
    {
        BOND = 100,
    }
}
