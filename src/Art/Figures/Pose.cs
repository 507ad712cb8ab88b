namespace Tarvo.Art;

public enum Pose
{
    Idle,
    Walk,
    Attack,
    Cast,
    Hurt,
    Down,
    Win,

    /// <summary>The climax of a cut-in. It depends on the figure's stance at ease.</summary>
    Flourish,
}
