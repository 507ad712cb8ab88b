namespace Tarvo.Data.Enum.Shared;

/// <summary>Animations of staged battles.</summary>
public static class DirectionBattleEnum
{
    public enum AnimationKind
    {
        NONE = 0,
        MOVE_IN = 1,
    }
}
