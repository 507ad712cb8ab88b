namespace Tarvo.Data.Enum.Scene;

/// <summary>What a player can set on the profile.</summary>
public static class ProfileEnum
{
    public enum CONFIG_TYPE
    {
        [EnumObjectValue("LABEL", "アイコン")]
        Unit = 0,

        [EnumObjectValue("LABEL", "シール")]
        Seal = 1,

        [EnumObjectValue("LABEL", "称号")]
        Title = 2,

        [EnumObjectValue("LABEL", "勲章")]
        IconFrame = 3,
    }
}
