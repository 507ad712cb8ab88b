namespace Tarvo.Data.Enum.Scene;

/// <summary>The parts of a profile that the player can change.</summary>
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
