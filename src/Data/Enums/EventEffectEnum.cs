namespace Tarvo.Data.Enum.Shared;

/// <summary>The kinds of bonuses that event effects give.</summary>
public static class EventEffectEnum
{
    public enum TYPE
    {
        Offense = 0,
        Defense = 1,
        Heal = 2,
    }
}
