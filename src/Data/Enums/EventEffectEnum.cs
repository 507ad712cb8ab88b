namespace Tarvo.Data.Enum.Shared;

/// <summary>What an event effect strengthens.</summary>
public static class EventEffectEnum
{
    public enum TYPE
    {
        Offense = 0,
        Defense = 1,
        Heal = 2,
    }
}
