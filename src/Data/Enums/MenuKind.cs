/*
 * Numbers the menu entries of two screens; only MENU carries display texts, under the LABEL key.
 */
namespace Tarvo.Data.Enum.Scene;

/// <summary>Menus of the unit and profile screens.</summary>
public static class MenuKind
{
    public enum MENU
    {
        [EnumObjectValue("LABEL", "スター")]
        Attainment = 0,

        [EnumObjectValue("LABEL", "ブースト")]
        Evolution = 1,

        [EnumObjectValue("LABEL", "スキル")]
        Skill = 2,

        [EnumObjectValue("LABEL", "奥義覚醒")]
        LimitBreak = 3,

        [EnumObjectValue("LABEL", "専用装備")]
        Equipment = 4,
    }

    /// <summary>
    /// Has no LABEL attributes, so a lookup that works for MENU finds no text on these members.
    /// </summary>
    public enum PROFILE_DECORATION_MENU
    {
        Background = 0,
        Unit = 1,
        Seal = 2,
        Other = 3,
    }
}
