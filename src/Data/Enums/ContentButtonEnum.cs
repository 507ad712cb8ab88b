namespace Tarvo.Data.Enum.Shared;

/// <summary>The content buttons of the home screen.</summary>
public static class ContentButtonEnum
{
    public enum MAIN_BUTTON_KIND
    {
        Unit = 0,
        Seal = 1,
        SealPictorialBook = 2,
        Gacha = 3,
        Journey = 4,
    }

    public enum CHILD_BUTTON_KIND
    {
        UnitList = 0,
        PerkGrant = 1,
    }

    /// <summary>The main buttons that open child buttons.</summary>
    public static readonly IReadOnlyList<MAIN_BUTTON_KIND> HAVE_CHILD_BUTTON_KIND = [MAIN_BUTTON_KIND.Unit];
}
