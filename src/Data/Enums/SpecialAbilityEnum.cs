namespace Tarvo.Data.Enum.Battle;

/// <summary>Whether a special ability can be used.</summary>
public static class SpecialAbilityEnum
{
    public enum STATUS
    {
        Available = 0,
        CTDeficiency = 1,
        BPDeficiency = 2,
        TermsFailure = 3,
        Dead = 4,
        None = 5,
    }
}
