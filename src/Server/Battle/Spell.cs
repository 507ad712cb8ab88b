using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Battle;

/// <summary>Something good or bad that lies on a fighter for some of its turns.</summary>
/// <param name="Power">Per cent; below 0 it harms.</param>
/// <param name="Dose">What each turn heals or hurts.</param>
sealed record Spell(Does Does, int Power, Technique Source, int Dose = 0)
{
    public int Turns { get; set; }
    public bool IsGood => Power > 0;
}
